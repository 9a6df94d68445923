/*
 * Draws the drill as a bit and a handle, with a decoration for each look. DRILLS puts the looks in
 * the order of the table; drawHandle takes one of them, turns the profile in its colours and then
 * lets it decorate the same Shape. Most decorations find the surface through bodyAt, which repeats
 * the handle's middle part as a formula, so the two must change together.
 */
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, ring, tube } from '../../../../../tools/art/shape/solids.ts';
import { namesOf, TOOL_CLASSES } from '../../../tables/choices.ts';
import { lying } from '../things/lathe.ts';
import { gem, pearl } from '../things/trinkets.ts';

// The drill and its looks, in centimetres: the bit's tip is the origin, the handle runs towards +z.

const GOLD = '#ffc94d';
const RAINBOW = ['#ff8fb6', '#ffc27a', '#ffe98a', '#9be8a8', '#8fd3ff', '#c5a6ff'];

interface Drill {
  body: Ink;
  ends: Ink;
  rings: Ink;
  /** What is special on it. */
  decorate(shape: Shape): void;
}

/** Half the thickness of the handle. */
const bodyAt = (z: number) =>
  z < 4.2 ? 0.87 + 0.2 * (z - 3.35) : z < 6.2 ? 1.04 + 0.065 * (z - 4.2) : 1.17 - 0.03 * (z - 6.2);

/**
 * Some entries name drawing functions that stand further down. This works because function
 * declarations exist before the module's code runs; as constants they would fail here on loading.
 */
const LOOKS: Record<keyof typeof TOOL_CLASSES.drill, Drill> = {
  candy: {
    body: '#ff7fa8',
    ends: '#ffffff',
    rings: GOLD,
    decorate: (shape) => wind(shape, 4, () => '#ffffff'),
  },
  mint: { body: '#48d3bd', ends: '#eafff9', rings: '#ffffff', decorate: drawDots },
  bee: { body: '#ffcf3a', ends: '#4a3a4d', rings: '#ffffff', decorate: drawBee },
  carrot: { body: '#ff8f3a', ends: '#ffb46b', rings: '#7ed36a', decorate: drawLeaves },
  unicorn: {
    body: '#ffffff',
    ends: '#d9c8ff',
    rings: GOLD,
    decorate(shape) {
      // Six equal bands of colour along the cord: a share of 0.5 gives index 3. The limit of 5
      // keeps a share of exactly 1 inside the list.
      wind(shape, 3, (share) => mix(RAINBOW[Math.min(5, Math.floor(share * 6))]!, '#ffffff', 0.1));
      drawGems(shape, ['#ff9ccf', '#9ce4ff', '#ffe08a']);
    },
  },
  jewel: {
    body: '#8c5cff',
    ends: '#c3a6ff',
    rings: GOLD,
    decorate(shape) {
      drawGems(shape, ['#ff5fa0', '#5fe0ff', '#ffe25f']);
      for (let nth = 0; nth < 6; nth++) {
        const angle = (nth / 6) * Math.PI * 2;
        // The handle's radius is about 1.03 at 8.55, so pearls centred at 1.05 are sunk almost to
        // the half.
        pearl(shape, [1.05 * Math.cos(angle), 1.05 * Math.sin(angle), 8.55], 0.22);
      }
    },
  },
};

/** In the order of the shop. */
export const DRILLS: Drill[] = namesOf(TOOL_CLASSES.drill).map((name) => LOOKS[name]);

/** The ridged bit of gold and its stem. */
export function drawBit(shape: Shape): void {
  lying(
    shape,
    [
      [0, 0.1, '#ffe0a6'],
      [0.06, 0.2],
      [0.8, 0.3],
      [0.8, 0.3, shade(GOLD, 0.9)],
      [0.95, 0.3],
      [1, 0.14],
      [1, 0.14, '#dfe4ee'],
      [1.75, 0.14],
    ],
    { seg: 14 },
  );
  // Ridges from 0.14 to 0.74. Their radius grows from 0.2 to 0.28 along with the bit, so they
  // stand out by about 0.01 at both ends.
  for (let nth = 0; nth < 5; nth++)
    shape.at([0, 0, 0.14 + nth * 0.15], [90, 0, 0], 1, () =>
      ring(shape, [0, 0, 0], 0.2 + 0.02 * nth, 0.022, shade(GOLD, 0.82), { n: 12, seg: 4 }),
    );
}

/**
 * The rows from 3.35 to 7.9 are the ones that bodyAt follows: 0.87, 1.04, 1.17 and 1.12. If they
 * change alone, cords, dots and stripes float above the surface or vanish in it.
 */
export function drawHandle(shape: Shape, { body, ends, rings, decorate }: Drill): void {
  lying(
    shape,
    [
      [1.7, 0.3, rings],
      [1.75, 0.48],
      [2.05, 0.56],
      [2.05, 0.54, ends],
      [2.3, 0.64],
      [3.1, 0.84],
      [3.1, 0.9, rings],
      [3.35, 0.93],
      [3.35, 0.87, body],
      [4.2, 1.04],
      [6.2, 1.17],
      [7.9, 1.12],
      [7.9, 1.18, rings],
      [8.2, 1.18],
      [8.2, 1.1, ends],
      [8.9, 0.96],
    ],
    { cap1: 0.5, seg: 26 },
  );
  decorate(shape);
}

/** Cords that wind round the handle. */
function wind(shape: Shape, count: number, ink: (share: number) => Ink): void {
  // Cords start at even distances round the handle. Each runs from 3.5 to 7.82, inside the body's
  // part, and turns by 4.8 radians, about three quarters of a round.
  for (let nth = 0; nth < count; nth++) {
    const points = Array.from({ length: 17 }, (_, step): Point => {
      const z = 3.5 + step * 0.27;
      const angle = (nth / count) * Math.PI * 2 + step * 0.3;
      // Sinks the cord's middle line by 0.06; with a radius of 0.15 it still stands out by 0.09.
      const far = bodyAt(z) - 0.06;
      return [far * Math.cos(angle), far * Math.sin(angle), z];
    });
    tube(shape, points, 0.15, ink, { seg: 6, n: 26 });
  }
}

function drawDots(shape: Shape): void {
  for (let nth = 0; nth < 18; nth++) {
    // Three rows of six, at 4.1, 5.6 and 7.1. Half a step is added per row, so the second row sits
    // at 30 degrees, between the dots of the first.
    const row = Math.floor(nth / 6);
    const z = 4.1 + row * 1.5;
    const angle = ((nth % 6) + row / 2) * (Math.PI / 3);
    ball(shape, [bodyAt(z) * Math.cos(angle), bodyAt(z) * Math.sin(angle), z], 0.17, '#ffffff', {
      seg: 8,
      rings: 5,
    });
  }
}

function drawBee(shape: Shape): void {
  // The stripes are separate sleeves, about 0.012 wider than the body, so that the two surfaces do
  // not coincide. The last one ends at 7.55, before the ring at 7.9.
  for (const z of [4.3, 5.6, 6.9])
    lying(
      shape,
      [
        [z, bodyAt(z) + 0.012, '#4a3a4d'],
        [z + 0.65, bodyAt(z + 0.65) + 0.014],
      ],
      { seg: 26 },
    );
  for (const side of [1, -1])
    shape.at([side * 1.1, 0.6, 6], [0, side * 28, side * 24], [side, 1, 1], () =>
      ball(shape, [0.75, 0, 0.3], [0.95, 0.09, 0.6], '#e8f8ff', { seg: 12, rings: 6 }),
    );
}

function drawLeaves(shape: Shape): void {
  for (let nth = 0; nth < 5; nth++)
    shape.at([0, 0, 9.2], [0, (nth - 2) * 24, 0], 1, () => {
      // The fan spreads from −48 to 48 degrees, and the middle leaf is the longest: 1.1, 1.3, 1.5,
      // 1.3, 1.1. Odd leaves start 0.1 higher and are darker, which keeps neighbours apart.
      const tip: Point = [0, 0.1, 1.5 - 0.2 * Math.abs(nth - 2)];
      cone(shape, [0, 0.1 * (nth % 2), 0], tip, 0.22, 0.3, nth % 2 ? '#6cc85a' : '#8be074');
    });
}

function drawGems(shape: Shape, inks: Ink[]): void {
  inks.forEach((ink, nth) => {
    gem(shape, [0, bodyAt(4.6 + nth) - 0.03, 4.6 + nth * 1.15], 0.32, ink, nth * 20);
  });
}
