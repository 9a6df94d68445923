import type { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { ENOUGH, STUCK } from './rules.ts';
import type { Sheet } from './Sheet.ts';

/** Notices when a player gets no further, and says at which height of the world the garment is still bare. */
export class Guide {
  /** Ticks since the player last got on, and the pixels that were covered then. */
  private ticks = 0;
  private done = 0;
  private isTelling = false;

  /** `tell` hears a height, and null once the player gets on. */
  constructor(
    private readonly coverage: Coverage,
    private readonly tell: (height: number | null) => void,
  ) {}

  /** Another tool comes to hand. */
  begin(): void {
    Object.assign(this, { ticks: 0, done: 0, isTelling: false });
  }

  /** One more tick at a garment that has been begun. */
  follow(sheet: Sheet): void {
    const { done, marks } = this.coverage;
    if (done > this.done + STUCK.share * sheet.pixels) Object.assign(this, { ticks: 0, done });
    const isStuck = ++this.ticks > STUCK.ticks && done <= ENOUGH * sheet.pixels;
    if (isStuck === this.isTelling) return;
    this.isTelling = isStuck;
    this.tell(isStuck ? sheet.barest(marks, STUCK.heights) : null);
  }
}
