import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const MS = 500;
/** From each size to the next one. Any other size first goes to the full one. */
const NEXT: Readonly<Record<number, number>> = { 1: 0.9, 0.9: 1, 0.6: 0.7, 0.7: 0.6 };

/** Lets a part of a screen breathe. */
export class Breathe extends Script<Node2D> {
  isPlaying = false;

  override onEnable(): void {
    this.isPlaying = true;
    this.step();
  }

  override onDisable(): void {
    this.isPlaying = false;
    screenTweens.stop(this.owner.scale);
  }

  private step(): void {
    const { scale } = this.owner;
    const size = NEXT[scale.x] ?? 1;
    screenTweens.to(scale, { x: size, y: size }, MS, {
      done: () => {
        // Sums of steps fall a little short.
        scale.set(size);
        if (this.isPlaying) this.step();
      },
    });
  }
}

registerScript('script/core/Breathe', Breathe);
