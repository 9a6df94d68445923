import { block, boost, climbingWall, jumpPad, slide, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawBalloons, drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces that go up and down.

/** A wall to climb, and a slide behind it. A small pad before the wall saves the climb. */
export function climb(piece: Piece): void {
  const high = 2.1;
  piece.floor({ from: 0, to: 8 });
  jumpPad(piece, { x: 0.66, z: 6.5, size: 0.5, up: 8 });
  climbingWall(piece, { z: 7.8, high, deep: 2.6 });
  slide(piece, { from: 10.4, to: 17, top: high, foot: 0 });
  drawBalloons(piece.shape, [1.3, high, 8.1], ['#ff5a5f', '#ffcf2e', '#2fb5f5']);
  piece.floor({ from: 17, to: LENGTH });
  springs(piece, 3, 18.2);
}

/** Blocks that leave one side free: who sees it in time needn't heave himself over. */
export function blocks(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  const width = 1.56;
  block(piece, { x: 0.44, z: 4.6, width });
  block(piece, { x: -0.44, z: 10.4, width, calm: true });
  block(piece, { x: 0.44, z: 16.2, width, calm: true });
  boost(piece, { x: -OUT, z: 5.2 });
  boost(piece, { x: OUT, z: 11 });
  boost(piece, { x: -OUT, z: 16.8 });
  springs(piece, 1.9, 7.6, 13.2);
}

/** Rising platforms like stairs, and a long slide down. */
export function stairs(piece: Piece): void {
  const step = 0.45;
  piece.floor({ from: 0, to: 3.4 });
  piece.floor({ from: 4.1, to: 6.6, y: step });
  piece.floor({ from: 7.3, to: 9.8, y: step * 2 });
  piece.floor({ from: 10.5, to: 12.4, y: step * 3 });
  slide(piece, { from: 12.4, to: 18, top: step * 3, foot: 0 });
  piece.floor({ from: 18, to: LENGTH });
  for (const [nth, z] of [4.3, 7.5, 10.7].entries())
    drawFlag(piece.shape, [nth % 2 ? -1.5 : 1.5, step * (nth + 1) - 0.1, z], '#ffcf2e', nth % 2 ? -1 : 1);
  boost(piece, { x: OUT, z: 5.4, y: step });
  boost(piece, { x: -OUT, z: 8.6, y: step * 2 });
}

/** Up onto a tower by a pad, and down by a slide. */
export function tower(piece: Piece): void {
  const high = 1.3;
  piece.floor({ from: 0, to: 6 });
  jumpPad(piece, { z: 5, up: 7 });
  piece.floor({ from: 6.4, to: 9.4, y: high });
  slide(piece, { from: 9.4, to: 16, top: high, foot: 0 });
  piece.floor({ from: 16, to: LENGTH });
  for (const side of [1, -1] as const) drawFlag(piece.shape, [side * 1.5, high - 0.1, 6.6], '#ff7ac0', side);
  boost(piece, { x: -OUT, z: 8, y: high });
  boost(piece, { x: OUT, z: 18 });
  springs(piece, 16.8);
}
