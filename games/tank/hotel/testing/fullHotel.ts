/*
 * Replaces the whole record in memory with one that spreads finished values over the entries read
 * from the current one; nothing is written to storage here.
 */
import { UserStore } from '../../save/UserStore.ts';

/** Writes into the record that everything was built, improved and hired. */
export function fillRecord(): void {
  // Can be called without its class, because getUserData names UserStore and not `this`.
  const get = UserStore.getUserData;
  const [paid, done] = [
    { buildState: -1, buildValue: -1 },
    { gameGuides: [1, 1, 1], isFirstCleaner: false },
  ];
  // All entries are read before the new record takes the old one's place. Keys that are not listed
  // here read as the defaults again.
  UserStore.userData = {
    ...done,
    hotelLevel: 5,
    money: 122,
    starEvent: 999,
    isShowVipCustomer: true,
    isShowGoldVideo: true,
    zoneDatas: get('zoneDatas').map((zone) => ({ ...zone, ...paid, levelValue: 1, lockState: 0 })),
    roomDatas: get('roomDatas').map((room, at) => ({ ...room, ...paid, levelValue: 3, styleValue: at % 3 })),
    toiletDatas: get('toiletDatas').map((toilet) => ({ ...toilet, ...paid, levelValue: 1 })),
    cleanDatas: get('cleanDatas').map((post) => ({
      ...post,
      ...paid,
      levelValue: 4,
      levelMax: 4,
      cleanerCount: 3,
      cleanerMax: 3,
    })),
    receptionData: { ...get('receptionData'), waiterCount: 2 },
    parkingData: { ...get('parkingData'), ...paid, levelValue: 1, parkingManCount: 2 },
    storeData: { ...get('storeData'), selfState: 1, npcState: 1, npcnum: 3, guyongnum: 3 },
  };
}
