import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Shape } from '../../../../engine/flat/Shape.ts';

/** Colours behind the names of games, one after the other, as numbers are written. */
const COLOURS = ['0xb852b6', '0x4294a2', '0x2f67c4', '0xe09031', '0x35bd75', '0xc5645e'] as const;

export const getClor = (index: number): string => COLOURS[index % COLOURS.length]!;

/** Draws the band under a game's name. */
export function drawBand(cell: Node2D, index: number): void {
  const band = cell.find('downBg');
  if (band instanceof Shape) band.color = getClor(index).replace('0x', '#');
}
