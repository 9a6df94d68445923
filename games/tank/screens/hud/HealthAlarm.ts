import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { clock } from '../../../../engine/time/Clock.ts';

/** Below this share of health the bar is red and the heart beats. */
const LOW = 0.35;
/** How much the heart grows with each beat, and how many frames a beat takes. */
const BEAT = 0.15;
const BEAT_FRAMES = 30;
/** How much it grows with a hit, and what is left of that after each frame. */
const JUMP = 0.45;
const CALMS = 0.86;

interface HealthBar {
  readonly xtRoot: Node2D;
  readonly xtMask: Node2D;
  readonly danger: Node2D;
  readonly heart: Node2D;
}

/** Lets the player see and feel that the next hits may be the last. */
export class HealthAlarm {
  /** How much the heart has grown with the last hit. It shrinks again by itself. */
  private grown = 0;

  constructor(private readonly bar: HealthBar) {}

  /** The player was hit. */
  jump(): void {
    this.grown = JUMP;
  }

  update(): void {
    const { xtRoot, xtMask, danger, heart } = this.bar;
    danger.visible = xtMask.width < xtRoot.width * LOW;
    const swing = danger.visible ? Math.abs(Math.sin((clock.frame / BEAT_FRAMES) * Math.PI)) : 0;
    heart.scale.set(1 + BEAT * swing + this.grown);
    this.grown *= CALMS;
  }
}
