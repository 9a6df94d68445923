import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { clock } from '../../../engine/time/Clock.ts';

/** Degrees to either side, and ticks from one side to the other and back. */
const DEGREES = 10;
const TICKS = 72;

/** Rocks what it stands on. */
export class Shake extends Script<Node2D> {
  override onUpdate(): void {
    this.owner.angle = DEGREES * Math.sin((clock.frame / TICKS) * 2 * Math.PI);
  }
}

registerScript('scripts/Shake', Shake);
