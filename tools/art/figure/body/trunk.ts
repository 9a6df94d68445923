/*
 * Builds the trunk from one table of widths by height, and lays badges on it. Trousers, shirt and
 * suit are lofts through rows taken from that table, and a badge finds its place from the same
 * numbers, so a change to the table moves both. They also share one rule for how hips, spine and
 * chest pull a point, which lets a badge bend with the cloth under it.
 */
import { MathUtils } from 'three';
import { clamp, type Ink, shade, smooth } from '../../shape/colors.ts';
import type { Outline } from '../../shape/outlines.ts';
import type { Point, Pull, Shape } from '../../shape/Shape.ts';
import { loft, type Row, ring } from '../../shape/solids.ts';
import { type Look, SKIN, WHITE } from '../Look.ts';
import { BONE } from '../rig.ts';

/**
 * Exponent of the trunk's cross-section, where 2 would be an ellipse. The lofts and onTrunk must
 * use the same one, or badges would float or sink at the corners.
 */
const SQUARE = 2.3;

/** Width and depth of the trunk by height. */
const TRUNK: [y: number, rx: number, rz: number][] = [
  [11, 5.2, 4.6],
  [13.5, 6.5, 5.4],
  [16.5, 6.85, 5.6],
  [19.5, 6.6, 5.2],
  [22, 6.3, 4.8],
  [24, 5.6, 4.2],
  [25.4, 4.3, 3.6],
  [27, 3, 2.8],
];

/**
 * Needs the table in rising order. Between rows it goes in a straight line: 15 lies halfway from
 * 13.5 to 16.5, which gives 6.675 and 5.5. Below the table the first row holds, and above it the
 * fixed pair, which repeats the last row.
 */
export function trunkAt(y: number): [rx: number, rz: number] {
  const above = TRUNK.findIndex(([height], at) => at > 0 && y <= height);
  if (above < 0) return [3, 2.8];
  const [low, high] = [TRUNK[above - 1]!, TRUNK[above]!];
  const share = clamp((y - low[0]) / (high[0] - low[0]));
  return [low[1] + (high[1] - low[1]) * share, low[2] + (high[2] - low[2]) * share];
}

function trunkPull(_x: number, y: number): Pull {
  // The hips have let go at 16, before the chest begins at 16.5, so no point is pulled by both.
  // The shares add up to 1.
  const [low, high] = [smooth(12, 16, y), smooth(16.5, 21, y)];
  return [
    [BONE.hips, 1 - low],
    [BONE.spine, low * (1 - high)],
    [BONE.chest, low * high],
  ];
}

/** A place on the trunk: degrees round it (0 the belly, 180 the back), height, and how far off. */
function onTrunk(degrees: number, y: number, off: number): Point {
  const [rx, rz] = trunkAt(y);
  const angle = MathUtils.degToRad(degrees);
  // The sign is taken off and put back because a negative number to a broken power is NaN.
  const flatten = (value: number) => Math.sign(value) * Math.abs(value) ** (2 / SQUARE);
  return [flatten(Math.sin(angle)) * (rx + off), y, flatten(Math.cos(angle)) * (rz + off)];
}

export function drawTrunk(shape: Shape, look: Look): void {
  const { shirt, pants, trim = WHITE, belly = 0, collar = trim, skin = SKIN, band } = look;
  const row = (y: number, wider = 0, c?: Ink): Row => {
    const [rx, rz] = trunkAt(y);
    // The belly swells most at 16.5 and fades both ways. With `belly` at 1 the width there grows
    // by 1 and the depth by 1.1; at 21 the width grows by only 0.37.
    const round = belly * Math.exp(-(((y - 16.5) / 4.5) ** 2));
    return [y, rx + wider + round, rz + wider + round * 1.1, c ? { c } : {}];
  };
  shape.skin = trunkPull;
  if (look.suit) {
    const rows = [12.2, 14.2, 16.5, 19.5, 22, 24, 25.4, 26.6].map((y) => row(y, y < 13 ? -0.1 : 0.06));
    loft(shape, [[10.8, 4.2, 3.8, { c: pants }], ...rows], { seg: 16, sub: 2, n: SQUARE, cap0: 0.5 });
  } else {
    // The trousers go on up to 15.2, above the shirt's hem at 14.3, so the two overlap.
    loft(shape, [[10.8, 4, 3.7, { c: pants }], row(12, -0.3), row(13.6, -0.05), row(15.2, -0.15)], {
      seg: 16,
      n: SQUARE,
      cap0: 0.5,
      capRings: 1,
    });
    const hem = 14.3;
    const stripe = band ? [row(19.5, 0.05, band), row(21.2, 0.02, shirt)] : [row(21.2, 0.02)];
    // The shirt starts inside the trousers, comes down to the hem and then goes up outside, so its
    // lower edge looks thick and closed.
    loft(
      shape,
      [
        [hem + 0.15, 5.6, 4.5, { c: shade(shirt, 0.93) }],
        row(hem, 0.15, shirt),
        row(hem + 0.35, 0.42),
        row(hem + 1.2, 0.3),
        row(16.8, 0.12),
        row(19.5, 0.05),
        ...stripe,
        row(22.6),
        row(24),
        row(25.4),
        [26.2, 3.5, 3.2, { c: skin }],
        [27.6, 3, 2.9],
      ],
      { seg: 18, n: SQUARE },
    );
  }
  shape.skin = BONE.chest;
  if (collar) ring(shape, [0, 25.9, 0.15], [3.75, 3.45], [0.85, 0.75], collar, { n: 16, seg: 6 });
}

const round = (points: number, p: number): Outline =>
  Array.from({ length: points }, (_, at) => {
    const angle = (at / points) * Math.PI * 2;
    const flatten = (value: number) => Math.sign(value) * Math.abs(value) ** (2 / p);
    return [flatten(Math.cos(angle)), flatten(Math.sin(angle))];
  });

/**
 * `outline` is in shares of the badge's half width and half height; `seg` counts only when no
 * outline is given.
 */
export interface BadgeOptions {
  outline?: Outline;
  seg?: number;
  off?: number;
}

/** A patch that lies on the trunk, at so many degrees round it, of half that width and height. */
export function badge(
  shape: Shape,
  degrees: number,
  y: number,
  [width, height]: [number, number],
  ink: Ink,
  { seg = 14, off = 0.28, outline = round(seg, 2) }: BadgeOptions = {},
): void {
  // Turns a length along the surface into degrees by the mean radius. At 16.5 that is 6.225, so a
  // length of 1 is about 9.2 degrees.
  const place = (x: number, up: number, high: number) => {
    const [rx, rz] = trunkAt(y + up);
    return onTrunk(degrees + MathUtils.radToDeg(x / ((rx + rz) / 2)), y + up, high);
  };
  shape.skin = trunkPull;
  shape.begin();
  const middle = shape.point(...place(0, 0, off), ink);
  // The last circle is a little larger and lies 0.6 lower, at -0.32 by default. This sinks the rim
  // into the trunk and leaves no open edge.
  const circles = (
    [
      [0.55, off],
      [1, off],
      [1.03, off - 0.6],
    ] as const
  ).map(([size, high]) =>
    outline.map(([x, up]) => shape.point(...place(x * width * size, up * height * size, high), ink)),
  );
  circles[0]!.forEach((point, at) => {
    shape.triangle(middle, point, circles[0]![(at + 1) % outline.length]!);
  });
  shape.join(circles, { flip: true });
  shape.end();
}
