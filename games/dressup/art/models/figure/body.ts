/*
 * Builds the body and the shoes as two separate shapes, from lofts, balls and tubes placed by the
 * skeleton's joints. makeBody puts trunk, arms with their hands, and legs into one shape and
 * shades it at the end. The legs stop above the ankle, and the skin of the feet is made with the
 * shoes, so a skin colour has to be given to both makers. Each part sets shape.skin before adding
 * points, as that decides which bones they follow. Garments read torso and torsoBones too, so
 * changes there move the clothes as well.
 */
import { type Ink, mix, type Rgb, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { type Point, type Pull, type Shadow, Shape } from '../../../../../tools/art/shape/Shape.ts';
import {
  ball,
  box,
  cone,
  type LoftOptions,
  loft,
  type Row,
  ring,
  tube,
} from '../../../../../tools/art/shape/solids.ts';
import { curve, type Steps } from '../numbers.ts';
import { bone, joint } from './skeleton.ts';

// The young woman's body and shoes: slim, smooth, hands with real fingers. Centimetres, standing.

export const SKIN = '#ffd6b6';
/**
 * Covers the lower end of the trunk and the tops of the legs, whatever skin colour is given.
 */
const BASE = '#fff3ea';
/** What lies in the shade of the body takes on this tone. */
const SHADE: Rgb = [0.66, 0.52, 0.58];

// Torso half width, half depth and forward shift by height. Garments are cut over the same numbers.
const WIDTH: Steps = [
  [72, 11.4],
  [80, 13.1],
  [87, 12.2],
  [97, 8.9],
  [104, 9.8],
  [113, 11.5],
  [118.5, 12.2],
  [121, 11.9],
  [122.9, 9.4],
  [124.6, 6.2],
  [127, 3.9],
];
const DEPTH: Steps = [
  [72, 9.6],
  [80, 10.4],
  [87, 9.6],
  [97, 7.4],
  [104, 7.9],
  [112.5, 9.4],
  [118.5, 7.9],
  [122, 6.4],
  [124.5, 5.0],
  [127, 3.9],
];
const FORWARD: Steps = [
  [78, -0.4],
  [97, 0],
  [112, 0.9],
  [119, 0.2],
  [127, -0.5],
];
/**
 * The trunk stays 0.35 inside these sizes and `over` adds its ease outside them, so cloth with the
 * default ease of 0.7 lies 1.05 off the body wherever the trunk is not narrowed.
 */
export const torso = (y: number) => ({ rx: curve(WIDTH, y), rz: curve(DEPTH, y), z: curve(FORWARD, y) });

/** Torso bones share the surface by height, so bends are soft. */
export function torsoBones(_x: number, y: number): Pull {
  // The shares add up to 1 only because the ranges do not overlap: `neck` is not multiplied by the
  // others, so it must start above 110, where `chest` is complete. Up to 88 the hips carry
  // everything, which is also what the skirts' bones give at 88, where they hand over to this
  // function; moving that start would tear cloth from body.
  const spine = smooth(88, 98, y);
  const chest = smooth(99, 110, y);
  const neck = smooth(122.5, 128, y);
  return [
    [bone.hips, 1 - spine],
    [bone.spine, spine * (1 - chest)],
    [bone.chest, spine * chest * (1 - neck)],
    [bone.neck, neck],
  ];
}

function trunk(shape: Shape, skin: Ink) {
  shape.skin = torsoBones;
  const heights = [
    74, 77, 80, 84, 88, 92, 95, 98, 101, 104, 107, 110, 112.5, 115, 117, 119, 121, 122.8, 124.2, 125.4,
  ];
  const rows = heights.map((y): Row => {
    const { rx, rz, z } = torso(y);
    // Nothing at 82, growing to nearly 4 at the lowest row, so that the trunk's end draws in
    // between the legs.
    const narrow = 4 * smooth(82, 73, y);
    return [
      y,
      rx - 0.35 - narrow,
      // Trousers close between the legs, and lie over her there.
      rz - 0.35 - narrow * 1.45,
      { z, n: 2.15, c: y === 74 ? BASE : y === 110 ? skin : undefined },
    ];
  });
  // The neck has sizes of its own: changes to the torso's steps do not reach these rows.
  rows.push(
    [127, 3.8, 3.75, { z: -0.6 }],
    [129.5, 3.3, 3.3, { z: -0.5 }],
    [131.5, 3.25, 3.25, { z: -0.4 }],
    [133, 3.3, 3.3, { z: -0.4 }],
    [135, 3.4, 3.4, { z: -0.3 }],
  );
  // Remembers where the trunk's points begin, so that the shadow leaves alone what was in the
  // shape before.
  const from = shape.points;
  loft(shape, rows, { seg: 24, cap0: 2 });
  // Her chin throws a soft shadow on her neck.
  for (let at = from; at < shape.points; at++) {
    const dark = smooth(126.5, 132.5, shape.positions[at * 3 + 1]!);
    // Red loses least, so the shadow stays warm: at its darkest, white becomes 0.9, 0.67, 0.62.
    for (const part of [0, 1, 2]) shape.colors[at * 3 + part]! *= 1 - dark * [0.1, 0.33, 0.38][part]!;
  }
}

function arm(shape: Shape, skin: Ink, s: 'L' | 'R', sign: number) {
  const [A, F, H] = [joint[`arm${s}`], joint[`fore${s}`], joint[`hand${s}`]];
  shape.skin = (_x, y) => {
    // The elbow bends softly over 5.2 cm, the wrist over 2.4. Splitting `fore` between forearm and
    // hand keeps the sum at 1 at any height.
    const fore = smooth(F[1] + 2.6, F[1] - 2.6, y);
    const hand = smooth(H[1] + 1.6, H[1] - 0.8, y);
    return [
      [bone[`arm${s}`], 1 - fore],
      [bone[`fore${s}`], fore * (1 - hand)],
      [bone[`hand${s}`], fore * hand],
    ];
  };
  const along = (y: number, r: number, rz = r): Row => {
    // Sets the row's centre on the straight line between two joints. With joints at heights 100
    // and 80, a row at 85 gets t 0.75. At the elbow itself both stretches give the same place, so
    // the arm has no step.
    const [a, b] = y > F[1] ? [A, F] : [F, H];
    const t = (a[1] - y) / (a[1] - b[1]);
    return [y, r, rz, { x: a[0] + (b[0] - a[0]) * t, z: a[2] + (b[2] - a[2]) * t }];
  };
  const rows = [
    along(119.2, 2.95, 3.2),
    along(117, 3.05, 3.15),
    along(112, 2.8),
    along(106, 2.55),
    along(102, 2.42),
    along(100, 2.38),
    along(98.6, 2.38),
    along(97, 2.4),
    along(94, 2.5),
    along(90, 2.45),
    along(85, 2.1),
    along(81, 1.75, 1.85),
    along(78.4, 1.6, 1.9),
  ];
  loft(shape, rows, { seg: 12, cap0: 2.7, c: skin });
  // Rounds the way from the neck to the arm.
  const shoulder = (): Pull => [
    [bone.chest, 0.55],
    [bone[`arm${s}`], 0.45],
  ];
  // Replaces the arm's bones for this ball: a fixed mixture lets it go about half way with a
  // raised arm and cover the join.
  shape.skin = shoulder;
  shape.at([sign * 9.9, 119.6, -0.3], [0, 0, sign * -20], 1, () =>
    ball(shape, [0, 0, 0], [5.0, 2.7, 3.1], skin, { seg: 14, rings: 9 }),
  );
  hand(shape, skin, s, sign);
}

// Relaxed hand: palm towards the thigh, thumb in front.
function hand(shape: Shape, skin: Ink, s: 'L' | 'R', sign: number) {
  shape.skin = bone[`hand${s}`];
  const [x, y, z] = joint[`hand${s}`];
  const warm = mix(skin, '#ff9c86', 0.14);
  // Mirrors x for the right hand, so the numbers below describe a left one, where negative x
  // points to the thigh.
  shape.at([x, y, z], [0, 0, 0], [sign, 1, 1], () => {
    ball(shape, [0.1, -3.4, 0.2], [1.35, 3.5, 2.35], skin, { seg: 12, rings: 8, p: 2.3 });
    const fingers: Point[] = [
      [1.75, 4.1, 0.72],
      [0.6, 4.9, 0.76],
      [-0.55, 4.6, 0.74],
      [-1.6, 3.5, 0.64],
    ];
    fingers.forEach(([fz, length, r], i) => {
      // Knuckles lie on an arc: -5.6, -5.85, -5.7 and -5.45 from the front finger to the back one.
      const base: Point = [0.2, -5.9 + Math.abs(i - 1.2) * 0.25, fz * 0.98 + 0.2];
      const middle: Point = [-0.1, base[1] - length * 0.5, fz * 1.1 + 0.3];
      const tip: Point = [-1.0, base[1] - length, fz * 1.05 + 0.45];
      tube(
        shape,
        [base, middle, tip],
        (t) => r * (1 - 0.28 * t * t),
        (t) => mix(skin, warm, t),
        { seg: 6, n: 4 },
      );
      // The tube has thinned to 0.72 of r here; 0.73 just covers its end.
      ball(shape, tip, r * 0.73, warm, { seg: 6, rings: 4 });
    });
    cone(shape, [-0.2, -1.9, 1.7], [-0.9, -4.6, 3.4], 0.95, 0.78, skin, { seg: 7, capRings: 2 });
    // Starts at the point and radius where the first cone ends, so the thumb has no step at its
    // joint.
    cone(shape, [-0.9, -4.6, 3.4], [-1.1, -6.6, 3.7], 0.78, 0.62, warm, { seg: 7, capRings: 2 });
  });
}

function leg(shape: Shape, skin: Ink, s: 'L' | 'R', _sign: number) {
  const [T, K, F] = [joint[`thigh${s}`], joint[`shin${s}`], joint[`foot${s}`]];
  shape.skin = (_x, y) => {
    // The hips take part only above 76. That must stay higher than the knee's range, since the
    // shares exceed 1 wherever `hips` and `shin` are both above 0.
    const hips = 0.5 * smooth(76, 84, y);
    const shin = smooth(K[1] + 4, K[1] - 4, y);
    const foot = smooth(F[1] + 2, F[1] - 1.5, y);
    return [
      [bone.hips, hips],
      [bone[`thigh${s}`], (1 - hips) * (1 - shin)],
      [bone[`shin${s}`], shin * (1 - foot)],
      [bone[`foot${s}`], shin * foot],
    ];
  };
  // As in the arm, but `dz` moves the centre off the line between the joints: forward at the
  // thigh, and back by 0.8 at the calf.
  const along = (y: number, r: number, rz = r, dz = 0, c?: Ink): Row => {
    const [a, b] = y > K[1] ? [T, K] : [K, F];
    const t = (a[1] - y) / (a[1] - b[1]);
    return [y, r, rz, { x: a[0] + (b[0] - a[0]) * t, z: a[2] + (b[2] - a[2]) * t + dz, c }];
  };
  const rows = [
    along(80, 6.5, 7.6, 0, BASE),
    along(74, 6.7, 7.5),
    along(71, 6.6, 7.2, 0, skin),
    along(64, 6.1, 6.6, 0.2),
    along(56, 5.3, 5.7, 0.3),
    along(50, 4.7, 5.0, 0.2),
    along(47, 4.5, 4.8, 0.2),
    along(44, 4.3, 4.6),
    along(40, 4.3, 4.7, -0.4),
    along(34, 4.5, 5.0, -0.8),
    along(27, 4.0, 4.4, -0.6),
    along(19, 3.0, 3.3, -0.1),
    along(13, 2.45, 2.75),
    along(10, 2.5, 2.9),
  ];
  loft(shape, rows, { seg: 14, cap0: 3 });
}

// Block-heeled shoe with an ankle strap; the foot rises 5 cm at the heel.
function shoe(
  shape: Shape,
  skin: Ink,
  s: 'L' | 'R',
  sign: number,
  { leather, trim, sole }: Record<'leather' | 'trim' | 'sole', Ink>,
) {
  shape.skin = bone[`foot${s}`];
  const [x] = joint[`foot${s}`];
  // Lofts run upwards, so this one is laid down: its height becomes z, and -y becomes the height.
  // A row [3, 3.0, 2.6, 6.4] ends up centred 6.4 above the floor at z 3, with 3.0 to each side and
  // 2.6 up and down.
  const lengthwise = (
    rows: [z: number, w: number, h: number, y: number, ink?: Ink][],
    options: LoftOptions,
  ) =>
    shape.at([x, 0, 0], [90, 0, 0], 1, () =>
      loft(
        shape,
        rows.map(([z, w, h, y, c]) => [z, w, h, { z: -y, c }]),
        options,
      ),
    );
  // The foot stands out of the leather at the instep: at z 7 it reaches 4.2 + 1.9 = 6.1, the
  // leather only 2.9 + 1.6 = 4.5.
  lengthwise(
    [
      [-4.6, 2.7, 3.0, 8.4, skin],
      [-1.0, 2.8, 3.2, 8.2],
      [3, 3.0, 2.6, 6.4],
      [7, 3.3, 1.9, 4.2],
      [10, 3.3, 1.5, 3.0],
    ],
    { seg: 12, cap0: 1.6, cap1: 1.6, capRings: 2 },
  );
  lengthwise(
    [
      [-5.0, 2.95, 2.6, 7.3, leather],
      [-3.4, 3.2, 2.5, 6.9],
      [0.5, 3.25, 1.7, 5.3],
      [4.5, 3.6, 1.25, 3.5],
      [7.0, 3.95, 1.6, 2.9],
      [9.0, 3.95, 2.0, 2.8],
      [11.5, 3.4, 1.9, 2.6],
      [13.0, 2.5, 1.5, 2.3],
    ],
    { seg: 16, cap0: 1.6, cap1: 1.3, n: 2.2 },
  );
  lengthwise(
    [
      [-5.2, 2.7, 0.55, 4.9, sole],
      [-1, 3.0, 0.55, 4.3],
      [3, 3.3, 0.55, 2.2],
      [6, 3.8, 0.6, 0.9],
      [10, 3.8, 0.6, 0.75],
      [13, 2.6, 0.55, 0.9],
    ],
    { seg: 12, cap0: 1, cap1: 1, capRings: 2, n: 3 },
  );
  // The heel starts at 0.1 and the sole's underside is at 0.15 near the toes, so she stands level;
  // change both together.
  loft(
    shape,
    [
      [0.1, 2.3, 2.2, { x, z: -3.7, c: sole }],
      [0.5, 2.5, 2.4, { x, z: -3.7 }],
      [5.2, 2.8, 2.7, { x, z: -3.5 }],
    ],
    { seg: 14, n: 3, cap0: 0.1, capRings: 1 },
  );
  ring(shape, [x, 12.2, -1.5], [2.75, 3.05], [0.42, 0.75], trim, { n: 18, seg: 6 });
  // `sign` puts the buckle on the outer side of each foot.
  box(shape, [x + sign * 2.9, 12.2, -0.6], [0.7, 1.5, 1.3], 0.3, '#f2bd4b', { steps: 1 });
}

export function makeBody({ skin = SKIN } = {}) {
  const shape = new Shape();
  trunk(shape, skin);
  for (const [s, sign] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    arm(shape, skin, s, sign);
    leg(shape, skin, s, sign);
  }
  // Comes after all parts, so that the shading can reach their points. BODY_BALLS is a constant
  // declared further down: makeBody can't be called before this module has finished loading.
  shape.darken(BODY_BALLS, 0.6, SHADE);
  return shape;
}

export function makeShoes({ skin = SKIN, leather = '#fff6ee', trim = '#fff6ee', sole = '#f3c9a0' } = {}) {
  const shape = new Shape();
  shoe(shape, skin, 'L', 1, { leather, trim, sole: shade(sole, 1) });
  shoe(shape, skin, 'R', -1, { leather, trim, sole: shade(sole, 1) });
  // One ball below the floor, its top at -2, shades both shoes from beneath.
  shape.darken([[0, -14, 2, 12, 1]], 0.4, SHADE);
  return shape;
}

/** What shades the body: head, chest, hips, arms, legs. */
const BODY_BALLS: Shadow[] = [
  [0, 147, 0, 13, 0.9],
  [0, 112, 0, 8.5, 0.5],
  [0, 82, 0, 9.5, 0.5],
  [14.5, 103, 0, 2.6, 0.5],
  [-14.5, 103, 0, 2.6, 0.5],
  [6, 60, 0, 5, 0.4],
  [-6, 60, 0, 5, 0.4],
];
