import type { Object3D } from 'three';
import type { Land } from '../land/Land.ts';
import type { Level, TankPlan } from '../levels/Level.ts';
import type { Resident } from './building.ts';
import { PREFIX } from './marker.ts';
import { makePath, type PathPoint } from './path.ts';
import { makeTank } from './tank.ts';

/** Numbers units of a kind from 0 on. */
class Counter {
  private readonly next = new Map<string, number>();
  take(kind: string): number {
    const number = this.next.get(kind) ?? 0;
    this.next.set(kind, number + 1);
    return number;
  }
}

interface Units {
  units: Object3D[];
  /** Who looks out of which house, by its number. */
  residents: Map<number, Resident[]>;
}

/** All enemies of a level, with their paths beside them. */
export function makeUnits({ tanks, place }: Level, land: Land): Units {
  const numbers = new Counter();
  const { high = 0 } = place;
  const units = tanks.flatMap((plan) => makeDrivingTank(plan, numbers.take(plan.is), land, high));
  return { units, residents: new Map() };
}

function makeDrivingTank({ is, from, to }: TankPlan, number: number, land: Land, high: number): Object3D[] {
  const points = roadBetween(land, from, to).map((at): PathPoint => ({ at: [at[0], high, at[1]] }));
  const [first, second] = points as [PathPoint, PathPoint];
  points.at(-1)!.is = 'luEnd';
  const facing = (Math.atan2(second.at[0] - first.at[0], second.at[2] - first.at[2]) * 180) / Math.PI;
  return [makeTank(is, number, first.at, facing), makePath(`${PREFIX[is]}${number}`, points)];
}

/** Distance between two points of a path along the road. */
const STEP = 3;

/** Points on the road from one distance to a nearer one. */
function roadBetween({ road }: Land, from: number, to: number): [x: number, z: number][] {
  const fine = road.getSpacedPoints(400);
  const at = (distance: number) =>
    fine.reduce((best, point) => (Math.abs(point.z - distance) < Math.abs(best.z - distance) ? point : best));
  const count = Math.max(1, Math.round((from - to) / STEP));
  return Array.from({ length: count + 1 }, (_, nth) => {
    const { x, z } = at(from + ((to - from) * nth) / count);
    return [x, z];
  });
}
