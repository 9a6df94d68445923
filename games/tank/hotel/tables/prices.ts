import { MomentaryOffer } from '../../../../common/screens/MomentaryOffer.ts';

/** All gold prices of a wing. Rooms come in the order 1, 2, 3. */
export interface WingPrices {
  wing: number;
  rooms: readonly [number, number, number];
  toilet: number;
  /** The post with its first cleaner, the two more, and its levels 2 to 4. */
  post: number;
  cleaners: readonly [number, number];
  postLevels: readonly [number, number, number];
  /** By room: to level 2, and to level 3. */
  toLevel2: readonly [number, number, number];
  toLevel3: readonly [number, number, number];
}

// Signs show at most 9999, and take a tenth at a time. The first wing and its first room stand from the beginning.
export const WINGS: readonly WingPrices[] = [
  {
    wing: 10,
    rooms: [10, 80, 160],
    toilet: 100,
    post: 50,
    cleaners: [100, 800],
    postLevels: [130, 800, 900],
    toLevel2: [200, 350, 450],
    toLevel3: [1200, 1300, 1400],
  },
  {
    wing: 800,
    rooms: [600, 700, 900],
    toilet: 700,
    post: 400,
    cleaners: [500, 1300],
    postLevels: [700, 1300, 1500],
    toLevel2: [1000, 1100, 1200],
    toLevel3: [2000, 2100, 2200],
  },
  {
    wing: 1800,
    rooms: [1500, 1600, 1800],
    toilet: 1500,
    post: 900,
    cleaners: [1200, 1600],
    postLevels: [1400, 1600, 1800],
    toLevel2: [2000, 2100, 2200],
    toLevel3: [2700, 2800, 2900],
  },
];

export const WAITERS = [20, 300] as const;
export const HANDYMEN = [80, 600, 1200] as const;
export const CAR_PARK = 200;
export const PARKING_MEN = [120, 300] as const;

/** What guests pay: for a night, by the room's level; for the toilet; for a place to park. */
export const STAY: readonly [number, number, number] = [20, 45, 80];
export const TOILET = 5;
export const PARKING = 15;

/**
 * Stars for what is new. Everything else gives one, so that nobody has 60 before the second wing stands. Arrows lead
 * to a new wing before all else: with 30 and 60 stars, whoever follows them must earn enough for it.
 */
export const STARS = {
  wing: 5,
  /** For each room, by its wing. */
  rooms: [3, 3, 6],
  toilet: 5,
  post: 3,
  carPark: 5,
  firstWaiter: 2,
  handyman: 3,
  firstUpgrade: 3,
  other: 1,
} as const;

/** Gold on top, for whoever chooses a room's third look. */
export const THIRD_LOOK = 50;
/** Coins on top of each other. */
export const PILE_HEIGHT = 4;

/** Gold that one coin of a pile stands for, and one that somebody loses. */
export const moneyStepValue = 10;
/** Coins that a guest loses as he leaves his room. */
export const TIP = 2;

/** Least gold in the money box and the safe, and how much more it may be, by the hotel's level. From the third on nothing changes. */
export const MONEY_CASE = [
  { least: 100, more: 200 },
  { least: 500, more: 200 },
  { least: 1000, more: 500 },
] as const;

/** The lesson in fetching gold needs so much on the pile. If there is less, it puts a gift on top. */
export const FIRST_GOLD = { least: 30, gift: 60 };

/** What a video gives for a while: any of the rides, and the guest of honour. */
export const RIDE_FOR_VIDEO = new MomentaryOffer('hotel.ride');
export const GUEST_OF_HONOUR = new MomentaryOffer('hotel.guest');
