import { type Material, Matrix4, Mesh, type Skeleton, SkinnedMesh } from 'three';
import { materialNamed, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { SCALE } from './figure/skeleton.ts';

interface MeshOptions {
  /** It wears a picture. */
  uv?: boolean;
  casts?: boolean;
  /** Triangles are left out where the surface moves by no more than this share of its size. */
  thin?: number;
}

/** Steps of a mesh that is seen from near, between its middle and its edge. */
const FINE = 2 ** 15;

/** A shape in centimetres as a mesh that stands by itself. */
export function still(
  name: string,
  shape: Shape,
  material: string,
  { uv, casts = true, thin }: MeshOptions = {},
): Mesh {
  const geometry = shape.geometry({ uv }).scale(SCALE, SCALE, SCALE);
  geometry.userData = { thin };
  geometry.deleteAttribute('skinIndex');
  geometry.deleteAttribute('skinWeight');
  const mesh = Object.assign(new Mesh(geometry, materialNamed(material)), { name });
  return casts ? withExtras(mesh, { casts }) : mesh;
}

/** A shape in centimetres as a mesh that her bones move. */
export function worn(
  name: string,
  shape: Shape,
  skeleton: Skeleton,
  material: Material = materialNamed('toy:lady'),
  { uv, casts = true, thin }: MeshOptions = {},
): SkinnedMesh {
  const geometry = shape.geometry({ uv }).scale(SCALE, SCALE, SCALE);
  geometry.userData = { steps: FINE, thin };
  const mesh = Object.assign(new SkinnedMesh(geometry, material), { name });
  mesh.bind(skeleton, new Matrix4());
  return casts ? withExtras(mesh, { casts }) : mesh;
}
