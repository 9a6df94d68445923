import type { Object3D, Vector3 } from 'three';
import { chance } from '../../../../../engine/random.ts';
import { childNamed } from '../../../../../engine/script/find.ts';
import { endLife } from '../../../../../engine/script/life.ts';
import { flash } from '../../effects.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { between, toEitherSide } from '../../random.ts';
import { launch } from '../../shells/launch.ts';
import type { ShotKind } from '../../shells/ShotKind.ts';
import { placeOf } from '../../space.ts';

/** Where an enemy's shot goes, as an offset from the middle of the player's tank. */
type Scatter = (point: Vector3) => void;

/** Tanks fire all round it. */
export const roundIt: Scatter = (point) => {
  point.x += toEitherSide(0.8);
  point.y += toEitherSide(0.8);
  point.z += toEitherSide(0.8);
};

/** Soldiers and drones fire a little high. */
export const aboveIt: Scatter = (point) => {
  point.y += between(0.3, 0.5);
  point.z += between(0.3, 0.5);
};

/** Helicopters fire a little to its side, too. */
export const besideIt: Scatter = (point) => {
  point.x += between(0.3, 0.5);
  aboveIt(point);
};

/** What an enemy's shot goes for: the player while he aims; somewhere near him while he hides. */
export function aimPoint(level: LevelDirector, scatter: Scatter): Vector3 {
  const point = placeOf(level.playerHitPos);
  scatter(point);
  if (level.aimState === 0) miss(level, point);
  return point;
}

/** Beside the tank or over it, where its owner sees that he is being shot at. */
function miss(level: LevelDirector, point: Vector3): void {
  const spots = childNamed(level.playerControl, 'MissRoot')?.children ?? [];
  const spot = spots[Math.floor(chance.next() * spots.length)];
  if (!spot) return;
  if (spot.name === 'MissFront' || spot.name === 'MissTail') {
    placeOf(spot, point).y += toEitherSide(0.7);
  } else if (spot.name === 'MissTop') {
    placeOf(spot, point).x += toEitherSide(1.5);
    point.z += toEitherSide(1.5);
  }
}

interface Shot {
  /** The shell's model. */
  model: string;
  /** Where it leaves. */
  from: Object3D | undefined;
  target: Vector3;
  power: number;
  id?: ShotKind;
  /** Fire is seen at the muzzle. */
  flashes?: boolean;
}

/** Lets an enemy fire. */
export function shoot(level: LevelDirector, unit: Object3D, shot: Shot): void {
  const { from = unit, flashes = true, ...rest } = shot;
  if (flashes) flashAt(level, unit, from);
  launch(level, unit, { from, ...rest });
}

const flashing = new WeakMap<Object3D, Object3D>();

/** Fire at a muzzle. Guns that fire fast have one at a time: smoke would hide their unit, and cost more than it. */
function flashAt(level: LevelDirector, unit: Object3D, muzzle: Object3D): void {
  const last = flashing.get(muzzle);
  if (last) endLife(last);
  flashing.set(muzzle, flash(level, 'E4_1', placeOf(muzzle), { parent: unit }));
}
