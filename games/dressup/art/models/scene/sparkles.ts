import { AnimationClip, Quaternion, QuaternionKeyframeTrack, Vector3, VectorKeyframeTrack } from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Prefab } from '../Prefab.ts';

const INKS = ['#ffe27a', '#ffffff', '#ff9dbd', '#bfe9ff', '#ffd0f0'];

const STARS: ParticleExtras = {
  rate: 0,
  burst: 7,
  life: [0.5, 1.1],
  speed: [0.12, 0.4],
  towards: [0, 1, 0],
  spread: 180,
  size: [0.075, 0.02],
  colors: INKS,
  alpha: [1, 0],
  look: 'star',
};

/** Where stars light up round the garment: from its hem to its neck, left and right in turns. */
const PLACES: Triple[] = [
  [-0.26, 0.62, 0.2],
  [0.24, 0.72, 0.22],
  [-0.2, 0.86, 0.24],
  [0.22, 0.96, 0.2],
  [-0.24, 1.08, 0.16],
  [0.18, 1.2, 0.18],
  [0, 0.9, 0.34],
];

/** Seconds in which two lights climb round the garment. */
const CLIMBS = 1.1;
const KEYS = 24;

function climb(): AnimationClip {
  const times = Array.from({ length: KEYS + 1 }, (_, key) => (key / KEYS) * CLIMBS);
  const up = new Vector3(0, 1, 0);
  const places = times.flatMap((time) => [0, 0.5 + 0.8 * (time / CLIMBS) ** 0.8, 0]);
  const turns = times.flatMap((time) =>
    new Quaternion().setFromAxisAngle(up, (time / CLIMBS) * 1.5 * 2 * Math.PI).toArray(),
  );
  return new AnimationClip('Take 001', CLIMBS, [
    new VectorKeyframeTrack('Dummy001.position', times, places),
    new QuaternionKeyframeTrack('Dummy001.quaternion', times, turns),
  ]);
}

/** Sparkles that burst round the stand when something new hangs on it, and two lights that climb about it. */
export function make(): Prefab {
  const trail: ParticleExtras = {
    ...STARS,
    rate: 70,
    burst: 0,
    lasts: CLIMBS,
    life: [0.35, 0.6],
    speed: [0, 0.08],
    size: [0.06, 0.01],
    stays: true,
  };
  const lights = [-0.34, 0.34].map((x, at) =>
    withExtras(node(`guang${at + 1}`, [x, 0, 0]), { particles: trail }),
  );
  const root = node(
    'finishParticle',
    [0, 0, 0],
    ...PLACES.map((place, at) => withExtras(node(`xing${at + 1}`, place), { particles: STARS })),
    node('Dummy001', [0, 0.5, 0], ...lights),
  );
  withExtras(root, {
    animator: { first: 'Take 001', states: { 'Take 001': { loop: false } }, comesIn: true },
  });
  return { root, clips: [climb()] };
}
