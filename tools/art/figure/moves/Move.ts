import { MathUtils } from 'three';
import { combine, type Pose } from './pose.ts';

/** A move of all runners: a pose for each moment, from 0 to 1. */
export interface Move {
  /** Seconds. */
  lasts: number;
  at: PoseAt;
  /** It goes round: what swings is in full swing when it begins. */
  loops?: true;
  /** The lowest sole stands on the floor, or as far above it as the pose is moved up. */
  stands?: true;
  /** The air that he feels, in lengths of the rig a second: to his left, up and forward. */
  wind?: [number, number, number];
  /** Seconds at which he shuts his eyes for a moment. */
  blinks?: number[];
  /** How many poses are written; quick turns need more. */
  keys?: number;
}

export type PoseAt = (share: number) => Pose;
type Key = [moment: number, pose: Pose];

/** Goes through poses at their moments in one flow. A part comes to rest only where it turns back. */
export function through(keys: Key[]): PoseAt {
  const [first, last] = [keys[0]!, keys.at(-1)!];
  const padded: Key[] = [[first[0] - 1, first[1]], ...keys, [last[0] + 1, last[1]]];
  return (share) => flow(padded, MathUtils.clamp(share, first[0], last[0]));
}

/** The same, and from the last pose on to the first. */
export function round(keys: Key[]): PoseAt {
  const later = keys.slice(0, 2).map(([moment, pose]): Key => [moment + 1, pose]);
  const padded: Key[] = [[keys.at(-1)![0] - 1, keys.at(-1)![1]], ...keys, ...later];
  return (share) => flow(padded, wrap(share));
}

/** Gives all poses the same time. */
export const evenly = (poses: Pose[]): Key[] => poses.map((pose, at) => [at / poses.length, pose]);

const wrap = (share: number) => ((share % 1) + 1) % 1;

function flow(keys: Key[], share: number): Pose {
  const after = keys.findIndex(([moment]) => moment > share);
  const next = after < 0 ? keys.length - 2 : MathUtils.clamp(after, 2, keys.length - 2);
  const near = keys.slice(next - 2, next + 2);
  const moments = near.map(([moment]) => moment);
  return combine(
    near.map(([, pose]) => pose),
    (numbers) => curve(moments, numbers, share),
  );
}

/** The value between the second and the third of four, on a curve that never goes beyond them. */
function curve(moments: number[], values: number[], at: number): number {
  const steepness = [0, 1, 2].map(
    (nth) => (values[nth + 1]! - values[nth]!) / (moments[nth + 1]! - moments[nth]!),
  );
  const long = moments[2]! - moments[1]!;
  const [leaves, arrives] = [0, 1].map((nth) => passing(steepness[nth]!, steepness[nth + 1]!) * long);
  const way = (at - moments[1]!) / long;
  const back = 1 - way;
  return (
    back * back * ((1 + 2 * way) * values[1]! + way * leaves!) +
    way * way * ((3 - 2 * way) * values[2]! - back * arrives!)
  );
}

const passing = (before: number, after: number) =>
  before * after <= 0 ? 0 : (2 * before * after) / (before + after);

/** Lets arms and head come a little later than the trunk, as weight does; in a move that goes round. */
export function loosely(at: PoseAt, behind: number): PoseAt {
  return (share) => {
    const { armL, armR, elbowL, elbowR } = at(wrap(share - behind));
    return { ...at(share), armL, armR, elbowL, elbowR, head: at(wrap(share - behind / 2)).head };
  };
}

/** The middle of the body, seen from the hips: who turns over in the air turns about it. */
const MIDDLE = 9;

/** Adds a whole turn in the course of a move, as in a somersault. */
export function turning(at: PoseAt, axis: 0 | 1 | 2, degrees: number, [begin, end] = [0, 1]): PoseAt {
  return (share) => {
    const pose = at(share);
    const turned = degrees * MathUtils.smoothstep(share, begin!, end!);
    const angle = MathUtils.degToRad(turned);
    const hips = [...pose.hips] as Pose['hips'];
    hips[axis] += turned;
    const [aside, up, forward] = pose.moved;
    const [lifted, swung] = [MIDDLE * (1 - Math.cos(angle)), MIDDLE * Math.sin(angle)];
    if (axis === 1) return { ...pose, hips };
    const moved: Pose['moved'] =
      axis === 0 ? [aside, up + lifted, forward - swung] : [aside + swung, up + lifted, forward];
    return { ...pose, hips, moved };
  };
}
