/*
 * Checks the finished tables as plain data, without a running hotel. One test pays for every offer
 * in turn, beginning with the four events in gameEvents.ts, and counts what was had. The others
 * look at the limits of prices and at how prices and earnings rise.
 */
import { expect, test } from 'vitest';
import { BUILD, EMPLOY, UPGRADE } from '../facilities/offers.ts';
import { FIRST_GUEST_WAITS, FIRST_ROOM_IS_CLEAN, STARS_FOR_WING_2, STARS_FOR_WING_3 } from './gameEvents.ts';
import { HANDYMEN, PARKING_MEN, STAY, WAITERS, WINGS, type WingPrices } from './prices.ts';
import type { CleanRow } from './rows.ts';
import { TABLES } from './tables.ts';

/** What a row may have prices in. */
type Priced = Partial<Pick<CleanRow, 'buildCost' | 'upgradeCost' | 'employValues'>>;

/** Walks everything that is offered, as if each offer were paid at once, and says what was had how often. */
function walk(): Map<string, number> {
  const had = new Map<string, number>();
  const fired = [FIRST_GUEST_WAITS, FIRST_ROOM_IS_CLEAN, STARS_FOR_WING_2, STARS_FOR_WING_3];
  // A queue: whatever is paid for adds its events at the back, and the walk ends when none are
  // left. It can't go round for ever, because an offer made too often runs past the end of its
  // list and throws.
  for (let id = fired.shift(); id; id = fired.shift()) {
    const row = TABLES.eventData[id];
    if (!row) throw new Error(`Nobody has written "${id}"`);
    const key = `${row.type} ${row.targetId}`;
    const count = (had.get(key) ?? 0) + 1;
    had.set(key, count);
    fired.push(...eventsAfter(row.targetId, row.type, count));
  }
  return had;
}

function eventsAfter(id: string, type: number, count: number): readonly string[] {
  const { zoneData, roomData, toiletData, cleanData, parkingData, receptionData, storeroomData } = TABLES;
  // Merging is only a way to look up one id in several tables. Ids differ from table to table, so
  // no row hides another.
  const building = { ...zoneData, ...roomData, ...toiletData, ...cleanData, ...parkingData }[id];
  const improved = { ...roomData, ...cleanData }[id];
  const staffed = { ...cleanData, ...parkingData, ...receptionData, ...storeroomData }[id];
  const lists = {
    [BUILD]: [building?.buildEvent],
    [UPGRADE]: improved?.upgradeEvent,
    [EMPLOY]: staffed?.employEvent,
  };
  // Lists begin with the first paid step, so count 1 reads place 0. A third upgrade of zone1room1
  // would read place 2 of a list of two, and throw below.
  const events = lists[type as 1]?.[count - 1];
  // Only the guest of honour has no price.
  if (!events && id !== 'vipCustomer') throw new Error(`${id} has no step ${count} of kind ${type}`);
  return events ?? [];
}

test('everything is offered, each step once, and nothing that has no price', () => {
  const had = walk();
  const wings = ['zone1', 'zone2', 'zone3'];
  const times = (type: number, id: string) => had.get(`${type} ${id}`) ?? 0;
  for (const zone of wings) {
    expect(times(BUILD, zone), zone).toBe(zone === 'zone1' ? 0 : 1);
    for (const room of [1, 2, 3].map((at) => `${zone}room${at}`)) {
      expect(times(BUILD, room), room).toBe(room === 'zone1room1' ? 0 : 1);
      expect(times(UPGRADE, room), room).toBe(2);
    }
    expect(times(BUILD, `${zone}toilet1`)).toBe(1);
    // The post is built once, goes from level 1 to 4 in three steps, and takes on two more
    // cleaners.
    expect(
      [BUILD, UPGRADE, EMPLOY].map((type) => times(type, `${zone}cleaner1`)),
      zone,
    ).toEqual([1, 3, 2]);
  }
  expect([BUILD, EMPLOY].map((type) => times(type, 'parking1'))).toEqual([1, 2]);
  expect(times(EMPLOY, 'reception1')).toBe(2);
  expect(times(EMPLOY, 'storeroom1')).toBe(3);
  expect(times(BUILD, 'vipCustomer')).toBe(1);
});

test('each sign can show its price, and take a tenth of it at a time', () => {
  const { eventData, ...offers } = TABLES;
  // Events carry no prices, so they are left out. The names of the tables are dropped, and the ids
  // stay to tell which row fails.
  const rows: [id: string, row: Priced][] = Object.values(offers).flatMap((rows) => Object.entries(rows));
  // buildCost is a pair of kind and amount. Without slice(1) its kind, 1, would be taken for a
  // price below 10.
  const prices = rows.flatMap(([id, { buildCost = [], upgradeCost = [], employValues = [] }]) =>
    [...buildCost.slice(1), ...upgradeCost, ...employValues].map((price) => ({ id, price })),
  );
  expect(prices.filter(({ price }) => price < 10 || price > 9999)).toEqual([]);
});

test('what is better costs more, and earns more', () => {
  // Equal neighbours fail too; the first price has nothing before it to beat.
  const rises = (prices: readonly number[]) =>
    prices.every((price, at) => at === 0 || price > prices[at - 1]!);
  const ladders: Record<string, readonly number[]> = { STAY, WAITERS, HANDYMEN, PARKING_MEN };
  // Single prices are taken out here, since only lists can rise within a wing.
  for (const [nth, { wing, toilet, post, ...lists }] of WINGS.entries())
    for (const [name, prices] of Object.entries(lists)) ladders[`${name} of wing ${nth + 1}`] = prices;
  const dearer = (before: WingPrices, next: WingPrices) =>
    Object.entries(before).flatMap(([name, price]) => {
      // flat() turns a single price into a list of one, so both sorts are compared place by place:
      // for the toilet, 100 in wing 1 against 700 in wing 2.
      const [now, then] = [[price].flat(), [next[name as keyof WingPrices]].flat()];
      return now.every((one, at) => one < then[at]!) ? [] : name;
    });
  expect(Object.keys(ladders).filter((name) => !rises(ladders[name]!))).toEqual([]);
  // slice(1) begins with wing 2 while `at` begins with 0, so WINGS[at] is the wing before `next`.
  expect(WINGS.slice(1).flatMap((next, at) => dearer(WINGS[at]!, next))).toEqual([]);
});
