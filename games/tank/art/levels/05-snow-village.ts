import { snow } from '../places/snow.ts';
import type { Level } from './Level.ts';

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
      people: { 2: 'rifle' },
      ambush: [2],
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
    {
      is: 'drone',
      up: 7,
      flies: [
        [-6.5, 30],
        [-1, 26, 'hover'],
        [5, 30],
        [-7, 36],
        [0, 37],
      ],
    },
    {
      is: 'drone',
      up: 9,
      flies: [
        [2.6, 40],
        [-4, 42],
        [7, 42],
        [1, 32],
        [-6, 38],
        [7, 36, 'hover'],
      ],
    },
    { is: 'tank', from: 46, to: 33 },
    { is: 'tank16', from: 66, to: 48 },
    {
      is: 'flyer',
      up: 6.5,
      from: [-56, 28],
      flies: [
        [-4, 25, 'hover'],
        [2, 28],
        [-3, 33],
      ],
    },
    { is: 'tank16', lands: [0.8, 36] },
  ],
} satisfies Level;
