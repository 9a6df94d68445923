/*
 * Draws farm things out of simple solids, standing on the ground at y 0 with their fronts towards
 * -z. The small ones are each a handful of balls, cones and profiles. The barn is the involved
 * one: a box, a gable laid on it, roof boards computed from their end points, and a door built up
 * in thin layers.
 */
import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, slab } from '../../../../tools/art/shape/solids.ts';
import { FOE, pale } from '../inks.ts';

const [STRAW, DARK_STRAW] = ['#f4c95c', '#e0ac45'];
const POLE = '#a9693a';

/** A round bale that lies on its side. */
export function drawHay(shape: Shape): void {
  // The profile grows along y, and the quarter turn lays it along z, from -0.7 to 0.75. The first
  // four rows share height 0, so they paint flat rings of straw on the front face.
  shape.at([0, 0.8, -0.7], [90, 0, 0], 1, () =>
    loft(
      shape,
      [
        [0, 0.01, 0.01, { c: '#f8d880' }],
        [0, 0.45, 0.45, { c: DARK_STRAW }],
        [0, 0.6, 0.6, { c: '#f8d880' }],
        [0, 0.7, 0.7, { c: DARK_STRAW }],
        [0.04, 0.8, 0.8, { c: STRAW }],
        [0.45, 0.81, 0.81, { c: '#e8b548' }],
        [0.55, 0.81, 0.81, { c: STRAW }],
        [0.95, 0.81, 0.81, { c: '#e8b548' }],
        [1.05, 0.81, 0.81, { c: STRAW }],
        [1.4, 0.8, 0.8, { c: DARK_STRAW }],
        [1.44, 0.7, 0.7, { c: '#f8d880' }],
        [1.45, 0.01, 0.01],
      ],
      { seg: 16 },
    ),
  );
}

export function drawPumpkin(shape: Shape): void {
  // Each ball is 0.32 wide and sits 0.3 from the middle, so it reaches just past the centre and no
  // hole is left. The even count keeps the two oranges alternating all round.
  for (let rib = 0; rib < 8; rib++) {
    const round = (rib / 8) * Math.PI * 2;
    const ink = rib % 2 ? '#ff8f2a' : '#ff9f3c';
    ball(
      shape,
      [0.3 * Math.cos(round), 0.42, 0.3 * Math.sin(round)],
      [0.32, 0.42, 0.32],
      (_x, up) => mix(shade(ink, 0.7), pale(ink, 0.12), smooth(-0.9, 0.8, up)),
      { seg: 8, rings: 6 },
    );
  }
  cone(shape, [0, 0.75, 0], [0.1, 1.05, 0], 0.09, 0.06, '#5aa63a', { seg: 6, capRings: 1 });
}

export function drawWheat(shape: Shape): void {
  for (const ear of [0, 1, 2]) {
    // 2.1 radians is about 120 degrees, so the three ears spread evenly, and each leans outwards
    // from 0.2 to 0.36.
    const [x, z] = [Math.cos(ear * 2.1), Math.sin(ear * 2.1)];
    cone(shape, [0.2 * x, 0, 0.2 * z], [0.36 * x, 1.25, 0.36 * z], 0.05, 0.13, '#f5cf58', {
      seg: 5,
      capRings: 1,
    });
  }
}

export function drawScarecrow(shape: Shape): void {
  const coat = '#e0524a';
  cone(shape, [0, 0, 0], [0, 2.2, 0], 0.09, 0.09, POLE, { seg: 6, capRings: 1 });
  cone(shape, [-1.1, 1.65, 0], [1.1, 1.65, 0], 0.08, 0.08, POLE, { seg: 6, capRings: 1 });
  box(shape, [0, 1.35, 0], [0.75, 0.95, 0.4], 0.16, coat, { steps: 1 });
  ball(shape, [0, 2.25, 0], [0.42, 0.4, 0.4], '#f2d6a0', { seg: 12, rings: 8 });
  for (const side of [1, -1]) {
    // The sleeve ends at 0.95 and the pole at 1.1, so a bit of wood sticks out of each.
    cone(shape, [side * 0.3, 1.65, 0], [side * 0.95, 1.62, 0], 0.2, 0.26, coat, { capRings: 1 });
    ball(shape, [side * 0.15, 2.3, -0.37], [0.05, 0.07, 0.04], FOE.pupil, { seg: 6, rings: 4 });
  }
  loft(
    shape,
    [
      [2.5, 0.72, 0.72, { c: '#d9a04a' }],
      [2.56, 0.7, 0.7],
      [2.62, 0.36, 0.36],
      [3.1, 0.12, 0.12],
    ],
    { seg: 14, cap1: 0.05 },
  );
}

/**
 * Negative second coordinates become height once the gable is stood up, so the ridge is at 3.9 +
 * 3.2 = 7.1.
 */
const GABLE: Outline = [
  [-3.7, 0],
  [3.7, 0],
  [2.5, -1.9],
  [0, -3.2],
  [-2.5, -1.9],
];

/** A barn behind the battle; nothing can break it. */
export function drawBarn(shape: Shape, ink: Ink): void {
  const cream = '#fff3dc';
  box(shape, [0, 2, 0], [7, 4, 5], 0.15, ink, { steps: 1 });
  shape.at([0, 3.9, -2.5], [90, 0, 0], 1, () => {
    slab(shape, rounded(GABLE, 0.1, 1), [
      [0.15, 0, ink],
      [0.1, 0.1, ink],
      [0.1, 4.9, ink],
    ]);
    // Covers the front end of the gable, from which the slab above only starts.
    shape.at([0, 0, 0], [0, 0, 0], [1, -1, 1], () =>
      slab(shape, rounded(GABLE, 0.1, 1), [
        [0.2, 0, ink],
        [0.25, 0.02, ink],
      ]),
    );
  });
  // Each row gives the lower and the upper end of a roof board on the right; `side` mirrors it to
  // the left.
  for (const side of [1, -1])
    for (const [x, y, toX, toY] of [
      [3.8, 3.8, 2.55, 5.85],
      [2.6, 5.8, 0, 7.2],
    ] as const) {
      // The upper board spans 2.6 across and 1.4 up, so it is about 2.95 long and 28 degrees
      // steep. The extra 0.15 below makes the boards overlap at the bend.
      const long = Math.hypot(x - toX, toY - y);
      const steep = (-side * Math.atan2(toY - y, x - toX) * 180) / Math.PI;
      shape.at([(side * (x + toX)) / 2, (y + toY) / 2 + 0.1, 0], [0, 0, steep], 1, () =>
        box(shape, [0, 0, 0], [long + 0.15, 0.24, 5.8], 0.1, '#7a4a3a', { steps: 1 }),
      );
    }
  // The door's layers end at -2.6, -2.66 and -2.71. Each must stay in front of the last, or it
  // would vanish inside it.
  box(shape, [0, 1.5, -2.52], [2.6, 3, 0.16], 0, cream, { steps: 0 });
  box(shape, [0, 1.45, -2.58], [2.2, 2.6, 0.16], 0, shade(ink, 0.8), { steps: 0 });
  for (const lean of [50, -50])
    shape.at([0, 1.45, -2.68], [0, 0, lean], 1, () =>
      box(shape, [0, 0, 0], [0.2, 3.1, 0.06], 0, cream, { steps: 0 }),
    );
}
