import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Shape } from '../../../../engine/flat/Shape.ts';

/** Colours behind the names of games, one after the other. */
const COLOURS = ['#b852b6', '#4294a2', '#2f67c4', '#e09031', '#35bd75', '#c5645e'] as const;

export const getClor = (index: number): string => COLOURS[index % COLOURS.length]!;

/** Draws the band under a game's name. */
export function drawBand(cell: Node2D, index: number): void {
  const band = cell.find('downBg');
  if (band instanceof Shape) band.color = getClor(index);
}
