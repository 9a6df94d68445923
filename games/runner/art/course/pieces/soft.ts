import { boost, cushion, hurdle, springs } from '../equipment.ts';
import type { Piece } from '../Piece.ts';
import { LENGTH, OUT } from '../sizes.ts';

// Pieces with soft things on the floor.

/** Soft blocks over which runners turn in the air. */
export function flips(piece: Piece): void {
  piece.floor({ from: 0, to: LENGTH });
  for (const z of [4, 9, 14]) hurdle(piece, { x: 0, z, width: 2.3, high: 0.22, deep: 0.3 });
  boost(piece, { x: OUT, z: 6.9 });
  boost(piece, { x: OUT, z: 11.9 });
  boost(piece, { x: -OUT, z: 17.2 });
  springs(piece, 2.4, 10.6);
}

/** Behind each gap, and behind the strip before it, lie puffs that swallow speed. Who steers in the air lands beside them. */
export function cushions(piece: Piece): void {
  piece.floor({ from: 0, to: 5.6 });
  piece.floor({ from: 6.6, to: 12.6 });
  piece.floor({ from: 13.6, to: LENGTH });
  cushion(piece, { x: 0.6, z: 8.2, width: 1, long: 2.6 });
  cushion(piece, { x: -0.6, z: 15.2, width: 1, long: 2.6 });
  boost(piece, { x: OUT, z: 3.8 });
  boost(piece, { x: -OUT, z: 11 });
  springs(piece, 17.8);
}
