import {
  AnimationClip,
  Euler,
  type Group,
  type KeyframeTrack,
  Quaternion,
  QuaternionKeyframeTrack,
  VectorKeyframeTrack,
} from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';

// The camera: behind and above the player's tank. Its rig turns with the player's finger, and the scope
// moves the camera forwards inside of it.

/** Where it rests, and how far it looks down (degrees). */
const REST = { at: [0, 6.1, -13.4] as Triple, down: 7, view: 50 };
/** Shells leave a little below the middle of the scope, just in front of it. */
const MUZZLE: Triple = [0, -0.85, 17.2];
/** Rockets leave side by side, and come together about there. */
const ROCKETS = { aside: 1.1, meet: 46, spread: 0.55 };

const SLOT = 'Main Camera';
const radians = (degrees: number) => (degrees * Math.PI) / 180;

export function makeRig(): Group {
  const camera = withExtras(node(SLOT), { camera: { fov: REST.view, near: 0.4, far: 900 } });
  camera.rotation.y = Math.PI;
  const rockets = [1, 0, -1].map((side, nth) =>
    node(
      `firePos${nth + 1}`,
      [side * ROCKETS.aside, 0, 0],
      node('towards', [side * (ROCKETS.spread - ROCKETS.aside), -MUZZLE[1], ROCKETS.meet]),
    ),
  );
  const inner = withExtras(
    node(
      'Camera',
      [0, 0, 0],
      node('firePos', MUZZLE),
      node('ForwardNode', [0, 0, 90]),
      node('fiinalPos', MUZZLE),
      node('daodanfirePos', MUZZLE, ...rockets),
      node(SLOT, [0, 0, 0], camera),
    ),
    { animator: { states: { DouDong: { loop: false } }, blend: 0 } },
  );
  inner.rotation.set(radians(REST.down), 0, 0, 'YXZ');
  return withExtras(node('Camera', REST.at, inner), {
    animator: { states: { Lajin: { loop: false } }, blend: 0 },
  });
}

// Finger, zoom and the last shot move the rig's nodes, but for the slot: the recoil turns it and the shaking
// moves it, so that both go on at once.

/** Degrees that the picture jumps up, by time in seconds. */
const RECOIL: [time: number, up: number, roll: number][] = [
  [0, 0, 0],
  [0.04, 2.1, -0.5],
  [0.11, 0.9, 0.35],
  [0.2, -0.25, -0.12],
  [0.32, 0.06, 0],
  [0.42, 0, 0],
];
const SHAKE: [time: number, x: number, y: number, z: number][] = [
  [0, 0, 0, 0],
  [0.03, 0.2, 0.24, -0.16],
  [0.08, -0.22, -0.16, 0.1],
  [0.13, 0.15, -0.14, -0.06],
  [0.18, -0.1, 0.12, 0.04],
  [0.24, 0.06, -0.06, 0],
  [0.31, -0.03, 0.03, 0],
  [0.4, 0, 0, 0],
];

export function makeRigClips(): AnimationClip[] {
  const turns = RECOIL.flatMap(([, up, roll]) =>
    new Quaternion().setFromEuler(new Euler(-radians(up), 0, radians(roll))).toArray(),
  );
  const clip = (name: string, track: KeyframeTrack) => new AnimationClip(name, track.times.at(-1), [track]);
  return [
    clip(
      'Lajin',
      new QuaternionKeyframeTrack(
        `${SLOT}.quaternion`,
        RECOIL.map(([time]) => time),
        turns,
      ),
    ),
    clip(
      'DouDong',
      new VectorKeyframeTrack(
        `${SLOT}.position`,
        SHAKE.map(([time]) => time),
        SHAKE.flatMap(([, ...offset]) => offset),
      ),
    ),
  ];
}
