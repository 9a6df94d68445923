/*
 * Draws small objects, each about its own origin with its foot at y 0. They are put together from
 * overlapping boxes, cones and rings, and the overlaps matter: a part that should be seen has to
 * stick out a little from the one behind it. Loops over 1 and -1 mirror what appears on both
 * sides.
 */
import { shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { CREAM, DARK_WOOD, WHITE, WOOD, YELLOW } from '../inks.ts';

// Things that a blast flings through the air.

export function drawCrate(shape: Shape): void {
  // The inner box reaches 0.47 from the middle and the frame 0.52, so the frame stands out by
  // 0.05.
  box(shape, [0, 0.5, 0], [0.94, 0.94, 0.94], 0.05, WOOD, { steps: 1 });
  for (const x of [1, -1])
    for (const z of [1, -1])
      box(shape, [x * 0.44, 0.5, z * 0.44], [0.16, 1, 0.16], 0.04, DARK_WOOD, { steps: 1 });
  for (const side of [1, -1]) {
    for (const y of [0.08, 0.92]) {
      box(shape, [0, y, side * 0.44], [0.86, 0.16, 0.16], 0.04, DARK_WOOD, { steps: 1 });
      box(shape, [side * 0.44, y, 0], [0.16, 0.16, 0.86], 0.04, DARK_WOOD, { steps: 1 });
    }
    // The brace reaches 0.5, in front of the inner box but still behind the frame. Only the two z
    // faces have one.
    shape.at([0, 0.5, side * 0.46], [0, 0, 45], 1, () =>
      box(shape, [0, 0, 0], [0.14, 1, 0.08], 0, DARK_WOOD, { steps: 0 }),
    );
  }
}

export function drawBarricade(shape: Shape): void {
  for (const x of [-0.72, 0.72]) {
    // The feet are 0.42 from the middle and the tops 0.06, so each pair leans together like a
    // trestle.
    for (const side of [1, -1])
      cone(shape, [x, 0, side * 0.42], [x, 1.16, side * 0.06], 0.07, 0.07, DARK_WOOD, {
        seg: 6,
        capRings: 1,
      });
    ball(shape, [x * 0.83, 1.24, 0], 0.11, '#ffd23f', { seg: 8, rings: 6 });
  }
  for (const y of [0.55, 0.98])
    for (let stripe = 0; stripe < 6; stripe++) {
      const ink = stripe % 2 ? WHITE : '#ff9a2e';
      // Six stripes of 0.32 make a plank 1.92 wide, centred by the 2.5. The z term moves the upper
      // plank back, along with the lean of the legs.
      box(shape, [(stripe - 2.5) * 0.32, y, -0.2 + y * 0.1], [0.32, 0.27, 0.1], 0, ink, { steps: 0 });
    }
}

export function drawTyres(shape: Shape): void {
  for (const tyre of [0, 1, 2])
    ring(
      shape,
      [0.05 * Math.sin(tyre * 3), 0.17 + tyre * 0.32, 0.04 * tyre],
      0.34,
      [0.16, 0.17],
      tyre === 1 ? WHITE : '#3d4158',
      { n: 18, seg: 7 },
    );
}

/** A trailer with oranges. */
export function drawTrailer(shape: Shape): void {
  const green = '#4fc46c';
  box(shape, [0, 0.62, 0], [1.4, 0.16, 2.2], 0.06, WOOD, { steps: 1 });
  for (const side of [1, -1]) {
    box(shape, [side * 0.66, 0.88, 0], [0.1, 0.42, 2.2], 0.04, green, { steps: 1 });
    box(shape, [0, 0.88, side * 1.06], [1.3, 0.42, 0.1], 0.04, green, { steps: 1 });
    // Turning by -90 * side points the profile's y axis outwards on both sides, so the hub shows
    // outside. Height and radius are both 0.38, which puts the wheel on the ground.
    shape.at([side * 0.78, 0.38, 0.1], [0, 0, -90 * side], 1, () =>
      loft(
        shape,
        [
          [-0.1, 0.38, 0.38, { c: '#3d4158' }],
          [0.1, 0.38, 0.38, { c: CREAM }],
          [0.11, 0.22, 0.22, { c: YELLOW }],
          [0.13, 0.01, 0.01],
        ],
        { seg: 12 },
      ),
    );
  }
  cone(shape, [0, 0.58, 1.1], [0, 0.5, 1.9], 0.06, 0.05, '#5a5f7d', { seg: 6, capRings: 1 });
  // The floor's top is at 0.7 and the walls' at 1.09. Oranges from 0.68 to 1.22 rest on the one
  // and show over the other.
  for (const [x, z] of [
    [-0.3, 0.5],
    [0.25, 0.3],
    [0, -0.3],
    [-0.3, -0.6],
    [0.32, -0.5],
  ] as const)
    ball(shape, [x, 0.95, z], [0.3, 0.27, 0.3], '#ff9f3c', { seg: 9, rings: 7 });
}

const ARROW: Outline = [
  [-0.75, -0.3],
  [0.45, -0.3],
  [0.85, 0],
  [0.45, 0.3],
  [-0.75, 0.3],
];

export function drawSign(shape: Shape): void {
  cone(shape, [0, 0, 0], [0, 1.2, 0], 0.08, 0.08, DARK_WOOD, { seg: 6, capRings: 1 });
  // Two halves lie back to back. Neither turns x round, so the arrow points to +x from whichever
  // side it is seen.
  for (const side of [1, -1])
    shape.at([0, 1.55, 0], [side * 90, 0, 0], [1, 1, side], () =>
      slab(shape, rounded(ARROW, 0.08, 2), [
        [0, 0, shade('#ffd36b', 0.8)],
        [0, 0.05, '#ffd36b'],
        [0.04, 0.08, '#ffe39a'],
      ]),
    );
}
