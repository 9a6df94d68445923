/** What the record keeps for the hotel, where players rest between battles. Only its own page leads there. */
const ZONES = ['zone1', 'zone2', 'zone3'];
const ROOMS = ZONES.flatMap((zone) => [1, 2, 3].map((at) => `${zone}room${at}`));

/** Nothing is under way, and nothing was paid towards it. */
const NO_BUILD = { buildState: 0, buildValue: -1 };
const NO_UPGRADE = { upgradeState: 0, upgradeValue: -1 };
const NOBODY_HIRED = { employState: 0, employValue: -1 };

const isFirst = (at: number) => (at === 0 ? 1 : 0);

export const HOTEL_DEFAULTS = {
  hotelLevel: 1,
  money: 0,
  levelGuideId: 100,
  /** Guides that were seen: how guests arrive, how staff is hired, how rooms are built. */
  gameGuides: [0, 0, 0],
  auxiliaryDatas: [] as { eventTargetId: string; eventType: number; parameter: number }[],
  levelZoneDatas: [1000, 2000].map((costValue) => ({ isLock: true, costValue })),
  guideSleep: true,
  guidePorter: true,
  zoneDatas: ZONES.map((selfId, at) => ({
    selfId,
    styleValue: 0,
    levelValue: isFirst(at),
    lockState: 1 - isFirst(at),
    ...NO_BUILD,
  })),
  roomDatas: ROOMS.map((selfId, at) => ({
    selfId,
    levelValue: isFirst(at),
    styleValue: 0,
    ...NO_BUILD,
    ...NO_UPGRADE,
  })),
  toiletDatas: ZONES.map((zone) => ({
    selfId: `${zone}toilet1`,
    levelValue: 0,
    styleValue: 0,
    ...NO_BUILD,
  })),
  receptionData: { waiterCount: 0, ...NOBODY_HIRED },
  storeroomData: { selfId: 'storeroom1', levelValue: 1, handymanCount: 1, ...NOBODY_HIRED },
  cleanDatas: ZONES.map((zone) => ({
    selfId: `${zone}cleaner1`,
    levelValue: 0,
    levelMax: 1,
    cleanerCount: 0,
    cleanerMax: 0,
    ...NO_BUILD,
    ...NOBODY_HIRED,
    ...NO_UPGRADE,
  })),
  parkingData: {
    selfId: 'parking1',
    levelValue: 0,
    parkingManCount: 0,
    ...NO_BUILD,
    ...NOBODY_HIRED,
  },
  storeData: { selfState: 0, employState: 0, employValue: 0, npcState: 0, npcnum: 0, guyongnum: 0 },
  engineerCount: 0,
  isFirstCleaner: true,
  starEvent: 30,
  isShowGoldVideo: false,
  isShowVipCustomer: false,
  /** Gold that waits in the hotel to be picked up, and what the guest of honour has yet to lose on a paid visit. */
  hotelGold: 0,
  /** What the player rides: 1 unicycle, 2 horse, 3 carpet; and for how long. */
  hotelRide: { type: 0, secondsLeft: 0 },
  isEmployHandyMan: true,
  isGuidePaper: true,
};
