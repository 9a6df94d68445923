import { CELL, type Room, room } from './rooms.ts';
import { plus, row, type Spot } from './Spot.ts';
import { AT_HALLS_END, BESIDE_CORRIDOR, type Toilet, toilet } from './toilets.ts';

// The wings lie one behind the other. The first two are corridors with rooms on both sides, the third is a hall.

/** Where cleaners wait, and what is offered there. Walls hide the floor behind them: no sign lies there. */
export interface Post {
  id: string;
  middle: Spot;
  stand: Spot[];
  /** The first cleaner is hired there, and the others, who are offered later. */
  hire: Spot;
  upgrade: Spot;
}

export interface Wing {
  id: string;
  /** Where it begins and ends. */
  from: number;
  to: number;
  path: Spot[];
  rooms: Room[];
  toilet: Toilet;
  post: Post;
}

/** Half of the corridor, and half of the house. */
export const HALL = 2.1;
export const HOUSE = 6.5;
const LONG = 11;

function corridor(number: 1 | 2, from: number): Wing {
  const id = `zone${number}`;
  const near = from - CELL / 2;
  const far = near - CELL;
  const end = from - 2 * CELL - 1.1;
  return {
    id,
    from,
    to: plus([0, from], [0, -LONG])[1],
    path: [plus([0, from], [0, -0.2]), plus([0, near], [0, -0.1])],
    rooms: [
      room(`${id}room1`, plus([-4.3, near], [0, 0]), 'right'),
      room(`${id}room2`, plus([-4.3, far], [0, 0]), 'right'),
      room(`${id}room3`, plus([4.3, near], [0, 0]), 'left'),
    ],
    toilet: toilet(`${id}toilet1`, plus([4.3, far], [0, 0]), BESIDE_CORRIDOR),
    post: {
      id: `${id}cleaner1`,
      middle: plus([-4.3, end], [0, 0]),
      stand: row([-1.35, end + 0.7], [0, -0.7], 3),
      hire: plus([1.25, end], [0, 1]),
      upgrade: plus([1.25, end], [0, -0.5]),
    },
  };
}

/** The hall of the third wing: its front wall, its middle line, and the rooms behind it. */
export const GALLERY = { front: -24.8, middle: -26.8, back: -29, rooms: -31.2, left: -9.5, right: 11 };

const gallery: Wing = {
  id: 'zone3',
  from: GALLERY.front,
  to: GALLERY.rooms - CELL / 2,
  path: [
    [0, -25],
    [0, GALLERY.middle],
  ],
  rooms: [
    room('zone3room1', [0, GALLERY.rooms], 'front'),
    room('zone3room2', [-CELL, GALLERY.rooms], 'front'),
    room('zone3room3', [CELL, GALLERY.rooms], 'front'),
  ],
  toilet: toilet('zone3toilet1', [8.8, GALLERY.middle], AT_HALLS_END),
  post: {
    id: 'zone3cleaner1',
    middle: [-8.1, GALLERY.middle],
    stand: row([-5.9, GALLERY.middle + 0.8], [0, -0.8], 3),
    hire: [-7.6, -28.15],
    upgrade: [-7.6, -26.65],
  },
};

export const WINGS: Wing[] = [corridor(1, -2.8), corridor(2, -13.8), gallery];
/** Where a wing is bought that isn't there yet. */
export const WING_SIGNS: Record<string, Spot> = { zone2: [-0.05, -12.6], zone3: [-0.05, -23.6] };
