/*
 * Builds the explosion as one Burst: makeExplosion adds a flash, then the helpers add a wave over
 * the ground, dust, fire and flying bits. A piece is a shape drawn once round its own middle, with
 * a function from seconds to place, size and turn that Burst evaluates at MOMENTS to write
 * keyframes. Random values are drawn before that function is made, because it is called many times
 * and must answer alike for the same second. By the last moment, 1.1, every piece has shrunk to
 * nothing.
 */
import { numbers } from '../../../../engine/random.ts';
import { type Ink, mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, ring } from '../../../../tools/art/shape/solids.ts';
import { BLAST } from '../../play/rules.ts';
import type { Prefab } from '../prefabs.ts';
import { Burst, type Moment } from './Burst.ts';
import { drawFlash, drawStar } from './star.ts';
import { between, out } from './time.ts';

// A toy's blast: a flash, fat balls of fire from red to cream, soft dust, and what was in the barrel.

const MOMENTS = [0, 0.02, 0.05, 0.08, 0.12, 0.17, 0.23, 0.31, 0.4, 0.5, 0.62, 0.76, 0.9, 1.1];

/** The game lets it go off so high above the ground. */
const ABOVE = 0.5;

/** Light from the upper left, before the picture. */
const light = (x: number, y: number, z: number) =>
  smooth(0.2, 0.95, 0.5 + 0.5 * (x * 0.42 + y * 0.78 - z * 0.46));

/**
 * One layer of the fire. `wide` is its reach aside and, times 1.75, its height; `lift` raises it
 * from the ground; `low` and `high` are the inks in shade and in light.
 */
interface FireShell {
  count: number;
  wide: number;
  radius: number;
  lift: number;
  low: Ink;
  high: Ink;
  /** How far it lies before the others. */
  before: number;
}

/** Dark outside and low, orange, and a bright heart in front. */
const SHELLS: FireShell[] = [
  { count: 13, wide: 1.05, radius: 0.46, lift: 0.1, low: '#d93a3f', high: '#ff7a32', before: 0 },
  { count: 10, wide: 0.78, radius: 0.42, lift: 0.25, low: '#ff7a28', high: '#ffb52e', before: 0.35 },
  { count: 7, wide: 0.46, radius: 0.36, lift: 0.45, low: '#ffc32e', high: '#fff3b4', before: 0.72 },
];

/** The middle of the blast over the ground. */
const MIDDLE = 0.6;

function addFire(burst: Burst, random: ReturnType<typeof numbers>): void {
  SHELLS.forEach(({ count, wide, radius, lift, low, high, before }, shell) => {
    for (let nth = 0; nth < count; nth++) {
      // 2.4 radians is nearly the golden angle, so balls that follow each other up the spiral
      // don't line up.
      const angle = nth * 2.4 + count;
      const up = (nth + 0.5) / count;
      // Widest a little below half the height. `up` stays between 0 and 1, so the root is taken of
      // at least 1 − 0.55² · 2.2, about 0.33, and never of a negative number.
      const reach = wide * Math.sqrt(1 - (up - 0.45) ** 2 * 2.2);
      const end: Point = [
        Math.cos(angle) * reach,
        lift + up * wide * 1.75,
        Math.sin(angle) * reach * 0.55 - before,
      ];
      const size = radius * random(0.75, 1.25);
      const begins = random(0, 0.04);
      // The bright heart goes first.
      const ends = 0.58 - shell * 0.08 + random(-0.05, 0.05);
      burst.piece(
        (shape) =>
          ball(shape, [0, 0, 0], size, (x, y, z) => mix(low, high, light(x, y, z)), { seg: 10, rings: 6 }),
        (seconds): Moment => {
          // All balls start in the middle of the blast and have reached their ends by 0.34
          // seconds; the slower rise lifts them half a unit more until 0.6.
          const way = out(between(begins, 0.34, seconds));
          const rise = 0.5 * between(0.1, 0.6, seconds);
          // Full size at 0.12, shrinking from 0.2 until `ends`. The outer shell is gone between
          // 0.53 and 0.63, the heart between 0.37 and 0.47; `ends` has to stay above 0.2, or the
          // share would divide by zero or run backwards.
          const grown = out(between(begins, 0.12, seconds)) * (1 - between(0.2, ends, seconds) ** 1.8);
          return {
            at: [end[0] * way * 1.08, MIDDLE + (end[1] - MIDDLE) * way + rise, end[2] * way],
            size: grown,
          };
        },
      );
    }
  });
}

function addDust(burst: Burst, random: ReturnType<typeof numbers>): void {
  const puff = (end: Point, size: number, high: number) => {
    const begins = random(0.01, 0.05);
    const ends = random(0.72, 0.95);
    burst.piece(
      (shape) =>
        ball(
          shape,
          [0, 0, 0],
          [size, size * high, size],
          (x, y, z) => mix('#a48fe0', '#fff8f0', light(x, y, z)),
          {
            seg: 7,
            rings: 5,
          },
        ),
      (seconds): Moment => {
        // Goes past 1 on purpose of the drift: a puff comes to rest at 1.35 times its `end`, and
        // its height grows from 0.4 to about 1.35 of what was given.
        const way = out(between(begins, 0.8, seconds)) * 1.35;
        return {
          at: [end[0] * way, end[1] * (0.4 + 0.7 * way), end[2] * way],
          size: out(between(begins, 0.16, seconds)) * (1 - between(0.3, ends, seconds) ** 1.6),
        };
      },
    );
  };
  for (let nth = 0; nth < 20; nth++) {
    const angle = (nth / 20) * Math.PI * 2 + random(-0.1, 0.1);
    // Scatters the ring without a random draw: puffs 1, 2 and 3 get 1.535, 1.72 and 1.405, and all
    // lie from 1.35 to below 1.85.
    const reach = 1.35 + 0.5 * ((nth * 0.37) % 1);
    puff(
      [Math.cos(angle) * reach * 1.1, random(0.08, 0.2), Math.sin(angle) * reach * 0.8],
      random(0.18, 0.44),
      0.8,
    );
  }
  for (let jet = 0; jet < 7; jet++)
    for (let nth = 0; nth < 3; nth++) {
      // Seven jets fan out over the upper half, from about 26 to 156 degrees; in each, the three
      // puffs get smaller the farther out they go.
      const angle = 0.45 + jet * 0.38;
      const reach = 1.75 + nth * 0.3 + 0.25 * Math.sin(jet * 3);
      puff([Math.cos(angle) * reach, 0.7 + Math.sin(angle) * reach, 0.1], 0.2 - nth * 0.05, 1);
    }
}

/** Puffs of the wave that rolls over the road, and the seconds in which it arrives. */
const WAVE = { puffs: 38, size: 0.32, arrives: 0.24, ends: 0.62 };

/** Dust rolls as far as the blast throws people: whom it doesn't reach may stroll on. */
function addWave(burst: Burst, random: ReturnType<typeof numbers>): void {
  const { puffs, arrives, ends } = WAVE;
  for (let nth = 0; nth < puffs; nth++) {
    const angle = ((nth + random(-0.2, 0.2)) / puffs) * Math.PI * 2;
    const size = WAVE.size * random(0.65, 1.3);
    // The puff's own radius is taken off, so that its outer edge, not its middle, stops at the
    // blast's distance.
    const reach = BLAST.distance - size;
    burst.piece(
      (shape) =>
        ball(
          shape,
          [0, 0, 0],
          [size, size * 0.7, size],
          (x, y, z) => mix('#ffb75e', '#fff6d8', light(x, y, z)),
          {
            seg: 7,
            rings: 4,
          },
        ),
      (seconds): Moment => {
        const way = out(between(0, arrives, seconds)) * reach;
        return {
          at: [Math.cos(angle) * way, size * 0.6, Math.sin(angle) * way],
          size: out(between(0, 0.1, seconds)) * (1 - between(arrives, ends, seconds) ** 1.4),
        };
      },
    );
  }
}

/** Staves, a hoop and gold stars fly in arcs. */
function addBits(burst: Burst, random: ReturnType<typeof numbers>): void {
  for (let nth = 0; nth < 13; nth++) {
    // The angles run from 0.1 to 3.04, just short of half a circle, so nothing is thrown
    // downwards. The seventh, at 1.57, goes almost straight up: that is the hoop.
    const angle = 0.1 + nth * 0.245;
    const speed = random(4.2, 6.6);
    const [aside, up, ahead] = [Math.cos(angle) * speed, 2 + Math.sin(angle) * speed, -random(0.5, 2.4)];
    // Degrees a second. Between two keys a quaternion track turns the shorter way, so the moments
    // must lie close: 500 degrees a second make 70 from 0.62 to 0.76.
    const spin: Point = [random(-300, 300), random(-200, 200), random(-500, 500)];
    // Gives one hoop, four staves (1, 4, 7 and 10) and eight stars. Only stars draw a size, so
    // another choice of kinds also shifts the random values of later bits.
    const kind = nth === 6 ? 'hoop' : nth % 3 === 1 ? 'stave' : 'star';
    const size = kind === 'star' ? random(0.17, 0.26) : 1;
    burst.piece(
      (shape) => {
        if (kind === 'star') drawStar(shape);
        else if (kind === 'hoop') ring(shape, [0, 0, 0], 0.42, 0.05, '#ffc93a', { n: 20, seg: 6 });
        else box(shape, [0, 0, 0], [0.22, 0.7, 0.08], 0.03, nth % 2 ? '#ff4b4f' : '#e23b46', { steps: 1 });
      },
      (seconds): Moment => ({
        at: [aside * seconds, Math.max(0.1, MIDDLE + up * seconds - 7 * seconds * seconds), ahead * seconds],
        size: size * between(0, 0.05, seconds) * (1 - between(0.65, 0.9, seconds)),
        turned: spin.map((turn) => turn * seconds) as Point,
      }),
    );
  }
}

export function makeExplosion(): Prefab {
  // Dust, fire and bits share this generator in the order of the calls below: one more draw in a
  // helper changes whatever comes after it. The wave has its own.
  const random = numbers(3);
  const burst = new Burst(MOMENTS);
  burst.piece(
    (shape) => drawFlash(shape, 12, 0.62, ['#fff8dc', '#ffcc3d'], 3),
    (seconds): Moment => ({
      at: [0, 0.5 + MIDDLE, 0.9],
      size:
        2.7 *
        (out(between(0, 0.06, seconds)) + 0.08 * between(0.06, 0.2, seconds)) *
        (1 - between(0.2, 0.34, seconds) ** 2),
      turned: [0, 0, 12 + 40 * seconds],
    }),
  );
  addWave(burst, numbers(5));
  addDust(burst, random);
  addFire(burst, random);
  addBits(burst, random);
  // The ways count height from the ground, while the effect is placed ABOVE it; the shift brings
  // the two together.
  return burst.effect('Explosion', [0, -ABOVE, 0]);
}
