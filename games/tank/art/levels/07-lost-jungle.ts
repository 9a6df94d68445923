import { jungle } from '../places/jungle.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** A barrel under the tower, and another between tower and house: everything falls over everything. */
export default {
  name: 'Lost Jungle',
  place: jungle,
  road: [
    [-3.4, -8],
    [-3.2, 3],
    [-0.4, 13],
    [4.2, 24],
    [2.6, 36],
    [-3.8, 46],
    [-2, 60],
    [2, 84],
  ],
  houses: [
    {
      at: [-8.6, 33],
      turned: -14,
      storeys: 3,
      wall: '#cfc9a0',
      roof: '#8fae5c',
      trim: '#e8e4c2',
      brick: '#8a8f6a',
      people: { 1: 'rifle', 3: 'rocket' },
    },
    {
      at: [9.4, 41.4],
      turned: 10,
      storeys: 2,
      flat: true,
      wall: '#cfc9a0',
      roof: '#cfc9a0',
      trim: '#e8e4c2',
      brick: '#8a8f6a',
      people: { 2: 'rifle' },
    },
  ],
  barrels: [
    [-4.6, 28.2],
    [-2.8, 30.8],
    [6, 33],
  ],
  tower: { at: [-3.7, 34], turned: 10, soldier: 'rocket' },
  loose: [
    ['crate', -3.4, 25.4, 20],
    ['tyres', 6.6, 27],
  ],
  enemies: [
    { is: 'tank', from: 25, to: 22 },
    {
      is: 'tank16',
      drives: [
        [17.4, 53],
        [4.4, 50],
      ],
    },
    { is: 'rocket', at: [-3, 26.6] },
    { is: 'tank', lands: [0.6, 33] },
  ],
  waves: [
    { left: 3, enemies: steps(2) },
    {
      left: 2,
      enemies: [
        { is: 'tank', lands: [3, 36] },
        { is: 'tank6', lands: [-1, 34] },
      ],
    },
    { left: 3, enemies: steps(3, { from: -1 }) },
    {
      left: 1,
      enemies: [
        { is: 'tank16', lands: [3.4, 36] },
        { is: 'tank6', lands: [-0.2, 40] },
      ],
    },
  ],
} satisfies Level;
