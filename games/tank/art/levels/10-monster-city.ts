import { city } from '../places/city.ts';
import type { Level } from './Level.ts';
import { row, steps } from './squads.ts';

/**
 * The boss and his escort. While his eyes rest, his soldiers shoot; their houses are high, and stand on
 * little.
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
      at: [9.4, 27],
      turned: 12,
      storeys: 5,
      flat: true,
      wall: '#3fa7b5',
      roof: '#ffe2c0',
      glass: '#ffe08a',
      lit: true,
      people: { 4: 'rocket' },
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
    [5.6, 24],
    [-5.4, 27.6],
    [-6, 26.8],
  ],
  loose: [
    ['barricade', -3.8, 21, 20],
    ['barricade', 4.2, 20, -14],
  ],
  enemies: [
    {
      is: 'boss',
      at: [0, 56],
      walks: [
        [-0.4, 42],
        [-0.6, 36, 'hover'],
        [5, 43],
        [-5, 46],
        [4, 44],
        [-4, 46],
        [4, 48],
        [-2.4, 39, 'hover'],
        [4, 46],
        [-5, 47],
        [5, 45],
        [-4, 47],
      ],
    },
    { is: 'tank16', from: 27, to: 23 },
  ],
  waves: [
    { left: 4, enemies: row(3, 1, 33) },
    { left: 4, enemies: row(3, -1, 34) },
    { left: 2, enemies: steps(3, 2) },
  ],
} satisfies Level;
