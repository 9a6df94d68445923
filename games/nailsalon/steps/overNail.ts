import type { PointData } from 'pixi.js';
import { type Object3D, Plane, Vector3 } from 'three';
import { tweens } from '../../../engine/time/Tweens.ts';
import { stageRay } from '../../../engine/world/view.ts';
import type { World } from '../../../engine/world/World.ts';

/** Units of the stage for one of the world: tools stay under the finger. */
export const STAGE_UNITS = 4000;

/** Where a tool stands while its tip is over the middle of the nail. */
export interface Middle {
  x: number;
  z: number;
}

/** The middle of the nail at work, and how high it lies. */
const NAIL = { x: 0.0695, z: 0.38 };
const PLATE = new Plane(new Vector3(0, 1, 0), -0.11);
/** The tip is over the nail as long as the tool is no further from there. */
const HALF_NAIL = { x: 0.02, z: 0.048 };
/** A finger is broad: so far from the middle it still touches the nail. */
const TOUCHED = { x: 0.027, z: 0.06 };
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

/**
 * The finger has it again. Put on the nail, it has its tip there at once: so whoever draws line by line over the nail
 * reaches all of it, too.
 */
export function heldAgain({ position }: Object3D, middle: Middle, finger: PointData, world: World): void {
  tweens.stop(position);
  const point =
    world.camera && stageRay(world.camera, finger.x, finger.y).intersectPlane(PLATE, new Vector3());
  if (!point) return;
  const [x, z] = [point.x - NAIL.x, point.z - NAIL.z];
  if (Math.abs(x) <= TOUCHED.x && Math.abs(z) <= TOUCHED.z)
    Object.assign(position, { x: middle.x + x, z: middle.z + z });
}
