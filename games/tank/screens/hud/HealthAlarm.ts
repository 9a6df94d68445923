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
/** How much of the way to what is left the strip of lost health shrinks in a frame. */
const SHRINKS = 0.05;
/**
 * How red the rim of the picture gets: at least so much with a hit, so much for all health at once, so much while the
 * heart beats, and never more; and what is left of it after each frame. One bullet is a flicker, a volley is a storm.
 */
const GLOW = { hit: 0.1, loss: 12, beat: 0.4, most: 0.8, fades: 0.955 };

interface Danger {
  readonly xtRoot: Node2D;
  readonly xtMask: Node2D;
  /** What was lost just now. */
  readonly lost: Node2D;
  readonly danger: Node2D;
  readonly heart: Node2D;
  /** The red rim round the picture. */
  readonly hurt: Node2D;
  /** The way out of the scope, and out of danger. */
  readonly wayOut: Node2D;
}

/** Lets the player see and feel what hits him, and that the next hits may be the last. */
export class HealthAlarm {
  /** How much the heart has grown with the last hit. It shrinks again by itself. */
  private grown = 0;
  private glow = 0;
  private width = 0;
  private isCalm = false;

  constructor(private readonly bar: Danger) {}

  /** The player was hit. */
  jump(): void {
    this.grown = JUMP;
  }

  /** The battle is won: nothing beats any more. */
  calm(): void {
    this.isCalm = true;
  }

  update(): void {
    const { xtRoot, xtMask, danger, heart, wayOut } = this.bar;
    danger.visible = xtMask.width < xtRoot.width * LOW;
    const beats = danger.visible && !this.isCalm;
    const swing = beats ? Math.abs(Math.sin((clock.frame / BEAT_FRAMES) * Math.PI)) : 0;
    heart.scale.set(1 + BEAT * swing + this.grown);
    // Hidden, the tank can't be hit: that way out beats with the heart.
    wayOut.scale.set(1 + BEAT * swing);
    this.grown *= CALMS;
    this.showLoss(swing);
  }

  private showLoss(swing: number): void {
    const { xtRoot, xtMask, lost, hurt } = this.bar;
    const loss = (this.width - xtMask.width) / xtRoot.width;
    this.width = xtMask.width;
    lost.width = Math.max(lost.width + (xtMask.width - lost.width) * SHRINKS, xtMask.width);
    this.glow *= GLOW.fades;
    if (loss > 0) this.glow = Math.min(this.glow + GLOW.hit + GLOW.loss * loss, GLOW.most);
    hurt.alpha = Math.max(this.glow, GLOW.beat * swing);
    hurt.visible = hurt.alpha > 0.01;
  }
}
