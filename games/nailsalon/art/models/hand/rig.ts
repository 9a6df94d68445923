import { Bone, type Group, Matrix4, Quaternion, Vector3 } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { clamp, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Pull } from '../../../../../tools/art/shape/Shape.ts';
import { nailOn } from '../nail/onFinger.ts';
import { fingerField } from './field.ts';
import { FINGERS, fromFinger, toFinger } from './fingers.ts';

/** Where the ball of the thumb turns, and the wrist. */
const THUMB_ROOT: Point = [-1.5, -0.65, -1.7];
export const WRIST: Point = [0.05, -0.05, 0.4];

const PALM = 0;
const BALL = 1;
/** Numbers of each finger's bones, from the knuckle on. */
export const FINGER_BONES = FINGERS.map(({ bones }, nth) => {
  const before = FINGERS.slice(0, nth).reduce((count, finger) => count + finger.bones.length, 0);
  return bones.map((_, joint) => 2 + before + joint);
});
const FOREARM = 2 + FINGER_BONES.flat().length;

/** Name of a bone: of the palm, the ball of the thumb, the forearm, or a finger's, such as `ring2`. */
const boneName = (finger: number, joint: number): string => `${FINGERS[finger]!.name}${joint}`;
/** The node on which a finger's nail lies: its axes are the nail's, and its unit is the nail's width. */
export const nailName = (finger: number): string => `${FINGERS[finger]!.name}Nail`;

/** The bones of a flat hand; the first holds all others, and the nails hang on the last of each finger. */
export function makeBones(): Bone[] {
  const bones: Bone[] = [];
  const add = (name: string, at: Point, parent?: number, parentAt: Point = [0, 0, 0]) => {
    const bone = new Bone();
    bone.name = name;
    bone.position.set(...(at.map((part, axis) => part - parentAt[axis]!) as Point));
    if (parent !== undefined) bones[parent]!.add(bone);
    bones.push(bone);
  };
  add('palm', [0, 0, 0]);
  add('ball', THUMB_ROOT, PALM);
  FINGERS.forEach((finger, nth) => {
    const places = finger.joints.map((along) => fromFinger(finger, [0, 0, along]));
    finger.bones.forEach((_, joint) => {
      const first = nth === 0 ? ([BALL, THUMB_ROOT] as const) : ([PALM, [0, 0, 0] as Point] as const);
      const [parent, parentAt] = joint ? [FINGER_BONES[nth]![joint - 1]!, places[joint - 1]!] : first;
      add(boneName(nth, joint), places[joint]!, parent, parentAt);
    });
  });
  add('forearm', WRIST, PALM);
  FINGERS.forEach((_, nth) => {
    bones[FINGER_BONES[nth]!.at(-1)!]!.add(makeNailBed(nth));
  });
  return bones;
}

function makeNailBed(nth: number): Group {
  const finger = FINGERS[nth]!;
  const { width, root, height } = nailOn(finger);
  const [aside, up, along] = [finger.aside, finger.up, finger.along].map((axis) => new Vector3(...axis)) as [
    Vector3,
    Vector3,
    Vector3,
  ];
  const bed = node(nailName(nth));
  bed.position
    .copy(along)
    .multiplyScalar(root - finger.joints.at(-2)!)
    .addScaledVector(up, height);
  const turn = new Matrix4().makeBasis(aside, up, along.clone().negate());
  bed.quaternion.copy(new Quaternion().setFromRotationMatrix(turn));
  bed.scale.setScalar(width);
  return bed;
}

/** Centimetres round a joint in which both its bones pull. */
const BEND = 0.62;

/** What moves a point of the hand. */
export function pullsAt(x: number, y: number, z: number): Pull {
  const near = FINGERS.map((finger) => Math.exp(-Math.max(-0.3, fingerField(finger, x, y, z)) / 0.16));
  const all = near.reduce((sum, each) => sum + each, 1e-9);
  const pulls: Pull = [];
  let rest = 1;
  FINGERS.forEach((finger, nth) => {
    const along = toFinger(finger, x, y, z)[2];
    const own = (near[nth]! / all) * smooth(-0.9, 1, along);
    rest -= own;
    let left = own;
    for (let joint = finger.bones.length - 1; joint > 0; joint--) {
      const share = Math.min(left, own * smooth(-BEND, BEND, along - finger.joints[joint]!));
      pulls.push([FINGER_BONES[nth]![joint]!, share]);
      left -= share;
    }
    pulls.push([FINGER_BONES[nth]![0]!, left]);
  });
  const ball = rest * ballAt(x, z);
  const arm = (rest - ball) * smooth(-1.2, 2.2, z);
  pulls.push([BALL, ball], [FOREARM, arm], [PALM, rest - ball - arm]);
  return pulls
    .filter(([, share]) => share > 1e-3)
    .sort(([, one], [, other]) => other - one)
    .slice(0, 4);
}

/** How much a place belongs to the ball of the thumb. */
function ballAt(x: number, z: number): number {
  const [dx, dz] = [FINGERS[0]!.from[0] - THUMB_ROOT[0], FINGERS[0]!.from[2] - THUMB_ROOT[2]];
  const [px, pz] = [x - THUMB_ROOT[0], z - THUMB_ROOT[2]];
  const share = (px * dx + pz * dz) / (dx * dx + dz * dz);
  const near = clamp(share, 0, 1.2);
  return smooth(0.15, 0.9, share) * (1 - smooth(0.7, 2, Math.hypot(px - dx * near, pz - dz * near)));
}
