import { mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, cone, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { lit, WOOD } from '../colors.ts';
import { drawBoard } from './wood.ts';

// Loose timber: what villains stand on and hide behind. All of it can be hooked away.

/** Sizes are width, height and depth. */
export const TIMBER = {
  /** An upright board, as in a fence. */
  fence: [0.52, 1.9, 0.12],
  /** A short plank. */
  short: [1.7, 0.12, 0.42],
  /** Planks that lie across two trestles. */
  long: [2.5, 0.12, 0.42],
  trestle: [0.5, 1.9, 1.2],
} as const;

export function drawFence(shape: Shape): void {
  const [width, height, deep] = TIMBER.fence;
  const picket: Outline = [
    [-width / 2, 0],
    [width / 2, 0],
    [width / 2, height - 0.2],
    [0, height],
    [-width / 2, height - 0.2],
  ];
  const pale = (_x: number, _y: number, z: number) =>
    mix(shade(WOOD[0], 0.78), WOOD[2], smooth(0, height, z));
  shape.at([0, 0, deep / 2], [-90, 0, 0], 1, () => {
    slab(
      shape,
      rounded(
        picket.map(([x, z]) => [x, z]),
        0.05,
        2,
      ),
      [
        [0, 0, pale],
        [0, deep - 0.02, pale],
        [0.025, deep, pale],
      ],
    );
  });
  for (const y of [0.4, 1.35])
    box(shape, [0, y, -deep / 2], [width, 0.13, 0.05], 0.02, WOOD[1], { steps: 1 });
}

export const drawShortPlank = (shape: Shape): void => {
  const [width, thick, deep] = TIMBER.short;
  drawBoard(shape, { width, thick, deep, ink: WOOD[2] });
};

/** The two kinds lie side by side, so that their colours change. */
export const drawLongPlank =
  (nth: 0 | 1) =>
  (shape: Shape): void => {
    const [width, thick, deep] = TIMBER.long;
    drawBoard(shape, { width, thick, deep, ink: WOOD[nth] });
  };

/** A trestle that carries one end of a platform. Pull it away, and everything comes down. */
export function drawTrestle(shape: Shape): void {
  const [width, height, deep] = TIMBER.trestle;
  const [x, z] = [width / 2 - 0.08, deep / 2 - 0.1];
  for (const end of [1, -1]) {
    for (const side of [1, -1]) {
      cone(shape, [side * x, 0.07, end * z], [side * 0.1, height - 0.1, end * z], 0.08, 0.07, WOOD[1], {
        seg: 8,
        capRings: 2,
      });
      ring(shape, [side * (x - 0.02), 0.2, end * z], 0.08, 0.035, '#ff8fc0', { n: 10, seg: 4 });
    }
    box(shape, [0, height * 0.4, end * z], [width * 0.8, 0.1, 0.08], 0.02, WOOD[2], { steps: 1 });
  }
  box(shape, [0, height - 0.08, 0], [0.3, 0.16, deep], 0.04, lit(WOOD[0]), { steps: 1 });
  shape.at([0, height * 0.5, 0], [52, 0, 0], 1, () => {
    box(shape, [0, 0, 0], [0.08, 0.1, deep * 1.15], 0.02, WOOD[2], { steps: 1 });
  });
}
