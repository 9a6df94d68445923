import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { circle, rounded, star } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { slab, tube } from '../../../../tools/art/shape/solids.ts';
import { pale } from '../inks.ts';

// Bits that fall out of every broken toy.

/** Draws the upper half of something flat, and the same below. */
function bothSides(shape: Shape, draw: () => void): void {
  for (const side of [1, -1]) shape.at([0, 0, 0], [0, 0, 0], [1, side, 1], draw);
}

/** A chunky star, one unit from its middle to a tip. It lies flat. */
export const drawToyStar = (shape: Shape, ink: Ink): void =>
  bothSides(shape, () =>
    slab(shape, rounded(star(5, 0.5), 0.12, 1), [
      [0, 0, shade(ink, 0.85)],
      [0, 0.16, ink],
      [0.14, 0.26, pale(ink, 0.45)],
    ]),
  );

export function drawSpring(shape: Shape, ink: Ink = '#cfd6e6'): void {
  const turns = Array.from({ length: 41 }, (_, at): Point => {
    const angle = (at / 40) * Math.PI * 8;
    return [0.2 * Math.cos(angle), at * 0.02 - 0.4, 0.2 * Math.sin(angle)];
  });
  tube(shape, turns, 0.038, ink, { seg: 5, n: 60 });
}

export function drawCog(shape: Shape, ink: Ink = '#ffcf2e'): void {
  const teeth = Array.from({ length: 32 }, (_, at): [number, number] => {
    const angle = (at / 32) * Math.PI * 2;
    const out = at % 4 < 2 ? 0.34 : 0.25;
    return [out * Math.cos(angle), out * Math.sin(angle)];
  });
  bothSides(shape, () => {
    slab(shape, teeth, [
      [0, 0, shade(ink, 0.85)],
      [0, 0.05, ink],
      [0.02, 0.07, pale(ink, 0.2)],
    ]);
    slab(shape, circle(0.09, 10), [
      [0, 0.07, '#5a5078'],
      [0.01, 0.075, '#5a5078'],
    ]);
  });
}
