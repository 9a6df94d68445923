import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { type Field, melt } from '../../../../../tools/art/shape/soft.ts';
import { FINGERS, type Finger, jointAt } from './fingers.ts';
import { profile } from './profile.ts';

// The hand as a soft shape. It is asked millions of times: nothing here makes a list.

/** How far inside the back of the hand a finger begins, in lengths of its first bone. */
const ROOTED = 0.7;

export function fingerField(finger: Finger, x: number, y: number, z: number): number {
  const { from, along, aside, up, bones, length, tip, radius } = finger;
  const [dx, dy, dz] = [x - from[0], y - from[1], z - from[2]];
  const far = dx * along[0] + dy * along[1] + dz * along[2];
  const a = dx * aside[0] + dy * aside[1] + dz * aside[2];
  const b = dx * up[0] + dy * up[1] + dz * up[2];
  const near = Math.min(Math.max(far, -ROOTED * bones[0]!), length - tip);
  const joint = jointAt(finger, near);
  return egg(a, b, far - near, radius(joint, 1), radius(joint, b > 0 ? 2 : 3), far > near ? tip : 0.6);
}

/** About how far a point is from an egg with these radii. */
function egg(a: number, b: number, c: number, ra: number, rb: number, rc: number): number {
  const plain = Math.hypot(a, b, c);
  const shares = Math.hypot(a / ra, b / rb, c / rc);
  return shares < 1e-4 ? -Math.min(ra, rb) : plain - plain / shares;
}

/** A cone between two points, squashed in height. */
function flatCone(from: Point, to: Point, wide: number, narrow: number, flat: number): Field {
  const [ux, uy, uz] = [to[0] - from[0], (to[1] - from[1]) / flat, to[2] - from[2]];
  const long = ux * ux + uy * uy + uz * uz;
  return (x, y, z) => {
    const [px, py, pz] = [x - from[0], (y - from[1]) / flat, z - from[2]];
    const share = Math.min(1, Math.max(0, (px * ux + py * uy + pz * uz) / long));
    const off = Math.hypot(px - ux * share, py - uy * share, pz - uz * share);
    return (off - wide - (narrow - wide) * share) * (0.5 + 0.5 * flat);
  };
}

/** What the palm is melted of, and how soft each joins the rest. */
const PALM: [Field, number][] = [
  [flatCone([-1.05, 0, -1.2], [-2.12, -0.12, -7.1], 1.25, 0.96, 0.82), 1.2],
  [flatCone([-0.4, 0.1, -1.0], [-0.66, 0.02, -7.5], 1.3, 0.98, 0.82), 1.2],
  [flatCone([0.45, 0.08, -1.0], [0.88, -0.08, -7.1], 1.3, 0.96, 0.82), 1.2],
  [flatCone([1.1, -0.1, -1.2], [2.05, -0.35, -6.35], 1.2, 0.9, 0.82), 1.2],
  ...FINGERS.slice(1, 4).map((finger, nth): [Field, number] => [web(finger, FINGERS[nth + 2]!), 0.75]),
  // The thumb's muscle, and its web to the index finger.
  [flatCone([-1.5, -0.65, -1.7], FINGERS[0]!.from, 1.35, 1.0, 0.85), 1.2],
  [flatCone([-2.4, -0.75, -4.3], [-2.6, -0.55, -5.6], 0.95, 0.5, 0.7), 1.1],
  [forearm, 1.6],
];

/** Skin between two fingers, a little lower than the knuckles. */
function web(one: Finger, other: Finger): Field {
  const [mx, my, mz] = one.from.map(
    (part, axis) => (part + other.from[axis]!) / 2 + (one.along[axis]! + other.along[axis]!) * 0.62,
  ) as Point;
  return (x, y, z) => Math.hypot(x - mx, (y - my + 0.35) * 1.25, z - mz) - 0.62;
}

const armRadius = profile([
  [-3, 1.7, 1.0],
  [-1.2, 2.15, 1.35],
  [0.6, 2.2, 1.5],
  [2.6, 2.08, 1.55],
  [5, 2.15, 1.65],
  [9, 2.5, 1.95],
  [16, 3.1, 2.5],
]);

function forearm(x: number, y: number, z: number): number {
  const near = Math.max(-3, z);
  const aside = x - 0.12 * Math.min(4, Math.max(0, near));
  return egg(aside, y + 0.05, z - near, armRadius(near, 1), armRadius(near, 2), 1.4);
}

function palmField(x: number, y: number, z: number): number {
  let far = Number.POSITIVE_INFINITY;
  for (const [field, soft] of PALM) {
    const own = field(x, y, z);
    far = far === Number.POSITIVE_INFINITY ? own : melt(far, own, soft);
  }
  return far;
}

/** The whole hand: each finger melts into the palm, and hardly into its neighbour. */
export const handField: Field = (x, y, z) => {
  const palm = palmField(x, y, z);
  let far = palm;
  for (let nth = 0; nth < FINGERS.length; nth++) {
    const own = fingerField(FINGERS[nth]!, x, y, z);
    if (own - palm > 1.2) continue;
    const joined = melt(palm, own, nth ? 0.8 : 1.1);
    const soft = 0.34 * Math.min(1, Math.min(palm - far, palm - joined) / 0.3);
    far = soft > 1e-3 ? melt(far, joined, soft) : Math.min(far, joined);
  }
  return far;
};
