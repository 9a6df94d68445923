import { Graphics } from 'pixi.js';
import { Node2D } from './Node2D.ts';

/** A filled area of the node's size: covers behind boxes, round masks, simple bars. */
export class Shape extends Node2D {
  private readonly drawing = new Graphics();
  private fill = { color: '#000000', opacity: 1, corner: 0, oval: false };

  constructor() {
    super();
    this.addPart(this.drawing);
  }

  get color(): string {
    return this.fill.color;
  }
  set color(color: string) {
    this.change({ color });
  }

  /** How solid the colour is, 0 to 1; `alpha` would fade the children, too. */
  get opacity(): number {
    return this.fill.opacity;
  }
  set opacity(opacity: number) {
    this.change({ opacity });
  }

  /** Radius of the corners. */
  get corner(): number {
    return this.fill.corner;
  }
  set corner(corner: number) {
    this.change({ corner });
  }

  get oval(): boolean {
    return this.fill.oval;
  }
  set oval(oval: boolean) {
    this.change({ oval });
  }

  protected override onResize(): void {
    this.draw();
    super.onResize();
  }

  private change(part: Partial<typeof this.fill>): void {
    this.fill = { ...this.fill, ...part };
    this.draw();
  }

  private draw(): void {
    const { width, height, drawing } = this;
    const { color, opacity, corner, oval } = this.fill;
    drawing.clear();
    if (width <= 0 || height <= 0) return;
    if (oval) drawing.ellipse(width / 2, height / 2, width / 2, height / 2);
    else drawing.roundRect(0, 0, width, height, Math.min(corner, width / 2, height / 2));
    drawing.fill({ color, alpha: opacity });
  }
}
