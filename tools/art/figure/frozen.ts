/*
 * Bakes a pose into plain geometry: it poses a new set of bones, moves the finished figure's
 * points by their pulls, and adds the triangles to another shape. The figure itself is only read.
 */
import { Matrix4, Vector3 } from 'three';
import type { Point, Pull, Shape } from '../shape/Shape.ts';
import { type Pose, strike } from './moves/pose.ts';
import { BONE, BONES, JOINT, makeBones } from './rig.ts';

const LEGS = new Set<number>(
  (['thighL', 'shinL', 'footL', 'thighR', 'shinR', 'footR'] as const).map((name) => BONE[name]),
);

/** Draws a figure as it stands in a pose, as a part of something that moves as a whole. */
export function drawFrozen(shape: Shape, figure: Shape, pose: Pose, { legs = true } = {}): void {
  const bones = makeBones();
  strike(bones, pose);
  bones.root.updateMatrixWorld(true);
  // Each matrix takes a point from its rest place to its posed one, so a point on a joint lands
  // where that bone now is. World matrices must be updated after the pose is struck, and BONES
  // must be in the order of the numbers in BONE.
  const moves = BONES.map((name) =>
    new Matrix4()
      .makeTranslation(...(JOINT[name].map((part) => -part) as Point))
      .premultiply(bones[name].matrixWorld),
  );
  const { positions, colors, indices, pulls } = figure;
  const numbers = new Map<number, number>();
  const [rest, moved] = [new Vector3(), new Vector3()];
  // Adds a point at its first use and remembers its number, so triangles go on sharing corners and
  // points of omitted legs are not added.
  const numberOf = (at: number): number => {
    let number = numbers.get(at);
    if (number !== undefined) return number;
    rest.fromArray(positions, at * 3);
    const place = new Vector3();
    const pull = pulls[at]!;
    const whole = pull.reduce((sum, [, share]) => sum + share, 0);
    for (const [bone, share] of pull)
      place.addScaledVector(moved.copy(rest).applyMatrix4(moves[bone]!), share / whole);
    number = shape.point(place.x, place.y, place.z, colors.slice(at * 3, at * 3 + 3) as Point);
    numbers.set(at, number);
    return number;
  };
  shape.begin();
  for (let at = 0; at < indices.length; at += 3) {
    const corners = indices.slice(at, at + 3) as Point;
    // A triangle goes only if all three corners follow the legs most; those that reach the hips
    // stay.
    if (!legs && corners.every((corner) => LEGS.has(strongest(pulls[corner]!)))) continue;
    const [a, b, c] = corners.map(numberOf) as Point;
    shape.triangle(a, b, c);
  }
  shape.end();
}

const strongest = (pull: Pull): number => pull.reduce((most, each) => (each[1] > most[1] ? each : most))[0];
