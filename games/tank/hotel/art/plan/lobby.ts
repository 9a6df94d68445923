import { type Area, row, type Spot } from './Spot.ts';
import { GALLERY } from './wings.ts';

// The lobby, the yard on its right, the car park on its left, and the street in front.

/** The lobby is open to the street, between its corners. */
export const FRONT = 6.6;
export const PLAYER: Spot = [-0.2, 2.6];

/** Where handymen always walk: the game knows these places by heart. */
export const PORTERS = {
  corridor: [0, -2] as Spot,
  yard: [7, 3.5] as Spot,
  storeDoor: [9.5, 7.6] as Spot,
  back: [7, 4] as Spot,
  homes: row([8.8, 3], [0, 1], 3),
  gallery: [0, GALLERY.middle] as Spot,
};

const queue = (x: number) => row([x, 1.25], [0, 1.12], 4);

export const DESK = {
  desk: [-2.65, 0.1, 3.3, 0.8] as Area,
  rope: [-2.65, 3.1, 0.2, 2.8] as Area,
  groups: [
    {
      waiter: [-1.85, -0.85] as Spot,
      line: queue(-1.85),
      path: [
        [-0.4, 1.1],
        [-0.15, -1.5],
      ] as Spot[],
    },
    {
      waiter: [-3.45, -0.85] as Spot,
      line: queue(-3.45),
      path: [
        [-5.2, 1],
        [-5.2, -1.85],
        [-0.2, -1.85],
      ] as Spot[],
    },
  ],
  outPath: [
    [0.5, -1.6],
    [0.7, 6],
    [0.8, 14.4],
  ] as Spot[],
  /** Where guests come from. */
  street: [-2.6, 13.4] as Spot,
  pile: [2.15, 1.3] as Spot,
  employ: [2.2, 3.3] as Spot,
  trigger: [-2.65, 1, 3.4, 1.2] as Area,
  guide: [-0.75, 0.1] as Spot,
};

export const STORE = {
  middle: [9.6, 10.4] as Spot,
  ring: [9.5, 9.6] as Spot,
  rack: [9.5, 11.2] as Spot,
  employ: [11, 6.2] as Spot,
  check: [11, 5.2] as Spot,
};
export const TRASH = { at: [3.2, -2.2] as Spot, ring: [3.2, -1.45] as Spot };

export const PARK = {
  groups: [
    { waiter: [-7.2, 10.4] as Spot, line: row([-8.4, 10.2], [0, 2.5], 2) },
    { waiter: [-12.4, 10.4] as Spot, line: row([-11.2, 10.2], [0, 2.5], 2) },
  ],
  street: [-9.8, 16.4] as Spot,
  end: [-9.8, 0.4] as Spot,
  barrier: [-9.8, 8.7] as Spot,
  garage: [-9.8, 0.3, 3.2, 3.4] as Area,
  pile: [-7.3, 6.6] as Spot,
  trigger: [-7.3, 8.7, 1.2, 1.3] as Area,
  build: [-7.5, 4.9] as Spot,
  employ: [-7.5, 3.3] as Spot,
};

/** The guest of honour comes from his taxi, and waits in the lobby. */
export const VIP = {
  inPath: [
    [4.1, 16.4],
    [4.1, 3.4],
  ] as Spot[],
  toWings: [0.3, -1.7] as Spot,
  back: [1.1, 5.6] as Spot,
  outPath: [[1.6, 11]] as Spot[],
  /** Where he waits: whoever comes to him is asked. */
  marker: [4.1, 3.4] as Spot,
};

/** Pads with rides, and money that a video gives. */
export const OFFERS: Record<'Moneycase' | 'Moneycase1' | 'Zaiju' | 'Zaiju (1)' | 'Zaiju (2)', Spot> = {
  Moneycase: [5.9, -1.5],
  Moneycase1: [8.4, 0.2],
  Zaiju: [5.9, 6.7],
  'Zaiju (1)': [4.3, -12.6],
  'Zaiju (2)': [4.3, -23.6],
};

/** What only stands there. Nothing taller than 1 stands in front of a place where the player walks. */
export const DECOR = {
  plants: [
    [-6, 6.1, 0.9],
    [-6.05, -2.3, 0.75],
    [11.5, -2.3, 1.1],
    [5.8, 7.8, 0.8],
    [2.5, -2.4, 0.7],
  ] as [x: number, z: number, size: number][],
  lamps: [
    [-4.1, 6.7],
    [2.4, 6.7],
    [5.2, 6.7],
  ] as Spot[],
  flowers: [
    [3.05, 7.15, 0.9],
    [-5.5, 7.1, 1.6],
  ] as [x: number, z: number, wide: number][],
  sofas: [
    [8.6, -2, 0, '#4fb6f5'],
    [11.2, 0.4, -90, '#7ed36a'],
  ] as [x: number, z: number, turned: number, ink: string][],
  bench: [10.6, 4, 0.6, 2.9] as Area,
  hedges: [
    [-5.55, 11.2, 0.9, 6.6],
    [6.3, 11.4, 0.9, 5],
  ] as Area[],
  /** The player's tank waits in the garden. */
  tank: [9.6, -7.2] as Spot,
};
