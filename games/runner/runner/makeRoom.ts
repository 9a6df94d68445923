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
/** Who is nearer than this beside and over the player stays before or behind him until he is past, for so long. */
const IN_WAY = { beside: 0.4, over: 0.5, long: 1.2 };
/** Shares of a step aside, and of one forwards or back, that he makes each tick. */
const STEP = 0.1;
const WAITING = 0.2;

const DOWN = new Vector3(0, -1, 0);
const KNEE = new Vector3(0, 0.2, 0);
const from = new Vector3();

/** How far each runner's body is from his way, by his node. */
const steps = new WeakMap<Object3D, Vector3>();
const NONE = new Vector3();

/** Where a runner's body is seen. */
export const seenAt = (runner: Object3D): Vector3 => runner.position.clone().add(steps.get(runner) ?? NONE);

/**
 * Lets a rival step aside for the player, who would run through him, and for other rivals. Only his body does: his
 * way through the course stays straight.
 */
export function makeRoom(rival: Player): void {
  const { owner, body, animType } = rival;
  if (!body.model) return;
  const { x, y, z } = owner.position;
  const { position } = Global.player.owner;
  // A new model stands in its place, whatever the one before has done.
  const before = body.model.position.x;
  const ahead = z - position.z;
  const meets = ahead < BEHIND_HIM && ahead > -BEFORE_HIM;
  let goal = apartFromRivals(rival);
  if (meets) goal += wish(x + goal - position.x, x + before - position.x);
  goal = MathUtils.clamp(goal, Math.min(-EDGE - x, 0), Math.max(EDGE - x, 0));
  // In the air he can't step anywhere, and on walls and beams there is no room.
  if (isInAir(animType)) goal = before;
  else if (goal !== 0 && !hasFloor(owner, goal)) goal = 0;
  const step = MathUtils.lerp(before, goal, STEP);
  body.model.position.x = step;
  steps.set(owner, body.model.position);
  const isInWay = Math.abs(x + step - position.x) < IN_WAY.beside && Math.abs(y - position.y) < IN_WAY.over;
  const wait = isInWay ? wish(ahead, ahead + body.model.position.z) : 0;
  // On a narrow way nobody can wait for ever.
  body.model.position.z = MathUtils.lerp(
    body.model.position.z,
    Math.abs(wait) < IN_WAY.long ? wait : 0,
    WAITING,
  );
}

function hasFloor({ position }: Object3D, aside: number): boolean {
  from.copy(position).add(KNEE);
  from.x += aside;
  return castRay(from, DOWN, KNEE.y * 2, { triggers: false }) !== undefined;
}

/** How far he steps out of his way, which lies so far from the player: to the side on which his body is `seen`. */
function wish(apart: number, seen: number): number {
  const side = Math.sign(seen) || 1;
  return side * Math.max(ROOM - side * apart, 0);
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
