/*
 * Draws digits and a few other signs as flat ribbons that lie on the floor plane. A sign is a list
 * of strokes, and a stroke is a list of points, with curves already broken into short straight
 * pieces by arc. Drawing runs over the strokes twice, first for a wide dark-edge layer and then
 * for a narrower white one above it. Both passes use the same ribbon routine, so the edge follows
 * the sign.
 */
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { WHITE } from '../../../art/inks.ts';
import { DIGIT_EDGE } from './signs.ts';

type Flat = [x: number, y: number];

/**
 * Points along an ellipse, both ends included. Angles are in degrees, 0 to the right and 90 up,
 * and run clockwise when to is less than from. It needs at least two points, because it divides by
 * one less than their number.
 */
const arc = (
  x: number,
  y: number,
  wide: number,
  high: number,
  from: number,
  to: number,
  points = 9,
): Flat[] =>
  Array.from({ length: points }, (_, at) => {
    const angle = ((from + ((to - from) * at) / (points - 1)) * Math.PI) / 180;
    return [x + wide * Math.cos(angle), y + high * Math.sin(angle)];
  });

/** The strokes of each sign, in a box 0.6 wide and 1 high. "D" is a point. */
const STROKES: Record<string, Flat[][]> = {
  0: [arc(0.3, 0.5, 0.24, 0.42, 90, 450, 15)],
  1: [
    [
      [0.12, 0.74],
      [0.34, 0.92],
      [0.34, 0.08],
    ],
  ],
  2: [[...arc(0.3, 0.68, 0.23, 0.24, 165, -35), [0.08, 0.08], [0.54, 0.08]]],
  3: [[...arc(0.28, 0.71, 0.22, 0.21, 150, -80), ...arc(0.28, 0.29, 0.25, 0.22, 80, -150)]],
  4: [
    [
      [0.4, 0.92],
      [0.06, 0.34],
      [0.56, 0.34],
    ],
    [
      [0.42, 0.56],
      [0.42, 0.06],
    ],
  ],
  5: [[[0.5, 0.92], [0.14, 0.92], [0.12, 0.55], ...arc(0.28, 0.34, 0.25, 0.27, 95, -150)]],
  6: [[[0.44, 0.92], [0.2, 0.66], ...arc(0.3, 0.32, 0.23, 0.25, 165, 510, 13)]],
  7: [
    [
      [0.08, 0.92],
      [0.54, 0.92],
      [0.24, 0.08],
    ],
  ],
  8: [arc(0.3, 0.71, 0.19, 0.2, -90, 270, 12), arc(0.3, 0.29, 0.24, 0.23, 90, 450, 13)],
  9: [[...arc(0.3, 0.68, 0.23, 0.25, -20, 325, 13), [0.52, 0.6], [0.38, 0.24], [0.18, 0.08]]],
  D: [
    [
      [0.28, 0.07],
      [0.29, 0.07],
    ],
  ],
  K: [
    [
      [0.1, 0.92],
      [0.1, 0.08],
    ],
    [
      [0.5, 0.92],
      [0.14, 0.48],
      [0.52, 0.08],
    ],
  ],
};
/**
 * Digits come first in rising order, then D and K, because an object lists keys that are whole
 * numbers before the others.
 */
export const GLYPHS = Object.keys(STROKES);

const [BODY, EDGE] = [0.105, 0.165];

/** Draws a sign that lies flat, 1 high, about its middle. */
export function drawGlyph(shape: Shape, glyph: string): void {
  // Moves the middle of the 0.6 by 1 box to the origin.
  const strokes = STROKES[glyph]!.map((points) => points.map(([x, y]): Flat => [x - 0.3, y - 0.5]));
  // The edge is 0.06 wider on each side and shifted right and down, so it shows 0.11 below the
  // sign but 0.01 above it, like a shadow.
  for (const points of strokes)
    drawStroke(
      shape,
      points.map(([x, y]) => [x + 0.02, y - 0.05]),
      EDGE,
      DIGIT_EDGE,
      0,
    );
  for (const points of strokes) drawStroke(shape, points, BODY, WHITE, 0.05);
}

/** A flat ribbon with round ends and corners. */
function drawStroke(shape: Shape, points: Flat[], half: number, ink: Ink, y: number): void {
  // Up in the sign becomes negative z, so its top points to the back.
  const at = ([x, up]: Flat) => shape.point(x, y, -up, ink);
  shape.begin();
  points.forEach((to, nth) => {
    const from = points[nth - 1];
    if (!from) return;
    // Two equal points would give a length of 0; taking 1 instead avoids a division by zero, and
    // the piece has no area.
    const long = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
    // A step across the direction of the stroke, half a ribbon long. For a piece that runs to the
    // right it is (0, half).
    const [x, up] = [((from[1] - to[1]) / long) * half, ((to[0] - from[0]) / long) * half];
    shape.quad(
      at([from[0] + x, from[1] + up]),
      at([from[0] - x, from[1] - up]),
      at([to[0] - x, to[1] - up]),
      at([to[0] + x, to[1] + up]),
    );
  });
  // A disc on every point rounds the ends and fills the wedge that two pieces leave open at a
  // corner.
  for (const middle of points) {
    // Eight points, 45 degrees apart. They stop at 315 since 360 would repeat the first; the
    // remainder below closes the circle.
    const rim = arc(...middle, half, half, 0, 315, 8).map(at);
    const heart = at(middle);
    rim.forEach((point, nth) => {
      shape.triangle(heart, point, rim[(nth + 1) % rim.length]!);
    });
  }
  shape.end({ flat: true });
}
