import { MathUtils, Vector3 } from 'three';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { stopsShells } from '../aim/sight.ts';
import { towards } from '../space.ts';

/** Degrees between two places where the camera looks whether anything stands before it. */
const STEP = 5;
/** How far to both sides of the wreck the picture has to be free, and how near to it things may stand, in units. */
const ASIDE = 2.2;
const NEAR = 4;

const UP = new Vector3(0, 1, 0);

/** How many degrees the camera at `eye` can swing round a wreck until a house or a tower would hide it. */
export function freeSwing(eye: Vector3, wreck: Vector3, widest: number): number {
  let wasFree = false;
  for (let degrees = 0; degrees <= widest; degrees += STEP) {
    const isFree = seesAll(eye, wreck, degrees);
    // What is in the way from the beginning may go out of the picture.
    if (wasFree && !isFree) return degrees - STEP;
    wasFree = isFree;
  }
  return widest;
}

function seesAll(eye: Vector3, wreck: Vector3, degrees: number): boolean {
  const from = eye.clone().sub(wreck).applyAxisAngle(UP, MathUtils.degToRad(degrees)).add(wreck);
  const right = new Vector3().crossVectors(towards(from, wreck), UP).normalize();
  return [-ASIDE, 0, ASIDE].every((aside) => {
    const way = wreck.clone().addScaledVector(right, aside).sub(from);
    return !castRayAll(from, way, way.length() - NEAR).some(stopsShells);
  });
}
