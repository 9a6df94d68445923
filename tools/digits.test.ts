import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { oddOnes } from '../common/testing/oddOnes.ts';
import * as dressup from '../games/dressup/save/pay.ts';
import { ModelData } from '../games/dressup/tables/ModelData.ts';
import * as salon from '../games/nailsalon/tables/pay.ts';
import { gloves, hooks, watches } from '../games/rope/art/tables/goods.ts';
import {
  BLAST,
  BULLET,
  HOOK,
  LEARNER,
  MISSILE,
  THROW,
  VILLAIN,
  WALKER,
  WEIGHT_FALLS,
} from '../games/rope/play/rules.ts';
import * as rope from '../games/rope/tables/pay.ts';
import { SHOP } from '../games/runner/art/tables/shop.ts';
import * as runner from '../games/runner/race/pay.ts';
import { FAST, PACES, SPEED, SPEED_UP_PROP } from '../games/runner/runner/speeds.ts';
import { ENEMIES, GUNS, PLAYER, SHELL } from '../games/tank/battle/rules.ts';
import { SPEED as HOTEL_SPEED } from '../games/tank/hotel/rules.ts';
import { CAR_PARK, PARKING_MEN, STAY, WAITERS, WINGS } from '../games/tank/hotel/tables/prices.ts';
import * as tank from '../games/tank/save/pay.ts';
import { filesBelow } from './art/build/paths.ts';

const { Player1: _own, ...tanks } = tank.TANK_PRICES;
/** Gold by the day of signing in. Some days give a thing instead. */
const byDay = (gifts: readonly (number | string)[]) =>
  Object.fromEntries(gifts.map((gold, at) => [`day ${at + 1}`, Number(gold)]).filter(([, gold]) => gold));
/** Numbers from 1 on, by what is counted. */
const counted = (what: string, numbers: readonly number[]) =>
  Object.fromEntries(numbers.map((number, at) => [`${what} ${at + 1}`, number]));
/** One of the numbers that all rows of a table have. */
const column = <Key extends string>(rows: Readonly<Record<string, Record<Key, number>>>, key: Key) =>
  Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, row[key]]));

/** The hotel's prices by wing. The first things in its first wing are all but gifts. */
const hotelPrices = WINGS.flatMap(
  ({ wing, rooms, toilet, post, cleaners, postLevels, toLevel2, toLevel3 }, at) => {
    const first = [wing, ...rooms, toilet, post, ...cleaners];
    return Object.entries({ ...(at > 0 && { first, postLevels }), toLevel2, toLevel3 }).map(
      ([name, prices]): [string, Record<string, number>, number] => [
        `prices of the hotel, "${name}" of wing ${at + 1},`,
        counted('price', prices),
        4,
      ],
    );
  },
);

const hotelMen = counted('price', [CAR_PARK, ...PARKING_MEN, ...WAITERS.slice(1)]);

/** A later cup is worth more, and a better place brings it nearer: by their numbers they are much the same. */
const cups = counted(
  'prize',
  runner.DAILY_PRIZES.map(({ nth, gold }) => gold / nth),
);
const cupPercents = counted(
  'percent',
  runner.DAILY_PRIZES.map(({ percent }) => percent),
);
const cupSteps = counted(
  'step',
  [1, 2, 3].flatMap((place) => runner.dailyHundredthsFor(place).map((step) => step * place)),
);

/** Prices that stand alone in their game, in wins: these are worth about the same everywhere. */
const inWins = {
  'GOLD_FOR_DAILY in runner/race/pay.ts': runner.GOLD_FOR_DAILY / runner.GOLD_FOR_WIN,
  'the last hook in rope/art/tables/goods.ts': hooks.at(-1)!.price / rope.WIN_COINS,
  'Player2 in tank/save/pay.ts': tank.TANK_PRICES.Player2 / tank.WIN_GOLD,
  'ITEM_PRICE in dressup/save/pay.ts': dressup.ITEM_PRICE / (3 * dressup.POINT_GOLD),
  'CLASS_PRICE in nailsalon/tables/pay.ts': salon.CLASS_PRICE / salon.ALL_WISHES,
};

/** What players get beside their wins, in wins of their game. */
const gifts = {
  'SHARE_GOLD of the runner': runner.SHARE_GOLD / runner.GOLD_FOR_WIN,
  'DESKTOP_GOLD of the runner': runner.DESKTOP_GOLD / runner.GOLD_FOR_WIN,
  'SIDE_BAR_GOLD of the runner': runner.SIDE_BAR_GOLD / runner.GOLD_FOR_WIN,
  'VIDEO_WIN_COINS of the rope game': rope.VIDEO_WIN_COINS / rope.WIN_COINS,
  'SIDE_BAR_COINS of the rope game': rope.SIDE_BAR_COINS / rope.WIN_COINS,
  ...counted(
    'chest of the rope game',
    rope.CHEST_COINS.map((coins) => coins / rope.WIN_COINS),
  ),
  ...counted(
    'best chest of the tank game',
    tank.CHESTS.best.map((gold) => gold / tank.WIN_GOLD),
  ),
  'TRIAL_COINS of the nail salon': salon.TRIAL_COINS / salon.ALL_WISHES,
};
const videoTimes = {
  'VIDEO_TIMES of the runner': runner.VIDEO_TIMES,
  'SIDE_BAR_VIDEO_TIMES of the rope game': rope.SIDE_BAR_VIDEO_TIMES,
  'SIGN_VIDEO_RATE of the dress-up game': dressup.SIGN_VIDEO_RATE,
  'VIDEO_RATE of the nail salon': salon.VIDEO_RATE,
};
/** Levels after which something new comes. */
const firstLevels = {
  'DAILY_FROM_LEVEL of the runner': runner.DAILY_FROM_LEVEL,
  'LEARNER.level of the rope game': LEARNER.level,
  'MYSTERY_LEVELS of the dress-up game': dressup.MYSTERY_LEVELS,
};

const { tank: enemyTank, infantry, car, ...flyers } = ENEMIES;
/** Units that enemies of the tank game go in a second; they count in ticks of 12.5 ms, cars in steps of the physics. */
const flying = Object.fromEntries(Object.entries(flyers).map(([name, { speed }]) => [name, speed * 80]));
/** Who walks or crawls does so at about the same speed in all games. */
const onFoot = {
  'tank of the tank game': enemyTank.speed * 80,
  'infantry of the tank game': infantry.speed * 80,
  'WALKER of the rope game': WALKER.speed,
  'forward in runner/speeds.ts': PACES.forward * 60,
};
/** Milliseconds that a shot takes, beside others of its game. */
const cast = {
  'HOOK.missed at its speed': (1000 * HOOK.missed) / HOOK.speed,
  'HOOK.bitesMs': HOOK.bitesMs,
  'HOOK.trailsMs': HOOK.trailsMs,
  'BLAST.rollsMs': BLAST.rollsMs,
};
const shell = {
  'SHELL.range at its speed': (12.5 * SHELL.range) / SHELL.speed,
  'PLAYER.reloadMs': PLAYER.reloadMs,
  'PLAYER.restMs': PLAYER.restMs,
};
/** All that flies or falls in the rope game. */
const ropeFlights = {
  'THROW.hop': THROW.hop,
  'THROW.hopSideways': THROW.hopSideways,
  'VILLAIN.thumps': VILLAIN.thumps,
  'VILLAIN.knocks': VILLAIN.knocks,
  'VILLAIN.hops': VILLAIN.hops,
  WEIGHT_FALLS,
  BULLET: BULLET.speed,
  MISSILE: MISSILE.speed,
};

/** What beginners buy. Of the rope game's lists they own the first. */
const firstGoods = {
  ...Object.fromEntries(
    Object.entries(SHOP).map(([goods, rows]) => [`${goods} of the runner`, rows[0]!.UseVar]),
  ),
  'gloves of the rope game': gloves[1]!.price,
  'watches of the rope game': watches[1]!.price,
  'hooks of the rope game': hooks[1]!.price,
};
/** What a shop sells for gold. What costs nothing is the player's from the beginning. */
const sold = (prices: readonly number[]) => counted('price', prices.filter(Boolean));
const runnerShop = Object.entries(SHOP).map(([goods, rows]): [string, Record<string, number>, number] => [
  `${goods} in the runner's shop`,
  sold(rows.map(({ unlockShopType, UseVar }) => (unlockShopType === '0' ? UseVar : 0))),
  6,
]);

it.each([
  ['prizes of the runner', counted('place', [1, 2, 3, 4, 5, 6].map(runner.goldFor)), 4],
  ['DAILY_PRIZES of the runner, each by its number,', cups, 3],
  ['percents of the daily cups', cupPercents, 3],
  ['steps to the daily cups, each by its place,', cupSteps, 2.5],
  ['nights in the hotel', counted('room of level', STAY), 4],
  ['speeds in the hotel', HOTEL_SPEED, 4],
  ...hotelPrices,
  ['prices of the hotel, CAR_PARK, PARKING_MEN and WAITERS,', hotelMen, 4],
  ['prices, counted in wins,', inWins, 4],
  ['gifts, counted in wins,', gifts, 3],
  ['what a video multiplies', videoTimes, 3],
  ['levels after which something new comes', firstLevels, 3],
  ['the first goods', firstGoods, 4],
  ...runnerShop,
  ['gloves of the rope game', sold(gloves.map(({ price }) => price)), 4],
  ['watches of the rope game', sold(watches.map(({ price }) => price)), 4],
  ['hooks of the rope game', sold(hooks.map(({ price }) => price)), 4],
  ['gifts of the tank game', byDay(tank.DAY_GOLD), 4],
  ['gifts of the dress-up game', byDay(dressup.adwards), 4],
  ['gifts of the nail salon', byDay(salon.adwards), 5],
  ['tanks', tanks, 4],
  ['shots of tanks', column(GUNS, 'power'), 4],
  ['shots of enemies', column(ENEMIES, 'damage'), 4],
  ['who walks, in units a second,', onFoot, 4],
  ['who drives or flies, in units a second,', { car: car.speed * 60, ...flying }, 4],
  ['casts in rope/play/rules.ts', cast, 4],
  ['shells in tank/battle/rules.ts', shell, 4],
  ['flights in rope/play/rules.ts', ropeFlights, 4],
  ['paces of runners', PACES, 4],
  ['leaps and falls in runner/speeds.ts', { jump: SPEED.jump, fall: SPEED.fall, gravity: SPEED.gravity }, 3],
  ['garments', Object.fromEntries([1, 4, 7].map((id) => [`garment ${id}`, dressup.garmentPrice(id)])), 4],
  ...(['top', 'width', 'heigth'] as const).map((size): [string, Record<string, number>, number] => [
    `garments, by their "${size}",`,
    counted(
      'garment',
      ModelData.map((garment) => garment[size]),
    ),
    4,
  ]),
])('%s have no slipped digit', (_, numbers, times) => {
  expect(oddOnes(numbers, times)).toEqual([]);
});

it('no runner needs more of a boost than there is', () => {
  const boosts = Object.entries({ ...FAST, 'speed-up prop': SPEED_UP_PROP.boost });
  expect(boosts.filter(([, boost]) => boost > SPEED.mostBoost)).toEqual([]);
});

/** Where the numbers that shape play stand. The compiler looks after shares, which have a type of their own. */
const RULES = /\/(rules|speeds|camera\/views)\.ts$|^games\/nailsalon\/steps\//;
/** The last word of a number's name says what it is. In play it is hardly less or more than this. */
const UNITS: Record<string, [least: number, most: number]> = {
  ms: [20, 5000],
  ticks: [10, 600],
  seconds: [0.1, 60],
  minutes: [1, 10],
  degrees: [1, 180],
};

it('times and angles in the rules of games are neither too small nor too large for their unit', () => {
  const measures = filesBelow('games')
    .filter((file) => RULES.test(file))
    .flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/\b(\w+)(?:: \w+)? ?[:=] (-?[\d_.]+)/g)].map(
        ([, name, digits]) => ({
          file,
          name: name!,
          unit: name!
            .split(/_|(?=[A-Z][a-z])/)
            .at(-1)!
            .toLowerCase(),
          value: Number(digits!.replaceAll('_', '')),
        }),
      ),
    )
    .filter(({ unit }) => unit in UNITS);
  expect(measures.length).toBeGreaterThan(50);
  const odd = measures.filter(({ unit, value }) => value < UNITS[unit]![0] || value > UNITS[unit]![1]);
  expect(odd.map(({ file, name, value, unit }) => `${file}: ${name} is ${value} ${unit}`)).toEqual([]);
});

it('no sound is made too loud or too soft to be heard', () => {
  const sounds = filesBelow('games')
    .filter((file) => file.endsWith('/art/sound/recipes.ts'))
    .flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/(\w+)(?:: \[[\w.]+,|:| =) (-[\d.]+)/g)]
        .filter(([, name]) => !/quality|kbit/i.test(name!))
        .map(([, name, lufs]) => ({ file, name, lufs: Number(lufs) })),
    );
  expect(sounds.length).toBeGreaterThan(60);
  const odd = sounds.filter(({ lufs }) => lufs < -35 || lufs > -10);
  expect(odd.map(({ file, name, lufs }) => `${file}: ${name} has ${lufs} LUFS`)).toEqual([]);
});

it('waits in ticks are short outside the rules of games: longer ones shape play, and stand there', () => {
  const waits = filesBelow('games')
    .filter((file) => /^(?!.*\/(art|testing)\/).*(?<!\.test)\.ts$/.test(file) && !RULES.test(file))
    .flatMap((file) =>
      [
        ...readFileSync(file, 'utf8').matchAll(
          /\/\*\*(?:(?!\*\/).)*\bticks\b(?:(?!\*\/).)*\*\/\s+(?:export )?const (\w+) = (\d+);/gis,
        ),
      ].map(([, name, ticks]) => ({ file, name, ticks: Number(ticks) })),
    );
  expect(waits.length).toBeGreaterThan(15);
  const odd = waits.filter(({ ticks }) => ticks < 2 || ticks > 400);
  expect(odd.map(({ file, name, ticks }) => `${file}: ${name} is ${ticks} ticks`)).toEqual([]);
});
