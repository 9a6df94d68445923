import { Script3D } from '../../../../engine/world/Script3D.ts';
import { endLater } from '../effects.ts';

/** An effect that takes itself away. */
export class TimedEffect extends Script3D {
  override onEnable(): void {
    endLater(this.owner, 3000);
  }

  /** A whole number from `a` up to `b`, without `b`. */
  random(a: number, b: number): number {
    return a + Math.floor(Math.random() * (b - a));
  }
}
