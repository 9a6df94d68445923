import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { dressShop, dressSign } from './boxes.ts';
import { dressHome, dressRun } from './home.ts';
import { dressOffer } from './offer.ts';
import { dressPhoto } from './photo.ts';
import { dressResult } from './result.ts';

/** A screen of the game, as its host's parts need to know it. */
export interface Dressed {
  owner: Node2D;
  /** It is there to stay: taps and videos still count. */
  readonly isThere: boolean;
}

/** What the hosts add to the game's own screens. */
export const dresses = {
  home: dressHome,
  run: dressRun,
  offer: dressOffer,
  photo: dressPhoto,
  result: dressResult,
  shop: dressShop,
  sign: dressSign,
};
export type Dresses = typeof dresses;
