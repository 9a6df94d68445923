import type { Outline } from '../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../tools/art/shape/Shape.ts';
import { type Edge, slab } from '../../../tools/art/shape/solids.ts';

/** A slab with an underside, for what may turn over in the air. */
export function solidSlab(
  shape: Shape,
  outline: Outline | ((inset: number) => Outline),
  edges: Edge[],
): void {
  slab(shape, outline, edges);
  const [inset, y, ink] = edges[0]!;
  shape.at([0, 0, 0], [0, 0, 0], [1, -1, 1], () =>
    slab(shape, outline, [
      [inset, -y, ink],
      [inset + 0.01, -y, ink],
    ]),
  );
}
