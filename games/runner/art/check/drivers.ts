import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import type { Player } from '../../runner/Player.ts';
import { Global } from '../../save/Global.ts';
import { FLOOR } from '../course/sizes.ts';

/** Says where a player pushes the stick: −1 to 1, as seen on the screen. */
export type Driver = (player: Player) => number;

/** A place that is worth steering to. */
interface Goal {
  x: number;
  z: number;
}

/** A pad shortly before a wall saves the climb. */
const BEFORE_WALL = 7;
const PUFFS = 'CollisionSlowDownScript';
/** Nobody steers before he is under way. */
const START_LINE = 0;
/** Who has fallen into the sea keeps to the middle until he is so far past the place. */
const CAREFUL = 3;
/** How hard he steers, for each unit that he is off. */
const FIRM = 6;

/**
 * Steers to strips, hoops, pads that save a climb, and past puffs: to all of them with a skill of 1, to half of them
 * with 0.5.
 */
export function makeDriver(skill = 1): Driver {
  const goals = findGoals().filter((_, nth) => Math.floor((nth + 1) * skill) > Math.floor(nth * skill));
  let wetAt = Number.NEGATIVE_INFINITY;
  return ({ owner }) => {
    const { x, y, z } = owner.position;
    if (z < START_LINE) return 0;
    if (y < FLOOR - 1) wetAt = z;
    const isCareful = z < wetAt + CAREFUL;
    const goal = isCareful ? { x: 0 } : goals.find((each) => each.z > z - 0.3);
    return goal ? Math.max(-1, Math.min(1, (x - goal.x) * FIRM)) : 0;
  };
}

/** Just runs. */
export const idle: Driver = () => 0;

function findGoals(): Goal[] {
  const volumes = Global.stageArray.flatMap(({ owner }) =>
    owner.children.flatMap((section) => childNamed(section, 'Dager')?.children ?? []),
  );
  const placed = volumes.map((node) => ({ name: node.name, ...placeOf(node) }));
  const walls = placed.filter(({ name }) => name === 'CollisionClimbScript');
  const isWorthIt = ({ name, x, z }: (typeof placed)[number]) =>
    name.startsWith('CollisionAddSpeedScript') ||
    name === PUFFS ||
    (name.startsWith('CollisionJumpScript') &&
      x !== 0 &&
      walls.some((wall) => wall.z > z && wall.z < z + BEFORE_WALL));
  const goals = placed.filter(isWorthIt).sort((one, other) => one.z - other.z);
  // He passes puffs on their other side.
  return goals.map(({ name, x, z }) => ({ x: name === PUFFS ? -x : x, z }));
}

function placeOf(node: Object3D): Goal {
  const { x, z } = node.getWorldPosition(new Vector3());
  return { x, z };
}

/** Swings the stick from side to side and looks at nothing; a swing there and back takes so many seconds. */
export function makeSwinger(seconds = 1.6): Driver {
  let tick = 0;
  return ({ owner }) => {
    if (owner.position.z < START_LINE) return 0;
    return (tick++ / (seconds * 60)) % 1 < 0.5 ? 1 : -1;
  };
}
