/*
 * Draws clothes and tools as functions that add solids to a figure's shape. Each of them first
 * sets the bone that its solids will follow: `on` does so for most, `held` builds on it and moves
 * the origin to the right fist, and `fringe` does it by itself because it also reads the look.
 * Within `shape.at`, places are counted from the given point and no longer from the rig's origin.
 */
import { around, shell } from '../../../../../tools/art/figure/head/surface.ts';
import type { Wear } from '../../../../../tools/art/figure/Look.ts';
import { BONE, JOINT } from '../../../../../tools/art/figure/rig.ts';
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, sheet, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';

// What the hotel's staff wears and holds. Lengths are those of the figures' rig.

const SIDES = [1, -1] as const;

/**
 * The bone is set when the wear is drawn, not when it is made. It stays set afterwards, so a wear
 * that didn't set its own would hang on the bone of the one before.
 */
const on =
  (bone: number, draw: (shape: Shape) => void): Wear =>
  (shape) => {
    shape.skin = bone;
    draw(shape);
  };

/** Hair below a hat: a shell with a wavy fringe. */
const EDGE = around([
  [0, 54],
  [38, 58],
  [60, 80],
  [80, 98],
  [100, 98],
  [125, 108],
  [180, 113],
]);
/**
 * The edge goes up and down by 5 degrees, with one wave in 44: right in front it lies at 54 + 5 =
 * 59.
 */
export const fringe: Wear = (shape, { hair = '#7a4326' }) => {
  shape.skin = BONE.head;
  shell(
    shape,
    [0, 1, 0],
    (azimuth) => EDGE(azimuth) + 5 * Math.cos((azimuth * Math.PI) / 22),
    (_azimuth, down) => 1.05 + 0.5 * down,
    (_azimuth, down) => mix(mix(hair, WHITE, 0.08), shade(hair, 0.8), down),
    { seg: 56, rings: 6 },
  );
};

/** A scarf tied over the head, with a bow. */
export const tiedScarf = (ink: Ink, trim: Ink): Wear =>
  on(BONE.head, (shape) => {
    const edge = around([
      [0, 62],
      [90, 86],
      [180, 104],
    ]);
    // The scarf stands off the head by 3.1 at the top and about 2 at its edge. The fringe below
    // has 1.05 to 1.55, so no hair comes through.
    shell(
      shape,
      [0, 1, -0.25],
      edge,
      (_azimuth, down) => 1.9 + 1.2 * Math.cos(down * 1.5),
      (_azimuth, down) => (down > 0.86 ? trim : mix(mix(ink, WHITE, 0.2), ink, down)),
      { seg: 34, rings: 8 },
    );
    for (const side of SIDES)
      shape.at([side * 3.3, 49.6, 1.6], [0, 0, side * 24], 1, () =>
        ball(shape, [0, 0, 0], [3.5, 1.9, 1.5], trim, { seg: 9, rings: 6 }),
      );
    ball(shape, [0, 49, 1.8], 1.6, trim, { seg: 8, rings: 6 });
  });

export const apron = (ink: Ink, trim: Ink): Wear =>
  on(BONE.chest, (shape) => {
    // Five points from side to side, bent back at the ends to go round the body: a row at z = 7.2
    // ends at 5.7. `wide` is half the width.
    const across = (y: number, wide: number, z: number) =>
      [-1, -0.5, 0, 0.5, 1].map((share): Point => [share * wide, y, z - share * share * 1.5]);
    const rows = [across(8.6, 6.6, 7.2), across(14, 5.8, 6.9), across(19, 4.8, 6.2), across(23.4, 3.4, 5.6)];
    // Row 0 is the hem, the lowest one, and alone gets the trim.
    sheet(shape, rows, (row, _column, back) => {
      if (back) return shade(ink, 0.8);
      return row === 0 ? trim : ink;
    });
    // The bow at the back, where the apron is tied.
    for (const side of SIDES) ball(shape, [side * 2.2, 17.2, -6], [2.3, 1.5, 0.9], ink, { seg: 8, rings: 5 });
  });

/** A page's round hat. */
export const pillbox = (ink: Ink, trim: Ink): Wear =>
  on(BONE.head, (shape) => {
    shape.at([0, 44.4, -1.4], [-8, 0, 0], 1, () => {
      loft(
        shape,
        [
          [-1, 7.4, 7.4, { c: trim }],
          [0.9, 7.5, 7.5, { c: ink }],
          [1, 7.1, 7.1],
          [5.2, 6.8, 6.8],
          [5.9, 6.2, 6.2],
          [6, 0.1, 0.1],
        ],
        { seg: 40 },
      );
      ball(shape, [0, 6.3, 0], 1.2, trim, { seg: 8, rings: 5 });
    });
  });

/** Two rows of buttons, and a bow tie. */
export const livery = (buttons: Ink, tie: Ink): Wear =>
  on(BONE.chest, (shape) => {
    // Lower buttons sit further out, as the chest does: z is 5, then 5.28, then 5.56.
    for (const row of [0, 1, 2])
      for (const side of SIDES)
        ball(shape, [side * 2.2, 23 - row * 2.7, 5 + row * 0.28], [0.85, 0.85, 0.5], buttons, {
          seg: 5,
          rings: 4,
        });
    for (const side of SIDES) ball(shape, [side * 2.2, 25, 5], [2, 1.5, 1], tie, { seg: 8, rings: 5 });
    ball(shape, [0, 25, 5.4], 1, shade(tie, 0.85), { seg: 7, rings: 5 });
  });

export const dungarees = (ink: Ink, pocket: Ink): Wear =>
  on(BONE.chest, (shape) => {
    box(shape, [0, 19, 4.9], [7.6, 6.4, 1.6], 0.7, ink, { steps: 1 });
    box(shape, [0, 19.2, 5.8], [4, 2.8, 0.8], 0.4, pocket, { steps: 1 });
    for (const side of SIDES) {
      // From the bib over the shoulder and down the back, where the two straps come closer
      // together.
      const strap: Point[] = [
        [side * 3.4, 21.6, 5],
        [side * 4, 25.1, 2],
        [side * 3.6, 24.6, -3.6],
        [side * 1.4, 18, -5.7],
      ];
      tube(shape, strap, [0.5, 1.1], ink, { seg: 5, n: 8 });
    }
  });

/** Bright stripes over the chest, so that drivers see him. */
export const vest = (ink: Ink, belt: Ink): Wear =>
  on(BONE.chest, (shape) => {
    // Four stripes: left and right, each in front and behind. The belt crosses them all at 17.4,
    // between their ends at 15.4 and 24.7.
    for (const side of SIDES)
      for (const z of SIDES) {
        const stripe: Point[] = [
          [side * 4.2, 24.7, z * 3],
          [side * 4.1, 20, z * 5.15],
          [side * 4.3, 15.4, z * 5.75],
        ];
        tube(shape, stripe, [0.5, 1.5], ink, { seg: 5, n: 6 });
      }
    ring(shape, [0, 17.4, 0], [7.1, 5.8], [0.5, 1.1], belt, { n: 20, seg: 5 });
  });

/** A crown for those who are many. */
export const littleCrown: Wear = on(BONE.head, (shape) => {
  const [radius, points] = [5.8, 5];
  loft(
    shape,
    [
      [47, radius, radius, { c: '#ffcf3f' }],
      [49.6, radius + 0.3, radius + 0.3],
      [49.4, radius - 0.8, radius - 0.8, { c: '#e0a01e' }],
      [47.6, radius - 1, radius - 1],
    ],
    { seg: 40 },
  );
  // Five points, 72 degrees apart, the first right in front. They begin at 49, below the rim at
  // 49.6, so that no gap shows, and their tips lean out by a tenth.
  for (let nth = 0; nth < points; nth++) {
    const angle = (nth / points) * Math.PI * 2;
    const [x, z] = [Math.sin(angle) * radius, Math.cos(angle) * radius];
    cone(shape, [x, 49, z], [x * 1.1, 52.4, z * 1.1], 1.5, 0.6, '#ffcf3f', { seg: 5, capRings: 1 });
  }
});

/** What he holds in his right hand: the origin is his fist, as it hangs down. */
const held = (draw: (shape: Shape) => void): Wear =>
  on(BONE.handR, (shape) => {
    // A drawing counts from the fist, while the bone still carries it along with the hand.
    const [x, y, z] = JOINT.handR;
    shape.at([x - 0.3, y - 2.4, z + 1.6], [0, 0, 0], 1, draw);
  });

/** It reaches from the floor to above his shoulder. */
export const broom: Wear = held((shape) => {
  // The stick ends at -6, inside the brush, which reaches up to -2.8.
  cone(shape, [0, -6, 0], [0, 20, 0], 0.75, 0.75, '#d9a066', { seg: 7, capRings: 1 });
  loft(
    shape,
    [
      [-10.6, 0.1, 0.1, { c: '#ffcf3f' }],
      [-10.6, 6.2, 2.2],
      [-10, 6.6, 2.6],
      [-5, 4.4, 2, { c: '#ff6a5a' }],
      [-2.8, 2, 1.6],
    ],
    { seg: 10 },
  );
});

/** It says that one may drive on. */
export const paddle: Wear = held((shape) => {
  cone(shape, [0, 3, 0], [0, -8, 0], 0.8, 0.8, '#fff3d0', { seg: 6, capRings: 1 });
  // The disc is turned upright. With its middle at -13 and a radius of 5.6 it begins at -7.4, so
  // the stick, which ends at -8, reaches into it. The second half is the first one turned round,
  // so both faces look the same.
  shape.at([0, -13, 0], [90, 0, 0], 1, () => {
    for (const side of SIDES)
      shape.at([0, 0, 0], [0, 0, side > 0 ? 0 : 180], 1, () =>
        slab(shape, circle(5.6, 16), [
          [0, 0, '#37b24d'],
          [0.5, 0.9, '#4fd06a'],
          [1.2, 0.9, WHITE],
          [1.6, 1, '#4fd06a'],
        ]),
      );
  });
});
