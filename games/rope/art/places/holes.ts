import type { Ink } from '../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ring, slab } from '../../../../tools/art/shape/solids.ts';
import { WALKER } from '../../play/rules.ts';

const AHEAD = WALKER.leapsOut;
/** How far the outer ones lie from the middle of the road. */
const ASIDE = 1.8;
const BESIDE = Math.sqrt(AHEAD ** 2 - ASIDE ** 2);

/** Holes in the road, out of which villains leap: x and z. */
export const HOLES = { left: [ASIDE, BESIDE], middle: [0, AHEAD], right: [-ASIDE, BESIDE] } as const;

interface HolePlan {
  depth: Ink;
  rim: Ink;
  /** How wide and how high the rim is. */
  thick: [number, number];
  /** A lid lies behind it. */
  lid?: Ink;
}

export function drawHoles(shape: Shape, { depth, rim, thick, lid }: HolePlan): void {
  for (const [x, z] of Object.values(HOLES)) {
    shape.at([x, 0.02, z], [0, 0, 0], 1, () => {
      slab(shape, circle(0.58, 18), [[0, 0, depth]]);
      ring(shape, [0, 0, 0], 0.6, thick, rim, { n: 18, seg: 5 });
    });
    if (lid)
      shape.at([x, 0, z + 1.1], [-7, 0, 0], 1, () => {
        slab(shape, circle(0.56, 18), [
          [0, 0.05, rim],
          [0, 0.14, lid],
          [0.08, 0.16, lid],
        ]);
      });
  }
}
