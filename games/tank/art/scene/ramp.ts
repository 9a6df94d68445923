import type { Object3D } from 'three';
import type { ColliderExtras } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Land } from '../land/Land.ts';
import type { Level } from '../levels/Level.ts';
import { drawRamp, RAMP } from '../things/ramp.ts';
import { facing } from './units.ts';

/** So thick is the board that cars drive up; its upper side is the slope. */
const BOARD = 0.4;

/** A ramp, and the flat top that it leads to. By its name cars know that it is ground to which they lean. */
export function makeRamp({ ramp, place }: Level, land: Land): Object3D[] {
  if (!ramp) return [];
  const { from, to } = ramp;
  const { wide, long, high } = RAMP;
  const top = Math.hypot(to[0] - from[0], to[1] - from[1]) - long;
  const turned = facing(from, to);
  const foot: [number, number, number] = [from[0], place.high ?? 0, from[1]];
  land.things.at(foot, [0, turned, 0], 1, () => drawRamp(land.things, top));
  const angle = Math.atan2(high, long);
  const slope = ground({ shape: 'box', size: [wide, BOARD, Math.hypot(long, high)], at: [0, -BOARD / 2, 0] });
  slope.position.set(0, high / 2, long / 2);
  slope.rotation.x = -angle;
  const plateau = ground({ shape: 'box', size: [wide, high, top], at: [0, high / 2, long + top / 2] });
  const made = node('ramp', foot, slope, plateau);
  made.rotation.y = (turned * Math.PI) / 180;
  return [made];
}

const ground = (collider: ColliderExtras) => withExtras(node('Ground_Green'), { collider });
