import { MathUtils } from 'three';
import type { Spot } from '../land/Land.ts';
import { BARREL } from '../things/barrel.ts';

/** Share of its distance that a tank has left when it has come from where it landed. */
const NEARER = 0.8;
/** Half of a tank's width and length. */
const TANK = { aside: 1.25, ahead: 1.5 };

/** The way of a tank that lands by parachute: straight towards the player. */
export const comingFrom = ([x, z]: Spot): Spot[] => [
  [x, z],
  [x * NEARER, z * NEARER],
];

/** Whether a tank that lands there stands in a barrel, or drives into it. */
export function meetsBarrel([x, z]: Spot, [barrelX, barrelZ]: Spot): boolean {
  const nearest = MathUtils.clamp(barrelZ / z, NEARER, 1);
  return (
    Math.abs(barrelX - x * nearest) < TANK.aside + BARREL.radius &&
    Math.abs(barrelZ - z * nearest) < TANK.ahead + BARREL.radius
  );
}
