import { MathUtils } from 'three';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { type Knot, profile } from './profile.ts';

// A right hand, palm down, in centimetres: fingers point to −z, the thumb lies at −x, nails look up.

export type FingerName = 'thumb' | 'index' | 'middle' | 'ring' | 'little';

interface Cut {
  name: FingerName;
  /** The first joint. */
  from: Point;
  /** Degrees: towards the little finger, upwards, and how far the nail is rolled. */
  yaw: number;
  pitch?: number;
  roll: number;
  /** Lengths of the bones. */
  bones: number[];
  width: number;
  /** Length of the dome at its tip. */
  tip: number;
  knots: readonly Knot[];
}

export interface Finger extends Cut {
  /** Its own axes: aside, up out of the nail, and along the bones. */
  aside: Point;
  up: Point;
  along: Point;
  length: number;
  /** How far along each joint lies, and the tip. */
  joints: number[];
  /** By joint: half its width, and its height over and under the bones. */
  radius: (joint: number, part?: number) => number;
}

/**
 * By joint (0 knuckle, 1 middle joint, 2 last joint, 3 tip): half the width, height above, height below.
 * Before the knuckle the finger runs on inside the back of the hand and sinks: that makes the knuckle.
 */
const SLIM: readonly Knot[] = [
  [-0.75, 0.3, 0.3, 0.5],
  [-0.4, 0.62, 0.6, 0.7],
  [-0.12, 0.84, 0.83, 0.88],
  [0.1, 0.88, 0.86, 0.9],
  [0.35, 0.83, 0.78, 0.86],
  [0.65, 0.76, 0.72, 0.8],
  [0.98, 0.775, 0.77, 0.72],
  [1.4, 0.675, 0.65, 0.74],
  [1.72, 0.66, 0.61, 0.7],
  [2, 0.7, 0.635, 0.64],
  [2.35, 0.685, 0.57, 0.68],
  [2.7, 0.625, 0.47, 0.62],
  [3, 0.5, 0.34, 0.48],
];
const THUMB: readonly Knot[] = [
  [-0.8, 0.4, 0.4, 0.5],
  [-0.4, 0.8, 0.75, 0.8],
  [0, 0.93, 0.87, 0.95],
  [0.5, 0.78, 0.74, 0.84],
  [0.95, 0.8, 0.77, 0.8],
  [1.35, 0.82, 0.67, 0.82],
  [1.75, 0.73, 0.53, 0.72],
  [2, 0.58, 0.38, 0.54],
];

const CUTS: Cut[] = [
  {
    name: 'thumb',
    from: [-3.3, -0.85, -4.1],
    yaw: -30,
    pitch: 2,
    roll: -38,
    bones: [3.5, 3.0],
    width: 1,
    tip: 0.7,
    knots: THUMB,
  },
  {
    name: 'index',
    from: [-2.32, 0.02, -7.5],
    yaw: -7.5,
    roll: -5,
    bones: [4.8, 2.95, 2.25],
    width: 1,
    tip: 0.62,
    knots: SLIM,
  },
  {
    name: 'middle',
    from: [-0.66, 0.2, -7.95],
    yaw: -1,
    roll: 0,
    bones: [5.25, 3.35, 2.35],
    width: 1.02,
    tip: 0.62,
    knots: SLIM,
  },
  {
    name: 'ring',
    from: [0.95, 0.08, -7.55],
    yaw: 5.5,
    roll: 4,
    bones: [4.85, 3.15, 2.3],
    width: 0.97,
    tip: 0.62,
    knots: SLIM,
  },
  {
    name: 'little',
    from: [2.3, -0.22, -6.75],
    yaw: 13,
    roll: 9,
    bones: [3.85, 2.3, 2.0],
    width: 0.86,
    tip: 0.56,
    knots: SLIM,
  },
];

const lengthOf = (bones: number[]) => bones.reduce((sum, bone) => sum + bone, 0);

export const FINGERS: Finger[] = CUTS.map((cut) => {
  const [yaw, pitch, roll] = [cut.yaw, cut.pitch ?? 0, cut.roll].map(MathUtils.degToRad) as Point;
  const along: Point = [Math.sin(yaw) * Math.cos(pitch), Math.sin(pitch), -Math.cos(yaw) * Math.cos(pitch)];
  const flat: Point = [Math.cos(yaw), 0, Math.sin(yaw)];
  const upright = cross(flat, along);
  return {
    ...cut,
    along,
    up: upright.map((part, axis) => part * Math.cos(roll) + flat[axis]! * Math.sin(roll)) as Point,
    aside: flat.map((part, axis) => part * Math.cos(roll) - upright[axis]! * Math.sin(roll)) as Point,
    length: lengthOf(cut.bones),
    joints: [0, ...cut.bones].map((_, nth) => lengthOf(cut.bones.slice(0, nth))),
    radius: profile(cut.knots.map(([at, ...sizes]): Knot => [at, ...sizes.map((size) => size * cut.width)])),
  };
});

export function cross(a: Point, b: Point): Point {
  return [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
}

/** How far along the finger: whole numbers are its joints. */
export function jointAt({ bones, joints }: Finger, along: number): number {
  if (along <= 0) return along / bones[0]!;
  const bone = bones.findIndex((_, nth) => along < joints[nth + 1]!);
  return bone < 0 ? bones.length : bone + (along - joints[bone]!) / bones[bone]!;
}

/** A place of the hand as the finger has it: aside, up, along. */
export function toFinger({ from, aside, up, along }: Finger, x: number, y: number, z: number): Point {
  const [a, b, c] = [x - from[0], y - from[1], z - from[2]];
  const by = (axis: Point) => a * axis[0] + b * axis[1] + c * axis[2];
  return [by(aside), by(up), by(along)];
}

export function fromFinger({ from, aside, up, along }: Finger, [a, b, c]: Point): Point {
  return from.map((part, axis) => part + aside[axis]! * a + up[axis]! * b + along[axis]! * c) as Point;
}
