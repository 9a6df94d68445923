import type { Object3D } from 'three';
import { SceneUtil } from '../../../scene/SceneUtil.ts';
import { frontOf } from '../../space.ts';

/** The angle between the directions in which two nodes face, in radians. */
export const getDot = (one: Object3D, other: Object3D): number =>
  SceneUtil.getAngleVector(frontOf(one), frontOf(other));
