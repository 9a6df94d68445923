import { smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Pull, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, type Row } from '../../../../../tools/art/shape/solids.ts';
import { torso, torsoBones } from '../figure/body.ts';
import { bone } from '../figure/skeleton.ts';
import { RAD } from '../numbers.ts';
import type { Curve, Fold, Oval, Part } from './Garment.ts';

// What all garments are cut with: ovals over the body, folds, sleeves, and the bones that cloth hangs on.

/** The stand holds every garment this much lower than the body, in centimetres. */
export const LIFT = 3.5;

/** An oval that follows the body with some ease. */
export function over(y: number, ease = 0.7): Oval {
  const { rx, rz, z } = torso(y);
  return [y, rx + ease, rz + ease, z];
}

/** Below the waist, cloth hangs on the hips and follows the thighs by a share, left and right mixed over a width. */
const hangs =
  (share: number, from: number, to: number, width: number) =>
  (x: number, y: number): Pull => {
    if (y > 88) return torsoBones(x, y);
    const legs = share * smooth(from, to, y);
    const left = smooth(-width, width, x);
    return [
      [bone.hips, 1 - legs],
      [bone.thighL, legs * left],
      [bone.thighR, legs * (1 - left)],
    ];
  };
export const clothBones = hangs(0.62, 86, 58, 9);
/** Narrow skirts stay close to both thighs. */
export const tightBones = hangs(0.9, 86, 66, 6);

/** Soft folds: so many round the body, growing from one height to another. */
export const folds =
  (count: number, from: number, to: number, depth: number, sway = 0): Fold =>
  (angle, y) => {
    const wave = 0.78 * Math.cos(count * angle * RAD) + 0.22 * Math.cos((count + 5) * angle * RAD + sway);
    return depth * smooth(from, to, y) * wave;
  };

export const cut = (part: Part): Part => ({ skin: clothBones, ...part });
export const flat =
  (y: number): Curve =>
  () =>
    y;

/** Sleeves round both arms from one height to another; radii from top to end. */
export function sleeves(
  shape: Shape,
  radii: number[],
  from: number,
  to: number,
  { seg = 18, tilt = 0, out = 0 } = {},
): void {
  for (const side of [1, -1]) {
    const [arm, fore] = side > 0 ? [bone.armL, bone.foreL] : [bone.armR, bone.foreR];
    shape.skin = (_x, y) => {
      const low = smooth(101.2, 96, y);
      return [
        [arm, 1 - low],
        [fore, low],
      ];
    };
    const rows = radii.map((radius, at): Row => {
      const y = from + ((to - from) * at) / (radii.length - 1);
      const along = (119.2 - y) / 40;
      const place = { x: side * (12.2 + out + along * (5 + tilt)), z: -0.3 - 0.6 * along };
      return [y, radius, radius * 1.02, place];
    });
    loft(shape, rows, { seg, cap0: radii[0]! * 0.82, c: '#ffffff' });
  }
}

export const SHOULDERS: Oval[] = [
  [123.9, 8.0, 6.2, -0.2],
  [122.6, 10.6, 7.4],
  [121, 12.7, 8.4],
];
export const BODICE: Oval[] = [over(116, 0.8), over(112.5), over(107), over(102), over(97)];
