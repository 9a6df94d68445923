import { type Look, SKIN } from '../../../../../tools/art/figure/Look.ts';
import { BONE, JOINT } from '../../../../../tools/art/figure/rig.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone } from '../../../../../tools/art/shape/solids.ts';

const BARE = '#ffe1d8';
/** Length of the fingers beside each other, and how far from the middle they begin. */
const FINGERS = [
  [3.1, -2.1],
  [3.9, -0.75],
  [4.1, 0.65],
  [3.6, 2],
] as const;

/** Its back looks to the front. */
const inHand = (shape: Shape, side: 1 | -1, draw: () => void) =>
  shape.at([0, -2.5, 0.2], [0, side * 90, 0], [side, 1, 1], draw);

/** A hand with five short fingers: small as it is, it says what the game is about. Its nails are a mesh of their own. */
export function openHand(shape: Shape, { skin = SKIN }: Look, side: 1 | -1): void {
  const finger = (from: Point, to: Point, thick: number) =>
    cone(shape, from, to, thick, thick * 0.87, skin, { seg: 9 });
  inHand(shape, side, () => {
    ball(shape, [0, 0.7, 0], [1.9, 2.5, 2.75], skin, { seg: 14, rings: 9, p: 2.3 });
    for (const [long, z] of FINGERS) finger([0, -0.5, z], [0.1, -0.5 - long, z * 1.45], 0.82);
    finger([-0.2, 1, 2.2], [0.1, -0.9, 4.6], 0.95);
  });
}

/** The bare nails of both hands, which fit every customer. */
export function drawNails(shape: Shape): void {
  const nail = (at: Point, size: Point) => ball(shape, at, size, BARE, { seg: 9, rings: 6 });
  for (const [name, side] of [
    ['handL', 1],
    ['handR', -1],
  ] as const) {
    shape.skin = BONE[name];
    shape.at(JOINT[name], [0, 0, 0], 1, () =>
      inHand(shape, side, () => {
        for (const [long, z] of FINGERS) nail([0.62, -0.6 - long, z * 1.45], [0.3, 0.82, 0.52]);
        nail([0.68, -1, 4.72], [0.28, 0.75, 0.52]);
      }),
    );
  }
}
