/*
 * Turns loaded files into nodes that a game can use. The loader reads a file once into a model,
 * the template; the first request for it puts scripts and shown models on the template's nodes,
 * and what the game gets is a copy of that. Prefabs and scenes share this path and differ only in
 * what is made of the copy.
 */
import { Color, Fog, HemisphereLight, type Object3D, PerspectiveCamera } from 'three';
import { Body } from '../bodies/Body.ts';
import { loader } from '../load/loader.ts';
import { attachScripts } from '../script/attach.ts';
import { childNamed, findNode } from '../script/find.ts';
import { addScript, setActive } from '../script/life.ts';
import { Animator } from './Animator.ts';
import { Collider } from './Collider.ts';
import { copyNode } from './copy.ts';
import type { NodeExtras, SceneExtras } from './extras.ts';
import { type Model, readModel } from './gltf.ts';
import { Particles } from './Particles.ts';
import { Trail } from './Trail.ts';
import { World } from './World.ts';

loader.kind('.lh', readPrefab);
loader.kind('.ls', readPrefab);

/** Spawns a prefab: a new copy of a loaded file (`.lh`). */
export function makePrefab(path: string): Object3D {
  const { scene } = templateOf(path);
  // A file of several nodes comes as a group.
  return copyNode(scene.children.length === 1 ? scene.children[0]! : scene);
}

/** The world of a loaded scene (`.ls`); each call makes a new one. It is seen through its first camera. */
export function takeScene(path: string): World {
  const { scene, settings } = templateOf(path);
  const world = new World();
  // `add` takes each child out of the copy's own list, so the children are spread into arguments
  // before the first one moves.
  world.add(...copyNode(scene).children);
  world.traverse((node) => {
    if (node instanceof PerspectiveCamera) world.camera ??= node;
  });
  light(world, settings);
  return world;
}

/** Files whose nodes have their scripts already. They get them late: by then all are registered. */
const dressed = new WeakSet<Model>();

function templateOf(path: string): Model {
  const model = loader.get<Model>(path);
  if (!model) throw new Error(`${path} is not loaded`);
  if (!dressed.has(model)) {
    // Marked before its nodes are dressed: a file that shows one of its own nodes comes back here
    // through `copyOf`, and would otherwise go round without end.
    dressed.add(model);
    // The same choice of root as in `makePrefab`, so that paths start at the node that the game
    // gets.
    const root = model.scene.children.length === 1 ? model.scene.children[0]! : model.scene;
    // Goes down one name at a time: `holder/rig:Hand` is the root's child `holder`, then its child
    // `rig:Hand`. A missing step gives `undefined`.
    const find = (way: string) =>
      way.split('/').reduce<Object3D | undefined>((node, name) => node && childNamed(node, name), root);
    for (const [node, extras] of model.extras) dress(node, extras, model, find);
  }
  return model;
}

function dress(
  node: Object3D,
  { off, collider, body, animator, particles, trail, scripts, shows }: NodeExtras,
  { clips }: Model,
  find: (path: string) => Object3D | undefined,
): void {
  if (shows) node.add(copyOf(shows));
  if (off) setActive(node, false);
  // A node may have one collider or a list of them; each becomes a script of its own.
  for (const each of collider ? [collider].flat() : []) addScript(node, Collider, each);
  if (body) addScript(node, Body, body);
  // Clips of the shared file come first; if no such file is named or loaded, the model's own
  // serve.
  if (animator) addScript(node, Animator).furnish(animator, clipsOf(animator.clips) ?? clips);
  if (particles) addScript(node, Particles, { settings: particles });
  if (trail) addScript(node, Trail).furnish(trail);
  if (scripts) attachScripts(node, scripts, find);
}

/**
 * `templateOf` dresses the shown file first, so the copy brings its scripts along. The first name
 * is looked for in the scene, the others step down from there.
 */
function copyOf({ file, node }: { file: string; node: string }): Object3D {
  const [first, ...names] = node.split('/');
  const model = names.reduce<Object3D | undefined>(
    (at, name) => at && childNamed(at, name),
    findNode(templateOf(file).scene, first!),
  );
  if (!model) throw new Error(`${file} has no "${node}"`);
  return copyNode(model);
}

const clipsOf = (path?: string) => (path ? loader.get<Model>(path)?.clips : undefined);

/** Reads a file, and brings the clips and models that it shares with others. */
async function readPrefab(bytes: Uint8Array<ArrayBuffer>): Promise<Model> {
  const model = await readModel(bytes);
  // Several nodes may name the same file, and many name none: the set and the filter leave each
  // path once.
  const shared = [...model.extras.values()].flatMap(({ animator, shows }) => [animator?.clips, shows?.file]);
  const needed = [...new Set(shared)].filter((path) => path !== undefined);
  // The shared files are read by this same function, so those that they need in turn come too. A
  // gap fails here, at loading, and not when a copy is made.
  if (needed.length > 0 && !(await loader.load(needed, { optional: true })))
    throw new Error(`of ${needed.join()}, which it shares with others, not all is there`);
  return model;
}

function light(world: World, { ambient, fog }: SceneExtras): void {
  if (ambient) world.add(new HemisphereLight(ambient.sky, ambient.ground, ambient.intensity));
  if (fog) world.fog = new Fog(new Color(fog.color), fog.near, fog.far);
}
