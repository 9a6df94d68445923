import { type Object3D, Vector3 } from 'three';

/** A place in the water, and the radius of what stands there. */
export interface Post {
  x: number;
  z: number;
  radius: number;
}

/** A piece that lies deeper than this has no pillar at the surface yet. */
const SUNK = -5;

/** What stands in the sea now. Models mark it with children of a node "foam", as large as it is thick. */
export function postsIn(world: Object3D): Post[] {
  const found: Post[] = [];
  for (const part of world.children)
    for (const { visible, children, position } of part.children) {
      if (!visible || position.y < SUNK) continue;
      const marks = children.find(({ name }) => name === 'foam');
      if (!marks) continue;
      marks.updateWorldMatrix(true, false);
      for (const mark of marks.children) {
        const { x, z } = place.copy(mark.position).applyMatrix4(marks.matrixWorld);
        found.push({ x, z, radius: mark.scale.x });
      }
    }
  return found;
}

const place = new Vector3();
