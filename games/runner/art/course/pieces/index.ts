import type { Piece } from '../Piece.ts';
import { climb } from './climb.ts';
import { hops } from './hops.ts';
import { stroll } from './stroll.ts';

/** All pieces that courses are made of, by their names in the tables. */
export const PIECES: Record<string, (piece: Piece) => void> = {
  StageStroll: stroll,
  StageHops: hops,
  StageClimb: climb,
};
