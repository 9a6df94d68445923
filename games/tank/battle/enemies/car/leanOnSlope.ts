import { MathUtils, type Object3D, Vector3 } from 'three';
import { castRayAll } from '../../../../../engine/world/rays.ts';
import { placeOf } from '../../space.ts';

const DOWN = new Vector3(0, -1, 0);
const UP = new Vector3(0, 1, 0);
/** Degrees that the body may be off before it follows, and the share that it follows in a tick. */
const SLACK = 3;
const FOLLOWS = 0.1;

/** Tilts a car's body to the ground under it. */
export function leanOnSlope(car: Object3D, body: Object3D): void {
  const from = placeOf(car);
  const ground = castRayAll(from.clone().setY(from.y + 0.5), DOWN, Math.abs(from.y) + 1.5).find(
    ({ node }) => node.name === 'Ground_Green',
  );
  if (!ground) return;
  const wanted = -ground.normal.angleTo(UP);
  const off = wanted - body.rotation.x;
  body.rotation.x = Math.abs(MathUtils.radToDeg(off)) > SLACK ? body.rotation.x + off * FOLLOWS : wanted;
}
