import type { Piece } from '../Piece.ts';
import { bounce, leap, lilies } from './bounces.ts';
import { blocks, climb, stairs, tower } from './climbs.ts';
import { beams, hops, stroll, weave } from './floors.ts';
import { cushions, flips } from './soft.ts';
import { gallery, wallLeft, wallRight } from './walls.ts';

/** All pieces that courses are made of. */
export const PIECES = {
  Stroll: stroll,
  Weave: weave,
  Hops: hops,
  Bounce: bounce,
  Climb: climb,
  Flips: flips,
  Stairs: stairs,
  Tower: tower,
  WallRight: wallRight,
  WallLeft: wallLeft,
  Lilies: lilies,
  Blocks: blocks,
  Gallery: gallery,
  Leap: leap,
  Beams: beams,
  Cushions: cushions,
} satisfies Record<string, (piece: Piece) => void>;

export type PieceName = keyof typeof PIECES;
