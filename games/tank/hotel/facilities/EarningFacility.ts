import type { Object3D, Vector3 } from 'three';
import { MoneyPile } from '../coins/MoneyPile.ts';
import { Facility } from './Facility.ts';
import type { Earning } from './roles.ts';

/** A facility where guests leave gold: it heaps up on a pile until the player fetches it. */
export abstract class EarningFacility extends Facility implements Earning {
  declare protected pile: MoneyPile;

  /** Begins an empty pile. `layers` is how many coins lie on top of each other at most. */
  protected selfStoreInit(layers: number): void {
    this.pile = new MoneyPile(this.hotel, this.owner, layers);
  }
  get selfStoreMoneyValue(): number {
    return this.pile.selfStoreMoneyValue;
  }
  addStoreMoney(value: number, from: Vector3): void {
    this.pile.add(value, from);
  }
  pickUpStoreMoney(): void {
    this.pile.pickUp();
  }
  getStoreMoney(): number {
    return this.pile.selfStoreMoneyValue;
  }
  getStoreTargetNode(): Object3D | undefined {
    return this.pile.target;
  }
}
