import { town } from '../places/town.ts';
import type { Level } from './Level.ts';
import { steps } from './squads.ts';

/** Three soldiers live over one another: who shoots away the storey below them needs one shell for all. */
export default {
  name: 'Block Town',
  place: town,
  road: [
    [2.6, -8],
    [2.4, 4],
    [1.2, 18],
    [-1.4, 32],
    [-0.6, 46],
    [2.4, 60],
    [2, 90],
  ],
  houses: [
    {
      at: [9, 27],
      turned: 16,
      storeys: 3,
      wall: '#ff9fbf',
      roof: '#ff6f9f',
      people: { 2: 'rifle', 3: 'rocket' },
    },
    {
      at: [-7.8, 31],
      turned: -14,
      storeys: 4,
      wall: '#ffd76b',
      roof: '#ff9a4a',
      people: { 2: 'rifle', 3: 'rifle', 4: 'rocket' },
    },
    { at: [8.6, 45], turned: 10, storeys: 4, wall: '#7fd8c4', roof: '#2fae9c', people: { 3: 'rifle' } },
    { at: [-9.6, 49], turned: -8, storeys: 3, wall: '#9cc8ff', roof: '#4f8fe0' },
  ],
  barrels: [
    [4.9, 22.5],
    [-3.4, 35],
  ],
  loose: [
    ['barricade', -3.6, 20, 10],
    ['sign', 5.4, 25.4, 170],
    ['tree', -5.4, 25.6],
  ],
  enemies: [
    { is: 'tank', from: 22, to: 17 },
    { is: 'tank6', from: 46, to: 32 },
    { is: 'tank', lands: [0.4, 33] },
  ],
  waves: [
    { left: 4, enemies: steps(3, { from: -1, turns: 2 }) },
    { left: 2, enemies: [{ is: 'tank6', lands: [2, 36] }], windows: [{ house: 0, storeys: [2, 3] }] },
    { left: 2, enemies: steps(2, { turns: 2 }) },
    { left: 1, enemies: [{ is: 'tank6', lands: [3, 36] }] },
  ],
} satisfies Level;
