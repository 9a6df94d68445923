import { boost } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawArrow } from '../parts/marks.ts';
import { LENGTH } from '../sizes.ts';

/** Short platforms: runners hop from one to the next. */
export function hops(piece: Piece): void {
  piece.floor({ from: 0, to: 4.4 });
  piece.floor({ from: 5.4, to: 9.4 });
  piece.floor({ from: 10.4, to: 14.4 });
  piece.floor({ from: 15.4, to: LENGTH });
  boost(piece, { x: -0.58, z: 7.4 });
  boost(piece, { x: 0.58, z: 12.4 });
  drawArrow(piece.shape, 2.4);
}
