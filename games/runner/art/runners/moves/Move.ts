import { blend, type Pose } from './pose.ts';

/** A move of all runners: a pose for each moment, from 0 to 1. */
export interface Move {
  /** Seconds. */
  lasts: number;
  at: (share: number) => Pose;
  /** The lowest sole stands on the floor, whatever the legs do. */
  stands?: true;
  /** How many poses are written; quick turns need more. */
  keys?: number;
}

/** Goes through poses at their moments; `soft` slows down at each. */
export function through(poses: [moment: number, pose: Pose][], soft = 1): (share: number) => Pose {
  return (share) => {
    const next = poses.findIndex(([moment]) => share <= moment);
    if (next <= 0) return next === 0 ? poses[0]![1] : poses.at(-1)![1];
    const [[from, last], [to, pose]] = [poses[next - 1]!, poses[next]!];
    const way = (share - from) / (to - from);
    const eased = way * way * (3 - 2 * way);
    return blend(last, pose, eased * soft + way * (1 - soft));
  };
}

/** Goes round through poses at equal times and back to the first. */
export function round(poses: Pose[], soft = 1): (share: number) => Pose {
  return through(
    [...poses, poses[0]!].map((pose, at): [number, Pose] => [at / poses.length, pose]),
    soft,
  );
}

/** Adds a whole turn in the course of a move, as in a somersault. */
export function turning(
  at: (share: number) => Pose,
  axis: 0 | 1 | 2,
  degrees: number,
  [begin, end] = [0, 1],
): (share: number) => Pose {
  return (share) => {
    const pose = at(share);
    const way = Math.min(Math.max((share - begin) / (end - begin), 0), 1);
    const hips = [...pose.hips] as Pose['hips'];
    hips[axis] += degrees * way * way * (3 - 2 * way);
    return { ...pose, hips };
  };
}
