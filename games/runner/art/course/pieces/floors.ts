import { boost, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawArrow, drawWarning } from '../parts/marks.ts';
import { drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces on which one mostly runs. Left is +x.

/** A plain way with strips close to its middle, on alternate sides: a little steering pays at once. */
export function stroll(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  boost(piece, { x: OUT, z: 4 });
  boost(piece, { x: -OUT, z: 10 });
  boost(piece, { x: OUT, z: 16 });
  springs(piece, 6.4, 12.4, 17.8);
}

/** Strips on both sides, near enough to weave from one to the next, but not in a rhythm. */
export function weave(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  boost(piece, { x: OUT, z: 3.5 });
  boost(piece, { x: -OUT, z: 7.5 });
  boost(piece, { x: -OUT, z: 12.5 });
  boost(piece, { x: OUT, z: 17 });
  springs(piece, 5, 10, 14.8);
}

/** Short platforms: runners hop from one to the next, and far with a boost. */
export function hops(piece: Piece): void {
  piece.floor({ from: 0, to: 4.6 });
  piece.floor({ from: 5.6, to: 9.6 });
  piece.floor({ from: 10.6, to: 14.6 });
  piece.floor({ from: 15.6, to: LENGTH });
  drawFlag(piece.shape, [1.5, -0.1, 5.8], '#ffcf2e', 1);
  drawFlag(piece.shape, [-1.5, -0.1, 10.8], '#2fb5f5', -1);
  drawFlag(piece.shape, [1.5, -0.1, 15.8], '#ff7ac0', 1);
  boost(piece, { x: -OUT, z: 8 });
  boost(piece, { x: OUT, z: 13.2 });
  boost(piece, { x: -OUT, z: 17.8 });
  drawArrow(piece.shape, 2.6);
}

/**
 * Beams over the sea. On the right, the first half of one is missing: who still runs there gets wet, and who runs
 * straight on never does.
 */
export function beams(piece: Piece): void {
  const [from, to] = [3.2, 17.4];
  piece.floor({ from: 0, to: from });
  const beam = (x: number, start: number) =>
    piece.floor({ from: start, to, x, width: x ? 0.66 : 0.42, kerbs: [], pillars: x === 0 });
  beam(0.78, from);
  beam(0, from);
  beam(-0.78, 9.4);
  drawWarning(piece.shape, -0.78, from - 0.6, 0.9);
  piece.floor({ from: to, to: LENGTH });
  boost(piece, { x: 0.78, z: 5.4, width: 0.5 });
  boost(piece, { x: 0.78, z: 8.6, width: 0.5 });
  boost(piece, { x: -0.78, z: 14.4, width: 0.5 });
  springs(piece, 18.2);
}
