import type { FederatedPointerEvent, PointData } from 'pixi.js';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Lead } from '../../../engine/stage/Lead.ts';
import { followFinger } from '../../../engine/stage/touches.ts';
import type { Dressing } from '../dressing/Dressing.ts';
import { SWIPE } from '../dressing/rules.ts';
import type { Bench } from '../room/Bench.ts';
import { GameManager } from '../save/GameManager.ts';
import { gState } from '../tables/gState.ts';

/** A finger that taps moves less than so many design units. */
const TAP = 24;
/** One that rubs goes further: nobody can choose again after it. */
const RUB = 40;

/** The finger on the room itself: it paints at the stand, and before the figure a swipe changes her head. */
export class Touch {
  private readonly game = GameManager.getIns();
  private readonly lead = new Lead();
  private isRubbing = false;

  constructor(
    boxTouch: Node2D,
    private readonly dressing: Dressing,
    private readonly bench: Bench,
    private readonly heard: {
      /** The finger has rubbed with a tool: a mere tap, as by who taps a button twice, is no painting. */
      painted(): void;
      /** So far to the side, before the figure; null when the finger has gone. */
      drawn(aside: number | null): void;
      swiped(step: number): void;
      /** The finger has gone where it came, before the figure. */
      tapped(): void;
    },
  ) {
    boxTouch.on('pointerdown', this.press, this);
  }

  get isPainting(): boolean {
    return this.dressing.gameState === gState.SPRAY || this.dressing.gameState === gState.BRUSH;
  }

  /** Takes the tool out of the player's hand. */
  letGo(): void {
    this.rest();
    this.lead.end();
  }

  private rest(): void {
    if (!this.game.isMouseDown) return;
    this.game.isMouseDown = false;
    this.isRubbing = false;
    this.heard.drawn(null);
    this.bench.release();
  }

  private press({ pointerId, global: { x, y } }: FederatedPointerEvent): void {
    // A thumb that comes to rest beside the garment takes nothing from a hand that paints.
    if (this.isRubbing && !this.bench.touched(x, y)) return;
    // Else the last one plays: a thumb may have rested on the glass before.
    this.rest();
    this.lead.press(pointerId, { x, y });
    this.take(x, y);
    followFinger(pointerId, {
      move: ({ global }) => this.move(pointerId, global, global.x - x, global.y - y),
      up: ({ global }) => this.lift(pointerId, global.x - x, global.y - y),
    });
  }

  private take(x: number, y: number): void {
    this.game.isMouseDown = true;
    if (this.isPainting) this.bench.press(x, y);
  }

  private move(finger: number, { x, y }: PointData, dx: number, dy: number): void {
    if (this.lead.move(finger, { x, y })) {
      this.rest();
      this.take(x, y);
    }
    if (finger !== this.lead.finger) return;
    const { dressing, bench } = this;
    // Whoever rubs the garment, or takes the tool, means the next step, and paints with the same stroke.
    const isRubbing = () =>
      Math.hypot(dx, dy) > RUB && (bench.touched(x - dx, y - dy) || bench.touched(x, y));
    if (dressing.hasTool && isRubbing()) dressing.nextStep();
    if (this.isPainting) {
      bench.move(x, y, 1);
      this.isRubbing ||= Math.hypot(dx, dy) > RUB;
      this.heard.painted();
    } else if (dressing.isAtHome) this.heard.drawn(dx);
  }

  private lift(finger: number, dx: number, dy: number): void {
    if (!this.lead.lift(finger)) return;
    this.rest();
    const { place } = this.lead;
    if (place) this.take(place.x, place.y);
    if (this.dressing.gameState !== gState.START) return;
    const way = Math.hypot(dx, dy);
    if (way > SWIPE) this.heard.swiped(dx > 0 ? 1 : -1);
    else if (way < TAP) this.heard.tapped();
  }
}
