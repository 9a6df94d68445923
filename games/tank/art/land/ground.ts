import { CatmullRomCurve3, Vector3 } from 'three';
import { type Ink, mix } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../tools/art/shape/solids.ts';
import type { RoadLook } from './Place.ts';

// Flat things. All of them lie in one mesh, which carries the painted shadows.

/** How the floor's sheet is divided: finer where the camera is. */
const SHEET = { columns: 26, rows: 30, half: 150, from: -30, long: 230 };

/** The floor up to the horizon, in two tones that pass into each other. */
export function drawFloor(shape: Shape, [one, other]: [Ink, Ink]): void {
  const { columns, rows, half, from, long } = SHEET;
  shape.begin();
  const grid = Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const aside = (column / columns) * 2 - 1;
      const x = Math.sign(aside) * Math.abs(aside) ** 1.6 * half;
      const z = from + long * (row / rows) ** 1.5;
      const wave = Math.sin(x * 0.21 + Math.sin(z * 0.13) * 2) * Math.sin(z * 0.17 + x * 0.05);
      return shape.point(x, 0, z, mix(one, other, 0.5 + 0.5 * wave));
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
}

interface Patch {
  /** Colour of a raised edge. */
  edge?: Ink;
  high?: number;
  /** How far its outline wobbles. */
  wobble?: number;
  points?: number;
}

/** A flat patch with a wobbly outline: a meadow, a pond, an island. */
export function drawPatch(
  shape: Shape,
  [x, z]: [number, number],
  [wide, deep]: [number, number],
  ink: Ink,
  { edge, high = 0.015, wobble = 0.1, points = 22 }: Patch = {},
): void {
  const seed = x * 3 + z;
  const outline = Array.from({ length: points }, (_, at): [number, number] => {
    const angle = (at / points) * Math.PI * 2;
    const out = 1 + wobble * (Math.sin(angle * 3 + seed) + 0.5 * Math.sin(angle * 5 + seed * 2));
    return [x + wide * out * Math.cos(angle), z + deep * out * Math.sin(angle)];
  });
  if (edge)
    slab(shape, outline, [
      [-0.35, 0, edge],
      [-0.3, high + 0.05, edge],
      [0, high + 0.04, edge],
      [0.05, high, ink],
    ]);
  else
    slab(shape, outline, [
      [0, high, ink],
      [0.01, high, ink],
    ]);
}

const USUAL_ROAD = 3.6;
const DASH: Outline = [
  [-0.11, -0.55],
  [0.11, -0.55],
  [0.11, 0.55],
  [-0.11, 0.55],
];

/** The middle line of a road through these points. */
export const roadThrough = (points: [number, number][]): CatmullRomCurve3 =>
  new CatmullRomCurve3(
    points.map(([x, z]) => new Vector3(x, 0, z)),
    false,
    'centripetal',
  );

/** A road with raised rims and a dashed line. `high` is the height of its surface. */
export function drawRoad(
  shape: Shape,
  line: CatmullRomCurve3,
  { ink, rim, dash, wide = USUAL_ROAD }: RoadLook,
  high = 0.03,
): void {
  const half = wide / 2;
  const top = high + 0.04;
  // Across the road, from its left rim to its right one: rims and road are strips of their own.
  const rimAt = (side: 1 | -1): [number, number][] => [
    [side * (half + 0.3), 0],
    [side * (half + 0.22), top],
    [side * half, top],
  ];
  const surface: [number, number][] = [
    [-half, top],
    [-half + 0.06, high],
    [half - 0.06, high],
    [half, top],
  ];
  const strips: [points: [number, number][], ink: Ink][] = [
    [rimAt(-1), rim],
    [surface, ink],
    [rimAt(1).reverse(), rim],
  ];
  const count = Math.round(line.getLength() / 1.6);
  const slices = Array.from({ length: count + 1 }, (_, at) => ({
    middle: line.getPointAt(at / count),
    along: line.getTangentAt(at / count),
  }));
  for (const [points, color] of strips) {
    shape.begin();
    const rows = slices.map(({ middle, along }) =>
      points.map(([aside, y]) =>
        shape.point(middle.x + along.z * aside, y, middle.z - along.x * aside, color),
      ),
    );
    shape.join(rows, { open: true, flip: true });
    shape.end();
  }
  if (dash) drawDashes(shape, line, dash, high);
}

function drawDashes(shape: Shape, line: CatmullRomCurve3, ink: Ink, high: number): void {
  const [long, apart] = [line.getLength(), 2.6];
  for (let distance = apart / 2; distance < long; distance += apart) {
    const { x, z } = line.getPointAt(distance / long);
    const along = line.getTangentAt(distance / long);
    shape.at([x, 0, z], [0, (Math.atan2(along.x, along.z) * 180) / Math.PI, 0], 1, () =>
      slab(shape, rounded(DASH, 0.06, 1), [
        [0, high, ink],
        [0.01, high + 0.02, ink],
      ]),
    );
  }
}
