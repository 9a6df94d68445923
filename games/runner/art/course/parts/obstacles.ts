/*
 * Draws the things that speed runners up, throw them, or have to be climbed, run along, slid down
 * or turned over. The boost, the jump pad and the roller are built round a given point, while the
 * walls and the slide take positions along the course. Solid parts come first and white marks are
 * laid a hair over them, so a change to a surface's height must be carried over to its marks. The
 * running wall and the slide also set pillars under themselves, in course coordinates and outside
 * any shifted frame.
 */
import { mix, shade, smooth } from '../../shape/colors.ts';
import { circle, insetRectangle, rounded, roundedRectangle } from '../../shape/outlines.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { ball, box, cone, loft, ring, slab } from '../../shape/solids.ts';
import { COURSE } from '../colors.ts';
import { WIDTH } from '../sizes.ts';
import { drawPillar } from './deck.ts';
import { arrow, chevron } from './paint.ts';

// What runners jump from, climb, run along and slide down.

const WHITE = '#ffffff';

/** A tray with chevrons that makes faster. */
export function drawBoost(shape: Shape, at: Point): void {
  const { boost, boostTray } = COURSE;
  shape.at(at, [0, 0, 0], 1, () => {
    // The profile climbs to a rim at 0.06 and then drops inwards to 0.045, so the tray's floor is
    // sunk. The chevrons start at that same height.
    slab(shape, insetRectangle(1.5, 2.5, 0.22), [
      [0, 0, boostTray],
      [0, 0.035, boostTray],
      [0.04, 0.06, mix(boostTray, WHITE, 0.25)],
      [0.1, 0.06, boostTray],
      [0.12, 0.045, shade(boostTray, 0.9)],
    ]);
    // The chevrons lie at -0.72, 0 and 0.72 and get whiter along the way: the mix is 0, 0.22 and
    // 0.44.
    for (let nth = 0; nth < 3; nth++)
      shape.at([0, 0.045, -0.72 + nth * 0.72], [0, 0, 0], 1, () => {
        slab(shape, rounded(chevron(1.12, 0.62, 0.3), 0.05, 2), [
          [0, 0, shade(boost, 0.9)],
          [0.02, 0.05, mix(boost, WHITE, nth * 0.22)],
          [0.04, 0.055, mix(boost, WHITE, 0.1 + nth * 0.25)],
        ]);
      });
  });
}

export const PAD_RADIUS = 0.92;

/** A round cushion with a striped ring that throws runners up. */
export function drawJumpPad(shape: Shape, at: Point): void {
  const { pad, red } = COURSE;
  shape.at(at, [0, 0, 0], 1, () => {
    slab(shape, circle(PAD_RADIUS, 26), [
      [0, 0, shade(pad, 0.55)],
      [0, 0.1, shade(pad, 0.68)],
      [0.1, 0.13, shade(pad, 0.8)],
    ]);
    // `share` goes once round the ring. An even number of stripes lets the colours alternate
    // across the seam too, and a ring of 36 steps gives each stripe three.
    const stripes = (share: number) => (Math.floor(share * 12) % 2 ? red : WHITE);
    ring(shape, [0, 0.17, 0], 0.74, [0.15, 0.12], stripes, { n: 36 });
    loft(
      shape,
      [
        [0.13, 0.66, 0.66, { c: shade(pad, 0.72) }],
        [0.17, 0.5, 0.5, { c: pad }],
        [0.2, 0.3, 0.3],
        [0.215, 0.01, 0.01],
      ],
      { seg: 22 },
    );
    for (let nth = 0; nth < 2; nth++)
      shape.at([0, 0.21 - nth * 0.012, -0.12 + nth * 0.26], [0, 0, 0], 1, () => {
        slab(shape, rounded(chevron(0.5, 0.34, 0.16), 0.03, 2), [
          [0, 0, WHITE],
          [0.01, 0.012, WHITE],
        ]);
      });
  });
}

/**
 * Given out by a hold's place among those left after the low wall's filter, starting over after
 * six.
 */
const HOLD_INKS = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#ff7ac0', '#ffffff', '#ff8a1f'];
/** Holds on a wall of full height, from its middle and its foot. */
const HOLDS: [x: number, y: number][] = [
  [-1.1, 0.36],
  [-0.62, 0.74],
  [0.66, 0.34],
  [1.1, 0.72],
  [-1.12, 1.14],
  [-0.66, 1.46],
  [0.62, 1.12],
  [1.1, 1.5],
  [-1.05, 1.84],
  [-0.3, 1.86],
  [0.42, 1.84],
  [0.95, 1.9],
];

/** The front of a block to climb, at `z`, its foot at `y`. */
export function drawClimbWall(shape: Shape, z: number, y: number, height: number, length: number): void {
  const { wall, wallFoot, red } = COURSE;
  shape.at([0, y, z], [0, 0, 0], 1, () => {
    const body = (_x: number, up: number) => mix(shade(wallFoot, 0.82), wall, smooth(-1, 1, up));
    box(shape, [0, (height - 0.6) / 2, length / 2], [WIDTH, height - 0.1, length], 0.14, body);
    slab(shape, roundedRectangle(WIDTH + 0.16, 0.5, 0.2), [
      [0.05, height - 0.22, shade(red, 0.85)],
      [0, height - 0.15, red],
      [0, height, red],
      [0.06, height + 0.02, mix(red, WHITE, 0.3)],
    ]);
    // The 3.5 centres eight squares, so it must change together with the count.
    for (let nth = 0; nth < 8; nth++)
      box(shape, [(nth - 3.5) * (WIDTH / 8), height - 0.085, -0.25], [WIDTH / 16, 0.15, 0.05], 0.02, WHITE, {
        steps: 1,
      });
    shape.at([0, height * 0.45, -0.1], [-90, 0, 0], 1, () => {
      slab(shape, rounded(arrow(0.7, Math.min(1.1, height * 0.5)), 0.06, 2), [
        [0, 0, WHITE],
        [0.015, 0.02, WHITE],
      ]);
    });
    // Rounds down, so two or more rows are at least 0.95 high: a height of 2.25 gives 2 rows of
    // 0.975. A lower wall still gets one.
    const rows = Math.max(1, Math.floor((height - 0.3) / 0.95));
    for (let column = 0; column < 3; column++)
      for (let row = 0; row < rows; row++) {
        const high = (height - 0.3) / rows;
        // The remainder is used as the share of the mix, so a pad gets either the lightened colour
        // or the plain one, like a chessboard.
        const ink = mix(mix(wall, WHITE, 0.18), wall, (column + row) % 2);
        box(
          shape,
          [(column - 1) * (WIDTH / 3 - 0.03), high * (row + 0.5), -0.02],
          [WIDTH / 3 - 0.12, high - 0.06, 0.14],
          0.06,
          ink,
        );
      }
    // Heights here are absolute, so a lower wall loses its upper holds instead of squeezing them
    // together. At height 1.5 the limit is 1.15 and six holds stay.
    HOLDS.filter(([, up]) => up < height - 0.35).forEach(([x, up], nth) => {
      ball(shape, [x, up, -0.12], [0.13, 0.085, 0.1], HOLD_INKS[nth % HOLD_INKS.length]!, {
        seg: 9,
        rings: 6,
        p: 2.4,
      });
    });
  });
}

const RUN_WALL = { height: 1.5, thick: 0.3 };

/** A wall to run along, its inner face at `x`; `side` says on which side of the runners it stands. */
export function drawRunWall(shape: Shape, x: number, y: number, from: number, to: number): void {
  // The side comes from the sign of `x`, so `x` must not be 0: the panels would then end up inside
  // the wall.
  const side = Math.sign(x);
  const length = to - from;
  const { wallRun, wallRunFrame } = COURSE;
  // Moves from the inner face to the middle of the thickness, away from the runners: x 2 gives
  // 2.15 and x -2 gives -2.15.
  const middle = x + (side * RUN_WALL.thick) / 2;
  shape.at([middle, y - 0.1 + RUN_WALL.height / 2, (from + to) / 2], [0, 0, 0], 1, () => {
    const frame = (_x: number, up: number) => mix(shade(wallRunFrame, 0.85), wallRunFrame, smooth(-1, 1, up));
    box(shape, [0, 0, 0], [RUN_WALL.thick, RUN_WALL.height, length], 0.13, frame);
    const count = Math.max(1, Math.round(length / 1.6));
    const panel = (length - 0.24) / count;
    for (let nth = 0; nth < count; nth++) {
      const z = -length / 2 + 0.12 + panel * (nth + 0.5);
      const ink = mix(wallRun, WHITE, nth % 2 ? 0.12 : 0.24);
      box(shape, [-side * 0.14, 0, z], [0.08, RUN_WALL.height - 0.26, panel - 0.07], 0.035, ink, {
        steps: 1,
      });
      // The quarter turn makes the chevron face the runners on either side while it still points
      // along the course. At 0.183 it just clears the panel, whose face lies at 0.18.
      shape.at([-side * 0.183, -0.02, z], [0, 0, side * 90], 1, () => {
        slab(shape, rounded(chevron(1.05, 0.95, 0.42), 0.06, 2), [
          [0, 0, WHITE],
          [0.01, 0.012, WHITE],
        ]);
      });
    }
  });
  // At least two, so that a short wall doesn't balance on one. Length 8 gives 2, standing 2 and 6
  // from its start.
  const pillars = Math.max(2, Math.round(length / 5));
  for (let nth = 0; nth < pillars; nth++)
    drawPillar(shape, middle + side * 0.05, from + (length * (nth + 0.5)) / pillars, y - 0.12, 0.2);
}

/** How far a slide has come down at that share of its length: flat at both ends. */
export const slideFall = (share: number) => share ** 3 * (share * (6 * share - 15) + 10);

/** The slide's outline across, from its rim to its middle. */
const SLIDE_HALF: [x: number, y: number][] = [
  [-1.5, -0.28],
  [-1.5, 0.3],
  [-1.42, 0.37],
  [-1.3, 0.37],
  [-1.22, 0.28],
  [-1.14, 0.1],
  [-0.95, 0],
  [0, 0],
];
/**
 * The other half is mirrored without its last point, which lies on the middle line and would be
 * doubled. That makes 15 points, and the bands refer to them by number, so a point added to the
 * half means renumbering the bands.
 */
const SLIDE = [
  ...SLIDE_HALF,
  ...SLIDE_HALF.slice(0, -1)
    .reverse()
    .map(([x, y]): [number, number] => [-x, y]),
];
/** Parts of the outline that have a colour of their own. */
const SLIDE_BANDS = [
  [0, 1, 'rim'],
  [1, 4, 'stripe'],
  [4, 10, 'bed'],
  [10, 13, 'stripe'],
  [13, 14, 'rim'],
] as const;

export function drawSlide(shape: Shape, from: number, to: number, high: number, low: number): void {
  const { slide, side, underside, red } = COURSE;
  const steps = 20;
  // With `high` 3 and `low` 1 the slide is at 2 halfway along, and the fall eases in and out at
  // the ends.
  const heightAt = (share: number) => high + (low - high) * slideFall(share);
  for (let step = 0; step < steps; step++)
    for (const [begin, end, kind] of SLIDE_BANDS) {
      const ink = {
        rim: mix(underside, side, 0.5),
        stripe: step % 2 ? red : WHITE,
        bed: step % 2 ? slide : mix(slide, WHITE, 0.16),
      }[kind];
      // Bands are built one by one with their own points, so colours meet in a hard edge.
      // Neighbouring bands both include the point between them, which leaves no gap.
      shape.begin();
      const rings = [step / steps, (step + 1) / steps].map((share) =>
        SLIDE.slice(begin, end + 1).map(([x, y]) =>
          shape.point(x, y + heightAt(share), from + (to - from) * share, ink),
        ),
      );
      shape.join(rings, { open: true, flip: true });
      shape.end();
    }
  // The shares 0.3 and 0.7 have fallen by about 0.16 and 0.84, so from 3 down to 1 the slide is at
  // 2.67 and 1.33 there. The tops stay 0.3 lower, under the bed.
  for (const share of [0.3, 0.7]) drawPillar(shape, 0, from + (to - from) * share, heightAt(share) - 0.3);
}

/** A soft roller to turn over in the air. */
export function drawRoller(shape: Shape, at: Point): void {
  shape.at(at, [0, 0, 0], 1, () => {
    // Also used as the height of the axis, so the roller rests on the given point.
    const radius = 0.16;
    const count = 8;
    const long = WIDTH - 0.8;
    for (let nth = 0; nth < count; nth++) {
      // This is the piece's left end, not its middle. The 0.03 taken off at both ends leaves a
      // groove of 0.06 between pieces.
      const x = (nth / count - 0.5) * long;
      const ink = nth % 2 ? '#ff7ac0' : WHITE;
      cone(shape, [x + 0.03, radius, 0], [x + long / count - 0.03, radius, 0], radius, radius, ink, {
        seg: 12,
        capRings: 2,
      });
    }
    for (const side of [-1, 1])
      ball(shape, [side * (long / 2 + 0.08), radius, 0], [0.1, 0.24, 0.24], COURSE.wallRunFrame, {
        seg: 12,
        rings: 8,
      });
  });
}
