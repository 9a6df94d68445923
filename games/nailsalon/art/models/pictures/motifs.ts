/*
 * Draws the motifs for nails as lists of SVG marks around their own zero point, with y going down.
 * Marks are painted in the order of the list, so whatever must lie on top comes later. MOTIFS
 * joins each drawing with its row and the pixel count from the game's table. drawMotif in
 * onNail.ts then moves the marks to that row and scales them until the count is near, so what
 * matters here is proportion, not final size.
 */
import { namesOf, PICTURE_PIXELS, type PictureName } from '../../../tables/choices.ts';
import { arc, disc, heart, line, oval, path, petals, star } from './marks.ts';

/**
 * Multiplying x, and the angle of slanted ovals, by the side mirrors a shape about the middle, so
 * that each pair is written once.
 */
const SIDES = [-1, 1] as const;
const INK = '#3a2b45';

/** Two eyes that look up to the player. */
function eyes(x: number, y: number, apart: number, size: number): string[] {
  // The white glint goes up and to the left in both eyes, without the side in its sum, so both
  // seem lit from one place. It must follow the dark disc or be hidden by it.
  return SIDES.flatMap((side) => [
    disc(x + side * apart, y, size, INK),
    disc(x + side * apart - size * 0.25, y - size * 0.35, size * 0.36, '#ffffff'),
  ]);
}

/** Two little arcs below a nose. */
const smile = (y: number, size: number, ink: string, width: number): string[] =>
  SIDES.map((side) => line(arc(side * size, y, size, 0.2, 2.9), ink, width));

function rainbow(): string[] {
  const bands = ['#ff5d6c', '#ff9f43', '#ffdc4a', '#5fd07a', '#48b8f5', '#9a7bff'].map((ink, nth) => {
    // Bands are 6.9 thick but only 6.6 apart, so neighbours overlap by 0.3 and no gap shows. The
    // first goes from 52 to 45.1, and the second begins at 45.4.
    const [outer, inner] = [52 - nth * 6.6, 52 - nth * 6.6 - 6.9];
    return path(
      `M${-outer} 22A${outer} ${outer} 0 0 1 ${outer} 22H${inner}A${inner} ${inner} 0 0 0 ${-inner} 22Z`,
      ink,
    );
  });
  const clouds = SIDES.flatMap((side) =>
    [
      [32, 26, 13],
      [43, 32, 12],
      [22, 33, 10],
      [34, 36, 12],
    ].map(([x, y, size]) => disc(side * x!, y!, size!, '#ffffff')),
  );
  // The clouds come after the bands because they lie over the flat feet at y 22.
  return [
    ...bands,
    ...clouds,
    star(-28, -50, 12, '#ffdc4a'),
    star(20, -66, 20, '#ffdc4a'),
    star(19, -65, 11, '#fff0a0'),
    heart(-16, 72, 23, '#ff5d8f'),
    heart(24, 66, 13, '#ffffff'),
    heart(22, 92, 9, '#ffdc4a'),
  ];
}

function strawberry(): string[] {
  const seeds = [
    [-18, 0],
    [0, -6],
    [18, 0],
    [-10, 18],
    [10, 18],
    [0, 36],
    [-24, 22],
    [25, 20],
  ];
  // Leaves and stalk come after the fruit to cover its top edge. In the leaves, -1 % 2 is -1,
  // which counts as true just like 1, so the colours are the same on both sides.
  return [
    path('M0 62C-34 44-52 6-44-18C-38-36-14-34 0-26C14-34 38-36 44-18C52 6 34 44 0 62Z', '#ff4558'),
    path('M-34-10C-30-24-16-24-8-20C-20-14-28 0-28 12C-34 6-36-2-34-10Z', '#ff7f8c'),
    ...seeds.map(([x, y]) => oval(x!, y!, 2.6, 4.2, '#ffe27a')),
    ...[-2, -1, 0, 1, 2].map((leaf) =>
      oval(leaf * 14, -32 + Math.abs(leaf) * 3, 12, 7, leaf % 2 ? '#4fbf5f' : '#6ad576', leaf * 0.35),
    ),
    path('M-3-34C-4-46 2-52 8-54L12-48C6-46 4-42 4-34Z', '#3fa552'),
  ];
}

function cat(): string[] {
  // The ears reach down into the head, which is painted over them and hides their lower ends.
  const ears = SIDES.flatMap((side) => [
    path(
      `M${side * 48} 4L${side * 46}-56C${side * 44}-60 ${side * 40}-60 ${side * 36}-56L${side * 8}-32Z`,
      '#ffb25e',
    ),
    path(`M${side * 40}-18L${side * 40}-44L${side * 22}-28Z`, '#ff8fa6'),
  ]);
  // The three stripes start at the upper edge of the head; the middle one, where x is 0, goes down
  // to -14 instead of -20. The muzzle must come before nose and smile, which lie on it.
  return [
    ...ears,
    oval(0, 8, 52, 44, '#ffb25e'),
    ...[-10, 0, 10].map((x) => path(`M${x - 3}-35L${x + 3}-35L${x} ${x ? -20 : -14}Z`, '#e8893a')),
    oval(0, 24, 24, 17, '#fff3e2'),
    ...eyes(0, 6, 24, 8.5),
    oval(0, 16, 5, 3.6, '#ff6f86'),
    ...smile(22, 6, '#7a4a3a', 2.6),
    ...SIDES.map((side) => oval(side * 37, 20, 7.5, 5, '#ff9f8f')),
  ];
}

function butterfly(): string[] {
  // One side is finished before the other: upper wing, lower wing over it, then the light patch,
  // dots and feeler.
  const wings = SIDES.flatMap((s) => [
    path(`M0 4C${s * 16}-58 ${s * 60}-56 ${s * 52}-20C${s * 48} 0 ${s * 24} 8 0 8Z`, '#4c8dff'),
    path(`M0 6C${s * 20} 6 ${s * 46} 12 ${s * 40} 36C${s * 34} 60 ${s * 8} 44 0 14Z`, '#8f6bff'),
    path(
      `M${s * 10}-6C${s * 18}-42 ${s * 46}-42 ${s * 42}-20C${s * 38}-6 ${s * 22}-2 ${s * 10}-2Z`,
      '#86d8ff',
    ),
    disc(s * 26, 30, 8.5, '#ffc9ff'),
    disc(s * 42, -32, 4.5, '#ffffff'),
    line(`M0-16Q${s * 5}-40 ${s * 15}-46`, '#4a3568', 2.6),
    disc(s * 15, -46, 3.4, '#4a3568'),
  ]);
  // The body comes after the wings to cover the seam at x 0 and the roots of the feelers, which
  // start at y -16, just inside its upper end at -18.
  return [
    ...wings,
    oval(0, 10, 5.4, 28, '#4a3568'),
    petals(-14, 74, 23, 6, '#ffffff', '#ffd13c'),
    petals(26, 82, 15, 5, '#ff9fc6', '#fff2a8'),
    heart(8, -66, 12, '#ff5d8f'),
    disc(-22, -66, 5.5, '#ffffff'),
  ];
}

function cherries(): string[] {
  // Middle and radius of each fruit. As const makes these fixed triples, so their numbers can be
  // used without the exclamation marks that the seeds of the strawberry need.
  const fruits = [
    [-20, 24, 25],
    [22, 34, 23],
  ] as const;
  // Stalks end 20 above a fruit's middle, which is inside its radius of 25 or 23, so the fruits
  // must be painted after them. Both stalks start where the leaf does, at 6, -50.
  return [
    ...fruits.map(([x, y]) => line(`M6-50Q${x * 0.9}-20 ${x} ${y - 20}`, '#4faa55', 4.6)),
    path('M6-50C20-70 42-66 48-52C34-40 18-40 6-50Z', '#69cf74'),
    ...fruits.flatMap(([x, y, size]) => [
      disc(x, y, size, '#e8264f'),
      disc(x - 2, y - 2, size * 0.8, '#ff4b6c'),
      oval(x - size * 0.36, y - size * 0.4, size * 0.24, size * 0.16, '#ffd6de', -0.6),
    ]),
  ];
}

function ladybird(): string[] {
  // Spots of the right half only; mirrored, they make six.
  const spots = [
    [20, -8, 8.5],
    [24, 20, 7.5],
    [12, 38, 6],
  ] as const;
  // The shell covers the lower part of the head and begins just under the eyes. Making it taller
  // or moving the eyes down would cut into them. The shine at the end is on one side only, like
  // light.
  return [
    disc(0, -34, 20, '#3b3148'),
    ...SIDES.flatMap((side) => [disc(side * 9, -40, 5.4, '#ffffff'), disc(side * 8, -39, 2.9, '#2a2136')]),
    oval(0, 10, 42, 45, '#ff4b3e'),
    path('M-1.8-34L1.8-34L2.4 55L-2.4 55Z', '#3b3148'),
    ...SIDES.flatMap((side) => spots.map(([x, y, size]) => disc(side * x, y, size, '#3b3148'))),
    oval(-26, -18, 6, 3.6, '#ff9c90', -0.8),
  ];
}

function cupcake(): string[] {
  const cream = [
    [-24, 4, 15],
    [24, 4, 15],
    [0, 4, 18],
    [-14, -14, 15],
    [14, -14, 15],
    [0, -28, 14],
  ] as const;
  // Lighter discs lie within the cream towards the top and the left, which gives it roundness
  // without a gradient.
  const light = [
    [-20, 0, 8],
    [-12, -18, 8],
    [-2, -32, 7],
  ] as const;
  // As const is needed here: in a plain list each entry could be text or number, and disc would
  // take neither for x nor for ink.
  const sprinkles = [
    [12, -2, '#ffe25f'],
    [-4, -6, '#6fd8ff'],
    [20, 8, '#ffffff'],
    [-26, 10, '#ffe25f'],
    [6, -20, '#6fd8ff'],
  ] as const;
  // The cup's straight upper edge at y 10 is hidden by cream painted after it. Its stripes lean in
  // with the sides: the one at 18 ends at 14.4 and gets narrower on the way.
  return [
    path('M-32 10L32 10L24 56C22 60-22 60-24 56Z', '#48c9c0'),
    ...[-18, 0, 18].map((x) =>
      path(`M${x - 3.4} 10L${x + 3.4} 10L${x * 0.8 + 2.8} 58L${x * 0.8 - 2.8} 58Z`, '#8be6de'),
    ),
    ...cream.map(([x, y, size]) => disc(x, y, size, '#ff8fc0')),
    ...light.map(([x, y, size]) => disc(x, y, size, '#ffb9da')),
    disc(3, -45, 9, '#f02f56'),
    disc(0, -48, 2.8, '#ffd0da'),
    ...sprinkles.map(([x, y, ink]) => disc(x, y, 2.6, ink)),
  ];
}

function bunny(): string[] {
  // Both parts of an ear share one angle, so the pink stays in line with the white; the side makes
  // the ears lean apart. The head covers their roots.
  return [
    ...SIDES.flatMap((side) => [
      oval(side * 17, -48, 11.5, 32, '#ffffff', side * 0.12),
      oval(side * 17, -46, 5.6, 23, '#ffb3cf', side * 0.12),
    ]),
    oval(0, 12, 40, 34, '#ffffff'),
    ...eyes(0, 8, 17, 6.4),
    oval(0, 18, 4.6, 3.4, '#ff7fa4'),
    ...SIDES.map((side) => oval(side * 27, 20, 7, 4.6, '#ffc2d6')),
    ...smile(23, 4.6, '#b07a8c', 2.4),
    heart(22, -22, 11, '#ff5d8f'),
  ];
}

/**
 * The row is where the zero point lands in the nail's picture, so a smaller one lifts the whole
 * motif. The rainbow, whose hearts hang down to about 100, has 222; the bunny, with its tall ears,
 * has 250.
 */
interface Drawn {
  /** Row of its middle. */
  row: number;
  /** Marks in about 50 to each side. */
  draw(): string[];
}

/** What can be painted on a nail: flat colours without outlines. */
const DRAWN: Record<PictureName, Drawn> = {
  heart: {
    row: 230,
    draw: () => [
      heart(0, 0, 52, '#ff3f74'),
      heart(0, 1, 38, '#ff6f98'),
      oval(-22, -20, 9, 6, '#ffd3df', -0.6),
      heart(26, 60, 17, '#ffc93c'),
      heart(-24, 66, 12, '#ffffff'),
      heart(-22, -62, 13, '#ffffff'),
    ],
  },
  rainbow: { row: 222, draw: rainbow },
  strawberry: { row: 235, draw: strawberry },
  cat: { row: 235, draw: cat },
  daisies: {
    row: 235,
    draw: () => [
      petals(-8, -34, 34, 7, '#ffffff', '#ffd13c'),
      petals(20, 28, 27, 6, '#ff9fc6', '#fff2a8'),
      petals(-26, 52, 19, 6, '#ffffff', '#ffd13c'),
      oval(34, -8, 10, 5, '#67cf85', -0.9),
      oval(-32, 16, 11, 5, '#67cf85', 0.7),
    ],
  },
  butterfly: { row: 222, draw: butterfly },
  stars: {
    row: 230,
    // The pale star has the same angle as the large one under it, so their corners stay in line.
    draw: () => [
      star(0, 0, 40, '#ffd23f', -0.1),
      star(0, 1, 26, '#ffe98a', -0.1),
      star(-26, -50, 16, '#ffffff', 0.2),
      star(27, -58, 11, '#ffd23f', -0.2),
      star(28, 48, 18, '#ffffff', 0.25),
      star(-28, 56, 13, '#ffd23f'),
    ],
  },
  cherries: { row: 245, draw: cherries },
  ladybird: { row: 235, draw: ladybird },
  cupcake: { row: 240, draw: cupcake },
  bunny: { row: 250, draw: bunny },
};

/**
 * Adds what the game's table knows to a drawing; the count is what drawMotif aims at when it sets
 * the size.
 */
export interface Motif extends Drawn {
  name: PictureName;
  /** How many opaque pixels the game expects of it. */
  pixels: number;
}

/** In the order of the game's choices. */
export const MOTIFS: Motif[] = namesOf(PICTURE_PIXELS).map((name) => ({
  name,
  pixels: PICTURE_PIXELS[name],
  ...DRAWN[name],
}));
