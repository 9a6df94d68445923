import { type Bone, MathUtils, Quaternion, Vector3 } from 'three';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { FINGERS, type FingerName } from './fingers.ts';
import { FINGER_BONES } from './rig.ts';

/** Degrees of a finger: to the side, how far each joint bends, and a twist. */
type Bends = [spread: number, ...joints: number[]];

export interface HandPose extends Record<FingerName, Bends> {
  /** The thumb's root: aside, bent. */
  ball: [spread: number, bend: number];
  /** The forearm: down, aside. */
  wrist: [down: number, aside: number];
}

/** At work: the neighbours sink a little. Whichever finger is worked on is straight. */
const WORK: HandPose = {
  ball: [0, 0],
  thumb: [0, 0, 0],
  index: [5, 4, 8, 4],
  middle: [2, 5, 8, 4],
  ring: [-4, 5, 8, 4],
  little: [-6, 10, 12, 8],
  wrist: [0, 0],
};
export const atWork = (finger: number): HandPose => {
  const { name, bones } = FINGERS[finger]!;
  return { ...WORK, [name]: [0, ...bones.map(() => 0)] };
};

/** Lying on the table. */
export const LYING: HandPose = {
  ball: [2, 2],
  thumb: [0, 4, 6],
  index: [3, 1, 8, 5],
  middle: [0, 0, 7, 4],
  ring: [-2, 1, 8, 5],
  little: [-3, 1, 9, 5],
  wrist: [0, 0],
};

/** Raised, to be looked at. */
export const SHOWN: HandPose = {
  ball: [2, 12],
  thumb: [-2, 16, 4],
  index: [5, 2, 20, 12],
  middle: [1, 6, 22, 13],
  ring: [-2, 8, 24, 14],
  little: [-7, 2, 22, 12],
  wrist: [-24, -6],
};

/** Turning in the light: the thumb stands off, so that no finger hides it. */
export const ADMIRED: HandPose = { ...SHOWN, ball: [8, 6], thumb: [0, 10, 4] };

/** Degrees that a finger is lifted, how often, and how much later than its neighbour, as a share of one beat. */
const DRUM = { lifts: 7, beats: 3, later: 0.2 };

/** A moment, from 0 to 1, of all fingers but one being lifted in turn. */
export function drumming(pose: HandPose, still: number, share: number): HandPose {
  const fades = Math.sin(Math.PI * share) ** 0.5;
  const lifted = FINGERS.map(({ name }, nth): [FingerName, Bends] => {
    const [spread, root = 0, ...joints] = pose[name];
    const beat = Math.sin(2 * Math.PI * (DRUM.beats * share - DRUM.later * nth));
    return [name, [spread, nth === still ? root : root - DRUM.lifts * fades * Math.max(0, beat), ...joints]];
  });
  return { ...pose, ...Object.fromEntries(lifted) };
}

const turn = new Quaternion();

/** Turns a bone about its finger's own axes. */
function bend(bone: Bone, { aside, up }: { aside: Point; up: Point }, spread: number, joint: number): void {
  bone.quaternion
    .setFromAxisAngle(new Vector3(...up), MathUtils.degToRad(-spread))
    .multiply(turn.setFromAxisAngle(new Vector3(...aside), MathUtils.degToRad(-joint)));
}

export function strike(bones: Bone[], pose: HandPose): void {
  FINGERS.forEach((finger, nth) => {
    const [spread, ...joints] = pose[finger.name];
    FINGER_BONES[nth]!.forEach((bone, joint) => {
      bend(bones[bone]!, finger, joint ? 0 : spread, joints[joint] ?? 0);
    });
  });
  bend(bones[1]!, FINGERS[0]!, ...pose.ball);
  const [down, aside] = pose.wrist.map(MathUtils.degToRad) as [number, number];
  bones.at(-1)!.rotation.set(down, aside, 0, 'YXZ');
}

/** Between two poses. */
export function between(one: HandPose, other: HandPose, share: number): HandPose {
  const parts = Object.entries(one).map(([part, values]: [string, number[]]) => {
    const ends = other[part as keyof HandPose] as number[];
    return [part, values.map((value, at) => MathUtils.lerp(value, ends[at] ?? 0, share))];
  });
  return Object.fromEntries(parts) as HandPose;
}
