import { MathUtils, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { getScript } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { EnemyCarSquad } from '../../battle/enemies/EnemyCarSquad.ts';
import { SHELL } from '../../battle/rules.ts';
import { allLevels, openRealLevel } from '../../battle/testing/realLevel.ts';
import { type Fight, fight, TURNS } from './fight.ts';
import { MARKSMEN } from './marksmen.ts';

/** The scope comes nearer by so much. */
const NEAREST = 15;
let levels: number[];

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  levels = await allLevels();
});

/** Chance that falls the same way each time. A spy would remember every call. */
function deal(seed: number): void {
  let state = seed * 7919 + 1;
  Math.random = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** Lets somebody play all levels. Chance falls the same way each time. */
async function playAll(name: keyof typeof MARKSMEN): Promise<Fight[]> {
  const fights: Fight[] = [];
  for (const level of levels) {
    deal(level);
    fights.push(await fight(level, MARKSMEN[name]));
  }
  console.log(name, fights.map(describeFight).join('\n'));
  return fights;
}

const describeFight = ({ won, seconds, shots, health, left, alone }: Fight, at: number) =>
  `${at + 1}: ${won ? 'won ' : 'lost'} in ${seconds} s with ${shots} shots, health ${health}, ${left} left, ${alone.toFixed(1)} s alone`;

it('a good marksman wins every level with the first tank', async () => {
  const fights = await playAll('good');
  expect(fights.length).toBeGreaterThanOrEqual(10);
  expect(fights.filter(({ won }) => !won)).toEqual([]);
  // After the first, a battle is longer than the screens behind it.
  const lengths = fights.slice(1).map(({ seconds }) => seconds);
  expect(lengths.filter((seconds) => seconds < 14 || seconds > 25)).toEqual([]);
  // Whoever is fast has somebody to aim at all the same.
  expect(fights.filter(({ alone }) => alone > 4)).toEqual([]);
});

it('a slow one finds it close from the sixth on', async () => {
  const fights = await playAll('slow');
  const health = (some: Fight[]) => some.reduce((sum, fight) => sum + fight.health, 0) / some.length;
  expect(health(fights.slice(0, 5))).toBeGreaterThan(330);
  expect(health(fights.slice(5))).toBeLessThan(280);
  expect(fights.filter(({ won }) => !won).length).toBeLessThan(3);
});

it('who fires at random wins none but perhaps the first', async () => {
  const fights = await playAll('random');
  expect(fights.slice(1).filter(({ won }) => won)).toEqual([]);
});

it('whoever is left alone for a minute can still be hit', async () => {
  const faults: string[] = [];
  for (const number of levels) {
    deal(number);
    const { level, end } = await openRealLevel(number);
    level.gameStart();
    level.kaishiyouxi = true;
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

it('who does nothing neither wins nor loses', async () => {
  expect(await fight(1)).toMatchObject({ won: false, health: 500, shots: 0 });
});
