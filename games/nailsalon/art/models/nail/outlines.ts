/*
 * Builds the closed outline of a nail, in nail widths, for each nail shape. The shared root runs
 * into a free edge picked by shape, and two last points lead down the left side to the start. That
 * rough line is then walked at equal steps, so every shape gives the same number of points however
 * many its own arcs have.
 */
import type { Outline } from '../../../../../tools/art/shape/outlines.ts';
import { NAIL_SHAPES, namesOf } from '../../../tables/choices.ts';
import { LENGTH } from './plate.ts';

export type NailShape = keyof typeof NAIL_SHAPES;
export const SHAPES = namesOf(NAIL_SHAPES);

/** An arc between two angles, in degrees. */
function arc([x, y]: [number, number], radius: number, from: number, to: number, steps: number): Outline {
  return Array.from({ length: steps + 1 }, (_, step) => {
    const angle = ((from + ((to - from) * step) / steps) * Math.PI) / 180;
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });
}
/**
 * Mirroring alone would turn the direction round; reversing the order keeps the line running from
 * right to left.
 */
const mirrored = (line: Outline): Outline => line.map(([x, y]): [number, number] => [-x, y]).reverse();

/** The free edges, from the right side to the left. */
const TIPS: Record<NailShape, () => Outline> = {
  fang() {
    // The corner begins at 0.37 + 0.11 = 0.48, in line with the side.
    const corner = arc([0.37, LENGTH - 0.13], 0.11, 0, 75, 4);
    return [...corner, ...mirrored(corner)];
  },
  yuan: () =>
    arc([0, 0], 1, 0, 180, 12).map(([x, y]): [number, number] => [0.482 * x, 1.62 + (LENGTH - 1.62) * y]),
  jian() {
    const side = Array.from({ length: 9 }, (_, step): [number, number] => {
      const share = step / 8;
      // Narrows from 0.48 to 0.48 * 0.17, about 0.08, which is the radius of the round tip that
      // follows.
      return [0.48 * (1 - share ** 1.6 * 0.83), 1.2 + share * (LENGTH - 1.27)];
    });
    return [...side, ...arc([0, LENGTH - 0.08], 0.08, 20, 160, 4), ...mirrored(side)];
  },
  xieL: () => mirrored(slanted()),
  xieR: slanted,
};

function slanted(): Outline {
  return [...arc([0.32, LENGTH - 0.16], 0.16, -8, 132, 4), ...arc([-0.34, LENGTH - 0.86], 0.14, 132, 180, 3)];
}

/** The root with both sides, from the left through the middle to the right. */
const ROOT: Outline = [
  ...arc([0, 0], 1, 180, 360, 12).map(([x, y]): [number, number] => [0.5 * x, 0.4 + 0.4 * y]),
  [0.485, 0.75],
  [0.48, 1.1],
];

/** A nail's outline as so many points at even distances; it begins on the left of the root. */
export function nailOutline(shape: NailShape, points = 96): Outline {
  return evenly([...ROOT, ...TIPS[shape](), [-0.48, 1.1], [-0.485, 0.75]], points);
}

function evenly(line: Outline, points: number): Outline {
  const closed = [...line, line[0]!];
  const far = [0];
  for (let at = 1; at < closed.length; at++) {
    const [[x, y], [px, py]] = [closed[at]!, closed[at - 1]!];
    far.push(far[at - 1]! + Math.hypot(x - px, y - py));
  }
  let at = 0;
  return Array.from({ length: points }, (_, nth) => {
    // The share stays below 1, so the first point isn't repeated at the end.
    const way = (nth / points) * far.at(-1)!;
    // `way` only grows, so the search goes on from the last stretch.
    while (far[at + 1]! < way) at++;
    // A stretch without length would divide by zero; 1 stands in.
    const share = (way - far[at]!) / (far[at + 1]! - far[at]! || 1);
    const [[x, y], [nextX, nextY]] = [closed[at]!, closed[at + 1]!];
    return [x + (nextX - x) * share, y + (nextY - y) * share];
  });
}
