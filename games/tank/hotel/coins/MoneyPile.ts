import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, getScript } from '../../../../engine/script/life.ts';
import { placeOf } from '../../battle/space.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { moneyStepValue } from '../tables/prices.ts';
import { CoinFlight } from './CoinFlight.ts';

/** Between two layers of coins. */
const LAYER = 0.2;

/** The coins that desk, toilets and car park heap up until the player fetches them. */
export class MoneyPile {
  selfStoreMoneyValue = 0;
  private readonly coins: Object3D[] = [];
  private readonly slots: readonly Object3D[];
  private readonly root: Object3D | undefined;

  constructor(
    private readonly hotel: HotelDirector,
    facility: Object3D,
    /** Coins that lie on top of each other at most. */
    private readonly layers: number,
  ) {
    this.root = childNamed(facility, 'moneyRoot');
    this.slots = (this.root && childNamed(this.root, 'pileRoot')?.children) ?? [];
  }

  /** What hints point at. */
  get target(): Object3D | undefined {
    return this.root?.children[0]?.children[0];
  }
  /** From where gold comes that nobody brought. */
  get middle(): Vector3 {
    return this.root?.children[0] ? placeOf(this.root.children[0]) : new Vector3();
  }

  /** Adds gold. Coins fly in from a place, as many as there is room for. */
  add(value: number, from: Vector3): void {
    this.selfStoreMoneyValue += value;
    this.hotel.purse.owe(value);
    const room = this.slots.length * this.layers - this.coins.length;
    const wanted = Math.max(Math.floor(value / moneyStepValue), 1);
    for (let left = Math.min(wanted, room); left > 0; left--) this.throwCoin(from);
  }

  /** Pays everything to the player. Its coins fly to him. */
  pickUp(): void {
    this.hotel.purse.pickUp(this.selfStoreMoneyValue);
    this.selfStoreMoneyValue = 0;
    const collector = this.hotel.getPlayerCollectNode();
    for (const coin of this.coins.splice(0)) getScript(coin, CoinFlight)?.pickUpActive(collector);
  }

  private throwCoin(from: Vector3): void {
    const slot = this.slots[this.coins.length % this.slots.length]!;
    const target = placeOf(slot);
    target.y += LAYER * Math.floor(this.coins.length / this.slots.length);
    const coin = this.hotel.spawn('PropRoot/Dollars', from);
    slot.getWorldQuaternion(coin.quaternion);
    addScript(coin, CoinFlight).throwActive(target);
    this.coins.push(coin);
  }
}
