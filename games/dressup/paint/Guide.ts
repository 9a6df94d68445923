import type { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { ENOUGH, STUCK } from './rules.ts';
import type { Sheet } from './Sheet.ts';

interface Help {
  /** Turns the garment so that the player sees what lies in this direction from its axis. */
  turnTo(direction: number): void;
  /** Shows the player at which height of the world it is bare; null once he gets on. */
  show(height: number | null): void;
}

/** Notices when a player gets no further, and helps to find what is still bare: again and again, until he gets on. */
export class Guide {
  /** Ticks since the player last got on, and the pixels that were covered then. */
  private ticks = 0;
  private done = 0;
  private isShowing = false;

  constructor(
    private readonly coverage: Coverage,
    private readonly help: Help,
  ) {}

  /** Another tool comes to hand. */
  begin(): void {
    Object.assign(this, { ticks: 0, done: 0, isShowing: false });
  }

  /** One more tick at a garment that has been begun. */
  follow(sheet: Sheet): void {
    const { done, marks } = this.coverage;
    if (done > this.done + STUCK.share * sheet.pixels) Object.assign(this, { ticks: 0, done });
    if (++this.ticks < STUCK.ticks || done > ENOUGH * sheet.pixels) {
      if (this.isShowing) this.help.show(null);
      this.isShowing = false;
    } else if (this.ticks % STUCK.ticks === 0) {
      const { height, direction } = sheet.barest(marks);
      this.help.turnTo(direction);
      if (this.ticks < STUCK.shownAfter) return;
      this.isShowing = true;
      this.help.show(height);
    }
  }
}
