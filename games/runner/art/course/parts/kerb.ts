/*
 * Lays a row of blocks in two alternating colours along z. A block is one profile repeated at four
 * places along its length and joined into a skin, and the two outer ends of the row are closed
 * with caps.
 */
import { shade } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ink } from '../CourseShape.ts';

interface Kerb {
  x: number;
  from: number;
  to: number;
  y: number;
}

const BLOCK = 0.66;
const HALF = 0.11;
const HIGH = 0.15;
const ROUND = 0.05;
/** Blocks get thinner at their ends, so that a groove shows between the colours. */
const GROOVE = 0.78;

const STRIPES = [
  { body: '#ffffff', foot: shade('#ffffff', 0.8) },
  { body: ink.kerb, foot: ink.kerbFoot },
];

const PROFILE = [
  [-HALF, -0.02],
  [-HALF, HIGH - ROUND],
  [-HALF + ROUND, HIGH],
  [HALF - ROUND, HIGH],
  [HALF, HIGH - ROUND],
  [HALF, -0.02],
] as const;

/** Red and white blocks along an edge. */
export function drawKerb(shape: Shape, { x, from, to, y }: Kerb): void {
  // A length of 10 gives 15.15, so 15 blocks of 0.667 that fill it exactly. The length must be
  // over 0.1, or the rings of a single block would cross.
  const count = Math.max(1, Math.round((to - from) / BLOCK));
  const each = (to - from) / count;
  for (let nth = 0; nth < count; nth++) {
    const { body, foot } = STRIPES[nth % 2]!;
    const [begin, end] = [from + nth * each, from + (nth + 1) * each];
    shape.begin();
    const rings = (
      [
        [begin + 0.004, GROOVE],
        [begin + 0.05, 1],
        [end - 0.05, 1],
        [end - 0.004, GROOVE],
      ] as const
    ).map(([z, thick]) =>
      PROFILE.map(([side, high], at) => {
        // The first and last points of the profile are its lower edges, which get the darker
        // colour.
        const isFoot = at === 0 || at === PROFILE.length - 1;
        return shape.point(x + side * thick, y + high * thick, z, isFoot ? foot : body);
      }),
    );
    shape.join(rings, { open: true, flip: true });
    if (nth === 0) cap(shape, rings[0]!);
    // Reversed, so that this cap faces the other way from the first.
    if (nth === count - 1) cap(shape, [...rings[3]!].reverse());
    shape.end();
  }
}

function cap(shape: Shape, ring: number[]): void {
  // A fan from the first point, which suits a profile without hollows: six points give four
  // triangles.
  for (let at = 1; at < ring.length - 1; at++) shape.triangle(ring[0]!, ring[at]!, ring[at + 1]!);
}
