import { MeshDepthMaterial, Vector3 } from 'three';
import type { Sun } from '../../../engine/world/Sun.ts';
import { WHITE } from './blank.ts';

/** How far from the light's own distance the shadows' room reaches: things on a table are small. */
const ROOM = 1.5;
/** The light stands so far from the middle of its shadows. */
const DISTANCE = 15;

/** Lets a sun of the salon throw shadows on so much of the table, in units, round a place. */
export function castSmallShadows(sun: Sun, middle: Vector3, size: number, strength = 0.42): void {
  const scene = sun.parent!;
  const ahead = middle.clone().sub(scene.getWorldPosition(new Vector3()));
  sun.castShadows({ follow: scene, ahead, width: size, depth: size, strength });
  const { shadow } = sun;
  Object.assign(shadow.camera, { near: DISTANCE - ROOM, far: DISTANCE + ROOM });
  shadow.camera.updateProjectionMatrix();
  shadow.mapSize.set(2048, 2048);
  shadow.radius = 4;
  shadow.bias = -0.0012;
  shadow.normalBias = 0.002;
}

/**
 * For the shadow of a sticker's film, with its holes. All films share it: the renderer would make one for each, and the
 * graphics card would learn it anew every time.
 */
export const filmShadow = new MeshDepthMaterial({ map: WHITE, alphaTest: 0.5 });

/**
 * For the shadow of what is painted on. The renderer's own material for shadows remembers the last picture that it
 * has met, and would bring it to the graphics card again when it has ended.
 */
export const solidShadow = new MeshDepthMaterial();
Object.defineProperty(solidShadow, 'map', { get: () => null, set: () => {} });
