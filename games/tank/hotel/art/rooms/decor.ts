/*
 * Draws what sets better rooms apart from the first look: a toy for the corner and something for
 * the back wall. Both tables are keyed by every look except camp, so a new look needs an entry in
 * each. Toys are built about the origin and brought to their place by `drawCorner`; wall pieces
 * are drawn straight at the wall's depth, so whoever calls them has to set the origin there. Flat
 * pieces are made lying down and turned up by `upright`.
 */
import { circle, rounded, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, type Row, ring, slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { heart } from '../../../art/things/blocks.ts';
import { TOP } from '../inks.ts';
import type { Spot } from '../plan/Spot.ts';
import { starUp } from '../things/coins.ts';
import type { LookName } from './looks.ts';

// What only better rooms have: a tall toy in the front corner, and something on the wall.

type Better = Exclude<LookName, 'camp'>;
type Draw = (shape: Shape) => void;

const star = (shape: Shape, radius: number, high = 0.04) =>
  slab(shape, starUp(radius), [
    [0, 0, '#ffcf2e'],
    [0.02, high, '#ffe27a'],
  ]);
/**
 * Once turned, the heights of a slab point out of the wall into the room, and its z points down.
 */
const upright = (shape: Shape, x: number, y: number, draw: () => void) =>
  shape.at([x, y, 0], [90, 0, 0], 1, draw);

/** A toy about the origin. */
const CORNERS: Record<Better, Draw> = {
  beach(shape) {
    cone(shape, [0, 0, 0], [0, 1.2, 0], 0.04, 0.04, WHITE, { seg: 6 });
    // The number of panels is even, so colours alternate all the way round: panel 5 is coral and
    // meets the white panel 0.
    for (let panel = 0; panel < 6; panel++) drawPanel(shape, panel, panel % 2 ? '#ff8f6b' : WHITE);
    ball(shape, [0, 1.34, 0], 0.06, '#ffcf3f', { seg: 7, rings: 5 });
  },

  garden(shape) {
    const stem: Row[] = [
      [0, 0.16, 0.16, { c: '#fff3dc' }],
      [0.3, 0.12, 0.12],
      [0.5, 0.13, 0.13],
    ];
    loft(shape, stem, { seg: 10 });
    ball(shape, [0, 0.56, 0], [0.34, 0.32, 0.34], '#ff5f5a', {
      seg: 14,
      rings: 8,
      // Cuts off the lower part of the ball, which gives the cap a flat underside on its stem.
      warp: (x, y, z) => [x, Math.max(y, -0.06), z],
    });
    for (const [round, up] of [
      [0.4, 0.6],
      [2.2, 0.5],
      [4.1, 0.7],
      [5.4, 0.3],
      [1, 1.4],
    ] as const) {
      // `round` is the angle about the stem and `up` the one above the cap's middle, both in
      // radians. For 1.4 the dot is only 0.05 off the axis and 0.89 high, nearly on top.
      const out = 0.32 * Math.cos(up);
      const place = [out * Math.cos(round), 0.56 + 0.33 * Math.sin(up), out * Math.sin(round)] as const;
      ball(shape, [...place], 0.07, WHITE, { seg: 7, rings: 5 });
    }
  },

  candy(shape) {
    cone(shape, [0, 0.02, 0], [0, 0.6, 0], 0.05, 0.24, '#e0a55a', { seg: 11, capRings: 1 });
    // Each ball overlaps the one below: the first ends at 0.96 and the second starts at 0.7, so
    // the pile has no gaps.
    for (const [y, radius, ink] of [
      [0.68, 0.28, '#ff8fb8'],
      [0.93, 0.23, '#fff3dc'],
      [1.13, 0.18, '#8fe0e6'],
    ] as const)
      ball(shape, [0, y, 0], radius, ink, { seg: 12, rings: 8 });
    ball(shape, [0, 1.33, 0], 0.07, '#ff4438', { seg: 8, rings: 6 });
  },

  tank(shape) {
    // The lower block ends at 0.46, where the upper one begins. The star is placed within the
    // block's own turn, so it stays on its front face at half the depth, 0.25.
    for (const [y, ink, turned] of [
      [0.24, '#ff6a5a', 8],
      [0.68, '#ffcf3f', -14],
    ] as const)
      shape.at([0, y, 0], [0, turned, 0], 1, () => {
        box(shape, [0, 0, 0], [0.5, 0.44, 0.5], 0.06, ink, { steps: 2 });
        shape.at([0, 0, 0.25], [90, 0, 0], 1, () => star(shape, 0.16, 0.02));
      });
    cone(shape, [0, 0.92, 0], [0, 1.28, 0], 0.24, 0.02, '#4fb6f5', { seg: 4, capRings: 1 });
  },

  castle(shape) {
    cone(shape, [0, 0, 0], [0, 1.4, 0], 0.04, 0.04, '#ffcf3f', { seg: 6 });
    ball(shape, [0, 1.46, 0], 0.08, '#ffcf3f', { seg: 8, rings: 6 });
    // The cloth lies at negative x only. `drawCorner` depends on that when it mirrors the toy.
    const flag: [number, number][] = [
      [0, -0.2],
      [-0.56, -0.14],
      [-0.4, 0],
      [-0.56, 0.16],
      [0, 0.2],
    ];
    shape.at([0, 1.16, 0.02], [60, 0, 0], 1, () =>
      slab(shape, flag, [
        [0, -0.02, '#ef3f74'],
        [0, 0.02, '#ef3f74'],
      ]),
    );
    const foot: Row[] = [
      [0, 0.22, 0.22, { c: '#fff0cf' }],
      [0.1, 0.2, 0.2],
      [0.14, 0.06, 0.06],
    ];
    loft(shape, foot, { seg: 10 });
  },

  rocket(shape) {
    const foot: Row[] = [
      [0, 0.2, 0.2, { c: '#dfe7f1' }],
      [0.06, 0.18, 0.18],
      [0.1, 0.04, 0.04],
      [0.5, 0.04, 0.04],
    ];
    loft(shape, foot, { seg: 10 });
    ball(shape, [0, 0.78, 0], 0.26, '#ffb52e', { seg: 14, rings: 9 });
    // The ring keeps clear of the ball: 0.37 less 0.08 is 0.29, against a radius of 0.26.
    shape.at([0, 0.78, 0], [18, 0, 22], 1, () =>
      ring(shape, [0, 0, 0], 0.37, [0.08, 0.025], '#8fe0ff', { n: 22, seg: 5 }),
    );
  },
};

/** Puts the toy into its corner. A flag flies into the room. */
export function drawCorner(shape: Shape, look: Better, [x, z]: Spot): void {
  // `x` has to be measured from the room's middle. In a left corner, at −1.7, the sign turns the
  // flag's −0.56 into 0.56, towards the middle. At 0 the toy would be squashed flat.
  shape.at([x, 0, z], [0, 0, 0], [Math.sign(x), 1, 1], () => CORNERS[look](shape));
}

/** One of the six panels of a sunshade. */
function drawPanel(shape: Shape, panel: number, ink: string): void {
  // `share` goes from 0 to 1 across the panel. The end of panel 0 and the start of panel 1 are
  // both at 60 degrees, so neighbours meet without a gap.
  const rim = (share: number, radius: number, y: number) => {
    const angle = ((panel + share) / 6) * Math.PI * 2;
    return shape.point(radius * Math.cos(angle), y, radius * Math.sin(angle), ink);
  };
  shape.begin();
  // Radius and height from rim to tip. The first two share a radius, which makes an upright hem
  // 0.04 high.
  const rings = [
    [0.4, 0.9],
    [0.4, 0.94],
    [0.22, 1.22],
    [0.02, 1.32],
  ] as const;
  shape.join(
    rings.map(([radius, y]) => [0, 0.5, 1].map((share) => rim(share, radius, y))),
    { open: true, flip: true },
  );
  shape.end();
}

/** A framed picture of one colour. */
const picture = (shape: Shape, ink: string, draw?: () => void) =>
  upright(shape, 0.35, 0.72, () => {
    // The frame starts 0.02 behind the wall's face, so no slit shows there. The coloured field
    // ends at 0.052: whatever `draw` adds has to reach further out to be seen, as the beach's sun
    // does from 0.06 on.
    slab(shape, roundedRectangle(0.5, 0.42, 0.06, 2), [
      [0, -0.02, TOP],
      [0.02, 0.05, TOP],
      [0.05, 0.05, ink],
      [0.06, 0.052, ink],
    ]);
    draw?.();
  });

/**
 * The tip at 0.4 hangs down once the banner is turned upright.
 */
const BANNER: [number, number][] = [
  [-0.2, -0.36],
  [0.2, -0.36],
  [0.2, 0.22],
  [0, 0.4],
  [-0.2, 0.22],
];

/** On the back wall, which is the origin's depth. */
export const ON_WALL: Record<Better, Draw> = {
  beach: (shape) =>
    picture(shape, '#4fb6f5', () =>
      shape.at([0.05, 0.06, 0.04], [0, 0, 0], 1, () =>
        slab(shape, circle(0.08, 10), [
          [0, 0, '#ffdf6e'],
          [0, 0.016, '#ffdf6e'],
        ]),
      ),
    ),
  garden: (shape) => picture(shape, '#bfe8ff'),
  candy: (shape) =>
    picture(shape, '#fff0f6', () =>
      slab(shape, heart(0.013), [
        [0, 0.05, '#ff5f8f'],
        [0, 0.07, '#ff5f8f'],
      ]),
    ),
  tank(shape) {
    for (const x of [0.2, 0.75]) upright(shape, x, 0.74, () => star(shape, 0.17, 0.06));
  },
  castle(shape) {
    for (const x of [0.25, 1.9])
      upright(shape, x, 0.66, () =>
        slab(shape, rounded(BANNER, 0.03, 1), [
          [0, 0, '#ef3f74'],
          [0.02, 0.05, '#ef3f74'],
        ]),
      );
  },
  rocket(shape) {
    for (const [x, y, radius] of [
      [0.2, 0.78, 0.06],
      [0.6, 0.6, 0.05],
      [1, 0.8, 0.07],
      [1.7, 0.7, 0.05],
      [-0.1, 0.5, 0.04],
      [1.4, 0.5, 0.06],
    ] as const)
      upright(shape, x, y, () => star(shape, radius, 0.02));
  },
};
