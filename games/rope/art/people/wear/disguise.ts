/*
 * Draws covers for the head into a shape that is handed in. mask and veil take a colour and give
 * back the function that draws, while earpiece is such a function itself. Each sets the head bone
 * as skin before it draws.
 */
import { around, onHead, patch, shell, towards } from '../../../../../tools/art/figure/head/surface.ts';
import type { Wear } from '../../../../../tools/art/figure/Look.ts';
import { BONE } from '../../../../../tools/art/figure/rig.ts';
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { ball, strand, tube } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../colors.ts';

// What villains hide behind.

/** A robber's mask: a band round the head with two windows. */
export const mask =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    patch(shape, [0, -4], [0.78, 0.29], ink, { off: 0.05, dome: 0.02, seg: 34, rings: 4, p: 2.8 });
    for (const side of [1, -1]) {
      // The windows stand off by 0.2 and the band by 0.05, so the white is not hidden under the
      // band.
      patch(shape, [side * 22, -5], [0.175, 0.225], WHITE, { off: 0.2, dome: 0.01, seg: 20, p: 2.2 });
      // Angles of the strap from the temple towards the back of the head; side mirrors them. It
      // narrows from 1.6 to 0.8 on the way.
      const round = [42, 64, 90, 125, 160];
      strand(
        shape,
        round.map((angle) => onHead(side * angle, angle * 0.03 - 4, 0.35)),
        round.map((angle): Point => towards(side * angle, 0)),
        (share) => [1.6 - 0.8 * share, 0.3],
        () => ink,
      );
    }
  };

/** A cloth over mouth and chin. */
export const veil =
  (ink: Ink): Wear =>
  (shape) => {
    const edge = around([
      [0, 46],
      [50, 52],
      [110, 64],
      [180, 58],
    ]);
    shape.skin = BONE.head;
    shell(shape, [0, -1, 0.5], edge, 0.75, (_, down) => mix(shade(ink, 0.8), mix(ink, WHITE, 0.08), down), {
      seg: 26,
      rings: 5,
    });
  };

/** A cable from his ear into the collar. */
export const earpiece: Wear = (shape) => {
  shape.skin = BONE.head;
  ball(shape, [11.9, 34.6, 1.2], [0.9, 1, 1], WHITE, { seg: 8, rings: 5 });
  // The cable starts inside the ball, 0.8 below its middle where the radius is 1, so no gap shows.
  tube(
    shape,
    [
      [12, 33.8, 1],
      [11.4, 31, 0.2],
      [9.6, 28, -1.4],
    ],
    0.35,
    WHITE,
    { seg: 5, n: 6 },
  );
};
