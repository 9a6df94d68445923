import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';

/**
 * What happens at a point of a path: `luEnd` ends it, at `lutingliu` flyers hover and fire, at `dengdai`
 * soldiers wait for the first shot, and `state` is a beginning that is not flown to again.
 */
export type PathWord = 'luEnd' | 'lutingliu' | 'dengdai' | 'state';
export type PathPoint = { at: Triple; is?: PathWord };

/** The path of a unit; it stands beside the unit and bears its name. */
export const makePath = (unit: string, points: PathPoint[]): Group =>
  node(`${unit}LuJing`, [0, 0, 0], ...points.map(({ at, is = 'lu' }) => node(is, at)));
