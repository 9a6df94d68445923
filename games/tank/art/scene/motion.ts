/*
 * Builds three.js keyframe tracks and joins them into clips. Angles come in as degrees and are
 * stored as quaternions, while places and sizes are stored as given. Times are seconds and have to
 * rise within a track.
 */
import { AnimationClip, Euler, Quaternion, QuaternionKeyframeTrack, VectorKeyframeTrack } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';

// Moves of machines, as clips. They move nodes by their names.

type Turns = [seconds: number, turned: Triple][];
const quaternion = (turned: Triple) =>
  new Quaternion().setFromEuler(
    new Euler(...(turned.map((part) => (part * Math.PI) / 180) as Triple), 'YXZ'),
  );

/** Turns a node to these angles (degrees) at these moments. */
export const turning = (node: string, turns: Turns): QuaternionKeyframeTrack =>
  new QuaternionKeyframeTrack(
    `${node}.quaternion`,
    turns.map(([seconds]) => seconds),
    turns.flatMap(([, turned]) => quaternion(turned).toArray()),
  );

/** Lets a node spin round one of its axes. */
export function spinning(node: string, axis: 0 | 1 | 2, seconds: number): QuaternionKeyframeTrack {
  // Quaternions blend along the shorter arc, so a full turn needs steps below 180 degrees. With 3
  // seconds the keys are 0, 120, 240 and 360 degrees at 0, 1, 2 and 3; the last pose equals the
  // first, so a loop shows no jump.
  const turns = [0, 1, 2, 3].map((third): Turns[number] => {
    const turned: Triple = [0, 0, 0];
    turned[axis] = third * 120;
    return [(seconds * third) / 3, turned];
  });
  return turning(node, turns);
}

export const moving = (node: string, places: [seconds: number, at: Triple][]): VectorKeyframeTrack =>
  new VectorKeyframeTrack(
    `${node}.position`,
    places.map(([seconds]) => seconds),
    places.flatMap(([, at]) => at),
  );

export const scaling = (node: string, sizes: [seconds: number, size: Triple][]): VectorKeyframeTrack =>
  new VectorKeyframeTrack(
    `${node}.scale`,
    sizes.map(([seconds]) => seconds),
    sizes.flatMap(([, size]) => size),
  );

/**
 * The clip lasts as long as its longest track: tracks ending at 2 and 3.5 seconds give 3.5.
 */
export const clip = (
  name: string,
  ...tracks: (QuaternionKeyframeTrack | VectorKeyframeTrack)[]
): AnimationClip => new AnimationClip(name, Math.max(...tracks.map(({ times }) => times.at(-1)!)), tracks);
