import type { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { BROAD, ENOUGH, STUCK } from './rules.ts';
import type { Sheet } from './Sheet.ts';

interface Help {
  /** Turns the garment so that the player sees what lies in this direction from its axis. */
  turnTo(direction: number): void;
  /** Whether there is cloth in front at that height of the world, not skin under straps. */
  hasCloth(height: number): boolean;
  /**
   * Shows the player where it is bare in front, by the height in the world and the direction from the garment's axis;
   * null when it is nowhere, and once he gets on. It is called in each tick: the garment turns.
   */
  show(height: number | null, direction?: number): void;
}

/** Notices when a player gets no further, and helps to find what is still bare: again and again, until he gets on. */
export class Guide {
  /** Ticks since the player last got on, and the pixels that were covered then. */
  private ticks = 0;
  private done = 0;
  private bare: number | null = null;
  /** Ticks in the last part. */
  private lastTicks = 0;

  constructor(
    private readonly coverage: Coverage,
    private readonly help: Help,
  ) {}

  /** Another tool comes to hand. */
  begin(): void {
    Object.assign(this, { ticks: 0, done: 0, bare: null, lastTicks: 0 });
  }

  /** So many degrees round the garment strokes reach to either side, beyond the tool itself. */
  get breadth(): number {
    return Math.min(Math.max(this.lastTicks - BROAD.after, 0) * BROAD.grows, BROAD.most);
  }

  /** One more tick at a garment that has been begun. `front` is the direction from which the player sees it. */
  follow(sheet: Sheet, front: number): void {
    const { done, marks } = this.coverage;
    if (done > BROAD.from * ENOUGH * sheet.pixels) this.lastTicks++;
    if (done > this.done + STUCK.share * sheet.pixels) Object.assign(this, { ticks: 0, done });
    const before = this.bare;
    if (++this.ticks < STUCK.ticks || done > ENOUGH * sheet.pixels) this.bare = null;
    else if (this.ticks % STUCK.ticks === 0) {
      this.help.turnTo(sheet.barestSide(marks));
      if (this.ticks >= STUCK.shownAfter) {
        const isCloth = (height: number) => this.help.hasCloth(height);
        this.bare = sheet.barestHeight(marks, front, isCloth);
      }
    }
    if (this.bare !== null) this.help.show(this.bare, sheet.barestDirection(marks, front, this.bare));
    else if (before !== null) this.help.show(null);
  }
}
