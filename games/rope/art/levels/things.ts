import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import type { NodeConfig } from '../../scene/NodeConfig.ts';
import { LOOKS } from '../people/looks.ts';
import { CAMERA } from '../places/camera.ts';

// Ways to put things into a level. The player stands at 0 and looks along +z; the left of the screen is +x.

/** One thing, or several that belong together. */
export type Thing = NodeConfig;

export interface More {
  /** Height over the road. */
  y?: number;
  /** Degrees that it is turned to its right; everything looks at the player by itself. */
  turned?: number;
  /** How much wider, higher and deeper it is than others. */
  size?: [wide: number, high: number, deep: number];
}

const text = (...numbers: number[]) => numbers.map((number) => Number(number.toFixed(3))).join();

/** Nobody is seen or reached before, behind or beside this. */
const REACH = { nearest: 7, furthest: 24, aside: 4 };

/** A prefab at a place. The game finds many things by their names, so it keeps that of its prefab. */
export function put(prefab: PrefabName, x: number, z: number, { y = 0, turned = 0, size }: More = {}): Thing {
  // People look to their +z; in a level they look at the player.
  const isPerson = prefab in LOOKS;
  if (isPerson && (z < REACH.nearest || z > REACH.furthest || Math.abs(x) > REACH.aside))
    throw new Error(`${prefab} stands out of reach, at ${x}, ${z}`);
  const yaw = turned + (isPerson ? 180 : 0);
  const transform = {
    position: text(x, y, z),
    ...(yaw && { euler: text(0, yaw, 0) }),
    ...(size && { scale: text(...size) }),
  };
  return { name: prefab, prefabName: prefab, transform };
}

type Spot = [x: number, z: number];

/** Several of one kind. */
export const several = (prefab: PrefabName, ...spots: Spot[]): Thing[] =>
  spots.map(([x, z]) => put(prefab, x, z));

const group = (name: string, ...child: Thing[]): Thing => ({ name, child });

/** Height of a platform's floor. */
export const DECK = 2.02;

/** Planks on two trestles. Whoever pulls one away brings everything down. */
export const platform = (x: number, z: number): Thing[] => [
  put('Wooden_Scaffoldings_8', x + 0.95, z),
  put('Wooden_Scaffoldings_8', x - 0.95, z),
  put('WaterTankPlank_27', x, z - 0.43, { y: 1.9 }),
  put('WaterTankPlank_27_1', x, z, { y: 1.9 }),
  put('WaterTankPlank_27', x, z + 0.43, { y: 1.9 }),
];

/** Bricks on a board high up. Whoever hooks its ring lets them fall. */
export const trap = (x: number, z: number): Thing[] => [
  put('Plank_Plan', x, z),
  put('Brick', x + 0.62, z, { y: 3.13 }),
  put('Brick', x - 0.32, z, { y: 3.13, turned: 8 }),
  put('Brick', x + 0.16, z, { y: 3.5, turned: -6 }),
];

/** A weight that hangs from a hoist; its post stands to the right of it, or to the left. */
export function weight(x: number, z: number, post: 'left' | 'right' = 'right'): Thing[] {
  const side = post === 'right' ? -1 : 1;
  const hoist = put('Iron_Hand', x + side * 1.35, z, { turned: post === 'right' ? 0 : 180 });
  return [hoist, put('Iron', x, z, { y: 2.3 })];
}

/** Boards side by side; its middle is at the place. */
export const fence = (x: number, z: number, boards: number): Thing[] =>
  Array.from({ length: boards }, (_, at) => put('WaterTankPlank_14', x + (at - (boards - 1) / 2) * 0.56, z));

/** A plank on two crates, for somebody to stand on. */
export const bridge = (x: number, z: number): Thing[] => [
  put('Wooden_Box', x + 0.62, z),
  put('Wooden_Box', x - 0.62, z),
  put('WaterTankPlank_25', x, z, { y: 1 }),
];
/** Height of a container. */
export const ROOF = 2.2;

/** Height of a bridge. */
export const BRIDGE = 1.12;

/** Crates one on the other. */
export const stack = (x: number, z: number, crates: number): Thing[] =>
  Array.from({ length: crates }, (_, at) => put('Wooden_Box', x, z, { y: at, turned: (at % 2) * 9 - 4 }));

/** Villains who walk to the player, and those who stand and shoot. */
export type Walker = 'man' | 'Coah' | 'Ninja';
export type Shooter = 'Agent' | 'Terriest';

/**
 * Drops out of the sky as soon as nobody stands any more, or so many seconds after the wave before it. What
 * it holds may stand wherever nothing else does by then.
 */
export const wave = (seconds: number, ...things: (Thing | Thing[])[]): Thing => ({
  name: 'wave',
  comesAfter: seconds,
  child: things.flat(),
});

/** From one to the next in a gang. */
const ARM = 0.78;

/** Side by side, from left to right on the screen; the middle is at the place. One rope takes them all. */
export const armInArm = (x: number, z: number, ...gang: (Walker | Shooter)[]): Thing[] =>
  gang.map((villain, at) => put(villain, x + ((gang.length - 1) / 2 - at) * ARM, z));

/**
 * A barrel with villains round it. Those who walk stand to its left and right, clear of it on their way;
 * behind it there is only room for those who stay.
 */
export const roundBarrel = (
  x: number,
  z: number,
  [left, right]: [Walker | Shooter, Walker | Shooter],
  ...behind: Shooter[]
): Thing[] => [
  put('Explosive_Barrel', x, z),
  put(left, x + 1.3, z + 0.5),
  put(right, x - 1.3, z + 0.5),
  ...behind.map((villain, at) => put(villain, x + ((behind.length - 1) / 2 - at), z + 1.6)),
];

/** Somebody on a pile of crates. */
export const onCrates = (villain: Shooter, x: number, z: number, crates: number): Thing[] => [
  ...stack(x, z, crates),
  put(villain, x, z, { y: crates }),
];

/** The crates of a fort: from one to the next, and how wide and deep they are. */
const BIG = { apart: 2.6, wide: 2.15, deep: 1.2 };
/** A copter behind them hovers so low, and no hook could catch it above this. */
const LOW = { y: 1.2, top: 2.75 };

/**
 * A copter behind big crates that stand one behind the other, as the player looks: the first hides the others, and all
 * hide the copter but for its rotor and its warning. Each pull takes one away. Its rocket flies over them. The
 * further `behind` it is, the longer that takes.
 */
export function copterFort(x: number, z: number, crates: number, behind = 1.8): Thing[] {
  const [, eye, from] = CAMERA.at;
  const last = z + (crates - 1) * BIG.apart + behind;
  /** On the lines from the player's eye past the first crate and to the top of the copter. */
  const aside = (at: number) => (x * (at - from)) / (z - from);
  const high = (at: number) => eye - ((eye - LOW.top) * (at - from)) / (last - from);
  return [
    ...Array.from({ length: crates }, (_, nth) => {
      const at = z + nth * BIG.apart;
      return put('Wooden_Box', aside(at), at, { size: [BIG.wide, high(at), BIG.deep] });
    }),
    put('Aircraft', aside(last), last, { y: LOW.y }),
  ];
}

/** An airship with a key. It flies to and fro above the road. */
export const airship = (y: number, z: number): Thing => ({
  ...group('flight', put('Airship', 0, 0)),
  transform: { position: text(0, y, z) },
});

/** A friend who walks to and fro between two places. */
export const stroll = (friend: 'Woman' | 'Cop', [x1, z1]: Spot, [x2, z2]: Spot): Thing =>
  group(
    'stroll',
    put(friend, x1, z1),
    { ...put('wp', x1, z1), name: 'wp1' },
    { ...put('wp', x2, z2), name: 'wp2' },
  );
