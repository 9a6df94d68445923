import { Matrix4, type Object3D, Quaternion, Vector3 } from 'three';

/** Where a node is in the world. `version` grows whenever it has moved, by itself or with its parent. */
export interface Place {
  matrix: Matrix4;
  version: number;
}

interface Known extends Place {
  parent: Object3D | null;
  parentVersion: number;
  /** How it stood in its parent. */
  position: Vector3;
  quaternion: Quaternion;
  scale: Vector3;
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
      position: new Vector3(),
      quaternion: new Quaternion(),
      scale: new Vector3(),
      round,
    };
    places.set(node, place);
  }
  place.round = round;
  const { parent, position, quaternion, scale } = node;
  const outer = parent && placeOf(parent);
  const outerVersion = outer ? outer.version : 0;
  const parentStands = place.parent === parent && place.parentVersion === outerVersion;
  if (parentStands && standsStill(place, node)) return place;
  place.parent = parent;
  place.parentVersion = outerVersion;
  place.position.copy(position);
  place.quaternion.copy(quaternion);
  place.scale.copy(scale);
  local.compose(position, quaternion, scale);
  if (outer) place.matrix.multiplyMatrices(outer.matrix, local);
  else place.matrix.copy(local);
  place.version++;
  return place;
}

const standsStill = (place: Known, { position, quaternion, scale }: Object3D): boolean =>
  place.position.equals(position) && place.quaternion.equals(quaternion) && place.scale.equals(scale);
