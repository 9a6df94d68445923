import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, isActive, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import { SceneUtil } from '../../scene/SceneUtil.ts';
import { PAYMENT } from '../rules.ts';
import { NAMES, type OfferType } from './offers.ts';

/** Between two digits of a price. */
const SPACING = 0.1;
/** Nothing was paid yet. */
const EMPTY = 0.001;

/** The sign on the floor that says what something costs, and takes the gold. */
export class Sign {
  /** 0 nothing is on offer, 1 it is, −1 it was paid. */
  state = 0;
  /** What is left to pay, or −1. */
  value = -1;
  /** What goes in at once. */
  step = 0;

  readonly root: Object3D | undefined;
  private readonly slots: Object3D[];
  /** What was paid fills the tile from its front. */
  private readonly filling: Object3D | undefined;
  private fullCost = 0;

  constructor(facility: Object3D, type: OfferType) {
    this.root = childNamed(facility, NAMES[type].sign);
    this.slots = partNamed(this.root, 'Number')?.children ?? [];
    this.filling = partNamed(this.root, 'filling');
  }

  /** Its tile: what cameras visit and coins fly to. */
  get body(): Object3D | undefined {
    return this.root?.children[0];
  }
  get target(): Vector3 {
    return this.body ? placeOf(this.body) : new Vector3();
  }
  /** All was paid, and what it brings has not come yet. */
  get isPaid(): boolean {
    return this.state === 1 && this.value === 0;
  }
  /** What the player pays next. */
  get expected(): number {
    return this.state === 1 ? Math.min(this.step, this.value) : 0;
  }

  /** Shows it while it has something to offer, with what is left of the price. */
  refresh(fullCost: number | undefined, isSeen = true): void {
    const on = this.state === 1 && this.value > 0 && fullCost !== undefined && isSeen;
    if (on) {
      this.fullCost = fullCost;
      this.step = Math.floor(fullCost / PAYMENT.steps);
      this.showValue();
    }
    if (!this.root || on === isActive(this.root)) return;
    setActive(this.root, on);
    if (on && this.body) getScript(this.body, Animator)?.restart('Pop');
  }

  showValue(): void {
    SceneUtil.showCostMoney(this.slots, this.value, SPACING);
    this.filling?.scale.setZ(Math.max(1 - this.value / this.fullCost, EMPTY));
  }

  hide(): void {
    if (this.root) setActive(this.root, false);
  }
}
