import { beforeAll, expect, it } from 'vitest';
import { courseAt } from '../../course/rows.ts';
import { takePieces } from '../../course/templates.ts';
import { modelFile } from '../../runner/files.ts';
import { bringNeeded } from '../../start/needed.ts';
import { GameData } from '../../tables/GameData.ts';
import { openGame } from '../../testing/game.ts';
import { type Driver, idle, makeDriver } from './drivers.ts';
import { type Run, runCourse } from './run.ts';

beforeAll(async () => {
  await openGame();
  const pieces = [...new Set(GameData.LevelDataList.flatMap((_, row) => courseAt(row).pieces))];
  await bringNeeded(pieces.map(modelFile));
  takePieces(pieces);
}, 60_000);

const rows = () => GameData.LevelDataList.map((_, row) => row);

/** Whether the player was in before all his rivals. */
function wins([player, ...rivals]: Run[]): boolean {
  return rivals.every(({ time = Number.POSITIVE_INFINITY }) => player!.time! < time);
}

it('nobody falls or gets stuck who never steers and has no boost', { timeout: 180_000 }, () => {
  const isFault = ({ time, falls }: Run) => !time || falls.length > 0;
  expect(rows().filter((row) => runCourse(row, { plain: true }).some(isFault))).toEqual([]);
});

it('no course is won by who never steers', { timeout: 180_000 }, () => {
  const faults = rows().filter((row) => {
    const runs = runCourse(row, { steer: idle });
    return runs.some(({ time }) => !time) || wins(runs);
  });
  expect(faults).toEqual([]);
});

it('every course is won by who takes all that helps', { timeout: 180_000 }, () => {
  const faults = rows().filter((row) => {
    let drive: Driver | undefined;
    const steer: Driver = (player) => {
      // What helps stands there once the course is built.
      drive ??= makeDriver();
      return drive(player);
    };
    return !wins(runCourse(row, { steer }));
  });
  expect(faults).toEqual([]);
});
