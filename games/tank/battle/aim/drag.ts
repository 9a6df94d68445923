import { MathUtils, type Object3D, type Vector3 } from 'three';
import { turn, turnOf } from '../../../../engine/world/turns.ts';

/** Pixels of the stage that turn the aim by one degree. */
const PIXELS_PER_DEGREE = 10;
/** Degrees that the aim can turn to each side of where the level begins. */
const WIDEST = 30;

/** Turns the camera's rig by a finger's way over the stage, within its limits round `middle`. */
export function turnRig(rig: Object3D, middle: Vector3, dx: number, dy: number): void {
  const { x, y, z } = turnOf(rig);
  const pitch = MathUtils.clamp(x + dy / PIXELS_PER_DEGREE, middle.x - WIDEST, middle.x + WIDEST);
  const yaw = MathUtils.clamp(y - dx / PIXELS_PER_DEGREE, middle.y - WIDEST, middle.y + WIDEST);
  turn(rig, pitch, yaw, z);
}
