import { Object3D } from 'three';
import { World } from './World.ts';

/** A new copy of a loaded prefab (`.lh`). */
export function makePrefab(_path: string): Object3D {
  return new Object3D();
}

/** The world of a loaded scene (`.ls`); each call makes a new one. */
export function takeScene(_path: string): World {
  return new World();
}
