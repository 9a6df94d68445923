/*
 * Draws a wall of toy blocks and describes the same wall as plain boxes for whatever has to be
 * stopped by it. `drawCover` places blocks, a column and a roof by hand, and each block looks up
 * its painted mark by name and puts it on both faces. The boxes are not computed from the drawing,
 * so the two must be changed together.
 */
import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import {
  circle,
  type Outline,
  rounded,
  roundedRectangle,
  star,
} from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, loft, slab } from '../../../../tools/art/shape/solids.ts';
import { pale } from '../inks.ts';

// Painted wooden blocks, of which the player builds himself a cover.

const PAINT = { red: '#ff6a5a', yellow: '#ffcf3f', blue: '#4fb6f5', cream: '#fff0cf', green: '#7ed36a' };
/**
 * Shared by the drawn blocks and the boxes that stop things, so both keep the same depth.
 */
const DEEP = 0.95;

const sized = (outline: Outline, by: number): Outline => outline.map(([x, y]) => [x * by, y * by]);

export const heart = (size: number): Outline =>
  Array.from({ length: 18 }, (_, at) => {
    const angle = (at / 18) * Math.PI * 2;
    // At angle 0 this gives 13 - 5 - 2 - 1 = 5, the notch; half a turn on it gives -13 - 5 + 2 - 1
    // = -17, the tip. A negative size turns the heart over.
    const up = 13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
    return [size * 16 * Math.sin(angle) ** 3, size * up];
  });

function moon(): Outline {
  const arc = (from: number, long: number, radius: number, aside: number) =>
    Array.from({ length: 13 }, (_, at): [number, number] => {
      const angle = from + (at / 12) * long;
      return [aside + radius * Math.cos(angle), radius * Math.sin(angle)];
    });
  // The inner arc is reversed so that the points run out along one edge and back along the other.
  // Without that the outline would cross itself.
  return [...arc(0.9, 4.5, 0.28, 0), ...arc(1.1, 4.1, 0.21, 0.09).reverse()];
}

/**
 * The keys are also the names that a block may give as its mark.
 */
const MARKS = {
  dot: () => circle(0.24, 14),
  ring: () => circle(0.27, 16),
  star: () => sized(star(), 0.3),
  heart: () => heart(0.017),
  square: () => roundedRectangle(0.42, 0.42, 0.07, 2),
  moon,
};
const MARK = '#fff6e2';

interface Block {
  at: Point;
  wide: number;
  high: number;
  ink: Ink;
  mark: keyof typeof MARKS;
  turned?: number;
}

export function drawBlock(shape: Shape, { at, wide, high, ink, mark, turned = 0 }: Block): void {
  // Maps y from -1..1 to 0..1, so the ink darkens towards the bottom; above 0.98 the paler top
  // colour takes over.
  const lit = (_x: number, y: number) =>
    y > 0.98 ? pale(ink, 0.14) : mix(shade(ink, 0.84), ink, y * 0.5 + 0.5);
  shape.at(at, [0, turned, 0], 1, () => {
    box(shape, [0, high / 2, 0], [wide, high, DEEP], 0.1, lit);
    // The smaller side decides, so a mark fits a long block too: 1.9 by 0.8 gives 0.8 * 1.25 = 1,
    // and a dot keeps its radius of 0.24.
    const size = Math.min(wide, high) * 1.25;
    // The quarter turn makes the mark face outwards. On the +z face it would also stand on its
    // head, hence the extra half turn there.
    for (const side of [1, -1])
      shape.at([0, high / 2, (side * DEEP) / 2], [side * 90, 0, 0], 1, () =>
        shape.at([0, 0, 0], [0, side > 0 ? 180 : 0, 0], [size, 1, size], () =>
          slab(shape, MARKS[mark](), [
            [0, -0.01, shade(MARK, 0.9)],
            [0.01, 0.02, MARK],
          ]),
        ),
      );
  });
}

function drawColumn(shape: Shape, at: Point, radius: number, high: number, ink: Ink): void {
  shape.at(at, [0, 0, 0], 1, () =>
    loft(
      shape,
      [
        [0, radius * 0.92, radius * 0.92, { c: shade(ink, 0.84) }],
        [0.06, radius, radius, { c: ink }],
        [high - 0.06, radius, radius, { c: pale(ink, 0.14) }],
        [high, radius * 0.92, radius * 0.92],
        [high + 0.001, 0.01, 0.01],
      ],
      { seg: 16 },
    ),
  );
}

/** A block like a roof. */
function drawWedge(shape: Shape, at: Point, [wide, high, deep]: Point, ink: Ink): void {
  const outline = rounded(
    [
      [-wide / 2, 0],
      [wide / 2, 0],
      [0, -high],
    ],
    0.1,
    2,
  );
  // The quarter turn lifts the outline's negative second coordinate upwards, which is why the peak
  // is at -high. The shift by half the depth centres the roof on `at`.
  shape.at(at, [90, 0, 0], 1, () =>
    shape.at([0, -deep / 2, 0], [0, 0, 0], 1, () => {
      slab(shape, outline, [
        [0.08, 0, shade(ink, 0.9)],
        [0, 0.08, ink],
        [0, deep - 0.08, ink],
        [0.08, deep, pale(ink, 0.14)],
      ]);
      // Mirrored, this slab faces the other way and covers the end from which the first one
      // starts.
      shape.at([0, 0, 0], [0, 0, 0], [1, -1, 1], () =>
        slab(shape, outline, [
          [0.08, 0, shade(ink, 0.9)],
          [0.09, 0, shade(ink, 0.9)],
        ]),
      );
    }),
  );
}

/** The player's cover, the same in all levels: low in the middle to shoot over, high at its sides. */
export function drawCover(shape: Shape): void {
  // Upper pieces start at the summed heights below them: the column at 1.1 + 0.8 = 1.9, the roof
  // at 1.1 + 0.9 = 2. Both stand above the boxes in `COVER_BOXES`, which end at 1.9 and 2.
  const { red, yellow, blue, cream, green } = PAINT;
  drawBlock(shape, { at: [2.3, 0, 0], wide: 1.5, high: 1.1, ink: yellow, mark: 'star', turned: 4 });
  drawBlock(shape, { at: [3.75, 0, 0.1], wide: 1.1, high: 1.1, ink: red, mark: 'heart', turned: -6 });
  drawBlock(shape, { at: [2.9, 1.1, 0], wide: 1.9, high: 0.8, ink: blue, mark: 'dot', turned: -3 });
  drawColumn(shape, [3.7, 1.9, 0], 0.4, 0.8, cream);
  drawBlock(shape, { at: [0.55, 0, 0], wide: 1.7, high: 0.72, ink: cream, mark: 'ring', turned: 2 });
  drawBlock(shape, { at: [-1.2, 0, 0.06], wide: 1.6, high: 0.72, ink: blue, mark: 'moon', turned: -3 });
  drawBlock(shape, { at: [-3.55, 0, 0], wide: 1.6, high: 1.1, ink: red, mark: 'square', turned: 3 });
  drawBlock(shape, { at: [-3.6, 1.1, 0], wide: 1, high: 0.9, ink: yellow, mark: 'heart', turned: 12 });
  drawWedge(shape, [-3.6, 2, 0], [1.2, 0.8, 0.9], green);
}

/** What of the cover stops things: boxes by their middles and sizes. */
export const COVER_BOXES: [at: Point, size: Point][] = [
  [
    [3.05, 0.95, 0],
    [2.9, 1.9, DEEP],
  ],
  [
    [-0.3, 0.36, 0],
    [3.3, 0.72, DEEP],
  ],
  [
    [-3.55, 1, 0],
    [1.6, 2, DEEP],
  ],
];
