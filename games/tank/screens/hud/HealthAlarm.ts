import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { clock } from '../../../../engine/time/Clock.ts';

/** Below this share of health the bar is red and the heart beats. */
const LOW = 0.35;
/** How much the heart grows with each beat, and how many frames a beat takes. */
const BEAT = 0.15;
const BEAT_FRAMES = 30;

interface HealthBar {
  readonly xtRoot: Node2D;
  readonly xtMask: Node2D;
  readonly danger: Node2D;
  readonly heart: Node2D;
}

/** Lets the player see and feel that the next hits may be the last. */
export class HealthAlarm {
  constructor(private readonly bar: HealthBar) {}

  update(): void {
    const { xtRoot, xtMask, danger, heart } = this.bar;
    danger.visible = xtMask.width < xtRoot.width * LOW;
    const swing = danger.visible ? Math.abs(Math.sin((clock.frame / BEAT_FRAMES) * Math.PI)) : 0;
    heart.scale.set(1 + BEAT * swing);
  }
}
