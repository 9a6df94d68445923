import { Vector3 } from 'three';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { CameraController } from '../../camera/CameraController.ts';
import { courseHeight } from '../../camera/heights.ts';
import { LevelController } from '../../course/LevelController.ts';
import { GameController } from '../../race/GameController.ts';
import { LevelState } from '../../race/LevelState.ts';
import { race } from '../../race/Race.ts';
import type { Player } from '../../runner/Player.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { FLOOR, SKY } from '../course/sizes.ts';

/** How a runner came through a course. */
export interface Run {
  /** Seconds from the start to the finish line; nothing when he never came there. */
  time: number | undefined;
  /** Where he fell into the sea, along the course. */
  falls: number[];
  /** The boost with which he came in, and how high over the floor his feet were. */
  boost: number;
  high: number;
}

/** What the player saw of his rivals until he came in. */
export interface Company {
  /** His place. */
  place: number;
  /** Share of the race in which no rival was in the picture. */
  alone: number;
  /** When he passed somebody, in seconds from the start. */
  passed: number[];
  /** The share of the way from which on he led to the end. */
  decided: number;
  /** How often a rival appeared or vanished before his eyes. */
  surprises: number;
  /** How often a rival ran right through him. */
  ghosts: number;
  /** For how many ticks the camera was under the course. */
  under: number;
}

interface Options {
  /** Says each tick where the player pushes the stick: −1 to 1, as seen on the screen. */
  steer?: (player: Player) => number;
  /** Takes away whatever boosts runners. */
  plain?: boolean;
  /** Ends with the player, and doesn't wait for his rivals. */
  short?: boolean;
}

/** Longer than any race takes. */
const LONGEST = 180;
const SECOND = 60;
/** From further away a rival is no company: he is smaller than a finger's width. */
const FAR = 18;
/** Nobody runs so far in a tick. */
const LEAP = 1;
/** Bodies that pass closer than this beside and over one another go through one another. */
const [SLIM, LOW] = [0.25, 0.5];
const CHEST = new Vector3(0, 0.4, 0);

/**
 * Runs a course of the table until all six are in, without waiting for a clock. First comes the player's
 * run, then his rivals'.
 */
export function runCourse(row: number, { steer, plain = false, short = false }: Options = {}) {
  LevelController.instance.loadLevel(GameData.LevelDataList[row]!);
  clock.step(2 * SECOND);
  GameController.instance.startPlayerGame();
  const { player } = Global;
  const runners = [player, ...Global.playerEnemyList];
  const runs = runners.map((): Run => ({ time: undefined, falls: [], boost: 0, high: 0 }));
  const company: Company = { place: 0, alone: 0, passed: [], decided: 1, surprises: 0, ghosts: 0, under: 0 };
  let [alone, ahead] = [0, rivalsAhead()];
  const victory = player.finish.victory;
  // It would stop the others.
  player.finish.victory = () => {};
  const isRacing = () =>
    race.state === LevelState.Playing && runs.some(({ time }, at) => !time && (at === 0 || !short));
  for (let tick = 1; isRacing() && tick < LONGEST * SECOND; tick++) {
    player.m_speedAD = -(steer?.(player) ?? 0) * player.m_speedADCoefficient;
    const before = Global.playerEnemyList.map((rival) => ({
      z: rival.owner.position.z,
      seen: isSeen(rival),
      ahead: bodyAhead(rival).z,
      wet: rival.owner.position.y <= 0,
    }));
    clock.step();
    runners.forEach((runner, at) => {
      const run = runs[at]!;
      if (plain) runner.m_speedWAdd = 0;
      if (run.time) return;
      // He is put back at the next tick.
      if (runner.owner.position.y <= 0) run.falls.push(Math.round(runner.owner.position.z * 10) / 10);
      run.boost = runner.m_speedWAdd;
      run.high = runner.owner.position.y - FLOOR;
      if (runner.isvictory) run.time = tick / SECOND;
    });
    if (runs[0]!.time) continue;
    if (!Global.playerEnemyList.some(isSeen)) alone++;
    const { position } = CameraController.instance.owner;
    if (courseHeight(position.clone().setY(SKY)) > position.y) company.under++;
    // Who has fallen into the sea is put back before everybody's eyes.
    const leaps = ({ owner }: Player, at: number) =>
      Math.abs(owner.position.z - before[at]!.z) > LEAP && !before[at]!.wet;
    company.surprises += Global.playerEnemyList.filter(
      (rival, at) => leaps(rival, at) && (before[at]!.seen || isSeen(rival)),
    ).length;
    company.ghosts += Global.playerEnemyList.filter((rival, at) => {
      const { x, y, z } = bodyAhead(rival);
      const isThrough = Math.abs(x) < SLIM && Math.abs(y) < LOW && z > 0 !== before[at]!.ahead > 0;
      return isThrough && !leaps(rival, at);
    }).length;
    const now = rivalsAhead();
    if (now < ahead) company.passed.push(Math.round(tick / SECOND));
    if (now > 0) company.decided = race.way;
    ahead = now;
    company.place = now + 1;
    company.alone = alone / tick;
  }
  player.finish.victory = victory;
  return { runs, company };
}

/** Where a rival's body is, seen from the player. */
function bodyAhead({ owner, body }: Player): Vector3 {
  const at = owner.position.clone().sub(Global.player.owner.position);
  return body.model ? at.add(body.model.position) : at;
}

function rivalsAhead(): number {
  const { z } = Global.player.owner.position;
  return Global.playerEnemyList.filter(({ owner, isvictory }) => isvictory || owner.position.z >= z).length;
}

export function isSeen({ owner }: Player): boolean {
  const camera = CameraController.instance.owner;
  const chest = owner.position.clone().add(CHEST);
  if (!owner.visible || chest.distanceTo(camera.position) > FAR) return false;
  camera.updateMatrixWorld();
  const { x, y, behind } = toStagePoint(camera, chest);
  return !behind && x > 0 && x < stage.width && y > 0 && y < stage.height;
}
