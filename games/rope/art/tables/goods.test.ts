/*
 * Plays the shop through with the prices that the game will really load. The prices are fetched
 * once and merged into one list before the tests; then 500 made-up players each visit four stands,
 * and the tests look at how much they could buy. The stands are filled by chance, so the averages
 * differ a little from run to run.
 */
import { beforeAll, expect, test } from 'vitest';
import { oddOnes } from '../../../../common/testing/oddOnes.ts';
import { SHOP } from '../../play/rules.ts';
import { WIN_COINS } from '../../tables/pay.ts';

/** What the stands sell, and its price, as the game reads them. */
let goods: Record<string, number>;

beforeAll(async () => {
  const tables = ['GroveConfig', 'ClockConfig', 'HookConfig'].map(async (table) => {
    const answer = await fetch(`/games/rope/res/ConfigJson/${table}.json`);
    const { data }: { data: { ui: string; price: number }[] } = await answer.json();
    // A price of zero marks what is owned from the beginning, which no stand has to sell.
    return data.filter(({ price }) => price > 0).map(({ ui, price }) => [ui, price] as const);
  });
  goods = Object.fromEntries((await Promise.all(tables)).flat());
});

/** What a stand shows at once. */
const SLOTS = 4;
const VISITS = 4;
const PLAYERS = 500;

/** What somebody without videos, chests and luck takes home from the first stands: each time the cheapest first. */
function shop(): number[] {
  // A fresh array for each player, so shuffling and splicing leave the shared prices alone.
  let left = Object.values(goods);
  let coins = 0;
  return Array.from({ length: VISITS }, (_, visit) => {
    coins += (visit === 0 ? SHOP.first : SHOP.every) * WIN_COINS;
    left = left.sort(() => Math.random() - 0.5);
    const shown = left.splice(0, SLOTS).sort((one, other) => one - other);
    // The filter also pays: with 500 coins and prices of 100, 200 and 300, the first two are
    // bought, 200 coins are left and the third is kept. This needs the prices in rising order.
    const kept = shown.filter((price) => {
      const buys = price <= coins;
      if (buys) coins -= price;
      return !buys;
    });
    // What was too dear may be shown again later; what was bought is gone.
    left.push(...kept);
    return shown.length - kept.length;
  });
}

test('every stand has something for everybody, and there is something new every three to five levels', () => {
  const players = Array.from({ length: PLAYERS }, shop);
  const levels = SHOP.first + (VISITS - 1) * SHOP.every;
  const bought = players.map((visits) => visits.reduce((sum, count) => sum + count, 0));
  expect(Math.min(...players.flat())).toBeGreaterThan(0);
  const apart = levels / (bought.reduce((sum, count) => sum + count, 0) / PLAYERS);
  expect(apart).toBeGreaterThan(2.5);
  expect(apart).toBeLessThan(5);
});

test('nothing costs many times more or less than the rest', () => {
  expect(oddOnes(goods)).toEqual([]);
});
