import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

/** It is down and up again in so many milliseconds. */
export const RUB_MS = 1600;

/** A hand that rubs the cloth from end to end: whoever does the same has it covered. */
export class RubbingHand {
  constructor(
    /** Its place is the fingertip. */
    private readonly hand: Node2D,
    /** Where on the stage the cloth begins and ends, from the top down. It moves when the phone is turned. */
    private readonly clothEnds: () => readonly [upper: number, lower: number],
  ) {}

  begin(): void {
    this.stop();
    const step = (done: number) => this.moveTo((1 - Math.cos(2 * Math.PI * done)) / 2);
    screenTweens.to<Node2D>(this.hand, {}, RUB_MS, { times: 0, step });
    step(0);
  }

  stop(): void {
    screenTweens.stop(this.hand);
  }

  /** To so much of the way from the upper end to the lower one. */
  private moveTo(share: number): void {
    const [upper, lower] = this.clothEnds();
    this.hand.y = this.hand.parent!.toLocal({ x: 0, y: upper + (lower - upper) * share }).y;
  }
}
