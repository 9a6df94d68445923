/*
 * Models the parking place: a barrier in two parts, a garage and the cars. The arm is separate
 * from its island and starts at the origin, so it can be turned there. Pairs of parts come from
 * loops over a side of 1 and -1, which mirrors their places. Colours of a car are passed in, and
 * lighter or darker tones are derived from them.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { DARK, GOLD, RED, SKY, TOP } from '../inks.ts';

/** The island with the post of the barrier, which is the origin. */
export function drawIsland(shape: Shape): void {
  box(shape, [0, 0.1, 0.5], [0.8, 0.2, 1.9], 0.1, GOLD, { steps: 1 });
  // The post starts at 0.17, inside the island that ends at 0.2, so no gap shows.
  box(shape, [0, 0.62, 0], [0.52, 0.9, 0.52], 0.1, RED);
  box(shape, [0, 1.1, 0], [0.6, 0.1, 0.6], 0.05, TOP, { steps: 1 });
  ball(shape, [0, 1.26, 0], 0.15, GOLD, { seg: 9, rings: 7 });
}

/** An arm of the barrier: from the origin to the right, or to the left. */
export function drawArm(shape: Shape, side: 1 | -1): void {
  // Six stripes of 0.36 follow one another without a gap, from 0.02 to 2.18, white first and red
  // last. The knob covers the outer end.
  for (let stripe = 0; stripe < 6; stripe++)
    box(shape, [side * (0.2 + stripe * 0.36), 0, 0], [0.36, 0.15, 0.12], 0, stripe % 2 ? '#ff4438' : WHITE, {
      steps: 0,
    });
  ball(shape, [side * 2.22, 0, 0], 0.11, '#ff4438', { seg: 8, rings: 6 });
}

/** A toy tunnel: two walls, and a round roof of coloured planks. */
export function drawGarage(shape: Shape, wide: number, deep: number): void {
  for (const side of [-1, 1])
    box(shape, [(side * wide) / 2, 0.5, 0], [0.3, 1, deep], 0.08, SKY, { steps: 1 });
  const planks = 9;
  for (let plank = 0; plank < planks; plank++) {
    // The half step keeps the roof symmetrical: the planks sit at 10, 30 and so on to 170 degrees,
    // with number 4 at the very top.
    const angle = ((plank + 0.5) / planks) * Math.PI;
    const [out, up] = [(Math.cos(angle) * wide) / 2, Math.sin(angle) * 0.75];
    // The slope of the ellipse at this plank, so that the plank lies along the curve. With a width
    // of 3 the first one tilts about 71 degrees, the middle one 0 and the last one -71.
    const steep = Math.atan2(0.75 * Math.cos(angle), (Math.sin(angle) * wide) / 2);
    shape.at([-out, 0.95 + up, 0], [0, 0, (steep * 180) / Math.PI], 1, () =>
      box(shape, [0, 0, 0], [0.62, 0.14, deep + 0.2], 0.05, plank % 2 ? TOP : RED, { steps: 1 }),
    );
  }
  // Closes the back and leaves the front open. The width is what remains between the inner faces
  // of the walls.
  box(shape, [0, 0.62, -deep / 2 + 0.1], [wide - 0.3, 1.3, 0.1], 0, DARK, { steps: 0 });
}

/** A toy car with eyes, which drives to the front. */
export function drawCar(shape: Shape, ink: Ink, roof: Ink, load: 'case' | 'board'): void {
  for (const side of [1, -1])
    for (const z of [0.62, -0.62])
      shape.at([side * 0.56, 0.25, z], [0, 0, -90 * side], 1, () =>
        loft(
          shape,
          [
            [-0.1, 0.25, 0.25, { c: DARK }],
            [0.08, 0.25, 0.25, { c: TOP }],
            [0.09, 0.15, 0.15, { c: GOLD }],
            [0.12, 0.01, 0.01],
          ],
          { seg: 12 },
        ),
      );
  slab(shape, roundedRectangle(1.18, 2.1, 0.42, 5), [
    [0.06, 0.2, shade(ink, 0.75)],
    [0, 0.3, ink],
    [0, 0.52, ink],
    [0.1, 0.64, mix(ink, WHITE, 0.18)],
  ]);
  // The cabin sits a little to the back and starts at 0.62, just inside the body that ends at
  // 0.64.
  shape.at([0, 0, -0.16], [0, 0, 0], 1, () => {
    slab(shape, roundedRectangle(0.96, 1.14, 0.3, 4), [
      [0, 0.62, '#8fdcff'],
      [0.08, 0.92, '#c9f0ff'],
      [0.08, 0.93, roof],
      [0.05, 0.97, roof],
      [0.12, 1.04, mix(roof, WHITE, 0.3)],
    ]);
    for (const side of [1, -1]) box(shape, [side * 0.44, 0.78, 0], [0.06, 0.34, 0.1], 0, ink, { steps: 0 });
  });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.3, 0.66, 0.78], [0.16, 0.17, 0.12], WHITE, { seg: 10, rings: 7 });
    // The pupils reach to 0.93, past the whites that end at 0.9; further back they would vanish
    // inside them.
    ball(shape, [side * 0.28, 0.68, 0.88], [0.08, 0.1, 0.05], '#2b2137', { seg: 8, rings: 6 });
    ball(shape, [side * 0.36, 0.42, -1.04], [0.1, 0.08, 0.05], '#ff4438', { seg: 7, rings: 5 });
  }
  box(shape, [0, 0.32, 1.04], [0.84, 0.13, 0.12], 0.05, TOP, { steps: 1 });
  if (load === 'case') {
    box(shape, [0.08, 1.16, -0.2], [0.66, 0.22, 0.44], 0.06, '#c98d4b', { steps: 1 });
    // The strap is slightly higher and deeper than the case, so it shows on the top, front and
    // back instead of being buried.
    box(shape, [0.08, 1.17, -0.2], [0.1, 0.24, 0.46], 0, GOLD, { steps: 0 });
  } else ball(shape, [0, 1.12, -0.1], [0.22, 0.05, 0.8], '#ff8fb8', { seg: 10, rings: 6 });
}
