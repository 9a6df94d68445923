import { clamp, type Rgb, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { fingerField, handField } from './field.ts';
import type { Finger } from './fingers.ts';

/** Steps out of the skin in centimetres, and how much it counts when there is more hand. */
const STEPS = [
  [0.25, 0.5],
  [0.6, 0.7],
  [1.2, 0.55],
  [2.2, 0.3],
] as const;

/** How much of the sky a place doesn't see. */
function closed([x, y, z]: Point, [nx, ny, nz]: Point): number {
  const dark = STEPS.reduce(
    (sum, [far, weight]) =>
      sum + weight * clamp(1 - handField(x + nx * far, y + ny * far, z + nz * far) / far),
    0,
  );
  return clamp(0.75 * dark);
}

/** What shade and blood make of the skin's colour: closed places turn red, joints and tips are rosy. */
export function toneAt(at: Point, normal: Point, finger: Finger, joint: number): Rgb {
  const shade = closed(at, normal);
  const top = clamp(normal[1] * 1.2);
  const last = finger.bones.length;
  const bump = (of: number, wide: number) => Math.exp(-(((joint - of) / wide) ** 2));
  let rosy = 0.55 * smooth(last - 0.75, last - 0.1, joint) + 0.2 * bump(0, 0.16) * top;
  for (let nth = 1; nth < last; nth++) rosy += 0.34 * bump(nth, 0.13) * top;
  rosy *= 1 - smooth(0.2, 0.9, fingerField(finger, ...at));
  return [1 - 0.3 * shade, (1 - 0.62 * shade) * (1 - 0.16 * rosy), (1 - 0.66 * shade) * (1 - 0.13 * rosy)];
}
