import { AnimationClip, Euler, Quaternion, QuaternionKeyframeTrack, Vector3 } from 'three';
import type { ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { SCALE } from '../figure/skeleton.ts';
import { still } from '../meshes.ts';
import { RAD } from '../numbers.ts';
import type { Prefab } from '../Prefab.ts';
import { makeRoller, makeSprayCan, ROLLER_POINT, SPRAY_POINT } from './tools.ts';

const turned = (x: number, y: number, z: number) =>
  new Quaternion().setFromEuler(new Euler(x * RAD, y * RAD, z * RAD, 'YXZ'));
const placed = (point: number[]) => point.map((length) => length * SCALE) as Triple;

/** A tool that nobody holds shakes now and then: take me! */
const SHAKES = { every: 2.2, lasts: 0.55, beats: 3, keys: 66 };

function clips(part: string, degrees: number): AnimationClip[] {
  const { every, lasts, beats, keys } = SHAKES;
  const times = Array.from({ length: keys + 1 }, (_, key) => (key / keys) * every);
  const turns = times.flatMap((time) => {
    const share = time / lasts;
    const angle = share < 1 ? Math.sin(share * beats * 2 * Math.PI) * Math.sin(share * Math.PI) : 0;
    return turned(0, 0, angle * degrees).toArray();
  });
  const rest = new Quaternion().toArray();
  return [
    new AnimationClip('shake', every, [new QuaternionKeyframeTrack(`${part}.quaternion`, times, turns)]),
    new AnimationClip('stand', 0.1, [
      new QuaternionKeyframeTrack(`${part}.quaternion`, [0, 0.1], [...rest, ...rest]),
    ]),
  ];
}

const NOZZLE = [-3.2, 10.9, -2.5];

/** What leaves the nozzle: a soft cloud that opens on its way to the cloth. The game gives it the colour. */
function mist(): ParticleExtras {
  const way = new Vector3(...SPRAY_POINT.map((length, at) => (length - NOZZLE[at]!) * SCALE));
  const life = 0.26;
  return {
    rate: 170,
    life: [life * 0.7, life * 1.4],
    speed: [way.length() / life, (1.1 * way.length()) / life],
    towards: way.toArray(),
    spread: 19,
    size: [0.014, 0.1],
    colors: ['#ffffff'],
    alpha: [0.5, 0.02],
    look: 'dot',
  };
}

/** Droplets that miss, or spring back from the cloth. They stay behind when the can moves on. */
function droplets(): ParticleExtras {
  const { towards, speed } = mist();
  return {
    rate: 90,
    life: [0.3, 0.85],
    speed: [speed[0] * 0.35, speed[1] * 0.9],
    towards,
    spread: 52,
    size: [0.013, 0.006],
    colors: ['#ffffff'],
    alpha: [0.95, 0.6],
    gravity: 0.5,
    look: 'dot',
    stays: true,
  };
}

/** The spray can. Pinyin pengqi: it sprays; di: drops. */
export function makeCan(): Prefab {
  const { bottle, fittings } = makeSprayCan();
  const [x, y, z] = placed(SPRAY_POINT);
  const nozzle = placed(NOZZLE.map((length, at) => length - SPRAY_POINT[at]!));
  const can = node(
    'can',
    [0, 0, 0],
    still('pengqi 1', bottle, 'toy:painted', { uv: true }),
    still('fittings', fittings, 'toy:lady'),
  );
  const paint = node(
    'paint',
    [x, y, z],
    withExtras(node('pengqi', nozzle), { particles: mist() }),
    withExtras(node('di', nozzle), { particles: droplets() }),
  );
  const root = withExtras(node('pengqi', [0, 0, 0], can, paint), { animator: { first: 'shake' } });
  return { root, clips: clips('can', 9) };
}

/**
 * The roller. The game tilts it by 30 degrees about y and z while it is pressed: the model is turned back by as much,
 * so that pressing lays it on the cloth, and letting go lifts it off. Pinyin shuazi: a brush.
 */
export function makeBrush(): Prefab {
  const { drum, handle } = makeRoller();
  const back = turned(0, 30, 30).invert();
  const lying = node(
    'lying',
    [0, 0, 0],
    still('shuazi 1', drum, 'toy:painted', { uv: true }),
    still('handle', handle, 'toy:lady'),
  );
  lying.quaternion.copy(back).multiply(turned(0, 0, 12));
  lying.position.set(...placed(ROLLER_POINT)).applyQuaternion(back);
  const root = withExtras(node('shuazi', [0, 0, 0], node('arm', [0, 0, 0], lying)), {
    animator: { first: 'shake' },
  });
  return { root, clips: clips('arm', 6) };
}
