/*
 * Checks the level records as plain data, without starting the game. One test gathers every broken
 * rule of every record, so that a failure lists them all at once. The others go through the
 * records in order, taking a record's position, counted from 1, as its level number: they check
 * that each locked choice is unlocked on the way, and that certain kinds of work come often enough
 * and also late.
 */
import { expect, it } from 'vitest';
import { FREE_POLISHES } from '../../tables/choices.ts';
import { GameTables } from '../../tables/GameTables.ts';
import type { LevelRecord } from '../../tables/LevelRecord.ts';
import { RECORDS } from '../levels/records.ts';

// A record that breaks one of these rules leaves a level without an end, or a list without its first choice.

/** How many choices each of the game's lists has. */
const CHOICES = GameTables.choices;
/**
 * Steps as GameState numbers them; only those that a rule below mentions have a name here.
 */
const [CUT, POLISH, FILE, STICKER] = [1, 2, 3, 5];

/**
 * Wishes count from 1. A step without a list has 0 choices, so no wish for it passes, and neither
 * does a missing wish.
 */
const isChoice = (step: number, wish: number) => wish >= 1 && wish <= (CHOICES[step] ?? 0);

/**
 * Returns the texts of the broken rules, so each text says what should hold; an empty list means a
 * sound record.
 */
function faultsOf(record: LevelRecord): string[] {
  const { GameState: steps, DrawAt: nails = [], Shape: shape, Task: wishes } = record;
  // The last steps belong to single fingers, one for each entry of DrawAt, and those before them
  // to the whole hand. GameState [1, 2, 4, 6] with DrawAt [6, 8] splits into [1, 2] and [4, 6],
  // and then needs three wishes: polish first, then one for each finger. Without DrawAt, all steps
  // are the hand's.
  const onHand = steps.slice(0, steps.length - nails.length);
  const onFingers = steps.slice(onHand.length);
  const rules: [string, boolean][] = [
    ['begins with the drill or the polish', onHand[0] === CUT || onHand[0] === POLISH],
    ['does each step of the hand at most once', new Set(onHand).size === onHand.length],
    ['has only steps of the hand before the fingers', onHand.every((step) => step <= FILE)],
    ['does not end with the drill', steps.at(-1) !== CUT],
    ['is polished', onHand.includes(POLISH)],
    ['files all nails but square ones', onHand.includes(FILE) === (shape !== 1)],
    ['works on nails that are there, each once', nails.every((nail) => [2, 4, 6, 8, 10].includes(nail))],
    ['works on each nail once', new Set(nails).size === nails.length],
    ['has a wish for the polish and for each finger', wishes.length === 1 + nails.length],
    ['wishes for what is there', [POLISH, ...onFingers].every((step, nth) => isChoice(step, wishes[nth]!))],
    ['has colours for its stickers', !steps.includes(STICKER) || Boolean(record.targetPng)],
    [
      'copies only what it has made',
      (record.ChangeState ?? []).every((step) => !step || onFingers.includes(step)),
    ],
    [
      'promises three choices',
      record.UnlockState.every((step, nth) => isChoice(step, record.UnlockIndex[nth]!)),
    ],
  ];
  return rules.filter(([, holds]) => !holds).map(([rule]) => rule);
}

it('has only levels that can be played to their end', () => {
  const faults = Object.entries(RECORDS).flatMap(([name, record]) =>
    faultsOf(record).map((rule) => `${name} breaks: ${rule}`),
  );
  expect(faults).toEqual([]);
});

it('unlocks every choice on the way, the same ones for all levels that promise them', () => {
  const unlocked = new Set<string>();
  const promised = new Map<number, string>();
  Object.values(RECORDS).forEach(({ UnlockLV: level, UnlockState: steps, UnlockIndex: wishes }, nth) => {
    const choices = steps.map((step, at) => `${step}_${wishes[at]}`);
    // The first record that promises a level is compared with itself and passes; later ones must
    // promise the same choices in the same order.
    expect(promised.get(level) ?? choices.join()).toBe(choices.join());
    promised.set(level, choices.join());
    // A promise counts only in the record that stands at the promised level itself. Earlier
    // records may announce it, but unlock nothing here.
    if (level === nth + 1) for (const choice of choices) unlocked.add(choice);
  });
  // Every choice of every list, except the polishes up to FREE_POLISHES, which players have from
  // the start.
  const locked = Object.entries(CHOICES).flatMap(([step, count]) =>
    Array.from({ length: count }, (_, nth) => nth + 1)
      .filter((wish) => Number(step) !== POLISH || wish > FREE_POLISHES)
      .map((wish) => `${step}_${wish}`),
  );
  // Equality works both ways: no locked choice may be left out, and no free polish may be promised
  // as a reward.
  expect([...unlocked].sort()).toEqual(locked.sort());
});

/** What players would miss without anybody noticing: in which levels it comes, and in how many at least. */
it.each<[what: string, comes: (record: LevelRecord) => boolean | undefined, levels: number]>([
  ['the thumb has work of its own', ({ DrawAt }) => DrawAt?.includes(2), 5],
  ['all five fingers have', ({ DrawAt }) => DrawAt?.length === 5, 2],
  [
    'the drill is needed, with most of the shop’s drills still to be bought',
    ({ GameState }) => GameState.includes(CUT),
    8,
  ],
])('%s, early or late, and not only once', (_, comes, least) => {
  const levels = Object.values(RECORDS).flatMap((record, at) => (comes(record) ? at + 1 : []));
  expect(levels.length).toBeGreaterThanOrEqual(least);
  // The list is ascending, so its last entry is the latest level with this work.
  expect(levels.at(-1)).toBeGreaterThan(33);
});
