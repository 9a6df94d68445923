import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type Field, soft } from '../../../../../tools/art/shape/soft.ts';
import { ontoSurface } from './slope.ts';

/** Length of a cell in centimetres: the hand is seen from as near as one finger. */
const CELL = 0.2;
/** Rounds in which triangles become even. */
const ROUNDS = 4;

/** The points and triangles of a soft shape, evened out and exactly on its surface. */
export function evenSurface(field: Field, from: Point, to: Point): { points: Point[]; triangles: number[] } {
  const { positions, indices } = soft(new Shape(), field, { from, to, cell: CELL, ink: () => [1, 1, 1] });
  let points = Array.from({ length: positions.length / 3 }, (_, at) => placeOf(positions, at));
  const neighbours = neighboursOf(points.length, indices);
  for (let round = 0; round < ROUNDS; round++) {
    points = points.map((point, at) => {
      const middle = middleOf(neighbours[at]!.map((other) => points[other]!));
      return ontoSurface(field, point.map((part, axis) => (part + middle[axis]!) / 2) as Point, 1);
    });
  }
  return { points: points.map((point) => ontoSurface(field, point, 2)), triangles: indices };
}

const placeOf = (positions: number[], at: number): Point => [
  positions[at * 3]!,
  positions[at * 3 + 1]!,
  positions[at * 3 + 2]!,
];

function neighboursOf(count: number, triangles: number[]): number[][] {
  const sets = Array.from({ length: count }, () => new Set<number>());
  for (let at = 0; at < triangles.length; at += 3)
    for (let edge = 0; edge < 3; edge++) {
      const [one, other] = [triangles[at + edge]!, triangles[at + ((edge + 1) % 3)]!];
      sets[one]!.add(other);
      sets[other]!.add(one);
    }
  return sets.map((set) => [...set]);
}

function middleOf(points: Point[]): Point {
  const sum: Point = [0, 0, 0];
  for (const point of points) for (const axis of [0, 1, 2]) sum[axis]! += point[axis]! / points.length;
  return sum;
}
