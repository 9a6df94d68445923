import { type Ink, mix, shade, smooth } from '../../shape/colors.ts';
import { star } from '../../shape/outlines.ts';
import type { Point, Pull } from '../../shape/Shape.ts';
import { ball, box, cone, loft, ring, sheet, tube } from '../../shape/solids.ts';
import { badge } from '../body/trunk.ts';
import { type Wear, WHITE } from '../Look.ts';
import { BONE, upwards } from '../rig.ts';

// What runners wear on their bodies.

export const backpack =
  (ink: Ink, trim: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.chest;
    box(shape, [0, 19.6, -7.1], [9.4, 10.4, 5], 1.9, ink);
    box(shape, [0, 17.5, -9.7], [6.6, 4.6, 1.8], 0.8, trim, { steps: 1 });
    box(shape, [0, 22.9, -9.4], [7.4, 1, 1], 0, shade(ink, 0.7), { steps: 0 });
    for (const side of [1, -1]) {
      const strap: Point[] = [
        [side * 4, 25.4, -4],
        [side * 4.4, 26, 0],
        [side * 4.3, 23, 4.7],
        [side * 4.9, 18, 5.4],
        [side * 6.3, 15.6, 1.5],
        [side * 4.6, 15.6, -5],
      ];
      tube(shape, strap, [0.42, 0.95], shade(trim, 0.95), { seg: 5, n: 12 });
    }
  };

export const cape =
  (ink: Ink): Wear =>
  (shape) => {
    const [rows, columns] = [8, 10];
    const across = (column: number) => (column / columns) * 2 - 1;
    const cloth = Array.from({ length: rows + 1 }, (_, row) =>
      Array.from({ length: columns + 1 }, (_, column): Point => {
        const [down, u] = [row / rows, across(column)];
        const fold = 0.7 * down * Math.cos(u * 9);
        const z = -4.4 - 5.2 * down + 2.6 * u * u * (1 - 0.2 * down) + fold;
        return [(5.2 + 4.8 * down) * u, 25.3 - 16.5 * down - 0.6 * u * u * (1 - down), z];
      }),
    );
    shape.skin = upwards('hem', 'cape', [13.5, 20]);
    sheet(shape, cloth, (row, column, back) =>
      back
        ? shade(ink, 0.7)
        : mix(ink, shade(ink, 0.8), (row / rows) * 0.6 + 0.2 * Math.cos(across(column) * 9)),
    );
    shape.skin = BONE.chest;
    ring(shape, [0, 25.8, 0], [4.4, 4.1], [0.9, 0.8], mix(ink, WHITE, 0.15), { n: 16, seg: 5 });
  };

export const scarf =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.chest;
    ring(shape, [0, 25.7, 0.2], [4.4, 4.2], [1.5, 1.4], ink, { n: 16, seg: 7 });
    shape.skin = BONE.scarf;
    tube(
      shape,
      [
        [3, 25.4, -4],
        [3.8, 23.2, -6],
        [4.5, 19.5, -6.6],
        [5, 15.6, -7.2],
      ],
      [0.65, 1.9],
      (share) => (share > 0.8 ? mix(ink, WHITE, 0.7) : shade(ink, 0.94)),
      { seg: 6, n: 7 },
    );
  };

export const airTanks =
  (ink: Ink, trim: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.chest;
    for (const side of [1, -1]) {
      const x = side * 2.6;
      cone(shape, [x, 16, -7], [x, 22.4, -7], 2.5, 2.5, ink, { seg: 11 });
      ring(shape, [x, 19.4, -7], 2.55, [0.35, 0.7], trim, { n: 12, seg: 5 });
      cone(shape, [x, 24.4, -7], [x, 25.8, -7], 0.8, 0.8, shade(trim, 0.8), { seg: 6, capRings: 1 });
    }
  };

export const wings =
  (ink: Ink): Wear =>
  (shape) => {
    for (const side of [1, -1])
      for (let nth = 0; nth < 4; nth++) {
        shape.skin = side > 0 ? BONE.wingL : BONE.wingR;
        const place: Point = [side * (5.4 + nth * 1.6), 24.5 - nth * 2.5, -7 - nth * 0.3];
        shape.at(place, [0, side * 22, side * (30 - nth * 20)], 1, () => {
          const feather: Point = [side * (2.4 - nth * 0.3), 0, 0];
          ball(shape, feather, [5.6 - nth * 0.7, 1.7, 0.9], mix(ink, '#8fc7ff', nth * 0.12), {
            seg: 10,
            rings: 6,
          });
        });
      }
  };

/** A star on the chest. The back is left to sprays. */
export const emblem =
  (y: number, size: number, ink: Ink): Wear =>
  (shape) =>
    badge(shape, 0, y, [size, size], ink, { outline: star(), off: 0.36 });

export const buttons =
  (ink: Ink): Wear =>
  (shape) => {
    for (const y of [16, 19, 22]) badge(shape, 0, y, [0.8, 0.8], ink, { seg: 8, off: 0.6 });
  };

export const skirt =
  (ink: Ink, hem: Ink): Wear =>
  (shape) => {
    shape.skin = (x, y): Pull => {
      const low = smooth(13, 9, y);
      return [
        [BONE.hips, 1 - low * 0.5],
        [x > 0 ? BONE.thighL : BONE.thighR, low * 0.5],
      ];
    };
    loft(
      shape,
      [
        [16.6, 6.9, 5.7, { c: ink }],
        [14, 8.2, 7.2],
        [11, 10.2, 9.2],
        [9, 11.2, 10.2, { c: hem }],
        [8, 11.4, 10.4],
        [7.7, 10.6, 9.6],
        [10.5, 8, 7],
      ],
      {
        seg: 22,
        n: 2.1,
        warp: (x, y, z, angle) => {
          const pleat = 1 + 0.045 * Math.sin(angle * 8) * smooth(15, 9, y);
          return [x * pleat, y, z * pleat];
        },
      },
    );
  };
