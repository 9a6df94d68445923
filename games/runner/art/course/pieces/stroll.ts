import { boost } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawArrow } from '../parts/marks.ts';
import { LENGTH } from '../sizes.ts';

/** A plain way with two strips, one on each side: whoever crosses over gets both. */
export function stroll(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  boost(piece, { x: 0.58, z: 5 });
  boost(piece, { x: -0.58, z: 13 });
  drawArrow(piece.shape, 9);
  drawArrow(piece.shape, 17.5);
}
