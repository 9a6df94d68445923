import {
  AnimationClip,
  Euler,
  MathUtils,
  type Object3D,
  Quaternion,
  QuaternionKeyframeTrack,
  VectorKeyframeTrack,
} from 'three';
import type { Point } from '../../../../tools/art/shape/Shape.ts';

/** Where a node is, and how it is turned (degrees), at a moment (seconds). */
export type Frame = [seconds: number, at: Point, turned?: Point, scale?: number];

/** A simple clip: what each node does from frame to frame. */
export function clip(name: string, moves: [node: Object3D, frames: Frame[]][]): AnimationClip {
  const tracks = moves.flatMap(([node, frames]) => {
    const times = frames.map(([seconds]) => seconds);
    const turns = frames.flatMap(([, , turned = [0, 0, 0]]) => {
      const [x, y, z] = turned.map(MathUtils.degToRad) as Point;
      return new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ')).toArray();
    });
    const sizes = frames.flatMap(([, , , scale = 1]) => [scale, scale, scale]);
    return [
      new VectorKeyframeTrack(
        `${node.name}.position`,
        times,
        frames.flatMap(([, at]) => at),
      ),
      new QuaternionKeyframeTrack(`${node.name}.quaternion`, times, turns),
      new VectorKeyframeTrack(`${node.name}.scale`, times, sizes),
    ];
  });
  return new AnimationClip(name, -1, tracks);
}

/** Steps of a value that swings out after it has fallen, as a door or a lid does. */
export function swinging(
  to: number,
  seconds: number,
  swings: number,
  steps = 24,
): [second: number, value: number][] {
  return Array.from({ length: steps + 1 }, (_, step) => {
    const share = step / steps;
    const fade = Math.exp(-4.6 * share);
    return [share * seconds, to * (1 - fade * Math.cos(share * swings * Math.PI * 2))];
  });
}
