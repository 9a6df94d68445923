import { HOTEL_DEFAULTS } from './hotelDefaults.ts';
import { TANK_PRICES } from './pay.ts';

/** A tank that can be had in the shop. */
export interface SkinShopEntry {
  /** The name that its model bears below every "Players". */
  selfId: string;
  /** Its price; 0 once it is the player's. */
  goldValue: number;
  /** It is the one that goes into battle. Fresh records say 1 and 0. */
  isTrue: boolean | number;
}

interface Item {
  itemID: number;
}

/** What a record holds before the player has changed it. */
export const DEFAULTS = {
  music: true,
  sound: true,
  /** Vibration. */
  shake: true,
  gold: 0,
  /** What the last won battle is worth, until it is claimed. */
  due: 0,
  /** The level to play, from 1 on. */
  activeLevel: 1,
  holdItems: [{ itemID: 0 }] as Item[],
  unlockDecos: [] as Item[],
  levelDatas: [{ star: 0 }],
  /** Special levels that are open (sic). */
  specialLevelDatas: [] as { leveID: number }[],
  usedShopItem: 0,
  isShowMainGuide: true,
  isShowMapGuide: true,
  isLevelGuide: true,
  levelSecondGuideId: 40,
  /** Midnight before the player last got a day's gift. */
  rewardDate: 0,
  /** Days signed in. */
  signCount: 0,
  /** How often the player could read that he can take cover since he last lost, and whether he has then done it. */
  coverHints: 0,
  takesCover: false,
  /** Of the base, where one has to be held. */
  baseLevel: 1,
  isStartLevel: false,
  playerSkinId: 0,
  zhiyin: true,
  /** The tanks in the shop; exactly one goes into battle. */
  shopDatas: Object.entries(TANK_PRICES).map(
    ([selfId, goldValue], at): SkinShopEntry => ({
      selfId,
      goldValue,
      isTrue: at === 0 ? 1 : 0,
    }),
  ),
  ...HOTEL_DEFAULTS,
};

/** All that outlasts the visit. */
export type UserData = typeof DEFAULTS;
