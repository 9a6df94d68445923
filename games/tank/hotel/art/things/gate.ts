import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, loft, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { GOLD, RED, SKY, TOP } from '../inks.ts';
import { HALL } from '../plan/wings.ts';
import { starUp } from './coins.ts';

// The way into the first corridor tells how far the hotel has come. It stands about the origin.

/** Striped posts on both sides. */
function drawPosts(shape: Shape, high: number, stripe: string, knob: string): void {
  const bands = 6;
  for (const side of [1, -1]) {
    shape.at([side * HALL, 0, 0], [0, 0, 0], 1, () =>
      loft(
        shape,
        Array.from({ length: bands + 1 }, (_, band) => [
          (band / bands) * high,
          0.19,
          0.19,
          { c: band % 2 ? TOP : stripe },
        ]),
        { seg: 12 },
      ),
    );
    ball(shape, [side * HALL, high + 0.16, 0], 0.25, knob, { seg: 11, rings: 8 });
  }
}

/** Points from one post to the other, which hang or rise by so much. */
const bow = (high: number, by: number): Point[] =>
  Array.from({ length: 9 }, (_, at): Point => {
    const share = at / 8;
    return [(share * 2 - 1) * HALL, high + by * Math.sin(Math.PI * share), 0];
  });

/** A line with pennants. */
export function drawPennants(shape: Shape): void {
  const high = 1.7;
  drawPosts(shape, high, RED, GOLD);
  const line = bow(high, -0.45);
  tube(shape, line, 0.03, TOP, { seg: 6, n: 16 });
  line.slice(1, -1).forEach((place, nth) => {
    const ink = [RED, GOLD, SKY, '#7ed36a'][nth % 4]!;
    const pennant: [number, number][] = [
      [-0.2, 0],
      [0.2, 0],
      [0, 0.42],
    ];
    shape.at(place, [60, 0, 0], 1, () =>
      slab(shape, pennant, [
        [0, 0, ink],
        [0, 0.03, ink],
      ]),
    );
  });
}

/** A golden arch with a star. */
export function drawArch(shape: Shape): void {
  const high = 1.9;
  drawPosts(shape, high, GOLD, RED);
  tube(shape, bow(high + 0.1, 0.5), 0.12, GOLD, { seg: 7, n: 16 });
  shape.at([0, high + 0.66, 0.1], [60, 0, 0], 1, () =>
    slab(shape, starUp(0.52), [
      [0, -0.1, '#e0a01e'],
      [0, 0.06, GOLD],
      [0.06, 0.12, '#ffe27a'],
    ]),
  );
}
