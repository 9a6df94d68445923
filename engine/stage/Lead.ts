import type { PointData } from 'pixi.js';
import { clock } from '../time/Clock.ts';

/** A finger that has gone so far rubs, in units of the stage. One that only rests trembles less. */
const RUBS = 12;
/** One that hasn't rubbed for so many ticks rests. */
const RESTS = 20;

/** A finger on the glass. */
interface Touch {
  at: PointData;
  /** The place from which it is seen to rub. */
  mark: PointData;
  /** It has rubbed with the tool. */
  hasWorked: boolean;
}

/**
 * Which of several fingers has the tool: the last one that came down. But when that only rests, as a palm does, the
 * tool goes back to whoever rubs on; and when it has only come and gone, to whoever worked before.
 */
export class Lead {
  /** The finger that has it. */
  finger: number | undefined;
  private rubbedAt = Number.NEGATIVE_INFINITY;
  private readonly touches = new Map<number, Touch>();

  /** Where the finger is that has the tool. */
  get place(): PointData | undefined {
    return this.finger === undefined ? undefined : this.touches.get(this.finger)?.at;
  }

  press(finger: number, { x, y }: PointData): void {
    this.touches.set(finger, { at: { x, y }, mark: { x, y }, hasWorked: false });
    this.finger = finger;
    this.rubbedAt = Number.NEGATIVE_INFINITY;
  }

  /** Answers whether the finger has taken the tool back by this. */
  move(finger: number, { x, y }: PointData): boolean {
    const touch = this.touches.get(finger);
    if (!touch) return false;
    touch.at = { x, y };
    if (Math.hypot(x - touch.mark.x, y - touch.mark.y) < RUBS) return false;
    touch.mark = touch.at;
    const takes = finger !== this.finger && clock.frame - this.rubbedAt >= RESTS;
    if (takes) this.finger = finger;
    if (finger === this.finger) {
      this.rubbedAt = clock.frame;
      touch.hasWorked = true;
    }
    return takes;
  }

  /** Answers whether it had the tool. Another one may have it then. */
  lift(finger: number): boolean {
    const touch = this.touches.get(finger);
    this.touches.delete(finger);
    if (finger !== this.finger) return false;
    const workers = [...this.touches.keys()].filter((other) => this.touches.get(other)!.hasWorked);
    this.finger = touch?.hasWorked ? undefined : workers.at(-1);
    this.rubbedAt = Number.NEGATIVE_INFINITY;
    return true;
  }

  /** Takes the tool away: whatever is on the glass now has to come down anew. */
  end(): void {
    this.touches.clear();
    this.finger = undefined;
  }
}
