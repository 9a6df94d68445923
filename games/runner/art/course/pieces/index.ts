import type { Piece } from '../Piece.ts';
import { bounce, leap, lilies } from './bounces.ts';
import { blocks, climb, stairs, tower } from './climbs.ts';
import { beams, hops, stroll, weave } from './floors.ts';
import { cushions, flips } from './soft.ts';
import { gallery, wallLeft, wallRight } from './walls.ts';

/** All pieces that courses are made of, by their names in the tables. */
export const PIECES: Record<string, (piece: Piece) => void> = {
  StageStroll: stroll,
  StageWeave: weave,
  StageHops: hops,
  StageBounce: bounce,
  StageClimb: climb,
  StageFlips: flips,
  StageStairs: stairs,
  StageTower: tower,
  StageWallRight: wallRight,
  StageWallLeft: wallLeft,
  StageLilies: lilies,
  StageBlocks: blocks,
  StageGallery: gallery,
  StageLeap: leap,
  StageBeams: beams,
  StageCushions: cushions,
};
