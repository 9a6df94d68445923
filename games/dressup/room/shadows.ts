import { Vector3 } from 'three';
import type { Share } from '../../../engine/Share.ts';
import { Sun } from '../../../engine/world/Sun.ts';
import type { World } from '../../../engine/world/World.ts';

/** Between her podium and the stand; wide enough for both. */
const PLACE = { ahead: new Vector3(-0.75, 0.6, 0.36), width: 3.6, depth: 3.2 };

/** The floors are so bright that a weaker shadow isn't seen on them, and her feet would float. */
const STRENGTH: Share = 0.9;

/** Lets the sun throw soft shadows on the room. Nothing stands far from it. */
export function castShadows(world: World): void {
  for (const sun of world.children)
    if (sun instanceof Sun)
      sun.castShadows({ follow: world, ...PLACE, strength: STRENGTH, points: 1024, softness: 4 });
}
