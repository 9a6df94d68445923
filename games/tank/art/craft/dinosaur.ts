/*
 * Draws the boss in separate parts, so that plates can come off and head, legs and eyes can move
 * alone. Trunk, key, plates, arms and legs are drawn in the body's space, facing +z with the feet
 * at y 0. The head is drawn about `NECK` and an eye about its own middle, which `eyeOf` gives in
 * the head's space. `EGG` is shared by the trunk and by `onBelly`, which lays the belly plates on
 * the trunk's surface.
 */
import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE, WHITE } from '../inks.ts';
import { drawKey } from '../tanks/parts.ts';

// The boss: a wind-up tin dinosaur, ten units high. Shots knock its plates off.

const [AMBER, DARK_AMBER, PINK, GLOVE] = ['#ffc24a', '#f29a2e', '#ff5ac8', '#ff5a5f'];
const RIVET = '#d8d0f2';
const skin = (_x: number, up: number) => mix(FOE.deep, FOE.body, smooth(-0.8, 0.2, up));

/** The egg of its body: middle, radii, how square it is, and how much narrower its top is. */
const EGG = { y: 4.3, size: [2.25, 2.7, 2.2] as Point, square: 2.3, taper: 0.16 };

/** A place on the belly: radians from its middle, height, and how far off. */
function onBelly(angle: number, y: number, off = 0): Point {
  const { square: p, taper, size } = EGG;
  // Held below 1, because beyond the egg's top or bottom the power in the next line would be taken
  // of a negative number and give NaN.
  const up = Math.min(0.999, Math.abs((y - EGG.y) / size[1]));
  const wide = (1 - up ** p) ** (1 / p) * (1 - taper * smooth(0, size[1], y - EGG.y));
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  // Distance to the rim of a rounded square instead of a circle: 1 straight ahead, about 1.046 at
  // 45 degrees. At angle 0 and height 4.3 the place is therefore [0, 4.3, 2.2 + off].
  const out = (Math.abs(sin) ** p + Math.abs(cos) ** p) ** (-1 / p);
  return [sin * (out * wide * size[0] + off), y, cos * (out * wide * size[2] + off)];
}

export function drawTrunk(shape: Shape): void {
  const { y, size, square, taper } = EGG;
  // The same narrowing as in `onBelly`, down to 0.84 of the width at the top. If the two differed,
  // the plates would float or sink in.
  const narrow = (up: number) => 1 - taper * smooth(0, size[1], up);
  ball(shape, [0, y, 0], size, skin, {
    seg: 26,
    rings: 18,
    p: square,
    warp: (px, py, pz) => [px * narrow(py), py, pz * narrow(py)],
  });
  const tail: Point[] = [
    [0, 3.2, -1.6],
    [0, 2.1, -3.6],
    [0.5, 1.4, -5.4],
    [1.5, 1.5, -6.8],
  ];
  // Eight bands along the tail: a share of 0.2 falls in band 1 and is darkened, 0.3 falls in band
  // 2 and keeps the body's colour.
  const bands = (share: number) => mix(FOE.body, FOE.deep, Math.floor(share * 8) % 2 ? 0.7 : 0);
  // The radius shrinks from 1.57 at the root to 0.12 at the tip; the 0.12 added keeps the end from
  // closing to a point.
  tube(shape, tail, (share) => 1.45 * (1 - share) ** 0.8 + 0.12, bands, { seg: 14, n: 16 });
}

/** The key on his back that winds him up. */
export const drawBackKey = (shape: Shape): void => drawKey(shape, [0, 5, -1.9], 3, FOE.trim, 30);

export const BELLY_PLATES = 6;

/** A riveted plate bent round the belly; 0 is the lowest. */
export function drawBellyPlate(shape: Shape, nth: number): void {
  const ink = nth % 2 ? DARK_AMBER : AMBER;
  // Plates begin 0.68 apart and are 0.62 high, so a gap of 0.06 shows between them. The last,
  // number 5, ends at 6.17, still below the egg's top at 7.
  const foot = 2.15 + nth * 0.68;
  const high = 0.62;
  // Half the plate's width in radians: 0.74 at number 2 and about 0.45 at number 5. `Math.abs` is
  // needed, as a negative number to the power 1.5 is NaN.
  const half = 0.74 - 0.055 * Math.abs(nth - 2) ** 1.5;
  // The outline from bottom to top, as a share of the height and a distance from the belly. It
  // starts and ends 0.2 inside the belly, so no open edge shows.
  const profile: [up: number, off: number][] = [
    [-0.02, -0.2],
    [0, 0.08],
    [0.09, 0.16],
    [0.91, 0.16],
    [1, 0.08],
    [1.02, -0.2],
  ];
  const columns = 12;
  shape.begin();
  const rows = profile.map(([up, off]) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const aside = (column / columns) * 2 - 1;
      // Does the same for the sides: the first and last columns are drawn in by 0.3, which takes
      // even the raised 0.16 to 0.14 below the surface.
      const edge = Math.abs(aside) > 0.999 ? -0.3 : 0;
      return shape.point(
        ...onBelly(aside * half, foot + high * up, off + edge),
        up < 0.05 ? shade(ink, 0.8) : ink,
      );
    }),
  );
  shape.join(rows, { open: true });
  shape.end();
  for (const side of [-1, 1])
    ball(shape, onBelly(side * (half - 0.13), foot + high / 2, 0.2), 0.09, RIVET, { seg: 6, rings: 4 });
}

export const BACK_PLATES = 7;

/** A plate on the back; 0 is at the neck. */
export function drawBackPlate(shape: Shape, nth: number): void {
  // Runs from 0 at the neck to 1 on the tail, so another number of plates spreads over the same
  // stretch. They are largest in the middle: 0.75, then 1.25 at number 3, then 0.75 again.
  const share = nth / (BACK_PLATES - 1);
  const size = 0.75 + 0.5 * Math.sin(share * Math.PI);
  const outline: Outline = rounded(
    [
      [0, size * 0.7],
      [size * 1.3, -size * 0.5],
      [0, -size * 0.7],
    ],
    0.12,
    2,
  );
  const at: Point = [0, 7.2 - share * 5.4, -0.9 - 1.5 * Math.sin(share * 2.2) - share * 2.6];
  // The outline has its tip towards +x, and the quarter turn stands it upright. The slab is just
  // one half, so it is drawn a second time with y mirrored.
  shape.at(at, [0, 0, 90], 1, () => {
    for (const side of [1, -1])
      shape.at([0, 0, 0], [0, 0, 0], [1, side, 1], () =>
        slab(shape, outline, [
          [0, 0, DARK_AMBER],
          [0.02, 0.1, AMBER],
          [0.08, 0.15, AMBER],
        ]),
      );
  });
}

/** Silly little arms with boxing gloves. */
export function drawArm(shape: Shape, side: 1 | -1): void {
  const arm: Point[] = [
    [side * 1.7, 5.4, 1],
    [side * 2.15, 5, 1.7],
    [side * 1.9, 5, 2.4],
  ];
  tube(shape, arm, 0.3, FOE.body, { seg: 9, n: 6 });
  ring(shape, [side * 1.86, 5, 2.5], 0.3, 0.12, WHITE, { n: 12, seg: 5 });
  ball(shape, [side * 1.8, 5.08, 2.95], [0.55, 0.52, 0.56], GLOVE, { seg: 12, rings: 9 });
  ball(shape, [side * 1.42, 5.3, 3.05], [0.22, 0.22, 0.26], GLOVE, { seg: 8, rings: 6 });
}

/** Where a leg swings. */
export const hipOf = (side: 1 | -1): Point => [side * 1.5, 3, 0.1];

export function drawLeg(shape: Shape, side: 1 | -1): void {
  // The leg is drawn where it stands on the body, not about its hip. To swing it, whoever moves it
  // has to turn it about `hipOf`.
  const x = (at: number) => side * at;
  ball(shape, [x(1.5), 2.6, 0.1], [1, 1.35, 1.25], skin, { seg: 16, rings: 11 });
  cone(shape, [x(1.62), 2, 0.1], [x(1.7), 0.7, 0.2], 0.72, 0.6, FOE.deep, { seg: 12, capRings: 2 });
  ring(shape, [x(1.69), 0.95, 0.2], 0.72, [0.15, 0.17], FOE.trim, { n: 16, seg: 6 });
  shape.at([x(1.72), 0, 0.55], [0, 0, 0], 1, () => {
    // Cuts the foot off flat: its middle is 0.3 high, so nothing goes lower than -0.3 from there,
    // which is the ground.
    const sole = (px: number, py: number, pz: number): Point => [px, Math.max(py, -0.3), pz];
    ball(shape, [0, 0.3, 0], [0.95, 0.62, 1.3], FOE.body, { seg: 14, rings: 9, p: 2.5, warp: sole });
    for (const toe of [-0.5, 0, 0.5])
      ball(shape, [toe, 0.2, 1.16 - Math.abs(toe) * 0.25], [0.22, 0.22, 0.3], CREAM, { seg: 8, rings: 6 });
  });
}

/** The neck, on which the head turns. */
export const NECK: Point = [0, 7, 0.5];

/** The head, drawn round the neck. */
export function drawHead(shape: Shape): void {
  cone(shape, [0, -0.7, -0.1], [0, 0.6, 0.2], 1.5, 1.3, FOE.deep, { seg: 18, capRings: 2 });
  ring(shape, [0, -0.35, 0], [1.58, 1.5], [0.2, 0.24], FOE.trim, { n: 24, seg: 7 });
  ball(shape, [0, 1.5, 0.3], [1.85, 1.35, 1.7], skin, { seg: 24, rings: 15, p: 2.4 });
  ball(shape, [0, 1.1, 1.75], [1.5, 0.78, 1.35], skin, { seg: 22, rings: 13, p: 2.6 });
  drawTeeth(shape, 9, 2.5, [1.34, 1.7, 1.22], [0.62, 0.24]);
  for (const side of [1, -1]) {
    ball(shape, [side * 0.5, 1.75, 2.75], [0.2, 0.15, 0.14], FOE.pupil, { seg: 8, rings: 6 });
    // The socket has the same x, height and 18 degree turn as the eye from `eyeOf` and
    // `drawGlowingEye`, which is drawn apart. Change them together, or the eye slips out of its
    // ring.
    shape.at([side * 0.98, 2.25, 1.32], [0, side * 18, 0], 1, () => {
      shape.at([0, 0, 0.1], [90, 0, 0], 1, () =>
        ring(shape, [0, 0, 0], 0.58, 0.16, FOE.trim, { n: 20, seg: 7 }),
      );
      shape.at([-side * 0.05, 0.62, 0.24], [0, 0, side * 22], 1, () =>
        box(shape, [0, 0, 0], [1.55, 0.42, 0.75], 0.18, FOE.deep),
      );
    });
    cone(shape, [side, 2.6, -0.4], [side * 1.5, 3.7, -0.7], 0.34, 0.08, AMBER, { seg: 9, capRings: 2 });
    for (const nth of [0, 1, 2]) {
      const rivet: Point = [side * (1.72 - nth * 0.1), 1.5 - nth * 0.35, 0.9 + nth * 0.35];
      ball(shape, rivet, 0.1, RIVET, { seg: 6, rings: 4 });
    }
  }
  // The lower jaw has its own frame, tipped 16 degrees so that its front drops and the mouth
  // stands open. Its teeth point up from 0 to 0.42, while the upper ones hang from 0.62 to 0.24.
  shape.at([0, 0.15, 0.5], [16, 0, 0], 1, () => {
    ball(shape, [0, -0.3, 1.15], [1.3, 0.42, 1.5], FOE.deep, { seg: 20, rings: 10, p: 2.6 });
    ball(shape, [0, 0.02, 1.15], [1.08, 0.2, 1.28], '#8c2b4a', { seg: 16, rings: 7, p: 2.6 });
    ball(shape, [0, 0.14, 1.5], [0.6, 0.16, 0.85], '#ff7fa0', { seg: 12, rings: 7 });
    drawTeeth(shape, 7, 2.3, [1.14, 1.15, 1.3], [0, 0.42]);
  });
}

/** Teeth along the edge of a jaw: how wide it is, where its middle lies and how far it reaches. */
function drawTeeth(
  shape: Shape,
  count: number,
  spread: number,
  [wide, middle, reach]: Point,
  [root, tip]: [number, number],
): void {
  for (let tooth = 0; tooth < count; tooth++) {
    // Spreads the teeth evenly about the middle: nine over 2.5 radians run from -1.25 to 1.25.
    // There must be at least two, as one alone would divide zero by zero.
    const round = (tooth / (count - 1) - 0.5) * spread;
    const [x, z] = [wide * Math.sin(round), middle + reach * Math.cos(round)];
    cone(shape, [x, root, z], [x, tip, z], 0.165, 0.05, WHITE, { seg: 6, capRings: 1 });
  }
}

export const eyeOf = (side: 1 | -1): Point => [side * 0.98, 2.25, 1.36];

/** An eye that glows, drawn round its middle. */
export function drawGlowingEye(shape: Shape, side: 1 | -1): void {
  shape.at([0, 0, 0], [0, side * 18, 0], 1, () => {
    ball(shape, [0, 0, 0], [0.6, 0.6, 0.32], PINK as Ink, { seg: 16, rings: 9 });
    // Moved by `-side`, so the bright middles of both eyes sit a little towards the nose.
    ball(shape, [-side * 0.1, -0.06, 0.24], [0.3, 0.34, 0.16], '#fff4fd', { seg: 12, rings: 7 });
  });
}
