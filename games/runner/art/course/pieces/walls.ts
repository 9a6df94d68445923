import { boost, jumpPad, runningWall, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawPillar } from '../parts/deck.ts';
import { drawArrow } from '../parts/marks.ts';
import { drawBalloons, drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces with something beside or over the way.

/** A wall over the water. The way beside it is plain; along the wall one gets faster, and jumps off it at its end. */
function wallOn(side: 1 | -1) {
  return (piece: Piece): void => {
    const [from, to] = [5, 13];
    piece.floor({ from: 0, to: from });
    piece.floor({ from, to, x: -side * 0.31, width: 1.78, kerbs: [-side as 1 | -1] });
    runningWall(piece, { side, from, to, strips: [7, 11.2] });
    piece.floor({ from: to, to: LENGTH });
    boost(piece, { x: -side * OUT, z: 16.4 });
    drawFlag(piece.shape, [side * 1.5, -0.1, to + 0.2], '#b79bff', side);
    drawArrow(piece.shape, 2.6, side * 0.5);
    springs(piece, 1.8, 18);
  };
}
export const wallLeft = wallOn(1);
export const wallRight = wallOn(-1);

/** A gallery over one half of the way, with strips in a row. A small pad leads up to it. */
export function gallery(piece: Piece): void {
  const high = 1.25;
  piece.floor({ from: 0, to: LENGTH });
  jumpPad(piece, { x: -0.72, z: 3.6, size: 0.4, up: 7.4 });
  piece.floor({ from: 5.4, to: 15.4, x: -0.72, y: high, width: 1.3, kerbs: [], pillars: false });
  for (const z of [6.4, 10.4, 14.4]) drawPillar(piece.shape, -1.4, z, high - 0.4, 0.12);
  for (const z of [8, 11, 14]) boost(piece, { x: -0.72, y: high, z, width: 0.8 });
  boost(piece, { x: OUT, z: 18 });
  springs(piece, 9.4, 16.6);
  drawBalloons(piece.shape, [-1.3, high, 5.7], ['#7ddc5a', '#ff7ac0', '#ffcf2e']);
}
