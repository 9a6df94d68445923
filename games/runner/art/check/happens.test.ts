import { beforeAll, expect, it } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { courseAt } from '../../course/rows.ts';
import { takePieces } from '../../course/templates.ts';
import { race } from '../../race/Race.ts';
import { isJumping, isOnWall } from '../../runner/AnimType.ts';
import { modelFile } from '../../runner/files.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { openGame } from '../../testing/game.ts';
import { FLOOR } from '../course/sizes.ts';
import { type Driver, idle, makeDriver } from './drivers.ts';
import { runCourse } from './run.ts';
import '../../../../engine/testing/longPlay.ts';

// What is built is also met: each thing happens to those whom it is for, on most courses that have it.

/** How often something happened to the player in a race. */
interface Happened {
  /** The battery was charged while there was a stretch left on which it pays. */
  charged: number;
  wet: number;
  jumpedOffWall: number;
  /** Puffs took his boost. */
  slowed: number;
  rivalsWet: number;
}

/** Share of the way behind which a boost hardly pays any more. */
const LATE = 0.9;
/** The courses on which nobody gets wet. */
const FIRST = 10;

let rows: number[] = [];

beforeAll(async () => {
  await openGame();
  rows = GameData.LevelDataList.map((_, row) => row);
  const pieces = [...new Set(rows.flatMap((row) => courseAt(row).pieces))];
  await loader.need(pieces.map(modelFile));
  takePieces(pieces);
});

const having = (piece: string) =>
  rows.filter((row) => courseAt(row).pieces.some((name) => name.match(piece)));

function play(row: number, makePlayer: () => Driver): Happened {
  const happened: Happened = { charged: 0, wet: 0, jumpedOffWall: 0, slowed: 0, rivalsWet: 0 };
  Global.clearSpeedUpProp();
  let drive: Driver | undefined;
  let before = { props: 0, boost: 0, onWall: false };
  const steer: Driver = (player) => {
    drive ??= makePlayer();
    const { animType, m_speedWAdd: boost, owner } = player;
    const now = { props: Global.speedUpProp, boost, onWall: isOnWall(animType) };
    if (now.props > before.props && race.way < LATE) happened.charged++;
    if (before.onWall && isJumping(animType)) happened.jumpedOffWall++;
    if (before.boost > 0.01 && boost < before.boost / 2 && owner.position.y > FLOOR - 1) happened.slowed++;
    before = now;
    return drive(player);
  };
  const { runs } = runCourse(row, { steer, short: true });
  happened.wet = runs[0]!.falls.length;
  happened.rivalsWet = runs.slice(1).flatMap(({ falls }) => falls).length;
  return happened;
}

const good = () => makeDriver();
const beginner = () => makeDriver(0.25);

it.each<[what: string, who: () => Driver, where: string, Partial<Happened>, share: number]>([
  ['the battery is charged once for who runs well', good, '.', { charged: 1 }, 0.8],
  ['it is charged twice where there is hopscotch', good, 'Hopscotch', { charged: 2 }, 0.6],
  ['who runs well jumps off walls', good, 'Wall', { jumpedOffWall: 1 }, 0.5],
  ['puffs slow beginners', beginner, 'Cushions', { slowed: 1 }, 0.3],
  ['beginners fall off beams', beginner, 'Beams', { wet: 1 }, 0.3],
  ['rivals fall off beams', good, 'Beams', { rivalsWet: 1 }, 0.3],
])('%s', (_, who, where, least, share) => {
  const courses = having(where);
  const happens = courses.filter((row) => {
    const happened = play(row, who);
    return Object.entries(least).every(([what, times]) => happened[what as keyof Happened] >= times);
  });
  expect(happens.length / courses.length).toBeGreaterThan(share);
});

it('nobody gets wet on the first courses, nor who runs straight on', () => {
  const wet = (who: () => Driver, courses: number[]) => courses.filter((row) => play(row, who).wet > 0);
  expect(wet(beginner, rows.slice(0, FIRST))).toEqual([]);
  expect(wet(() => idle, having('Beams'))).toEqual([]);
});
