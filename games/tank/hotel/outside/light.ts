import { type Object3D, Vector3 } from 'three';
import { addScript } from '../../../../engine/script/life.ts';
import { Gathering } from '../../../../engine/world/Gathering.ts';
import { Sun } from '../../../../engine/world/Sun.ts';
import type { World } from '../../../../engine/world/World.ts';

/** What the shadows cover: all that is seen, and it is seen far behind the player. */
const SHADOWS = { width: 24, depth: 26, points: 1024, strength: 0.5 };
const AHEAD = -7;

/** Lets the sun throw shadows where the camera looks, and all small things be drawn together. */
export function lightHotel(hotel: World, cameraRoot: Object3D): void {
  hotel.traverse((node) => {
    if (node instanceof Sun)
      node.castShadows({ follow: cameraRoot, ahead: new Vector3(0, 0, AHEAD), ...SHADOWS });
  });
  addScript(hotel, Gathering);
}
