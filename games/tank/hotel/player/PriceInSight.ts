import type { Object3D } from 'three';
import { partNamed } from '../../battle/find.ts';
import { placeOf } from '../../battle/space.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** So far before the player's middle he covers nothing. */
const BEFORE_FEET = 0.46;
/** Of its way, the price slides so much in a frame. */
const SLIDES = 0.25;
const NEARLY = 0.001;

interface Price {
  digits: Object3D;
  /** Where it lies on its tile. */
  rest: number;
}

/** Whoever stands on a price pushes it before his feet, and reads what is left to pay. */
export class PriceInSight {
  /** Those that aren't in their places, by their signs. */
  private readonly moved = new Map<Object3D, Price>();

  constructor(private readonly hotel: HotelDirector) {}

  update(): void {
    const signs = Object.values(this.hotel.touching.signs);
    for (const sign of signs) {
      const digits = this.moved.has(sign) ? undefined : partNamed(sign, 'Number');
      if (digits) this.moved.set(sign, { digits, rest: digits.position.z });
    }
    const feet = placeOf(this.hotel.playerControl).z + BEFORE_FEET;
    for (const [sign, { digits, rest }] of this.moved) {
      const isCovered = signs.includes(sign);
      const wanted = isCovered ? Math.max(rest, feet - placeOf(digits.parent!).z) : rest;
      const way = wanted - digits.position.z;
      const isThere = Math.abs(way) < NEARLY;
      digits.position.z += isThere ? way : way * SLIDES;
      if (isThere && !isCovered) this.moved.delete(sign);
    }
  }
}
