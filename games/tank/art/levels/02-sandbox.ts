import { sandbox } from '../places/sandbox.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** The first soldiers, and a watch tower whose legs are easier to hit than its guard. */
export default {
  name: 'Sandbox',
  place: sandbox,
  road: [
    [-4, -8],
    [-3.4, 3],
    [0.5, 13],
    [4.2, 24],
    [1.2, 36],
    [-4.6, 47],
    [-2, 60],
    [5, 76],
    [4, 90],
  ],
  houses: [
    {
      at: [-8.2, 34],
      turned: -14,
      storeys: 2,
      flat: true,
      wall: '#ff9a78',
      roof: '#ff9a78',
      people: { 2: 'rifle' },
    },
    {
      at: [8.8, 46],
      turned: 12,
      storeys: 3,
      flat: true,
      wall: '#fff0d6',
      roof: '#3fb8c9',
      brick: '#e8b56e',
      people: { 2: 'rifle' },
    },
  ],
  barrels: [
    [-3.2, 31],
    [6.2, 40],
  ],
  tower: { at: [-4.6, 27.5], turned: 8, soldier: 'rifle' },
  loose: [
    ['tyres', 5.8, 30],
    ['crate', -6.2, 22.5, 12],
    ['barricade', 1.4, 17, 170],
  ],
  enemies: [
    { is: 'tank', from: 25, to: 21 },
    { is: 'tank', from: 50, to: 36 },
    { is: 'rifle', at: [-2.4, 28.4] },
    {
      is: 'rifle',
      at: [-2.8, 22.4],
      walks: [
        [-5, 21.8],
        [-2.8, 22.4],
      ],
    },
    {
      is: 'flyer',
      up: 6.5,
      from: [-5, 58],
      flies: [
        [-1.4, 26],
        [-1, 21, 'hover'],
        [-1.6, 27],
        [-0.6, 21, 'hover'],
      ],
    },
    {
      is: 'flyer',
      up: 8,
      from: [10, 68],
      flies: [
        [6, 30],
        [4.6, 23],
        [3.2, 31],
        [1.4, 23, 'hover'],
        [3.4, 31],
        [5, 23],
      ],
    },
    { is: 'tank', lands: [3.4, 35] },
    { is: 'tank', lands: [-1, 39] },
  ],
  waves: [
    { left: 4, later: true, enemies: steps(4) },
    { left: 3, later: true, enemies: steps(2) },
    {
      left: 1,
      later: true,
      enemies: [
        { is: 'tank', lands: [3, 36] },
        { is: 'tank6', lands: [-1.4, 34] },
        { is: 'tank', lands: [0.5, 39] },
      ],
    },
  ],
} satisfies Level;
