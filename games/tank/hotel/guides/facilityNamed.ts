import type { Facility } from '../facilities/Facility.ts';
import { facilityOn } from '../facilities/Facility.ts';
import type { Offering } from '../facilities/offers.ts';
import type { HotelDirector } from '../HotelDirector.ts';

type Word = readonly [word: string, find: (hotel: HotelDirector, id: string) => Offering | undefined];

/** Words in an id that say what it means. Of several that occur, the last one in this list counts. */
const WORDS: readonly Word[] = [
  ['zone', (hotel, id) => on(hotel.getHotelZoneById(id))],
  ['room', (hotel, id) => on(hotel.getHotelRoomNode(id))],
  ['clean', (hotel, id) => on(hotel.getHotelCleanSiteById(id))],
  ['toilet', (hotel, id) => on(hotel.getHotelToiletById(id))],
  ['reception', (hotel) => on(hotel.getReceptionNode())],
  ['parking', (hotel, id) => on(hotel.getHotelParkingById(id))],
  ['storeroom', (hotel) => on(hotel.getStoreroomNode())],
  ['vipCustomer', (hotel) => hotel.vip],
];

/** The facility that an event or a hint means; none for an id that says nothing. */
export const facilityNamed = (hotel: HotelDirector, id: string): Offering | undefined =>
  WORDS.filter(([word]) => String(id).includes(word)).at(-1)?.[1](hotel, id);

const on = (node: Parameters<typeof facilityOn>[0] | null | undefined): Facility | undefined =>
  node ? facilityOn(node) : undefined;
