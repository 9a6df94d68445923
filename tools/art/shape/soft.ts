import type { Ink } from './colors.ts';
import type { Point, Shape } from './Shape.ts';

// Soft shapes: said by how far a point is from their surface (below 0 inside), so that parts melt into one.

export type Field = (x: number, y: number, z: number) => number;

/** Melts two distances into one; `soft` is how far apart they may be for that. */
export function melt(a: number, b: number, soft: number): number {
  const near = Math.max(soft - Math.abs(a - b), 0) / soft;
  return Math.min(a, b) - near * near * soft * 0.25;
}

/** A cone with round ends. */
export function finger([ax, ay, az]: Point, [bx, by, bz]: Point, wide: number, narrow: number): Field {
  const [dx, dy, dz] = [bx - ax, by - ay, bz - az];
  const long = dx * dx + dy * dy + dz * dz;
  return (x, y, z) => {
    const share = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy + (z - az) * dz) / long));
    const off = Math.hypot(x - ax - dx * share, y - ay - dy * share, z - az - dz * share);
    return off - wide - (narrow - wide) * share;
  };
}

/** A box with so round edges; `half` is half its size. */
export function cushion(at: Point, half: Point, round: number): Field {
  return (x, y, z) => {
    const [qx, qy, qz] = [x, y, z].map(
      (part, axis) => Math.abs(part - at[axis]!) - half[axis]! + round,
    ) as Point;
    const out = Math.hypot(Math.max(qx, 0), Math.max(qy, 0), Math.max(qz, 0));
    return out + Math.min(Math.max(qx, qy, qz), 0) - round;
  };
}

export interface SoftOptions {
  /** Where the surface lies. */
  from: Point;
  to: Point;
  /** Length of a cell: small ones give more triangles. */
  cell: number;
  ink: (at: Point, normal: Point) => Ink;
  uv?: (at: Point, normal: Point) => [number, number];
}

const CORNERS = Array.from({ length: 8 }, (_, at): Point => [at & 1, (at >> 1) & 1, at >> 2]);
const EDGES = CORNERS.flatMap((_, at) =>
  [1, 2, 4].flatMap((bit): [number, number][] => (at & bit ? [] : [[at, at | bit]])),
);

/** Draws the surface of a field: one point in each cell that it crosses, pulled onto it. */
export function soft(shape: Shape, field: Field, { from, to, cell, ink, uv }: SoftOptions): Shape {
  const [nx, ny, nz] = from.map((low, axis) => Math.ceil((to[axis]! - low) / cell) + 1) as Point;
  const index = (i: number, j: number, k: number) => (k * ny + j) * nx + i;
  const values = new Float32Array(nx * ny * nz);
  for (let k = 0; k < nz; k++)
    for (let j = 0; j < ny; j++)
      for (let i = 0; i < nx; i++)
        values[index(i, j, k)] = field(from[0] + i * cell, from[1] + j * cell, from[2] + k * cell);

  const points = new Int32Array(values.length).fill(-1);
  shape.begin();
  for (let k = 0; k < nz - 1; k++)
    for (let j = 0; j < ny - 1; j++)
      for (let i = 0; i < nx - 1; i++) {
        const near = CORNERS.map(([x, y, z]) => values[index(i + x, j + y, k + z)]!);
        const middle = crossing(near);
        if (!middle) continue;
        const start = middle.map((part, axis) => from[axis]! + ([i, j, k][axis]! + part) * cell) as Point;
        const { at, normal } = settle(field, start, cell);
        points[index(i, j, k)] = shape.point(...at, ink(at, normal), uv?.(at, normal));
      }

  // One face for each edge of the grid that goes through the surface.
  for (let k = 1; k < nz - 1; k++)
    for (let j = 1; j < ny - 1; j++)
      for (let i = 1; i < nx - 1; i++) {
        const inside = values[index(i, j, k)]! < 0;
        const point = (x: number, y: number, z: number) => points[index(i - x, j - y, k - z)]!;
        const face = (to: number, corners: [number, number, number, number]) => {
          if (inside === values[to]! < 0) return;
          const [a, b, c, d] = corners;
          if (inside) shape.quad(a, b, c, d);
          else shape.quad(a, d, c, b);
        };
        face(index(i + 1, j, k), [point(0, 1, 1), point(0, 0, 1), point(0, 0, 0), point(0, 1, 0)]);
        face(index(i, j + 1, k), [point(1, 0, 1), point(1, 0, 0), point(0, 0, 0), point(0, 0, 1)]);
        face(index(i, j, k + 1), [point(1, 1, 0), point(0, 1, 0), point(0, 0, 0), point(1, 0, 0)]);
      }
  return shape.end();
}

/** Where the surface goes through a cell, on average; nothing when it doesn't. */
function crossing(near: number[]): Point | undefined {
  const sum: Point = [0, 0, 0];
  let count = 0;
  for (const [a, b] of EDGES) {
    const [one, two] = [near[a]!, near[b]!];
    if (one < 0 === two < 0) continue;
    const share = one / (one - two);
    for (const axis of [0, 1, 2])
      sum[axis]! += CORNERS[a]![axis]! + (CORNERS[b]![axis]! - CORNERS[a]![axis]!) * share;
    count++;
  }
  return count > 0 ? (sum.map((part) => part / count) as Point) : undefined;
}

/** Moves a point onto the surface, and tells which way is out there. */
function settle(field: Field, start: Point, cell: number): { at: Point; normal: Point } {
  const normal = outward(field, start, cell * 0.3);
  const off = Math.min(cell / 2, Math.max(-cell / 2, field(...start)));
  const at = start.map((part, axis) => part - normal[axis]! * off) as Point;
  return { at, normal: outward(field, at, cell * 0.3) };
}

function outward(field: Field, [x, y, z]: Point, step: number): Point {
  const slope: Point = [
    field(x + step, y, z) - field(x - step, y, z),
    field(x, y + step, z) - field(x, y - step, z),
    field(x, y, z + step) - field(x, y, z - step),
  ];
  const length = Math.hypot(...slope) || 1;
  return slope.map((part) => part / length) as Point;
}
