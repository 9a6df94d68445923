/*
 * Holds what hats have in common: onHeadBone sets the skin before a drawing runs, and dome and lit
 * vary thickness and colour by how far down the hat a spot lies.
 */
import { type Ink, mix, shade, sunny } from '../../../shape/colors.ts';
import type { Shape } from '../../../shape/Shape.ts';
import { around, shell } from '../../head/surface.ts';
import type { Wear } from '../../Look.ts';
import { BONE } from '../../rig.ts';

export const onHeadBone =
  (draw: (shape: Shape) => void): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    draw(shape);
  };

/** The round part of a hat; it is thicker at its top. */
export function dome(
  shape: Shape,
  lean: number,
  edge: [number, number][],
  [thick, top]: [number, number],
  ink: Parameters<typeof shell>[4],
  more: Parameters<typeof shell>[5] = {},
): void {
  // For the cap's [2, 0.9] this falls from 2.9 at the top to about 2.06 where down is 1.
  const height = (_: number, down: number) => thick + top * Math.cos(down * 1.5);
  shell(shape, [0, 1, lean], around(edge), height, ink, more);
}

export const lit =
  (ink: Ink, dark = 0.9) =>
  (_: number, down: number) =>
    mix(sunny(ink), shade(ink, dark), down);
