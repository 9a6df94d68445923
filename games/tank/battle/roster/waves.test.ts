/*
 * Plays short battles to check when waves join, what happens to those who die waiting, and who
 * meets the late ones. `play` must run first in a test: it sets the shared `open`, which `strike`
 * and `there` read and which is ended after each test.
 */
import type { Object3D } from 'three';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { addScript, isActive } from '../../../../engine/script/life.ts';
import { UserStore } from '../../save/UserStore.ts';
import { ENEMIES } from '../rules.ts';
import { placeOf } from '../space.ts';
import { openLevel, type TestLevel } from '../testing/level.ts';
import { begin, pass } from '../testing/marksman.ts';
import { node, tank } from '../testing/parts.ts';
import { Wave } from './Wave.ts';

let open: TestLevel;

beforeAll(() => loadBodies());
afterEach(() => {
  open.end();
  vi.restoreAllMocks();
  // This is stored data, not a mock, so restoring the mocks leaves it as the last test set it.
  UserStore.setUserData('activeLevel', 1);
});

/** A level with this many tanks; those of the waves are named by their numbers. */
function play(count: number, ...waves: { left: number; tanks: number[]; later?: boolean }[]): Object3D[] {
  const tanks = Array.from({ length: count }, (_, at) => tank(at, [at * 6 - 9, 0, 40]));
  const nodes = waves.map(({ left, tanks: numbers, later = false }) => {
    const made = node('wave');
    addScript(made, Wave, { left, later, units: numbers.map((number) => tanks[number]!.name) });
    return made;
  });
  open = openLevel(...tanks, node('waves', [0, 0, 0], ...nodes));
  begin(open.level);
  return tanks;
}

const strike = (unit: Object3D) =>
  open.level.attackEnemy(
    unit,
    ENEMIES.tank.health,
    open.level.playerControl,
    placeOf(open.level.playerControl),
  );
/**
 * Those who wait are in `npcs` too, but not active, so both are asked.
 */
const there = (tanks: Object3D[]) => tanks.map((unit) => open.level.npcs.includes(unit) && isActive(unit));

it('a wave comes when few enough are left and the gun is loaded, the next when nobody is', () => {
  const tanks = play(4, { left: 1, tanks: [2] }, { left: 0, tanks: [3] });
  const { level, screens } = open;
  expect([there(tanks), screens.gameUI.counter]).toEqual([[true, true, false, false], '4/4']);
  strike(tanks[0]!);
  pass(1);
  // One tank is left, enough for `left: 1`, yet the wave holds off until the reload below.
  expect(there(tanks)).toEqual([false, true, false, false]);
  level.player!.ziDanNum = 0;
  level.player!.tankReload();
  pass(0.1);
  expect(there(tanks)).toEqual([false, true, true, false]);
  pass(2);
  for (const unit of tanks.slice(1, 3)) strike(unit);
  pass(0.1);
  expect(there(tanks)).toEqual([false, false, false, true]);
});

it('whoever dies while he waits never comes, and nobody waits for him', () => {
  const tanks = play(3, { left: 1, tanks: [1] }, { left: 0, tanks: [2] });
  // Tank 1 is still waiting. With tank 0 gone too, the first wave has nobody to bring, and tank 2
  // comes at once.
  strike(tanks[1]!);
  strike(tanks[0]!);
  pass(0.1);
  expect(there(tanks)).toEqual([false, false, true]);
  strike(tanks[2]!);
  pass(4);
  expect(open.screens.opened).toEqual(['Box']);
});

it.each([
  ['who sees the level for the first time', 10, '2/2'],
  ['who has seen all', 11, '3/3'],
])('some come only late: %s', (_, activeLevel, counter) => {
  vi.spyOn(UserStore, 'levelMax', 'get').mockReturnValue(10);
  // Set before `play`, since the roster is filled and counted as the level starts. Level 10 is not
  // above 10, so the late tank is left out; 11 is.
  UserStore.setUserData('activeLevel', activeLevel);
  play(3, { left: 1, tanks: [1], later: true });
  expect(open.screens.gameUI.counter).toBe(counter);
});
