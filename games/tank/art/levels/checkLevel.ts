/*
 * Compares the parts of a level's table with one another and returns what doesn't fit as phrases,
 * an empty list if nothing is wrong. Houses and barrels are checked by themselves, waves against
 * the houses whose panes they burst, and enemies against the barrels they might drive into.
 * Nothing is thrown or changed here: the caller decides what a fault means.
 */
import { MathUtils } from 'three';
import { WIDEST } from '../../battle/aim/drag.ts';
import { STOREY } from '../houses/house.ts';
import type { Spot } from '../land/Land.ts';
import type { House } from '../scene/building.ts';
import { BARREL } from '../things/barrel.ts';
import type { Enemy, Level, Wave } from './Level.ts';
import { meetsBarrel } from './landing.ts';

/** What a level's table asks for that isn't there: types can't know which house has which storeys. */
export function faultsOf({ houses, barrels, enemies, waves = [] }: Level): string[] {
  // Those who come in waves are checked together with those there from the start, since a tank may
  // land in either list.
  const everybody = [...enemies, ...waves.flatMap((wave) => wave.enemies ?? [])];
  return [
    ...houses.flatMap(faultsOfHouse),
    ...barrels.flatMap((barrel) => faultsOfBarrel(barrel, houses)),
    ...waves.flatMap((wave, nth) => faultsOfWave(wave, houses).map((fault) => `wave ${nth + 1} ${fault}`)),
    ...everybody.flatMap((enemy) => faultsOfEnemy(enemy, barrels)),
  ];
}

function faultsOfWave({ windows = [], enemies = [] }: Wave, houses: House[]): string[] {
  if (windows.length + enemies.length === 0) return ['brings nobody'];
  return windows.flatMap(({ house, storeys }) => {
    // Has to return before `people` is read from a house that doesn't exist.
    if (!houses[house]) return [`asks for house ${house}; there are ${houses.length}, counted from 0`];
    const { people } = houses[house];
    if (!people) return [`wakes house ${house}, where nobody lives`];
    const empty = storeys.filter((storey) => !people[storey]);
    return empty.map((storey) => `wakes storey ${storey} of house ${house}, where nobody lives`);
  });
}

function faultsOfEnemy(enemy: Enemy, barrels: Spot[]): string[] {
  const faults: string[] = [];
  // A flyer may have `from` too, as a spot; `to` singles out the tanks on the road. From 24 to
  // 21.6 passes, equal distances don't.
  if ('from' in enemy && 'to' in enemy && enemy.from <= enemy.to)
    faults.push(`a ${enemy.is} drives from ${enemy.from} to ${enemy.to}, away from the player`);
  if ('lands' in enemy)
    for (const barrel of barrels.filter((spot) => meetsBarrel(enemy.lands, spot)))
      faults.push(`a ${enemy.is} that lands at ${enemy.lands} drives into the barrel at ${barrel}`);
  return faults;
}

function faultsOfHouse({ storeys, people = {}, ambush = [] }: House, number: number): string[] {
  // Keys of an object are strings; as numbers they can be found by `includes` below. Storeys count
  // from 1, unlike houses.
  const lived = Object.keys(people).map(Number);
  return [
    ...lived
      .filter((storey) => storey < 1 || storey > storeys)
      .map((storey) => `somebody lives in storey ${storey} of house ${number}, which has ${storeys}`),
    ...ambush
      .filter((storey) => !lived.includes(storey))
      .map((storey) => `house ${number} has an ambush in storey ${storey}, where nobody lives`),
  ];
}

function faultsOfBarrel([x, z]: Spot, houses: House[]): string[] {
  // The angle off straight ahead as the player sees it: a barrel at 5.8,25.6 lies about 12.8
  // degrees aside.
  const isInSight = Math.abs(Math.atan2(x, z)) < WIDEST * MathUtils.DEG2RAD;
  const house = houses.findIndex((house) => standsIn(house, [x, z]));
  return [
    ...(isInSight ? [] : [`nobody can aim at the barrel at ${x},${z}`]),
    ...(house < 0 ? [] : [`the barrel at ${x},${z} stands in house ${house}`]),
  ];
}

/**
 * Turns the offset from the house's middle into the house's own axes, so that a plain box test
 * will do. For a house at 9,29 turned by 12 and a barrel at 5.8,25.6, the offset -3.2,-3.4 becomes
 * about -2.4 aside and -4.0 behind. The barrel's radius widens the box, so that its rim counts
 * too.
 */
function standsIn({ at, turned }: House, [x, z]: Spot): boolean {
  const [east, north, angle] = [x - at[0], z - at[1], turned * MathUtils.DEG2RAD];
  const aside = east * Math.cos(angle) - north * Math.sin(angle);
  const behind = east * Math.sin(angle) + north * Math.cos(angle);
  return (
    Math.abs(aside) < STOREY.wide / 2 + BARREL.radius && Math.abs(behind) < STOREY.deep / 2 + BARREL.radius
  );
}
