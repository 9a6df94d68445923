import { MathUtils, type Object3D, Vector3 } from 'three';
import { castRay } from '../../../engine/world/rays.ts';
import { Global } from '../save/Global.ts';
import { isInAir } from './AnimType.ts';
import type { Player } from './Player.ts';

/** How far beside another a rival's body wants to be, and how far from the middle of the course it may go. */
const ROOM = 0.5;
const EDGE = 1.15;
/** He makes room for whom he hears so far behind, and comes back to his way so far behind him. */
const BEHIND_HIM = 1.1;
const BEFORE_HIM = 1.6;
/** Rivals who are so near to one another, along the course, run beside one another. */
const SIDE_BY_SIDE = 0.6;
/** So near to his own way the player may change sides without chasing him from one to the other. */
const UNDECIDED = 0.15;
/** Share of a step aside that he makes each tick. */
const STEP = 0.1;

const DOWN = new Vector3(0, -1, 0);
const KNEE = new Vector3(0, 0.2, 0);
const from = new Vector3();

/** How far aside each runner's body is, by his node. */
const steps = new WeakMap<Object3D, number>();

/** Where a runner's body is seen across the course. */
export const seenAt = (runner: Object3D): number => runner.position.x + (steps.get(runner) ?? 0);

/**
 * Lets a rival step aside for the player, who would run through him, and for other rivals. Only his body does: his
 * way through the course stays straight.
 */
export function makeRoom(rival: Player): void {
  const { owner, body, animType } = rival;
  if (!body.model) return;
  const { x, z } = owner.position;
  const { position } = Global.player.owner;
  // A new model stands in its place, whatever the one before has done.
  const before = body.model.position.x;
  const ahead = z - position.z;
  const meets = ahead < BEHIND_HIM && ahead > -BEFORE_HIM;
  let goal = apartFromRivals(rival);
  if (meets) goal += wish(x + goal - position.x, before);
  goal = MathUtils.clamp(goal, Math.min(-EDGE - x, 0), Math.max(EDGE - x, 0));
  // In the air he can't step anywhere, and on walls and beams there is no room.
  if (isInAir(animType)) goal = before;
  else if (goal !== 0 && !hasFloor(owner, goal)) goal = 0;
  const step = MathUtils.lerp(before, goal, STEP);
  body.model.position.x = step;
  steps.set(owner, step);
}

function hasFloor({ position }: Object3D, aside: number): boolean {
  from.copy(position).add(KNEE);
  from.x += aside;
  return castRay(from, DOWN, KNEE.y * 2, { triggers: false }) !== undefined;
}

/** How far aside he wants to be who runs so far beside the player. */
function wish(beside: number, before: number): number {
  const side = Math.abs(beside) < UNDECIDED && before !== 0 ? Math.sign(before) : Math.sign(beside) || 1;
  return side * Math.max(ROOM - side * beside, 0);
}

/** How far aside he wants to be of his way because others run on nearly the same: each goes half of what is missing. */
function apartFromRivals(rival: Player): number {
  const { x, z } = rival.owner.position;
  let aside = 0;
  for (const other of Global.playerEnemyList) {
    const { position } = other.owner;
    if (other === rival || Math.abs(z - position.z) > SIDE_BY_SIDE) continue;
    const side = Math.sign(x - position.x) || Math.sign(rival.EnemyId - other.EnemyId);
    aside += (side * Math.max(ROOM - Math.abs(x - position.x), 0)) / 2;
  }
  return aside;
}
