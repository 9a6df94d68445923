import { jungle } from '../places/jungle.ts';
import type { Level } from './Level.ts';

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
      at: [9.4, 44],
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
    [-1.6, 30.6],
    [6, 33],
  ],
  tower: { at: [-3.7, 34], turned: 10, soldier: 'rocket' },
  loose: [
    ['crate', -3.4, 25.4, 20],
    ['tyres', 6.6, 27],
  ],
  enemies: [
    { is: 'tank', from: 25, to: 22 },
    { is: 'tank16', from: 58, to: 44 },
    { is: 'rocket', at: [-3, 26.6] },
    {
      is: 'helicopter',
      up: 11,
      flies: [
        [9, 38],
        [0, 34, 'hover'],
        [-8, 38],
        [1, 46, 'hover'],
      ],
    },
    {
      is: 'flyer',
      up: 6.5,
      flies: [
        [7, 27],
        [1, 24, 'hover'],
        [-2, 31, 'hover'],
      ],
    },
    {
      is: 'flyer',
      up: 8,
      flies: [
        [-7, 24],
        [-1, 27, 'hover'],
        [4, 33, 'hover'],
      ],
    },
    {
      is: 'drone',
      up: 7.5,
      from: [-52, 34],
      flies: [
        [-4, 28, 'hover'],
        [3, 32],
        [-3, 36],
      ],
    },
    { is: 'tank16', lands: [3.4, 36] },
    { is: 'tank', lands: [-1, 39] },
  ],
} satisfies Level;
