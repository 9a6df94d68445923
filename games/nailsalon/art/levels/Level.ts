import {
  namesOf,
  ORNAMENT_NAMES,
  type OrnamentName,
  PICTURE_PIXELS,
  type PictureName,
  POLISH_TINTS,
  type PolishName,
  STICKER_NAMES,
  type StickerName,
} from '../../tables/choices.ts';
import type { NailShape } from '../models/nail/outlines.ts';
import { SHEETS, type SheetName } from '../models/pictures/sheets.ts';

/** What a single finger gets: the game's steps 4, 5 and 6. */
export type FingerStep = 'picture' | 'sticker' | 'ornament';
const FINGERS = ['thumb', 'index', 'middle', 'ring', 'little'] as const;
type Finger = (typeof FINGERS)[number];

type Wish = `picture ${PictureName}` | `sticker ${StickerName}` | `ornament ${OrnamentName}`;

/**
 * What single fingers get, in the order in which they are worked on: `middle: 'picture cat'`. Those that are not
 * worked on can get the last one of a kind, too: `ring: 'picture'`.
 */
interface Wishes extends Partial<Record<Finger, Wish | FingerStep>> {
  /** She comes with old polish. */
  cut?: true;
  /** The colours that shine through her stickers. */
  sheet?: SheetName;
}

/** The work on one finger, by the game's numbers. */
interface Work {
  step: FingerStep;
  /** From 1, the thumb, to 5. */
  finger: number;
  /** What the customer wishes, from 1. */
  wish: number;
}

/** A customer's wish: what her hand looks like at the end, and in which order it is done. */
export interface Level {
  name: string;
  /** Nails begin square: any other shape is filed. */
  shape: NailShape;
  cut: boolean;
  /** From 1. */
  polish: number;
  work: Work[];
  /** For each finger the kind of which it gets the last one, too. */
  alike: (FingerStep | undefined)[];
  /** From 1. */
  sheet: number;
}

const CHOICES: Record<FingerStep, readonly string[]> = {
  picture: namesOf(PICTURE_PIXELS),
  sticker: STICKER_NAMES,
  ornament: ORNAMENT_NAMES,
};

/** A level in words. Its name is only for those who read it. */
export function level(name: string, shape: NailShape, polish: PolishName, wishes: Wishes = {}): Level {
  const { cut = false, sheet = 'rainbow', ...fingers } = wishes;
  const work: Work[] = [];
  const alike: Level['alike'] = FINGERS.map(() => undefined);
  for (const [finger, wished] of Object.entries(fingers)) {
    const at = FINGERS.indexOf(finger as Finger);
    const [step, choice] = wished.split(' ') as [FingerStep, string?];
    if (choice) work.push({ step, finger: at + 1, wish: CHOICES[step].indexOf(choice) + 1 });
    else alike[at] = step;
  }
  const missing = alike.find((kind) => kind && !work.some(({ step }) => step === kind));
  if (missing)
    throw new Error(`Level "${name}": no finger gets a ${missing} by itself that others could have, too`);
  return {
    name,
    shape,
    cut,
    polish: namesOf(POLISH_TINTS).indexOf(polish) + 1,
    work,
    alike,
    sheet: namesOf(SHEETS).indexOf(sheet) + 1,
  };
}
