/*
 * Grows a coral from a table of segments, on two overlapping rocks. Branches begin inside the one
 * they spring from, so that no gap opens between them. Their points are absolute, so moving a
 * branch means moving those that grow out of it too.
 */
import { type Ink, mix, shade, smooth } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, cone } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { VIOLET } from './colors.ts';

/** Branches: where each begins and ends, and how thick it is there. */
const BRANCHES: [from: Point, to: Point, thick: number][] = [
  [[0, 0.4, 0], [0.1, 3.2, 0], 0.62],
  [[0.1, 2.9, 0], [-1.5, 5.2, 0.3], 0.46],
  [[0.1, 3, 0], [1.1, 5.3, -0.2], 0.48],
  [[-1.5, 5.1, 0.3], [-1.5, 7.2, 0.2], 0.34],
  [[-1.4, 5, 0.3], [-3, 6.1, 0.4], 0.32],
  [[1.1, 5.2, -0.2], [0.5, 7.8, -0.3], 0.36],
  [[1.1, 5.2, -0.2], [2.5, 6.7, 0.1], 0.34],
  [[0.05, 1.7, 0], [2, 3.2, 0.5], 0.4],
  [[2, 3.1, 0.5], [2.7, 4.6, 0.5], 0.3],
];

/** A coral that has grown out of the sea, on violet rocks. */
export function drawCoral(shape: ToyShape, place: ToyPlace, color: Ink): void {
  shape.toy('stands', { ...place, wide: 2.9 }, () => {
    // The rock blends from dark violet below to a greyer, lighter one above, reaching the full
    // tone at 0.7.
    const rock = (_x: number, up: number) =>
      mix(shade(VIOLET, 0.45), mix(VIOLET, '#8d97c8', 0.45), smooth(-0.4, 0.7, up));
    ball(shape, [0, 0, 0], [2.9, 1.1, 2.4], rock, { seg: 13, rings: 7, p: 2.6 });
    ball(shape, [-1.9, 0.2, -0.6], [1.3, 1.5, 1.2], rock, { seg: 10, rings: 6, p: 2.6 });
    for (const [from, to, thick] of BRANCHES) {
      // The trunk tapers from 0.62 to 0.46, about the thickness of the branches that follow. The
      // ball is a little wider than the branch was at its start, so it covers the joint or rounds
      // off a free tip in a paler tint.
      cone(shape, from, to, thick, thick * 0.74, color, { seg: 8, capRings: 1 });
      ball(shape, to, thick * 1.02, mix(color, '#ffffff', 0.3), { seg: 7, rings: 5 });
    }
  });
}
