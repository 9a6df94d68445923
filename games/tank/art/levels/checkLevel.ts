import type { House } from '../scene/building.ts';
import type { Level } from './Level.ts';
import { meetsBarrel } from './landing.ts';

/** What a level's table asks for that isn't there: types can't know which house has which storeys. */
export function faultsOf({ houses, barrels, enemies, waves = [] }: Level): string[] {
  const faults = houses.flatMap(faultsOfHouse);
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
