import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle, insetRectangle, type Outline, rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, ring, slab } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';
import { bolt, chevron } from './marks.ts';

const BLUE = '#2fb5f5';
const ORANGE = '#ff8a1f';
/** As the player's battery is. */
const CHARGE = '#ffd83a';
const STRIPES = 12;

/** How large a pad to jump from is, over its ring. */
export const PAD_RADIUS = 0.92;

/** What a pad is covered with: those that throw high are blue, those that throw all equally high are golden. */
export const CLOTH = { high: BLUE, even: '#ffb71f' };

/** A pad to jump from, with its middle at the origin: half as wide as `across`, half as long as `along`. */
export function drawJumpPad(shape: Shape, across: number, along: number, cloth = CLOTH.high): void {
  const size = Math.min(across, along) / PAD_RADIUS;
  const high = Math.sqrt(size);
  shape.at([0, 0, 0], [0, 0, 0], [across / PAD_RADIUS, high, along / PAD_RADIUS], () => {
    slab(shape, circle(PAD_RADIUS, 26), [
      [0, 0, shade(cloth, 0.55)],
      [0, 0.1, shade(cloth, 0.68)],
      [0.1, 0.13, shade(cloth, 0.8)],
    ]);
    ring(
      shape,
      [0, 0.17, 0],
      0.74,
      [0.15, 0.12],
      (share) => (Math.floor(share * STRIPES) % 2 ? ink.kerb : '#ffffff'),
      { n: 36, seg: 8 },
    );
    loft(
      shape,
      [
        [0.13, 0.66, 0.66, { c: shade(cloth, 0.72) }],
        [0.17, 0.5, 0.5, { c: cloth }],
        [0.2, 0.3, 0.3],
        [0.215, 0.01, 0.01],
      ],
      { seg: 22 },
    );
  });
  shape.at([0, 0, 0], [0, 0, 0], [size, high, size], () => {
    for (const nth of [0, 1])
      shape.at([0, 0.21 - nth * 0.012, -0.12 + nth * 0.26], [0, 0, 0], 1, () =>
        slab(shape, rounded(chevron(0.5, 0.34, 0.16), 0.03, 2), [
          [0, 0, '#ffffff'],
          [0.01, 0.012, '#ffffff'],
        ]),
      );
  });
}

/** A springy bolster across the way, with its middle at the origin: whoever comes over it hops, and gains charge. */
export function drawSpring(shape: Shape, width: number, long: number): void {
  slab(shape, insetRectangle(width, long, 0.16), [
    [0.02, 0, shade(BLUE, 0.55)],
    [0, 0.04, shade(BLUE, 0.7)],
    [0.015, 0.075, '#ffffff'],
    [0.05, 0.09, '#ffffff'],
    [0.055, 0.09, BLUE],
    [0.11, 0.115, BLUE],
    [0.19, 0.125, mix(BLUE, '#ffffff', 0.25)],
  ]);
  const sign = (x: number, outline: Outline, color: string) =>
    shape.at([x, 0.12, 0], [0, 0, 0], 1, () =>
      slab(shape, rounded(outline, 0.02, 2), [
        [0, 0, shade(color, 0.85)],
        [0.008, 0.02, color],
      ]),
    );
  for (const side of [1, -1]) sign(side * 0.72, chevron(0.34, 0.36, 0.14), '#ffffff');
  sign(0, bolt(0.46, 0.4), CHARGE);
}

const CHEVRONS = [ink.chevron0, ink.chevron1, ink.chevron2];

/** A strip that makes faster, with its middle at the origin. Light runs through its chevrons. */
export function drawBoost(shape: Shape, width: number, long: number): void {
  slab(shape, insetRectangle(width, long, 0.2), [
    [0, 0, ORANGE],
    [0, 0.02, ORANGE],
    [0.025, 0.035, mix(ORANGE, '#ffffff', 0.25)],
    [0.06, 0.035, ORANGE],
    [0.075, 0.026, shade(ORANGE, 0.9)],
  ]);
  const each = (long - 0.26) / CHEVRONS.length;
  const wide = width * 0.76;
  CHEVRONS.forEach((light, nth) => {
    shape.at([0, 0.026, (nth - 1) * each + wide * 0.09], [0, 0, 0], 1, () =>
      slab(shape, rounded(chevron(wide, each * 0.9, each * 0.44), 0.05, 2), [
        [0, 0, shade('#ffcf2e', 0.85)],
        [0.008, 0.02, light],
        [0.014, 0.022, light],
      ]),
    );
  });
}
