/*
 * Builds the furniture and small wares of the dressing room by adding solids to a Shape that the
 * caller owns. A function either opens a local frame with shape.at, so that its numbers start from
 * the foot of the thing, or works x, y and z into its coordinates directly. Nothing is returned;
 * the result is what has been added to the shape. Trim colours come from LOOK, the rest from the
 * caller or from fixed tones.
 */
import { numbers } from '../../../../../engine/random.ts';
import { clamp, type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, slab, tube } from '../../../../../tools/art/shape/solids.ts';

import { LOOK } from './palette.ts';

// Things that stand about in the dressing room.

export function hatbox(
  shape: Shape,
  [x, y, z]: Point,
  radius: number,
  height: number,
  colour: Ink,
  lid: Ink,
  turn = 20,
) {
  shape.at([x, y, z], [0, turn, 0], 1, () => {
    slab(shape, circle(radius, 30), [
      [0.5, 0, shade(colour, 0.82)],
      [0, 0.6, colour],
      [0, height, colour],
    ]);
    // The lid is 0.9 wider than the box and starts 3.6 below its top, so the two overlap and no
    // gap shows.
    slab(shape, circle(radius + 0.9, 30), [
      [0.4, height - 3.6, shade(lid, 0.86)],
      [0, height - 3.2, lid],
      [0, height + 0.4, lid],
      [1, height + 1.2, lid],
    ]);
    box(shape, [0, height / 2, radius + 0.1], [2.6, height, 0.8], 0.3, LOOK.gold);
    for (const side of [1, -1])
      ball(shape, [side * 3.4, height + 3, 0], [3.6, 2.2, 1.6], LOOK.gold, { seg: 10, rings: 7 });
    ball(shape, [0, height + 2.8, 0], 1.6, shade(LOOK.gold, 0.92), { seg: 8, rings: 6 });
  });
}

export function bag(shape: Shape, [x, y, z]: Point, colour: Ink, size: number, turn: number) {
  shape.at([x, y, z], [0, turn, 0], size, () => {
    // The mix maps b from -1 to 1 onto 0 to 1, from the dark shade to the full colour; clamp holds
    // anything beyond.
    box(shape, [0, 11, 0], [18, 22, 9], 0.9, (_a, b) => mix(shade(colour, 0.84), colour, clamp(0.5 + b / 2)));
    for (const side of [4.7, -4.7])
      tube(
        shape,
        [
          [-4, 21, side],
          [-3.4, 28, side],
          [3.4, 28, side],
          [4, 21, side],
        ],
        0.5,
        LOOK.gold,
        { seg: 6, n: 14 },
      );
    // A slab rises along y, so it is turned by 90 degrees to face the front, and its middle stands
    // 0.1 before the bag.
    shape.at([0, 11, 4.6], [90, 0, 0], 1, () =>
      slab(shape, circle(4.2, 20), [
        [0, -0.2, LOOK.cream],
        [0.3, 0.3, LOOK.cream],
      ]),
    );
  });
}

/** Clipped rose tree: a gold-rimmed pot, a stem, two leafy balls with blossoms. */
export function roseTree(shape: Shape, [x, y, z]: Point, size = 1) {
  shape.at([x, y, z], [0, 0, 0], size, () => {
    loft(
      shape,
      [
        [0, 8, 8, { c: LOOK.rose }],
        [1, 9, 9],
        [15, 11, 11],
        [16, 12, 12, { c: LOOK.cream }],
        [19.4, 12, 12],
        [20, 11, 11],
        [18, 9.8, 9.8, { c: '#8a5a62' }],
        [18.4, 0.1, 0.1],
      ],
      { seg: 26 },
    );
    // The stem starts under the earth and ends at 62, just inside the upper ball, whose lowest
    // point is about 61.5.
    cone(shape, [0, 17, 0], [0, 62, 0], 1.5, 1.2, '#b98263', { seg: 8, capRings: 1 });
    // Both balls draw from one sequence, so a change to the lower one's blossoms also shifts the
    // upper one's.
    const next = numbers(11);
    for (const [height, radius] of [
      [48, 14.5],
      [72, 10.5],
    ]) {
      const leaves = (_a: number, b: number, c: number) =>
        mix('#2fa58c', '#8fe3a8', smooth(-0.9, 0.9, b + 0.3 * c));
      ball(shape, [0, height, 0], radius, leaves, {
        seg: 18,
        rings: 12,
        warp: (a, b, c) =>
          [a, b, c].map((v) => v * (1 + 0.05 * Math.sin(a * 1.3) * Math.cos(b * 1.1 + c * 1.2))) as Point,
      });
      // The count grows with the radius: 14.5 gives 32 blossoms, 10.5 gives 24.
      for (let i = 0; i < radius * 2.2; i++) {
        // Blossoms step down evenly from top to bottom. The last of 24 comes to 1 - 47 / 23.1,
        // about -1.03, and without the clamp the root below would be NaN.
        const up = clamp(1 - (2 * (i + 0.5)) / (radius * 2.2), -1, 1);
        // A turn of 2.4 radians, near the golden angle, keeps blossoms from lining up in columns.
        const [angle, flat] = [i * 2.4 + next(), Math.sqrt(1 - up * up)];
        const spot = [flat * Math.sin(angle), up, flat * Math.cos(angle)].map((v) => v * radius * 0.98);
        const bloom = i % 3 ? '#ff8fb3' : '#fff3ea';
        ball(
          shape,
          [spot[0], spot[1] + height, spot[2]],
          1.7 + next() * 0.9,
          (_a, b) => mix(shade(bloom, 0.86), bloom, 0.5 + 0.5 * b),
          { seg: 7, rings: 4 },
        );
      }
    }
  });
}

export function stool(shape: Shape, [x, z]: [x: number, z: number], colour: Ink) {
  // The last row lies a little below the one before, so the seat dips towards its middle.
  loft(
    shape,
    [
      [20, 15, 15, { x, z, c: shade(colour, 0.8) }],
      [22, 17.4, 17.4, { x, z, c: colour }],
      [30, 18, 18, { x, z }],
      [34, 16.6, 16.6, { x, z }],
      [35.6, 12, 12, { x, z }],
      [35, 0.1, 0.1, { x, z }],
    ],
    { seg: 32 },
  );
  ring(shape, [x, 22.6, z], 17.6, [0.8, 1.1], LOOK.gold, { n: 32, seg: 6 });
  for (let i = 0; i < 4; i++) {
    // The extra eighth of a turn puts the legs at 45, 135, 225 and 315 degrees.
    const angle = (i / 4 + 0.125) * Math.PI * 2;
    cone(
      shape,
      [x + 11 * Math.cos(angle), 21, z + 11 * Math.sin(angle)],
      [x + 14 * Math.cos(angle), 1, z + 14 * Math.sin(angle)],
      1.3,
      0.9,
      LOOK.gold,
      { seg: 7, capRings: 1 },
    );
  }
}

/** A brimming pot of paint: its colour stands on top and runs down the side. */
export function pot(shape: Shape, x: number, y: number, z: number, colour: Ink, size = 1) {
  shape.at([x, y, z], [0, 0, 0], size, () => {
    const glaze = (_a: number, b: number) => mix(shade(colour, 0.86), colour, 0.5 + 0.5 * b);
    loft(
      shape,
      [
        [0, 5.2, 5.2, { c: LOOK.cream }],
        [0.6, 5.9, 5.9],
        [9.4, 6.2, 6.2],
        [9.8, 6.8, 6.8, { c: LOOK.gold }],
        [10.6, 6.8, 6.8],
        [10.8, 6.2, 6.2, { c: colour }],
        [11.6, 5.4, 5.4],
        [12.2, 3, 3],
        [12.4, 0.1, 0.1],
      ],
      { seg: 24 },
    );
    // Angles count from the front, +z, and stay within 58 degrees of it, so the drips show in a
    // picture taken from there.
    for (const [angle, length, r] of [
      [-58, 3.4, 1.1],
      [-30, 6.0, 1.3],
      [-6, 2.8, 1.0],
      [20, 4.8, 1.3],
      [50, 2.6, 1.1],
    ]) {
      const [s, c] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
      cone(shape, [6.5 * s, 10.6, 6.5 * c], [6.2 * s, 10.4 - length, 6.2 * c], r, r * 1.12, colour, {
        seg: 8,
        capRings: 3,
      });
    }
    ball(shape, [-1.6, 12.1, 1.2], [1.5, 0.4, 0.9], glaze, { seg: 8, rings: 5 });
  });
}

export function spool(shape: Shape, x: number, y: number, z: number, colour: Ink, size = 1) {
  shape.at([x, y, z], [0, 0, 0], size, () => {
    loft(
      shape,
      [
        [0, 4.6, 4.6, { c: LOOK.cream }],
        [1.2, 4.6, 4.6],
        [1.7, 3.6, 3.6, { c: colour }],
        [5, 3.9, 3.9],
        [8.3, 3.6, 3.6, { c: LOOK.cream }],
        [8.8, 4.6, 4.6],
        [10, 4.6, 4.6],
        [10, 0.1, 0.1],
      ],
      { seg: 18, cap0: 0.1, capRings: 1 },
    );
  });
}

export function foldedCloth(shape: Shape, x: number, y: number, z: number, colours: Ink[]) {
  colours.forEach((colour, i) => {
    // Layers are 4.3 apart and 4.2 high, which leaves 0.1 between them; each is 0.8 narrower than
    // the one below, and odd ones shift by 0.6.
    box(shape, [x + (i % 2) * 0.6, y + 2.2 + i * 4.3, z], [19 - i * 0.8, 4.2, 13], 2, (_a, b) =>
      mix(shade(colour, 0.8), colour, 0.6 + b * 0.4),
    );
  });
}

export function clothRoll(shape: Shape, x: number, y: number, z: number, colour: Ink, height: number) {
  // Here y is added to each height, since no local frame is opened. The core ends 1.6 above
  // height, the cloth 0.5.
  loft(
    shape,
    [
      [y, 4.2, 4.2, { x, z, c: shade(colour, 0.85) }],
      [y + 1, 4.6, 4.6, { x, z, c: colour }],
      [y + height, 4.6, 4.6, { x, z }],
      [y + height + 0.5, 3.8, 3.8, { x, z, c: shade(colour, 0.75) }],
      [y + height + 0.4, 1.8, 1.8, { x, z, c: LOOK.cream }],
      [y + height + 1.6, 1.5, 1.5, { x, z }],
      [y + height + 1.6, 0.1, 0.1, { x, z }],
    ],
    { seg: 18 },
  );
}

export function shelf(shape: Shape, x: number, y: number, z: number, width: number) {
  // The board is centred on y and 3 thick, so things on it stand at y + 1.5.
  box(shape, [x, y, z], [width, 3, 19], 1.4, (_a, b) => mix('#e9c3c4', LOOK.cream, 0.5 + b / 2));
  for (const side of [0.36, -0.36])
    tube(
      shape,
      [
        [x + side * width, y - 1.5, z + 6],
        [x + side * width, y - 7, z + 1],
        [x + side * width, y - 11, z - 9],
      ],
      1.1,
      LOOK.gold,
      { seg: 6, n: 8 },
    );
}
