import { Vector3 } from 'three';
import { Sun } from '../../../engine/world/Sun.ts';
import type { World } from '../../../engine/world/World.ts';

/** Between her podium and the stand; wide enough for both. */
const PLACE = { ahead: new Vector3(-0.75, 0.6, 0.36), width: 3.6, depth: 3.2 };

/** Lets the sun throw soft shadows on the room. Nothing stands far from it. */
export function castShadows(world: World): void {
  for (const sun of world.children)
    if (sun instanceof Sun)
      sun.castShadows({ follow: world, ...PLACE, strength: 0.42, points: 1024, softness: 4 });
}
