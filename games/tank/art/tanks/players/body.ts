import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, ring, slab } from '../../../../../tools/art/shape/solids.ts';
import { DARK, pale, YELLOW } from '../../inks.ts';
import { drawExhaust, drawKey, drawLamp, drawPlate } from '../parts.ts';
import { drawTrack } from '../track.ts';

// What all player tanks share. They are seen from behind: pipes for eyes, and a key for a bow tie.

export interface Paint {
  body: Ink;
  deep: Ink;
  trim: Ink;
  hub: Ink;
  disc: Ink;
  key?: Ink;
}

export function drawHull(shape: Shape, paint: Paint, { pipes = true } = {}): void {
  const { body, deep, trim, key = YELLOW } = paint;
  for (const side of [1, -1] as const) drawTrack(shape, side, paint);
  box(shape, [0, 0.66, 0], [1.34, 0.62, 2.66], 0.16, shade(body, 0.8));
  drawPlate(shape, deep, { wide: 2.5, long: 3, corner: 0.42, from: 0.98, to: 1.16, soft: 0.06 });
  drawPlate(shape, body, { wide: 1.96, long: 2.5, corner: 0.44, from: 1.14, to: 1.42, soft: 0.1, z: 0.02 });
  for (const side of [1, -1]) {
    drawLamp(shape, [side * 0.82, 1.06, 1.46], 0.13, '#fff6c8', trim);
    drawLamp(shape, [side * 0.98, 1.07, -1.47], 0.085, '#ff4f5a', trim, -1);
    if (pipes) drawExhaust(shape, [side * 0.66, 1.34, -1.12]);
  }
  drawKey(shape, [0, 0.74, -1.3], 1.2, key);
}

interface Dome {
  wide?: number;
  long?: number;
  high?: number;
  /** 2 is round; higher is more like a box. */
  square?: number;
  /** A band of another colour round its shoulders. */
  band?: Ink;
  top?: Ink;
  /** Where the hatch is; it has a lid unless told otherwise. */
  hatch?: number;
  lid?: false;
}

/** A turret like a bun, with a trim band at its foot and a hatch for the commander. */
export function drawDome(shape: Shape, { body, deep, trim }: Paint, dome: Dome = {}): void {
  const { wide = 0.95, long = 1.02, high = 0.7, square = 2.7, band, hatch = -0.16 } = dome;
  const foot = 1.4;
  const row = (up: number, size: number, ink?: Ink) =>
    [foot + up, wide * size, long * size, ink ? { c: ink } : {}] as [number, number, number, { c?: Ink }];
  loft(
    shape,
    [
      row(0, 0.8, shade(deep, 0.8)),
      row(0.06, 0.88, trim),
      row(0.15, 0.96, body),
      row(0.2, 1),
      row(high * 0.62, 0.98, band),
      row(high * 0.86, 0.87, dome.top ?? pale(body, 0.08)),
      row(high, 0.6),
      [foot + high + 0.01, 0.01, 0.01],
    ],
    { seg: 26, n: square },
  );
  drawHatch(shape, foot + high - 0.01, hatch, { body, deep, trim }, dome.lid !== false);
}

export function drawHatch(
  shape: Shape,
  y: number,
  z: number,
  { body, deep, trim }: Pick<Paint, 'body' | 'deep' | 'trim'>,
  lid = true,
): void {
  ring(shape, [0, y, z], 0.47, [0.1, 0.09], trim, { n: 22, seg: 7 });
  shape.at([0, 0, z], [0, 0, 0], 1, () =>
    loft(
      shape,
      [
        [y + 0.03, 0.42, 0.42, { c: DARK }],
        [y + 0.035, 0.01, 0.01],
      ],
      { seg: 16 },
    ),
  );
  if (!lid) return;
  // It stands open at the side: the commander's back stays in sight.
  shape.at([0.56, y + 0.04, z], [0, 0, 74], 1, () =>
    shape.at([0.4, 0, 0], [0, 0, 0], 1, () => {
      slab(shape, circle(0.42, 18), [
        [0.02, -0.03, trim],
        [0, 0.02, trim],
        [0.05, 0.05, body],
      ]);
      shape.at([0, 0, 0], [180, 0, 0], 1, () =>
        slab(shape, circle(0.42, 18), [
          [0, 0, trim],
          [0.06, 0.03, deep],
        ]),
      );
    }),
  );
}

/** The round shield out of which the gun comes. */
export const drawShield = (shape: Shape, ink: Ink, size = 1): Shape =>
  ball(shape, [0, 1.74, 0.9], [0.38 * size, 0.31 * size, 0.27], ink, { seg: 14, rings: 9, p: 2.6 });
