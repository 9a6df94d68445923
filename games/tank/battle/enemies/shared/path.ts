import type { Object3D, Vector3 } from 'three';
import { UserStore } from '../../../save/UserStore.ts';
import { partNamed } from '../../find.ts';
import { placeOf, putAt, towards } from '../../space.ts';

// How enemies follow the paths that are laid out in a level.

/** Where a unit stands on its way to the next node of its path. */
export enum Move {
  Pick = 10,
  Go = 20,
  /** It has stopped at a node to fire. */
  Hover = 21,
  Retract = 28,
  Leave = 29,
  Next = 30,
  Done = 1000,
}

/** Names of path nodes that mean something. */
export const NODE = {
  end: 'luEnd',
  /** A unit stays here for a while, and fires. */
  hover: 'lutingliu',
  /** A soldier waits here for the player's first shot. */
  wait: 'dengdai',
  /** The way leads here once, and not again. */
  start: 'state',
} as const;

/** A unit that follows a path. */
export interface Traveller {
  readonly owner: Object3D;
  /** The nodes of its path, in order. */
  lujingNodes: Object3D[];
  /** Which of them it goes to. */
  moveIndex: number;
  /** Units in a tick. */
  selfMoveSpeed: number;
  selfMoveTargetPos: Vector3;
  /** Direction to it, fixed when the unit set out. */
  selfMoveDirect: Vector3;
}

/** The path that a level has laid out for a unit: a node beside it, called like it and "LuJing". */
export function pathOf(unit: Object3D): Object3D[] {
  return partNamed(unit.parent, `${unit.name}LuJing`)?.children ?? [];
}

/** Lets a unit set out for a point; on the level, or through the air to its height. */
export function setOut(unit: Traveller, point: Vector3, isLevel: boolean): void {
  const here = placeOf(unit.owner);
  unit.selfMoveTargetPos.copy(point);
  if (isLevel) unit.selfMoveTargetPos.y = here.y;
  towards(here, unit.selfMoveTargetPos, unit.selfMoveDirect);
}

/** Moves a unit on. Answers where it is now, or nothing when it has arrived. */
export function moveOn(unit: Traveller): Vector3 | undefined {
  const step = unit.selfMoveSpeed * UserStore.frameOffsetValue;
  const here = placeOf(unit.owner);
  if (here.distanceTo(unit.selfMoveTargetPos) < step) return undefined;
  here.addScaledVector(unit.selfMoveDirect, step);
  putAt(unit.owner, here);
  return here;
}

/** Takes the next node. Units end before the one that ends the path, and begin anew after the last. */
export function nextLeg(unit: Traveller, skipsStart = false): Move {
  const { lujingNodes } = unit;
  const next = lujingNodes[++unit.moveIndex];
  if (next) return next.name === NODE.end ? Move.Done : Move.Pick;
  unit.moveIndex = skipsStart && lujingNodes[0]?.name === NODE.start ? 1 : 0;
  return Move.Pick;
}

/** The same for those who go on to the node that ends the path. */
export function nextLegOrEnd(unit: Traveller): Move {
  if (unit.lujingNodes[unit.moveIndex]?.name === NODE.end) return Move.Done;
  if (++unit.moveIndex >= unit.lujingNodes.length) unit.moveIndex = 0;
  return Move.Pick;
}
