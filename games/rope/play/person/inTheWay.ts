import { Vector3 } from 'three';
import { roster } from '../level/roster.ts';

/** Somebody needs so much of the road for himself, in units. */
const ROOM = 0.9;

/** A friend stands where somebody would pass who is drawn sideways from a place to `x`. */
export function isFriendInTheWay(from: Vector3, x: number): boolean {
  const way = x - from.x;
  return roster.friends.some(({ owner }) => {
    const { x: side, z } = owner.getWorldPosition(there).sub(from);
    const ahead = side * Math.sign(way);
    return Math.abs(z) < ROOM && ahead > 0 && ahead < Math.abs(way) + ROOM;
  });
}

const there = new Vector3();
