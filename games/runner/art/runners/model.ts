import { Bone, Group, Matrix4, Skeleton, SkinnedMesh } from 'three';
import type { AnimatorExtras, NodeExtras } from '../../../../engine/world/extras.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { type Shadow, Shape } from '../shape/Shape.ts';
import { drawLimbs } from './body/limbs.ts';
import { drawSprayPatch, drawTrunk } from './body/trunk.ts';
import { drawHead } from './head/face.ts';
import type { Look } from './Look.ts';
import { BONE, BONES, type BoneName, JOINT, makeBones, PALMS } from './rig.ts';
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
/** How high the leader's crown hovers, and how far it leans. */
const CROWN = { height: 51, lean: 6 };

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
  const bones = scaledBones();
  bones.root.updateMatrixWorld(true);
  const skeleton = new Skeleton(BONES.map((bone) => bones[bone]));
  bones.head.scale.set(head / width, head / height, head / width);

  const crown = skinned('crown', crownShape(), skeleton);
  crown.userData = { off: true } satisfies NodeExtras;
  const body = skinned('body', drawRunner(look), skeleton, true);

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

function skinned(name: string, shape: Shape, skeleton: Skeleton, sprayed = false): SkinnedMesh {
  const ownTriangles = shape.indices.length;
  if (sprayed) drawSprayPatch(shape);
  const geometry = shape.geometry({ uv: sprayed }).scale(SCALE, SCALE, SCALE);
  const body = new ToyMaterial();
  body.name = 'toy:runner';
  const mesh = new SkinnedMesh(geometry, sprayed ? [body, sprayMaterial()] : body);
  if (sprayed) {
    geometry.addGroup(0, ownTriangles, 0);
    geometry.addGroup(ownTriangles, shape.indices.length - ownTriangles, 1);
  }
  mesh.name = name;
  mesh.bind(skeleton, new Matrix4());
  return mesh;
}

/** Nothing is seen of the patch until a picture is sprayed on it. */
function sprayMaterial(): ToyMaterial {
  const material = new ToyMaterial(undefined, { transparent: true, opacity: 0.999 });
  material.name = 'toy:spray';
  return material;
}

function crownShape(): Shape {
  const shape = new Shape();
  shape.skin = BONE.head;
  shape.at([0, CROWN.height, JOINT.head[2]], [CROWN.lean, 0, 0], 1, () => drawCrown(shape));
  return shape;
}
