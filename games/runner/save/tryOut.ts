import { readNumber, writeNumber } from './texts.ts';

const NONE = -1;

/** The three items that the player may try on for the next race. */
export const tryOut = {
  /** A back spray. */
  SkinType: NONE,
  /** A runner's model number, from 1; 0 when there is none left to try. */
  SkinIndex: NONE,
  /** A hand trail. */
  DanceIndex: NONE,
  /** A choice was made; from then on every race start offers one. */
  isshiyongOpen: false,

  read(): void {
    tryOut.SkinType = readNumber('jiesuo_SkinType1', NONE);
    tryOut.SkinIndex = readNumber('jiesuo_SkinIndex1', NONE);
    tryOut.DanceIndex = readNumber('jiesuo_DanceIndex1', NONE);
  },

  forget(): void {
    for (const field of ['SkinType', 'SkinIndex', 'DanceIndex'] as const) {
      tryOut[field] = NONE;
      writeNumber(`jiesuo_${field}1`, NONE);
    }
  },
};
