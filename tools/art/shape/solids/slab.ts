/*
 * Makes flat things: a slab with a stepped edge and a filled top, and a cloth with two sides. The
 * slab first brings its outline into one turning direction, because the insets, the winding of the
 * edge and the top all depend on it. It then joins a band for each step and fills the last ring
 * with triangles; no underside is drawn.
 */
import { ShapeUtils, Vector2 } from 'three';
import type { Ink } from '../colors.ts';
import type { Outline } from '../outlines.ts';
import type { Point, Shape } from '../Shape.ts';
import { type InkAt, inkAt } from './ink.ts';

/** A step of a slab's edge: how far in, how high, and the colour from there on. */
export type Edge = [inset: number, y: number, ink: InkAt];

/** A flat thing with a shaped edge, from an outline seen from above. */
export function slab(shape: Shape, outline: Outline | ((inset: number) => Outline), edges: Edge[]): Shape {
  const plain = typeof outline === 'function' ? outline(0) : outline;
  // Judged once, at inset 0, and used for all insets, so that the points of two rings still pair
  // up.
  const turned = areaOf(plain) < 0;
  const inOrder = (points: Outline) => (turned ? [...points].reverse() : points);
  const insets = new Map<number, Outline>();
  const inset = (by: number) => {
    if (!insets.has(by))
      insets.set(by, typeof outline === 'function' ? inOrder(outline(by)) : shrink(inOrder(plain), by));
    return insets.get(by)!;
  };
  shape.begin();
  const ringAt = ([by, y]: Edge, ink: InkAt) =>
    inset(by).map(([x, z]) => shape.point(x, y, z, inkAt(ink, x, y, z)));
  // Both rings of a band have the colour of the step before, and the next band makes its own, so
  // colours meet in a sharp line.
  edges.slice(1).forEach((edge, at) => {
    const before = edges[at]!;
    shape.join([ringAt(before, before[2]), ringAt(edge, before[2])], { flip: true });
  });
  const last = edges.at(-1)!;
  const top = ringAt(last, last[2]);
  const corners = inset(last[0]).map(([x, z]) => new Vector2(x, z));
  // The corners come from the same inset as the top's points, so the indices fit both. Swapping b
  // and c turns the triangles upwards.
  for (const [a, b, c] of ShapeUtils.triangulateShape(corners, []) as [number, number, number][])
    shape.triangle(top[a]!, top[c]!, top[b]!);
  return shape.end();
}

/**
 * Twice the area, with a sign for the direction: the square (0,0), (1,0), (1,1), (0,1) gives 2,
 * and −2 when reversed.
 */
function areaOf(outline: Outline): number {
  return outline.reduce((sum, [x, y], at) => {
    const [nextX, nextY] = outline[(at + 1) % outline.length]!;
    return sum + x * nextY - nextX * y;
  }, 0);
}

function shrink(outline: Outline, by: number): Outline {
  return outline.map(([x, y], at) => {
    const [beforeX, beforeY] = outline[(at + outline.length - 1) % outline.length]!;
    const [afterX, afterY] = outline[(at + 1) % outline.length]!;
    const one = normalOf(x - beforeX, y - beforeY);
    const two = normalOf(afterX - x, afterY - y);
    // Moves both edges in by the same distance: at the square's corner (0,0), the normals (1,0)
    // and (0,1) with 0.1 give (0.1, 0.1). The lower limit stops very sharp corners from shooting
    // far off.
    const steep = Math.max(0.35, 1 + one[0] * two[0] + one[1] * two[1]);
    return [x + ((one[0] + two[0]) / steep) * by, y + ((one[1] + two[1]) / steep) * by];
  });
}

/**
 * A quarter turn of the edge, which points inwards where areaOf is positive. Doubled points give
 * (0, 0).
 */
function normalOf(x: number, y: number): [number, number] {
  const length = Math.hypot(x, y) || 1;
  return [-y / length, x / length];
}

/** A thin cloth: both sides have colours and normals of their own. */
export function sheet(
  shape: Shape,
  rows: Point[][],
  ink: (row: number, column: number, back: boolean) => Ink,
): Shape {
  for (const back of [false, true]) {
    shape.begin();
    const grid = rows.map((row, i) => row.map((point, j) => shape.point(...point, ink(i, j, back))));
    shape.join(grid, { open: true, flip: !back });
    shape.end();
  }
  return shape;
}
