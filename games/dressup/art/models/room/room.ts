/*
 * Builds the two sets of the dressing room, each as one Shape: homeSet with the arch and podium,
 * standSet with its shelves of colours. Both lay a wall and a tiled floor first and then add
 * furniture from the props at fixed places. Flat surfaces are made by hand between shape.begin and
 * shape.end, with fresh points for each face so that tones keep hard edges. sunPanel, rug and
 * archBulbs belong to neither set and are called apart.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { circle, type Outline } from '../../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, ring, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { cloth } from '../cloth/ribbon.ts';

import { starOf } from '../outlines.ts';
import { COLOURS } from '../pictures/fabrics.ts';
import { LOOK } from './palette.ts';
import { bag, clothRoll, foldedCloth, hatbox, pot, roseTree, shelf, spool, stool } from './props.ts';

// The dressing room: a lilac salon with a lit arch for the figure, and the colour corner behind the stand.
// Each set is built round its own middle, seen from +z, in centimetres. The home set stands turned by 90 degrees
// at HOME, so that both share one corner of one room.

export const HOME = [-150, 0, 72];
const HEIGHT = 296;
/** Walls go on as plain colour: on the way to the stand, the tallest phones look up there. */
const CEILING = 420;

// Wall with soft upright stripes and a cream skirting board.
function wall(shape: Shape, from: number, to: number, z: number) {
  shape.begin();
  // Stripes of about 12 are fitted to a whole number: a wall of 328 gets 27 stripes of 12.15.
  const columns = Math.round((to - from) / 12);
  const width = (to - from) / columns;
  const levels = [0, 60, 130, 200, HEIGHT, CEILING];
  for (let i = 0; i < columns; i++) {
    const [x0, x1] = [from + i * width, from + (i + 1) * width];
    for (let k = 0; k < levels.length - 1; k++) {
      // The blend ends at HEIGHT, so the band from there to CEILING has one colour at both edges.
      const tone = (y: number) =>
        shade(mix(LOOK.wall[0], LOOK.wall[1], smooth(0, HEIGHT, y)), i % 2 ? 0.965 : 1);
      const [a, b] = [levels[k], levels[k + 1]];
      const corners: Outline = [
        [x0, a!],
        [x1, a!],
        [x1, b!],
        [x0, b!],
      ];
      const [p, q, r, s] = corners.map(([x, y]) => shape.point(x, y, z, tone(y)));
      shape.quad(p!, q!, r!, s!);
    }
  }
  shape.end({ flat: true });
  const middle = (from + to) / 2;
  box(shape, [middle, 7, z + 1.5], [to - from, 14, 3], 1, LOOK.cream, { steps: 1 });
  box(shape, [middle, 15, z + 2], [to - from, 2, 4.4], 1, LOOK.gold, { steps: 1 });
}

// Cuts a convex outline off beyond a line: axis 0 or 1, side 1 keeps larger values.
function cut(outline: Outline, axis: 0 | 1, limit: number, side: number): Outline {
  return outline.flatMap((p, i): Outline => {
    const q = outline[(i + 1) % outline.length]!;
    const [a, b] = [side * (p[axis] - limit), side * (q[axis] - limit)];
    // With a of 4 and b of -2 the crossing lies 4 / 6 of the way from p to q. If a equals b the
    // share is not finite, but then the product below is not negative and the share goes unused.
    const share = a / (a - b);
    const crossing: Outline = a * b < 0 ? [[p[0] + (q[0] - p[0]) * share, p[1] + (q[1] - p[1]) * share]] : [];
    // A point on the line is kept once, without a crossing; an outline wholly beyond it comes out
    // empty.
    return a >= 0 ? [p, ...crossing] : crossing;
  });
}

// Diamond tiles in two close tones inside a rectangle; (ox, oz) keeps neighbours in step.
function tiles(
  shape: Shape,
  [x0, x1]: [number, number],
  [z0, z1]: [number, number],
  [ox, oz]: [number, number],
  size = 34,
) {
  const half = size / 2;
  shape.begin();
  // Diamonds reach half a size past their middles, so the rows and columns start early and end
  // late, and the cuts trim what sticks out.
  for (let row = Math.floor((z0 - oz) / half) - 1; oz + row * half < z1 + half; row++) {
    for (let i = Math.floor((x0 - ox) / size) - 1; ox + i * size < x1 + size; i++) {
      // A negative odd row leaves -1 as its remainder, so Math.abs is needed here and for the
      // index into LOOK.floor.
      const x = ox + i * size + (Math.abs(row % 2) ? half : 0);
      const z = oz + row * half;
      let outline: Outline = [
        [x, z + half],
        [x + half, z],
        [x, z - half],
        [x - half, z],
      ];
      const limits: [axis: 0 | 1, limit: number, side: number][] = [
        [0, x0, 1],
        [0, x1, -1],
        [1, z0, 1],
        [1, z1, -1],
      ];
      for (const [axis, limit, side] of limits) outline = cut(outline, axis, limit, side);
      const points = outline.map(([px, pz]) => shape.point(px, 0, pz, LOOK.floor[Math.abs(row % 2)]));
      // A fan from the first point fits any convex outline; fewer than three points draw nothing.
      for (let k = 2; k < points.length; k++) shape.triangle(points[0], points[k - 1], points[k]);
    }
  }
  shape.end({ flat: true });
}

// Velvet curtain from the ceiling, gathered by a gold tie.
function curtain(shape: Shape, x: number, z: number, side: number, width = 46, height = HEIGHT) {
  const [rows, columns] = [16, 40];
  const grid = Array.from({ length: rows + 1 }, (_, r) => {
    const y = height * (1 - r / rows);
    const tie = Math.exp(-(((y - 96) / 46) ** 2));
    // At the tie 0.44 of the width is left, 20.24 of 46; below it the cloth spreads again, but to
    // 0.82 of the width at most.
    const wide = width * (1 - 0.56 * tie) * (y < 96 ? 0.72 + 0.1 * smooth(96, 0, y) : 1);
    return Array.from({ length: columns + 1 }, (_, s): Point => {
      const t = s / columns;
      const wave = Math.cos(t * Math.PI * 2 * 6.5);
      const out = 3.4 * wave * (1 - 0.45 * tie) + 5 * tie * Math.sin(t * Math.PI);
      return [x + side * (width / 2 - wide * t), y, z + out];
    });
  });
  // The wave must match the one in the grid: both have 6.5 folds, which puts the light tone on the
  // crests.
  const tone = (r: number, s: number) => {
    const wave = Math.cos(s * Math.PI * 2 * 6.5);
    return mix(mix(LOOK.deepRose, LOOK.rose, 0.5 + 0.5 * wave), '#b03a72', 0.25 * r);
  };
  // On the right the columns run from right to left; they are reversed to face the same way as on
  // the left, and the tone is read backwards to follow.
  cloth(
    shape,
    side > 0 ? grid.map((row) => [...row].reverse()) : grid,
    (r, s) => tone(r, side > 0 ? 1 - s : s),
    1,
  );
  // The gathered cloth covers 0.44 of the width from the outer edge, so its middle lies 0.22 in.
  const centre = x + side * (width / 2 - width * 0.22);
  shape.at([centre, 96, z + 3], [0, 0, side * 8], 1, () =>
    ring(shape, [0, 0, 0], [width * 0.24, 7], [1.0, 2.6], LOOK.gold, { n: 28, seg: 7 }),
  );
  ball(shape, [centre - side * 2, 86, z + 11], [2.2, 3.6, 2.2], LOOK.gold, { seg: 10, rings: 7 });
}

/** Places of the bulbs on the arch; they glow, so they are drawn apart. */
export function archBulbs({ half = 58, spring = 138, z = -105 } = {}) {
  const places: Point[] = [];
  // With the defaults seven pairs run from 22 to 121; stopping 8 short of spring keeps them clear
  // of the first bulbs of the arc.
  for (let y = 22; y < spring - 8; y += 16.5) places.push([-half, y, z], [half, y, z]);
  for (let i = 0; i <= 11; i++) {
    const angle = (i / 11) * Math.PI;
    places.push([half * Math.cos(angle), spring + half * Math.sin(angle), z]);
  }
  return places;
}

function arch(shape: Shape, { half = 58, spring = 138, z = -116 } = {}) {
  const outline: Outline = [
    [half, 0],
    [half, spring * 0.5],
    [half, spring],
  ];
  // The ends, 0 and 17, are left out, as the straight sides already hold those points.
  for (let i = 1; i <= 16; i++) {
    const angle = (i / 17) * Math.PI;
    outline.push([half * Math.cos(angle), spring + half * Math.sin(angle)]);
  }
  outline.push([-half, spring], [-half, spring * 0.5], [-half, 0]);
  // Glowing back: peach low, rose high, with soft rays from behind the figure.
  shape.begin();
  const centre: [number, number] = [0, 92];
  const inner = outline.map(([x, y]): [number, number] => [x * 0.97, y]);
  const tone = (x: number, y: number) =>
    mix(mix('#fff6dc', '#ffd0da', smooth(10, 110, Math.hypot(x, y - 92))), '#ffb4d2', smooth(110, 200, y));
  for (let i = 0; i < inner.length - 1; i++) {
    for (let k = 0; k < 3; k++) {
      const ray = (i + 1) % 2 ? 1 : 0.965;
      // Goes from the centre at t 0 to the outline at t 1, so three rings of quads fill each ray;
      // in the innermost, two corners meet at the centre.
      const at = (j: number, t: number) => {
        const [innerX, innerY] = inner[j]!;
        const [x, y] = [centre[0] + (innerX - centre[0]) * t, centre[1] + (innerY - centre[1]) * t];
        return shape.point(x, y, z, shade(tone(x, y), ray));
      };
      shape.quad(at(i, k / 3), at(i, (k + 1) / 3), at(i + 1, (k + 1) / 3), at(i + 1, k / 3));
    }
  }
  const [a, b] = [inner[0]!, inner.at(-1)!];
  shape.triangle(
    shape.point(...centre, z, tone(...centre)),
    shape.point(...b, z, tone(...b)),
    shape.point(...a, z, tone(...a)),
  );
  shape.end({ flat: true });
  tube(
    shape,
    outline.map(([x, y]) => [x, y, z + 5]),
    [6.4, 4.6],
    '#ff9dbd',
    { seg: 10, n: 60 },
  );
  // The arc is raised by the same 0.13 as the sides are widened, so it stays round: its top goes
  // from 196 to 203.54, which is 65.54 above spring, like its new half width.
  tube(
    shape,
    outline.map(([x, y]) => [x * 1.13, y + (y > spring ? (y - spring) * 0.13 : 0), z + 3]),
    1.5,
    LOOK.gold,
    { seg: 6, n: 60 },
  );
}

export function podium(shape: Shape, y = 0) {
  const sides = (low: number, high: number, radius: number, count: number) => {
    slab(shape, circle(radius, 48), [
      [0.6, low, shade(LOOK.rose, 0.8)],
      [0, low + 0.7, LOOK.rose],
      [0, high - 1.2, LOOK.cream],
      [1.2, high, LOOK.cream],
    ]);
    for (let i = 0; i < count; i++) {
      const angle = ((i + 0.5) / count) * Math.PI * 2;
      ball(
        shape,
        [radius * Math.cos(angle), (low + high) / 2, radius * Math.sin(angle)],
        (high - low) * 0.2,
        LOOK.gold,
        { seg: 6, rings: 4 },
      );
    }
  };
  sides(y, y + 5, 54, 30);
  sides(y + 5, y + 10, 42, 24);
  ring(shape, [0, y + 9.6, 0], 41, [0.9, 0.7], LOOK.gold, { n: 48, seg: 6 });
  // Star inlay on top, pointing at the camera.
  slab(
    shape,
    starOf(33, 0.56).map(([a, b]) => [a, b]),
    [
      [0, y + 9.9, '#ffd9e2'],
      [0.1, y + 10.15, '#ffd9e2'],
    ],
  );
  // Its top is 0.1 above the larger star's, as faces at one height would flicker.
  slab(shape, starOf(24, 0.56), [
    [0, y + 10.1, '#fff6ee'],
    [0.1, y + 10.25, '#fff6ee'],
  ]);
}

/** Home: the figure stands on the podium in front of the lit arch. */
export function homeSet() {
  const shape = new Shape();
  wall(shape, -144, 184, -122);
  tiles(shape, [-144, 184], [-122, 54], [0, 0]);
  arch(shape);
  for (const side of [1, -1]) curtain(shape, side * 92, -92, side);
  podium(shape);
  hatbox(shape, [-66, 0, -44], 16, 18, '#8fded3', LOOK.cream, 10);
  // The lid below ends at 18 + 1.2, so at 19 this box sinks in by 0.2 and no gap shows.
  hatbox(shape, [-65, 19, -45], 12.5, 14, '#ff9dbd', '#ffd3df', -30);
  bag(shape, [-47, 0, -66], '#a98df0', 1.15, 18);
  roseTree(shape, [70, 0, -62], 1.3);
  stool(shape, [66, -14], '#8fded3');
  return shape;
}

/** The wall behind the stand. */
const BACK = -112;

/** Round panel behind the stand, with soft rays: every garment colour stands out from it. */
export function sunPanel(shape = new Shape()): Shape {
  const [x, y, z, radius] = [0, 92, BACK + 2, 62];
  const rays = 32;
  shape.begin();
  const at = (i: number, r: number, tone: Ink) => {
    const angle = (i / rays) * Math.PI * 2;
    return shape.point(x + r * Math.cos(angle), y + r * Math.sin(angle), z, tone);
  };
  for (let i = 0; i < rays; i++) {
    const tone = (t: number) => shade(mix('#b49cf6', '#8d72e4', t), i % 2 ? 1 : 1.05);
    const middle = radius * 0.55;
    shape.triangle(at(i, 0, tone(0)), at(i, middle, tone(0.45)), at(i + 1, middle, tone(0.45)));
    shape.quad(
      at(i, middle, tone(0.45)),
      at(i, radius, tone(1)),
      at(i + 1, radius, tone(1)),
      at(i + 1, middle, tone(0.45)),
    );
  }
  shape.end({ flat: true });
  shape.at([x, y, z + 1], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], radius, [3, 2.6], LOOK.cream, { n: 64, seg: 8 });
    ring(shape, [0, 0, 0], radius + 3.6, [0.9, 1.6], LOOK.gold, { n: 64, seg: 6 });
  });
  return shape;
}

// Pennants on a cord under the ceiling.
function bunting(shape: Shape, z: number) {
  const tones = ['#ff8fb3', '#fff4e6', '#8fe0d6', '#ffd45e', '#fff4e6'];
  // The cord hangs at 214 in the middle and climbs to 230 at 90 and 237.04 at 108, where it ends.
  const sag = (x: number) => 214 + 16 * (x / 90) ** 2;
  tube(
    shape,
    Array.from({ length: 13 }, (_, i) => [(i - 6) * 18, sag((i - 6) * 18), z]),
    0.7,
    LOOK.cream,
    { seg: 5, n: 36 },
  );
  // Adding 10 keeps the tone index from going negative: -7 gives 3, where -7 % 5 would be -2.
  for (let i = -7; i <= 7; i++) {
    const x = i * 14;
    const outline: Outline = [
      [-5.6, 0],
      [5.6, 0],
      [0, 13.5],
    ];
    // The turn points the outline's second axis down, so the tip at 13.5 hangs below the cord.
    shape.at([x, sag(x) - 0.6, z + 0.4], [90, 0, 0], 1, () =>
      slab(shape, outline, [
        [0.2, -0.3, tones[(i + 10) % 5]],
        [0, 0.3, tones[(i + 10) % 5]],
      ]),
    );
  }
}

/**
 * The colour corner: shelves of paint, thread and cloth on both sides, a calm round panel in the middle.
 */
export function standSet() {
  const shape = new Shape();
  wall(shape, -272, 122, BACK);
  // The grid starts from HOME, where the home floor has its own origin; diamonds look the same
  // after a quarter turn, so the tiles meet in step.
  tiles(shape, [-96, 122], [BACK, 216], [HOME[0], HOME[2]]);
  bunting(shape, BACK + 14);
  const colours = COLOURS;
  const z = BACK + 11;
  for (const side of [1, -1]) {
    for (const y of [44, 92, 140, 188]) shelf(shape, side * 88, y, z, 46);
  }
  // Things stand 1.5 above a shelf's y: 141.5 is the top of the board at 140. Gold rims are 13.6
  // across, so steps of 14.5 leave 0.9 between pots.
  [1, 2, 3].forEach((n, i) => {
    pot(shape, -102 + i * 14.5, 141.5, z, colours[n]);
  });
  [4, 5, 6].forEach((n, i) => {
    pot(shape, -102 + i * 14.5, 93.5, z, colours[n]);
  });
  [7, 8, 9].forEach((n, i) => {
    pot(shape, 74 + i * 14.5, 141.5, z, colours[n]);
  });
  foldedCloth(shape, -88, 45.5, z, ['#ff9dbd', '#fff0dc', '#8fded3', '#ffd36e']);
  foldedCloth(shape, 84, 93.5, z, ['#ffd36e', '#ff9dbd', '#fff0dc']);
  spool(shape, 101, 93.5, z, colours[6], 1.1);
  [
    [70, 2],
    [79, 5],
    [88, 7],
    [97, 9],
  ].forEach(([x, n], i) => {
    spool(shape, x, 45.5, z + (i % 2) * 3, colours[n], 0.95);
  });
  clothRoll(shape, -76, 189.5, z, '#8fded3', 34);
  clothRoll(shape, -87, 189.5, z, '#ff9dbd', 40);
  clothRoll(shape, -98, 189.5, z, '#ffd36e', 31);
  hatbox(shape, [84, 189.5, z], 10, 14, '#ff9dbd', LOOK.cream);
  return shape;
}

/** The rug under the stand. */
export function rug(shape: Shape): Shape {
  // The first number draws the outline in: from a radius of 48 the light bands lie at 46.6, 40 and
  // 38.6.
  slab(shape, circle(48, 56), [
    [0, 0.1, '#ff9dbd'],
    [0, 0.9, '#ff9dbd'],
    [1.4, 1.3, '#ffd3df'],
    [8, 1.3, '#fff2ea'],
    [9.4, 1.3, '#ffd3df'],
  ]);
  return shape;
}
