import { meadow } from '../places/meadow.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/**
 * Three tanks on the road, each a little farther away, and somebody at a window: houses break, too. A fourth
 * tank comes from above.
 */
export default {
  name: 'Green Hills',
  place: meadow,
  road: [
    [3.4, -8],
    [3.2, 2],
    [0.4, 12],
    [-3.4, 22],
    [-1.2, 33],
    [4.2, 44],
    [1.5, 58],
    [-6, 74],
    [-4, 90],
  ],
  houses: [
    { at: [7.6, 33], turned: 14, storeys: 2, wall: '#ff9d6b', roof: '#e85d4a', people: { 2: 'rifle' } },
    { at: [-8.6, 44], turned: -12, storeys: 3, wall: '#ffd36b', roof: '#4fa3e0', people: { 2: 'rifle' } },
  ],
  barrels: [
    [-7.6, 40.4],
    [-5.6, 37.6],
  ],
  loose: [
    ['crate', 4.4, 24.5, 20],
    ['crate', 5.3, 25.4, -8],
    ['sign', 5.6, 13.5, 160],
  ],
  enemies: [
    { is: 'tank', from: 23, to: 20 },
    { is: 'tank', from: 44, to: 32 },
    { is: 'tank6', from: 66, to: 46 },
    { is: 'tank', lands: [-1, 33] },
  ],
  waves: [
    { left: 3, later: true, enemies: steps(4) },
    {
      left: 2,
      later: true,
      enemies: [
        { is: 'tank', lands: [3, 36] },
        { is: 'tank6', lands: [-1.4, 34] },
      ],
    },
    { left: 2, later: true, enemies: steps(2) },
    {
      left: 1,
      later: true,
      enemies: [
        { is: 'tank', lands: [-3, 37] },
        { is: 'tank6', lands: [1, 40] },
      ],
    },
  ],
} satisfies Level;
