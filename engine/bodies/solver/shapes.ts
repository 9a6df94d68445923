import { ColliderDesc } from '@dimforge/rapier3d';
import { Matrix4, type Quaternion, Vector3 } from 'three';
import { BoxShape } from '../../world/solid/BoxShape.ts';
import { CapsuleShape } from '../../world/solid/CapsuleShape.ts';
import type { MeshShape } from '../../world/solid/MeshShape.ts';
import type { Frame, Shape } from '../../world/solid/Shape.ts';

/** What is thinner is no shape for the solver. */
const THINNEST = 0.001;

/** How large a shape is in the world; when it changes, the solver needs another one. */
export function sizeOf(shape: Shape, into: Vector3): Vector3 {
  if (shape instanceof BoxShape) return into.copy(shape.half);
  if (shape instanceof CapsuleShape) return into.set(shape.radius, shape.core.distance() / 2, 0);
  return into.copy(shape.frame.scale);
}

/** A shape in the solver's own form. What flies can't be hollow: a mesh gets a skin drawn tight round it. */
export function formFor(shape: Shape, flies: boolean): ColliderDesc {
  const { x, y, z } = sizeOf(shape, size);
  if (shape instanceof BoxShape)
    return ColliderDesc.cuboid(Math.max(x, THINNEST), Math.max(y, THINNEST), Math.max(z, THINNEST));
  if (shape instanceof CapsuleShape) return y > THINNEST ? ColliderDesc.capsule(y, x) : ColliderDesc.ball(x);
  const corners = unmirrored(shape as MeshShape);
  // What lies in one plane has no skin.
  if (flies) return ColliderDesc.convexHull(corners) ?? ColliderDesc.ball(THINNEST);
  return ColliderDesc.trimesh(
    corners,
    Uint32Array.from({ length: corners.length / 3 }, (_, at) => at),
  );
}

/** How a shape is turned in the world. */
export function turnOf({ axes: [x, y, z] }: Frame, into: Quaternion): Quaternion {
  const isMirrored = cross.crossVectors(x, y).dot(z) < 0;
  return into.setFromRotationMatrix(matrix.makeBasis(x, y, isMirrored ? side.copy(z).negate() : z));
}

/** The solver knows no mirrors: what a mirrored node shows is turned over in the shape itself. */
function unmirrored({ frame: { axes }, corners }: MeshShape): Float32Array {
  const [x, y, z] = axes;
  if (cross.crossVectors(x, y).dot(z) >= 0) return corners;
  return corners.map((value, at) => (at % 3 === 2 ? -value : value));
}

const size = new Vector3();
const cross = new Vector3();
const side = new Vector3();
const matrix = new Matrix4();
