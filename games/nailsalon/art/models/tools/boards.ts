import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import { insetRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, slab } from '../../../../../tools/art/shape/solids.ts';
import { POLISHES } from '../things/polishes.ts';

// Flat boards with round ends, in centimetres. A picture lies on them from above.

interface Board {
  length: number;
  width: number;
  thick: number;
}
export const FILE: Board = { length: 7.6, width: 1.6, thick: 0.24 };
export const CARD: Board = { length: 6.6, width: 1.7, thick: 0.16 };

/** A board from the origin towards +z. */
export function drawBoard(shape: Shape, { length, width, thick }: Board, edge: Ink = '#ffffff'): void {
  const first = shape.points;
  const line = insetRectangle(width, length, width * 0.49, 8);
  const side: [number, number, Ink][] = [
    [0.04, 0, shade(edge, 0.85)],
    [0, thick * 0.3, shade(edge, 0.92)],
    [0, thick * 0.75, edge],
    [0.05, thick, edge],
  ];
  shape.at([0, 0, length / 2], [0, 0, 0], 1, () => slab(shape, line, side));
  for (let at = first; at < shape.points; at++) {
    shape.uvs[at * 2] = shape.positions[at * 3 + 2]! / length;
    shape.uvs[at * 2 + 1] = 0.5 + shape.positions[at * 3]! / width;
  }
}

/** From the first sample nail to the last. */
const SAMPLES = 5.592;

/** The sample nails on the swatch card, one for each polish. */
export function drawSamples(shape: Shape): void {
  POLISHES.forEach(({ ink }, nth) => {
    shape.at([0.72, 0.2, 0.5 + (nth * SAMPLES) / (POLISHES.length - 1)], [0, -90, 0], 1, () =>
      ball(shape, [0, 0, 0], [0.205, 0.12, 0.42], ink, { seg: 18, rings: 10, p: 2.3 }),
    );
  });
}
