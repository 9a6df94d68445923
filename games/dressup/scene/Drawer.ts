import type { FederatedPointerEvent } from 'pixi.js';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { followFinger } from '../../../engine/stage/touches.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import type { Ware } from '../save/wares.ts';
import { CUSHION, slotPicture } from './cards.ts';

const IN_MS = 500;
const OUT_MS = 250;
/** How far below its place the drawer waits. */
const DEPTH = 472;
const FRAME_MS = 160;
/** Whatever is let go so far above the drawer was drawn out of it, in design units. */
const OUTSIDE = 80;

/** A panel of slots that comes in from below. On its way it takes no taps, but keeps them from what lies below. */
export class Drawer {
  private readonly slots: Node2D[] = [];
  private readonly frame: Node2D;
  private readonly scroller: Node2D | undefined;
  private isThere = false;

  /** `tapped` hears the slots by their numbers. */
  constructor(
    private readonly box: Node2D,
    tapped: (slot: number) => void,
  ) {
    this.scroller = box.child('slots');
    this.frame = box.find('box_xz')!;
    for (let slot = box.find('slot0'); slot; slot = box.find(`slot${this.slots.length}`)) {
      const number = this.slots.push(slot) - 1;
      const choose = () => this.isThere && tapped(number);
      slot.onTap(null, choose);
      slot.on('pointerdown', ({ pointerId }: FederatedPointerEvent) => {
        const { scroll } = this;
        followFinger(pointerId, {
          up: (event) => scroll === this.scroll && this.isDrawnOut(event) && choose(),
        });
      });
    }
  }

  /** Whoever draws something from here onto the garment means it, too; but not who has scrolled on the way. */
  private isDrawnOut({ type, global }: FederatedPointerEvent): boolean {
    return type === 'pointerup' && this.box.fromStage(global).y < -OUTSIDE;
  }

  /** How far a drawer is scrolled that is longer than its place. */
  private get scroll(): number {
    return this.scroller instanceof Scroller ? this.scroller.scroll : 0;
  }

  /** Puts things into the slots, and says below them which to take. With a `dye`, they lie on cushions of that colour. */
  fill(ware: Ware, items: readonly number[], hint: string, dye?: string): void {
    this.box.part('hint', Label).text = hint;
    this.slots.forEach((slot, at) => {
      slot.visible = at < items.length;
      if (!slot.visible) return;
      const icon = slot.part('icon', Picture);
      // What lay there before must not be taken for something new that is still on its way.
      icon.skin = '';
      icon.skin = slotPicture(ware, items[at]!);
      Object.assign(slot.part('cushion', Picture), dye ? { skin: CUSHION, tint: dye } : { skin: '' });
    });
    this.frame.visible = false;
    if (this.scroller instanceof Scroller) this.scroller.scroll = 0;
  }

  /** Marks the slots that cost a video. */
  updateAd(costs: (slot: number) => boolean): void {
    this.slots.forEach((slot, at) => {
      slot.part('spAd', Node2D).visible = costs(at);
    });
  }

  /** Moves the frame onto a slot. */
  updateXZ(number: number): void {
    const { frame } = this;
    const { x, y, width, height } = this.slots[number]!;
    const place = { x: x + (width - frame.width) / 2, y: y + (height - frame.height) / 2 };
    screenTweens.stop(frame);
    if (frame.visible) screenTweens.to<Node2D>(frame, place, FRAME_MS, { ease: 'cubicOut' });
    else Object.assign(frame, place);
    frame.visible = true;
  }

  comeIn(done: () => void): void {
    const { box } = this;
    screenTweens.stop(box);
    this.isThere = false;
    Object.assign(box, { visible: true, shiftY: DEPTH, alpha: 0 });
    screenTweens.to<Node2D>(box, { shiftY: 0, alpha: 1 }, IN_MS, {
      ease: 'cubicOut',
      done: () => {
        this.isThere = true;
        done();
      },
    });
  }

  goOut(): void {
    const { box } = this;
    screenTweens.stop(box);
    this.isThere = false;
    screenTweens.to<Node2D>(box, { shiftY: DEPTH, alpha: 0 }, OUT_MS, {
      ease: 'quadIn',
      done: () => {
        box.visible = false;
      },
    });
  }
}
