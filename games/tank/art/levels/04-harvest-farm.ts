import type { Spot } from '../land/Land.ts';
import { farm } from '../places/farm.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** How cars come near from behind the houses: past the barrels, and never far aside. */
const LAST_BENDS: Spot[] = [
  [-0.3, 25.1],
  [-2.6, 21.8],
];
const FROM_THE_LEFT: Spot[] = [
  [11, 50],
  [4.4, 46.5],
  [4.8, 43.5],
  [4, 40.5],
  [4.2, 37.5],
  [3.6, 34.5],
  [3.4, 31],
  [2, 28],
  ...LAST_BENDS,
];
const FROM_THE_RIGHT: Spot[] = [
  [-11, 50],
  [-4, 46.5],
  [-3, 43.5],
  [-2, 40.5],
  [-1, 37.5],
  [0.2, 34.5],
  [1.4, 31],
  [1.6, 28],
  ...LAST_BENDS,
];

/** Barrels stand in a row from the first tank to the soldiers behind it: a spark at one end goes all the way. */
export default {
  name: 'Harvest Farm',
  place: farm,
  road: [
    [-3.2, -8],
    [-3, 3],
    [-1, 14],
    [3.6, 25],
    [4.4, 37],
    [-1, 48],
    [-3.6, 62],
    [1, 78],
    [2, 92],
  ],
  houses: [
    {
      at: [-7.8, 31],
      turned: -16,
      storeys: 2,
      wall: '#fff0d2',
      roof: '#b5583f',
      brick: '#e0a060',
      people: { 2: 'rocket' },
    },
    { at: [9.8, 43], turned: 12, storeys: 2, wall: '#e8a25a', roof: '#7a4a3a', people: { 1: 'rifle' } },
  ],
  barrels: [
    [1, 23.4],
    [-1.6, 26.8],
    [-4.4, 28.6],
  ],
  loose: [
    ['trailer', 6.2, 27, 40],
    ['crate', -6, 22.6, 30],
    ['sign', 5.6, 20.4, 165],
  ],
  enemies: [
    { is: 'tank', from: 26, to: 23 },
    { is: 'rifle', at: [0.4, 29.2] },
    {
      is: 'rifle',
      at: [-4.2, 36.5],
      leaves: [[-3.6, 35.2]],
    },
    { is: 'tank6', from: 46, to: 38 },
    { is: 'tank', lands: [3.2, 32] },
    { is: 'tank6', lands: [-1.4, 40] },
  ],
  waves: [
    {
      left: 3,
      enemies: [
        { is: 'car', drives: FROM_THE_LEFT },
        {
          is: 'drone',
          up: 5.4,
          from: [-10.6, 23.6],
          flies: [
            [-6.4, 23.6],
            [-3.6, 21, 'hover'],
            [-1.4, 29],
            [-4.6, 36],
          ],
        },
      ],
    },
    { left: 2, enemies: steps(3, { higher: 0.4 }) },
    {
      left: 2,
      enemies: [
        { is: 'car', drives: FROM_THE_RIGHT },
        { is: 'tank6', lands: [-0.9, 37] },
      ],
    },
  ],
} satisfies Level;
