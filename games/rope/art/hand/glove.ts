import { smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Pull } from '../../../../tools/art/shape/Shape.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { cushion, type Field, finger, melt, soft } from '../../../../tools/art/shape/soft.ts';

// The player's right glove. Its wrist is at 0, the finger tips point to +z, the back is up and the thumb lies
// at +x, which is left on the screen. Ten units of the hand are as long as it is.

/** World units for one unit of the hand. */
export const HAND = 0.073;

export const FINGERS = ['index', 'middle', 'ring', 'little', 'thumb'] as const;
export type Finger = (typeof FINGERS)[number];

interface FingerPlan {
  knuckle: Point;
  joint: Point;
  tip: Point;
  /** Radius at the knuckle and at the tip. */
  wide: number;
  narrow: number;
}

export const PLANS: Record<Finger, FingerPlan> = {
  index: {
    knuckle: [1.95, 0.2, 4.5],
    joint: [2.8, 0.1, 6.8],
    tip: [3.15, -0.6, 8.5],
    wide: 0.98,
    narrow: 0.86,
  },
  middle: { knuckle: [0.6, 0.4, 5], joint: [0.9, 0.3, 7.5], tip: [1, -0.5, 9.4], wide: 1, narrow: 0.88 },
  ring: {
    knuckle: [-0.8, 0.3, 4.8],
    joint: [-1.15, 0.2, 7.1],
    tip: [-1.25, -0.6, 8.9],
    wide: 0.97,
    narrow: 0.84,
  },
  little: {
    knuckle: [-2.05, 0, 3.9],
    joint: [-3.3, -0.1, 5.6],
    tip: [-3.95, -0.7, 6.9],
    wide: 0.87,
    narrow: 0.76,
  },
  thumb: {
    knuckle: [1.9, -0.35, 1.2],
    joint: [4.2, -0.5, 2.4],
    tip: [5.25, -0.6, 4],
    wide: 1.18,
    narrow: 0.96,
  },
};

/** Bones in the order in which skin knows them; a finger has one for each of its two parts. */
export const HAND_BONES = ['forearm', 'palm', ...FINGERS.flatMap((name) => [`${name}1`, `${name}2`])];
const BONE = Object.fromEntries(HAND_BONES.map((name, at) => [name, at])) as Record<string, number>;

const fingers = FINGERS.map((name): [lower: Field, upper: Field] => {
  const { knuckle, joint, tip, wide, narrow } = PLANS[name];
  const middle = (wide + narrow) / 2;
  return [finger(knuckle, joint, wide, middle), finger(joint, tip, middle, narrow)];
});
const palm = cushion([-0.05, 0, 2.6], [2.45, 1.12, 2.75], 1.1);
const wrist = finger([0, 0, 0.6], [0, 0, -3.6], 1.75, 2);
/** Where the sleeve hides the glove's end. */
const CUFF = -3.4;

/** Fingers hardly melt into each other: more would glue them together when they bend. */
const glove: Field = (x, y, z) => {
  let near = Number.POSITIVE_INFINITY;
  for (const [lower, upper] of fingers) near = melt(near, melt(lower(x, y, z), upper(x, y, z), 0.3), 0.05);
  const arm = wrist(x, y * 1.12, Math.max(z, CUFF));
  return Math.max(melt(melt(palm(x, y, z), arm, 1.3), near, 0.6), CUFF - z);
};

/** How far a point is along the way from one joint to the next. */
function along([x, y, z]: Point, from: Point, to: Point): number {
  const way = to.map((part, axis) => part - from[axis]!) as Point;
  return ((x - from[0]) * way[0] + (y - from[1]) * way[1] + (z - from[2]) * way[2]) / Math.hypot(...way);
}

/** Every finger pulls by its nearness and hands over behind its joints, so that the webs stretch evenly. */
function pull(x: number, y: number, z: number): Pull {
  const distances = fingers.map(([lower, upper]) => Math.min(lower(x, y, z), upper(x, y, z)));
  const nearest = Math.min(...distances);
  const strengths = distances.map((distance) => Math.exp((nearest - distance) / 0.3));
  const sum = strengths.reduce((all, strength) => all + strength, 0);
  const pulls: Pull = [];
  let rest = 1;
  FINGERS.forEach((name, at) => {
    const strength = strengths[at]! / sum;
    if (strength < 0.03) return;
    const { knuckle, joint, tip } = PLANS[name];
    const reach = name === 'thumb' ? ([0.2, 2.4] as const) : ([0.1, 1.7] as const);
    const share = strength * smooth(reach[0], reach[1], along([x, y, z], knuckle, joint));
    const upper = smooth(-0.75, 0.75, along([x, y, z], joint, tip));
    pulls.push([BONE[`${name}1`]!, share * (1 - upper)], [BONE[`${name}2`]!, share * upper]);
    rest -= share;
  });
  const back = smooth(-0.2, -1.6, z);
  pulls.push([BONE.forearm!, rest * back], [BONE.palm!, rest * (1 - back)]);
  return pulls.sort(([, one], [, other]) => other - one).slice(0, 4);
}

/** A little darker where fingers meet, and below. */
function shadeAt(x: number, y: number, z: number): number {
  const crowd = fingers.reduce(
    (sum, [lower, upper]) => sum + Math.max(0, 0.55 - Math.min(lower(x, y, z), upper(x, y, z))),
    0,
  );
  return 1 - 0.16 * smooth(0.55, 1.1, crowd) - 0.1 * smooth(0.4, -1, y);
}

/** The glove in units of the hand. Its picture is seen from above and goes round the sides without smearing. */
export function drawGlove(): Shape {
  const shape = new Shape();
  shape.skin = pull;
  return soft(shape, glove, {
    from: [-5.1, -2.4, -3.8],
    to: [6.7, 2.4, 10.7],
    cell: 0.34,
    ink: ([x, y, z]) => {
      const light = shadeAt(x, y, z);
      return [light, light * 0.97, light];
    },
    uv: ([x, y, z], [aside, , ahead]) => [
      0.5 + (x + aside * (1.1 - y) * 0.55) / 9.4,
      (10.5 - z - ahead * (0.6 - y) * 0.5) / 14.4,
    ],
  });
}
