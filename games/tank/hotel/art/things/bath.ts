/*
 * Models the fittings of a bathroom out of simple solids, each written into the Shape that the
 * caller passes in. Upright things stand on the height 0 and face positive z. The sign for missing
 * paper is built lying down from thin layers, and its stripe is a separate function that lies
 * higher than all of them, so it can be laid over the sign.
 */
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { circle, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { GOLD, TOP } from '../inks.ts';

/**
 * The bowl is one skin: it climbs outside to the rim at 0.44, turns inwards and runs down to the
 * water, where a radius of 0.01 closes it. The tank stands behind at negative z.
 */
export function drawSeat(shape: Shape): void {
  loft(
    shape,
    [
      [0, 0.17, 0.2, { c: '#dfe7f1' }],
      [0.1, 0.15, 0.18, { c: WHITE }],
      [0.3, 0.24, 0.29],
      [0.38, 0.26, 0.31, { c: GOLD }],
      [0.42, 0.27, 0.32],
      [0.44, 0.23, 0.28],
      [0.43, 0.15, 0.19, { c: '#8fe0ff' }],
      [0.36, 0.01, 0.01],
    ],
    { seg: 12 },
  );
  box(shape, [0, 0.52, -0.33], [0.5, 0.42, 0.2], 0.07, WHITE, { steps: 1 });
  // The tank ends at 0.73 and the button reaches from 0.72 to 0.78, so it is sunk in a little and
  // leaves no gap.
  ball(shape, [0.14, 0.75, -0.33], [0.05, 0.03, 0.05], GOLD, { seg: 8, rings: 5 });
}

/** The door of a cubicle with its moon. It turns about the origin. */
export function drawDoor(shape: Shape, ink: Ink): void {
  // Reaches from 0.01 to 0.91 along x, which puts the hinge side at the origin. Centring the door
  // would make it spin about its middle.
  box(shape, [0.46, 0.42, 0], [0.9, 0.84, 0.09], 0.05, ink, { steps: 1 });
  shape.at([0.46, 0.58, 0.05], [90, 0, 0], 1, () =>
    slab(shape, circle(0.13, 14), [
      [0, 0, TOP],
      [0.01, 0.02, TOP],
    ]),
  );
  ball(shape, [0.8, 0.42, 0.08], 0.05, GOLD, { seg: 7, rings: 5 });
}

/** A roll of paper that stands on the origin, 0.46 high. */
export function drawRoll(shape: Shape): void {
  // The skin goes up the outside, inwards over the top and 0.06 down into the core before it
  // closes, so the hole is shallow.
  loft(
    shape,
    [
      [0, 0.21, 0.21, { c: '#e3e8f3' }],
      [0.03, 0.24, 0.24, { c: WHITE }],
      [0.43, 0.24, 0.24],
      [0.46, 0.21, 0.21],
      [0.46, 0.09, 0.09, { c: '#c98d4b' }],
      [0.4, 0.08, 0.08, { c: '#8a5a3a' }],
      [0.4, 0.004, 0.004],
    ],
    { seg: 14 },
  );
}

export function drawBasin(shape: Shape): void {
  box(shape, [0, 0.4, 0], [0.8, 0.14, 0.5], 0.06, WHITE, { steps: 1 });
  box(shape, [0, 0.18, 0.05], [0.24, 0.36, 0.24], 0.06, '#dfe7f1', { steps: 1 });
  // The water is a flattened ball with its middle just below the rim at 0.47, so a dome 0.02 high
  // shows and the rest is hidden.
  ball(shape, [0, 0.46, -0.03], [0.26, 0.03, 0.15], '#8fe0ff', { seg: 12, rings: 4 });
}

/** Over a cubicle without paper: a white disc with a red rim and a roll on it. It lies flat. */
export function drawNoPaper(shape: Shape): void {
  const flat = (outline: Parameters<typeof slab>[1], y: number, ink: Ink) =>
    slab(shape, outline, [
      [0, y - 0.002, ink],
      [0.001, y, ink],
    ]);
  // The layers rise in steps of 0.008, from 0 to 0.04. At equal heights their faces would fight
  // for the same pixels.
  flat(circle(0.4, 24), 0, WHITE);
  flat(circle(0.35, 24), 0.008, '#ff4438');
  flat(circle(0.26, 24), 0.016, WHITE);
  flat(roundedRectangle(0.24, 0.26, 0.05), 0.024, '#b9c6d6');
  shape.at([0, 0, -0.12], [0, 0, 0], 1, () => {
    flat(circle(0.12, 14, 0.06), 0.032, '#dfe7f1');
    flat(circle(0.045, 10, 0.025), 0.04, '#8a5a3a');
  });
}

/** What crosses it out. */
export const drawStripe = (shape: Shape): Shape =>
  shape.at([0, 0, 0], [0, 45, 0], 1, () =>
    slab(shape, roundedRectangle(0.64, 0.09, 0.02, 2), [
      [0, 0.05, '#ff4438'],
      [0.001, 0.052, '#ff4438'],
    ]),
  );
