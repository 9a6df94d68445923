/*
 * Builds the padded form and then the whole stand in one Shape: makeStand takes the shape makeForm
 * returns and goes on adding ring, pole and foot to it. Both ask torso() for the body's half
 * width, half depth and middle at a height, so the form changes with the figure. Heights of the
 * form and its fittings pass through at(); the foot and the lower knob are given directly from the
 * floor.
 */
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft, type Row, ring, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { LIFT } from '../cloth/tailor.ts';
import { torso } from '../figure/body.ts';

// The turning stand: a padded dress form on a gold pole and a round foot. Heights above the floor.

const LINEN = '#f7dfc9';
const GOLD = '#f4bf4a';

/** Here the padding ends in a gold ring. */
const EDGE = 76;

/**
 * torso() wants the height before LIFT is taken off, the model the height after it: pass y to the
 * one and at(y) to the other.
 */
const at = (y: number) => y - LIFT;

/** The padded form alone. */
export function makeForm() {
  const shape = new Shape();
  const heights = [
    EDGE,
    ...[79, 83, 88, 93, 97, 101, 105, 109, 112.5, 116, 118.5, 120.6, 122, 123.2, 124.4, 126, 128.4],
  ];
  const rows = heights.map((y): Row => {
    const { rx, rz, z } = torso(y);
    return [at(y), rx - 0.5, rz - 0.5, { z, n: 2.1, c: y === EDGE ? LINEN : undefined }];
  });
  loft(shape, rows, { seg: 28, cap0: 3 });
  // Seams and neck cap with a finial.
  for (const side of [0, 1, -1]) {
    // The first and last heights are left out, so the seams run from 79 to 126 and end under the
    // neck cap.
    const seam = heights.slice(1, -1).map((y): Point => {
      const { rx, rz, z } = torso(y);
      const x = side * rx * 0.52;
      // Depth of an ellipse at x. At the sides x / rx is 0.52, so the root is about 0.85; in the
      // middle it is 1. Taking off 0.4 where the padding takes off 0.5 keeps the seam from sinking
      // in.
      return [x, at(y), z + (rz - 0.4) * Math.sqrt(1 - (x / rx) ** 2)];
    });
    tube(shape, seam, 0.22, shade(LINEN, 0.78), { seg: 5, n: 24 });
  }
  // Starts at 128.2, a little under the padding's last row at 128.4, so no gap shows at the neck.
  loft(
    shape,
    [
      [at(128.2), 3.9, 3.9, { c: GOLD, z: -0.5 }],
      [at(128.8), 4.3, 4.3, { z: -0.5 }],
      [at(129.6), 4.1, 4.1, { z: -0.5 }],
      [at(130.2), 1.4, 1.4, { z: -0.5 }],
      [at(131.6), 1.1, 1.1, { z: -0.5 }],
    ],
    { seg: 20 },
  );
  ball(shape, [0, at(133), -0.5], 2.1, '#ff7dab', { seg: 14, rings: 9 });
  return shape;
}

export function makeStand() {
  const shape = makeForm();
  const { rx, rz, z = 0 } = torso(EDGE);
  ring(shape, [0, at(EDGE), z], [rx - 0.5, rz - 0.5], 0.6, GOLD, { n: 28, seg: 6 });
  cone(shape, [0, 6, 0], [0, at(75), 0], 1.5, 1.5, GOLD, { seg: 12, capRings: 1 });
  ball(shape, [0, at(70), 0], [3.0, 1.9, 3.0], shade(GOLD, 1.08), { seg: 14, rings: 8 });
  ball(shape, [0, 30, 0], [2.4, 1.6, 2.4], shade(GOLD, 1.08), { seg: 12, rings: 7 });
  // Each disc of the foot starts below the top of the one beneath it (3.6 under 3.7, 5.8 under 6),
  // and the pole starts at 6, inside the last, so the joints stay closed.
  slab(shape, circle(22, 40), [
    [0.5, 0, '#e0678f'],
    [0, 0.8, '#ff8db2'],
    [0, 3.0, '#ffc3d4'],
    [0.9, 3.7, '#fff3ea'],
  ]);
  slab(shape, circle(13, 32), [
    [0, 3.6, '#ff8db2'],
    [0, 5.4, '#ff8db2'],
    [0.7, 6, '#fff3ea'],
  ]);
  slab(shape, circle(4.6, 20), [
    [0, 5.8, GOLD],
    [0, 7, GOLD],
    [1.6, 8.2, GOLD],
  ]);
  for (let i = 0; i < 12; i++) {
    const angle = (i / 12) * Math.PI * 2;
    ball(shape, [22 * Math.cos(angle), 1.9, 22 * Math.sin(angle)], 0.9, mix(GOLD, '#ffffff', 0.3), {
      seg: 7,
      rings: 5,
    });
  }
  return shape;
}
