import { city } from '../places/city.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/**
 * First his escort, whose houses are high and stand on little; then the boss himself steps out from behind them. While
 * his eyes rest, his soldiers shoot.
 */
export default {
  name: 'Monster City',
  place: city,
  road: [
    [2.4, -8],
    [2.2, 4],
    [0.8, 18],
    [-0.6, 32],
    [0, 48],
    [1, 90],
  ],
  houses: [
    {
      at: [9, 29],
      turned: 12,
      storeys: 3,
      flat: true,
      wall: '#3fa7b5',
      roof: '#ffe2c0',
      glass: '#ffe08a',
      lit: true,
      people: { 3: 'rocket' },
    },
    {
      at: [-9.6, 31],
      turned: -12,
      storeys: 6,
      flat: true,
      wall: '#ff9478',
      roof: '#ffe2c0',
      glass: '#ffe08a',
      lit: true,
      people: { 3: 'rifle', 4: 'rocket' },
    },
  ],
  barrels: [
    [5.8, 25.6],
    [-5.4, 27.6],
    [-6, 26.8],
  ],
  loose: [
    ['barricade', -3.1, 20.6, 20],
    ['barricade', 3.5, 20.4, -14],
  ],
  enemies: [
    { is: 'tank', from: 24, to: 21.6 },
    {
      is: 'tank16',
      drives: [
        [19, 51],
        [9.6, 50.4],
        [8, 44],
      ],
    },
  ],
  waves: [
    { left: 3, enemies: steps(3, { from: -1 }) },
    { left: 2, enemies: steps(3) },
    {
      left: 3,
      enemies: [
        {
          is: 'boss',
          at: [-15, 52],
          walks: [
            [-6, 51],
            [0.6, 43, 'hover'],
            [-4, 45],
            [4, 42],
            [-3, 39],
            [-0.4, 33, 'hover'],
            [4, 40],
            [-4, 45],
            [4, 48],
          ],
        },
      ],
    },
  ],
} satisfies Level;
