import type { Texture as Picture } from 'pixi.js';
import { type Material, Mesh, type MeshLambertMaterial, type Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { findNode, nameOf } from '../../../engine/script/find.ts';
import { isDestroyed, setActive } from '../../../engine/script/life.ts';
import { ownMaterials } from '../../../engine/world/graphics.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import { modelFile, sprayFile, trailName, trailScale } from './files.ts';

// What models wear, in the race and in the previews alike.

const LEFT_HAND = 'mixamorig:LeftHand';
const RIGHT_HAND = 'mixamorig:RightHand';

export function handsOf(model: Object3D): [Object3D, Object3D] | undefined {
  const left = findNode(model, LEFT_HAND);
  const right = findNode(model, RIGHT_HAND);
  return left && right && [left, right];
}

/** A runner's crown hovers over his head while he leads. */
export const crownOf = (model: Object3D): Object3D | undefined => model.children[0];

const bodyOf = (model: Object3D): Object3D | undefined => model.children[1]?.children[0];

/** A new runner of that model, once its file is there. */
export async function fetchModel(name: string): Promise<Object3D | undefined> {
  const path = modelFile(name);
  if (!(await loader.load(path, { optional: true }))) return undefined;
  return newModel(name);
}

export function newModel(name: string): Object3D {
  const model = makePrefab(modelFile(name));
  // Each runner wears a spray of his own.
  ownMaterials(model);
  return model;
}

/** The patch for sprays on a runner's back isn't seen before it has a picture. */
toyKind('spray', (look) => new ToyMaterial(undefined, { ...look, visible: false }));

/** The newest spray asked for, by model: a picture that comes late must not cover it. */
const wanted = new WeakMap<Object3D, string>();

/** Sprays a picture on a runner's back. */
export async function wearSpray(model: Object3D, index: number): Promise<void> {
  const path = sprayFile(index);
  wanted.set(model, path);
  const picture = await loader.fetch<Picture>(path);
  const body = bodyOf(model);
  if (!picture || !body || wanted.get(model) !== path || isDestroyed(model)) return;
  const material = lastMaterial(body) as MeshLambertMaterial;
  material.map = textureOf(picture);
  material.visible = true;
  material.needsUpdate = true;
}

function lastMaterial(body: Object3D): Material {
  const meshes: Mesh[] = [];
  body.traverse((node) => node instanceof Mesh && meshes.push(node));
  return [meshes.at(-1)!.material].flat().at(-1)!;
}

export function hideTrails(model: Object3D): void {
  for (const hand of handsOf(model) ?? [])
    for (const child of hand.children) if (isTrail(child)) setActive(child, false);
}

const isTrail = (node: Object3D) => /^taril_[^_]*$/.test(nameOf(node));

/** Puts a trail on both hands and answers them, once the file is there. */
export async function wearTrail(
  model: Object3D,
  index: number,
  skinIndex: number,
): Promise<Object3D[] | undefined> {
  const hands = handsOf(model);
  hideTrails(model);
  const name = trailName(index);
  trails.set(model, name);
  if (!hands || !(await loader.load(modelFile(name), { optional: true }))) return undefined;
  if (trails.get(model) !== name || isDestroyed(model)) return undefined;
  hideTrails(model);
  return hands.map((hand) => {
    const known = hand.children.find((child) => nameOf(child) === name);
    const trail = known ?? makePrefab(modelFile(name));
    trail.position.set(0, 0, 0);
    trail.scale.setScalar(trailScale(skinIndex));
    if (!known) hand.add(trail);
    setActive(trail, true);
    return trail;
  });
}

/** The newest trail asked for, by model. */
const trails = new WeakMap<Object3D, string>();
