import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { AnimType } from './AnimType.ts';
import type { Player } from './Player.ts';
import { SPEED } from './speeds.ts';

// Rivals race the player, whatever he can: they wait for him ahead, and don't let him pass easily.

/** A rival who is further ahead than this (world units) takes it easy until the player comes. */
const REACH = 10;
/** Share of the usual speed at which he then trots; over gaps and walls he goes as always. */
const TROT = 0.35;
/**
 * A duel: whom a fast player comes up to is only a little slower than he, until he lies so far behind. So passing
 * takes a while, and who is fast has company. Distances in world units, speeds per tick.
 */
const DUEL = { from: 3, to: -1.2, slowerBehind: 0.002 };

/**
 * Off the line, the rivals who stand behind the player run past him: from the first step he has somebody to chase.
 * `leads`: how far ahead they get, by their numbers, while he is `from` the line. Then they tire, so that he comes past
 * them again before `to`. Distances in world units, speeds per tick.
 */
const OPENING = { leads: [1, 1.7], from: 3, to: 20, faster: 0.02, tired: 0.003 };

// What follows goes by how strong a course's rivals are, from 1.

/** How much slower than the player they are while they are ahead in a duel. */
const GIVES_WAY = [0, 0.03, 0.015, 0.015, 0.015];
/** Whom the player is about to pass runs at least with this share of the player's boost … */
const SPURT = [0, 0.3, 0.5, 0.5, 0.5];
/** … and, the nearer the finish, with so much of his own. */
const LAST_SPURT = [0, 0, 0.043, 0.046, 0.055];

/** How fast a runner goes forwards. */
export function forwardSpeed(runner: Player): number {
  if (!runner.isEnemy) return SPEED.forward + runner.m_speedWAdd;
  const { player } = Global;
  const lead = runner.owner.position.z - player.owner.position.z;
  const trots = lead > REACH && runner.animType === AnimType.run && runner.walker.grounded;
  runner.body.animator?.setSpeed(AnimType.run, trots ? TROT : 1);
  if (trots) return SPEED.forward * TROT;
  if (lead > REACH) return SPEED.forward;
  const boost = player.m_speedWAdd;
  const goal = OPENING.leads[runner.EnemyId];
  const { z } = player.owner.position;
  if (goal && z < OPENING.to) {
    if (z < OPENING.from && lead < goal) return SPEED.forward + boost + OPENING.faster;
    // Over gaps he goes as always.
    const tires = lead > 0 && runner.animType === AnimType.run && runner.walker.grounded;
    return SPEED.forward - (tires ? OPENING.tired : 0);
  }
  const spurt = lead > 0 ? Math.max(boost * SPURT[race.rivals]!, race.way * LAST_SPURT[race.rivals]!) : 0;
  const inDuel = lead < DUEL.from && lead > DUEL.to;
  const duel = inDuel ? boost - (lead > 0 ? GIVES_WAY[race.rivals]! : DUEL.slowerBehind) : 0;
  return SPEED.forward + Math.max(runner.m_speedWAdd, spurt, duel);
}
