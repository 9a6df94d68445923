/*
 * Draws shells about the origin, so that a caller can place and turn them by their middle. The
 * long ones are lofted upright along y and then tipped over, by `ahead` or by a quarter turn about
 * x, which makes the top of the loft the nose. Inside such a callback y means along the flight;
 * outside it y is up again. The rocket and the bomb share their fins.
 */
import { shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, loft } from '../../../../tools/art/shape/solids.ts';
import { CREAM, DARK, FOE, pale, WHITE, YELLOW } from '../inks.ts';
import { ahead } from '../tanks/parts.ts';

// Ammunition comes out of the toy box. Everything flies along +z.

const CHALK = '#fff6e2';

/** The usual shell of tanks. */
export function drawCrayon(shape: Shape, ink = '#ff5546'): void {
  // The thicker radius is the paper sleeve, which must stand out from the bare crayon. The whole
  // is about 1.08 long, so the shift of -0.5 puts its middle near the origin.
  const [thin, thick] = [0.2, 0.215];
  ahead(shape, [0, 0, -0.5], () =>
    loft(
      shape,
      [
        [-0.05, 0.01, 0.01, { c: shade(ink, 0.85) }],
        [-0.02, 0.16, 0.16],
        [0, thin, thin, { c: ink }],
        [0.12, thin, thin, { c: CHALK }],
        [0.13, thick, thick],
        [0.24, thick, thick, { c: ink }],
        [0.29, thick, thick, { c: CHALK }],
        [0.5, thick, thick, { c: ink }],
        [0.55, thick, thick, { c: CHALK }],
        [0.68, thick, thick, { c: ink }],
        [0.7, 0.19, 0.19],
        [0.98, 0.08, 0.08],
        [1.03, 0.05, 0.05],
      ],
      { seg: 14, cap1: 0.02 },
    ),
  );
}

/** A fat firework rocket: the only red thing on an enemy. */
export function drawRocket(shape: Shape, size = 1): void {
  shape.at([0, 0, 0], [90, 0, 0], size, () => {
    // The first row lies 0.02 further forward than the second, which leaves a small dark hollow in
    // the tail.
    loft(
      shape,
      [
        [-0.66, 0.01, 0.01, { c: FOE.pupil }],
        [-0.68, 0.12, 0.12],
        [-0.6, 0.16, 0.16, { c: FOE.trim }],
        [-0.5, 0.2, 0.2, { c: CREAM }],
        [0.1, 0.22, 0.22, { c: '#ff4f5a' }],
        [0.4, 0.2, 0.2],
        [0.66, 0.1, 0.1],
        [0.78, 0.02, 0.02],
      ],
      { seg: 11 },
    );
    drawFins(shape, -0.46, [0.27, 0.18, 0.3, 0.05], '#ff4f5a');
  });
}

export function drawFins(
  shape: Shape,
  y: number,
  [out, wide, high, thick]: [number, number, number, number],
  ink: string,
): void {
  // The extra 45 degrees set the fins as an X. `out` is the middle of a fin: 0.27 with a width of
  // 0.18 starts at 0.18, inside the rocket's body of 0.2, so no gap shows.
  for (let fin = 0; fin < 4; fin++)
    shape.at([0, y, 0], [0, fin * 90 + 45, 0], 1, () =>
      box(shape, [out, 0, 0], [wide, high, thick], 0.02, ink, { steps: 1 }),
    );
}

/** A glass marble with a swirl. */
export function drawMarble(shape: Shape): void {
  const swirl = (x: number, y: number, z: number) => {
    // Doubling the angle gives two arms, and z twists them. It also hides the jump of atan2 at
    // half a turn, as the sine's angle then jumps by two full turns. At x = 1, y = 0, z = 0 the
    // wave is 0, so white, the narrow band between the two colours.
    const wave = Math.sin(Math.atan2(y, x) * 2 + z * 4);
    return wave > 0.3 ? FOE.trim : wave > -0.2 ? WHITE : FOE.body;
  };
  ball(shape, [0, 0, 0], 0.3, swirl, { seg: 16, rings: 10 });
}

/** What pop-guns shoot. */
export function drawCork(shape: Shape): void {
  const ink = '#d9a066';
  ahead(shape, [0, 0, -0.16], () =>
    loft(
      shape,
      [
        [0, 0.01, 0.01, { c: shade(ink, 0.85) }],
        [0, 0.1, 0.1],
        [0.02, 0.12, 0.12, { c: ink }],
        [0.3, 0.15, 0.15, { c: pale(ink, 0.25) }],
        [0.33, 0.13, 0.13],
        [0.335, 0.01, 0.01],
      ],
      { seg: 10 },
    ),
  );
}

/** The heavy shell: a fat bomb that looks where it flies. */
export function drawPopBomb(shape: Shape): void {
  const ink = '#38aef5';
  ahead(shape, [0, 0, -0.62], () => {
    loft(
      shape,
      [
        [0.06, 0.01, 0.01, { c: DARK }],
        [0, 0.2, 0.2],
        [0.04, 0.28, 0.28, { c: YELLOW }],
        [0.16, 0.32, 0.32, { c: ink }],
        [0.3, 0.38, 0.38],
        [0.8, 0.4, 0.4, { c: WHITE }],
        [0.86, 0.4, 0.4, { c: ink }],
        [1.1, 0.32, 0.32],
        [1.26, 0.16, 0.16],
      ],
      { seg: 18, cap1: 0.06 },
    );
    drawFins(shape, 0.1, [0.4, 0.26, 0.34, 0.07], YELLOW);
  });
  // The eyes are outside the `ahead` callback, so here z is forward and y is up. The pupils reach
  // 0.60, just past the whites at 0.58; further back they would vanish.
  for (const side of [1, -1]) {
    ball(shape, [side * 0.15, 0.16, 0.5], [0.09, 0.12, 0.08], WHITE, { seg: 9, rings: 6 });
    ball(shape, [side * 0.14, 0.15, 0.57], [0.045, 0.07, 0.03], DARK, { seg: 7, rings: 5 });
  }
}
