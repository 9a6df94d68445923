import { Color, SRGBColorSpace } from 'three';

const colour = (red: number, green: number, blue: number) =>
  new Color().setRGB(red / 255, green / 255, blue / 255, SRGBColorSpace);

const PRICES = [1, 1, 1, 1, 2, 2];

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
  /** All are done. No level names it. */
  static readonly State_Finish = 7;

  /** What the six tools of a kind cost, in thousands of coins. The shop shows the first three kinds. */
  static readonly ToolType: Readonly<Record<number, readonly number[]>> = {
    1: PRICES,
    2: PRICES,
    3: PRICES,
    4: PRICES,
  };

  /** By the nail's shape from 0 on: how many frames its clip of filing has. */
  static readonly AniFrames: readonly (readonly number[])[] = [
    [220],
    [220, 40, 130],
    [220, 40, 130],
    [130, 40],
    [130, 40],
  ];

  /** What tints the bottles, by the polish from 0 on. */
  static readonly ColorVec3: readonly Color[] = [
    colour(255, 212, 116),
    colour(246, 248, 187),
    colour(253, 221, 195),
    colour(242, 190, 227),
    colour(234, 240, 189),
    colour(254, 142, 112),
    colour(233, 210, 170),
    colour(168, 232, 255),
    colour(185, 176, 255),
    colour(180, 178, 178),
    colour(239, 223, 234),
    colour(220, 71, 220),
    colour(184, 255, 180),
  ];

  /** The mat takes one of these for each level. */
  static readonly PlaneColor: readonly Color[] = [
    colour(191, 255, 128),
    colour(255, 218, 128),
    colour(128, 255, 250),
    colour(255, 128, 191),
  ];

  /** The skin of the three customers. */
  static readonly HandColor: readonly Color[] = [
    colour(255, 235, 235),
    colour(184, 161, 158),
    colour(255, 255, 255),
  ];

  /** Pixels that are to be painted, by the picture from 1 on. */
  static readonly DrawPixs: Readonly<Record<string, number>> = {
    1: 17933,
    2: 28000,
    3: 25851,
    4: 30000,
    5: 22000,
    6: 28000,
    7: 12597,
    8: 17845,
    9: 20862,
    10: 19196,
    11: 22772,
  };

  /** How many choices the steps have that let choose. */
  static readonly choices = {
    [GameTables.State_Swear]: GameTables.ColorVec3.length,
    [GameTables.State_Draw]: Object.keys(GameTables.DrawPixs).length,
    [GameTables.State_Draw2]: 10,
    [GameTables.State_Beautify]: 7,
  } as Readonly<Record<number, number>>;
}
