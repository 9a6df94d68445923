import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded, star } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../tools/art/shape/solids.ts';
import { drawPatch } from './flat.ts';

/** A small fat star of radius 1 that can be seen from both sides. */
export function drawStar(shape: Shape, ink: Ink = '#ffd23f'): void {
  for (const side of [90, -90])
    shape.at([0, 0, 0], [side, 0, 0], 1, () => {
      const outline = star(5, 0.55).map(([x, y]): [number, number] => [x, side > 0 ? y : -y]);
      slab(shape, rounded(outline, 0.16, 2), [
        [0, 0, shade(ink, 0.86)],
        [0.02, 0.14, ink],
        [0.12, 0.26, mix(ink, '#ffffff', 0.35)],
      ]);
    });
}

/** A flat jagged star that looks to −z, of one colour within the other. Its rays are not alike. */
export function drawFlash(shape: Shape, rays: number, inner: number, inks: Ink[], seed = 0): void {
  inks.forEach((ink, nth) => {
    const size = 1 - nth * 0.2;
    const outline = star(rays, inner).map(([x, y], at): [number, number] => {
      const long = at % 2 ? size : size * (0.84 + 0.3 * Math.abs(Math.sin(at * 1.7 + seed)));
      return [x * long, y * long];
    }) satisfies Outline;
    drawPatch(shape, outline, -nth * 0.02, ink);
  });
}
