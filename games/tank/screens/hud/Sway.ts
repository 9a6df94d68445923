import type { Node2D } from '../../../../engine/flat/Node2D.ts';

/** Pixels of a frame's step, and how far the button goes to each side. */
const STEP = 0.1;
const REACH = 15;
/** Frames of rest between two rounds. */
const REST = 1000;

/** Where a round leads, one way after the other: right, left, home, down, up, home. */
const WAYS = [
  { axis: 'x', to: REACH },
  { axis: 'x', to: -REACH },
  { axis: 'x', to: 0 },
  { axis: 'y', to: REACH },
  { axis: 'y', to: -REACH },
  { axis: 'y', to: 0 },
] as const;

/** Lets the fire button drift about its place, so that the eye finds it. */
export class Sway {
  private way = 0;
  private rest = 0;
  private begun = false;

  constructor(private readonly button: Node2D) {}

  /** It never moves before this. */
  begin(): void {
    this.begun = true;
    this.rest ||= REST;
  }

  /** One frame. A hidden button keeps its place. */
  update(): void {
    const { button } = this;
    if (!this.begun || !button.visible) return;
    const way = WAYS[this.way];
    if (!way) this.pause();
    else {
      const at = button[way.axis];
      const left = way.to - at;
      // Sums of steps are not exact; this close, it has arrived.
      const arrives = Math.abs(left) <= STEP + 1e-6;
      button[way.axis] = arrives ? way.to : at + Math.sign(left) * STEP;
      if (arrives) this.way++;
    }
  }

  private pause(): void {
    if (this.rest > 0) this.rest--;
    else {
      this.rest = REST;
      this.way = 0;
    }
  }
}
