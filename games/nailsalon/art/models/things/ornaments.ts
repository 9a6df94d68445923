/*
 * Builds the ornaments out of soft slabs, balls and tubes, with gems and pearls from trinkets.ts.
 * A drawing function returns nothing: it adds its parts to the Shape that it is given, and
 * `shape.at` places, turns or mirrors whatever its callback draws. Parts are sunk into one
 * another, so heights decide what shows on top. ORNAMENTS pairs the names from the game's tables
 * with these functions.
 */
import { type Ink, mix, type Rgb, rgb, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { type Outline, rounded, star } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { ORNAMENT_NAMES, type OrnamentName } from '../../../tables/choices.ts';
import { gem, pearl } from './trinkets.ts';

// Little things for a nail, in nail widths: they sit on y = 0, and their upper end is at −z.

const GOLD = '#ffc83d';

/** Lighter above. */
const lit = (ink: Ink) => (_: number, up: number) =>
  mix(shade(ink, 0.84), mix(ink, '#ffffff', 0.22), smooth(-0.5, 0.9, up));

/** A soft slab with round shoulders. */
function puff(shape: Shape, line: Outline | ((inset: number) => Outline), high: number, ink: Ink): void {
  // The rows give inset, height and colour, from the bottom up. With `high` 0.16 the side stays
  // upright to 0.056, is drawn in by about 0.035 at 0.12 and by 0.096 at the top.
  const pale: Rgb = mix(ink, '#ffffff', 0.18);
  slab(shape, line, [
    [0, 0, shade(ink, 0.8)],
    [0, high * 0.35, shade(ink, 0.95)],
    [high * 0.22, high * 0.75, rgb(ink)],
    [high * 0.6, high, pale],
  ]);
}

/**
 * Runs along a heart curve around the origin. The sideways reach is exactly `size`; lengthwise the
 * notch lies at about −0.31 × size and the point at 1.06 × size.
 */
export const heartLine = (size: number): Outline =>
  Array.from({ length: 40 }, (_, nth) => {
    // Dividing by the number of points leaves out the full turn, which would repeat the first
    // point.
    const angle = (nth / 40) * Math.PI * 2;
    const down =
      13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
    // The minus sign puts the two lobes towards −z, the upper end, and the point towards +z.
    return [size * Math.sin(angle) ** 3, (-size * down) / 16];
  });
/**
 * Flips the second coordinate as well, so that what points towards +y in the outline points to the
 * upper end here.
 */
const scaled = (line: Outline, size: number): Outline => line.map(([x, y]) => [x * size, -y * size]);

function drawBow(shape: Shape): void {
  const ink = '#ff5c93';
  for (const side of [1, -1]) {
    // One loop is drawn at positive x; a scale of −1 mirrors it for the other side, and the turn
    // changes its sign with it.
    shape.at([0, 0.1, 0], [0, side * 8, 0], [side, 1, 1], () =>
      ball(shape, [0.27, 0.03, -0.02], [0.24, 0.1, 0.18], lit(ink), {
        seg: 16,
        rings: 9,
        // Pinches the loop near the knot and spreads it outwards: its depth is multiplied by 0.55
        // at the inner end and by 1.15 at the outer.
        warp: (x, y, z) => [x, y, z * (0.55 + 0.6 * smooth(-0.24, 0.2, x))],
      }),
    );
    shape.at([0, 0.05, 0.05], [0, side * 28, 0], 1, () =>
      ball(shape, [0, 0, 0.2], [0.07, 0.045, 0.2], lit(shade(ink, 0.92)), { seg: 10, rings: 6 }),
    );
  }
  ball(shape, [0, 0.13, 0], [0.09, 0.1, 0.11], lit('#ff86b0'), { seg: 12, rings: 8 });
}

function drawHeart(shape: Shape): void {
  // The inset is taken off the heart's size, so the higher rows are smaller hearts of the same
  // form: at the top, 0.06 in, the size is 0.34.
  puff(shape, (inset) => heartLine(0.4 - inset), 0.1, GOLD);
  // Starts at 0.06, below the gold's top at 0.1, so no gap can show between the two. The red then
  // rises to 0.22.
  shape.at([0, 0.06, 0], [0, 0, 0], 1, () =>
    puff(shape, (inset) => heartLine(0.32 - inset), 0.16, '#ff3f6f'),
  );
  ball(shape, [-0.13, 0.21, -0.12], [0.06, 0.02, 0.04], '#ffffff', { seg: 8, rings: 5 });
}

function drawDaisy(shape: Shape): void {
  for (let nth = 0; nth < 8; nth++) {
    const angle = (nth / 8) * Math.PI * 2;
    // A petal's long side is x, so it is turned to point away from the middle. The angle is
    // negated because a positive turn about y carries +x towards −z, while the places run towards
    // +z.
    shape.at(
      [0.25 * Math.cos(angle), 0.06, 0.25 * Math.sin(angle)],
      [0, (-angle * 180) / Math.PI, 0],
      1,
      () => ball(shape, [0, 0, 0], [0.17, 0.065, 0.095], lit('#ffffff'), { seg: 10, rings: 6 }),
    );
  }
  ball(shape, [0, 0.1, 0], [0.13, 0.09, 0.13], lit('#ffc93c'), { seg: 14, rings: 8 });
}

const CROWN: Outline = [
  [-0.38, 0.2],
  [-0.42, -0.2],
  [-0.2, 0],
  [0, -0.32],
  [0.2, 0],
  [0.42, -0.2],
  [0.38, 0.2],
];

function drawCrown(shape: Shape): void {
  puff(shape, rounded(CROWN, 0.04, 2), 0.13, GOLD);
  ['#5cc8ff', '#ff5c93', '#7fe08f'].forEach((ink, nth) => {
    gem(shape, [(nth - 1) * 0.2, 0.11, 0.1], 0.07, ink);
  });
  // These lie 0.04 beyond the crown's three points and cover their rounded ends.
  for (const [x, z] of [
    [-0.42, -0.24],
    [0, -0.36],
    [0.42, -0.24],
  ] as const)
    pearl(shape, [x, 0.09, z], 0.075);
}

const UPPER_WING: Outline = [
  [0.02, 0.03],
  [0.1, -0.2],
  [0.3, -0.44],
  [0.52, -0.4],
  [0.5, -0.12],
  [0.26, 0.06],
];
const LOWER_WING: Outline = [
  [0.02, 0.02],
  [0.28, 0.05],
  [0.42, 0.2],
  [0.3, 0.42],
  [0.12, 0.36],
];

function drawButterfly(shape: Shape): void {
  // Scales an outline about the given point, which itself stays in place. The rounding shrinks
  // too, so a wing at 0.52 keeps its form.
  const wing = (line: Outline, size: number, [x, z]: [number, number]) =>
    rounded(
      line.map(([px, pz]): [number, number] => [x + (px - x) * size, z + (pz - z) * size]),
      0.13 * size,
      6,
    );
  // The tilt changes sign along with the mirroring; with the same sign for both, one wing would
  // rise and the other sink.
  for (const side of [1, -1])
    shape.at([0, 0.05, 0], [0, 0, side * 16], [side, 1, 1], () => {
      puff(shape, wing(LOWER_WING, 1, [0.2, 0.2]), 0.07, '#b48cff');
      // Nested places add up: before the tilt the upper wing starts at 0.08 and its pale patch at
      // 0.14, just under the wing's top at 0.16.
      shape.at([0, 0.03, 0], [0, 0, 0], 1, () => {
        puff(shape, wing(UPPER_WING, 1, [0.28, -0.18]), 0.08, '#4f9dff');
        shape.at([0, 0.06, 0], [0, 0, 0], 1, () =>
          puff(shape, wing(UPPER_WING, 0.52, [0.33, -0.22]), 0.04, '#bfe8ff'),
        );
      });
      ball(shape, [0.27, 0.09, 0.22], [0.07, 0.03, 0.07], '#ffe1f4', { seg: 10, rings: 6 });
    });
  ball(shape, [0, 0.12, 0.02], [0.055, 0.07, 0.27], lit('#ffb52e'), { seg: 12, rings: 8 });
  for (const side of [1, -1]) {
    tube(
      shape,
      [
        [0, 0.14, -0.22],
        [side * 0.06, 0.16, -0.34],
        [side * 0.13, 0.16, -0.42],
      ],
      0.016,
      '#ffb52e',
      { seg: 5, n: 5 },
    );
    ball(shape, [side * 0.135, 0.165, -0.43], 0.035, '#ffb52e', { seg: 8, rings: 6 });
  }
}

function drawStar(shape: Shape): void {
  puff(shape, rounded(scaled(star(5, 0.55), 0.38), 0.076), 0.15, GOLD);
  pearl(shape, [0.3, 0.07, 0.36], 0.08);
  pearl(shape, [-0.32, 0.07, 0.32], 0.065);
  pearl(shape, [0, 0.06, 0.46], 0.055);
}

function drawBear(shape: Shape): void {
  const fur = '#c98a55';
  ball(shape, [0, 0.1, 0.02], [0.35, 0.16, 0.3], lit(fur), { seg: 20, rings: 12 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.26, 0.08, -0.24], [0.13, 0.1, 0.13], lit(fur), { seg: 12, rings: 8 });
    // Its top is at 0.2, a little above the ear's 0.18, so the pale middle shows.
    ball(shape, [side * 0.26, 0.14, -0.23], [0.07, 0.06, 0.07], '#f3c79a', { seg: 10, rings: 6 });
    ball(shape, [side * 0.13, 0.24, -0.02], [0.036, 0.03, 0.045], '#3a2a33', { seg: 8, rings: 6 });
  }
  ball(shape, [0, 0.2, 0.11], [0.13, 0.09, 0.1], '#ffe2c2', { seg: 12, rings: 8 });
  ball(shape, [0, 0.29, 0.07], [0.045, 0.025, 0.03], '#3a2a33', { seg: 8, rings: 5 });
}

/**
 * The Record type demands a drawing function for each ornament name, so a new name in the tables
 * does not compile until it is drawn here. The order of the keys has no effect.
 */
const DRAWN: Record<OrnamentName, (shape: Shape) => void> = {
  bow: drawBow,
  heart: drawHeart,
  daisy: drawDaisy,
  crown: drawCrown,
  butterfly: drawButterfly,
  star: drawStar,
  bear: drawBear,
};

/** In the order of the game's choices. */
export const ORNAMENTS = ORNAMENT_NAMES.map((name) => ({ name, draw: DRAWN[name] }));
