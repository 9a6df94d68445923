import { GameTables } from '../../tables/GameTables.ts';
import type { LevelRecord } from '../../tables/LevelRecord.ts';
import { SHAPES } from '../models/nail/outlines.ts';
import type { FingerStep, Level } from './Level.ts';
import { LEVELS } from './levels.ts';

/** The game's numbers for its steps. */
const [CUT, POLISH, FILE] = [1, 2, 3];
const STEPS: Record<FingerStep, number> = { picture: 4, sticker: 5, ornament: 6 };

type Choice = [step: number, wish: number];
/** All choices of a step from that one on. */
const all = (step: number, from = 1): Choice[] =>
  Array.from({ length: GameTables.choices[step]! - from + 1 }, (_, nth) => [step, from + nth]);

/** What can be chosen only later. Kinds take turns, so that each three are different things. */
function lockedChoices(): Choice[] {
  const kinds = [all(STEPS.picture), all(STEPS.sticker), all(STEPS.ornament), all(POLISH, 8)];
  const order: Choice[] = [];
  for (let round = 0; kinds.some(({ length }) => length > 0); round++) {
    const [fullest] = [...kinds].sort((one, other) => other.length - one.length);
    const kind = kinds[round % kinds.length]!;
    order.push((kind.length > 0 ? kind : fullest!).shift()!);
  }
  return order;
}

/** Every third level from the fourth to the 37th brings three new choices. */
const UNLOCKS = Array.from({ length: 12 }, (_, nth) => 4 + nth * 3);
const LOCKED = lockedChoices();

function unlockFor(number: number): Pick<LevelRecord, 'UnlockLV' | 'UnlockState' | 'UnlockIndex'> {
  const next = UNLOCKS.findIndex((level) => level >= number);
  const nth = next < 0 ? UNLOCKS.length - 1 : next;
  // The last three begin a little earlier: there are not quite enough for all.
  const first = Math.min(nth * 3, LOCKED.length - 3);
  const choices = LOCKED.slice(first, first + 3);
  return {
    UnlockLV: UNLOCKS[nth]!,
    UnlockState: choices.map(([step]) => step),
    UnlockIndex: choices.map(([, wish]) => wish),
  };
}

function recordOf(level: Level, number: number): LevelRecord {
  const { shape, cut, polish, work = [], alike, sheet } = level;
  const steps = [...(cut ? [CUT] : []), POLISH, ...(shape === 'fang' ? [] : [FILE])];
  return {
    GameState: [...steps, ...work.map(({ step }) => STEPS[step])],
    ...(work.length > 0 && { DrawAt: work.map(({ finger }) => finger * 2) }),
    Shape: SHAPES.indexOf(shape) + 1,
    ...(alike && {
      ChangeState: ([1, 2, 3, 4, 5] as const).map((finger) => (alike[finger] ? STEPS[alike[finger]] : 0)),
    }),
    Task: [polish, ...work.map(({ wish }) => wish)],
    ...(sheet && { targetPng: `res/image/target_${sheet}.png` }),
    ...unlockFor(number),
  };
}

/** By the names under which the game looks a level up. */
export const RECORDS: Record<string, LevelRecord> = Object.fromEntries(
  LEVELS.map((level, nth) => [`L${nth + 1}`, recordOf(level, nth + 1)]),
);
