import type { Object3D } from 'three';
import { setActive } from '../../../../../engine/script/life.ts';
import { UserStore } from '../../../save/UserStore.ts';

/** Ticks until an empty rack is filled again. */
const REFILL = 30;

/** The rockets that are seen on a rocket tank. Each launch takes one away. */
export class Rack {
  private left = 0;

  constructor(private readonly models: readonly Object3D[]) {}

  launch(number: number): void {
    this.models.forEach((model, at) => {
      setActive(model, at > number);
    });
    if (number === this.models.length - 1) this.left = REFILL;
  }

  update(): void {
    if (this.left <= 0) return;
    this.left -= UserStore.frameOffsetValue;
    if (this.left <= 0) for (const model of this.models) setActive(model, true);
  }
}
