import { around, shell } from '../../../../tools/art/figure/head/surface.ts';
import type { Wear } from '../../../../tools/art/figure/Look.ts';
import { BONE } from '../../../../tools/art/figure/rig.ts';
import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, cone, loft, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE, pale, WHITE } from '../inks.ts';

/** A round tin helmet with a badge. Rocket soldiers have a spike on theirs. */
export const helmet =
  (ink: Ink, badge: Ink, spike = false): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    const edge = around([
      [0, 66],
      [90, 84],
      [180, 96],
    ]);
    const thick = (_: number, down: number) => 2.6 + 1.6 * Math.cos(down * 1.5);
    const lit = (_: number, down: number) => mix(pale(ink, 0.2), shade(ink, 0.92), down);
    shell(shape, [0, 1, -0.16], edge, thick, lit, { seg: 26, rings: 6 });
    shape.at([0, 40.6, -1.1], [-10, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [12.6, 12.4], [1.5, 0.9], shade(ink, 0.78), { n: 24, seg: 6 });
      shape.at([0, 5.2, 10.6], [62, 0, 0], 1, () =>
        slab(shape, circle(2.7, 12), [
          [0, -1, badge],
          [0, 0.5, badge],
          [0.4, 0.8, pale(badge, 0.25)],
        ]),
      );
    });
    if (spike) cone(shape, [0, 49.5, -2], [0, 55, -2], 2.1, 0.6, badge, { capRings: 2 });
  };

/** How a weapon is held: its place before the chest, and how far it is turned down and aside. */
export interface Grip {
  at: Point;
  turned: Point;
}

/** Weapons hang on the chest; arms are posed so that hands are where their grips are. */
const held =
  (draw: (shape: Shape) => void) =>
  ({ at: [x, y, z], turned }: Grip): Wear =>
  (shape) => {
    shape.skin = BONE.chest;
    shape.at([x, 21 + y, z], turned, 1, draw);
  };

/** A pop-gun with a wooden stock. */
export const popGun = held((shape) => {
  box(shape, [0, -0.6, -4.5], [2.2, 3.6, 8], 0.9, '#c98d4b', { steps: 1 });
  box(shape, [0, 0.4, 2.5], [2.4, 2.8, 7.5], 0.8, FOE.dark, { steps: 1 });
  shape.at([0, 0.6, 5.5], [90, 0, 0], 1, () =>
    loft(
      shape,
      [
        [0, 0.9, 0.9, { c: FOE.steel }],
        [8.5, 0.9, 0.9, { c: FOE.trim }],
        [8.6, 1.5, 1.5],
        [11, 1.7, 1.7],
        [11, 1, 1, { c: FOE.dark }],
        [10, 0.01, 0.01],
      ],
      { seg: 14 },
    ),
  );
  box(shape, [0, -2.2, 3], [1.4, 3.2, 2], 0, FOE.trim, { steps: 0 });
});

/** A tube on the shoulder with a firework rocket in it. */
export const rocketTube = held((shape) => {
  shape.at([0, 1, -9], [90, 0, 0], 1, () =>
    loft(
      shape,
      [
        [-1, 2.7, 2.7, { c: FOE.trim }],
        [0.5, 2.3, 2.3, { c: FOE.deep }],
        [17, 2.2, 2.2, { c: FOE.trim }],
        [17.4, 2.8, 2.8],
        [19, 2.8, 2.8, { c: CREAM }],
        [19.2, 2.2, 2.2],
        [21, 2.4, 2.4, { c: '#ff4f5a' }],
        [23, 2.2, 2.2],
        [26, 0.6, 0.6],
      ],
      { seg: 16, cap1: 0.4 },
    ),
  );
  box(shape, [0, -2.4, 2], [1.4, 4, 1.8], 0, FOE.dark, { steps: 0 });
});

/** A jet pack made of two drink bottles. */
export const bottles: Wear = (shape) => {
  const glass = '#8fe0ff';
  shape.skin = BONE.chest;
  for (const side of [1, -1])
    shape.at([side * 3.6, 0, -7.6], [0, 0, 0], 1, () =>
      loft(
        shape,
        [
          [12.5, 1.2, 1.2, { c: FOE.dark }],
          [13.6, 2.2, 2.2, { c: FOE.trim }],
          [15, 2, 2, { c: glass }],
          [16, 3, 3],
          [21, 3.1, 3.1, { c: WHITE }],
          [23.2, 3.1, 3.1, { c: glass }],
          [26, 2.6, 2.6],
          [28, 1.2, 1.2, { c: FOE.trim }],
          [29.6, 1.2, 1.2],
        ],
        { seg: 16, cap1: 0.3 },
      ),
    );
  box(shape, [0, 20, -5.6], [8, 7, 2], 0.8, FOE.dark, { steps: 1 });
};
