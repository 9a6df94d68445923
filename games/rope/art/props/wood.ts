import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring } from '../../../../tools/art/shape/solids.ts';
import { CREAM, lit, WOOD } from '../colors.ts';

const RAIL = 0.13;

/** A crate with a frame and a slat across each side; one unit wide. */
export function drawCrate(shape: Shape): void {
  box(shape, [0, 0.5, 0], [0.9, 0.9, 0.9], 0, lit(WOOD[1]), { steps: 0 });
  for (const side of [0, 90, 180, 270])
    shape.at([0, 0.5, 0], [0, side, 0], 1, () => {
      const edge = 0.5 - RAIL / 2;
      for (const end of [1, -1])
        box(shape, [0, end * edge, 0.45], [1, RAIL, RAIL], 0.03, lit(WOOD[0]), { steps: 1, without: [4] });
      // Each corner has one post, which two sides share.
      box(shape, [edge, 0, 0.45], [RAIL, 0.78, RAIL], 0.03, WOOD[0], { steps: 1, without: [2, 3] });
      shape.at([0, 0, 0.46], [0, 0, 43], 1, () => {
        box(shape, [0, 0, 0], [1.02, 0.12, 0.07], 0.02, WOOD[2], { steps: 1, without: [4] });
      });
      for (const gap of [-0.2, 0.06, 0.28])
        box(shape, [0, gap, 0.451], [0.78, 0.02, 0.01], 0, shade(WOOD[1], 0.7), {
          steps: 0,
          without: [0, 1, 2, 3, 4],
        });
    });
}

export interface BoardSize {
  width: number;
  thick?: number;
  deep?: number;
  ink?: Ink;
}

/** A loose board with a nail at each end; it lies on y = 0. */
export function drawBoard(shape: Shape, { width, thick = 0.1, deep = 0.34, ink = WOOD[0] }: BoardSize): void {
  box(shape, [0, thick / 2, 0], [width, thick, deep], 0.03, lit(ink, { dark: 0.8 }), { steps: 1 });
  for (const end of [1, -1])
    ball(shape, [end * (width / 2 - 0.14), thick, 0], [0.035, 0.02, 0.035], '#8d6a9a', { seg: 6, rings: 4 });
}

/** The two posts and the beam from which a trap hangs. */
export function drawTrapFrame(shape: Shape, width: number, height: number): void {
  for (const side of [1, -1]) {
    const x = (side * width) / 2;
    cone(shape, [x, 0, 0.1], [x, height + 1, 0.1], 0.1, 0.09, WOOD[1], { seg: 9, capRings: 2 });
    ring(shape, [x, height + 0.05, 0.1], 0.11, [0.04, 0.07], '#7a6ad0', { n: 14, seg: 6 });
  }
  box(shape, [0, height + 0.92, 0.1], [width + 0.5, 0.16, 0.2], 0.05, lit(WOOD[0]), { steps: 1 });
}

/** The trap's board seen from its hinge, with the yellow ring that wants a hook. */
export function drawTrapBoard(shape: Shape, width: number): void {
  const middle = 0.12 - width / 2;
  shape.at([middle, 0, 0], [0, 0, 0], 1, () => {
    drawBoard(shape, { width: width - 0.2, thick: 0.12, deep: 0.62, ink: WOOD[2] });
  });
  shape.at([middle, -0.14, -0.36], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 0.15, 0.045, '#ffc22e', { n: 18, seg: 7 });
  });
  const rope = 0.42 - width;
  cone(shape, [rope, 0.1, 0], [rope, 0.86, 0.05], 0.028, 0.028, CREAM, { seg: 6, capRings: 1 });
}
