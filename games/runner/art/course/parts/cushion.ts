/*
 * Fills a rectangle round the origin with a grid of overlapping puffs whose size and colour vary
 * by a fixed pattern. Their middles lie at height 0, so the lower halves are below it.
 */
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';

const COTTON = '#d9d4f2';

/** Soft puffs that swallow the speed of whoever falls into them. */
export function drawCushion(shape: Shape, width: number, long: number): void {
  const [across, along] = [Math.round(width / 0.36), Math.round(long / 0.4)];
  for (let row = 0; row < along; row++)
    for (let column = 0; column < across; column++) {
      const [x, z] = [(column + 0.5) / across - 0.5, (row + 0.5) / along - 0.5];
      // Gives 0 to 4 from the place in the grid, so the cushion looks uneven yet comes out the
      // same at each drawing. Row 1, column 2 gives 13 % 5 = 3.
      const odd = (row * 7 + column * 3) % 5;
      ball(
        shape,
        [x * width * 0.9, 0, z * long * 0.92],
        [0.25 + odd * 0.012, 0.14 + odd * 0.018, 0.27 + odd * 0.01],
        (_x, up) => (up > 0.2 ? mix(COTTON, '#ffffff', 0.35 + odd * 0.08) : shade(COTTON, 0.86)),
        { seg: 9, rings: 6 },
      );
    }
}
