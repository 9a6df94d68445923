import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { endWheel } from './endWheel.ts';

/** The same with a marker that slides along a bar. */
export class endRectangles extends endWheel {
  /** How far the marker slides each tick, and how wide a field is; both in design units. */
  length = 3;
  gridLength = 74;

  protected override findPointer(): Node2D {
    return this.part('img_tiao/img_zb');
  }

  protected override get place(): number {
    return this.pointer.stretch?.centerX ?? 0;
  }
  protected override set place(centerX: number) {
    this.pointer.stretch = { ...this.pointer.stretch, centerX };
  }

  protected override get measures() {
    return { step: this.length, end: 115, field: this.gridLength };
  }
}
