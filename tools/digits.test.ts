import { expect, it } from 'vitest';
import { oddOnes } from '../common/testing/oddOnes.ts';
import * as dressup from '../games/dressup/save/pay.ts';
import { ModelData } from '../games/dressup/tables/ModelData.ts';
import * as salon from '../games/nailsalon/tables/pay.ts';
import { goldFor } from '../games/runner/race/pay.ts';
import { STAY } from '../games/tank/hotel/tables/prices.ts';
import * as tank from '../games/tank/save/pay.ts';

const { Player1: _own, ...tanks } = tank.TANK_PRICES;
/** Gold by the day of signing in. Some days give a thing instead. */
const byDay = (gifts: readonly (number | string)[]) =>
  Object.fromEntries(gifts.map((gold, at) => [`day ${at + 1}`, Number(gold)]).filter(([, gold]) => gold));
/** Numbers from 1 on, by what is counted. */
const counted = (what: string, numbers: readonly number[]) =>
  Object.fromEntries(numbers.map((number, at) => [`${what} ${at + 1}`, number]));

it.each([
  ['prizes of the runner', counted('place', [1, 2, 3, 4, 5, 6].map(goldFor)), 4],
  ['nights in the hotel', counted('room of level', STAY), 4],
  ['gifts of the tank game', byDay(tank.DAY_GOLD), 4],
  ['gifts of the dress-up game', byDay(dressup.adwards), 4],
  ['gifts of the nail salon', byDay(salon.adwards), 5],
  ['tanks', tanks, 4],
  ['garments', Object.fromEntries([1, 4, 7].map((id) => [`garment ${id}`, dressup.garmentPrice(id)])), 4],
  ...(['top', 'width', 'heigth'] as const).map((size): [string, Record<string, number>, number] => [
    `garments, by their "${size}",`,
    counted(
      'garment',
      ModelData.map((garment) => garment[size]),
    ),
    4,
  ]),
])('%s have no slipped digit', (_, numbers, times) => {
  expect(oddOnes(numbers, times)).toEqual([]);
});
