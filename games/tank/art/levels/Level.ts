import type { Spot } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import type { House } from '../scene/building.ts';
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
  tanks: TankPlan[];
}

/** A tank drives the road towards the player, from one distance to another. */
export interface TankPlan {
  is: FoeTank;
  from: number;
  to: number;
}
