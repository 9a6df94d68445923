import type { Spot } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import type { House } from '../scene/building.ts';
import type { Flung } from '../scene/flung.ts';
import type { FootSoldier } from '../scene/soldier.ts';
import type { FoeTank } from '../tanks/foes.ts';

// A level as a table. Lengths are those of the world: the player stands at 0, enemies come from +z, and +x
// is the left half of the screen.

export interface Level {
  name: string;
  place: Place;
  /** The road, from behind the player to the horizon. */
  road: Spot[];
  houses: House[];
  /** Barrels stand where a shot at them does more than one at an enemy. */
  barrels: Spot[];
  /** The one watch tower that a level may have, and who stands on it. */
  tower?: { at: Spot; turned: number; soldier: FootSoldier };
  /** Things that a blast flings through the air, and how they are turned. */
  loose: [thing: Flung, x: number, z: number, turned?: number][];
  /** Rocks that stop the shells of enemies: where they stand, and how large they are. */
  rocks?: [x: number, z: number, size: number][];
  /** A ramp that cars drive up: its foot, and where it leads. */
  ramp?: { from: Spot; to: Spot };
  /** Who is there from the start, and the tanks that end the battle. */
  enemies: Enemy[];
  /** Who comes in the middle of it, one wave after the other. */
  waves?: Wave[];
}

export interface Wave {
  /** It comes while the gun is loaded, when no more than so many of those before are left; or when nobody is. */
  left: number;
  /** Only who has seen all levels meets it. */
  later?: true;
  enemies?: Enemy[];
  /** Storeys of houses whose panes burst: behind each stood somebody. Houses are counted from 0. */
  windows?: { house: number; storeys: number[] }[];
}

export type Enemy =
  /** Drives the road towards the player, from one distance to another. */
  | { is: FoeTank; from: number; to: number }
  /** Comes by parachute, with his wave or when nobody else is left, lands there and drives on towards the player. */
  | { is: FoeTank; lands: Spot }
  /** Stands, or walks through these spots. One who `waits` sets out at the first shot. */
  | { is: FootSoldier; at: Spot; walks?: Spot[]; waits?: true }
  /** Waits in a hut, and blows its door open at the first shot to come out by these spots. */
  | { is: FootSoldier; at: Spot; leaves: Spot[] }
  /** Drives through all these spots and stays at the last. */
  | { is: 'car'; drives: Spot[] }
  /** Flies round and round through these spots, so high up. Who comes later comes `from` out of sight, 4 units a second. */
  | { is: 'flyer' | 'drone' | 'helicopter' | 'bomber'; up: number; flies: FlightPoint[]; from?: Spot }
  /** Walks round and round, and fires his eyes wherever he stops. */
  | { is: 'boss'; at: Spot; walks: FlightPoint[] };

/** Flyers hover and fire at spots that say so. */
export type FlightPoint = [x: number, z: number, hovers?: 'hover'];
