import { moon } from '../places/moon.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** Most of them fly, and a car drives up a slice of cheese. A barrel on the way of the helicopter's shadow is worth more than ten shots at it. */
export default {
  name: 'Cheese Moon',
  place: moon,
  road: [
    [-3.2, -8],
    [-2.8, 3],
    [0.8, 14],
    [4.4, 25],
    [3.4, 37],
    [6, 50],
    [3, 62],
    [4, 90],
  ],
  houses: [
    {
      at: [-8.6, 33],
      turned: -14,
      storeys: 3,
      flat: true,
      wall: '#f4f7ff',
      roof: '#38c4d6',
      brick: '#8fb4e8',
      people: { 2: 'rifle', 3: 'rocket' },
    },
    {
      at: [9.2, 43],
      turned: 12,
      storeys: 2,
      flat: true,
      wall: '#bfe8f5',
      roof: '#ff9a4a',
      people: { 2: 'rifle' },
    },
  ],
  barrels: [
    [-4.8, 28.6],
    [6.2, 38.4],
    [1.2, 26.4],
  ],
  loose: [
    ['crate', -3, 22, 20],
    ['crate', -2.2, 21.2, -10],
    ['sign', 6.4, 21, 160],
  ],
  rocks: [
    [1.9, 16.2, 1.45],
    [-1.5, 15.2, 1.3],
  ],
  ramp: { from: [-4.4, 44.4], to: [-2, 29] },
  enemies: [
    { is: 'tank16', from: 28, to: 24.5 },
    { is: 'tank6', from: 46, to: 36.5 },
    { is: 'tank6', lands: [1.8, 41] },
    { is: 'tank16', lands: [4.4, 36.4] },
  ],
  waves: [
    {
      left: 3,
      enemies: [
        {
          is: 'car',
          drives: [
            [-12, 55],
            [-5.6, 52],
            [-5.1, 49],
            [-4.6, 46],
            [-4.2, 43],
            [-3.8, 40],
            [-3.3, 37],
            [-2.8, 34],
            [-2.3, 31],
            [-1.8, 28],
          ],
        },
        ...steps(2),
      ],
    },
    {
      left: 2,
      enemies: [
        {
          is: 'helicopter',
          up: 8.5,
          from: [13.2, 32],
          flies: [
            [4, 31],
            [1, 28, 'hover'],
            [-8, 31],
            [0, 38, 'hover'],
          ],
        },
        {
          is: 'helicopter',
          up: 11,
          from: [-14.8, 38],
          flies: [
            [-4, 37],
            [-1, 34, 'hover'],
            [8, 38],
            [0, 42],
          ],
        },
      ],
    },
    { left: 3, enemies: steps(3, { sooner: 1, turns: 1 }) },
  ],
} satisfies Level;
