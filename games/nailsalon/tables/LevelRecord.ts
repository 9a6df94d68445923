/** A customer and her wish, as the table of levels has them under "L1" to "L40". All choices count from 1. */
export interface LevelRecord {
  /** The steps in their order: those for the whole hand, then one for each finger of `DrawAt`. */
  GameState: number[];
  /** Twice the number of each finger that is worked on: its nail's place among the children of the hand's nails. */
  DrawAt?: number[];
  /** 1 is square, then rounded, pointed, slanted to the left, slanted to the right. */
  Shape: number;
  /** For each finger the step whose last choice it gets as well; 0 for none. */
  ChangeState?: number[];
  /** What she asks for: the polish, then something for each finger of `DrawAt`. */
  Task: number[];
  /** The colours that shine through her stickers. */
  targetPng?: string;
  /** The level whose win frees the three choices below. */
  UnlockLV: number;
  UnlockState: number[];
  UnlockIndex: number[];
}

export const LEVEL_TABLE = 'res/level/leveldata.json';
export type LevelTable = Record<string, LevelRecord>;
