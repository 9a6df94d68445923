/*
 * Draws the copter in two separate pieces, the body with its pilot and the rotor. The rotor is
 * built around its own origin, so it can be set on the mast and turned there. The body is put
 * together from the cabin, the tail and one mirrored set of struts, skid and arm for each side.
 * Two exported points tell others where rotor and rockets belong; they are not computed from the
 * drawing, so keep them in step with it.
 */
import * as hair from '../../../../tools/art/figure/wear/hair.ts';
import * as hats from '../../../../tools/art/figure/wear/hats.ts';
import { shade } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { GOLD, STEEL } from '../colors.ts';
import { drawHeadOf } from '../people/headOf.ts';
import { LOOKS } from '../people/looks.ts';
import { mask } from '../people/wear/disguise.ts';
import { paint } from './parts.ts';

// The villains' copter: a plum ball with a pink belly and an open cockpit. The front looks to −z.

const BODY = '#6a52c8';
const PINK = '#ff5f9a';
/** Where the rotor turns. */
export const MAST: Point = [0, 1.86, 0.08];
/** Rockets hang so far aside, and so far down. */
export const MOUNT = { aside: 1.3, down: 0.28 };

export function drawCopter(shape: Shape): void {
  // A colour by place: the belly below −0.42 is pink, the rest has the usual vehicle paint.
  const skin = (x: number, y: number) => (y < -0.42 ? shade(PINK, 0.9) : paint(BODY)(x, y));
  ball(shape, [0, 0, 0], [0.98, 0.8, 1.25], skin, { seg: 20, rings: 12, p: 2.3 });
  shape.at([0, 0.62, -0.22], [-10, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], [0.6, 0.66], [0.13, 0.12], PINK, { n: 24, seg: 8 });
  });
  const pilot = LOOKS.Terriest;
  const wears = [hair.short, hats.beanie('#3b3354', '#57498c'), mask('#2a2342')];
  // The spread makes a copy with other clothes, so the shared look stays as it is. The half turn
  // makes the pilot face the front.
  drawHeadOf(shape, { ...pilot, wears }, [0, 0.66, -0.26], [0, 180, 0], 0.034);
  drawTail(shape);
  for (const side of [1, -1] as const) drawSide(shape, side);
  // Ends at 1.85, a hair below MAST, where the rotor sits.
  cone(shape, [0, 1.55, 0.08], [0, 1.85, 0.08], 0.1, 0.09, GOLD, { seg: 9, capRings: 2 });
  // The pale lamp reaches to z = −1.28 and the gold behind it to −1.24, so the gold shows as a
  // rim.
  ball(shape, [0, 0.06, -1.2], [0.2, 0.2, 0.08], '#fff3b8', { seg: 12, rings: 7 });
  ball(shape, [0, 0.06, -1.17], [0.26, 0.26, 0.07], GOLD, { seg: 14, rings: 7 });
}

function drawTail(shape: Shape): void {
  const boom: Point[] = [
    [0, 0.1, 1],
    [0, 0.2, 1.8],
    [0, 0.42, 2.6],
  ];
  // The boom thins from 0.34 at the cabin to 0.14 at its end.
  tube(shape, boom, (share) => 0.34 - 0.2 * share, BODY, { seg: 12, n: 8 });
  box(shape, [0, 0.72, 2.62], [0.1, 0.72, 0.42], 0.05, PINK, { steps: 1 });
  shape.at([0.16, 0.45, 2.6], [0, 0, 90], 1, () => {
    ring(shape, [0, 0, 0], 0.26, 0.045, GOLD, { n: 16, seg: 6 });
  });
}

/** Struts, skid and the arm that holds a rocket. */
function drawSide(shape: Shape, side: 1 | -1): void {
  // The last point lies on the middle line within the mast, so the struts of both sides meet
  // there.
  const strut: Point[] = [
    [side * 0.62, 0.4, 0.35],
    [side * 0.5, 1.35, 0.25],
    [0, 1.62, 0.1],
  ];
  // The first point is higher than the others, which turns up the front of the skid.
  const skid: Point[] = [
    [side * 0.62, -1, -0.95],
    [side * 0.62, -1.12, -0.6],
    [side * 0.62, -1.12, 0.8],
  ];
  tube(shape, strut, 0.055, STEEL, { seg: 7, n: 8 });
  tube(shape, skid, 0.065, GOLD, { seg: 7, n: 8 });
  for (const z of [-0.4, 0.45])
    cone(shape, [side * 0.42, -0.6, z], [side * 0.62, -1.1, z], 0.05, 0.05, STEEL, { seg: 6, capRings: 1 });
  // The arm ends 1.22 aside and 0.2 down, close to MOUNT. Whoever moves one must move the other.
  cone(shape, [side * 0.82, -0.16, 0.05], [side * 1.22, -0.2, 0.05], 0.08, 0.08, STEEL, {
    seg: 7,
    capRings: 1,
  });
}

export function drawRotor(shape: Shape): void {
  for (const blade of [0, 120, 240])
    shape.at([0, 0, 0], [0, blade, 0], 1, () => {
      // The blade reaches outwards along z, so the gold lands on its tip.
      const ink = (_x: number, _y: number, z: number) => (z > 0.62 ? GOLD : '#efeaff');
      box(shape, [0, 0, 1.02], [0.3, 0.045, 1.85], 0.02, ink, { steps: 1 });
    });
}
