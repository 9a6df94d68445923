import type { Object3D } from 'three';
import { tweens } from '../../../engine/time/Tweens.ts';

/** Units of the stage for one of the world: tools stay under the finger. */
export const STAGE_UNITS = 4000;

/** Where a tool stands while its tip is over the middle of the nail. */
export interface Middle {
  x: number;
  z: number;
}

/** The tip is over the nail as long as the tool is no further from there. */
const HALF_NAIL = { x: 0.02, z: 0.048 };
const COMES_MS = 250;

/**
 * A tool goes as far as the finger does, from wherever it was left. Left beside the nail, it comes back over it: so
 * whoever rubs the nail itself reaches all of it, without a thought for where the tool is.
 */
export function comeOver({ position }: Object3D, middle: Middle): void {
  const isOver =
    Math.abs(position.x - middle.x) <= HALF_NAIL.x && Math.abs(position.z - middle.z) <= HALF_NAIL.z;
  if (!isOver) tweens.to(position, { x: middle.x, z: middle.z }, COMES_MS, { ease: 'quadOut' });
}

/** The finger has it again. */
export function heldAgain({ position }: Object3D): void {
  tweens.stop(position);
}
