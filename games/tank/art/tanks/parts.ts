import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { insetRectangle, rounded, star } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, loft, ring, sheet, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { DARK, pale, WHITE, YELLOW } from '../inks.ts';
import { solidSlab } from '../solid.ts';

// Bricks of every toy tank. Forward is +z, up is +y, lengths are those of the world.

/** Draws something that stands upright so that its top points forward. */
export const ahead = (shape: Shape, at: Point, draw: () => void): Shape => shape.at(at, [90, 0, 0], 1, draw);

interface Plate {
  wide: number;
  long: number;
  corner: number;
  from: number;
  to: number;
  z?: number;
  /** How round the upper edge is. */
  soft?: number;
}

/** A flat block with round corners and a lit upper edge. */
export function drawPlate(shape: Shape, ink: Ink, plate: Plate): void {
  const { wide, long, corner, from, to, z = 0, soft = 0.07 } = plate;
  shape.at([0, 0, z], [0, 0, 0], 1, () =>
    solidSlab(shape, insetRectangle(wide, long, corner, 4), [
      [soft * 0.8, from, shade(ink, 0.72)],
      [0, from + Math.min(soft, (to - from) * 0.3), shade(ink, 0.86)],
      [0, to - soft, ink],
      [soft * 0.3, to - soft * 0.3, pale(ink)],
      [soft, to, pale(ink)],
      [soft + 0.02, to, ink],
    ]),
  );
}

interface Barrel {
  at: Point;
  long: number;
  radius: number;
  /** The ring at its mouth, against the barrel. */
  flare?: number;
  seg?: number;
}

/** A short thick gun barrel with a ring at its mouth, dark inside. */
export function drawBarrel(shape: Shape, ink: Ink, mouth: Ink, barrel: Barrel): void {
  const { at, long, radius, flare = 1.45, seg = 16 } = barrel;
  const wide = radius * flare;
  ahead(shape, at, () =>
    loft(
      shape,
      [
        [0, radius * 1.08, radius * 1.08, { c: ink }],
        [long - 0.42, radius, radius, { c: mouth }],
        [long - 0.38, wide * 0.94, wide * 0.94],
        [long - 0.32, wide, wide],
        [long - 0.07, wide, wide],
        [long, wide * 0.92, wide * 0.92],
        [long, wide * 0.66, wide * 0.66, { c: DARK }],
        [long - 0.16, wide * 0.6, wide * 0.6],
        [long - 0.17, 0.01, 0.01],
      ],
      { seg },
    ),
  );
}

/** The key at the back that winds the toy up. */
export function drawKey(shape: Shape, at: Point, size: number, ink: Ink = YELLOW, turned = 24): void {
  shape.at(at, [-90, 0, 0], size, () => {
    loft(
      shape,
      [
        [0, 0.16, 0.16, { c: shade(ink, 0.75) }],
        [0.08, 0.16, 0.16, { c: shade(ink, 0.9) }],
        [0.1, 0.09, 0.09],
        [0.42, 0.09, 0.09],
      ],
      { seg: 10 },
    );
    shape.at([0, 0.5, 0], [0, turned, 0], 1, () => {
      for (const side of [1, -1])
        shape.at([side * 0.31, 0.06, 0], [90, 0, 0], 1, () =>
          ring(shape, [0, 0, 0], [0.22, 0.25], [0.105, 0.085], ink, { n: 16, seg: 7 }),
        );
      ball(shape, [0, 0.02, 0], [0.16, 0.2, 0.11], pale(ink), { seg: 10, rings: 7 });
    });
  });
}

/** A lamp that looks forward, or back when `facing` is −1. */
export function drawLamp(
  shape: Shape,
  at: Point,
  radius: number,
  light: Ink,
  rim: Ink,
  facing: 1 | -1 = 1,
): void {
  shape.at(at, [90 * facing, 0, 0], 1, () =>
    loft(
      shape,
      [
        [-0.06, radius * 1.2, radius * 1.2, { c: rim }],
        [0.07, radius * 1.2, radius * 1.2],
        [0.09, radius, radius, { c: light }],
        [0.13, radius * 0.75, radius * 0.75],
        [0.15, 0.01, 0.01],
      ],
      { seg: 12 },
    ),
  );
}

/** Two of them make eyes at the back of a tank. */
export function drawExhaust(shape: Shape, at: Point): void {
  shape.at(at, [-58, 0, 0], 1, () =>
    loft(
      shape,
      [
        [0, 0.1, 0.1, { c: '#c9d2e3' }],
        [0.3, 0.1, 0.1],
        [0.32, 0.135, 0.135, { c: '#eef2fa' }],
        [0.46, 0.135, 0.135],
        [0.46, 0.085, 0.085, { c: DARK }],
        [0.36, 0.01, 0.01],
      ],
      { seg: 10 },
    ),
  );
}

/** A raised star that lies on a face; `turned` brings it there from lying flat. */
export function drawStar(shape: Shape, at: Point, radius: number, ink: Ink, turned: Point = [0, 0, 0]): void {
  const outline = star().map(([x, z]): [number, number] => [x * radius, z * radius]);
  shape.at(at, turned, 1, () =>
    slab(shape, rounded(outline, radius * 0.09, 1), [
      [0, -0.02, shade(ink, 0.8)],
      [0.01, 0.03, ink],
      [0.03, 0.045, pale(ink)],
    ]),
  );
}

/** A flag on a springy aerial. It waves back, or `aside` to the tank's left. */
export function drawAerial(
  shape: Shape,
  [x, y, z]: Point,
  high: number,
  ink: Ink,
  { lean = 0.35, aside = 0 } = {},
): void {
  const top = z - lean;
  tube(
    shape,
    [
      [x, y, z],
      [x, y + high * 0.5, z - lean * 0.3],
      [x, y + high, top],
    ],
    0.025,
    '#e9edf7',
    { seg: 5, n: 6 },
  );
  ball(shape, [x, y + high + 0.04, top], 0.07, WHITE, { seg: 7, rings: 5 });
  const rows = Array.from({ length: 6 }, (_, at): Point[] => {
    const share = at / 5;
    const half = 0.17 * (1 - share * 0.9);
    const wave = 0.06 * Math.sin(share * 5);
    const middle = y + high * 0.97 - 0.17;
    const place = aside
      ? ([x + aside * share * 0.66, top - share * 0.2 + wave] as const)
      : ([x + wave, top - share * 0.62] as const);
    return [half, -half].map((up): Point => [place[0], middle + up, place[1]]);
  });
  sheet(shape, rows, (_, column) => (column ? shade(ink, 0.88) : ink));
}
