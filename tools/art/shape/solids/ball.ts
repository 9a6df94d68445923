/*
 * Builds balls and round-ended cones as triangles in a Shape. A ball is laid out here as rings of
 * points from the top pole down to the bottom one, then joined between the shape's begin and end.
 * A cone only works out its place and direction, and lets loft draw it upright from the origin
 * within that transform.
 */
import { Matrix4, Quaternion, Vector3 } from 'three';
import type { Ink } from '../colors.ts';
import type { Point, Shape } from '../Shape.ts';
import { type InkAt, inkAt } from './ink.ts';
import { type LoftOptions, loft } from './loft.ts';

export interface BallOptions {
  seg?: number;
  rings?: number;
  /** 2 is round; higher is more like a box. */
  p?: number;
  warp?: (x: number, y: number, z: number) => Point;
}

/** A ball, longer one way than the other where it has three radii. */
export function ball(
  shape: Shape,
  at: Point,
  size: number | Point,
  ink: InkAt,
  options: BallOptions = {},
): Shape {
  const { seg = 14, p = 2, warp } = options;
  const segments = shape.segments(seg);
  // Unless told otherwise, there are 0.6 times as many rings as segments: 14 segments give 8.4, so
  // 8 rings.
  const count = shape.segments(options.rings ?? Math.max(4, Math.round(segments * 0.6)), 4);
  const [rx, ry, rz] = typeof size === 'number' ? [size, size, size] : size;
  shape.begin();
  const rings = Array.from({ length: count + 1 }, (_, ring) => {
    const fall = (ring / count) * Math.PI;
    return Array.from({ length: segments }, (_, side) => {
      const angle = (side / segments) * Math.PI * 2;
      const round: Point = [
        Math.sin(fall) * Math.cos(angle),
        Math.cos(fall),
        Math.sin(fall) * Math.sin(angle),
      ];
      // Scales the direction until the p-th powers of its parts add up to 1. With p = 4, (0.707,
      // 0.707, 0) has the sum 0.5, is stretched by 1.189 and lands at (0.841, 0.841, 0), nearer to
      // the corner.
      const stretch = p === 2 ? 1 : round.reduce((sum, part) => sum + Math.abs(part) ** p, 0) ** (-1 / p);
      const [dx, dy, dz] = round.map((part) => part * stretch) as Point;
      const plain: Point = [dx * rx, dy * ry, dz * rz];
      const [x, y, z] = warp ? warp(...plain) : plain;
      // The ink is asked with the direction before radii and warp, so a pattern keeps its place on
      // a ball of any size.
      return shape.point(at[0] + x, at[1] + y, at[2] + z, inkAt(ink, dx, dy, dz));
    });
  });
  shape.join(rings);
  return shape.end();
}

/** A cone with round ends. */
export function cone(
  shape: Shape,
  from: Point,
  to: Point,
  wide: number,
  narrow: number,
  ink: Ink,
  { seg = 8, capRings = 3 }: Pick<LoftOptions, 'seg' | 'capRings'> = {},
): Shape {
  const begin = new Vector3(...from);
  const way = new Vector3(...to).sub(begin);
  // The length must be read before normalize() below, which changes the vector itself.
  const length = way.length();
  const turn = new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), way.normalize());
  return shape.within(new Matrix4().compose(begin, turn, new Vector3(1, 1, 1)), () =>
    loft(
      shape,
      [
        [0, wide, wide],
        [length, narrow, narrow],
      ],
      { seg, cap0: wide, cap1: narrow, capRings, c: ink },
    ),
  );
}
