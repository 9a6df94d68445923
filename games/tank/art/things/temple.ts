/*
 * Stacks four shrinking terraces up to a height of 6, with a chamber, a roof and greenery on them;
 * the front faces -z.
 */
import { mix, shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../tools/art/shape/solids.ts';
import { pale } from '../inks.ts';

const STONE = '#c9c29a';

/** A stepped temple, overgrown. */
export function drawTemple(shape: Shape): void {
  for (let step = 0; step < 4; step++)
    box(
      shape,
      [0, 0.75 + step * 1.5, 0],
      [10 - step * 2.2, 1.5, 8 - step * 1.7],
      0.2,
      mix(shade(STONE, 0.86), STONE, step / 3),
      { steps: 1 },
    );
  // Nine stairs of 0.66 end at 5.94, just below the upper terrace. A change to the terraces'
  // height needs new stairs.
  for (let stair = 0; stair < 9; stair++)
    box(shape, [0, 0.33 + stair * 0.66, -4.3 + stair * 0.36], [2.4, 0.66, 0.6], 0, pale(STONE, 0.22), {
      steps: 0,
    });
  box(shape, [0, 7, 0], [3, 2.2, 2.6], 0.18, STONE, { steps: 1 });
  box(shape, [0, 6.8, -1.3], [1.2, 1.7, 0.3], 0, '#4b4a3f', { steps: 0 });
  box(shape, [0, 8.3, 0], [3.8, 0.6, 3.3], 0.16, pale(STONE, 0.15), { steps: 1 });
  for (const side of [1, -1])
    ball(shape, [side * 2.6, 5.9, -1.6], [1, 0.5, 0.6], '#5fae4e', { seg: 9, rings: 6 });
}
