/*
 * Draws two striped discs on sticks in one mound of sugar. The toy draws the mound and hands each
 * lollipop its measures; the first colour goes to the larger one.
 */
import { mix, smooth } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { roundOutline, swirl } from '../../toys/swirl.ts';
import { SUGAR } from './colors.ts';

interface Lollipop {
  color: string;
  radius: number;
  /**
   * Height of the disc's middle, where the stick ends; the larger one's top is at 7 + 2.1 = 9.1.
   */
  high: number;
  x: number;
  z: number;
}

/** Two lollipops that stick in a hill of sugar. */
export function drawLollipops(shape: ToyShape, place: ToyPlace, colors: [string, string]): void {
  shape.toy('stands', { ...place, wide: 3.6 }, () => {
    ball(shape, [0, -0.2, 0], [4.2, 1.5, 3.4], (_x, up) => mix('#d9c8ff', SUGAR, smooth(-0.1, 0.6, up)), {
      seg: 18,
      rings: 8,
    });
    // The middles are about 3.76 apart and the radii add up to 3.6, so the discs just miss each
    // other.
    drawLollipop(shape, { color: colors[0], radius: 2.1, high: 7, x: -0.9, z: 0.6 });
    drawLollipop(shape, { color: colors[1], radius: 1.5, high: 4.6, x: 2, z: -0.5 });
  });
}

function drawLollipop(shape: ToyShape, { color, radius, high, x, z }: Lollipop): void {
  // Starts inside the mound, so its lower end is hidden.
  cone(shape, [x, 0.6, z], [x, high, z], 0.2, 0.18, SUGAR, { seg: 7, capRings: 1 });
  // Lies on its side: its stripes run out from the middle.
  shape.at([x, high, z], [90, 0, 0], 1, () =>
    swirl(shape, roundOutline(radius, 0.95, 10), { inks: [color, SUGAR], stripes: 12, turns: 0.5 }),
  );
}
