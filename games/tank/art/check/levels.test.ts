import { MathUtils, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { numbers } from '../../../../engine/random.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { deal } from '../../../../engine/testing/chance.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { EnemyCarSquad } from '../../battle/enemies/EnemyCarSquad.ts';
import { PLAYER, SHELL } from '../../battle/rules.ts';
import { allLevels, openRealLevel } from '../../battle/testing/realLevel.ts';
import { UserStore } from '../../save/UserStore.ts';
import { type Fight, fight, TURNS } from './fight.ts';
import type { Happening } from './Happenings.ts';
import { MARKSMEN } from './marksmen.ts';
import '../../../../engine/testing/longPlay.ts';

/** The scope comes nearer by so much. */
const NEAREST = 15;
let levels: number[];

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  levels = await allLevels();
});

/** From here on levels come in waves; the first two teach. */
const FIRST_WITH_WAVES = 3;
/** So many let a newcomer learn. */
const FIRST = 5;
/** The last with which a player grows; from here on they are as hard as they get. */
const HARD = 8;
/** How often a level is played to see what is met there. */
const PLAYS = 7;

/** Any other number deals all battles anew: the bounds hold with each that was tried. */
const LUCK = 7919;

/** Chance falls the same way each time that a level is played for the first time, for the second, and so on. */
const dealBattle = (level: number, time = 0) => deal((level + time * 100) * LUCK);

/** Lets somebody play levels, each so often. */
async function playAll(
  name: keyof typeof MARKSMEN,
  from: number,
  times: number,
  to = levels.length,
): Promise<Fight[][]> {
  const all: Fight[][] = [];
  for (const level of levels.slice(from - 1, to)) {
    const fights: Fight[] = [];
    for (let time = 0; time < times; time++) {
      dealBattle(level, time);
      fights.push(await fight(level, MARKSMEN[name]));
    }
    all.push(fights);
  }
  console.log(
    name,
    all.map((fights, at) => `${from + at}: ${fights.map(describeFight).join('; ')}`).join('\n'),
  );
  return all;
}

const describeFight = ({ won, shoots, shots, health, left }: Fight) =>
  `${won ? 'won' : `lost to ${left}`} in ${shoots.toFixed()} s with ${shots} shots, health ${health.toFixed()}`;

const mean = (fights: Fight[], of: (fight: Fight) => number) =>
  fights.reduce((sum, fight) => sum + of(fight), 0) / fights.length;
const wins = (fights: Fight[]) => mean(fights, ({ won }) => Number(won));
/** Levels, by their numbers, of whose fights this is not true. */
const faulty = (from: number, all: Fight[][], isRight: (fights: Fight[]) => boolean) =>
  all.flatMap((fights, at) => (isRight(fights) ? [] : [from + at]));

// What players are to feel stands behind each bound. Whoever changes a level deals its battles anew: the bounds leave
// room for what luck does in so few.

it('a battle goes the same way however many sparks fly and nodes its models have', async () => {
  const fights: Fight[] = [];
  for (const sparks of [1, 2]) {
    dealBattle(HARD);
    Math.random = numbers(sparks);
    fights.push(await fight(HARD, MARKSMEN.clumsy));
  }
  expect(fights[1]).toEqual(fights[0]);
});

it('a good marksman wins every level with the first tank, and is in danger all the same', async () => {
  const all = await playAll('good', 1, 3);
  expect(all.length).toBeGreaterThanOrEqual(10);
  expect(faulty(1, all, (fights) => wins(fights) === 1)).toEqual([]);
  // Whoever is fast has somebody to aim at, too.
  expect(faulty(1, all, (fights) => fights.every(({ alone }) => alone < 4))).toEqual([]);
  const late = all.slice(FIRST_WITH_WAVES - 1);
  // 15 to 20 s.
  const isLongEnough = (fights: Fight[]) => Math.abs(mean(fights, ({ shoots }) => shoots) - 17.5) < 6;
  expect(faulty(FIRST_WITH_WAVES, late, isLongEnough)).toEqual([]);
  // 150 to 360 of 500, from level to level.
  const health = mean(late.flat(), (fight) => fight.health);
  expect(health).toBeGreaterThan(200);
  expect(health).toBeLessThan(390);
});

it('whoever stays in his cover while squads fire keeps most of his health', async () => {
  const all = await playAll('careful', FIRST_WITH_WAVES, 2);
  // 430, and 350 to 400 where it is least.
  expect(faulty(FIRST_WITH_WAVES, all, (fights) => mean(fights, ({ health }) => health) > 340)).toEqual([]);
});

it('a clumsy one wins most battles, the late ones with a third of his health', async () => {
  const all = await playAll('clumsy', FIRST_WITH_WAVES, 12);
  const late = all.splice(HARD - FIRST_WITH_WAVES).flat();
  // 95 of 100, early as late.
  expect(wins(all.flat())).toBeGreaterThan(0.85);
  expect(wins(late)).toBeGreaterThan(0.75);
  // 145 to 185 of 500. Losses are too rare to be counted on: in so few battles there may be none.
  expect(mean(late, ({ health }) => health)).toBeLessThan(220);
});

/** What only some levels have: where players meet it, and who of them does so in most plays. */
const MET: [what: Happening, level: number, who: keyof typeof MARKSMEN][] = [
  ['a soldier goes about', 8, 'slow'],
  ['somebody fires who has blown his door open', 4, 'slow'],
  ['a drone fires', 4, 'clumsy'],
  ['a car leans on a slope', 9, 'clumsy'],
  ['a rock stops a shell', 9, 'slow'],
  ['a rocket tank fires all its rockets', 7, 'slow'],
  ['a rocket tank fires all its rockets', 10, 'good'],
];

it.each(MET)('in most plays %s (level %i, %s)', async (what, level, who) => {
  let met = 0;
  for (let time = 0; time < PLAYS; time++) {
    dealBattle(level, time);
    const { happened } = await fight(level, MARKSMEN[who]);
    met += Number(happened.has(what));
  }
  expect(met / PLAYS).toBeGreaterThan(0.5);
});

it('a clumsy one who is told how to take cover wins nearly all battles, with more than half of his health', async () => {
  const all = (await playAll('told', FIRST_WITH_WAVES, 3)).flat();
  // 98 of 100, with 310; who isn't told has 120.
  expect(wins(all)).toBeGreaterThan(0.85);
  expect(mean(all, ({ health }) => health)).toBeGreaterThan(240);
});

it('a slow newcomer wins the first battles, and has some health left', async () => {
  const first = await playAll('slow', 1, 6, FIRST);
  // 97 of 100 at least, with 450 in the first and 75 to 160 from the third on.
  expect(wins(first.flat())).toBeGreaterThan(0.9);
  expect(faulty(1, first, (fights) => mean(fights, ({ health }) => health) > 60)).toEqual([]);
});

it('a slow one wins two of three late battles', async () => {
  const late = await playAll('slow', HARD, 12);
  // 55 to 75 of 100.
  expect(wins(late.flat())).toBeGreaterThan(0.45);
  expect(faulty(HARD, late, (fights) => wins(fights) > 0)).toEqual([]);
});

it('who fires at random wins none but perhaps the first two', async () => {
  const all = await playAll('random', FIRST_WITH_WAVES, 1);
  expect(wins(all.flat())).toBe(0);
});

it('whoever lets go with the crosshair on an enemy hits him, in the air as on the ground', async () => {
  const shots = (await playAll('plain', 1, 4)).flat().flatMap(({ shotsAt }) => shotsAt);
  const hitsOf = (some: typeof shots) => some.filter(({ hits }) => hits).length / some.length;
  const flying = shots.filter(({ kind }) => kind === 'airnpc');
  const arrived = flying.filter(({ isEntering }) => !isEntering);
  const others = shots.filter(({ kind }) => kind !== 'airnpc');
  console.log(
    `${hitsOf(arrived)} of ${arrived.length} in the air, ${hitsOf(flying)} of ${flying.length} with those who come in, ${hitsOf(others)} of ${others.length} others`,
  );
  // 98 and 95 of 100.
  expect(hitsOf(arrived)).toBeGreaterThan(0.9);
  // Whoever still flies in from the side is often missed: how many are shot at then is up to chance. 89 with them.
  expect(hitsOf(flying)).toBeGreaterThan(0.8);
  expect(hitsOf(others)).toBeGreaterThan(0.9);
});

it('nobody is hit by what he has not seen', async () => {
  const all = [...(await playAll('good', 1, 2)), ...(await playAll('clumsy', 1, 4))].flat();
  const lost = mean(all, ({ health }) => PLAYER.health - health);
  expect(mean(all, ({ unseen }) => unseen) / lost).toBeLessThan(0.03);
});

it('whoever is left alone for a minute can still be hit', async () => {
  const faults: string[] = [];
  for (const number of levels) {
    dealBattle(number);
    UserStore.setUserData('activeLevel', UserStore.levelMax + 1);
    const { level, end } = await openRealLevel(number);
    level.gameStart();
    level.kaishiyouxi = true;
    for (const unit of level.npcs) setActive(unit, true);
    clock.step(60 * 60);
    const eye = level.scene.mainCameraTranslate.getWorldPosition(new Vector3());
    for (const enemy of level.npcs) {
      if (getScript(enemy, EnemyCarSquad)?.tingzhi === false)
        faults.push(`level ${number}: something is in the way of ${enemy.name}`);
      const way = enemy.getWorldPosition(new Vector3()).sub(eye);
      const aside = MathUtils.radToDeg(Math.atan2(way.x, way.z));
      if (Math.abs(aside) > TURNS || way.z < NEAREST || way.z > SHELL.range)
        faults.push(`level ${number}: ${enemy.name} is ${way.z.toFixed()} away, ${aside.toFixed()}° aside`);
    }
    end();
  }
  expect(faults).toEqual([]);
});

it('who leaves somebody alone for a minute has others to fight meanwhile, and wins', async () => {
  const all = await playAll('odd', 1, 1);
  expect(faulty(1, all, ([fight]) => fight!.won && fight!.alone < 4)).toEqual([]);
});

it('who does nothing neither wins nor loses', async () => {
  for (const level of levels)
    expect(await fight(level, undefined, { longest: 30 }), `level ${level}`).toMatchObject({
      won: false,
      health: PLAYER.health,
      shots: 0,
    });
});
