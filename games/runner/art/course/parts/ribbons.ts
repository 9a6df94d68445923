import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { sheet } from '../../../../../tools/art/shape/solids.ts';
import { RIBBONS, ribbonPlace } from '../../../world/ribbonPlaces.ts';

const COLORS = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#7ddc5a', '#ff7ac0'];
export const RIBBONS_HIGH = 1.95;
/** Folds from top to bottom, enough to swing. */
const ROWS = 9;

/** The ribbons in the gate of the finish. Each point knows its ribbon, and how far down it hangs. */
export function drawRibbons(): Shape {
  const shape = new Shape();
  const half = ribbonPlace(1) - ribbonPlace(0);
  for (let nth = 0; nth < RIBBONS; nth++) {
    const color = COLORS[nth % COLORS.length]!;
    const middle = ribbonPlace(nth);
    const before = shape.points;
    const rows = Array.from({ length: ROWS + 1 }, (_, row): Point[] => {
      const share = row / ROWS;
      const fold = 0.05 * Math.sin(share * 7 + nth * 1.9) * share;
      const at = (side: number, out: number): Point => [
        middle + side * half * 0.475,
        RIBBONS_HIGH * (1 - share),
        fold + out,
      ];
      return [at(-1, 0), at(0, 0.035), at(1, 0)];
    });
    sheet(shape, rows, (row, column) => {
      const lit = mix(color, '#ffffff', column === 1 ? 0.22 : 0.02);
      return mix(lit, shade(color, 0.85), 0.35 + 0.35 * Math.sin((row / ROWS) * 7 + nth));
    });
    for (let point = before; point < shape.points; point++) {
      const down = 1 - shape.positions[point * 3 + 1]! / RIBBONS_HIGH;
      shape.uvs.splice(point * 2, 2, nth, down);
    }
  }
  return shape;
}
