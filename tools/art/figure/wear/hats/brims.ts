import { clamp, type Ink, mix, shade, smooth } from '../../../shape/colors.ts';
import { star } from '../../../shape/outlines.ts';
import type { Point } from '../../../shape/Shape.ts';
import { ball, loft, slab, tube } from '../../../shape/solids.ts';
import { band, onHead } from '../../head/surface.ts';
import { type Wear, WHITE } from '../../Look.ts';
import { upwards } from '../../rig.ts';
import { dome, onHeadBone } from './shapes.ts';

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
