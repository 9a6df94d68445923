/*
 * Turns posed three.js meshes into a plain Shape and gathers such shapes into one picture. Points
 * and normals are baked in world space, so the result no longer needs the mesh or its bones. The
 * mesh must have normals, colours and an index, and its world matrix and bones must be up to date
 * beforehand.
 */
import { Matrix4, type Mesh, SkinnedMesh, Vector3 } from 'three';
import { Shape } from './Shape.ts';

/** What is seen of a mesh, as its place and its bones hold it now. Of several materials, only the first counts. */
export function surfaceOf(mesh: Mesh): Shape {
  const shape = new Shape();
  const { position, normal, color, uv } = mesh.geometry.attributes;
  const held = (at: number, point: Vector3) =>
    (mesh instanceof SkinnedMesh ? mesh.applyBoneTransform(at, point) : point).applyMatrix4(mesh.matrixWorld);
  const [point, tip] = [new Vector3(), new Vector3()];
  for (let at = 0; at < position!.count; at++) {
    point.fromBufferAttribute(position!, at);
    // The normal travels as a second point a little way off, through the same bones and matrix;
    // the difference gives the new direction. It must be set before held() moves the first point
    // in place.
    tip.fromBufferAttribute(normal!, at).multiplyScalar(0.01).add(point);
    held(at, point);
    held(at, tip);
    shape.positions.push(...point.toArray());
    shape.normals.push(...tip.sub(point).normalize().toArray());
    shape.colors.push(color!.getX(at), color!.getY(at), color!.getZ(at));
    shape.uvs.push(uv?.getX(at) ?? 0, uv?.getY(at) ?? 0);
  }
  const [first] = mesh.geometry.groups;
  // Without groups the count is undefined, and slice takes the whole index.
  for (const index of mesh.geometry.index!.array.slice(0, first?.count)) shape.indices.push(index);
  return shape;
}

/** Adds a part to a picture, moved there as a whole. */
export function addPart(picture: Shape, part: Shape, place = new Matrix4()): void {
  // The part's indices start at 0: with 100 points in the picture already, its 0 becomes 100.
  const first = picture.points;
  const vector = new Vector3();
  for (let at = 0; at < part.points; at++) {
    picture.positions.push(
      ...vector
        .fromArray(part.positions, at * 3)
        .applyMatrix4(place)
        .toArray(),
    );
    // Turned without the shift of the matrix, and brought back to length 1.
    picture.normals.push(
      ...vector
        .fromArray(part.normals, at * 3)
        .transformDirection(place)
        .toArray(),
    );
  }
  for (const value of part.colors) picture.colors.push(value);
  for (const value of part.uvs) picture.uvs.push(value);
  for (const index of part.indices) picture.indices.push(index + first);
}
