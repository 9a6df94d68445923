import { MathUtils, type Object3D, Vector3 } from 'three';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { turn, turnOf } from '../../../../engine/world/turns.ts';

/** Pixels of the stage that turn the aim by one degree. */
const PIXELS_PER_DEGREE = 10;
/** Degrees that the aim can turn to each side of where the level begins. */
export const WIDEST = 30;
/** Milliseconds in which the view comes back to the middle. */
const COMES_BACK = 500;

/** Turns the camera's rig by a finger's way over the stage, within its limits round `middle`. */
export function turnRig(rig: Object3D, middle: Vector3, dx: number, dy: number): void {
  tweens.stop(rig);
  const { x, y, z } = turnOf(rig);
  const pitch = MathUtils.clamp(x + dy / PIXELS_PER_DEGREE, middle.x - WIDEST, middle.x + WIDEST);
  const yaw = MathUtils.clamp(y - dx / PIXELS_PER_DEGREE, middle.y - WIDEST, middle.y + WIDEST);
  turn(rig, pitch, yaw, z);
}

/** Lets the view come back to the middle of the battlefield, or to where else it was turned before. */
export function comeBack(rig: Object3D, { x, y }: Vector3, ms = COMES_BACK): void {
  const from = turnOf(rig);
  const to = new Vector3(x, y, from.z);
  const now = new Vector3();
  const step = (share: number) => turn(rig, ...now.lerpVectors(from, to, share).toArray());
  // The rig is the tween's owner: whatever else turns it stops this.
  tweens.to(rig, {}, ms, { ease: 'quadInOut', step });
}
