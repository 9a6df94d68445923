import { Bone } from 'three';
import { smooth } from '../shape/colors.ts';
import type { Point, Pull, Skin } from '../shape/Shape.ts';

// The skeleton that all runners share. Lengths are hundredths of a world unit; a runner is 50 high.

/** A bone's number among its skeleton's. */
export const BONE = {
  root: 0,
  hips: 1,
  spine: 2,
  chest: 3,
  head: 4,
  armL: 5,
  foreL: 6,
  handL: 7,
  armR: 8,
  foreR: 9,
  handR: 10,
  thighL: 11,
  shinL: 12,
  footL: 13,
  thighR: 14,
  shinR: 15,
  footR: 16,
  eyes: 17,
  mouth: 18,
  cape: 19,
  hem: 20,
  scarf: 21,
  hair: 22,
  ears: 23,
  tail: 24,
  wingL: 25,
  wingR: 26,
} as const;
export type BoneName = keyof typeof BONE;
export const BONES = Object.keys(BONE) as BoneName[];
/** Bones that only some runners have: for what hangs on them. */
export const EXTRA_BONES = BONES.slice(BONE.cape);

const mirrored = ([x, y, z]: Point): Point => [-x, y, z];
const arm: Record<'arm' | 'fore' | 'hand' | 'thigh' | 'shin' | 'foot', Point> = {
  arm: [6.9, 23.6, 0],
  fore: [8.5, 18.1, 0],
  hand: [9.5, 13.3, 0.3],
  thigh: [3.5, 12.6, 0],
  shin: [3.7, 7.9, 0.2],
  foot: [3.8, 3.3, -0.3],
};

/** Where the joints are when a runner stands with hanging arms. */
export const JOINT: Record<BoneName, Point> = {
  root: [0, 0, 0],
  hips: [0, 13.4, 0],
  spine: [0, 16.4, 0],
  chest: [0, 20.2, 0],
  head: [0, 26.2, 0],
  eyes: [0, 35.5, 9],
  mouth: [0, 32.4, 9.6],
  cape: [0, 25, -4.6],
  hem: [0, 17, -7],
  scarf: [3.2, 25, -4.4],
  hair: [0, 42.5, -9],
  ears: [0, 45, -0.5],
  tail: [0, 13, -5],
  wingL: [3.6, 21, -6],
  wingR: [-3.6, 21, -6],
  armL: arm.arm,
  foreL: arm.fore,
  handL: arm.hand,
  thighL: arm.thigh,
  shinL: arm.shin,
  footL: arm.foot,
  armR: mirrored(arm.arm),
  foreR: mirrored(arm.fore),
  handR: mirrored(arm.hand),
  thighR: mirrored(arm.thigh),
  shinR: mirrored(arm.shin),
  footR: mirrored(arm.foot),
};

const PARENT: Partial<Record<BoneName, BoneName>> = {
  hips: 'root',
  spine: 'hips',
  chest: 'spine',
  head: 'chest',
  eyes: 'head',
  mouth: 'head',
  cape: 'chest',
  hem: 'cape',
  scarf: 'chest',
  hair: 'head',
  ears: 'head',
  tail: 'hips',
  wingL: 'chest',
  wingR: 'chest',
  armL: 'chest',
  foreL: 'armL',
  handL: 'foreL',
  armR: 'chest',
  foreR: 'armR',
  handR: 'foreR',
  thighL: 'hips',
  shinL: 'thighL',
  footL: 'shinL',
  thighR: 'hips',
  shinR: 'thighR',
  footR: 'shinR',
};

/** How something swings that hangs on a bone of its own. */
export interface Loose {
  /** Where its weight is, seen from its joint. */
  end: Point;
  /** How strongly it goes back to its place, and how much the wind moves it. */
  stiff: number;
  drag: number;
  /** Degrees that it bends at most. */
  most: number;
  /** It hangs down, and lies on the back. */
  cloth?: true;
}

/** In the order in which they hang on each other. Not every runner has them all. */
export const LOOSE: Partial<Record<BoneName, Loose>> = {
  cape: { end: [0, -8, -2.4], stiff: 150, drag: 5, most: 100, cloth: true },
  hem: { end: [0, -8.2, -2.6], stiff: 160, drag: 6, most: 50, cloth: true },
  scarf: { end: [1, -8, -2], stiff: 60, drag: 8, most: 110, cloth: true },
  hair: { end: [0, -10, -6], stiff: 300, drag: 9, most: 40 },
  ears: { end: [0, 9, 0], stiff: 1900, drag: 12, most: 30 },
  tail: { end: [0, 0, -9], stiff: 1500, drag: 12, most: 36 },
};

/** Moves points by one bone, and the higher they are the more by another. */
export function upwards(low: BoneName, high: BoneName, [from, to]: [number, number]): Skin {
  return (_x, y): Pull => {
    const share = smooth(from, to, y);
    return [
      [BONE[low], 1 - share],
      [BONE[high], share],
    ];
  };
}

/** The game hangs trails on the palms and asks for them by these names. */
export const PALMS = { L: 'mixamorig:LeftHand', R: 'mixamorig:RightHand' } as const;

/** Where a bone stands in its parent. */
export function restOf(bone: BoneName): Point {
  const parent = PARENT[bone];
  const from = parent ? JOINT[parent] : ([0, 0, 0] as const);
  return JOINT[bone].map((part, axis) => part - from[axis]!) as Point;
}

/** A new skeleton at rest; the first bone holds all others. */
export function makeBones(): Record<BoneName, Bone> {
  const bones = Object.fromEntries(
    BONES.map((name) => {
      const bone = new Bone();
      bone.name = name;
      bone.position.set(...restOf(name));
      return [name, bone];
    }),
  ) as Record<BoneName, Bone>;
  for (const name of BONES) {
    const parent = PARENT[name];
    if (parent) bones[parent].add(bones[name]);
  }
  return bones;
}
