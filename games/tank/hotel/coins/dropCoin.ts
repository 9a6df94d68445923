import type { Object3D, Vector3 } from 'three';
import { addScript, endLife, getScript, isDestroyed } from '../../../../engine/script/life.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { DroppedCoin } from './DroppedCoin.ts';

/** So many coins lie about at most. */
export const MOST_COINS = 60;

const lying = new WeakMap<HotelDirector, Object3D[]>();

/** Lets a coin fall. Once too many lie about, the oldest joins its neighbour, which is worth more then. */
export function dropCoin(hotel: HotelDirector, at: Vector3, moneyValue: number): void {
  hotel.purse.owe(moneyValue);
  const coins = (lying.get(hotel) ?? []).filter((node) => coinOn(node)?.isThrowState());
  lying.set(hotel, coins);
  if (coins.length >= MOST_COINS) join(coins.shift()!, coins);
  const node = hotel.spawn('PropRoot/ThrowGold', at);
  node.rotation.y = 2 * Math.PI * Math.random();
  addScript(node, DroppedCoin, { purse: hotel.purse }).initData({ moneyValue });
  coins.push(node);
}

function join(coin: Object3D, others: readonly Object3D[]): void {
  const distance = (node: Object3D) => node.position.distanceToSquared(coin.position);
  const nearest = others.reduce((one, other) => (distance(other) < distance(one) ? other : one));
  coinOn(nearest)!.selfMoneyValue += coinOn(coin)!.selfMoneyValue;
  endLife(coin);
}

const coinOn = (node: Object3D) => (isDestroyed(node) ? undefined : getScript(node, DroppedCoin));
