import {
  AnimationClip,
  Euler,
  MathUtils,
  Quaternion,
  QuaternionKeyframeTrack,
  VectorKeyframeTrack,
} from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';

// Moves of things, as clips: they move nodes by their names.

/** So many poses are written for each second of a curved way. */
const KEYS = 24;

interface Held {
  at?: Triple;
  /** Degrees, or a turn of another kind. */
  turned?: Triple | Quaternion;
  size?: number;
}

/** Moves a node along a way: what it is at a moment, from 0 to 1. */
export function move(
  clip: string,
  node: string,
  lasts: number,
  way: (share: number) => Held,
  keys = KEYS,
): AnimationClip {
  const count = Math.max(1, Math.round(lasts * keys));
  const times = Array.from({ length: count + 1 }, (_, key) => (key / count) * lasts);
  const held = times.map((time) => way(time / lasts));
  const tracks = [];
  if (held[0]!.at)
    tracks.push(
      new VectorKeyframeTrack(
        `${node}.position`,
        times,
        held.flatMap(({ at }) => at!),
      ),
    );
  if (held[0]!.turned)
    tracks.push(
      new QuaternionKeyframeTrack(
        `${node}.quaternion`,
        times,
        held.flatMap(({ turned }) => quaternion(turned!)),
      ),
    );
  if (held[0]!.size !== undefined)
    tracks.push(
      new VectorKeyframeTrack(
        `${node}.scale`,
        times,
        held.flatMap(({ size }) => [size!, size!, size!]),
      ),
    );
  return new AnimationClip(clip, lasts, tracks);
}

/** Several nodes move in one clip. */
export const together = (name: string, ...clips: AnimationClip[]): AnimationClip =>
  new AnimationClip(
    name,
    Math.max(...clips.map(({ duration }) => duration)),
    clips.flatMap(({ tracks }) => tracks),
  );

const quaternion = (turned: Triple | Quaternion): number[] => {
  if (turned instanceof Quaternion) return turned.toArray();
  const [x, y, z] = turned.map(MathUtils.degToRad) as Triple;
  return new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ')).toArray();
};

export const mixed = (from: Triple, to: Triple, share: number): Triple =>
  from.map((part, axis) => MathUtils.lerp(part, to[axis]!, share)) as Triple;

/** Soft at both ends. */
export const eased = (share: number, from = 0, to = 1): number => MathUtils.smootherstep(share, from, to);

/** Arrives a little too far and comes back. */
export function overshooting(share: number): number {
  const rest = MathUtils.clamp(share, 0, 1) - 1;
  return 1 + 2.7 * rest ** 3 + 1.7 * rest ** 2;
}
