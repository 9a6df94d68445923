import { Euler, MathUtils, Quaternion, Vector3 } from 'three';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import type { Prefab } from '../prefabs.ts';
import { clip, type Frame } from '../props/clip.ts';

/** The view of play: over the player's shoulder along +z. */
export const CAMERA: { at: Point; turned: Point } = { at: [0, 3.5, -5.4], turned: [-7.52, 180, 0] };
/** The sun stands behind the player's left shoulder. */
export const SUN: Point = [-47.3, 135, 0];

/** Where the camera lies when a level is lost: it sank nearly to the road, and rolls aside. */
const FALLEN = { at: new Vector3(0, 0.95, -5.4), turned: [-5, 0, 12] as Point };

/** How the camera's rig has to stand for a share of the fall. */
function fallenRig(share: number): { at: Point; turned: Point } {
  const turned = FALLEN.turned.map((angle) => angle * share) as Point;
  const [x, y, z] = turned.map(MathUtils.degToRad) as Point;
  const turn = new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ'));
  const from = new Vector3(...CAMERA.at);
  const place = from.clone().lerp(FALLEN.at, share).sub(from.applyQuaternion(turn));
  return { at: place.toArray(), turned };
}

/** The rig that carries the camera. It falls over when a level is lost, and bounces once. */
export function makeCameraRoot(): Prefab {
  const root = withExtras(node('CameraRoot'), { animator: { states: { Dead: { loop: false } } } });
  const steps: [seconds: number, share: number][] = [
    [0, 0],
    [0.1, 0.06],
    [0.2, 0.28],
    [0.32, 0.72],
    [0.42, 1],
    [0.52, 0.93],
    [0.6, 0.96],
    [0.68, 1],
  ];
  const frames = steps.map(([seconds, share]): Frame => {
    const { at, turned } = fallenRig(share);
    return [seconds, at, turned];
  });
  return { root, clips: [clip('Dead', [[root, frames]])] };
}
