/*
 * Makes an open shell from one fluted bowl drawn twice, as floor and as lid, with a pearl between
 * them. The bowl is a grid of points, rows going outward from the hinge and columns fanning
 * across.
 */
import { mix } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, sheet } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { PALE, VIOLET } from './colors.ts';

/** One half of a shell: a fluted bowl that spreads from its hinge towards +z. */
function drawHalf(shape: ToyShape): void {
  const rows = [0.08, 0.4, 0.75, 1].map((out) =>
    Array.from({ length: 13 }, (_, column): Point => {
      // The fan spans 1.45 radians to either side, less than a quarter turn, so z stays positive
      // and nothing reaches behind the hinge.
      const angle = ((column / 12) * 2 - 1) * 1.45;
      // Odd columns are 5% shorter and lie higher, which makes the flutes. At the rim the middle
      // column is 2.5 long and the outermost about 2.06.
      const long = 2.5 * out * (0.8 + 0.2 * Math.cos(angle)) * (column % 2 ? 0.95 : 1);
      return [
        Math.sin(angle) * long,
        0.7 * out * out - 0.3 + (column % 2 ? 0.09 : -0.05) * out,
        Math.cos(angle) * long * 0.95,
      ];
    }),
  );
  sheet(shape, rows, (row, column, back) =>
    back ? mix(PALE, VIOLET, 0.25 + row * 0.2) : column % 2 ? '#ffb8de' : '#fff6fb',
  );
}

/** An open shell that shows its pearl. */
export function drawShell(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 1.7 }, () => {
    shape.at([0, 0.5, -1.1], [0, 0, 0], 1, () => drawHalf(shape));
    // The negative y scale mirrors the bowl before it is tipped up by 112 degrees, so the lid's
    // hollow faces the pearl and not away from it.
    shape.at([0, 0.6, -1.1], [-112, 0, 0], [1.1, -1, 1.1], () => drawHalf(shape));
    ball(shape, [0, 0.75, 0.1], 0.56, '#ffffff', { seg: 12, rings: 8 });
  });
}
