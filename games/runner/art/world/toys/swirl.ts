import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';

interface Swirl {
  inks: Ink[];
  /** How many stripes run from one end to the other. */
  stripes: number;
  /** How far they turn on the way, in full turns. */
  turns?: number;
  /** Edges across each stripe. */
  seg?: number;
}

/** A round body with stripes that take turns with the colours. `outline` runs from its top to its foot. */
export function swirl(
  shape: Shape,
  outline: [radius: number, y: number][],
  { inks, stripes, turns = 0, seg = 2 }: Swirl,
): void {
  shape.begin();
  for (let stripe = 0; stripe < stripes; stripe++) {
    const rings = outline.map(([radius, y], row) =>
      Array.from({ length: seg + 1 }, (_, at) => {
        const angle = ((stripe + at / seg) / stripes + (turns * row) / (outline.length - 1)) * Math.PI * 2;
        const ink = inks[stripe % inks.length]!;
        return shape.point(radius * Math.cos(angle), y, radius * Math.sin(angle), ink);
      }),
    );
    shape.join(rings, { open: true });
  }
  shape.end();
}

/** The outline of a ball that is so wide and so high. */
export const roundOutline = (radius: number, high: number, rows: number): [number, number][] =>
  Array.from({ length: rows + 1 }, (_, row) => {
    const fall = (row / rows) * Math.PI;
    return [radius * Math.sin(fall), (high / 2) * Math.cos(fall)];
  });
