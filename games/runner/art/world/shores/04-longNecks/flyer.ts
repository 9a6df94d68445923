import { type Ink, mix } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, cone, sheet } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { HORN, MUZZLE } from './colors.ts';

/** A wing from its root to its tip: aside, height, its front edge and its back edge. */
const WING = [
  [0.4, 0.1, 1, -1.5],
  [1.7, 0.6, 1.25, -1.1],
  [2.6, 0.75, 1.15, -1.7],
  [3.7, 0.6, 0.7, -0.7],
  [4.4, 0.35, 0.2, -1],
  [5, 0, -0.9, -1.1],
] as const;

/** A lizard with wings, who glides along +z. It is pitched up, so that its wings are seen from below. */
export function drawFlyer(shape: ToyShape, place: ToyPlace, color: Ink): void {
  shape.toy('hovers', place, () =>
    shape.at([0, 0, 0], [-30, 0, 0], 1, () => {
      ball(shape, [0, 0, -0.2], [0.72, 0.62, 1.7], color, { seg: 11, rings: 8 });
      cone(shape, [0, 0, -1.4], [0, 0.1, -3.3], 0.38, 0.08, color, { seg: 7, capRings: 1 });
      for (const side of [1, -1]) {
        const rows = WING.map(([x, y, front, back]): Point[] => [
          [side * x, y, front],
          [side * x, y + 0.12, (front + back) / 2],
          [side * x, y, back],
        ]);
        sheet(shape, side > 0 ? rows : rows.reverse(), (_, column) =>
          column ? mix(color, MUZZLE, 0.55) : color,
        );
      }
      shape.at([0, 0.55, 1.75], [30, 0, 0], 1, () => {
        ball(shape, [0, 0, 0], [0.62, 0.58, 0.72], color, { seg: 10, rings: 7 });
        cone(shape, [0, -0.12, 0.4], [0, -0.25, 1.75], 0.32, 0.1, HORN, { seg: 7, capRings: 1 });
        cone(shape, [0, 0.3, -0.3], [0, 0.75, -1.5], 0.26, 0.08, HORN, { seg: 6, capRings: 1 });
        drawEyes(shape, { aside: 0.36, y: 0.2, z: 0.48, size: 0.15 });
      });
    }),
  );
}
