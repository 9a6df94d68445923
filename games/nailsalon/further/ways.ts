import { MathUtils, type Object3D, Vector3 } from 'three';
import { lookAt, turn, turnOf } from '../../../engine/world/turns.ts';

// Ways over a level floor, for customers who walk about. Pledged.

const FAR = 5;

/** So far in a direction: 0 is +z, a quarter turn +x. */
export function caluMoveVector(
  angle: number,
  distance: number,
  inRadians = false,
  out = new Vector3(),
  reverse = false,
): Vector3 {
  const turned = inRadians ? angle : MathUtils.degToRad(angle);
  const way = reverse ? -distance : distance;
  return out.set(Math.sin(turned) * way, 0, Math.cos(turned) * way);
}

/** Lets a node look in a direction, in radians: 0 is +x, a quarter turn +z. */
export function radiansYTo(node: Object3D, angle: number, reverse = false): void {
  const way = reverse ? -FAR : FAR;
  const ahead = new Vector3(Math.cos(angle) * way, 0, Math.sin(angle) * way);
  lookAt(node, ahead.add(node.getWorldPosition(new Vector3())));
}

/** Turns a node on towards `-limit` degrees; `speed` is for a second of sixty frames, `dt` how many have passed. */
export function rotationYto(node: Object3D, limit: number, speed: number, dt: number): void {
  const { x, y, z } = turnOf(node);
  if (y < -limit) turn(node, x, Math.min(y - (limit * speed * dt) / 60, -limit), z);
}
