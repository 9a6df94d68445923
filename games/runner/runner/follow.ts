import { TICK } from '../../../engine/time/Clock.ts';
import { CameraController } from '../camera/CameraController.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { AnimType } from './AnimType.ts';
import type { Player } from './Player.ts';

const FORWARD = new Vector3(0, 0, 1);
/** Share of the way to its goal that the followed point goes each second. */
const FOLLOW = 4;
/** Looking ahead while climbing. */
const AHEAD_ON_WALL = 3;

/** The camera stays up and watches who falls into the sea from this far above him. */
const LOOKS_DOWN = 2;

/** Lets the camera follow a point ahead of the player. */
export function followRunner(runner: Player): void {
  if (runner.isEnemy) return;
  const ahead = runner.animType === AnimType.clim ? AHEAD_ON_WALL : runner._Zoffset;
  const { x, y, z } = runner.owner.position;
  const lowest = runner.my_recoveryPos.y - LOOKS_DOWN;
  const goal = new Vector3(x, Math.max(y, lowest), z + ahead);
  runner.offesetPos = runner.offesetPos.lerp(goal, (TICK / 1000) * FOLLOW);
  CameraController.instance.cameraMove(runner.offesetPos, FORWARD, TICK);
}
