import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { PICTURE, PLACE, placeOfPixel } from '../nail/place.ts';
import { plateHeight } from '../nail/plate.ts';

/** Pixels of the nail's picture that the film covers: a little more than the nail. */
const [LEFT, TOP, WIDE, HIGH] = [122, 2, 261, 492];
const [COLUMNS, ROWS] = [16, 20];
/** From here on outwards it no longer bends down with the nail: the skin beside that stands higher. */
const TAUT = 0.44;

/** The film of a sticker in nail widths: it bends over the nail and wears the same pixels as the nail below. */
export function drawFilm(shape: Shape): void {
  shape.begin();
  const grid = Array.from({ length: ROWS + 1 }, (_, row) =>
    Array.from({ length: COLUMNS + 1 }, (_, column) => {
      const [across, down] = [LEFT + (column / COLUMNS) * WIDE, TOP + (row / ROWS) * HIGH];
      const [worldX, worldZ] = placeOfPixel(across, down);
      const [x, y] = [(worldX - PLACE.x) / PLACE.width, (PLACE.z - worldZ) / PLACE.width];
      const over = plateHeight(Math.min(TAUT, Math.abs(x)), Math.max(0.1, y)) + 0.07;
      const root = (0.08 * Math.max(0, 0.35 - y)) / 0.35;
      const sides = 0.25 * Math.max(0, Math.abs(x) - 0.52);
      return shape.point(x, over + root - sides, -y, '#ffffff', [across / PICTURE, down / PICTURE]);
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
}
