import { MeshBasicMaterial } from 'three';
import type { Ink } from '../../../../tools/art/shape/colors.ts';
import type { Outline } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';

/** Things that shine by themselves: signs and flashes. Their colours are on the vertices. */
export const SIGN = new MeshBasicMaterial({ name: 'sign', fog: false });

/**
 * A flat patch that looks to −z, from an outline that can be seen from its middle. Its picture goes from
 * the left to the right, and from the top (0) to the foot (1).
 */
export function drawPatch(
  shape: Shape,
  outline: Outline,
  z: number,
  ink: Ink,
  { top = 1, foot = 0, middle = ink } = {},
): void {
  const height = outline.reduce((sum, [, y]) => sum + y, 0) / outline.length;
  const v = (y: number): [number, number] => [0.5, (top - y) / (top - foot)];
  shape.begin();
  const heart = shape.point(0, height, z, middle, v(height));
  const points = outline.map(([x, y]) => shape.point(x, y, z, ink, v(y)));
  const area = outline.reduce((sum, [x, y], at) => {
    const [nextX, nextY] = outline[(at + 1) % outline.length]!;
    return sum + x * nextY - nextX * y;
  }, 0);
  points.forEach((point, at) => {
    const next = points[(at + 1) % points.length]!;
    if (area < 0) shape.triangle(heart, point, next);
    else shape.triangle(heart, next, point);
  });
  shape.end();
}
