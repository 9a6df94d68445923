import { type ClipName, GREET_MS, WALK_MS } from '../../../room/clips.ts';
import { spline } from '../numbers.ts';
import type { Move } from './Move.ts';
import { POSES } from './poses.ts';
import { blend, mirror, type Pose, REST } from './skeleton.ts';
import { moved, scaled, through } from './timeline.ts';

const { rest, model, sway, wave, joy, curtsey, step, pass, stamp, sorry, ...shown } = POSES as Record<
  keyof typeof POSES,
  Pose
>;

const wavy = (seconds: number, period: number, shift = 0) =>
  Math.sin(((seconds + shift) / period) * 2 * Math.PI);

/** She breathes, however she stands. */
const BREATH = 3;
const breathing = (pose: ReturnType<typeof blend>, seconds: number) => {
  const breath = wavy(seconds, BREATH);
  return moved(pose, {
    chest: [-1.2 * breath],
    neck: [0.8 * breath],
    armL: [0, 0.8 * breath],
    armR: [0, 0.8 * breath],
  });
};

/** Seconds of a beat in the tune that she sways to while she shows herself. */
const TUNE = 0.95;
const SWAY: Pose = { spine: [0, 3, 2.5], chest: [0, 3, 3], neck: [0, 0, -4], head: [0, 3, -7] };

/** She shows herself for the photo, in a pose that goes round for ever. More of her may keep time than her trunk. */
const shows = (pose: Pose, more: Pose = {}, turned = 0): Move => ({
  lasts: 2 * TUNE,
  at: (seconds) => moved({ ...REST, ...pose }, scaled({ ...SWAY, ...more }, wavy(seconds, TUNE))),
  turned: turned ? () => turned : undefined,
});

/** Seconds from one foot to the next. */
const STEP = 0.4;

/** Poses of a walk that begins at so many seconds, and with her left foot. */
function walk(from: number, steps: number): [number, Pose][] {
  return Array.from({ length: steps }, (_, nth): [number, Pose][] => {
    const [down, swing] = nth % 2 === 0 ? [step, pass] : [mirror(step), mirror(pass)];
    return [
      [from + nth * STEP, down],
      [from + (nth + 0.5) * STEP, swing],
    ];
  }).flat();
}

/** Hops: how high, by seconds. */
const hop = (seconds: number, from: number, lasts: number, height: number) => {
  const share = (seconds - from) / lasts;
  return share > 0 && share < 1 ? 4 * height * share * (1 - share) : 0;
};

const stamps = [0.1, 0.62, 1.14];
const hm: Pose = { ...model, head: [-9, 20, -7] };

/** How she moves in each clip of hers. */
export const MOVES: Record<ClipName, Move> = {
  jin: {
    lasts: WALK_MS / 1000,
    walks: 'in',
    // Her last foot comes down beside the other.
    at: through(...walk(0, 3), [1.26, blend(pass, rest, 0.7)], [1.45, rest], [1.65, rest]),
    turned: (seconds) =>
      spline(
        [
          [0, 90],
          [0.95, 86],
          [1.6, 0],
        ],
        seconds,
      ),
  },
  tui: {
    lasts: WALK_MS / 1000,
    walks: 'out',
    // A wave, and she is off.
    at: through([0, rest], [0.22, wave], [0.36, { ...wave, elL: 112 }], [0.5, wave], ...walk(0.8, 3)),
    turned: (seconds) =>
      spline(
        [
          [0, 0],
          [0.5, 0],
          [0.95, 88],
          [1.65, 90],
        ],
        seconds,
      ),
  },
  // She waves.
  skdj: {
    lasts: GREET_MS / 1000,
    at: through(
      [0, rest],
      [0.2, wave],
      [0.34, { ...wave, elL: 112 }],
      [0.48, wave],
      [0.6, { ...wave, elL: 104 }],
    ),
  },
  // She curtsies.
  lddj: {
    lasts: GREET_MS / 1000,
    at: through([0, rest], [0.32, curtsey], [0.42, curtsey], [0.6, blend(curtsey, sway, 0.5)]),
  },
  standby: {
    lasts: 6,
    at: (seconds) => {
      const pose = through(
        [0, model],
        [2.2, model],
        [3, blend(model, mirror(model), 0.08)],
        [5, { ...model, head: [0, -8, -2] }],
        [6, model],
      )(seconds);
      return breathing(pose, seconds);
    },
  },
  ldxh: {
    lasts: 6,
    at: (seconds) => {
      const side = 0.5 + 0.5 * wavy(seconds, 3, 0.75);
      return breathing(blend(sway, mirror(sway), 0.75 * side), seconds);
    },
  },
  // Not what she wanted: she shakes her head.
  cuo: {
    lasts: 2.4,
    at: (seconds) => {
      const pose = through([0, model], [0.5, sorry], [2.4, sorry])(seconds);
      const fades = seconds > 0.5 ? Math.min(1, (2.4 - seconds) / 0.4) : 0;
      return moved(pose, { head: [0, 17 * wavy(seconds - 0.5, 0.75) * fades, 0] });
    },
  },
  // She stamps her foot.
  duojiao: {
    lasts: 2,
    at: through(
      [0, model],
      ...stamps.flatMap((at): [number, Pose][] => [
        [at + 0.2, { ...stamp, thighR: [29, 6, 0], knR: 64, ftR: 10 }],
        [at + 0.33, { ...stamp, thighR: [4, 4, 0], knR: 4, ftR: 0 }],
        [at + 0.42, { ...stamp, thighR: [4, 4, 0], knR: 5, ftR: 0, head: [14, 14, 4] }],
      ]),
      // Hm! With dark glasses on, that looks proud.
      [1.85, hm],
      [2, hm],
    ),
  },
  // Right: she spins, hops for joy, and throws up her arms.
  dui: {
    lasts: 2.8,
    at: (seconds) => {
      const arms: Pose = { ...joy, thighR: [3, 4, 0], knR: 8, ftR: 0 };
      const crouch: Pose = {
        ...blend(rest, arms, 0.45),
        thighL: [24, 4, 0],
        thighR: [24, 4, 0],
        knL: 46,
        knR: 46,
      };
      const spin: Pose = {
        armL: [0, 62, 0],
        armR: [0, 62, 0],
        elL: 10,
        elR: 10,
        thighR: [12, 2, 0],
        knR: 34,
        ftR: -20,
      };
      return through(
        [0, model],
        [0.3, spin],
        [0.85, spin],
        [1.15, crouch],
        [1.4, joy],
        [1.75, crouch],
        [2.0, joy],
        [2.4, crouch],
        [2.8, arms],
      )(seconds);
    },
    turned: (seconds) =>
      spline(
        [
          [0, 0],
          [0.15, -14],
          [1.05, 360],
          [2.8, 360],
        ],
        seconds,
      ),
    air: (seconds) => hop(seconds, 1.22, 0.42, 13) + hop(seconds, 1.84, 0.42, 15),
  },
  // Yes! She hops.
  ye: {
    lasts: 0.3,
    at: through(
      [0, model],
      [0.12, { ...rest, thighL: [14, 3, 0], thighR: [14, 3, 0], knL: 28, knR: 28 }],
      [0.3, rest],
    ),
    air: (seconds) => hop(seconds, 0.14, 0.16, 5),
  },
  // For the photo.
  charm: shows(shown.charm, { haL: [0, 14], knL: 13 }),
  tada: shows(shown.tada, { haR: [0, 16], elR: 5 }),
  amazed: shows(shown.amazed, { knR: 12 }),
  dainty: shows(shown.dainty, { haL: [0, 8], haR: [0, -8] }),
  aside: shows(shown.aside, { armR: [4] }, -62),
};
