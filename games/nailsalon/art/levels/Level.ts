import type { NailShape } from '../models/nail/outlines.ts';

/** What a single finger gets: the game's steps 4, 5 and 6. */
export type FingerStep = 'picture' | 'sticker' | 'ornament';

export interface Work {
  step: FingerStep;
  /** From 1, the thumb, to 5. */
  finger: number;
  /** What the customer wishes, from 1. */
  wish: number;
}

/** A customer's wish: what her hand looks like at the end, and in which order it is done. */
export interface Level {
  /** Only for those who read this. */
  name: string;
  /** Nails begin square: any other shape is filed. */
  shape: NailShape;
  /** She comes with old polish. */
  cut?: true;
  /** From 1 to 13. */
  polish: number;
  work?: Work[];
  /** Fingers that get the last picture, sticker or ornament, too. */
  alike?: Partial<Record<1 | 2 | 3 | 4 | 5, FingerStep>>;
  /** The colours that shine through her stickers, from 1 to 6. */
  sheet?: number;
}

const work =
  (step: FingerStep) =>
  (finger: number, wish: number): Work => ({ step, finger, wish });
export const picture = work('picture');
export const sticker = work('sticker');
export const ornament = work('ornament');
