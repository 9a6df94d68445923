import type { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';

/** A fill narrower than this is cut off instead of squeezed. */
const NARROWEST = 48;

/** A progress bar: its child `fill` is as long as the value says. */
export class Bar extends Panel {
  private current = 0;
  private most = 100;
  /** What stays free at the right of a full bar. */
  private margin: number | null = null;

  /** Kept as given, also beyond `max`; what is drawn stays within the bar. */
  get value(): number {
    return this.current;
  }
  set value(value: number) {
    if (value === this.current) return;
    this.current = value;
    this.draw();
  }

  get max(): number {
    return this.most;
  }
  set max(max: number) {
    this.most = max;
    this.draw();
  }

  override furnish(layout: Parameters<Panel['furnish']>[0]): void {
    super.furnish(layout);
    const { fill } = this;
    if (fill) this.margin = this.width - fill.x - fill.width;
    this.draw();
  }

  protected override onResize(): void {
    super.onResize();
    this.draw();
  }

  private get fill(): Node2D | undefined {
    return this.child('fill');
  }

  private draw(): void {
    const { fill } = this;
    if (!fill || this.margin === null) return;
    const whole = this.width - fill.x - this.margin;
    const share = this.most > 0 ? Math.min(Math.max(this.current / this.most, 0), 1) : 0;
    fill.visible = share > 0;
    fill.width = Math.max(whole * share, Math.min(NARROWEST, whole));
    fill.seenWidth = whole * share;
  }
}
