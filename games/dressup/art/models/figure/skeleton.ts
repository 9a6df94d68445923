import { Bone, Skeleton } from 'three';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { RAD } from '../numbers.ts';

// Her bones, in centimetres, standing with hanging arms. She is 165 tall, her head a fifth of it.

type Side = 'L' | 'R';
const TRUNK = ['root', 'hips', 'spine', 'chest', 'neck', 'head'] as const;
const LIMBS = ['arm', 'fore', 'hand', 'thigh', 'shin', 'foot'] as const;
export type BoneName = (typeof TRUNK)[number] | `${(typeof LIMBS)[number]}${Side}`;

/** Where each bone begins, and which one carries it. Those of the right side mirror the left. */
const RIG: [name: string, at: Point, parent?: string][] = [
  ['root', [0, 0, 0]],
  ['hips', [0, 86, 0], 'root'],
  ['spine', [0, 97, 0], 'hips'],
  ['chest', [0, 108, 0], 'spine'],
  ['neck', [0, 125.5, -0.6], 'chest'],
  ['head', [0, 132.5, -0.4], 'neck'],
  ['arm', [12, 120.6, -0.4], 'chest'],
  ['fore', [15, 98.6, -0.8], 'arm'],
  ['hand', [17.2, 79.2, 0.6], 'fore'],
  ['thigh', [6.3, 82, 0], 'hips'],
  ['shin', [6.1, 46.5, 0.6], 'thigh'],
  ['foot', [5.9, 10.5, -1.6], 'shin'],
];

const isLimb = (name: string) => LIMBS.some((limb) => limb === name);
const LIST = RIG.flatMap(([name, [x, y, z], parent]): [BoneName, Point, BoneName | undefined][] =>
  isLimb(name)
    ? (['L', 'R'] as const).map((side) => [
        `${name}${side}` as BoneName,
        [side === 'L' ? x : -x, y, z],
        (isLimb(parent!) ? `${parent}${side}` : parent) as BoneName,
      ])
    : [[name as BoneName, [x, y, z], parent as BoneName | undefined]],
);

/** The numbers of the bones, by which shapes hang on them. */
export const bone = Object.fromEntries(LIST.map(([name], at) => [name, at])) as Record<BoneName, number>;
export const joint = Object.fromEntries(LIST.map(([name, place]) => [name, place])) as Record<
  BoneName,
  Point
>;

/** World units for a centimetre. */
export const SCALE = 0.01;

export type Bones = Record<BoneName, Bone>;

export function makeSkeleton(): { bones: Bones; skeleton: Skeleton } {
  const bones = {} as Bones;
  for (const [name, place, parent] of LIST) {
    const from = parent ? joint[parent] : ([0, 0, 0] as const);
    bones[name] = Object.assign(new Bone(), { name });
    bones[name].position
      .set(place[0] - from[0], place[1] - from[1], place[2] - from[2])
      .multiplyScalar(SCALE);
    if (parent) bones[parent].add(bones[name]);
  }
  bones.root.updateMatrixWorld(true);
  return { bones, skeleton: new Skeleton(LIST.map(([name]) => bones[name])) };
}

/**
 * How she stands, in degrees. Hips: pitch, yaw, roll, then up, forward and aside in centimetres. Trunk: pitch
 * forward, yaw to her left, roll to her right. Arms and thighs: forward, outward, inward twist. `el` and `kn`
 * bend elbows and knees, `ha` hands forward and outward, `ft` toes up. What is left out rests.
 */
export interface Stance {
  hips: number[];
  spine: number[];
  chest: number[];
  neck: number[];
  head: number[];
  armL: number[];
  armR: number[];
  elL: number;
  elR: number;
  haL: number[];
  haR: number[];
  thighL: number[];
  thighR: number[];
  knL: number;
  knR: number;
  ftL: number;
  ftR: number;
}
export type Pose = Partial<Stance>;

export const REST: Stance = {
  hips: [0, 0, 0, 0, 0, 0],
  spine: [0, 0, 0],
  chest: [0, 0, 0],
  neck: [0, 0, 0],
  head: [0, 0, 0],
  armL: [0, 6, 0],
  armR: [0, 6, 0],
  elL: 8,
  elR: 8,
  haL: [0, 0],
  haR: [0, 0],
  thighL: [0, 0, 0],
  thighR: [0, 0, 0],
  knL: 0,
  knR: 0,
  ftL: 0,
  ftR: 0,
};

/** Puts her bones into a pose. */
export function pose(bones: Bones, wanted: Pose): void {
  const at = { ...REST, ...wanted };
  const turn = (name: BoneName, [x = 0, y = 0, z = 0]: number[], order: 'YXZ' | 'XZY' = 'YXZ') =>
    bones[name].rotation.set(x * RAD, y * RAD, z * RAD, order);
  const [, , , up = 0, forward = 0, aside = 0] = at.hips;
  const [x, y, z] = joint.hips;
  bones.hips.position.set(x + aside, y + up, z + forward).multiplyScalar(SCALE);
  for (const name of ['hips', 'spine', 'chest', 'neck', 'head'] as const) turn(name, at[name]);
  for (const [side, out] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const limb = ([forwards = 0, outwards = 0, twist = 0]: number[]) => [
      -forwards,
      -out * twist,
      out * outwards,
    ];
    turn(`arm${side}`, limb(at[`arm${side}`]), 'XZY');
    turn(`thigh${side}`, limb(at[`thigh${side}`]), 'XZY');
    turn(`fore${side}`, [-at[`el${side}`]]);
    turn(`hand${side}`, limb(at[`ha${side}`]));
    turn(`shin${side}`, [at[`kn${side}`]]);
    turn(`foot${side}`, [-at[`ft${side}`]]);
  }
}

const SWAPPED = ['arm', 'el', 'ha', 'thigh', 'kn', 'ft'] as const;

/** The same pose seen in a mirror. */
export function mirror(wanted: Pose): Stance {
  const at = { ...REST, ...wanted };
  const turned = ([pitch = 0, yaw = 0, roll = 0]: number[]) => [pitch, -yaw, -roll];
  const [, , , up = 0, forward = 0, aside = 0] = at.hips;
  const sides = SWAPPED.flatMap((name) => [
    [`${name}L`, at[`${name}R`]],
    [`${name}R`, at[`${name}L`]],
  ]);
  return {
    ...at,
    ...Object.fromEntries(sides),
    hips: [...turned(at.hips), up, forward, -aside],
    spine: turned(at.spine),
    chest: turned(at.chest),
    neck: turned(at.neck),
    head: turned(at.head),
  };
}

/** A pose between two others. */
export function blend(one: Pose, other: Pose, share: number): Stance {
  const [from, to] = [
    { ...REST, ...one },
    { ...REST, ...other },
  ];
  const between = (a: number | number[], b: number | number[]): number | number[] =>
    typeof a === 'number' || typeof b === 'number'
      ? Number(a) + (Number(b) - Number(a)) * share
      : Array.from(
          { length: Math.max(a.length, b.length) },
          (_, at) => (a[at] ?? 0) + ((b[at] ?? 0) - (a[at] ?? 0)) * share,
        );
  const parts = Object.keys(REST) as (keyof Stance)[];
  return Object.fromEntries(parts.map((part) => [part, between(from[part], to[part])])) as unknown as Stance;
}
