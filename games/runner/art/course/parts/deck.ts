import { mix, shade } from '../../shape/colors.ts';
import { insetRectangle, roundedRectangle } from '../../shape/outlines.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { loft, slab } from '../../shape/solids.ts';
import { COURSE } from '../colors.ts';
import { WIDTH } from '../sizes.ts';

// A floor over the sea: a thick slab with panels, kerbs at its sides and pillars below.

const THICK = 0.55;
const PANEL = 1.9;
const PILLAR_EVERY = 9;
const WHITE = '#ffffff';

/** A floor from `from` to `to`, its top at height `y`; the sea lies at 0. */
export function drawDeck(shape: Shape, from: number, to: number, y: number, { pillars = true } = {}): void {
  const length = to - from;
  shape.at([0, y, (from + to) / 2], [0, 0, 0], 1, () => {
    drawSlab(shape, length);
    drawPanels(shape, length);
  });
  for (const side of [-1, 1]) drawKerb(shape, side * (WIDTH / 2 - 0.17), y, from + 0.14, to - 0.14);
  if (!pillars) return;
  const count = Math.max(1, Math.round(length / PILLAR_EVERY));
  for (let nth = 0; nth < count; nth++)
    drawPillar(shape, 0, from + (length * (nth + 0.5)) / count, y - THICK + 0.02);
}

function drawSlab(shape: Shape, length: number): void {
  const { side, underside, margin } = COURSE;
  slab(shape, insetRectangle(WIDTH, length, 0.28), [
    [0.32, -THICK, shade(underside, 0.72)],
    [0.1, -THICK + 0.03, shade(underside, 0.8)],
    [0.02, -THICK + 0.12, underside],
    [0, -0.26, underside],
    [0, -0.24, side],
    [0, -0.07, mix(side, WHITE, 0.12)],
    [0.02, -0.02, mix(side, WHITE, 0.35)],
    [0.07, 0, mix(side, WHITE, 0.35)],
    [0.1, 0, margin],
  ]);
}

function drawPanels(shape: Shape, length: number): void {
  const count = Math.max(1, Math.round(length / PANEL));
  const panel = (length - 0.3) / count;
  for (let nth = 0; nth < count; nth++) {
    const ink = nth % 2 ? COURSE.floor : COURSE.otherFloor;
    const z = -length / 2 + 0.15 + panel * (nth + 0.5);
    shape.at([0, 0, z], [0, 0, 0], 1, () => {
      slab(shape, insetRectangle(WIDTH - 0.86, panel - 0.045, 0.17), [
        [0, 0.001, mix(ink, COURSE.joint, 0.8)],
        [0.016, 0.014, mix(ink, WHITE, 0.45)],
        [0.04, 0.0145, ink],
      ]);
    });
    if (panel > 1)
      for (const side of [-1, 1])
        shape.at([side * 0.56, 0.0155, z], [0, 0, 0], 1, () => {
          const dash = mix(ink, WHITE, 0.5);
          slab(shape, roundedRectangle(0.055, 0.4, 0.027, 2), [
            [0, 0, dash],
            [0.004, 0.003, dash],
          ]);
        });
  }
}

const BLOCK = 0.66;
/** The kerb's outline across, from the outside to the inside. */
const ACROSS: [x: number, y: number][] = [
  [-0.11, -0.02],
  [-0.11, 0.1],
  [-0.06, 0.15],
  [0.06, 0.15],
  [0.11, 0.1],
  [0.11, -0.02],
];

/** Red and white blocks with a groove between them. */
function drawKerb(shape: Shape, x: number, y: number, from: number, to: number): void {
  const count = Math.max(1, Math.round((to - from) / BLOCK));
  const length = (to - from) / count;
  for (let nth = 0; nth < count; nth++) {
    const ink = nth % 2 ? COURSE.red : COURSE.white;
    const begin = from + nth * length;
    shape.begin();
    const rings = [
      [begin + 0.004, 0.78],
      [begin + 0.05, 1],
      [begin + length - 0.05, 1],
      [begin + length - 0.004, 0.78],
    ].map(([z, size]) =>
      ACROSS.map(([dx, dy], at) =>
        shape.point(x + dx * size!, y + dy * size!, z!, at === 0 || at === 5 ? shade(ink, 0.8) : ink),
      ),
    );
    shape.join(rings, { open: true, flip: true });
    const [first, last] = [rings[0]!, rings[3]!];
    for (let at = 1; at < 5; at++) {
      if (nth === 0) shape.triangle(first[0]!, first[at]!, first[at + 1]!);
      if (nth === count - 1) shape.triangle(last[0]!, last[at + 1]!, last[at]!);
    }
    shape.end();
  }
}

const UNDER_WATER = -0.4;

/** Stands in the sea and carries what is at height `top`. */
export function drawPillar(shape: Shape, x: number, z: number, top: number, radius = 0.34): void {
  const { pillar, pillarBand, water } = COURSE;
  const height = top - UNDER_WATER;
  const at = (share: number) => UNDER_WATER + height * share;
  shape.at([x, 0, z], [0, 0, 0], 1, () => {
    loft(
      shape,
      [
        [UNDER_WATER, radius * 1.15, radius * 1.15, { c: mix(pillarBand, water, 0.55) }],
        [at(0.2), radius * 1.02, radius * 1.02, { c: mix(pillar, water, 0.3) }],
        [at(0.42), radius * 0.98, radius * 0.98, { c: mix(pillarBand, water, 0.16) }],
        [at(0.56), radius * 0.98, radius * 0.98, { c: mix(pillar, water, 0.08) }],
        [top - 0.55, radius, radius, { c: pillar }],
        [top - 0.3, radius * 1.1, radius * 1.1, { c: pillarBand }],
        [top - 0.1, radius * 1.7, radius * 1.7],
        [top + 0.02, radius * 1.9, radius * 1.9],
      ],
      { seg: 12 },
    );
  });
  drawFoam(shape, [x, 0.05, z], radius);
}

/** Rings of foam round what stands in the sea: how far out, how wide, how white. */
const RINGS = [
  [1.9, 0.32, 1],
  [2.9, 0.13, 0.8],
  [3.7, 0.07, 0.62],
] as const;

export function drawFoam(shape: Shape, [x, y, z]: Point, radius: number): void {
  const points = 26;
  RINGS.forEach(([out, wide, white], nth) => {
    shape.begin();
    const ring = (edge: number) =>
      Array.from({ length: points }, (_, at) => {
        const angle = (at / points) * Math.PI * 2;
        const wobble = 1 + 0.05 * Math.sin(angle * (5 + nth) + x + z) + 0.03 * Math.sin(angle * (9 + nth));
        const far = radius * (out + edge * wide) * wobble;
        return shape.point(
          x + far * Math.cos(angle),
          y,
          z + far * Math.sin(angle),
          mix('#4fa9d6', WHITE, white),
        );
      });
    shape.join([ring(-1), ring(1)], { flip: true });
    shape.end();
  });
}
