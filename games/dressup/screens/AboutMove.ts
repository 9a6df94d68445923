import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';

/** Design units that it goes in each tick. */
const STEP = 4;

/** Slides its node from side to side, as long as that is seen. */
export class AboutMove extends Script<Node2D> {
  minX = 0;
  maxX = 336;
  private curr = 168;
  private leftMove = false;

  override onUpdate(): void {
    if (!this.owner.visible) return;
    if (this.leftMove ? this.curr <= this.minX : this.curr >= this.maxX) this.leftMove = !this.leftMove;
    this.curr += this.leftMove ? -STEP : STEP;
    this.owner.x = this.curr;
  }
}
