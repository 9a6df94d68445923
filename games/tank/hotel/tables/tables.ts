/*
 * Turns prices into the hotel's tables and links their rows into a chain of offers. Making an
 * offer has a side effect: it writes an event into the shared `events` and returns its id, which
 * then stands in the row that leads to it. So events are collected while rows are being built, and
 * every id that a row names is there by the end. Rows of the three wings come from one function;
 * those of the desk, the car park and the storeroom are written out at the end.
 */
import { BUILD, EMPLOY, type OfferType, type Reward, UPGRADE } from '../facilities/offers.ts';
import { FIRST_GUEST_WAITS, FIRST_ROOM_IS_CLEAN, STARS_FOR_WING_2, STARS_FOR_WING_3 } from './gameEvents.ts';
import {
  CAR_PARK,
  HANDYMEN,
  PARKING,
  PARKING_MEN,
  PILE_HEIGHT,
  STARS,
  STAY,
  THIRD_LOOK,
  TOILET,
  WAITERS,
  WINGS,
  type WingPrices,
} from './prices.ts';
import type { EventRow, HotelTables } from './rows.ts';

// Who pays for what, what he gets, and what he is offered next: the way through the hotel from the first waiter to
// the last room.

const stars = (count: number): Reward => [2, count];
/**
 * Kind first, then amount: gold(80) gives [1, 80], while stars have kind 2.
 */
const gold = (amount: number): [number, number] => [1, amount];

const events: Record<string, EventRow> = {};

/** An event that offers something. `seen` sends the camera there; the same offer may also come without it. */
function event(id: string, targetId: string, type: OfferType, seen = false): string {
  // Several rows may make the same offer. Its id is then the same as well, and the entry is
  // replaced by an equal one.
  events[id] = { type, targetId, camera: seen ? 1 : 0 };
  return id;
}
/**
 * Whether the camera goes there is part of the id, so both forms can stand side by side:
 * employ('storeroom1', true) writes "show employ storeroom1", and employ('storeroom1') writes
 * "offer employ storeroom1".
 */
const offer = (what: string, type: OfferType) => (id: string, seen?: true) =>
  event(`${seen ? 'show' : 'offer'} ${what} ${id}`, id, type, seen);
const build = offer('build', BUILD);
const upgrade = offer('upgrade', UPGRADE);
const employ = offer('employ', EMPLOY);

// No row leads to these four, so they are written here under fixed ids.
event(FIRST_GUEST_WAITS, 'reception1', EMPLOY);
event(FIRST_ROOM_IS_CLEAN, 'zone1cleaner1', BUILD);
event(STARS_FOR_WING_2, 'zone2', BUILD, true);
event(STARS_FOR_WING_3, 'zone3', BUILD, true);

/** What follows on each thing that is built in a wing. The first one teaches, the others go faster. */
function follows(wing: number) {
  const id = (thing: string) => `zone${wing}${thing}`;
  if (wing === 1)
    return {
      wing: [],
      rooms: [[], [build(id('toilet1'), true)], [build('parking1', true)]],
      post: [build(id('room2'))],
      // The storeroom comes last, so that it is hinted at first.
      toilet: [build(id('room3'), true), employ('storeroom1', true)],
      postLevel2: [],
    };
  // Offers must add up to the steps that can be bought. Wing 2 alone offers the second waiter and
  // a level for the first wing's post; if wing 3 did so too, a third waiter would have no price.
  // The storeroom is offered by the toilet of each wing, which makes its three hirings.
  return {
    wing: [build(id('room1'), true), ...(wing === 2 ? [employ('reception1')] : [])],
    rooms: [
      [build(id('cleaner1'), true)],
      [build(id('toilet1'), true), employ(id('cleaner1'))],
      [upgrade(id('room1')), ...(wing === 2 ? [upgrade('zone1cleaner1')] : [])],
    ],
    post: [build(id('room2'), true)],
    toilet: [build(id('room3'), true), employ('storeroom1')],
    postLevel2: [upgrade(id('cleaner1'))],
  };
}

/**
 * Makes all rows of one wing. `at` counts from 0 and ids from 1, so at 0 gives zone1.
 */
function wingTables(prices: WingPrices, at: number) {
  const wing = at + 1;
  const zone = `zone${wing}`;
  const post = `${zone}cleaner1`;
  const next = follows(wing);
  const rooms = [1, 2, 3].map((number, place) => {
    const room = `${zone}room${number}`;
    const isFirst = wing === 1 && number === 1;
    // The step to level 2 offers the next room's upgrade and this room's own step to level 3,
    // which offers nothing more. So one offer for room 1 is enough to bring two upgrades to each
    // of the three rooms.
    const row = {
      buildCost: gold(prices.rooms[place]!),
      buildReward: stars(STARS.rooms[at]!),
      buildEvent: next.rooms[place]!,
      upgradeCost: [prices.toLevel2[place]!, prices.toLevel3[place]!],
      upgradeReward: [stars(isFirst ? STARS.firstUpgrade : STARS.other), stars(STARS.other)],
      upgradeEvent: [[...(number < 3 ? [upgrade(`${zone}room${number + 1}`)] : []), upgrade(room)], []],
      upgradeBuff: gold(THIRD_LOOK),
      useValue: STAY,
    };
    return [room, row] as const;
  });
  // Levels and cleaners of a post call each other up. In wing 2, the first hiring offers level 2,
  // that offers level 3, that the second hiring, and that level 4, where the chain ends.
  const [level2, level3, level4] = prices.postLevels;
  return {
    zone: {
      unlockCost: gold(prices.wing),
      buildCost: gold(prices.wing),
      buildReward: stars(STARS.wing),
      buildEvent: next.wing,
    },
    rooms,
    toilet: {
      buildCost: gold(prices.toilet),
      buildReward: stars(STARS.toilet),
      buildEvent: next.toilet,
      useValue: TOILET,
      moenyPileMax: PILE_HEIGHT,
    },
    post: {
      buildCost: gold(prices.post),
      buildReward: stars(STARS.post),
      buildEvent: next.post,
      upgradeCost: [level2, level3, level4],
      upgradeReward: [stars(STARS.other)],
      upgradeEvent: [next.postLevel2, [employ(post)], []],
      employValues: prices.cleaners,
      employReward: [stars(STARS.other), stars(STARS.other)],
      employEvent: [[upgrade(post)], [upgrade(post)]],
      workSpeed: [1, 2, 3, 4],
    },
  };
}

/**
 * The place in WINGS settles the number of the zone, so their order matters.
 */
const wings = WINGS.map(wingTables);
/**
 * An empty `thing` gives the wing's own id, zone1; 'toilet1' gives zone1toilet1.
 */
const byWing = <Row>(thing: string, row: (wing: (typeof wings)[number]) => Row): Record<string, Row> =>
  Object.fromEntries(wings.map((wing, at) => [`zone${at + 1}${thing}`, row(wing)]));

export const TABLES: HotelTables = {
  zoneData: byWing('', ({ zone }) => zone),
  roomData: Object.fromEntries(wings.flatMap(({ rooms }) => rooms)),
  toiletData: byWing('toilet1', ({ toilet }) => toilet),
  cleanData: byWing('cleaner1', ({ post }) => post),
  receptionData: {
    reception1: {
      employValues: WAITERS,
      employReward: [stars(STARS.firstWaiter), stars(STARS.other)],
      employEvent: [[], []],
      moenyPileMax: PILE_HEIGHT,
    },
  },
  parkingData: {
    parking1: {
      buildCost: gold(CAR_PARK),
      buildReward: stars(STARS.carPark),
      // Arrows lead first to what the camera has shown: no other helper earns so much so early.
      buildEvent: [upgrade('zone1room1'), employ('parking1', true)],
      employValues: PARKING_MEN,
      employReward: [stars(STARS.other), stars(STARS.other)],
      employEvent: [[employ('parking1')], []],
      moenyPileMax: PILE_HEIGHT,
      useValue: PARKING,
    },
  },
  storeroomData: {
    storeroom1: {
      employValues: HANDYMEN,
      // The first pair is for the first two.
      employReward: [stars(STARS.handyman), stars(STARS.handyman)],
      employEvent: [[employ('zone1cleaner1')], [event('guest of honour', 'vipCustomer', BUILD)], []],
    },
  },
  eventData: events,
};
