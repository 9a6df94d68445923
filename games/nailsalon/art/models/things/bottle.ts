/*
 * Draws a polish bottle from stacked rings whose heights are multiples of HIGH. Its parts are
 * separate, so that an open bottle can take neck and pool where a closed one takes the cap; bottle
 * joins glass and cap at a given place.
 */
import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, type Row, ring } from '../../../../../tools/art/shape/solids.ts';
import { standing } from './lathe.ts';

/** Height of the glass and half its width, in centimetres. */
const [HIGH, WIDE] = [3.1, 1.25];
export const CAP = '#fff6f2';
const GOLD = '#ffd36b';

/** The glass of a bottle of polish, full of it. */
export function glass(shape: Shape, ink: Ink): void {
  // The shoulder rises past HIGH: a y of 1.08 gives 3.348 centimetres.
  const row = (y: number, radius: number, c?: Ink): Row => [y * HIGH, radius, radius, c ? { c } : {}];
  loft(
    shape,
    [
      row(0, WIDE * 0.8, shade(ink, 0.82)),
      row(0.04, WIDE * 0.96),
      row(0.16, WIDE, ink),
      row(0.75, WIDE),
      row(0.95, WIDE * 0.93),
      row(1.04, WIDE * 0.62),
      row(1.08, 0.5),
    ],
    { seg: 20, n: 3.4, cap0: 0.02, capRings: 1 },
  );
}

export function cap(shape: Shape, ink: Ink = CAP): void {
  standing(
    shape,
    [
      [HIGH * 1.06, 0.62, ink],
      [HIGH * 1.1, 0.68],
      [HIGH * 1.5, 0.62],
      [HIGH * 1.95, 0.5],
    ],
    { seg: 16, cap1: 0.16, cap0: 0.02, capRings: 2 },
  );
  ring(shape, [0, HIGH * 1.1, 0], 0.66, [0.07, 0.09], GOLD, { n: 18, seg: 6 });
}

/** The open neck. */
export function neck(shape: Shape): void {
  // The rows climb the outside, cross the rim at 4.123 centimetres and go back down inside, so
  // their order forms the wall.
  standing(
    shape,
    [
      [HIGH * 1.04, 0.5, '#ffffff'],
      [HIGH * 1.1, 0.56],
      [HIGH * 1.3, 0.56],
      [HIGH * 1.33, 0.5],
      [HIGH * 1.33, 0.4, '#f3e6e2'],
      [HIGH * 1.22, 0.36],
    ],
    { seg: 18 },
  );
}

/** What is seen of the polish in it. */
export function pool(shape: Shape): void {
  // At 0.38 it is slightly wider than the neck's inside there, about 0.364, so no gap shows round
  // it.
  standing(
    shape,
    [
      [HIGH * 1.23, 0.38, '#ffffff'],
      [HIGH * 1.24, 0.01],
    ],
    { seg: 18 },
  );
}

export function bottle(
  shape: Shape,
  at: Point,
  ink: Ink,
  { turned = 0, size = 1, lid = CAP as Ink } = {},
): void {
  shape.at(at, [0, turned, 0], size, () => {
    glass(shape, ink);
    cap(shape, lid);
  });
}
