/*
 * Draws hand tools as profiles that run from the working end along +z. A row gives a distance, a
 * radius and perhaps a colour, which holds until a later row names another; two rows at the same
 * distance make a sharp step or a clean change of colour. Round tools go through `lying`, while
 * the flat bristles need `loft` itself.
 */
import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, type Row } from '../../../../../tools/art/shape/solids.ts';
import { CAP } from '../things/bottle.ts';
import { lying } from '../things/lathe.ts';

// Tools that lie along z with their working end at the origin, in centimetres.

const GOLD = '#ffc94d';

/** The brush of a polish bottle: its cap is the handle. The bristles take the polish. */
export function drawBrush(shape: Shape): void {
  // The stem runs to 3.6, a little way into the handle that begins at 3.5, so the joint stays
  // closed.
  lying(shape, [
    [1.45, 0.15, '#5d5566'],
    [1.8, 0.12],
    [1.8, 0.1, '#ffffff'],
    [3.6, 0.1],
  ]);
  lying(
    shape,
    [
      [3.5, 0.4, GOLD],
      [3.55, 0.5],
      [3.8, 0.5],
      [3.8, 0.48, CAP],
      [4, 0.54],
      [6.2, 0.48],
      [9, 0.4],
    ],
    { cap1: 0.2, cap0: 0.02, capRings: 2 },
  );
}

/** Flat wet bristles. */
export function drawBristles(shape: Shape): void {
  // Has separate half widths for the two directions, which a Turn cannot express.
  const row = (along: number, wide: number, thick: number, c?: Ink): Row => [
    along,
    wide,
    thick,
    c ? { c } : {},
  ];
  // Flat and widest at 0.35, then round with a radius of 0.14 at 1.47. That end slips just inside
  // the stem, which starts at 1.45 with a radius of 0.15.
  const rows = [
    row(0, 0.1, 0.05, '#ffffff'),
    row(0.1, 0.2, 0.08),
    row(0.35, 0.27, 0.1),
    row(0.75, 0.25, 0.12),
    row(1.2, 0.17, 0.14),
    row(1.47, 0.14, 0.14),
  ];
  // The same quarter turn that `lying` makes, so bristles and stem share one axis.
  shape.at([0, 0, 0], [90, 0, 0], 1, () => loft(shape, rows, { seg: 16, sub: 2, cap0: 0.06, capRings: 2 }));
}

/** The fine pen for pictures. */
export function drawPen(shape: Shape, tip: Ink = '#ffb25e', body: Ink = '#ff7fa8'): void {
  lying(
    shape,
    [
      [0, 0.015, tip],
      [0.3, 0.075],
      [0.62, 0.085],
      [0.62, 0.09, '#dfe4ee'],
      [1.5, 0.13],
      [1.5, 0.17, GOLD],
      [1.75, 0.2],
      [1.75, 0.19, '#ffffff'],
      [2.9, 0.29],
      [2.9, 0.3, body],
      [7.2, 0.36],
      [7.2, 0.39, GOLD],
      [7.45, 0.39],
      [7.45, 0.33, '#ffffff'],
      [10.5, 0.24],
    ],
    { seg: 18, cap1: 0.2, capRings: 2 },
  );
}

/** The spray bottle for stickers. */
export function drawSpray(shape: Shape, ink: Ink = '#ff7fb0'): void {
  // The white band from 3 to 3.35 is 0.005 wider than the body beside it, which gives it a fine
  // edge.
  lying(
    shape,
    [
      [0, 0.1, '#ffffff'],
      [0.22, 0.17],
      [0.22, 0.24, GOLD],
      [0.42, 0.3],
      [0.42, 0.42, '#ffffff'],
      [0.55, 0.52],
      [1.25, 0.58],
      [1.25, 0.66, mix(ink, '#000000', 0.1)],
      [1.5, 0.9],
      [1.75, 0.97, ink],
      [3, 1],
      [3, 1.005, '#ffffff'],
      [3.35, 1.005],
      [3.35, 1, ink],
      [5.6, 0.98],
      [6, 0.86],
    ],
    { seg: 24, cap1: 0.12, capRings: 2 },
  );
}
