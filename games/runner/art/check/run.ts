import { clock } from '../../../../engine/time/Clock.ts';
import { LevelController } from '../../course/LevelController.ts';
import { courseAt } from '../../course/rows.ts';
import { GameController } from '../../race/GameController.ts';
import { LevelState } from '../../race/LevelState.ts';
import type { Player } from '../../runner/Player.ts';
import { Global } from '../../save/Global.ts';

/** How a runner came through a course. */
export interface Run {
  /** Seconds from the start to the finish line; nothing when he never came there. */
  time: number | undefined;
  /** Where he fell into the sea, along the course. */
  falls: number[];
  /** The boost with which he came in. */
  boost: number;
}

interface Options {
  /** Says each tick where the player pushes the stick: −1 to 1, as seen on the screen. */
  steer?: (player: Player) => number;
  /** Takes away whatever boosts runners. */
  plain?: boolean;
}

/** Longer than any race takes. */
const LONGEST = 180;
const SECOND = 60;

/**
 * Runs a course of the table until all six are in, without waiting for a clock. First comes the player's
 * run, then his rivals'.
 */
export function runCourse(row: number, { steer, plain = false }: Options = {}): Run[] {
  LevelController.instance.loadLevel(courseAt(row));
  clock.step(2 * SECOND);
  GameController.instance.startPlayerGame();
  const { player } = Global;
  const runners = [player, ...Global.playerEnemyList];
  const runs = runners.map((): Run => ({ time: undefined, falls: [], boost: 0 }));
  const victory = player.finish.victory;
  // It would stop the others.
  player.finish.victory = () => {};
  const isRacing = () => GameController.levelState === LevelState.Playing && runs.some(({ time }) => !time);
  for (let tick = 1; isRacing() && tick < LONGEST * SECOND; tick++) {
    player.m_speedAD = -(steer?.(player) ?? 0) * player.m_speedADCoefficient;
    clock.step();
    runners.forEach((runner, at) => {
      const run = runs[at]!;
      if (plain) runner.m_speedWAdd = 0;
      if (run.time) return;
      // He is put back at the next tick.
      if (runner.owner.position.y <= 0) run.falls.push(Math.round(runner.owner.position.z * 10) / 10);
      run.boost = runner.m_speedWAdd;
      if (runner.isvictory) run.time = tick / SECOND;
    });
  }
  player.finish.victory = victory;
  return runs;
}
