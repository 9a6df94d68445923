import { FREE_POLISHES } from '../../tables/choices.ts';
import { GameTables } from '../../tables/GameTables.ts';
import type { LevelRecord } from '../../tables/LevelRecord.ts';
import { FREED_AT_ONCE, UNLOCKS } from '../../tables/unlocks.ts';
import { SHAPES } from '../models/nail/outlines.ts';
import type { FingerStep, Level } from './Level.ts';
import { LEVELS } from './levels.ts';

/** The game's numbers for its steps. */
const [CUT, POLISH, FILE] = [1, 2, 3];
const STEPS: Record<FingerStep, number> = { picture: 4, sticker: 5, ornament: 6 };

type Choice = [step: number, wish: number];
/** All choices of a step but for so many that everybody has. */
const locked = (step: number, free = 0): Choice[] =>
  Array.from({ length: GameTables.choices[step]! - free }, (_, nth) => [step, free + nth + 1]);

/** What can be chosen only later. Kinds take turns, so that each three are different things. */
function lockedChoices(): Choice[] {
  const kinds = [
    locked(STEPS.picture),
    locked(STEPS.sticker),
    locked(STEPS.ornament),
    locked(POLISH, FREE_POLISHES),
  ];
  const order: Choice[] = [];
  for (let round = 0; kinds.some(({ length }) => length > 0); round++) {
    const [fullest] = [...kinds].sort((one, other) => other.length - one.length);
    const kind = kinds[round % kinds.length]!;
    order.push((kind.length > 0 ? kind : fullest!).shift()!);
  }
  return order;
}

const LOCKED = lockedChoices();

function unlockFor(number: number): Pick<LevelRecord, 'UnlockLV' | 'UnlockState' | 'UnlockIndex'> {
  const next = UNLOCKS.findIndex((level) => level >= number);
  const nth = next < 0 ? UNLOCKS.length - 1 : next;
  // The last ones may begin a little earlier: there are not always enough for all.
  const first = Math.min(nth * FREED_AT_ONCE, LOCKED.length - FREED_AT_ONCE);
  const choices = LOCKED.slice(first, first + FREED_AT_ONCE);
  return {
    UnlockLV: UNLOCKS[nth]!,
    UnlockState: choices.map(([step]) => step),
    UnlockIndex: choices.map(([, wish]) => wish),
  };
}

function recordOf(level: Level, number: number): LevelRecord {
  const { shape, cut, polish, work, alike, sheet } = level;
  const steps = [...(cut ? [CUT] : []), POLISH, ...(shape === 'fang' ? [] : [FILE])];
  return {
    GameState: [...steps, ...work.map(({ step }) => STEPS[step])],
    ...(work.length > 0 && { DrawAt: work.map(({ finger }) => finger * 2) }),
    Shape: SHAPES.indexOf(shape) + 1,
    ...(alike.some(Boolean) && { ChangeState: alike.map((kind) => (kind ? STEPS[kind] : 0)) }),
    Task: [polish, ...work.map(({ wish }) => wish)],
    ...(work.some(({ step }) => step === 'sticker') && { targetPng: `res/image/target_${sheet}.png` }),
    ...unlockFor(number),
  };
}

/** By the names under which the game looks a level up. */
export const RECORDS: Record<string, LevelRecord> = Object.fromEntries(
  LEVELS.map((level, nth) => [`L${nth + 1}`, recordOf(level, nth + 1)]),
);
