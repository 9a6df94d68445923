/*
 * Turns the loaded main scene into one that can be raced in. The controllers go onto SceneRoot and
 * are joined to the race's events, then the preview worlds are made, and at last each child of
 * SceneRoot gets its part, mostly by name. Results that others need are left in Global, so this
 * has to run before the first course is built.
 */
import { type Object3D, PerspectiveCamera } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript, getScript, setActive } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import { showWorld, World } from '../../../engine/world/World.ts';
import { qgTools } from '../../../sdk/index.ts';
import { CameraController } from '../camera/CameraController.ts';
import { LevelController } from '../course/LevelController.ts';
import { addTemplate } from '../course/templates.ts';
import { CollisionWaterScript } from '../course/volumes.ts';
import { UICameraController } from '../preview/UICameraController.ts';
import { GameController } from '../race/GameController.ts';
import { ObjectPool } from '../race/ObjectPool.ts';
import { race } from '../race/Race.ts';
import { Player } from '../runner/Player.ts';
import { Global } from '../save/Global.ts';
import { AudioController } from '../sound/AudioController.ts';
import { TouchController } from '../touch/TouchController.ts';
import { lightPreview } from '../world/light.ts';
import { Surroundings } from '../world/Surroundings.ts';

/** Small runners that stand in the scene for nobody. */
const LEFT_AS_THEY_ARE = ['Player1', 'PlayerLeft1', 'PlayerRight1'];

/** Builds what a race is made of, and gives the main scene's nodes their parts in it by their names. */
export function wireScene(scene: World): void {
  Global.mainScene = scene;
  Global.sceneRoot = childNamed(Global.mainScene, 'SceneRoot') as Object3D;
  // Where the platform has a global `qg`, the SDK's tools play the sounds; elsewhere undefined
  // leaves them to the engine.
  addScript(Global.sceneRoot, AudioController, { hostPlayer: 'qg' in globalThis ? qgTools : undefined });
  const course = addScript(Global.sceneRoot, LevelController);
  const referee = addScript(Global.sceneRoot, GameController);
  addScript(Global.sceneRoot, TouchController);
  // The methods are passed unbound, so the object each belongs to goes along in front of it.
  race.on('built', referee, referee.startGame);
  race.on('moved', course, course.showLatePieces);
  race.on('moved', referee, referee.keepTogether);
  race.on('crossedLine', referee, referee.keepResult);
  stage.events.on('saved', referee, referee.keepResult);
  race.on('celebrated', course, course.throwConfetti);
  race.on('cameIn', referee, referee.LevelComplete);
  Global.UiScene = previewWorld();
  Global.UiSubScene = previewWorld();
  Global.UiSubScene1 = previewWorld();
  // previewWorld shows every world it makes; this one has to be switched off again.
  setActive(Global.UiSubScene1, false);
  // Goes through a copy, so no child is skipped if wiring takes nodes out of SceneRoot.
  for (const node of [...Global.sceneRoot.children]) wire(node);
  // Has to follow the loop: wire sets the scene's camera when it meets one among the children, and
  // the scenery is given that camera.
  const scenery = childNamed<Object3D>(scene, 'scenery');
  if (scenery) addScript(scenery, Surroundings, { camera: scene.camera! });
}

function wire(node: Object3D): void {
  const { name } = node;
  // Asked first, because these names match no case below and would otherwise end up as templates.
  if (LEFT_AS_THEY_ARE.includes(name)) return;
  if (node instanceof PerspectiveCamera) {
    Global.mainScene.camera = node;
    addScript(node, CameraController);
    setActive(node, true);
  } else if (name === 'Light') {
    // The surroundings have a light of their own.
    setActive(node, false);
  } else if (name === 'sea') {
    // As a trigger the sea reports who comes into it instead of carrying them.
    const collider = getScript(node, Collider);
    if (collider) collider.trigger = true;
    addScript(node, CollisionWaterScript);
    setActive(node, true);
  } else if (/^(Player|playerEnemy\d)$/.test(name)) {
    // Fits "Player" and "playerEnemy0" to "playerEnemy9", but not "Player1". The node itself stays
    // switched off and is kept in the pool's dictionary under its name.
    setActive(node, false);
    addScript(node, Player);
    ObjectPool.prefabDic.set(name, node);
  } else if (name === 'UICameraRoot') {
    setActive(node, true);
    addScript(node, UICameraController);
  } else if (name === 'SprayNew') {
    setActive(node, false);
    node.scale.setScalar(0.5);
    Global.Spray = node;
  } else addTemplate(node);
}

function previewWorld(): World {
  const world = new World();
  lightPreview(world);
  showWorld(world);
  return world;
}
