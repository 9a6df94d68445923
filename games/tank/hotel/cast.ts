import { HotelZone } from './facilities/HotelZone.ts';
import type { Cast } from './facilities/roles.ts';

/** The class that brings each kind of facility and person to life. The hotel does without those that are missing. */
export const CAST: Cast = {
  zone: HotelZone,
};
