import { Fog } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { rimColor } from '../../../engine/world/toy.ts';
import { GlobalD3Environment } from './GlobalD3Environment.ts';

/** The light of a place, for as long as the place is shown. Its colours lie in the place's own file. */
export class Daylight extends Script3D {
  /** Soft light from above and from the ground. */
  sky = '#dfe9ff';
  ground = '#f3c3a8';
  soft = 2.05;
  sun = '#fff0cd';
  strength = 2.2;
  /** On edges that look up. */
  rim = '#dfe8ff';
  fog = '#fbe3cf';
  /** Where the fog begins, and where it hides everything. */
  clear = 16;
  dense = 105;

  override onEnable(): void {
    const { Scene3D, Light, Ambient } = GlobalD3Environment;
    Ambient.color.set(this.sky);
    Ambient.groundColor.set(this.ground);
    Ambient.intensity = this.soft;
    Light.color.set(this.sun);
    Light.intensity = this.strength;
    rimColor.set(this.rim);
    Scene3D.fog = new Fog(this.fog, this.clear, this.dense);
  }
}

registerScript('Daylight', Daylight);
