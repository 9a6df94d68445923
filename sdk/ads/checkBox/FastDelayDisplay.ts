import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScripts } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { page } from '../../core/page.ts';
import { state } from '../../core/state.ts';

const GROW_MS = 200;

/** The size a button has when nothing delays it. A second display may come while it still grows. */
const usual = new WeakMap<Node2D, { x: number; y: number }>();

/** Lets a button appear a little later, as the settings ask. */
export class FastDelayDisplay extends Script<Node2D> {
  override onAwake(): void {
    if (!page.tavoSdk) return;
    const button = this.owner;
    // The last display counts.
    for (const earlier of getScripts(button, FastDelayDisplay)) if (earlier !== this) earlier.destroy();
    if (!usual.has(button)) usual.set(button, { x: button.scale.x, y: button.scale.y });
    const { x, y } = usual.get(button)!;
    button.middle ??= 'origin';
    tweens.stop(button.scale);
    button.scale.set(0);
    timers.once(state.pushDelayDisplay, this, () => {
      tweens.to(button.scale, { x, y }, GROW_MS, { done: () => this.destroy() });
    });
  }
}
