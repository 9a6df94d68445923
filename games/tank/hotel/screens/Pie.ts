import { Graphics } from 'pixi.js';
import { Node2D } from '../../../../engine/flat/Node2D.ts';

const TURN = 2 * Math.PI;
const TOP = -TURN / 4;
const LOOK = { color: '#FFFFFF', alpha: 0.8 };

/** The part of a disc that is over, from its top on clockwise. */
export class Pie extends Node2D {
  private readonly drawing = new Graphics();

  constructor(private readonly radius: number) {
    super();
    this.addPart(this.drawing);
  }

  /** From 0 to 1. */
  set over(share: number) {
    const { drawing, radius } = this;
    drawing.clear();
    if (share <= 0) return;
    drawing
      .moveTo(radius, radius)
      .arc(radius, radius, radius, TOP, TOP + TURN * share)
      .fill(LOOK);
  }
}
