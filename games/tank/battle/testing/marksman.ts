import { MathUtils, type Object3D, Vector3 } from 'three';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';

// A player's hands: press, drag, let go.

/** Lets that much time pass. */
export const pass = (seconds: number) => clock.step(Math.round(seconds * 60));

/** Begins the battle. */
export function begin(level: LevelDirector): void {
  level.gameStart();
  clock.step(5);
}

export function press(level: LevelDirector): void {
  if (level.tankZiDanNum() <= 0) return;
  level.tankAim();
  level.cameraRotateData();
}

/** Drags the finger a little. */
export function drag(level: LevelDirector, dx: number, dy: number): void {
  stage.pointer.x += dx;
  stage.pointer.y += dy;
  level.touchMouseMove();
}

/** Pixels of the finger's way in a tick at most. */
const FASTEST = 40;

/** Drags until a point is under the crosshair. Answers whether it is, so far. */
export function aimAt(level: LevelDirector, point: Vector3, fastest = FASTEST): boolean {
  const camera = level.scene.mainCamera;
  const seen = toStagePoint(camera, point);
  const { x, y } = level.hud!.zhunXing;
  // How far the picture moves for a pixel of the finger, near its middle.
  const degrees = camera.fov / stage.height;
  const way = (off: number) => MathUtils.clamp(off * degrees * 10 * 0.9, -fastest, fastest);
  const [dx, dy] = seen.behind ? [fastest, 0] : [way(x - seen.x), way(y - seen.y)];
  drag(level, -dx, -dy);
  return !seen.behind && Math.hypot(seen.x - x, seen.y - y) < 6;
}

/** Looks through the scope, aims at a unit and fires. Answers whether the shot left. */
export function shootAt(level: LevelDirector, unit: Object3D, height = 1, seconds = 4): boolean {
  press(level);
  for (let tick = 0; tick < seconds * 60; tick++) {
    clock.step();
    const isOn = aimAt(level, placeOf(unit).add(new Vector3(0, height, 0)));
    if (isOn && level.aimState === 1) break;
  }
  const shells = level.tankZiDanNum();
  level.touchMouseUp();
  return level.tankZiDanNum() < shells;
}
