import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, pillow, ring, tube } from '../../../../../tools/art/shape/solids.ts';
import { JEWEL_NAMES, type JewelName } from '../../../tables/choices.ts';
import { cloth } from '../cloth/ribbon.ts';
import { bow } from '../cloth/trims.ts';
import { onHead, standOn } from '../figure/head.ts';
import { bone, joint } from '../figure/skeleton.ts';
import { heart, starOf, upright } from '../outlines.ts';

// Pieces that go with every head and garment. The figure wears at most one.

const GOLD = '#f6c04e';
const PEARL = '#fff6ee';
const ROSE = '#ff6f9f';

const pearl = (shape: Shape, place: Point, size: number, colour = PEARL) =>
  ball(shape, place, size, (_x, y) => mix(shade(colour, 0.8), colour, smooth(-0.8, 0.5, y)), {
    seg: 9,
    rings: 7,
  });

/** How each piece is made. */
const DRAWN: Record<JewelName, (shape: Shape) => void> = {
  Pearls(shape) {
    shape.skin = bone.chest;
    for (let i = 0; i < 26; i++) {
      const angle = (i / 26) * Math.PI * 2;
      const front = Math.max(0, Math.cos(angle));
      const place: Point = [
        6.5 * Math.sin(angle) * (1 + 0.12 * front),
        125.2 - 4.6 * front ** 1.5 - 0.4,
        5.9 * Math.cos(angle) + 2.4 * front ** 2 - 0.4,
      ];
      pearl(shape, place, 0.85 + 0.25 * front);
    }
    shape.at([0, 118.3, 9.7], [-14, 0, 0], 1, () =>
      upright(shape, () =>
        pillow(shape, heart(2.1), [
          [1, -0.4, GOLD],
          [1, 0.3, GOLD],
          [0.86, 0.4, GOLD],
          [0.84, 0.4, ROSE],
          [0.6, 1.0, ROSE],
          [0, 1.3, '#ff9dbd'],
        ]),
      ),
    );
  },
  Tiara(shape) {
    shape.skin = bone.head;
    const arc = Array.from({ length: 15 }, (_, i) =>
      onHead((i - 7) * 12.5, 50 - 0.05 * (i - 7) ** 2 * 2, 3.0),
    );
    tube(shape, arc, 0.6, GOLD, { seg: 7, n: 30 });
    for (let i = -4; i <= 4; i++) {
      const height = 5.6 - Math.abs(i) * 0.95;
      const [a, b] = [
        onHead(i * 13, 50 - 0.08 * i * i, 3.0),
        onHead(i * 13, 51 + height * 2.1, 3.0 + height * 0.85),
      ];
      cone(shape, a, b, 0.62, 0.34, GOLD, { seg: 6, capRings: 2 });
      pearl(shape, b, i % 2 ? 0.75 : 1.1, i % 2 ? PEARL : ROSE);
    }
  },
  FlowerCrown(shape) {
    shape.skin = bone.head;
    const tones = ['#ff8fb3', '#ffffff', '#ffcf4d', '#c9a6ff', '#ff9a6a'];
    for (let i = 0; i < 13; i++) {
      const azimuth = (i - 6) * 17;
      const elevation = 46 - Math.abs(i - 6) * 1.2;
      const size = i % 2 ? 0.8 : 1.12;
      standOn(
        shape,
        azimuth,
        elevation,
        3.2,
        () => {
          for (let k = 0; k < 5; k++) {
            const angle = (k / 5) * Math.PI * 2;
            ball(
              shape,
              [1.7 * Math.cos(angle), 0.4, 1.7 * Math.sin(angle)],
              [1.35, 0.7, 1.35],
              tones[i % 5],
              {
                seg: 8,
                rings: 5,
              },
            );
          }
          ball(shape, [0, 0.9, 0], [1.0, 0.7, 1.0], i % 5 === 2 ? '#ff9a4a' : '#ffd65e', {
            seg: 8,
            rings: 5,
          });
          for (const side of [1, -1])
            ball(shape, [side * 2.8, -0.2, 1.8], [1.7, 0.4, 0.9], '#67c183', { seg: 8, rings: 4 });
        },
        i * 31,
        size,
      );
    }
  },
  CatEyeShades(shape) {
    shape.skin = bone.head;
    for (const side of [1, -1]) {
      const [x, y, z] = onHead(side * 23.5, -12.5, 1.9);
      const lens = [
        [-4.9, 0.2],
        [-4.0, 2.9],
        [0, 3.4],
        [3.8, 4.0],
        [6.9, 5.6],
        [5.9, 0.8],
        [3.6, -3.0],
        [0, -3.9],
        [-3.6, -3.0],
      ];
      const outline = rounded(
        lens.map(([a, b]) => [a * side, -b]),
        1.6,
        3,
      );
      shape.at([x, y, z], [0, side * 22, 0], 1, () =>
        upright(shape, () =>
          pillow(shape, outline, [
            [0.96, -0.6, '#e2457f'],
            [1, 0, '#ff5f95'],
            [0.98, 0.7, '#ff7dab'],
            [0.83, 0.8, '#ff7dab'],
            [0.82, 0.7, '#3a2a55'],
            [0.45, 1.0, '#6a55a4'],
            [0, 1.1, '#8a6ac0'],
          ]),
        ),
      );
      tube(
        shape,
        [onHead(side * 44, -5, 1.6), onHead(side * 64, -6, 2.0), onHead(side * 86, -7, 1.8)],
        0.55,
        '#ff5f95',
        {
          seg: 6,
          n: 8,
        },
      );
    }
    tube(shape, [onHead(9, -9.5, 1.8), onHead(0, -8, 2.5), onHead(-9, -9.5, 1.8)], 0.5, '#ff5f95', {
      seg: 6,
      n: 8,
    });
  },
  SatinBow(shape) {
    shape.skin = bone.head;
    const [x, y, z] = onHead(26, 58, 4.0);
    shape.at([x, y + 1.5, z], [-12, 18, -20], 1, () => bow(shape, 9.5, ROSE, { tails: 0.9 }));
  },
  CatEars(shape) {
    shape.skin = bone.head;
    const arc = Array.from({ length: 13 }, (_, i): Point => {
      const angle = ((i / 12) * 2 - 1) * 96 * (Math.PI / 180);
      return [17.6 * Math.sin(angle), 150 + 20.2 * Math.cos(angle), 2.5];
    });
    tube(shape, arc, [0.7, 1.1], '#4a3a66', { seg: 7, n: 36 });
    for (const side of [1, -1]) {
      shape.at([side * 10.2, 166, 2.5], [0, side * 10, side * -26], 1, () => {
        const ear = rounded(
          [
            [-5, 3],
            [-4.6, -1],
            [0, -9],
            [4.6, -1],
            [5, 3],
          ],
          2,
          3,
        );
        upright(shape, () =>
          pillow(shape, ear, [
            [0.94, -1.3, '#4a3a66'],
            [1, -0.5, '#4a3a66'],
            [1, 0.5, '#5b4a80'],
            [0.78, 1.1, '#5b4a80'],
            [0.72, 0.9, '#ff8fb3'],
            [0.3, 1.1, '#ffb3cc'],
            [0, 1.1, '#ffb3cc'],
          ]),
        );
      });
    }
  },
  Handbag(shape) {
    shape.skin = bone.foreR;
    const [x, y, z] = joint.handR;
    shape.at([x - 1, y - 2, z], [0, 90, 0], 1, () => {
      box(shape, [0, -9, 0], [15, 11, 6.4], 2.6, (_a, b) => mix(shade(ROSE, 0.8), ROSE, 0.6 + 0.4 * b), {
        steps: 3,
      });
      box(shape, [0, -6.4, 0.3], [15.4, 5.6, 6.8], 2.4, '#ff8fb3', { steps: 3 });
      tube(
        shape,
        [
          [-5, -4.4, 0],
          [-4.6, 2.4, 0],
          [0, 5.2, 0],
          [4.6, 2.4, 0],
          [5, -4.4, 0],
        ],
        0.65,
        GOLD,
        { seg: 7, n: 20 },
      );
      for (const side of [1, -1]) {
        shape.at([0, -8.6, side * 3.6], [0, side > 0 ? 0 : 180, 0], 1, () =>
          upright(shape, () =>
            pillow(shape, heart(1.7), [
              [1, -0.3, GOLD],
              [0.95, 0.3, GOLD],
              [0.6, 0.8, GOLD],
              [0, 0.95, GOLD],
            ]),
          ),
        );
      }
    });
  },
  Bangles(shape) {
    for (const [s, sign] of [
      ['L', 1],
      ['R', -1],
    ] as const) {
      const [x, y, z] = joint[`hand${s}`];
      shape.skin = bone[`fore${s}`];
      const bangles: [up: number, ink: string][] = [
        [3.4, GOLD],
        [1.9, ROSE],
        [0.3, GOLD],
      ];
      bangles.forEach(([up, colour], i) => {
        shape.at([x - sign * up * 0.1, y + up, z], [0, 0, sign * (4 - i * 6)], 1, () =>
          ring(shape, [0, 0, 0], 2.75 + i * 0.12, [0.5, 0.62], colour, { n: 20, seg: 7 }),
        );
      });
      for (let i = 0; i < 6; i++) {
        const angle = (i / 6) * Math.PI * 2;
        pearl(shape, [x + 3.1 * Math.cos(angle), y + 0.4, z + 3.1 * Math.sin(angle)], 0.55);
      }
    }
  },
  ButterflyWings(shape) {
    shape.skin = bone.chest;
    const wings = [
      { size: [43, 38], y: 111, from: -6, to: 88, tone: '#4fc4ea', lobes: 0.34 },
      { size: [31, 29], y: 108, from: -10, to: -84, tone: '#8d72e6', lobes: 0.3 },
    ];
    for (const side of [1, -1]) {
      for (const { size, y, from, to, tone, lobes } of wings) {
        const [steps, turns] = [10, 14];
        const rows = Array.from({ length: steps + 1 }, (_, r) =>
          Array.from({ length: turns + 1 }, (_, s): Point => {
            const t = s / turns;
            const angle = (from + (to - from) * t) * (Math.PI / 180);
            const reach = (r / steps) * (0.7 + lobes * Math.sin(t * Math.PI) ** 0.7);
            return [
              side * (1.5 + size[0] * reach * Math.cos(angle)),
              y + size[1] * reach * Math.sin(angle),
              -10 - 8 * reach * Math.cos(angle),
            ];
          }),
        );
        const colour = (r: number, s: number): Ink => {
          if (r > 0.88) return '#fff6fb';
          if (r > 0.76) return shade(tone, 0.86);
          if (r > 0.44 && r < 0.68 && Math.abs(s - 0.5) < 0.17) return '#ffe48a';
          return mix('#f4f0ff', tone, smooth(0.05, 0.7, r));
        };
        const flip = side * (to - from) > 0;
        cloth(shape, flip ? rows : rows.map((row) => [...row].reverse()), colour, 0.95);
      }
    }
  },
  StarWand(shape) {
    shape.skin = bone.handR;
    const [x, y, z] = joint.handR;
    // It begins inside the palm, and leaves the hand beside the thumb.
    const [a, b]: [Point, Point] = [
      [x, y - 5, z + 0.5],
      [x - 0.6, y - 4.4, z + 19],
    ];
    tube(shape, [a, b], 0.62, (t) => (Math.floor(t * 9) % 2 ? '#ffffff' : ROSE), { seg: 7, n: 36 });
    shape.at(b, [0, 0, 0], 1, () => {
      shape.at([0, 1.6, 4.4], [-20, 0, 0], 1, () => {
        for (const turn of [0, 180])
          shape.at([0, 0, 0], [0, turn, 0], 1, () =>
            upright(shape, () =>
              pillow(shape, rounded(starOf(6.4, 0.54), 1.6), [
                [1, 0, GOLD],
                [0.97, 0.8, GOLD],
                [0.6, 1.6, '#ffd35e'],
                [0, 2.2, '#ffe69a'],
              ]),
            ),
          );
      });
    });
  },
};

/** By their ids, which count from 1. */
export const JEWELLERY = JEWEL_NAMES.map((name) => DRAWN[name]);

export function makeJewel(number: number) {
  const shape = new Shape();
  JEWELLERY[number - 1]!(shape);
  return shape;
}
