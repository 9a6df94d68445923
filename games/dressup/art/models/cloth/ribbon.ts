import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { sheet } from '../../../../../tools/art/shape/solids.ts';

/** A thin cloth seen from both sides. Colours go by the shares of the way down and across; the back is darker. */
export function cloth(
  shape: Shape,
  grid: Point[][],
  ink: Ink | ((down: number, across: number) => Ink),
  back = 0.72,
): void {
  const [rows, columns] = [grid.length - 1, grid[0]!.length - 1];
  sheet(shape, grid, (row, column, isBack) => {
    const front = typeof ink === 'function' ? ink(row / rows, column / columns) : ink;
    return isBack ? mix(front, '#6a4a66', 1 - back) : front;
  });
}
