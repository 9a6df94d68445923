import { type Object3D, Vector3 } from 'three';
import { endLife } from '../../../../engine/script/life.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { placeOf } from '../../battle/space.ts';
import { Flight, scattered } from './flight.ts';
import type { Purse } from './Purse.ts';

/** Units that it falls in a frame. */
const FALL = 0.02;
/** How far from below its origin it lands, along x and z. */
const ASIDE = 0.25;
const WAY_TICKS = 10;

enum State {
  Falling = 20,
  Landed = 30,
  Scattering = 100,
  Homing = 120,
}

/** A coin that somebody lost: it falls to the floor and waits for the player. */
export class DroppedCoin extends Script3D {
  declare purse: Purse;
  selfMoneyValue = 0;
  selfState: number = State.Falling;
  selfOriginPos = new Vector3();
  selfTargetPos = new Vector3();
  selfTargetNode: Object3D | null = null;
  private readonly flight = new Flight(WAY_TICKS);

  initData({ moneyValue }: { moneyValue: number }): void {
    const { selfOriginPos: origin } = this;
    this.selfMoneyValue = moneyValue;
    origin.copy(this.owner.position);
    const shift = () => (Math.random() * 2 - 1) * ASIDE;
    this.selfTargetPos.set(origin.x + shift(), 0, origin.z + shift());
    this.selfState = State.Falling;
  }

  /** It can still be taken. */
  isThrowState(): boolean {
    return this.selfState <= State.Landed;
  }
  /** Pledged. */
  isFreeState(): boolean {
    return this.selfState === State.Falling;
  }

  /** Gives its gold, and flies to the node. */
  adsorbTarget(node: Object3D): void {
    if (!this.isThrowState()) return;
    this.selfState = State.Scattering;
    this.selfTargetNode = node;
    this.flight.begin(this.owner.position);
    this.selfTargetPos.copy(scattered(this.owner.position, 0.75, 0.75));
    this.purse.pickUp(this.selfMoneyValue);
  }

  override onUpdate(): void {
    const { owner, selfTargetPos } = this;
    if (this.selfState === State.Falling) this.fall();
    else if (this.selfState === State.Scattering) {
      if (!this.flight.move(owner, selfTargetPos)) return;
      this.selfState = State.Homing;
      this.flight.begin(owner.position);
    } else if (this.selfState === State.Homing) {
      placeOf(this.selfTargetNode!, selfTargetPos);
      if (this.flight.move(owner, selfTargetPos)) endLife(owner);
    }
  }

  private fall(): void {
    const { position } = this.owner;
    position.y = Math.max(position.y - FALL, 0);
    if (position.y === 0) this.selfState = State.Landed;
    if (position.y >= 1) return;
    // It slides to its place during the last unit.
    const { selfOriginPos: from, selfTargetPos: to } = this;
    position.x = to.x + (from.x - to.x) * position.y;
    position.z = to.z + (from.z - to.z) * position.y;
  }
}
