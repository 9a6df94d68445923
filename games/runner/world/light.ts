import { DirectionalLight, HemisphereLight } from 'three';
import type { World } from '../../../engine/world/World.ts';

/** Soft light from the sky above and the warm floor below, and a sun a little to the left behind. */
const SKY = { above: '#dcefff', below: '#f0c7a6', intensity: 2.15 };
const SUN = { color: '#fff0d0', intensity: 2.1 };

export function lightPreview(world: World): void {
  const sun = new DirectionalLight(SUN.color, SUN.intensity);
  sun.position.set(0.55, 1, 0.55);
  world.add(new HemisphereLight(SKY.above, SKY.below, SKY.intensity), sun);
}

export function lightRace(world: World): void {
  const sun = new DirectionalLight(SUN.color, SUN.intensity);
  sun.position.set(0.75, 1, -0.3);
  world.add(new HemisphereLight(SKY.above, SKY.below, SKY.intensity), sun, sun.target);
}
