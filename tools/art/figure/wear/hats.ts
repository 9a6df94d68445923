import { clamp, type Ink, mix, shade, smooth, sunny } from '../../shape/colors.ts';
import { circle, star } from '../../shape/outlines.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { ball, cone, loft, ring, slab, tube } from '../../shape/solids.ts';
import { around, band, onHead, shell, standing, surface } from '../head/surface.ts';
import { type Wear, WHITE } from '../Look.ts';
import { BONE, upwards } from '../rig.ts';

// What runners wear on their heads.

const onHeadBone =
  (draw: (shape: Shape) => void): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    draw(shape);
  };

/** The round part of a hat; it is thicker at its top. */
function dome(
  shape: Shape,
  lean: number,
  edge: [number, number][],
  [thick, top]: [number, number],
  ink: Parameters<typeof shell>[4],
  more: Parameters<typeof shell>[5] = {},
): void {
  const height = (_: number, down: number) => thick + top * Math.cos(down * 1.5);
  shell(shape, [0, 1, lean], around(edge), height, ink, more);
}

const lit =
  (ink: Ink, dark = 0.9) =>
  (_: number, down: number) =>
    mix(sunny(ink), shade(ink, dark), down);

export const cap = (ink: Ink, peak: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 66],
      [90, 78],
      [180, 86],
    ];
    dome(shape, -0.12, edge, [2, 0.9], lit(ink));
    ball(shape, [0, 47.9, -1], [1.2, 0.8, 1.2], peak, { seg: 8, rings: 5 });
    drawPeak(shape, peak);
  });

export function drawPeak(shape: Shape, ink: Ink): void {
  const [columns, rows] = [12, 3];
  const place = (aside: number, out: number, up: number): Point => {
    const angle = aside * 1.1;
    const radius = 10.1 + out * 6.4 * Math.cos(angle * 1.1) ** 0.7;
    const x = radius * Math.sin(angle) * 0.98;
    return [x, 42.2 - 0.02 * x * x - out * 1.6 + up, radius * Math.cos(angle) + 0.3];
  };
  const aside = (column: number) => (column / columns) * 2 - 1;
  for (const [up, color, below] of [
    [0.38, ink, false],
    [-0.38, shade(ink, 0.72), true],
  ] as const) {
    shape.begin();
    const grid = Array.from({ length: rows + 1 }, (_, row) =>
      Array.from({ length: columns + 1 }, (_, column) => {
        const out = (row / rows) * (below ? 0.96 : 1) - (row === 0 ? 0.2 : 0);
        return shape.point(...place(aside(column), out, up * (row === rows ? 0.55 : 1)), color);
      }),
    );
    shape.join(grid, { open: true, flip: below });
    shape.end();
  }
  shape.begin();
  const rim = [0, 1].map((below) =>
    Array.from({ length: columns + 1 }, (_, column) =>
      shape.point(
        ...place(aside(column), below ? 0.96 : 1, below ? -0.21 : 0.21),
        below ? shade(ink, 0.85) : ink,
      ),
    ),
  );
  shape.join(rim, { open: true, flip: true });
  shape.end();
}

export const beanie = (ink: Ink, rim: Ink, bobble?: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 58],
      [90, 62],
      [180, 64],
    ];
    const ribs = (_: number, down: number) => (Math.floor(down * 5.99) % 2 ? ink : mix(ink, WHITE, 0.12));
    dome(shape, -0.22, edge, [1.7, 2], ribs);
    shape.at([0, 41.5, -1.6], [-12.5, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [10.3, 9.7], [1.5, 1.7], rim, { n: 30, seg: 7 });
    });
    if (!bobble) return;
    shape.skin = BONE.ears;
    ball(shape, [0, 50.6, -2.6], 3.1, bobble, { seg: 11, rings: 8 });
  });

export const headband = (ink: Ink): Wear =>
  onHeadBone((shape) => {
    band(shape, ink, { elevation: 28, slope: 14, width: 8, off: 2, thick: 0.9 });
  });

export const headphones = (ink: Ink, pads: Ink): Wear =>
  onHeadBone((shape) => {
    const bow: Point[] = [
      [11.9, 36, 0],
      [12.2, 42, 0],
      [8, 48.4, 0],
      [0, 50.2, 0],
      [-8, 48.4, 0],
      [-12.2, 42, 0],
      [-11.9, 36, 0],
    ];
    tube(shape, bow, [0.9, 1.4], ink, { seg: 6, n: 18 });
    const pad = () =>
      slab(shape, circle(3.6, 14), [
        [0.5, -1.5, pads],
        [0, -1, pads],
        [0, 0.9, pads],
        [0.6, 1.5, pads],
      ]);
    for (const side of [1, -1]) {
      shape.at([side * 12, 35.4, 0], [0, 0, 90], 1, () => {
        pad();
        shape.at([0, 0, 0], [180, 0, 0], 1, pad);
      });
      ball(shape, [side * 13.6, 35.4, 0], [0.9, 2.2, 2.2], ink, { seg: 10, rings: 6 });
    }
  });

export const strawHat = (ink: Ink, band: Ink): Wear =>
  onHeadBone((shape) => {
    const straw = (_: number, down: number) => mix(ink, WHITE, 0.12 * (1 - down));
    dome(
      shape,
      -0.1,
      [
        [0, 60],
        [180, 72],
      ],
      [1.6, 1.6],
      straw,
      { rim: [0.72, band] },
    );
    shape.at([0, 41.6, -1], [-6, 0, 0], 1, () => {
      loft(
        shape,
        [
          [0.9, 9.8, 9.4, { c: mix(ink, WHITE, 0.1) }],
          [0.3, 13, 12.6],
          [-0.4, 16, 15.6],
          [-0.9, 17, 16.6],
          [-1.3, 16.6, 16.2, { c: shade(ink, 0.8) }],
          [-0.8, 12, 11.6],
          [-0.3, 9.4, 9],
        ],
        { seg: 38, warp: (x, y, z, angle) => [x, y + 0.7 * Math.cos(2 * angle), z] },
      );
    });
  });

export const wideHat = (ink: Ink, band: Ink): Wear =>
  onHeadBone((shape) => {
    const curl = (x: number, y: number, z: number, angle: number): Point => {
      const out = clamp((Math.hypot(x, z) - 10) / 7);
      return [x, y + 3.6 * out * out * Math.cos(angle) ** 2 - 0.9 * out * Math.abs(Math.sin(angle)), z];
    };
    shape.at([0, 41.4, -0.6], [-6, 0, 0], 1, () => {
      loft(
        shape,
        [
          [-0.8, 17, 13.2, { c: shade(ink, 0.78) }],
          [-0.2, 17.3, 13.5, { c: ink }],
          [0.2, 16.6, 13],
          [0.4, 12.5, 11],
          [0.9, 10.2, 9.7, { c: band }],
          [2.9, 9.9, 9.3, { c: ink }],
          [6, 9.2, 8.3],
          [8.6, 8.2, 6.8],
          [9.6, 6.2, 4.6],
          [9, 2.5, 2],
          [8.9, 0.01, 0.01],
        ],
        { seg: 38, n: 2.1, warp: curl },
      );
    });
  });

export const cookHat = (ink: Ink = WHITE): Wear =>
  onHeadBone((shape) => {
    shape.at([0, 41.8, -1.2], [-10, 0, 0], 1, () => {
      loft(
        shape,
        [
          [-0.6, 10.3, 9.8, { c: shade(ink, 0.93) }],
          [0.2, 10.7, 10.2],
          [4.2, 10.3, 9.7],
          [4.6, 9.6, 9],
        ],
        { seg: 24 },
      );
      for (let nth = 0; nth < 7; nth++) {
        const angle = (nth / 7) * Math.PI * 2;
        const puff = (_x: number, y: number) => mix(shade(ink, 0.86), ink, smooth(-0.8, 0.4, y));
        ball(shape, [6.6 * Math.cos(angle), 7.6, 6.2 * Math.sin(angle)], [5.3, 5, 5.1], puff, {
          seg: 11,
          rings: 7,
        });
      }
      ball(shape, [0, 10, 0], [6.6, 4.4, 6.4], ink, { seg: 12, rings: 7 });
    });
  });

const HAT_STARS: [angle: number, height: number, size: number][] = [
  [20, 5.5, 1.7],
  [-30, 9, 1.3],
  [160, 6, 1.8],
  [-140, 10, 1.4],
  [90, 7.5, 1.5],
];

export const wizardHat = (ink: Ink, band: Ink): Wear =>
  onHeadBone((shape) => {
    shape.skin = upwards('head', 'ears', [47, 60]);
    shape.at([0, 41.4, -0.8], [-8, 0, 0], 1, () => {
      loft(
        shape,
        [
          [-0.9, 15.6, 15, { c: shade(ink, 0.75) }],
          [-0.3, 16.2, 15.6, { c: ink }],
          [0.3, 15, 14.4],
          [0.9, 10.4, 10, { c: band }],
          [3, 9.6, 9.2, { c: ink }],
          [8, 7, 6.7],
          [13, 4.4, 4.2, { z: -0.8 }],
          [17, 2.6, 2.4, { z: -2.4 }],
          [20, 1.2, 1.1, { z: -5 }],
          [20.6, 0.2, 0.2, { z: -6 }],
        ],
        { seg: 36 },
      );
      for (const [degrees, height, size] of HAT_STARS) {
        const radius = 9.2 - (height - 3) * 0.52;
        const angle = (degrees * Math.PI) / 180;
        shape.at([radius * Math.sin(angle), height, radius * Math.cos(angle)], [68, degrees, 0], 1, () => {
          const outline = star().map(([x, y]): [number, number] => [x * size, y * size]);
          slab(shape, outline, [
            [0, -0.1, '#ffd84d'],
            [0.1, 0.35, '#ffd84d'],
          ]);
        });
      }
    });
  });

export const hornedHelmet = (ink: Ink = '#c9d2dd', horn: Ink = '#fff1d6'): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 74],
      [180, 84],
    ];
    dome(shape, -0.08, edge, [1.7, 0.5], (_, down) => mix(mix(ink, WHITE, 0.2), shade(ink, 0.85), down));
    band(shape, '#f0b23e', { elevation: 34, slope: 20, width: 6, off: 2, thick: 0.9 });
    for (let nth = 0; nth < 10; nth++) {
      const azimuth = (nth + 0.5) * 36;
      const elevation = 24 + 10 * Math.cos((azimuth * Math.PI) / 180);
      ball(shape, onHead(azimuth, elevation, 2.9), 0.65, '#fff0b8', { seg: 6, rings: 4 });
    }
    for (const side of [1, -1])
      tube(
        shape,
        [
          [side * 9.2, 43, 0],
          [side * 13, 44.2, 0],
          [side * 16, 47.4, 0.4],
          [side * 16, 51.5, 1],
        ],
        (share) => 2.5 * (1 - share * 0.86),
        (share) => mix(horn, '#c98d4b', share < 0.2 ? 0.6 : 0),
        { seg: 8, n: 8 },
      );
  });

const GOLD = '#ffc928';
const CROWN_POINTS = 5;
const STEPS = 6;

/** A golden crown with five points, standing on its lower edge. */
export function drawCrown(shape: Shape): void {
  loft(
    shape,
    [
      [0, 6.2, 6.2, { c: shade(GOLD, 0.86) }],
      [-0.5, 6.6, 6.6, { c: GOLD }],
      [1.6, 6.6, 6.6],
      [1.9, 6.2, 6.2],
    ],
    { seg: 20 },
  );
  const count = CROWN_POINTS * STEPS;
  const high = Array.from(
    { length: count },
    (_, at) => 2 + 4.4 * (Math.abs(((at / STEPS) % 1) - 0.5) * 2) ** 1.15,
  );
  const line = (inner: number, top: boolean, ink: Ink) =>
    high.map((height, at) => {
      const angle = (at / count) * Math.PI * 2;
      const radius = 6.35 + height * 0.17 - inner + (top ? 0.3 : 0);
      return shape.point(radius * Math.sin(angle), top ? height + 0.4 : 1.2, radius * Math.cos(angle), ink);
    });
  shape.begin();
  const outside = [line(0, false, GOLD), line(0, true, mix(GOLD, '#fff3b0', 0.5))];
  const inside = [line(1, false, shade(GOLD, 0.72)), line(0.9, true, shade(GOLD, 0.8))];
  shape.join(outside);
  shape.join(inside, { flip: true });
  shape.join([outside[1]!, inside[1]!]);
  shape.end();
  for (let nth = 0; nth < CROWN_POINTS; nth++) {
    const angle = (nth / CROWN_POINTS) * Math.PI * 2;
    const between = angle + Math.PI / CROWN_POINTS;
    const gem = nth % 2 ? '#4fc3ff' : '#ff5f7e';
    ball(shape, [7.4 * Math.sin(angle), 7.3, 7.4 * Math.cos(angle)], 1.15, gem, { seg: 8, rings: 6 });
    ball(shape, [6.8 * Math.sin(between), 0.8, 6.8 * Math.cos(between)], 0.9, '#ff5f7e', {
      seg: 7,
      rings: 5,
    });
  }
}

export const crown: Wear = onHeadBone((shape) => {
  shape.at([0, 45.2, -0.4], [0, 0, 0], 1, () => drawCrown(shape));
});

export const propellerCap = (...inks: [Ink, Ink, Ink]): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 74],
      [180, 82],
    ];
    dome(shape, -0.1, edge, [1.7, 0.8], inks[0], {
      seg: 36,
      sectors: (share) => inks[Math.floor(share * 6) % 3]!,
    });
    cone(shape, [0, 47.6, -0.8], [0, 50, -0.8], 0.6, 0.6, WHITE, { seg: 6, capRings: 1 });
    for (const side of [1, -1])
      shape.at([side * 4, 50, -0.8], [side * 20, 0, 0], 1, () => {
        ball(shape, [0, 0, 0], [4.2, 0.5, 1.5], side > 0 ? inks[0] : inks[1], { seg: 10, rings: 5 });
      });
    ball(shape, [0, 50.2, -0.8], 1, '#ffd23f', { seg: 8, rings: 5 });
  });

export const flower = (azimuth: number, elevation: number, ink: Ink): Wear =>
  onHeadBone((shape) => {
    standing(shape, azimuth, elevation, 2.4, () => {
      for (let nth = 0; nth < 5; nth++) {
        const angle = (nth / 5) * Math.PI * 2;
        ball(shape, [1.9 * Math.cos(angle), 0, 1.9 * Math.sin(angle)], [1.5, 0.7, 1.5], ink, {
          seg: 8,
          rings: 5,
        });
      }
      ball(shape, [0, 0.5, 0], [1.2, 0.7, 1.2], '#ffd23f', { seg: 8, rings: 5 });
    });
  });

export const headScarf = (ink: Ink, dots: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 76],
      [180, 88],
    ];
    dome(shape, -0.16, edge, [1.5, 0.4], lit(ink, 0.85));
    for (let nth = 0; nth < 11; nth++) {
      const [angle, up] = [nth * 2.4, 0.95 - 0.055 * nth];
      const out = Math.sqrt(1 - up * up);
      if (Math.cos(angle) * out < -0.9) continue;
      const place = surface([out * Math.sin(angle), up, out * Math.cos(angle)], 1.7);
      ball(shape, place, [0.95, 0.5, 0.95], dots, { seg: 7, rings: 4 });
    }
    shape.skin = BONE.hair;
    for (const side of [1, -1])
      tube(
        shape,
        [
          [side, 37.6, -10.8],
          [side * 2.6, 36, -13.4],
          [side * 3.6, 32.6, -14.8],
        ],
        (share) => [0.9 + 1.1 * share, 0.4],
        shade(ink, 0.92),
        { seg: 7, n: 4 },
      );
    ball(shape, [0, 38, -11.2], [1.7, 1.5, 1.2], ink, { seg: 8, rings: 6 });
  });

export const bobbleHat = (ink: Ink, fur: Ink): Wear =>
  onHeadBone((shape) => {
    shape.skin = upwards('head', 'ears', [45, 50]);
    shape.at([0, 41.2, -1], [-9, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [10.8, 10.2], [1.8, 2], fur, { n: 28, seg: 7 });
      loft(
        shape,
        [
          [0, 10.4, 9.9, { c: ink }],
          [4, 9.2, 8.8],
          [7.5, 6.6, 6.4, { x: 1.5, z: -0.5 }],
          [9.6, 4.2, 4.2, { x: 4.2, z: -1 }],
          [10.2, 2.6, 2.6, { x: 7.2, z: -1.4 }],
        ],
        { seg: 18, sub: 2 },
      );
      ball(shape, [9.8, 9.2, -1.6], 3, fur, { seg: 11, rings: 8 });
    });
  });

export const hardHat = (ink: Ink, ridge: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 74],
      [180, 80],
    ];
    dome(shape, -0.06, edge, [2.3, 0.9], (_, down) => mix(sunny(ink), shade(ink, 0.9), down * down));
    shape.at([0, 41.3, -0.4], [-4, 0, 0], 1, () => {
      loft(
        shape,
        [
          [0.4, 11.5, 11, { c: ink }],
          [0, 13.2, 13.6, { z: 0.8 }],
          [-0.5, 13.3, 13.8, { z: 0.8, c: shade(ink, 0.8) }],
          [-0.6, 11, 10.6],
        ],
        { seg: 26 },
      );
    });
    const over: Point[] = [
      surface([0, 0.62, 0.78], 2.2),
      surface([0, 0.93, 0.36], 3.1),
      surface([0, 0.96, -0.28], 3.4),
      surface([0, 0.5, -0.87], 2.8),
    ];
    tube(shape, over, [0.8, 1.5], ridge, { seg: 7, n: 12 });
  });

export const tiara = (ink: Ink = '#ffd23f'): Wear =>
  onHeadBone((shape) => {
    for (let nth = -3; nth <= 3; nth++) {
      const tip = onHead(nth * 13, 47, 3.6 + (3 - Math.abs(nth)) * 1.1);
      cone(shape, onHead(nth * 13, 44, 1.8), tip, 1.3, 0.7, ink, { seg: 7, capRings: 2 });
      if (nth % 2 === 0) ball(shape, tip, 1, nth ? '#7fe0ff' : '#ff5f9a', { seg: 7, rings: 5 });
    }
  });

/** A band round the head whose ends fly behind. */
export const flyingBand = (ink: Ink): Wear =>
  onHeadBone((shape) => {
    band(shape, ink, { elevation: 28, slope: 16, width: 8, off: 2.2, thick: 0.7 });
    shape.skin = BONE.hair;
    for (const side of [1, -1])
      tube(
        shape,
        [
          [side * 0.8, 38.6, -12.2],
          [side * 2.4, 37.6, -15.6],
          [side * 2.6 + 1, 35, -19],
          [side * 4 + 1, 34.6, -22.5],
        ],
        (share) => [0.35, 0.8 + 0.9 * share],
        shade(ink, 0.95),
        { seg: 7, n: 6 },
      );
  });
