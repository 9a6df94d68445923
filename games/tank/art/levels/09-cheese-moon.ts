import { moon } from '../places/moon.ts';
import type { Level } from './Level.ts';
import { stair, steps } from './squads.ts';

/** Most of them fly. A barrel on the way of the helicopter's shadow is worth more than ten shots at it. */
export default {
  name: 'Cheese Moon',
  place: moon,
  road: [
    [-3.2, -8],
    [-2.8, 3],
    [0.8, 14],
    [4, 25],
    [0, 37],
    [-4.2, 48],
    [0, 62],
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
  enemies: [
    { is: 'tank16', from: 28, to: 24.5 },
    { is: 'tank6', from: 46, to: 34 },
    { is: 'tank6', lands: [0, 36] },
    { is: 'tank16', lands: [-3.4, 39] },
  ],
  waves: [
    {
      left: 3,
      enemies: [
        {
          is: 'car',
          drives: [
            [-11, 52],
            [-4.6, 48],
            [-4.2, 45],
            [-4.6, 42],
            [-3.4, 39],
            [-3.6, 36],
            [-2.4, 33],
            [-2.2, 30],
            [-1.4, 27],
            [-1, 24],
          ],
        },
        ...stair(1),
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
    { left: 3, enemies: steps(4, { sooner: 1, turns: 1 }) },
  ],
} satisfies Level;
