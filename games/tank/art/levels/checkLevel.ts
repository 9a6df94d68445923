import { MathUtils } from 'three';
import { WIDEST } from '../../battle/aim/drag.ts';
import { STOREY } from '../houses/house.ts';
import type { Spot } from '../land/Land.ts';
import type { House } from '../scene/building.ts';
import { BARREL } from '../things/barrel.ts';
import type { Level } from './Level.ts';
import { meetsBarrel } from './landing.ts';

/** What a level's table asks for that isn't there: types can't know which house has which storeys. */
export function faultsOf({ houses, barrels, enemies, waves = [] }: Level): string[] {
  const faults = [
    ...houses.flatMap(faultsOfHouse),
    ...barrels.flatMap((barrel) => faultsOfBarrel(barrel, houses)),
  ];
  waves.forEach(({ windows = [], enemies: comers = [] }, nth) => {
    const wave = `wave ${nth + 1}`;
    if (windows.length + comers.length === 0) faults.push(`${wave} brings nobody`);
    for (const { house, storeys } of windows) {
      const people = houses[house]?.people;
      if (!houses[house])
        faults.push(`${wave} asks for house ${house}; there are ${houses.length}, counted from 0`);
      for (const storey of people ? storeys : [])
        if (!people?.[storey])
          faults.push(`${wave} wakes storey ${storey} of house ${house}, where nobody lives`);
      if (houses[house] && !people) faults.push(`${wave} wakes house ${house}, where nobody lives`);
    }
  });
  for (const enemy of [...enemies, ...waves.flatMap((wave) => wave.enemies ?? [])]) {
    if ('from' in enemy && 'to' in enemy && enemy.from <= enemy.to)
      faults.push(`a ${enemy.is} drives from ${enemy.from} to ${enemy.to}, away from the player`);
    if ('lands' in enemy)
      for (const barrel of barrels.filter((spot) => meetsBarrel(enemy.lands, spot)))
        faults.push(`a ${enemy.is} that lands at ${enemy.lands} drives into the barrel at ${barrel}`);
  }
  return faults;
}

function faultsOfHouse({ storeys, people = {}, ambush = [] }: House, number: number): string[] {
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
  const isInSight = Math.abs(Math.atan2(x, z)) < WIDEST * MathUtils.DEG2RAD;
  const house = houses.findIndex((house) => standsIn(house, [x, z]));
  return [
    ...(isInSight ? [] : [`nobody can aim at the barrel at ${x},${z}`]),
    ...(house < 0 ? [] : [`the barrel at ${x},${z} stands in house ${house}`]),
  ];
}

function standsIn({ at, turned }: House, [x, z]: Spot): boolean {
  const [east, north, angle] = [x - at[0], z - at[1], turned * MathUtils.DEG2RAD];
  const aside = east * Math.cos(angle) - north * Math.sin(angle);
  const behind = east * Math.sin(angle) + north * Math.cos(angle);
  return (
    Math.abs(aside) < STOREY.wide / 2 + BARREL.radius && Math.abs(behind) < STOREY.deep / 2 + BARREL.radius
  );
}
