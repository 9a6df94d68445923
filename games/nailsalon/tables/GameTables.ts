import type { Color } from 'three';
import {
  CUSTOMER_SKINS,
  NAIL_SHAPES,
  ORNAMENT_NAMES,
  PICTURE_PIXELS,
  POLISH_TINTS,
  STICKER_NAMES,
  TOOL_CLASSES,
} from './choices.ts';
import { colour } from './colour.ts';

/** How the player stands to a tool of the shop. Of each kind one is in use. */
export enum ToolState {
  locked,
  inUse,
  owned,
}

/** What never changes in the salon: steps, prices, lengths of clips and colours. */
export class GameTables {
  // The steps of a level. The first three are for the whole hand, the others for one finger each.
  static readonly State_Cut = 1;
  /** Polish. */
  static readonly State_Swear = 2;
  /** File. */
  static readonly State_Mill = 3;
  /** A picture. */
  static readonly State_Draw = 4;
  /** A sticker. */
  static readonly State_Draw2 = 5;
  /** An ornament. */
  static readonly State_Beautify = 6;
  /** All are done. No level names it. Pledged. */
  static readonly State_Finish = 7;

  /** What the tools of each kind cost, in thousands of coins. Records have a fourth kind, which no screen shows. */
  static readonly ToolType: Readonly<Record<number, readonly number[]>> = {
    1: Object.values(TOOL_CLASSES.drill),
    2: Object.values(TOOL_CLASSES.card),
    3: Object.values(TOOL_CLASSES.file),
    4: [1, 1, 1, 1, 2, 2],
  };

  /** By the nail's shape from 0 on: how many frames its clip of filing has. */
  static readonly AniFrames: readonly (readonly number[])[] = Object.values(NAIL_SHAPES).map((side) =>
    side === 'both' ? [220, 40, 130] : [130, 40],
  );

  /** What tints the bottles, by the polish from 0 on. */
  static readonly ColorVec3: readonly Color[] = Object.values(POLISH_TINTS);

  /** The mat takes one of these for each level. */
  static readonly PlaneColor: readonly Color[] = [
    colour(191, 255, 128),
    colour(255, 218, 128),
    colour(128, 255, 250),
    colour(255, 128, 191),
  ];

  /** The skin of the customers. */
  static readonly HandColor: readonly Color[] = Object.values(CUSTOMER_SKINS);

  /** Pixels that are to be painted, by the picture from 1 on. */
  static readonly DrawPixs: Readonly<Record<string, number>> = Object.fromEntries(
    Object.values(PICTURE_PIXELS).map((pixels, at) => [at + 1, pixels]),
  );

  /** How many choices the steps have that let choose. */
  static readonly choices = {
    [GameTables.State_Swear]: GameTables.ColorVec3.length,
    [GameTables.State_Draw]: Object.keys(GameTables.DrawPixs).length,
    [GameTables.State_Draw2]: STICKER_NAMES.length,
    [GameTables.State_Beautify]: ORNAMENT_NAMES.length,
  } as Readonly<Record<number, number>>;
}
