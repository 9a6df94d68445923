import { DirectionalLight, HemisphereLight } from 'three';
import type { World } from '../../../engine/world/World.ts';
import { LOOKS } from './looks.ts';

/** Lights a preview as the menu is lit: soft light from all sides, and a sun a little to the left. */
export function lightPreview(world: World): void {
  const { soft, sun } = LOOKS[0]!;
  const light = new DirectionalLight(sun.color, sun.intensity);
  light.position.set(0.55, 1, 0.55);
  world.add(new HemisphereLight(soft.above, soft.below, soft.intensity), light);
}
