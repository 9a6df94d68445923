import { Matrix4, type Object3D } from 'three';

/** Where a node is in the world. `version` grows whenever it has moved, by itself or with its parent. */
export interface Place {
  matrix: Matrix4;
  version: number;
}

interface Known extends Place {
  parent: Object3D | null;
  parentVersion: number;
  local: Matrix4;
  /** The round in which it was looked at last. */
  round: number;
}

const places = new WeakMap<Object3D, Known>();
const local = new Matrix4();
let round = 0;

/** Begins a new look: nodes may have moved since the last one. */
export function lookAgain(): void {
  round++;
}

/**
 * Asks where a node is. Colliders are many and rarely move: this tells it for little, without working
 * out the places of the whole world.
 */
export function placeOf(node: Object3D): Place {
  let place = places.get(node);
  if (place?.round === round) return place;
  if (!place) {
    place = {
      matrix: new Matrix4(),
      version: 0,
      parent: null,
      parentVersion: -1,
      local: new Matrix4(),
      round,
    };
    places.set(node, place);
  }
  place.round = round;
  const { parent } = node;
  const outer = parent && placeOf(parent);
  const outerVersion = outer ? outer.version : 0;
  local.compose(node.position, node.quaternion, node.scale);
  if (place.parent === parent && place.parentVersion === outerVersion && place.local.equals(local))
    return place;
  place.parent = parent;
  place.parentVersion = outerVersion;
  place.local.copy(local);
  if (outer) place.matrix.multiplyMatrices(outer.matrix, local);
  else place.matrix.copy(local);
  place.version++;
  return place;
}
