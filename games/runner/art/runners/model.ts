import { Bone, Group, Matrix4, Skeleton, SkinnedMesh } from 'three';
import type { AnimatorExtras, NodeExtras } from '../../../../engine/world/extras.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { type Point, type Shadow, Shape } from '../shape/Shape.ts';
import { drawLimbs } from './body/limbs.ts';
import { drawSpray } from './body/spray.ts';
import { drawTrunk } from './body/trunk.ts';
import { drawHead } from './head/face.ts';
import type { Look } from './Look.ts';
import { BONE, BONES, type BoneName, EXTRA_BONES, JOINT, makeBones, PALMS } from './rig.ts';
import { drawCrown } from './wear/hats.ts';

/** World units for one unit of the rig. */
export const SCALE = 0.01;

/** Parts of the body that keep light from each other. */
const SHADOWS: Shadow[] = [
  [0, 36, 0, 9.2, 1],
  [0, 21.5, 0, 5.2, 0.7],
  [0, 14.5, 0, 5, 0.5],
  ...[1, -1].flatMap((side): Shadow[] => [
    [side * 3.6, 9.5, 0, 2.5, 0.4],
    [side * 8.4, 18.5, 0, 2, 0.4],
    [side * 3.8, 2, 1, 3, 0.5],
  ]),
];

/** Where the palm is, seen from the wrist: trails hang there. */
const PALM = [0.25, -2.5, 0.55] as const;
/** How high the leader's crown hovers at least, how far it leans, and what room it needs. */
const CROWN = { height: 51, lean: 6, inside: 4, outside: 8.5, clear: 1 };

/** Segments of the solids, against what they ask for: six runners are seen at once. */
const DETAIL = 0.72;

export function drawRunner(look: Look): Shape {
  const shape = new Shape();
  shape.detail = DETAIL;
  drawTrunk(shape, look);
  drawLimbs(shape, look);
  drawHead(shape, look);
  for (const wear of look.wears) wear(shape, look);
  shape.darken(SHADOWS, 0.7, [0.66, 0.52, 0.58]);
  return shape;
}

/**
 * The tree of a runner's model, as the game reads it: first the crown, then a holder with the body. The
 * body's last material is the patch for back sprays.
 */
export function makeRunner(name: string, look: Look, animator: AnimatorExtras): Group {
  const [width, height, head] = look.build ?? [1, 1, 1];
  const shape = drawRunner(look);
  const bones = scaledBones();
  const skeleton = new Skeleton(bonesFor(shape, bones));
  bones.head.scale.set(head / width, head / height, head / width);

  const crown = skinned('crown', drawLeadersCrown(shape), skeleton, [toy('runner')]);
  crown.userData = { off: true } satisfies NodeExtras;
  const ownCorners = shape.indices.length;
  drawSpray(shape);
  const body = skinned('body', shape, skeleton, [toy('runner'), toy('spray')]);
  body.geometry.addGroup(0, ownCorners, 0);
  body.geometry.addGroup(ownCorners, shape.indices.length - ownCorners, 1);

  const holder = new Group();
  holder.name = 'holder';
  holder.scale.set(width, height, width);
  holder.add(body, bones.root);

  const root = new Group();
  root.name = name;
  root.userData = { animator } satisfies NodeExtras;
  root.add(crown, holder);
  return root;
}

function scaledBones(): Record<BoneName, Bone> {
  const bones = makeBones();
  for (const bone of Object.values(bones)) bone.position.multiplyScalar(SCALE);
  for (const [side, out] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const palm = new Bone();
    const wrist = bones[`hand${side}`];
    palm.name = PALMS[side];
    palm.position.set(out * PALM[0], PALM[1], PALM[2]).multiplyScalar(SCALE);
    wrist.add(palm);
  }
  return bones;
}

/** The bones that move this runner. He needs none for a cape or a tail that he hasn't. */
function bonesFor(shape: Shape, bones: Record<BoneName, Bone>): Bone[] {
  const used = new Set(shape.pulls.flatMap((pull) => pull.map(([bone]) => bone)));
  const spare = EXTRA_BONES.filter((name) => !used.has(BONE[name]));
  for (const name of spare) bones[name].removeFromParent();
  bones.root.updateMatrixWorld(true);
  return BONES.filter((name) => !spare.includes(name)).map((name) => bones[name]);
}

function skinned(name: string, shape: Shape, skeleton: Skeleton, toys: ToyMaterial[]): SkinnedMesh {
  const geometry = shape.geometry({ uv: toys.length > 1 }).scale(SCALE, SCALE, SCALE);
  const { skinIndex } = geometry.attributes;
  const numbers = new Map(skeleton.bones.map((bone, at) => [BONE[bone.name as BoneName] as number, at]));
  for (let at = 0; at < skinIndex!.array.length; at++)
    skinIndex!.array[at] = numbers.get(skinIndex!.array[at]!) ?? 0;
  const mesh = new SkinnedMesh(geometry, toys.length > 1 ? toys : toys[0]);
  mesh.name = name;
  mesh.bind(skeleton, new Matrix4());
  return mesh;
}

function toy(kind: 'runner' | 'spray'): ToyMaterial {
  const material = new ToyMaterial(undefined, { transparent: kind === 'spray' });
  material.name = `toy:${kind}`;
  return material;
}

/** The crown that hovers over the leader's head, clear of whatever he wears there. */
function drawLeadersCrown(runner: Shape): Shape {
  let height: number = CROWN.height;
  for (let at = 0; at < runner.positions.length; at += 3) {
    const [x, y, z] = runner.positions.slice(at, at + 3) as Point;
    const out = Math.hypot(x, z);
    if (out > CROWN.inside && out < CROWN.outside) height = Math.max(height, y + CROWN.clear);
  }
  const shape = new Shape();
  shape.skin = BONE.head;
  shape.at([0, height, JOINT.head[2]], [CROWN.lean, 0, 0], 1, () => drawCrown(shape));
  return shape;
}
