import { Bone, Matrix4, Skeleton, SkinnedMesh } from 'three';
import type { ToyMaterial } from '../../../engine/world/toy.ts';
import { type Point, type Shadow, Shape } from '../shape/Shape.ts';
import { drawLimbs } from './body/limbs.ts';
import { drawTrunk } from './body/trunk.ts';
import { drawHead } from './head/face.ts';
import type { Look } from './Look.ts';
import { BONE, BONES, type BoneName, EXTRA_BONES, makeBones, PALMS } from './rig.ts';

/** World units for one unit of the rig, where a figure is half a unit high. */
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

/** Where the palm is, seen from the wrist: what a figure holds hangs there. */
const PALM = [0.25, -2.5, 0.55] as const;

/** Segments of the solids, against what they ask for: several figures are seen at once. */
const DETAIL = 0.72;

/** A figure in the rig's own measures, 50 high. One that is never near needs less detail. */
export function drawFigure(look: Look, detail = DETAIL): Shape {
  const shape = new Shape();
  shape.detail = detail;
  drawTrunk(shape, look);
  drawLimbs(shape, look);
  drawHead(shape, look);
  for (const wear of look.wears) wear(shape, look);
  shape.darken(SHADOWS, 0.7, [0.66, 0.52, 0.58]);
  return shape;
}

/**
 * The bones of one figure, and the skeleton that they make. Whoever shows the figure scales it by `size`, as its
 * look says; the head keeps a size of its own.
 */
export function bonesFor(
  { build: [width, height, head] = [1, 1, 1] }: Look,
  shape: Shape,
  scale = SCALE,
): { bones: Record<BoneName, Bone>; skeleton: Skeleton; size: Point } {
  const bones = scaledBones(scale);
  const skeleton = skeletonFor(shape, bones);
  bones.head.scale.set(head / width, head / height, head / width);
  return { bones, skeleton, size: [width, height, width] };
}

/** Bones in the world's measures, with palms that can hold something. */
function scaledBones(scale: number): Record<BoneName, Bone> {
  const bones = makeBones();
  for (const bone of Object.values(bones)) bone.position.multiplyScalar(scale);
  for (const [side, out] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const palm = new Bone();
    const wrist = bones[`hand${side}`];
    palm.name = PALMS[side];
    palm.position.set(out * PALM[0], PALM[1], PALM[2]).multiplyScalar(scale);
    wrist.add(palm);
  }
  return bones;
}

/** The skeleton of one figure. It needs no bones for a cape or a tail that it hasn't. */
function skeletonFor(shape: Shape, bones: Record<BoneName, Bone>): Skeleton {
  const used = new Set(shape.pulls.flatMap((pull) => pull.map(([bone]) => bone)));
  const spare = EXTRA_BONES.filter((name) => !used.has(BONE[name]));
  for (const name of spare) bones[name].removeFromParent();
  bones.root.updateMatrixWorld(true);
  return new Skeleton(BONES.filter((name) => !spare.includes(name)).map((name) => bones[name]));
}

/** A shape as a mesh that a skeleton moves. Several materials want pictures on it. */
export function skinned(
  name: string,
  shape: Shape,
  skeleton: Skeleton,
  toys: ToyMaterial[],
  scale = SCALE,
): SkinnedMesh {
  const geometry = shape.geometry({ uv: toys.length > 1 }).scale(scale, scale, scale);
  const { skinIndex } = geometry.attributes;
  const numbers = new Map(skeleton.bones.map((bone, at) => [BONE[bone.name as BoneName] as number, at]));
  for (let at = 0; at < skinIndex!.array.length; at++)
    skinIndex!.array[at] = numbers.get(skinIndex!.array[at]!) ?? 0;
  const mesh = new SkinnedMesh(geometry, toys.length > 1 ? toys : toys[0]);
  mesh.name = name;
  mesh.bind(skeleton, new Matrix4());
  return mesh;
}
