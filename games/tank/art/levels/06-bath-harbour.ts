import { harbour } from '../places/harbour.ts';
import type { Level } from './Level.ts';
import { flyer, steps } from './squads.ts';

/** Two tanks drive past the same barrels, one behind the other: a patient shot takes both. */
export default {
  name: 'Bath Harbour',
  place: harbour,
  road: [
    [-1.4, 5.6],
    [-0.6, 10],
    [0.9, 16],
    [3.6, 27],
    [0.4, 39],
    [-3.6, 51],
    [0, 66],
    [4, 90],
  ],
  houses: [
    {
      at: [-8.8, 34],
      turned: -14,
      storeys: 3,
      flat: true,
      wall: '#7fe0d0',
      roof: '#ffffff',
      people: { 2: 'rifle', 3: 'rocket' },
    },
    {
      at: [9.6, 41],
      turned: 12,
      storeys: 2,
      wall: '#ffd76b',
      roof: '#ff9a4a',
      people: { 1: 'rifle', 2: 'rifle' },
    },
  ],
  barrels: [
    [-0.4, 29],
    [0.6, 30],
    [-4.6, 29.4],
    [6.4, 38.4],
  ],
  loose: [
    ['crate', 7.2, 34.4, 10],
    ['crate', 8.1, 35.2, 40],
    ['tyres', -6, 30.6],
  ],
  enemies: [
    { is: 'tank', from: 34, to: 27 },
    { is: 'tank', from: 39, to: 31.5 },
    { is: 'tank6', from: 66, to: 50 },
    { is: 'tank', lands: [2.9, 33] },
  ],
  waves: [
    {
      left: 3,
      enemies: [
        flyer({ up: 3.3, from: [10.5, 23.4], stops: 3.8 }),
        flyer({ up: 5.2, from: [-10.6, 23.6], stops: -4 }),
      ],
    },
    {
      left: 2,
      enemies: [
        {
          is: 'helicopter',
          up: 9,
          from: [13.8, 34],
          flies: [
            [4, 33],
            [-1, 31, 'hover'],
            [-8, 35],
            [0, 39, 'hover'],
          ],
        },
        { is: 'tank6', lands: [3, 35] },
      ],
    },
    { left: 3, enemies: steps(3, { from: -1 }) },
    {
      left: 1,
      enemies: [
        { is: 'tank6', lands: [0.2, 42] },
        { is: 'tank6', lands: [3.6, 36] },
      ],
    },
  ],
} satisfies Level;
