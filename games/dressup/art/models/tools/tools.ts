/*
 * Models the two painting tools, each as a pair of shapes: one whose points carry places in a
 * picture, so that the painted cloth can show on it, and one with colours of its own. Each call
 * builds new shapes and returns them without placing them. The exported points are plain offsets
 * in the same centimetres as the models, and whoever places a tool must scale both alike.
 */
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft, pillow, ring, slab, tube } from '../../../../../tools/art/shape/solids.ts';

import { heart, upright } from '../outlines.ts';

// Spray can and pattern roller. Their origin is the tool's node; POINT is where they paint.

const WHITE = '#fffaf4';
const GOLD = '#f4bf4a';

/**
 * Centimetres from the node to the place on the cloth that is painted; for the roller while it is pressed.
 */
export const SPRAY_POINT = [-13, 13, -8];
export const ROLLER_POINT = [-11, 9, -23];

/**
 * `bottle` takes the colour picture, `fittings` never change. The nozzle looks to the left and away from us.
 */
export function makeSprayCan() {
  const bottle = new Shape();
  loft(
    bottle,
    [
      [-9.6, 4.4, 4.4],
      [-9, 4.9, 4.9],
      [-4, 4.9, 4.9],
      [1, 4.9, 4.9],
      [5.6, 4.9, 4.9],
      [6.4, 4.6, 4.6],
    ],
    { seg: 28 },
  );
  // Entries 2i and 2i + 1 are the picture place of point i. All points get the same place, so the
  // bottle shows a single colour of the picture and no pattern. This has to come after the loft,
  // which makes the points that are counted here.
  for (let i = 0; i < bottle.points; i++) bottle.uvs.splice(i * 2, 2, 0.5, 0.2);
  const fittings = new Shape();
  loft(
    fittings,
    [
      [-10.6, 4.2, 4.2, { c: GOLD }],
      [-10.2, 4.8, 4.8],
      [-9.4, 4.9, 4.9],
      [-9.2, 4.4, 4.4],
    ],
    { seg: 28, cap0: 0.2, capRings: 1 },
  );
  ring(fittings, [0, 6.3, 0], 4.65, [0.55, 0.5], GOLD, { n: 28, seg: 7 });
  loft(
    fittings,
    [
      [6.4, 4.4, 4.4, { c: WHITE }],
      [7.6, 3.9, 3.9],
      [8.6, 2.6, 2.6],
      [9, 2.2, 2.2],
    ],
    { seg: 24 },
  );
  loft(
    fittings,
    [
      [8.8, 1.9, 1.9, { c: '#ff7dab' }],
      [9.4, 2.05, 2.05],
      [11.6, 1.95, 1.95],
      [12, 1.6, 1.6],
    ],
    { seg: 18, cap1: 0.5, capRings: 2 },
  );
  // The nozzle starts about 1.3 from the axis, inside the pink cap with its radius of nearly 2, so
  // its root is hidden.
  cone(fittings, [-1, 10.6, -0.8], [-2.8, 10.8, -2.2], 0.75, 0.6, GOLD, { seg: 10, capRings: 2 });
  // A cream label with a heart, half round the can.
  fittings.begin();
  // Height, and distance outside the bottle's radius of 4.9. The label stands off by 0.25 so that
  // the two surfaces do not flicker through each other; its upper and lower edges bend in to 0.05,
  // which hides the gap behind it.
  const rows = [
    [-6.6, 0.05],
    [-6.2, 0.25],
    [2.4, 0.25],
    [2.8, 0.05],
  ].map(([y, out]) =>
    Array.from({ length: 17 }, (_, s) => {
      // Runs from -1.85 to 0.65 radians, about 143 degrees round the can. Angle 0 looks along +z,
      // and the middle at -0.6 turns the label to the left.
      const angle = -0.6 + (s / 16 - 0.5) * 2.5;
      return fittings.point((4.9 + out) * Math.sin(angle), y, (4.9 + out) * Math.cos(angle), WHITE);
    }),
  );
  // Four rows of 17 points give three bands of 16 faces; the strip is open, so the last point is
  // not joined to the first.
  for (let r = 0; r < 3; r++) {
    for (let s = 0; s < 16; s++)
      fittings.quad(rows[r][s], rows[r][s + 1], rows[r + 1][s + 1], rows[r + 1][s]);
  }
  fittings.end();
  // The heart sits at -0.5 radians, and -29 degrees is nearly the same angle, so it faces straight
  // out from the can. Its height of -1.9 is the middle of the label, between -6.6 and 2.8. Change
  // angle and turn together.
  fittings.at([5.0 * Math.sin(-0.5), -1.9, 5.0 * Math.cos(-0.5)], [0, -29, 0], 1, () =>
    upright(fittings, () =>
      pillow(fittings, heart(2.7), [
        [1, -0.3, '#ff5f95'],
        [0.97, 0.3, '#ff5f95'],
        [0.6, 0.7, '#ff7dab'],
        [0, 0.85, '#ff8fb8'],
      ]),
    ),
  );
  return { bottle, fittings };
}

/** `drum` shows the finished cloth and turns about x; both parts are built round its middle. */
export function makeRoller() {
  const drum = new Shape();
  const [length, radius] = [13, 3.3];
  drum.begin();
  // Place along the axis as a share of the length, and share of the radius. The smaller outer rows
  // round off the rims.
  const rows = [
    [-0.5, 0.86],
    [-0.485, 0.97],
    [-0.46, 1],
    [0.46, 1],
    [0.485, 0.97],
    [0.5, 0.86],
  ].map(([x, r]) =>
    Array.from({ length: 29 }, (_, s) => {
      // 29 points for 28 sides: the last lies on the first but has 0.77 instead of 0.35 as its
      // second picture coordinate. With one shared point the last side would run backwards through
      // the whole picture.
      const angle = (s / 28) * Math.PI * 2;
      const point: Point = [x * length, r * radius * Math.cos(angle), r * radius * Math.sin(angle)];
      // Only the two outermost rows, at 0.86, are below 0.9 and get grey, which darkens the rims;
      // white elsewhere leaves the picture's colours as they are.
      return drum.point(...point, r < 0.9 ? [0.8, 0.8, 0.8] : '#ffffff', [
        0.1 + (x! + 0.5) * 0.33,
        0.35 + (s / 28) * 0.42,
      ]);
    }),
  );
  for (let r = 0; r < rows.length - 1; r++) {
    for (let s = 0; s < 28; s++) drum.quad(rows[r][s], rows[r][s + 1], rows[r + 1][s + 1], rows[r + 1][s]);
  }
  drum.end();
  const handle = new Shape();
  // The turn by 90 degrees, with its sign taken from the side, makes each disc face away from the
  // drum. The drum ends at 6.5 and the disc reaches in to 6.3, so the ends are closed.
  for (const side of [1, -1]) {
    handle.at([side * 6.7, 0, 0], [0, 0, side * -90], 1, () =>
      slab(handle, circle(2.4, 20), [
        [0, -0.4, GOLD],
        [0, 0.2, GOLD],
        [0.5, 0.6, GOLD],
      ]),
    );
  }
  tube(
    handle,
    [
      [6.9, 0, 0],
      [9.2, 0, 0],
      [9.8, -2.6, 2.4],
      [8.6, -6.0, 5.8],
      [7.4, -8.4, 7.6],
    ],
    0.7,
    GOLD,
    { seg: 8, n: 18 },
  );
  const tones = (t: number) => mix('#fffaf4', '#ffe3d6', t);
  // The grip is built downwards from its own origin and then turned and moved to the end of the
  // wire, near [7.4, -8.4, 7.6]. The end ball is drawn in the same block so that it moves along.
  handle.at([7.0, -9.0, 8.2], [-30, 0, 16], 1.12, () => {
    loft(
      handle,
      [
        [0.6, 1.2, 1.2, { c: GOLD }],
        [0.2, 1.7, 1.7],
        [-0.8, 1.7, 1.7, { c: '#ff7dab' }],
        [-2, 1.9, 1.9, { c: tones(0) }],
        [-4.5, 1.75, 1.75],
        [-8, 2.0, 2.0, { c: tones(0.5) }],
        [-11, 2.0, 2.0],
        [-12.4, 1.5, 1.5],
      ],
      { seg: 16, cap1: 0.8, capRings: 2 },
    );
    ball(handle, [0, -13.4, 0], 1.3, shade(GOLD, 1.05), { seg: 10, rings: 7 });
  });
  return { drum, handle };
}
