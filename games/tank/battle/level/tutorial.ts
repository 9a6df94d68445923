import { timers } from '../../../../engine/time/Timers.ts';
import type { BattleHud } from '../outside/BattleHud.ts';

/** The levels in which hands show what to do. */
export const TUTORIAL_LEVELS = 3;
/** The hand on the fire button grows and shrinks between these sizes, a little every other frame. */
const SMALLEST = 0.7;
const LARGEST = 1.3;
const PULSE = 0.02;

/** Lets the hand on the fire button pulse until the button is pressed. */
export class PulsingHand {
  /** 0 while it shrinks, 1 while it grows. */
  zhiyinState: 0 | 1 = 0;

  constructor(private readonly hud: () => BattleHud | null) {}

  show(): void {
    const hand = this.hud()?.zhiyin3;
    if (!hand) return;
    hand.visible = true;
    this.zhiyinState = 0;
    timers.frameLoop(2, this, this.zhiyin3);
  }

  /** One step of the pulse. */
  zhiyin3(): void {
    const hand = this.hud()?.zhiyin3;
    if (!hand) return;
    const size = hand.scale.x + (this.zhiyinState === 0 ? -PULSE : PULSE);
    hand.scale.set(size);
    if (size <= SMALLEST) this.zhiyinState = 1;
    else if (size >= LARGEST) this.zhiyinState = 0;
  }

  clearZhiYin3(): void {
    timers.clear(this, this.zhiyin3);
    const hand = this.hud()?.zhiyin3;
    if (hand) hand.visible = false;
  }
}
