import { type Ink, shade } from '../../../shape/colors.ts';
import { circle } from '../../../shape/outlines.ts';
import type { Point } from '../../../shape/Shape.ts';
import { ball, slab, tube } from '../../../shape/solids.ts';
import { band, standing, surface } from '../../head/surface.ts';
import type { Wear } from '../../Look.ts';
import { BONE } from '../../rig.ts';
import { dome, lit, onHeadBone } from './shapes.ts';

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
