import type { Object3D } from 'three';
import { toEitherSide } from '../../battle/random.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { moneyStepValue } from '../tables/prices.ts';

/** How far beside whoever loses it a coin begins to fall. */
const ASIDE = 0.25;

/** Somebody loses a coin as he walks. It falls from the given height over the floor. */
export function loseCoin(hotel: HotelDirector, from: Object3D, height: number): void {
  const at = from.position.clone();
  at.x += toEitherSide(ASIDE);
  at.y += height;
  at.z += toEitherSide(ASIDE);
  hotel.dropCoin(at, moneyStepValue);
}
