import { type Bone, MathUtils } from 'three';
import { type BoneName, restOf } from '../rig.ts';

type Turn = [pitch: number, yaw: number, roll: number];
/** Forward, outward, and twisted inward. */
type Limb = [forward: number, outward: number, twist: number];

/**
 * How a runner stands, in degrees. Trunk and head pitch forward, yaw to his left and roll to his right;
 * lengths are those of the rig.
 */
export interface Pose {
  /** Where the whole runner faces. */
  facing: number;
  /** How tall he is against his size at rest. Who is squashed gets wider. */
  stretch: number;
  hips: Turn;
  /** How far the hips are moved: aside, up, forward. */
  moved: [aside: number, up: number, forward: number];
  spine: Turn;
  chest: Turn;
  head: Turn;
  armL: Limb;
  armR: Limb;
  elbowL: number;
  elbowR: number;
  legL: Limb;
  legR: Limb;
  kneeL: number;
  kneeR: number;
  /** Toes up. */
  footL: number;
  footR: number;
  mouth: [width: number, height: number];
  /** How wide open his eyes are. */
  eyes: number;
}

/** Standing there with hanging arms. */
export const REST: Pose = {
  facing: 0,
  stretch: 1,
  hips: [0, 0, 0],
  moved: [0, 0, 0],
  spine: [0, 0, 0],
  chest: [0, 0, 0],
  head: [0, 0, 0],
  armL: [0, 8, 0],
  armR: [0, 8, 0],
  elbowL: 12,
  elbowR: 12,
  legL: [0, 3, 0],
  legR: [0, 3, 0],
  kneeL: 0,
  kneeR: 0,
  footL: 0,
  footR: 0,
  mouth: [1, 1],
  eyes: 1,
};

/** A pose from what is special in it. */
export const pose = (special: Partial<Pose>): Pose => ({ ...REST, ...special });

/** A pose with both arms and legs alike. */
export function even(
  special: Partial<Pose> & { arms?: Limb; elbows?: number; legs?: Limb; knees?: number; feet?: number },
): Pose {
  const { arms, elbows, legs, knees, feet, ...rest } = special;
  return pose({
    ...(arms && { armL: arms, armR: arms }),
    ...(elbows !== undefined && { elbowL: elbows, elbowR: elbows }),
    ...(legs && { legL: legs, legR: legs }),
    ...(knees !== undefined && { kneeL: knees, kneeR: knees }),
    ...(feet !== undefined && { footL: feet, footR: feet }),
    ...rest,
  });
}

/** A pose in which each number follows by one rule from the same numbers of others. */
export function combine(poses: readonly Pose[], rule: (numbers: number[]) => number): Pose {
  const parts = (Object.keys(REST) as (keyof Pose)[]).map((part) => {
    const values = poses.map((each) => each[part]);
    const [first] = values;
    if (typeof first === 'number') return [part, rule(values as number[])];
    return [part, first!.map((_, at) => rule((values as number[][]).map((value) => value[at]!)))];
  });
  return Object.fromEntries(parts) as Pose;
}

export const blend = (from: Pose, to: Pose, share: number): Pose =>
  combine([from, to], ([a, b]) => MathUtils.lerp(a!, b!, share));

const other = ([pitch, yaw, roll]: Turn): Turn => [pitch, -yaw, -roll];

/** The same pose seen in a mirror. */
export function mirror(of: Pose): Pose {
  return {
    ...of,
    facing: -of.facing,
    hips: other(of.hips),
    moved: [-of.moved[0], of.moved[1], of.moved[2]],
    spine: other(of.spine),
    chest: other(of.chest),
    head: other(of.head),
    armL: of.armR,
    armR: of.armL,
    elbowL: of.elbowR,
    elbowR: of.elbowL,
    legL: of.legR,
    legR: of.legL,
    kneeL: of.kneeR,
    kneeR: of.kneeL,
    footL: of.footR,
    footR: of.footL,
  };
}

/** Bends the bones as a pose says. */
export function strike(bones: Record<BoneName, Bone>, of: Pose): void {
  const turn = (bone: BoneName, x: number, y: number, z: number, order: 'YXZ' | 'XZY' = 'YXZ') => {
    const [pitch, yaw, roll] = [x, y, z].map(MathUtils.degToRad) as Turn;
    bones[bone].rotation.set(pitch, yaw, roll, order);
  };
  turn('root', 0, of.facing, 0);
  const wider = 1 / Math.sqrt(of.stretch);
  bones.root.scale.set(wider, of.stretch, wider);
  for (const part of ['hips', 'spine', 'chest', 'head'] as const) turn(part, ...of[part]);
  const [x, y, z] = restOf('hips');
  bones.hips.position.set(x + of.moved[0], y + of.moved[1], z + of.moved[2]);
  for (const [side, out] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const [arm, leg] = [of[`arm${side}`], of[`leg${side}`]];
    turn(`arm${side}`, -arm[0], -out * arm[2], out * arm[1], 'XZY');
    turn(`fore${side}`, -of[`elbow${side}`], 0, 0);
    turn(`thigh${side}`, -leg[0], -out * leg[2], out * leg[1], 'XZY');
    turn(`shin${side}`, of[`knee${side}`], 0, 0);
    turn(`foot${side}`, -of[`foot${side}`], 0, 0);
  }
  bones.mouth.scale.set(of.mouth[0], of.mouth[1], 1);
  bones.eyes.scale.set(1, of.eyes, 1);
}
