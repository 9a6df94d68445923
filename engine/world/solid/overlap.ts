import { Vector3 } from 'three';
import { OBB } from 'three/addons/math/OBB.js';
import { BoxShape } from './BoxShape.ts';
import { CapsuleShape } from './CapsuleShape.ts';
import { MeshShape } from './MeshShape.ts';
import type { Push, Shape } from './Shape.ts';
import type { Solid } from './solids.ts';

/** Whether two solids touch or hold one another. */
export function overlap(
  { trigger: isTrigger, shape: one }: Solid,
  { trigger, shape: other }: Solid,
): boolean {
  if (!one.bounds.intersectsBox(other.bounds)) return false;
  // The triangles of a trigger are only its skin; it takes up the room between them.
  if ((isTrigger && one instanceof MeshShape) || (trigger && other instanceof MeshShape)) return true;
  if (one instanceof CapsuleShape) return holdsPart(other, one);
  if (other instanceof CapsuleShape) return holdsPart(one, other);
  // The balls inside of two boxes are soon compared.
  if (one instanceof BoxShape && other instanceof BoxShape) {
    const reach = one.radius + other.radius;
    if (one.frame.middle.distanceToSquared(other.frame.middle) < reach * reach) return true;
  }
  return boxOf(one, boxA).intersectsOBB(boxOf(other, boxB));
}

/** Whether one of a capsule's balls touches the other shape. */
function holdsPart(shape: Shape, { balls, radius }: CapsuleShape): boolean {
  return balls.some((ball) => {
    shape.push(ball, radius, push);
    return push.depth > 0;
  });
}

/** Whatever isn't a box counts as the one round it. */
function boxOf(shape: Shape, box: OBB): OBB {
  if (shape instanceof BoxShape) {
    const [x, y, z] = shape.frame.axes;
    box.center.copy(shape.frame.middle);
    box.halfSize.copy(shape.half);
    box.rotation.set(x.x, y.x, z.x, x.y, y.y, z.y, x.z, y.z, z.z);
  } else box.fromBox3(shape.bounds);
  return box;
}

const push: Push = { depth: 0, normal: new Vector3() };
const boxA = new OBB();
const boxB = new OBB();
