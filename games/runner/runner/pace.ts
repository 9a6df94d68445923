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

/** How fast a runner goes forwards. The legs of a rival who trots go along. */
export function forwardSpeed(runner: Player): number {
  if (!runner.isEnemy) return SPEED.forward + runner.m_speedWAdd;
  const lead = runner.owner.position.z - Global.player.owner.position.z;
  const trots = lead > REACH && isOnFoot(runner);
  runner.body.animator?.setSpeed(AnimType.run, trots ? TROT : 1);
  if (lead > REACH) return SPEED.forward * (trots ? TROT : 1);
  return openingSpeed(runner, lead) ?? duelSpeed(runner, lead);
}

/** Nobody may slow down in the middle of a jump or a climb. */
const isOnFoot = ({ animType, walker }: Player) => animType === AnimType.run && walker.grounded;

/** Until the opening is over, for those who take part in it. */
function openingSpeed(rival: Player, lead: number): number | undefined {
  const { player } = Global;
  const goal = OPENING.leads[rival.EnemyId];
  const { z } = player.owner.position;
  if (!goal || z >= OPENING.to) return undefined;
  if (z < OPENING.from && lead < goal) return SPEED.forward + player.m_speedWAdd + OPENING.faster;
  const isTired = lead > 0 && isOnFoot(rival);
  return SPEED.forward - (isTired ? OPENING.tired : 0);
}

/** Near the player he goes by the player's boost, and never slower than his own lets him. */
function duelSpeed(rival: Player, lead: number): number {
  const boost = Global.player.m_speedWAdd;
  const isAhead = lead > 0;
  const isNear = lead < DUEL.from && lead > DUEL.to;
  const spurt = isAhead ? Math.max(boost * SPURT[race.rivals]!, race.way * LAST_SPURT[race.rivals]!) : 0;
  const duel = isNear ? boost - (isAhead ? GIVES_WAY[race.rivals]! : DUEL.slowerBehind) : 0;
  return SPEED.forward + Math.max(rival.m_speedWAdd, spurt, duel);
}
