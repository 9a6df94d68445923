import { beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { LevelController } from '../../course/LevelController.ts';
import { classicCourses, courseAt } from '../../course/rows.ts';
import { isFirstOnShore } from '../../course/shores.ts';
import { takePieces } from '../../course/templates.ts';
import { GameController } from '../../race/GameController.ts';
import { AnimType } from '../../runner/AnimType.ts';
import { modelFile } from '../../runner/files.ts';
import { SPEED } from '../../runner/speeds.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { openGame } from '../../testing/game.ts';
import { RIBBONS_HIGH } from '../course/parts/ribbons.ts';
import { FLOOR, LENGTH } from '../course/sizes.ts';
import { type Driver, idle, makeDriver, makeSwinger } from './drivers.ts';
import { type Company, type Run, runCourse } from './run.ts';
import '../../../../engine/testing/longPlay.ts';

beforeAll(async () => {
  await openGame();
  const pieces = [...new Set(GameData.LevelDataList.flatMap((_, row) => courseAt(row).pieces))];
  await loader.need(pieces.map(modelFile));
  takePieces(pieces);
});

const rows = () => GameData.LevelDataList.map((_, row) => row);

interface Race extends Company {
  /** How high the player came in. */
  high: number;
  /** Rivals fell into the sea. */
  fallen: boolean;
}

/** Lets a kind of player race on courses, and answers what came of it. */
function raceAll(makePlayer: () => Driver, courses = rows()): Race[] {
  return courses.map((row) => {
    let drive: Driver | undefined;
    const steer: Driver = (player) => {
      // What helps stands there once the course is built.
      drive ??= makePlayer();
      return drive(player);
    };
    const { company, runs } = runCourse(row, { steer, short: true });
    return { ...company, high: runs[0]!.high, fallen: runs.slice(1).some(({ falls }) => falls.length > 0) };
  });
}

const wins = (races: Company[]) => races.filter(({ place }) => place === 1).length / races.length;
const mean = (races: Company[], what: 'alone' | 'ghosts') =>
  races.reduce((sum, race) => sum + race[what], 0) / races.length;

/** The courses on which he won, and yet flew over the ribbons of the finish; and those that he saw from below. */
const spoilt = (races: Race[]) => ({
  flown: races.flatMap(({ place, high }, row) => (place === 1 && high > RIBBONS_HIGH ? row + 1 : [])),
  fromBelow: races.flatMap(({ under }, row) => (under > 0 ? row + 1 : [])),
});
const NOTHING = { flown: [], fromBelow: [] };

/** Beams leave a gap on the right: rivals who run there get wet once. */
const hasGap = (row: number) => courseAt(row).pieces.includes('StageBeams');

it('nobody falls or gets stuck who never steers and has no boost', () => {
  const isFaulty = (row: number) => {
    const isFault = ({ time, falls }: Run, nth: number) =>
      !time || falls.length > (nth > 0 && hasGap(row) ? 1 : 0);
    return runCourse(row, { plain: true }).runs.some(isFault);
  };
  expect(rows().filter(isFaulty)).toEqual([]);
});

it('courses on which a new shore rises begin with a flat piece, which hides nothing of it', () => {
  const flat = ['StageStroll', 'StageWeave', 'StageHops', 'StageFlips', 'StageLilies'];
  const rises = rows().slice(1, classicCourses()).filter(isFirstOnShore);
  expect(rises.filter((row) => !flat.includes(courseAt(row).pieces[0]!)).map((row) => row + 1)).toEqual([]);
});

it('no two classic races in a row end with the same piece', () => {
  const ends = rows()
    .slice(0, classicCourses())
    .map((row) => courseAt(row).pieces.at(-1));
  expect(ends.flatMap((piece, row) => (piece === ends[row - 1] ? [row + 1] : []))).toEqual([]);
});

it('nobody sinks into a gap between stairs, however fast he comes', () => {
  const row = rows().find((each) => courseAt(each).pieces[1] === 'StageStairs')!;
  LevelController.instance.loadLevel(GameData.LevelDataList[row]!);
  clock.step(120);
  GameController.instance.startPlayerGame();
  const { player } = Global;
  const faults: string[] = [];
  const [step, edge] = [0.45, 6];
  for (const [nth, from] of [2.2, 5.4, 8.6].entries())
    for (let boost = 0; boost < SPEED.mostBoost; boost += 0.01)
      for (let phase = 0; phase < 1; phase += 0.125) {
        player.moves.reset();
        player.walker.halt();
        player.play(AnimType.run);
        player.owner.position.set(0, edge + nth * step, LENGTH + from + phase * (SPEED.forward + boost));
        let lowest = Number.POSITIVE_INFINITY;
        for (let tick = 0; tick < 70; tick++) {
          player.m_speedWAdd = boost;
          clock.step();
          lowest = Math.min(lowest, player.owner.position.y);
        }
        if (lowest < edge - step) faults.push(`stair ${nth}, boost ${boost}, phase ${phase}`);
      }
  expect(faults).toEqual([]);
});

it('a pad that nobody can run past throws no one for long, however fast he comes', () => {
  const flights = ['StageBounce', 'StageTower'].map((piece) => {
    const row = rows().find((each) => courseAt(each).pieces[1] === piece)!;
    LevelController.instance.loadLevel(GameData.LevelDataList[row]!);
    clock.step(120);
    GameController.instance.startPlayerGame();
    const { player } = Global;
    player.moves.reset();
    player.walker.halt();
    player.play(AnimType.run);
    player.owner.position.set(0, FLOOR, LENGTH + 2);
    let [highest, ticks] = [0, 0];
    for (let tick = 0; tick < 600 && !(highest > FLOOR + 2 && player.walker.grounded); tick++) {
      player.m_speedWAdd = SPEED.mostBoost;
      clock.step();
      highest = Math.max(highest, player.owner.position.y);
      if (!player.walker.grounded) ticks++;
    }
    expect(highest).toBeGreaterThan(FLOOR + 2);
    return ticks / 60;
  });
  // Seconds in which there is nothing to steer for.
  expect(Math.max(...flights)).toBeLessThan(3.6);
});

describe('the races', () => {
  it('are lost by who never steers', () => {
    const races = raceAll(() => idle);
    expect(wins(races)).toBe(0);
    expect(spoilt(races)).toEqual(NOTHING);
  });

  it('can all be won by who takes all that helps, and he is seldom alone', () => {
    const races = raceAll(() => makeDriver());
    expect(races.flatMap(({ place }, row) => (place === 1 ? [] : row))).toEqual([]);
    expect(spoilt(races)).toEqual(NOTHING);
    expect(races.filter((race) => race.alone > 0.25).length).toBeLessThan(5);
    // Also those who come again have firm ground below them.
    expect(races.flatMap(({ fallen }, row) => (fallen && !hasGap(row) ? row : []))).toEqual([]);
    // He has somebody to catch until right before the line.
    expect(races.filter(({ decided }) => decided > 0.9).length / races.length).toBeGreaterThan(0.8);
  });

  it('are won two times of three by who takes half, who is seldom alone and never startled', () => {
    const races = raceAll(() => makeDriver(0.5));
    expect(wins(races)).toBeGreaterThan(0.55);
    expect(wins(races)).toBeLessThan(0.8);
    expect(spoilt(races)).toEqual(NOTHING);
    expect(mean(races, 'alone')).toBeLessThan(0.2);
    // Rivals pass him, and hardly ever through him.
    expect(mean(races, 'ghosts')).toBeLessThan(0.5);
    expect(races.filter(({ surprises }) => surprises > 0)).toEqual([]);
  });

  it('are hardly ever won by who swings the stick without looking', () => {
    const races = raceAll(() => makeSwinger());
    expect(wins(races)).toBeLessThan(0.1);
    expect(spoilt(races)).toEqual(NOTHING);
    // Slowly from edge to edge, on the first courses, where rivals are weak.
    const slow = [3, 3.5, 4].flatMap((seconds) => raceAll(() => makeSwinger(seconds), rows().slice(0, 10)));
    expect(wins(slow)).toBeLessThan(0.15);
  });
});
