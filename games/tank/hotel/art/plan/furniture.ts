import { DECOR, DESK, STORE, TRASH } from './lobby.ts';
import { BED, CELL, type Room, sideOf } from './rooms.ts';
import type { Area } from './Spot.ts';
import type { Toilet } from './toilets.ts';

/** What nobody may walk through, by what it is. */
export type Furniture = [what: string, covers: Area];

export const LOBBY_FURNITURE: Furniture[] = [
  ['desk', DESK.desk],
  ['rope', DESK.rope],
  ['rack', [STORE.rack[0], STORE.rack[1], 2.6, 0.6]],
  ['trash can', [...TRASH.at, 0.6, 0.6]],
  ['bench', DECOR.bench],
  ...DECOR.plants.map(([x, z, size]): Furniture => ['plant', [x, z, 0.8 * size, 0.8 * size]]),
  ...DECOR.lamps.map(([x, z]): Furniture => ['lamp', [x, z, 0.4, 0.4]]),
  ...DECOR.flowers.map(([x, z, wide]): Furniture => ['flower box', [x, z, wide, 0.6]]),
  ...DECOR.sofas.map(([x, z, turned]): Furniture => ['sofa', turned ? [x, z, 0.9, 2.1] : [x, z, 2.1, 0.9]]),
  ...DECOR.hedges.map((hedge): Furniture => ['hedge', hedge]),
];

/** Bed, basket and table stand in a row before the back wall. Nobody gets in between them, or behind them. */
export function roomFurniture(room: Room): Furniture[] {
  const side = sideOf(room);
  const [x, z] = room.middle;
  const wall = CELL / 2;
  const row = (from: number, to: number, front: number): Area => [
    x + (side * (from + to)) / 2,
    z + (front - wall) / 2,
    to - from,
    front + wall,
  ];
  return [
    ['corner', [...room.corner, 0.5, 0.5]],
    ['bed', row(-wall, BED.at[0] + BED.wide / 2, BED.at[1] + BED.deep / 2 + 0.2)],
    ['basket', row(-0.7, 1.2, -1.02)],
    ['table', row(0.78, wall, -0.93)],
  ];
}

/** Guests go to the seats, and others don't. */
export const toiletFurniture = ({ middle, cubicles }: Toilet): Furniture[] =>
  cubicles.map(({ stand }) => ['seat', [stand[0], middle[1] - 1.78, 0.6, 0.5]]);
