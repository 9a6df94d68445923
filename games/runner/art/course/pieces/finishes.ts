import { boost, climbingWall, jumpPad, runningWall, slide, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces for the end of a course: who runs straight on hangs on a wall, and whoever steers is past it and over the line.

/** How far the golden pads throw that help over the last wall. */
const GOLDEN = { size: 0.4, up: 1, push: 9 };

/** A wall right before the finish. The pads at its sides throw whoever steers there over the wall and the line. */
export function rampart(piece: Piece): void {
  const high = 2.2;
  piece.floor({ from: 0, to: LENGTH });
  boost(piece, { x: OUT, z: 3.6 });
  boost(piece, { x: -OUT, z: 8.4 });
  springs(piece, 5.6, 10.8);
  for (const x of [0.92, -0.92]) jumpPad(piece, { x, z: 15, ...GOLDEN });
  climbingWall(piece, { z: 16.4, high, deep: 1.2 });
}

/** A basin right before the finish: a slide leads down, and a wall up again. The pads throw over all of it. */
export function basin(piece: Piece): void {
  const high = 2.2;
  const [edge, bottom, wall] = [10.8, 15.2, 16.4];
  piece.floor({ from: 0, to: edge });
  boost(piece, { x: -OUT, z: 1.6 });
  boost(piece, { x: OUT, z: 5.2 });
  springs(piece, 3.4, 6.8);
  for (const x of [0.92, -0.92]) jumpPad(piece, { x, z: 10, ...GOLDEN, push: 10.5 });
  slide(piece, { from: edge, to: bottom, top: 0, foot: -high }, 0);
  piece.floor({ from: bottom, to: wall, y: -high, pillars: false });
  climbingWall(piece, { z: wall, high, deep: 0.8, y: -high });
  piece.floor({ from: wall + 0.8, to: LENGTH });
}

/**
 * A wall bars the way, and beside it another leads past, over the water. It ends over the floor, where nobody jumps off
 * it: so all run through the gate, and not into it.
 */
export function bypass(piece: Piece): void {
  const [from, shore, to] = [9, 17.2, 18.2];
  const [x, width] = [0.31, 1.78];
  piece.floor({ from: 0, to: from });
  boost(piece, { x: OUT, z: 3.4 });
  springs(piece, 1.8, 5.8);
  piece.floor({ from, to: shore, x, width, kerbs: [1] });
  climbingWall(piece, { x, z: 15.4, high: 2.2, deep: 1.2, width });
  runningWall(piece, { side: -1, from, to, strips: [11, 15] });
  piece.floor({ from: shore, to: LENGTH, kerbs: [1] });
  drawFlag(piece.shape, [-1.5, -0.1, to + 0.3], '#b79bff', -1);
}
