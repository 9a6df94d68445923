import { EMPLOY, OFFER_TYPES, UPGRADE } from '../facilities/offers.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** All that was built, improved and hired, in words. */
export const progressOf = (hotel: HotelDirector): string[] =>
  [...hotel.facilities()].flatMap((facility) => [
    ...(facility.selfLevel > 0 ? [`${facility.selfRoomUUID} stands`] : []),
    ...([UPGRADE, EMPLOY] as const)
      .filter((type) => facility.signOf(type))
      .map((type) => `${facility.selfRoomUUID} ${WORDS[type]} ${facility.hintOf(type).parameter - 1}`),
  ]);

const WORDS = { [UPGRADE]: 'has level', [EMPLOY]: 'has helpers' };

/** What is left to pay for everything that is on offer. */
export const openOffers = (hotel: HotelDirector): Record<string, number> =>
  Object.fromEntries(
    [...hotel.facilities()].flatMap((facility) =>
      OFFER_TYPES.flatMap((type) => {
        const sign = facility.signOf(type);
        return sign?.state === 1 ? [[`${facility.selfRoomUUID} ${type}`, sign.value]] : [];
      }),
    ),
  );

/** Nothing is left that gold could buy. */
export const isAllBought = (hotel: HotelDirector): boolean =>
  [...hotel.facilities()].every((facility) => OFFER_TYPES.every((type) => facility.priceOf(type) === 0));
