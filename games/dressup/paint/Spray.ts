import { Color, type Object3D, SRGBColorSpace, type Texture } from 'three';
import { getScripts } from '../../../engine/script/life.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import { dress } from '../room/dress.ts';
import { partOf } from '../room/parts.ts';
import { switches } from '../save/switches.ts';
import { Tool } from './Tool.ts';

/** A held can buzzes so often, in milliseconds. */
const BUZZES_MS = 25;

/** The spray can. While it is held, it hisses, mists and buzzes. */
export class Spray extends Tool {
  declare bottle: Object3D;
  /** The nozzle: paint comes from here. */
  declare paint: Object3D;
  /** Mist and droplets. */
  private particles: Particles[] = [];
  isPlaying = true;
  private vibrateShortInterval = 0;

  override onAwake(): void {
    this.carry('pengqi');
    this.bottle = partOf(this.body, 'pengqi 1');
    this.paint = partOf(this.body, 'paint');
    this.particles = this.paint.children.flatMap((child) => getScripts(child, Particles));
  }

  /** Its mist begins by itself with it. */
  override onEnable(): void {
    this.isPlaying = true;
  }

  /** One tick of it, held or not. Answers whether it has begun or ended. */
  playParticle(isHeld: boolean): boolean {
    if (isHeld) this.buzz();
    if (isHeld === this.isPlaying) return false;
    this.isPlaying = isHeld;
    this.playAni(isHeld ? 'stand' : 'shake');
    for (const particles of this.particles) {
      if (isHeld) particles.play();
      else particles.stop();
    }
    return true;
  }

  /** Shows the colour on the can and in its mist. */
  setTexture(texture: Texture, pixels: Readonly<Uint8Array>): void {
    dress(this.bottle, texture);
    const [red = 0, green = 0, blue = 0] = pixels;
    const color = new Color().setRGB(red / 255, green / 255, blue / 255, SRGBColorSpace);
    for (const particles of this.particles)
      particles.settings = { ...particles.settings, colors: [`#${color.getHexString()}`] };
  }

  private buzz(): void {
    if (!switches.vibrate) return;
    this.vibrateShortInterval += TICK;
    if (this.vibrateShortInterval < BUZZES_MS) return;
    this.vibrateShortInterval = 0;
    globalThis.tavoSdk?.vibrateShort();
  }
}
