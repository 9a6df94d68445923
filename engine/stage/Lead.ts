import type { PointData } from 'pixi.js';
import { clock } from '../time/Clock.ts';

/** A finger that has gone so far rubs, in units of the stage. One that only rests trembles less. */
const RUBS = 12;
/** One that hasn't rubbed for so many ticks rests. */
const RESTS = 20;

/**
 * Which of several fingers has the tool: the last one that came down. But when that only rests, as a palm does, the
 * tool goes back to whoever rubs on.
 */
export class Lead {
  /** The finger that has it. */
  finger: number | undefined;
  private rubbedAt = Number.NEGATIVE_INFINITY;
  /** The fingers on the glass, each with the place from which it is seen to rub. */
  private readonly marks = new Map<number, PointData>();

  press(finger: number, { x, y }: PointData): void {
    this.marks.set(finger, { x, y });
    this.finger = finger;
    this.rubbedAt = Number.NEGATIVE_INFINITY;
  }

  /** Answers whether the finger has taken the tool back by this. */
  move(finger: number, { x, y }: PointData): boolean {
    const mark = this.marks.get(finger);
    if (!mark || Math.hypot(x - mark.x, y - mark.y) < RUBS) return false;
    this.marks.set(finger, { x, y });
    const takes = finger !== this.finger && clock.frame - this.rubbedAt >= RESTS;
    if (takes) this.finger = finger;
    if (finger === this.finger) this.rubbedAt = clock.frame;
    return takes;
  }

  /** Answers whether it had the tool. */
  lift(finger: number): boolean {
    this.marks.delete(finger);
    if (finger !== this.finger) return false;
    this.finger = undefined;
    this.rubbedAt = Number.NEGATIVE_INFINITY;
    return true;
  }

  /** Takes the tool away: whatever is on the glass now has to come down anew. */
  end(): void {
    this.marks.clear();
    this.finger = undefined;
  }
}
