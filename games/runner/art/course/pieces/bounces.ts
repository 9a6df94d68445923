import { boost, hoop, jumpPad, raft, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawArrow } from '../parts/marks.ts';
import { drawBalloons, drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces on which one flies.

/** A pad as wide as the course throws everybody over the gap. In the air hangs a hoop to steer through. */
export function bounce(piece: Piece): void {
  piece.floor({ from: 0, to: 8 });
  jumpPad(piece, { z: 7.05, up: 6.2 });
  piece.floor({ from: 8.8, to: LENGTH });
  // Slow or fast, all fly through here.
  hoop(piece, { x: -0.6, y: 1.8, z: 7.85 });
  boost(piece, { x: OUT, z: 14 });
  boost(piece, { x: -OUT, z: 18 });
  for (const side of [1, -1] as const) drawFlag(piece.shape, [side * 1.5, -0.1, 9], '#ffcf2e', side);
  springs(piece, 2.6, 11.6, 15.8);
}

/** Small pads lie about like lily leaves. Between them are strips, for those who stay on the ground. */
export function lilies(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  const up = 5.4;
  jumpPad(piece, { x: 0.68, z: 4, size: 0.5, up });
  jumpPad(piece, { x: -0.68, z: 7.6, size: 0.5, up });
  jumpPad(piece, { x: -0.68, z: 11.2, size: 0.5, up });
  jumpPad(piece, { x: 0.68, z: 14.8, size: 0.5, up });
  boost(piece, { x: -OUT, z: 4 });
  boost(piece, { x: OUT, z: 7.6 });
  boost(piece, { x: OUT, z: 11.2 });
  boost(piece, { x: -OUT, z: 14.8 });
  springs(piece, 17.8);
}

/** Whoever falls onto a pad is thrown twice as high. Two of them stand in the sea, with hoops over them. */
export function leap(piece: Piece): void {
  const edge = 5;
  const up = 4.4;
  piece.floor({ from: 0, to: edge });
  raft(piece, { z: edge + 1.2, up });
  raft(piece, { z: edge + 3.1, up });
  piece.floor({ from: edge + 4.6, to: LENGTH });
  hoop(piece, { x: 0.6, y: 2, z: edge + 1.8 });
  hoop(piece, { x: -0.6, y: 2, z: edge + 3.7 });
  boost(piece, { x: -OUT, z: 16 });
  springs(piece, 13, 17.8);
  drawBalloons(piece.shape, [1.4, 0, edge + 4.9], ['#ff5a5f', '#ffcf2e', '#2fb5f5']);
  drawArrow(piece.shape, 2.6);
}

/** Spring after spring: whoever runs through here charges most of a battery. */
export function hopscotch(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  springs(piece, 1.5, 4.9, 8.3, 11.7, 15.1, 18.5);
  boost(piece, { x: -OUT, z: 3.2 });
  boost(piece, { x: OUT, z: 10 });
  boost(piece, { x: -OUT, z: 13.4 });
}
