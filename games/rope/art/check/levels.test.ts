import { Vector3 } from 'three';
import { beforeAll, expect, it, vi } from 'vitest';
import { chance } from '../../../../engine/random.ts';
import type { Share } from '../../../../engine/Share.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { deal, setWatches } from '../../../../engine/testing/chance.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { pick } from '../../play/hook/pick.ts';
import { roster } from '../../play/level/roster.ts';
import { LEARNER } from '../../play/rules.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { beginLevel, bringModels, openPlay, takeTallPhone } from '../../testing/play.ts';
import {
  blind,
  calm,
  clumsy,
  curious,
  good,
  idle,
  merciful,
  quick,
  stubborn,
  type Tester,
} from './players.ts';
import { type Outcome, playLevel } from './playLevel.ts';
import { isInPicture, shareInSight } from './sight.ts';
import '../../../../engine/testing/longPlay.ts';

// Simple players play every level. With --silent=false this prints what each of them achieves: the curve.
//
// Each battle has its own luck, whatever else changes. Bounds hold for all seeds from 0 to 11: one that turns red tells
// of a level, not of its luck.

/** Another one deals every battle anew. */
const SEED = 0;

/** So many levels teach, and may be won by tapping about. */
const EASY = 5;
/** From this one on, counted from 0, waves drop in while the player is busy. */
const BUSY = 7;

/** One who makes the same gesture again and again, each time at another place or with another swipe. */
const STUBBORN = [0.3, 0.5, 0.7].flatMap((across) =>
  (
    [
      [0, 260],
      [300, 10],
      [-300, 10],
    ] as const
  ).map((way) => () => stubborn(across, way)),
);

/** How often each of them tries a level, one after the other of a list: before the waves, and with them. */
const TRIES = {
  good: { players: [() => good], early: 3, late: 3 },
  quick: { players: [() => quick], early: 0, late: 2 },
  calm: { players: [() => calm], early: 0, late: 4 },
  clumsy: { players: [() => clumsy], early: 6, late: 24 },
  blind: { players: [() => blind], early: 5, late: 5 },
  stubborn: { players: STUBBORN, early: 0, late: STUBBORN.length },
  idle: { players: [() => idle], early: 1, late: 1 },
  merciful: { players: [merciful], early: 0, late: 1 },
} satisfies Record<string, { players: (() => Tester)[]; early: number; late: number }>;
type Name = keyof typeof TRIES;
const NAMES = Object.keys(TRIES) as Name[];

/** The share of his tries that a clumsy player should win: in the first level with waves, and in the last. */
const WANTED = [0.85, 0.45] as const;
/** Whoever doesn't look wins no more than this share of his tries: in one level with waves, and in all of them. */
const BY_CHANCE = { one: 0.15, all: 0.05 } satisfies Record<string, Share>;
/** What is rare, and the level that is built for it: no later change of levels may take it away. */
const MEETS = [
  ['bricks set off a barrel', 17, 'brick'],
  ['a dart is sent back', 18, 'dart'],
  ['a rocket is caught', 20, 'rocket'],
] as const;
/**
 * Rockets come here first, from so far away that whoever doesn't see them has time to bring down the copter. So many
 * of the clumsy meet one at least, and so many at most are struck.
 */
const FIRST_ROCKET = { level: 14, met: 0.5, struck: 0.05 } satisfies Record<string, number>;
/** Copters hide behind crates here, and so many pulls open the way to them, but for a lucky few. */
const FORTS = { levels: [FIRST_ROCKET.level, 20], pulls: [2, 4], usual: 0.95 satisfies Share } as const;
/** So far off may one level be (chance decides much in 24 tries), and all of them together. */
const OFF = { one: 0.35, all: 0.1 };
/** Seconds that levels with waves should take on the whole, and how much shorter or longer one of them may be. */
const LASTS = {
  quick: { all: [10, 15], one: [9, 18] },
  calm: { all: [18, 28], one: [15, 32] },
} as const;
/** Seconds that somebody may wait for the next villain. */
const LONELY = 2.5;
/** A curious player taps somebody so many seconds after the start, and is watched for a while (seconds). */
const TAPS = { after: [0.4, 1, 2.5], magnetAfter: [0.2, 0.4, 0.7, 1.6], watched: 3 };
/** Seeds that lie close together begin with the same luck. */
const APART = 104_729;
/** A key is looked at so often, each time so many ticks later, and can be caught at so many of them. */
const KEY = { looks: 22, every: 30, open: 0.85 satisfies Share };
/** It is gone after so many ticks; half its width and length, and its height, in units. */
const TRUCK = { ticks: 200, wide: 1.05, long: 2.25, high: 2.7 };
/** What drives off when play begins. */
const LEAVES = ['body'];

const outcomes: Record<Name, Outcome[]>[] = [];
const isWon = ({ end }: Outcome) => end === 'won';
const wins = (level: number, player: Name) => outcomes[level]![player].filter(isWon).length;
/** The share of his tries that he wins, from a level on. */
function shareOf(player: Name, from: number, to = outcomes.length): number {
  const tries = outcomes.slice(from, to).flatMap((level) => level[player]);
  return tries.filter(isWon).length / tries.length;
}
/** Numbers of the levels, as players count them. */
const levelsWhere = (test: (level: number) => boolean) =>
  outcomes.flatMap((_, level) => (test(level) ? [level + 1] : []));
/** What a clumsy player should win there. */
function wanted(level: number): number {
  const [first, last] = WANTED;
  return first + ((last - first) * (level - BUSY)) / (outcomes.length - 1 - BUSY);
}

/** Each battle has its own number, and luck that nothing before it touches. */
const dealBattle = (number: number) => deal(1 + (SEED * 10_000 + number) * APART);

async function tryOut(level: number, name: Name): Promise<Outcome[]> {
  const { players, early, late } = TRIES[name];
  const tries: Outcome[] = [];
  for (let nth = 0; nth < (level < BUSY ? early : late); nth++) {
    dealBattle(level * 100 + nth);
    tries.push(await playLevel(level, players[nth % players.length]!()));
  }
  return tries;
}

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  // The game tells of each throw; only the curve is to be read.
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  setWatches();
  await openPlay();
  await bringModels();
  takeTallPhone();
  for (const level of LevelDataProxy.instance.dataList.keys()) {
    const tries = {} as Record<Name, Outcome[]>;
    for (const name of NAMES) tries[name] = await tryOut(level, name);
    outcomes[level] = tries;
    const notes = NAMES.map((name) => {
      const each = tries[name].map(({ end, seconds, lonely }) => `${end[0]}${seconds}/${lonely}`);
      return `${name} ${wins(level, name)}/${each.length} (${each.join(' ')})`;
    });
    console.info(`level ${level + 1}: ${notes.join(' · ')}`);
  }
});

it('no level is won by who only looks on, and no villain knocks out himself or others', () => {
  expect(levelsWhere((level) => wins(level, 'idle') > 0)).toEqual([]);
  expect(levelsWhere((level) => outcomes[level]!.idle[0]!.beaten > 0)).toEqual([]);
});

it('the levels that teach leave a learner a minute', () => {
  const isShort = (level: number) =>
    level <= LEARNER.level && outcomes[level]!.idle[0]!.seconds < LEARNER.seconds;
  expect(levelsWhere(isShort)).toEqual([]);
});

it('every level is won by a good player, nearly always', () => {
  expect(levelsWhere((level) => wins(level, 'good') < 2)).toEqual([]);
  expect(shareOf('good', 0)).toBeGreaterThan(0.9);
});

const isOff = (seconds: number, [least, most]: readonly [number, number]) =>
  seconds < least || seconds > most;

it.each(['quick', 'calm'] as const)('levels with waves are neither short nor long for a %s one', (player) => {
  const { all, one } = LASTS[player];
  const lasted = (level: number) => outcomes[level]![player].filter(isWon).map(({ seconds }) => seconds);
  expect(levelsWhere((level) => lasted(level).some((seconds) => isOff(seconds, one)))).toEqual([]);
  const each = outcomes.flatMap((_, level) => lasted(level));
  expect(isOff(each.reduce((sum, seconds) => sum + seconds, 0) / each.length, all)).toBe(false);
  expect(shareOf(player, BUSY)).toBeGreaterThan(0.8);
});

it('whoever has seen all levels finds the lessons of the first as full as the others', async () => {
  const slips: string[] = [];
  for (let row = 0; row < BUSY; row++)
    for (const [name, player] of Object.entries({ quick, calm })) {
      drawNext(row);
      dealBattle(row);
      const { end, seconds } = await playLevel(outcomes.length, player);
      if (end !== 'won' || isOff(seconds, LASTS[name as keyof typeof LASTS].one))
        slips.push(`${row + 1}: ${name} has ${end} in ${seconds} s`);
    }
  expect(slips).toEqual([]);
});

/** Behind the last level the game draws any: now it will be this. */
function drawNext(row: number): void {
  MainDataProxy.instance.data.level = outcomes.length;
  chance.next = () => (row + 0.5) / outcomes.length;
  MesManager.event(ESceneEvent.GetRandomLevel);
}

it.each(MEETS)('%s by somebody who takes his time, in most plays of level %i', (_, number, feat) => {
  const plays = outcomes[number - 1]!.calm.map(({ done }) => done[feat] > 0);
  expect(plays.filter(Boolean).length).toBeGreaterThan(plays.length / 2);
});

it('whoever is slow meets his first rocket where it hardly ever costs the level', () => {
  const { good, quick, calm, clumsy } = outcomes[FIRST_ROCKET.level - 1]!;
  const shareWith = (feat: 'fired' | 'struck') =>
    clumsy.filter(({ done }) => done[feat] > 0).length / clumsy.length;
  expect(shareWith('fired')).toBeGreaterThan(FIRST_ROCKET.met);
  expect(shareWith('struck')).toBeLessThan(FIRST_ROCKET.struck);
  expect([...good, ...quick, ...calm].filter(({ done }) => done.struck > 0)).toEqual([]);
});

it.each(FORTS.levels)('two to four pulls open the fort of level %i, whoever plays', (number) => {
  const { good, quick, calm, clumsy } = outcomes[number - 1]!;
  const pulls = [...good, ...quick, ...calm, ...clumsy].filter(isWon).map(({ done }) => done.pull);
  const [least, most] = FORTS.pulls;
  const usual = pulls.filter((each) => each >= least && each <= most);
  expect(usual.length / pulls.length).toBeGreaterThan(FORTS.usual);
});

it('nobody looks at an empty street for long, however good he is', () => {
  const waits = (level: number) => [...outcomes[level]!.good, ...outcomes[level]!.quick];
  expect(levelsWhere((level) => waits(level).some(({ lonely }) => lonely > LONELY))).toEqual([]);
});

it('the levels that teach are won by a child, too', () => {
  expect(levelsWhere((level) => level < EASY && wins(level, 'clumsy') < TRIES.clumsy.early)).toEqual([]);
});

it('then a child wins less and less, from nearly always to now and then', () => {
  const all = levelsWhere((level) => level >= BUSY).map((number) => number - 1);
  const share = (level: number) => shareOf('clumsy', level, level + 1);
  expect(
    all.filter((level) => Math.abs(share(level) - wanted(level)) > OFF.one).map((level) => level + 1),
  ).toEqual([]);
  expect(Math.abs(shareOf('clumsy', BUSY) - (WANTED[0] + WANTED[1]) / 2)).toBeLessThan(OFF.all);
  const middle = Math.floor((BUSY + outcomes.length) / 2);
  expect(shareOf('clumsy', BUSY, middle) - shareOf('clumsy', middle)).toBeGreaterThan(0.1);
});

it('whoever taps about without looking, or knows one gesture, hardly ever wins a level with waves', () => {
  const tries = TRIES.blind.late + TRIES.stubborn.late;
  const isEasy = (level: number) => wins(level, 'blind') + wins(level, 'stubborn') > BY_CHANCE.one * tries;
  expect(levelsWhere((level) => level >= BUSY && isEasy(level))).toEqual([]);
  for (const player of ['blind', 'stubborn'] as const)
    expect(shareOf(player, BUSY)).toBeLessThan(BY_CHANCE.all);
});

it('the magnet leaves nobody behind, and nobody stops in mid-air when one hook bites as the other flings', async () => {
  const slips: string[] = [];
  for (let level = BUSY; level < outcomes.length; level++) {
    dealBattle(level);
    const { end, stuck } = await playLevel(level, { ...quick, hasMagnet: true });
    if (end === 'bored' || stuck > 0) slips.push(`${level + 1}: ${end}, ${stuck} stuck`);
  }
  expect(slips).toEqual([]);
});

it.each([
  ['any hook', TAPS.after, false],
  ['the magnet', TAPS.magnetAfter, true],
])(
  'nobody loses a level with waves by his first tap with %s, whoever is tapped',
  async (_, times, hasMagnet) => {
    const losses: string[] = [];
    for (let level = BUSY; level < outcomes.length; level++) {
      await beginLevel(level);
      for (const villain of [...roster.enemies].keys())
        for (const after of times) {
          dealBattle(level * 100 + villain);
          const { end } = await playLevel(
            level,
            { ...curious(villain, after), hasMagnet },
            after + TAPS.watched,
          );
          if (end === 'lost') losses.push(`${level + 1}: villain ${villain + 1}, after ${after} s`);
        }
    }
    expect(losses).toEqual([]);
  },
);

it('a level comes to its end, though somebody leaves one villain alone for a minute', () => {
  expect(levelsWhere((level) => outcomes[level]!.merciful.some(({ end }) => end === 'bored'))).toEqual([]);
});

it('a key that flies by can be caught on nearly its whole way', async () => {
  const hidden: string[] = [];
  for (const level of outcomes.keys()) {
    await beginLevel(level);
    const ship = GlobalD3Environment.Scene3D.getObjectByName('Airship');
    if (!ship) continue;
    let open = 0;
    for (let look = 0; look < KEY.looks; look++) {
      clock.step(KEY.every);
      getScript(ship, Animator)!.pose();
      if (pick(middleOf(ship.getObjectByName('Key 1')!)).target?.owner === ship) open++;
    }
    if (open < KEY.open * KEY.looks) hidden.push(`${level + 1}: ${open} of ${KEY.looks}`);
  }
  expect(hidden).toEqual([]);
});

it('a truck that drives off runs into nobody', async () => {
  const hit: string[] = [];
  for (const level of outcomes.keys()) {
    await beginLevel(level);
    const truck = GlobalD3Environment.Scene3D.getObjectByName('truck');
    if (!truck) continue;
    for (let tick = 0; tick < TRUCK.ticks; tick++) {
      clock.step();
      getScript(truck, Animator)!.pose();
      const at = truck.getObjectByName('body')!.getWorldPosition(new Vector3());
      for (const { owner } of [...roster.enemies, ...roster.friends]) {
        const { x, y, z } = owner.getWorldPosition(new Vector3()).sub(at);
        if (Math.abs(x) < TRUCK.wide && Math.abs(y) < TRUCK.high && Math.abs(z) < TRUCK.long)
          hit.push(`${level + 1}: ${owner.name} after ${tick} ticks`);
      }
    }
  }
  expect(hit).toEqual([]);
});

it('of each villain in the picture, three quarters can be seen when a level begins', async () => {
  const hidden: string[] = [];
  for (const level of outcomes.keys()) {
    await beginLevel(level);
    for (const villain of roster.enemies)
      if (isInPicture(villain) && shareInSight(villain, LEAVES) < 0.7)
        hidden.push(`${level + 1}: ${villain.owner.name}`);
  }
  expect(hidden).toEqual([]);
});
