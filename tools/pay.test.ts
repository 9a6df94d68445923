/*
 * Turns pay tables of three games into labelled numbers and expects oddOnes to find none that
 * stands out.
 */
import { expect, it } from 'vitest';
import { oddOnes } from '../common/testing/oddOnes.ts';
import * as dressup from '../games/dressup/save/pay.ts';
import * as salon from '../games/nailsalon/tables/pay.ts';
import * as tank from '../games/tank/save/pay.ts';

/**
 * Player1 is taken out, so only the other tanks are compared.
 */
const { Player1: _own, ...tanks } = tank.TANK_PRICES;
/** Gold by the day of signing in. Some days give a thing instead. */
const byDay = (gifts: readonly (number | string)[]) =>
  Object.fromEntries(gifts.map((gold, at) => [`day ${at + 1}`, Number(gold)]).filter(([, gold]) => gold));

// Days keep their number when others drop out: 100, 'hat', 300 leaves day 1 and day 3.
it.each([
  ['gifts of the tank game', byDay(tank.DAY_GOLD), 4],
  ['gifts of the dress-up game', byDay(dressup.adwards), 4],
  ['gifts of the nail salon', byDay(salon.adwards), 5],
  ['tanks', tanks, 4],
  ['garments', Object.fromEntries([1, 4, 7].map((id) => [`garment ${id}`, dressup.garmentPrice(id)])), 4],
])('%s have no slipped digit', (_, gold, times) => {
  expect(oddOnes(gold, times)).toEqual([]);
});
