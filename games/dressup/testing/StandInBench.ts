/*
 * Stands in for the real bench without any painting: holding the finger down is enough. A press or
 * a move starts the count, updateGame turns the hanger and reports the share on each tick, and a
 * new colour or pattern sets the count back to 0.
 */
import { type Color, Mesh, type MeshLambertMaterial, type Object3D, Texture } from 'three';
import { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { Bench, BenchEvents, BenchPlace } from '../room/Bench.ts';
import { partOf } from '../room/parts.ts';

/** Ticks with the finger down that cover a garment. */
const ENOUGH = 60;

/** Paints a garment by itself while a finger is down. */
export class StandInBench extends Dispatcher<BenchEvents> implements Bench {
  readonly clothEnds = [1.1, 0.7] as const;
  private readonly look = new Texture();
  private ticks = 0;
  private isDown = false;
  private paint: Color | null = null;

  constructor(private readonly place: BenchPlace) {
    super();
  }

  putAway(): void {}
  begin(cloth: Object3D): void {
    const mesh = partOf(cloth, 'yifu');
    if (mesh instanceof Mesh) this.paint = (mesh.material as MeshLambertMaterial).color;
  }
  colorCloth(id: number): void {
    this.ticks = 0;
    // This changes the colour object of the garment's own material in place, so the garment shows
    // it at once. The id sets the hue: 5 gives 0.5.
    this.paint?.setHSL(id / 10, 0.7, 0.6);
  }
  brushCloth(): void {
    this.ticks = 0;
  }
  touched(x: number): boolean {
    return x > 200;
  }
  press(): void {
    this.isDown = true;
  }
  move(): void {
    this.isDown = true;
  }
  release(): void {
    if (this.isDown && this.ticks > ENOUGH) this.emit('covered');
    this.isDown = false;
  }
  updateGame(): void {
    if (!this.isDown) return;
    this.place.hanger.rotation.y += 0.02;
    this.ticks++;
    this.emit('progress', this.ticks / ENOUGH);
    // The share reaches 1 at tick 60, and this first fires at tick 61.
    if (this.ticks > ENOUGH) this.emit('covered');
  }
  takeLook(): Texture {
    return this.look;
  }
  async onSPRAYComplete(): Promise<void> {}
  async onBRUSHComplete(): Promise<void> {}
}
