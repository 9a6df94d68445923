import {
  AnimationClip,
  Bone,
  BoxGeometry,
  Group,
  Mesh,
  MeshBasicMaterial,
  Object3D,
  Scene,
  Skeleton,
  SkinnedMesh,
  Uint16BufferAttribute,
  Vector3,
  VectorKeyframeTrack,
} from 'three';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { writeGlb } from '../../tools/art/glb.ts';
import { Body } from '../bodies/Body.ts';
import { loader } from '../load/loader.ts';
import { endLife, getScript, isActive } from '../script/life.ts';
import { registerScript } from '../script/registry.ts';
import { Script } from '../script/Script.ts';
import { tweens } from '../time/Tweens.ts';
import { Animator } from './Animator.ts';
import { Collider } from './Collider.ts';
import { ownMaterials } from './graphics.ts';
import { makePrefab, takeScene } from './prefabs.ts';
import { ToyMaterial } from './toy.ts';

/** What the network has. */
const files = new Map<string, Uint8Array>();

beforeEach(async () => {
  // The clip lies in a file without the model. Its track names `rig:Hand`, and by that name it
  // finds the bone in the player's copy.
  files.set('shared.lh', await writeGlb(named(new Bone(), 'rig:Hand'), [RISE]));
  // Files are found by the last part of their address, so the folder that the loader puts before
  // it doesn't matter. An unknown name answers 404.
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    const file = files.get(String(address).split('/').at(-1)!);
    return file ? new Response(file as BodyInit) : new Response('', { status: 404 });
  });
});
afterEach(() => vi.restoreAllMocks());

class Marked extends Script<Object3D> {
  declare mark: Object3D;
  strength = 0;
}
registerScript('Marked', Marked);

/**
 * Lifts the hand from height 0 to 1 within one second, so that half a second gives 0.5.
 */
const RISE = new AnimationClip('rise', 1, [
  new VectorKeyframeTrack('rig:Hand.position', [0, 1], [0, 0, 0, 0, 1, 0]),
]);

function named<Node extends Object3D>(node: Node, name: string): Node {
  return Object.assign(node, { name });
}

/** A crown and a body of two materials that hangs on one bone. */
function makeModel(): Group {
  // The settings go into `userData` under the keys that `dress` takes apart. The two crowns share
  // a name on purpose: the test of names expects both to keep it.
  const model = named(new Group(), 'Player 1');
  const geometry = new BoxGeometry();
  const { count } = geometry.attributes.position!;
  // Each corner hangs on bone 0 with its full weight, so the whole box follows the hand.
  geometry.setAttribute('skinIndex', new Uint16BufferAttribute(new Uint16Array(count * 4), 4));
  geometry.setAttribute('skinWeight', new Uint16BufferAttribute(Array(count).fill([1, 0, 0, 0]).flat(), 4));
  // A box comes with six groups, one for each side. Its 36 indices are split anew: the first 30
  // wear `toy`, the last 6 `toy:spray`.
  geometry.clearGroups();
  geometry.addGroup(0, 30, 0);
  geometry.addGroup(30, 6, 1);
  const looks = ['toy', 'toy:spray'].map((name) => new MeshBasicMaterial({ name }));
  const body = named(new SkinnedMesh(geometry, looks), 'body');
  const hand = named(new Bone(), 'rig:Hand');
  const holder = named(new Group(), 'holder');
  holder.add(body, hand);
  model.add(named(new Object3D(), 'crown'), holder, named(new Object3D(), 'crown'));
  // A skeleton reckons its inverse matrices from where the bones stand in the world, so those
  // places must be up to date before it is made.
  model.updateMatrixWorld(true);
  body.bind(new Skeleton([hand]));
  model.children[0]!.userData = { off: true };
  model.userData = {
    animator: { clips: 'shared.lh', first: 'rise' },
    collider: { shape: 'ball', size: [2, 2, 2], trigger: true },
    body: { kinematic: true, mass: 2 },
    scripts: [{ is: 'Marked', with: { mark: { node: 'holder/rig:Hand' }, strength: 3 } }],
  };
  return model;
}

/**
 * Relies on the order in `makeModel`: the holder is the second child, and the body is the first in
 * it.
 */
const bodyOf = (model: Object3D) => model.children[1]!.children[0] as SkinnedMesh;

describe('a prefab', () => {
  beforeEach(async () => {
    // Runs after the outer `beforeEach`, so `shared.lh` is there when this load asks for it.
    files.set('Player1.lh', await writeGlb(makeModel()));
    expect(await loader.load('Player1.lh')).toBe(true);
  });

  it('has the names, the order and the settings that its source wrote', () => {
    const model = makePrefab('Player1.lh');
    const names: string[] = [];
    model.traverse(({ name }) => names.push(name));
    expect(names).toEqual(['Player 1', 'crown', 'holder', 'body', 'rig:Hand', 'crown']);
    expect(model.children.map(isActive)).toEqual([false, true, true]);
    expect(getScript(model, Collider)).toMatchObject({ shape: 'ball', size: [2, 2, 2], trigger: true });
    expect(getScript(model, Body)).toMatchObject({ kinematic: true, mass: 2 });
    // The path `holder/rig:Hand` has become a node, counted from the prefab's root, whose own name
    // is not in it.
    expect(getScript(model, Marked)).toMatchObject({ mark: model.children[1]!.children[1], strength: 3 });
    const materials = bodyOf(model).material as unknown as ToyMaterial[];
    expect(materials.map((material) => [material instanceof ToyMaterial, material.name])).toEqual([
      [true, 'toy'],
      [true, 'toy:spray'],
    ]);
  });

  it('makes copies that move by themselves, with clips that other files share', () => {
    const [one, other] = [makePrefab('Player1.lh'), makePrefab('Player1.lh')];
    const animator = getScript(one, Animator)!;
    animator.play('rise');
    // Half of the clip's second has passed: one hand is at 0.5, the other copy's still at 0. Were
    // the bones shared, both would have risen.
    animator.advance(0.5);
    animator.pose();
    const reach = (model: Object3D) => bodyOf(model).skeleton.bones[0]!.getWorldPosition(new Vector3()).y;
    expect([reach(one), reach(other)]).toEqual([expect.closeTo(0.5, 2), 0]);
    // The script's reference must lead into its own copy, not to the template's hand or the first
    // copy's.
    expect(getScript(other, Marked)!.mark).toBe(other.children[1]!.children[1]);
  });

  it('shares its materials, until a game asks for its own', () => {
    const [one, other, third] = [0, 1, 2].map(() => makePrefab('Player1.lh')) as [
      Object3D,
      Object3D,
      Object3D,
    ];
    const lastOf = (model: Object3D) => (bodyOf(model).material as unknown as ToyMaterial[]).at(-1)!;
    expect(lastOf(one)).toBe(lastOf(other));
    // From here on the first copy has materials of its own: painting it red must leave the other
    // two white and still sharing one.
    ownMaterials(one);
    lastOf(one).color.set('red');
    expect(lastOf(other)).toBe(lastOf(third));
    expect(lastOf(other).color.getHex()).toBe(0xffffff);
    expect(lastOf(one)).toMatchObject({ name: 'toy:spray', wrap: lastOf(other).wrap });
  });

  it('leaves the graphics card with its last copy, and takes only its own materials with it', async () => {
    // The same bytes under a second path make a template of their own. Copies of `Player1.lh` that
    // earlier tests have left alive then don't keep this shape in use.
    files.set('Player2.lh', files.get('Player1.lh')!);
    await loader.load('Player2.lh');
    const [one, other] = [makePrefab('Player2.lh'), makePrefab('Player2.lh')];
    ownMaterials(one);
    const gone: string[] = [];
    const watch = (what: string, thing: { addEventListener(type: 'dispose', call: () => void): void }) =>
      thing.addEventListener('dispose', () => gone.push(what));
    const materialOf = (model: Object3D) => (bodyOf(model).material as unknown as ToyMaterial[])[0]!;
    watch('shape', bodyOf(one).geometry);
    watch('own material', materialOf(one));
    watch('shared material', materialOf(other));
    const own = materialOf(one);
    // The tween is still under way when the node's life ends, and must end with its material.
    tweens.to(own, { opacity: 0 }, 100, { times: 0 });
    endLife(one);
    // The other copy still wears the shape, so only the material made for the first one goes.
    expect(gone).toEqual(['own material']);
    expect(tweens.isMoving(own)).toBe(false);
    endLife(other);
    // With the last copy the shape goes too. The shared material is not in the list: it outlives
    // both copies.
    expect(gone).toEqual(['own material', 'shape']);
  });
});

it('a scene shows models that lie in a file of their own, and brings it along', async () => {
  files.set('Models.lh', await writeGlb(named(new Group(), 'Models').add(makeModel())));
  const place = named(new Group(), 'place');
  place.add(named(new Group(), 'mark'));
  place.userData = { shows: { file: 'Models.lh', node: 'Player 1' } };
  files.set('Show.ls', await writeGlb(new Scene().add(place)));
  // Only the scene is asked for. Reading it brings `Models.lh`, and reading that brings
  // `shared.lh`.
  expect(await loader.load('Show.ls')).toBe(true);
  const [one, other] = [takeScene('Show.ls'), takeScene('Show.ls')].map(({ children }) => children[0]!);
  // The shown model is added behind the children that the place has already, hence index 1 below.
  expect(one!.children.map(({ name }) => name)).toEqual(['mark', 'Player 1']);
  const [body, twin] = [one!, other!].map((node) => bodyOf(node.children[1]!));
  // Copies share the heavy geometry, but each needs its own skeleton to move by itself.
  expect(body!.geometry).toBe(twin!.geometry);
  expect(body!.skeleton).not.toBe(twin!.skeleton);
});

it('a scene is seen through its camera, in its own light and fog', async () => {
  const scene = new Scene();
  const root = named(new Group(), 'SceneRoot');
  const camera = named(new Object3D(), 'Camera');
  camera.userData = { camera: { fov: 50, near: 1, far: 9 } };
  camera.position.set(1, 2, 3);
  const sun = named(new Object3D(), 'Light');
  sun.userData = { light: { color: '#ff0000', intensity: 2 } };
  root.add(new Mesh(new BoxGeometry(), new MeshBasicMaterial({ name: 'toy:ground' })), camera, sun);
  scene.add(root);
  scene.userData = {
    fog: { color: '#0000ff', near: 5, far: 6 },
    ambient: { sky: '#fff', ground: '#fff', intensity: 1 },
  };
  files.set('Main.ls', await writeGlb(scene));
  await loader.load('Main.ls');
  const world = takeScene('Main.ls');
  // `takeScene` moves the scene's children straight into the world, so `SceneRoot` comes first and
  // the sky light behind it. Camera and light keep their places among their siblings.
  const [ground, seenThrough, light] = world.children[0]!.children;
  expect(world.camera).toBe(seenThrough);
  expect(seenThrough).toMatchObject({
    name: 'Camera',
    fov: 50,
    near: 1,
    far: 9,
    position: { x: 1, y: 2, z: 3 },
  });
  expect(light).toMatchObject({ isDirectionalLight: true, name: 'Light', intensity: 2 });
  expect(ground!.receiveShadow).toBe(true);
  expect(world.fog).toMatchObject({ near: 5, far: 6 });
  expect(takeScene('Main.ls')).not.toBe(world);
});
