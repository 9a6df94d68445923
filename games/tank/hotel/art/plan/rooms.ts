import { plus, type Spot } from './Spot.ts';

// Rooms and toilets are one module each. All of them fit in a square cell.

/** From the middle of a wall to the middle of the next. */
export const CELL = 4.4;

/** What a guest leaves untidy, in the order in which cleaners see to it. */
export const PROPS = ['basket', 'table', 'bed'] as const;
export type PropName = (typeof PROPS)[number];

export interface Prop {
  name: PropName;
  at: Spot;
  /** Where one stands to clean it. */
  check: Spot;
  /** Where the player may stand as well. */
  also: Spot[];
  /** A cleaner's way there, round what stands between. */
  path: Spot[];
}

export interface Room {
  id: string;
  middle: Spot;
  /** Its door is on the right, on the left (then everything is mirrored), or in front. */
  door: 'right' | 'left' | 'front';
  gate: Spot;
  bed: Spot;
  out: Spot;
  build: Spot;
  upgrade: Spot;
  /** A tall toy stands there in better rooms. */
  corner: Spot;
  props: Prop[];
}

type Module = Omit<Room, 'id' | 'middle' | 'door'>;

export const BED = { at: [-0.95, -1] as Spot, wide: 1.34, deep: 1.9 };

/**
 * From where to where along their wall doors are open, seen from a room's middle: from all that has to be cleaned
 * one walks straight out. They reach so far into a corner that nobody who slides along the wall is caught in it.
 */
export const DOORS = { side: [-0.65, 1.75], front: [-1.85, 0.7] } as const;

/** Beside a bed and at its foot: whoever touches a thing has to be within reach of where one stands to clean it. */
const ROUND_BED: Spot[] = [
  [0.05, 0.05],
  [-0.95, 0.5],
];
const props = (toBasket: Spot[], atBed: Spot, toBed: Spot[] = []): Prop[] => [
  { name: 'basket', at: [0.32, -1.42], check: [0.36, -0.62], also: [], path: toBasket },
  { name: 'table', at: [1.28, -1.38], check: [0.95, -0.45], also: [], path: [] },
  { name: 'bed', at: BED.at, check: atBed, also: ROUND_BED, path: toBed },
];

const SIDE: Module = {
  gate: [3.1, 0.55],
  bed: [-0.95, 0.7],
  out: [3.35, 0.85],
  build: [3.1, 0.6],
  upgrade: [3.1, -1.3],
  corner: [-1.7, 1.72],
  props: props([[1.4, 0.6]], [0.05, 0.05]),
};
const FRONT: Module = {
  gate: [-0.95, 3.1],
  bed: [-0.95, 0.7],
  out: [-0.7, 3.4],
  build: [-0.95, 3.1],
  upgrade: [0.95, 3.1],
  corner: [1.7, 1.72],
  props: props(
    [
      [-0.95, 0.95],
      [0.6, 0.5],
    ],
    [-0.55, 0.5],
    [[0.25, 0.5]],
  ),
};

/** 1, or −1 where everything is mirrored. */
export const sideOf = ({ door }: Pick<Room, 'door'>): 1 | -1 => (door === 'left' ? -1 : 1);

export function room(id: string, middle: Spot, door: Room['door']): Room {
  const side = sideOf({ door });
  const at = ([x, z]: Spot) => plus(middle, [x * side, z]);
  const { gate, bed, out, build, upgrade, corner, props } = door === 'front' ? FRONT : SIDE;
  return {
    id,
    middle,
    door,
    gate: at(gate),
    bed: at(bed),
    out: at(out),
    build: at(build),
    upgrade: at(upgrade),
    corner: at(corner),
    props: props.map((prop) => ({
      ...prop,
      at: at(prop.at),
      check: at(prop.check),
      also: prop.also.map(at),
      path: prop.path.map(at),
    })),
  };
}
