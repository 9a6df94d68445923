import { funfair } from '../places/funfair.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** The first bomber. It takes many shells, so whoever saves some for it on the others does better. */
export default {
  name: 'Night Funfair',
  place: funfair,
  road: [
    [3.4, -8],
    [3, 3],
    [-0.4, 13],
    [-3.8, 24],
    [-0.6, 36],
    [4.2, 48],
    [0, 64],
    [-2, 90],
  ],
  houses: [
    {
      at: [8.6, 33],
      turned: 14,
      storeys: 3,
      wall: '#ff9ac4',
      roof: '#ffd23f',
      glass: '#ffe08a',
      lit: true,
      people: { 2: 'rifle', 3: 'rifle' },
    },
    {
      at: [-9.2, 42],
      turned: -12,
      storeys: 3,
      wall: '#5fd0d8',
      roof: '#ff8a5a',
      glass: '#ffe08a',
      lit: true,
      people: { 2: 'rifle', 3: 'rocket' },
    },
  ],
  barrels: [
    [-0.8, 26.4],
    [0.6, 27.4],
    [5.4, 29.4],
  ],
  loose: [
    ['barricade', -6, 21.6, 14],
    ['crate', 6.4, 25, 30],
    ['tyres', -6.4, 30],
  ],
  enemies: [
    { is: 'tank', from: 27, to: 23.4 },
    {
      is: 'rifle',
      at: [4.4, 28.6],
      walks: [
        [3.2, 27.2],
        [2.2, 26.2],
      ],
      waits: true,
    },
    { is: 'tank6', from: 46, to: 35 },
    { is: 'tank16', lands: [1, 38.5] },
  ],
  waves: [
    { left: 4, enemies: steps(3) },
    {
      left: 3,
      enemies: [
        {
          is: 'bomber',
          up: 15,
          from: [-24, 56],
          flies: [
            [1, 56],
            [-10, 50],
            [-2, 44, 'hover'],
            [9, 50],
          ],
        },
      ],
    },
    { left: 2, enemies: steps(3, { from: -1 }) },
    // He keeps whoever still shoots at the bomber company.
    { left: 1, enemies: [{ is: 'tank6', lands: [3.6, 38] }] },
  ],
} satisfies Level;
