/*
 * Builds the bumper car tank from the shared hull, dome and shield, then lays a closed ring of
 * cushions round the fenders and puts a star on a rod.
 */
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ring, tube } from '../../../../../tools/art/shape/solids.ts';
import { WHITE, YELLOW } from '../../inks.ts';
import { walkRound } from '../../outline.ts';
import { drawToyStar } from '../../things/bits.ts';
import { drawBarrel } from '../parts.ts';
import { drawDome, drawHull, drawShield, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const TURQUOISE = '#19b8c4';
const paint: Paint = { body: '#ff9a3c', deep: '#ec7420', trim: WHITE, hub: TURQUOISE, disc: WHITE };

/** An orange bumper car with a rubber ring round it. */
export const bumper: PlayerTank = {
  hull(shape) {
    drawHull(shape, paint);
    drawCushions(shape, [TURQUOISE, WHITE]);
  },
  turret(shape) {
    drawDome(shape, paint, { wide: 0.98, long: 0.98, square: 3.4, band: WHITE, top: paint.body });
    drawShield(shape, paint.deep, 1.15);
    drawBarrel(shape, paint.body, WHITE, { at: [0, 1.76, 0.95], long: 1.2, radius: 0.25, flare: 1.4 });
    // A ring is drawn lying flat, so it is turned by 90 degrees to go round the barrel, just where
    // the mouth begins to flare.
    shape.at([0, 1.76, 1.75], [90, 0, 0], 1, () =>
      ring(shape, [0, 0, 0], 0.28, 0.07, TURQUOISE, { n: 16, seg: 6 }),
    );
    const rod: Point[] = [
      [0.7, 1.9, -0.6],
      [0.72, 2.7, -0.74],
      [0.74, 3.15, -0.95],
    ];
    tube(shape, rod, 0.035, '#e9edf7', { seg: 5, n: 6 });
    shape.at([0.74, 3.25, -0.98], [-90, 0, 0], 0.24, () => drawToyStar(shape, YELLOW));
  },
  commander: { who: 'captain' },
};

/**
 * Keep this a multiple of the number of inks, or the first and last cushions, which are
 * neighbours, break the pattern.
 */
const CUSHIONS = 16;

/** Cushions round the fenders, in turn of one colour and the other. */
function drawCushions(shape: Shape, inks: Ink[]): void {
  // The path runs 0.06 outside the lower deck plate, which is 2.5 by 3.
  const placeAt = walkRound(roundedRectangle(2.62, 3.12, 0.5, 5));
  const on = (share: number): Point => {
    const [x, z] = placeAt(share).at;
    return [x, 1.02, z];
  };
  // A cushion's last point is the next one's first, so they meet; the last ends at share 1, which
  // must be the start again. The radius swells from 0.14 at the ends to 0.17 midway, and Math.max
  // keeps a rounding error below zero from making the root NaN. `inks` must not be empty.
  for (let nth = 0; nth < CUSHIONS; nth++)
    tube(
      shape,
      [0, 1, 2, 3].map((at) => on((nth + at / 3) / CUSHIONS)),
      (share) => 0.17 * (0.82 + 0.18 * Math.sqrt(Math.max(0, Math.sin(Math.PI * share)))),
      inks[nth % inks.length]!,
      { seg: 8, n: 4 },
    );
}
