import type { Ink } from '../colors.ts';
import type { Outline } from '../outlines.ts';
import type { Shape } from '../Shape.ts';

/** A row of a pillow: how large the outline is there, how high it lies, and its colour. */
export type Layer = [size: number, y: number, ink: Ink];

/** A puffy thing from an outline round the origin, seen from above. A last layer of size 0 closes it. */
export function pillow(shape: Shape, outline: Outline, layers: Layer[]): Shape {
  const area = outline.reduce((sum, [x, y], at) => {
    const [nextX, nextY] = outline[(at + 1) % outline.length]!;
    return sum + x * nextY - nextX * y;
  }, 0);
  const points = area < 0 ? [...outline].reverse() : outline;
  shape.begin();
  shape.join(
    layers.map(([size, y, ink]) => points.map(([x, z]) => shape.point(x * size, y, z * size, ink))),
    { flip: true },
  );
  return shape.end();
}
