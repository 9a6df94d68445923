import { Group, Matrix4, Mesh, MeshBasicMaterial, type Object3D, Vector3 } from 'three';
import type { NodeExtras, Triple } from '../../engine/world/extras.ts';
import type { Shape } from './shape/Shape.ts';

// Short ways to put the tree of a prefab or a scene together.

const materials = new Map<string, MeshBasicMaterial>();

/** One material for all that bear its name. */
export function materialNamed(name: string): MeshBasicMaterial {
  if (!materials.has(name)) materials.set(name, new MeshBasicMaterial({ name }));
  return materials.get(name)!;
}

export function node(name: string, at: Triple = [0, 0, 0], ...children: Object3D[]): Group {
  const group = new Group();
  group.name = name;
  group.position.set(...at);
  if (children.length > 0) group.add(...children);
  return group;
}

export function withExtras<Node extends Object3D>(node: Node, extras: NodeExtras): Node {
  node.userData = extras;
  return node;
}

/** A mesh of a shape, shown in the material of that name. */
export function meshOf(name: string, shape: Shape, material: string, { uv = false } = {}): Mesh {
  const mesh = new Mesh(shape.geometry({ uv }), materialNamed(material));
  mesh.name = name;
  return mesh;
}

/** A sun that stands in a direction. */
export function sunFrom(color: string, intensity: number, ...from: Triple): Object3D {
  const sun = withExtras(node('Directional Light'), { light: { color, intensity } });
  const turn = new Matrix4().lookAt(new Vector3(...from), new Vector3(), new Vector3(0, 1, 0));
  sun.quaternion.setFromRotationMatrix(turn);
  return sun;
}
