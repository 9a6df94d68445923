import { MathUtils, Vector3 } from 'three';
import { castRay } from '../../../engine/world/rays.ts';
import { AnimType } from '../runner/AnimType.ts';
import type { Player } from '../runner/Player.ts';
import { Global } from '../save/Global.ts';

/** The camera goes no deeper than this under the floor that the player left: it stays up when he falls. */
const DEEPEST = 0.3;
/** How much lower than the floor ahead it looks: down a slide, and after him into the sea. */
const DOWN_SLIDE = 1;
const INTO_SEA = 3.5;
const DOWN = new Vector3(0, -1, 0);
/** However fast he goes down before it, the camera sinks no deeper into the course than this. */
const SINKS = 1;
/** Height below which there is no floor. */
const SEA = 0.5;
/** Share of what is too far that is pulled back each second. */
const PULL = 14;

/** How high the player counts as being. */
export function watchedHeight(player: Player): number {
  const { y } = player.owner.position;
  const lowest = player.my_recoveryPos.y - DEEPEST;
  return y < lowest && isOverSea(player) ? lowest : y;
}

/** There is nothing under him any more but water. */
function isOverSea({ owner, walker }: Player): boolean {
  // From inside him: a ray from his soles would meet himself.
  const from = walker.offset.clone().add(owner.position);
  return !walker.grounded && !castRay(from, DOWN, from.y - SEA);
}

/** How high the course is under a camera, also when that has just sunk into it; 0 over the sea. */
export function courseHeight({ x, y, z }: Vector3): number {
  const from = new Vector3(x, y + SINKS, z);
  const except = Global.runners.map(({ owner }) => owner.name);
  return castRay(from, DOWN, from.y, { triggers: false, except })?.point.y ?? 0;
}

/** How much lower the camera looks than it would on a level way. */
export function gazeDown(player: Player): number {
  if (player.animType === AnimType.slide) return DOWN_SLIDE;
  return Math.min(watchedHeight(player) - player.owner.position.y, INTO_SEA);
}

/**
 * Pulls a height or a distance back towards what is allowed, softly: however fast a runner flies, he
 * stays in the picture, and the camera doesn't jerk.
 */
export function keepNear(place: number, least: number, most: number, delta: number): number {
  const near = MathUtils.clamp(place, least, most);
  return MathUtils.lerp(place, near, Math.min((delta / 1000) * PULL, 1));
}
