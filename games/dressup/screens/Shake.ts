import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';

/** Degrees to either side, and ticks from one side to the other and back. */
const DEGREES = 10;
const TICKS = 72;

/** Rocks what it stands on, evenly, from the middle on. */
export class Shake extends Script<Node2D> {
  private ticks = 0;

  override onUpdate(): void {
    const quarters = ((++this.ticks / TICKS) * 4 + 1) % 4;
    this.owner.angle = DEGREES * (1 - Math.abs(quarters - 2));
  }
}

registerScript('scripts/Shake', Shake);
