/*
 * Builds a low block from a rounded body, upright pads with arrows on its front, a kerb along the
 * front's upper edge and a pale lid. The front lies at z 0 and the depth goes on towards positive
 * z.
 */
import { shade } from '../../../../../tools/art/shape/colors.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box, slab } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';
import { arrow } from './marks.ts';

interface Block {
  width: number;
  high: number;
  deep: number;
}

/** A soft block to heave oneself over. Its face stands at the origin. */
export function drawBlock(shape: Shape, { width, high, deep }: Block): void {
  box(shape, [0, high / 2, deep / 2], [width, high, deep], 0.12, (_x, up) =>
    up > 0.5 ? ink.wall : ink.wallFoot,
  );
  // Width 3 gives 3.75, so 4 columns 0.71 apart, with middles from -1.065 to 1.065. A narrow block
  // still gets one.
  const columns = Math.max(1, Math.round(width / 0.8));
  for (let column = 0; column < columns; column++) {
    const each = (width - 0.16) / columns;
    const x = (column - (columns - 1) / 2) * each;
    box(shape, [x, high * 0.44, 0], [each - 0.07, high * 0.72, 0.1], 0.05, ink.wallPad);
    // Outlines lie flat on the ground, so a quarter turn stands the arrow up and its forward end
    // points upwards.
    shape.at([x, high * 0.44, -0.05], [-90, 0, 0], 1, () =>
      slab(shape, rounded(arrow(0.36, Math.min(0.5, high * 0.55)), 0.03, 2), [
        [0, 0, '#ffffff'],
        [0.01, 0.014, '#ffffff'],
      ]),
    );
  }
  box(shape, [0, high - 0.03, 0.06], [width + 0.06, 0.13, 0.24], 0.06, ink.kerb);
  box(
    shape,
    [0, high + 0.005, deep / 2 + 0.1],
    [width - 0.24, 0.03, deep - 0.36],
    0.015,
    shade('#ffffff', 0.96),
    {
      steps: 1,
    },
  );
}
