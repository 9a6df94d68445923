import { endWorld, type World } from '../../../../engine/world/World.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { mountHotel } from '../start/folders.ts';
import { loadHotel, openHotel } from '../start/openHotel.ts';
import { QuietScreens } from './QuietScreens.ts';

/** A hotel that runs without anything to be seen over it. */
export interface TestHotel {
  hotel: HotelDirector;
  screens: QuietScreens;
  end(): void;
}

/** Brings the files of the hotel, once for all tests. */
export async function prepare(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  mountHotel();
  await loadHotel();
}

/** Opens the hotel that the record knows. */
export function openQuietly(): TestHotel {
  const screens = new QuietScreens();
  const hotel = openHotel(screens);
  return { hotel, screens, end: () => endWorld(hotel.owner as World) };
}
