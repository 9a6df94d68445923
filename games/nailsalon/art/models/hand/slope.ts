import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import type { Field } from '../../../../../tools/art/shape/soft.ts';

/** The way out of a soft shape at a place, and how fast it leads out there. */
export function slopeAt(
  field: Field,
  x: number,
  y: number,
  z: number,
  step = 0.02,
): { out: Point; steep: number } {
  const slope: Point = [
    field(x + step, y, z) - field(x - step, y, z),
    field(x, y + step, z) - field(x, y - step, z),
    field(x, y, z + step) - field(x, y, z - step),
  ];
  const length = Math.hypot(...slope) || 1;
  return { out: slope.map((part) => part / length) as Point, steep: length / (2 * step) };
}

/** The nearest place on the surface, found in some steps. */
export function ontoSurface(field: Field, from: Point, steps: number, step = 0.02): Point {
  let at = from;
  for (let nth = 0; nth < steps; nth++) {
    const { out, steep } = slopeAt(field, ...at, step);
    const off = field(...at) / Math.max(0.4, steep);
    at = at.map((part, axis) => part - out[axis]! * off) as Point;
  }
  return at;
}
