/*
 * Draws the furniture of the service rooms, centred on x and standing on the floor. Both pieces
 * are plain boxes, and the shelf adds lofts and cones for what stands on it.
 */
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box, cone, loft } from '../../../../../tools/art/shape/solids.ts';
import { GOLD, RED, SKY, TEAL, TOP } from '../inks.ts';

/** The cleaners' shelf with buckets and brooms, 3.5 wide. */
export function drawCleanersShelf(shape: Shape): void {
  box(shape, [0, 0.42, 0], [3.4, 0.84, 0.36], 0.07, TEAL, { steps: 1 });
  box(shape, [0, 0.87, 0], [3.5, 0.09, 0.44], 0.04, TOP, { steps: 1 });
  // The buckets stand at x -1.2, -0.15 and 0.9, which leaves the right end to the brooms.
  for (const [nth, ink] of [RED, GOLD, SKY].entries())
    shape.at([-1.2 + nth * 1.05, 0.91, 0], [0, 0, 0], 1, () =>
      loft(
        shape,
        [
          [0, 0.12, 0.12, { c: ink }],
          [0.23, 0.17, 0.17, { c: TOP }],
          [0.26, 0.18, 0.18],
          [0.26, 0.14, 0.14, { c: '#bdeeff' }],
          [0.22, 0.01, 0.01],
        ],
        { seg: 11 },
      ),
    );
  for (const x of [1.25, 1.5]) {
    // The handle leans back as it rises, from z 0.28 to 0.1.
    cone(shape, [x, 0.2, 0.28], [x + 0.06, 1.5, 0.1], 0.035, 0.035, '#d9a066', { seg: 6 });
    box(shape, [x, 0.16, 0.3], [0.24, 0.26, 0.1], 0.04, GOLD, { steps: 1 });
  }
}

/** An empty rack for paper, 2.5 wide and with two boards. */
export function drawRack(shape: Shape): void {
  for (const y of [0.12, 1]) box(shape, [0, y, 0], [2.5, 0.08, 0.56], 0.03, '#b97a45', { steps: 1 });
  // At 0.58 the posts are slightly deeper than the boards' 0.56, so their faces don't coincide.
  for (const x of [-1.24, 0, 1.24]) box(shape, [x, 0.6, 0], [0.09, 1.2, 0.58], 0.03, '#d9a066', { steps: 1 });
}
