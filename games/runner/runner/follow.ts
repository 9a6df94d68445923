import { TICK } from '../../../engine/time/Clock.ts';
import { CameraController } from '../camera/CameraController.ts';
import { keepNear, watchedHeight } from '../camera/heights.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { AnimType } from './AnimType.ts';
import type { Player } from './Player.ts';

const FORWARD = new Vector3(0, 0, 1);
/** Share of the way to its goal that the followed point goes each second. */
const FOLLOW = 4;
/** Looking ahead while climbing. */
const AHEAD_ON_WALL = 3;

/** How far the followed point may stay behind when he flies up or comes down. */
const BELOW = 0.9;
const ABOVE = 0.3;

/** Lets the camera follow a point ahead of the player. */
export function followRunner(runner: Player): void {
  if (runner.isEnemy) return;
  const ahead = runner.animType === AnimType.clim ? AHEAD_ON_WALL : runner._Zoffset;
  const { x, z } = runner.owner.position;
  const goal = new Vector3(x, watchedHeight(runner), z + ahead);
  const followed = runner.offesetPos.lerp(goal, (TICK / 1000) * FOLLOW);
  const near = keepNear(followed.y, goal.y - BELOW, goal.y + ABOVE, TICK);
  // When the sea has put him back, it soon leaves the place where he fell.
  const notBeyond = keepNear(followed.z, Number.NEGATIVE_INFINITY, goal.z, TICK);
  runner.offesetPos = new Vector3(followed.x, near, notBeyond);
  CameraController.instance.cameraMove(runner.offesetPos, FORWARD, TICK);
}
