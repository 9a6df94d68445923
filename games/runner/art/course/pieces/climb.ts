import { boost, climbingWall, jumpPad, slide } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawArrow } from '../parts/marks.ts';
import { LENGTH } from '../sizes.ts';

const HIGH = 2.3;

/** A wall to climb, and a slide behind it. A small pad before the wall saves the climb. */
export function climb(piece: Piece): void {
  piece.floor({ from: 0, to: 8 });
  climbingWall(piece, { z: 7.8, high: HIGH, deep: 3 });
  jumpPad(piece, { x: 0.62, z: 6, size: 0.5, up: 8.4 });
  slide(piece, { from: 10.8, to: 17, top: HIGH, foot: 0 });
  piece.floor({ from: 17, to: LENGTH });
  boost(piece, { x: -0.58, z: 18.6 });
  drawArrow(piece.shape, 2.4);
}
