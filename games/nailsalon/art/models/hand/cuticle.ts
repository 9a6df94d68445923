import { type Rgb, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { nailOn } from '../nail/onFinger.ts';
import { nailOutline } from '../nail/outlines.ts';
import { plateHeight } from '../nail/plate.ts';
import type { SkinPoint } from './drawHand.ts';
import { handField } from './field.ts';
import { cross, FINGERS, type Finger, fromFinger } from './fingers.ts';
import { ontoSurface, slopeAt } from './slope.ts';

/**
 * Rows of the soft fold of skin round a nail: distance from the nail's edge, height, and how light it is. The
 * first four lie on the nail (height over its edge), the others on the finger (height over the skin).
 */
const ROWS = [
  [-0.075, -0.06, 0.55],
  [-0.07, 0.012, 0.62],
  [-0.05, 0.03, 0.86],
  [-0.01, 0.038, 1],
  [0.06, 0.062, 1],
  [0.15, 0.03, 1],
  [0.24, 0.004, 1],
  [0.33, -0.02, 1],
] as const;
const ON_NAIL = 4;

interface Fold {
  at: Point;
  /** The skin below it. */
  skin: Point;
  normal: Point;
  light: number;
}

/** This strip makes a nail grow out of its finger: without it, it is only stuck on. */
export function drawCuticles(shape: Shape, add: (point: SkinPoint) => number): void {
  for (const finger of FINGERS) {
    const folds = foldsOf(finger);
    const points = folds.map((row, nth) =>
      row.map(({ at, skin, normal, light }, column) => {
        const dark: Rgb = [1 - (1 - light) * 0.6, light, light];
        return add({ at, normal: normalOf(folds, nth, column), dark, toneAt: skin, toneNormal: normal });
      }),
    );
    for (let nth = 1; nth < points.length; nth++)
      for (let column = 1; column < ROWS.length; column++) {
        const [one, other] = [points[nth - 1]!, points[nth]!];
        const [a, b, c, d] = [one[column - 1]!, other[column - 1]!, other[column]!, one[column]!];
        shape.indices.push(a, c, b, a, d, c);
      }
  }
}

/** The strip from the left end of the skin through the root to the right end. */
function foldsOf(finger: Finger): Fold[][] {
  const { width, root, height, skin } = nailOn(finger);
  const line = nailOutline('yuan', 72);
  const tip = line.reduce((highest, [, y], at) => (y > line[highest]![1] ? at : highest), 0);
  const edge = [...line.slice(tip), ...line.slice(0, tip)].filter(([, y]) => y < skin / width);
  return edge.map(([x, y], nth) => {
    const [before, after] = [edge[Math.max(0, nth - 1)]!, edge[Math.min(edge.length - 1, nth + 1)]!];
    const way = [after[0] - before[0], after[1] - before[1]] as const;
    const long = Math.hypot(...way);
    const out = [way[1] / long, -way[0] / long] as const;
    const rest = skin - y * width;
    const [fades, inset] = [smooth(0, 0.3, rest), smooth(0.05, 0.95, rest)];
    const sinks = 0.19 * (1 - smooth(0, 0.2, inset));
    const top = plateHeight(x - (out[0] * 0.05) / width, y - (out[1] * 0.05) / width) * width + height;
    return ROWS.map(([far, high, light], row): Fold => {
      const off = far < 0 ? far * inset : far;
      const [aside, along] = [x * width + out[0] * off, root + y * width + out[1] * off];
      // From a little outside and below the nail's edge, the shortest way onto the finger.
      const below = top - 0.03 - 0.8 * Math.abs(out[0]) * Math.max(0, off);
      const base = ontoSurface(handField, fromFinger(finger, [aside, below, along]), 12, 0.03);
      const normal = slopeAt(handField, ...base, 0.06).out;
      const over = high * fades - 0.02 * (1 - fades);
      const lift = top + high - (row === ON_NAIL - 1 ? 0.03 * (1 - inset) : 0) - sinks;
      const at =
        row < ON_NAIL
          ? fromFinger(finger, [aside, lift, along])
          : (base.map((part, axis) => part + normal[axis]! * over) as Point);
      return { at, skin: base, normal, light };
    });
  });
}

/** The strip's own normal, which turns into the finger's at its outer edge. */
function normalOf(folds: Fold[][], nth: number, column: number): Point {
  const [row, fold] = [folds[nth]!, folds[nth]![column]!];
  const between = (one: Fold, other: Fold) => one.at.map((part, axis) => part - other.at[axis]!) as Point;
  const along = between(
    folds[Math.min(folds.length - 1, nth + 1)]![column]!,
    folds[Math.max(0, nth - 1)]![column]!,
  );
  const across = between(row[Math.min(ROWS.length - 1, column + 1)]!, row[Math.max(0, column - 1)]!);
  const plain = cross(across, along);
  const long = Math.hypot(...plain) || 1;
  const outwards = plain.reduce((sum, part, axis) => sum + part * fold.normal[axis]!, 0) < 0 ? -1 : 1;
  const share = smooth(3.5, 6.5, column);
  const mixed = plain.map(
    (part, axis) => ((part * outwards) / long) * (1 - share) + fold.normal[axis]! * share,
  );
  const length = Math.hypot(...mixed) || 1;
  return mixed.map((part) => part / length) as Point;
}
