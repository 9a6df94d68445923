import { Vector3 } from 'three';
import { roster } from '../level/roster.ts';

/** How wide somebody is, and how far before or behind him others are swept away as he flies, in units. */
const WIDE = 0.7;
const DEEP = 0.9;

/** A friend stands where somebody would come to or pass who is drawn sideways from a place to `x`. */
export function isFriendInTheWay(from: Vector3, x: number): boolean {
  const way = x - from.x;
  return roster.friends.some(({ owner }) => {
    const { x: side, z } = owner.getWorldPosition(there).sub(from);
    const ahead = side * Math.sign(way);
    return Math.abs(z) < DEEP && ahead > 0 && ahead < Math.abs(way) + WIDE;
  });
}

const there = new Vector3();
