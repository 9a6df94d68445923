import { MathUtils } from 'three';
import { clamp } from '../../../../../tools/art/shape/colors.ts';
import type { Outline } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type NailShape, nailOutline } from './outlines.ts';
import { uvOnNail } from './place.ts';
import { plateHeight, plateNormal } from './plate.ts';

/** From the middle line to the edge: share of the way, height over the plate, and degrees that it leans outwards. */
const ROWS = [
  [0, 0, 0],
  [0.2, 0, 0],
  [0.4, 0, 0],
  [0.6, 0, 0],
  [0.78, 0, 0],
  [0.91, -0.002, 5],
  [0.96, -0.01, 20],
  [0.99, -0.028, 48],
  [1, -0.055, 80],
  [0.975, -0.078, 130],
] as const;

/** A place on the nail that a point comes to when its edge is filed. */
export type Filed = (x: number, y: number, point: number) => [x: number, y: number];

export interface NailOptions {
  /** How far it lies over the plate. */
  lift?: number;
  /** Places that points have before the nail is filed; they are written as second texture coordinates. */
  raw?: Filed;
}

/** A nail in nail widths: the root's middle is the origin, the tip points to −z. */
export function drawNail(shape: Shape, form: NailShape, { lift = 0, raw }: NailOptions = {}): number[] {
  const line = nailOutline(form);
  const [points, rawPlaces] = [[] as number[][], [] as number[]];
  shape.begin();
  const normals: Point[] = [];
  const highest = Math.max(...line.map(([, y]) => y));
  for (const [share, high, lean] of ROWS)
    points.push(
      line.map(([edgeX, edgeY], nth) => {
        const place = (tipX: number, tipY: number, top: number): [number, number] => {
          const spine = clamp(tipY, 0.45, top - 0.35);
          return [tipX * share, spine + (tipY - spine) * share];
        };
        const [x, y] = place(edgeX, edgeY, highest);
        if (raw) rawPlaces.push(...place(...raw(edgeX, edgeY, nth), highest));
        normals.push(leaning(plateNormal(x, y), outwardsAt(line, nth), lean));
        return shape.point(x, plateHeight(x, y) + high + lift, -y, '#ffffff', uvOnNail(x, y));
      }),
    );
  shape.join(points, { flip: true });
  shape.end();
  const first = points[0]![0]!;
  normals.flat().forEach((part, at) => {
    shape.normals[first * 3 + at] = part;
  });
  return rawPlaces;
}

function outwardsAt(line: Outline, nth: number): Point {
  const before = line[(nth + line.length - 1) % line.length]!;
  const after = line[(nth + 1) % line.length]!;
  const [x, y] = [after[0] - before[0], after[1] - before[1]];
  const long = Math.hypot(x, y);
  return [y / long, 0, x / long];
}

function leaning(up: Point, out: Point, degrees: number): Point {
  const angle = MathUtils.degToRad(degrees);
  return up.map((part, axis) => part * Math.cos(angle) + out[axis]! * Math.sin(angle)) as Point;
}
