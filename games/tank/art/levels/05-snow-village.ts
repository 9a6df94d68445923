import { snow } from '../places/snow.ts';
import type { Level } from './Level.ts';
import { stair, steps } from './squads.ts';

/** It looks empty. At the first shot panes burst, and behind each stands a soldier. */
export default {
  name: 'Snow Village',
  place: snow,
  road: [
    [3.6, -8],
    [3.2, 3],
    [-0.6, 14],
    [-4, 26],
    [0, 38],
    [4.4, 50],
    [0, 64],
    [-4, 90],
  ],
  houses: [
    {
      at: [8.4, 31],
      turned: 14,
      storeys: 3,
      wall: '#ff9a8a',
      roof: '#ffffff',
      people: { 2: 'rifle', 3: 'rocket' },
      ambush: [2, 3],
    },
    {
      at: [-9, 40],
      turned: -12,
      storeys: 2,
      wall: '#8fb8ff',
      roof: '#ffffff',
      people: { 1: 'rifle', 2: 'rocket' },
    },
  ],
  barrels: [
    [5, 27],
    [-5.6, 35.4],
  ],
  loose: [
    ['crate', 3.4, 24.6, 14],
    ['crate', 4.3, 23.8, -20],
    ['sign', -6, 17, 200],
  ],
  enemies: [
    { is: 'tank', from: 25, to: 21 },
    { is: 'tank', from: 46, to: 33 },
    { is: 'tank6', from: 66, to: 48 },
    { is: 'tank16', lands: [0.8, 36] },
  ],
  waves: [
    { left: 3, enemies: stair(-1, 1) },
    {
      left: 2,
      enemies: [
        { is: 'tank16', lands: [-2, 34] },
        { is: 'tank6', lands: [3, 37] },
      ],
      windows: [{ house: 1, storeys: [1, 2] }],
    },
    { left: 2, enemies: steps(4, { from: -1, sooner: 1, turns: 2 }) },
    {
      left: 2,
      enemies: [{ is: 'tank6', lands: [3.4, 38] }],
    },
  ],
} satisfies Level;
