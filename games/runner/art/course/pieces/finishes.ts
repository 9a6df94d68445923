import { boost, jumpPad, lastWall, runningWall, slide, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { drawFlag } from '../parts/party.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces for the end of a course: who runs straight on hangs on a wall, and whoever steers is past it. What
// they fly over lies so early that they are down again before the gate, and run through its ribbons.

/** How high the golden pads throw that help over the last wall. */
const GOLDEN = { size: 0.4, up: 1, even: 7.4 };

/** A wall before the finish. The pads at its sides throw whoever steers there over it. */
export function rampart(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  boost(piece, { x: OUT, z: 2.2 });
  boost(piece, { x: -OUT, z: 6.4 });
  springs(piece, 3.6, 8.4);
  for (const x of [0.92, -0.92]) jumpPad(piece, { x, z: 12, ...GOLDEN });
  lastWall(piece, { z: 13.4, high: 2, deep: 1.2 });
}

/** A basin before the finish: a slide leads down, and a wall up again. The pads throw over all of it. */
export function basin(piece: Piece): void {
  const high = 2;
  const [edge, bottom, wall] = [7.6, 12, 13.2];
  piece.floor({ from: 0, to: edge });
  boost(piece, { x: OUT, z: 1.2 });
  boost(piece, { x: -OUT, z: 4.4 });
  springs(piece, 2.8, 16.8);
  for (const x of [0.92, -0.92]) jumpPad(piece, { x, z: 6.8, ...GOLDEN, even: 9.8 });
  slide(piece, { from: edge, to: bottom, top: 0, foot: -high }, 0);
  piece.floor({ from: bottom, to: wall, y: -high, pillars: false });
  lastWall(piece, { z: wall, high, deep: 1, y: -high });
  piece.floor({ from: wall + 1, to: LENGTH });
}

/**
 * A wall bars the way, and beside it another leads past, over the water. It ends over the floor, where nobody jumps off
 * it: so all run through the gate, and not into it.
 */
export function bypass(piece: Piece): void {
  const [from, shore, to] = [3.2, 11, 12];
  const [x, width] = [0.31, 1.78];
  piece.floor({ from: 0, to: from });
  piece.floor({ from, to: shore, x, width, kerbs: [1] });
  lastWall(piece, { x, z: 9.2, high: 2.2, deep: 1.2, width });
  runningWall(piece, { side: -1, from, to, strips: [5.2, 9] });
  piece.floor({ from: shore, to: LENGTH, kerbs: [1] });
  springs(piece, 13.2, 17.8);
  boost(piece, { x: OUT, z: 16 });
  drawFlag(piece.shape, [-1.5, -0.1, to + 0.3], '#b79bff', -1);
}
