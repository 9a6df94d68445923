import { type PerspectiveCamera, Scene } from 'three';
import { endLife, isActive, setRoot } from '../script/life.ts';

const shown: World[] = [];

/** A 3D scene. Several may be shown at once; each is seen through a camera of its own. */
export class World extends Scene {
  /** What it is seen through. Without one it lives, but is not drawn. */
  camera: PerspectiveCamera | null = null;
}

/** Puts a world on the stage, before those that are there. Its scripts wake in this call. */
export function showWorld(world: World): void {
  if (shown.includes(world)) return;
  shown.push(world);
  setRoot(world, true);
}

/** Ends a world with everything in it. */
export function endWorld(world: World): void {
  shown.splice(shown.indexOf(world), 1);
  endLife(world);
  setRoot(world, false);
}

export const activeWorlds = (): World[] => shown.filter(isActive);
