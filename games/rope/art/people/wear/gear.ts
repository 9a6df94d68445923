/*
 * Puts clothes and gear on a figure by drawing into the shape it is handed. What depends on a
 * colour takes it first and gives back the drawing function; the others have fixed colours.
 * Whistle, sack, belt and cap set shape.skin before their solids, so that these hang on the right
 * bone.
 */
import { badge, trunkAt } from '../../../../../tools/art/figure/body/trunk.ts';
import type { Wear } from '../../../../../tools/art/figure/Look.ts';
import { BONE } from '../../../../../tools/art/figure/rig.ts';
import { drawPeak } from '../../../../../tools/art/figure/wear/hats.ts';
import { type Ink, mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { type Outline, star } from '../../../../../tools/art/shape/outlines.ts';
import { ball, loft, ring, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { CREAM, WHITE } from '../../colors.ts';

/**
 * Outlines for badge are drawn between -1 and 1 and get their size there; this one points down.
 */
const SHIRT_FRONT: Outline = [
  [0, -1],
  [1, 1],
  [-1, 1],
];
const TIE: Outline = [
  [-0.3, 0.72],
  [-0.95, -0.62],
  [0, -1],
  [0.95, -0.62],
  [0.3, 0.72],
  [0.55, 1],
  [-0.55, 1],
];

/** A tie on a white triangle of shirt. */
export const tie =
  (ink: Ink): Wear =>
  (shape) => {
    // The shirt stands off by 0.32 and the tie by 0.62, so the tie lies in front.
    badge(shape, 0, 22.2, [2.4, 3.2], WHITE, { outline: SHIRT_FRONT, off: 0.32 });
    badge(shape, 0, 20.4, [1.15, 4.6], ink, { outline: TIE, off: 0.62 });
  };

/** A star with four points on the belly of somebody strong. */
export const strongStar =
  (ink: Ink): Wear =>
  (shape) =>
    badge(shape, 0, 19.4, [3, 3], ink, { outline: star(4, 0.4), off: 1.7 });

/** An officer's star on his chest. */
export const star5 =
  (ink: Ink): Wear =>
  (shape) =>
    badge(shape, -34, 21.4, [1.9, 1.9], ink, { outline: star(), off: 0.36 });

export const whistle: Wear = (shape) => {
  shape.skin = BONE.chest;
  for (const side of [1, -1])
    tube(
      shape,
      [
        [side * 3.4, 26.2, 1.6],
        [side * 2.2, 23, 5.4],
        [0, 19.6, 6.2],
      ],
      0.32,
      CREAM,
      { seg: 5, n: 6 },
    );
  // Both cords end at [0, 19.6, 6.2], which is inside this ball, so their ends are hidden.
  ball(shape, [0, 18.8, 6.6], [1.5, 1.3, 1], '#ffd23f', { seg: 10, rings: 7 });
};

/** The loot over his shoulder. */
export const sack: Wear = (shape) => {
  const cloth = (_: number, y: number) => mix('#a9763f', '#e0b271', smooth(-1, 0.6, y));
  shape.skin = BONE.chest;
  ball(shape, [2.2, 18.4, -10.4], [7.4, 7.8, 6], cloth, { seg: 14, rings: 10 });
  // From here on, coordinates count from the neck of the sack and tilt with it. The ring of radius
  // 1.7 sits at height 0, where the cloth is narrowest with 1.4.
  shape.at([4.2, 26.2, -7.6], [-24, 0, -24], 1, () => {
    ring(shape, [0, 0, 0], 1.7, [0.7, 0.6], '#ff4f7e', { n: 12, seg: 5 });
    loft(
      shape,
      [
        [-1.2, 2.6, 2.6, { c: '#d7a564' }],
        [0, 1.4, 1.4],
        [2.6, 3, 2.8],
      ],
      { seg: 10, cap1: 0.2 },
    );
  });
};

export const belt =
  (ink: Ink, buckle: Ink): Wear =>
  (shape) => {
    // The belt takes its radii from the trunk at one height and uses them for all its sections.
    const [rx, rz] = trunkAt(14.4);
    shape.skin = BONE.hips;
    // The radius grows by 0.55 within a height of 0.1 at both rims, which gives the belt hard
    // edges.
    loft(
      shape,
      [
        [13.6, rx + 0.2, rz + 0.2, { c: ink }],
        [13.7, rx + 0.75, rz + 0.75],
        [15.4, rx + 0.75, rz + 0.75],
        [15.5, rx + 0.2, rz + 0.2],
      ],
      { seg: 18, n: 2.3 },
    );
    // 1.1 is more than the belt's 0.75, so the buckle is not buried in it.
    badge(shape, 0, 14.5, [1.5, 1.2], buckle, { seg: 10, off: 1.1 });
  };

/** A flat cap with a star, as officers wear it. */
export const officersCap: Wear = (shape) => {
  shape.skin = BONE.head;
  shape.at([0, 41.8, -0.6], [-8, 0, 0], 1, () => {
    loft(
      shape,
      [
        [-0.6, 10.4, 10, { c: '#223a7a' }],
        [2, 10.5, 10.1, { c: '#2f5fb8' }],
        [4, 12.8, 12.2],
        [5.6, 13, 12.4],
        [7.4, 10, 9.4],
        [8, 4, 4],
      ],
      { seg: 26, cap1: 0.2 },
    );
    // A slab lies flat, so 80 degrees about x stand the star up at the front of the cap. It is
    // nested in the cap's own placement and tilts along with it.
    shape.at([0, 2.4, 10.6], [80, 0, 0], 1, () => {
      slab(
        shape,
        star().map(([x, y]) => [x * 2.5, y * 2.5]),
        [
          [0, -0.2, '#ffd23f'],
          [0.15, 0.6, '#ffe27a'],
        ],
      );
    });
  });
  // The peak is drawn outside the tilted placement, but still with the head as skin.
  drawPeak(shape, '#223a7a');
};
