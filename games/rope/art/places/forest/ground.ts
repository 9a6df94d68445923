/*
 * Lays the ground as long strips along z, then strews spots and flowers on it. Path, border and
 * meadows take their edges from the same wavy pathEdge plus a fixed distance, so they follow each
 * other without gaps. Where strips overlap, small differences in height decide which one is seen.
 */
import type { numbers } from '../../../../../engine/random.ts';
import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import { circle, type Outline } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, slab } from '../../../../../tools/art/shape/solids.ts';

const PATH = '#f3c79a';
const GRASS = '#7fce6a';
const FLOWERS = ['#ffffff', '#ffd23f', '#ff8fc0', '#c9a6ff'] as const;
const [BEGIN, END] = [-6, 60];

type Edge = (z: number) => number;

/** Where the wavy path ends on one side. */
const pathEdge = (z: number, side: 1 | -1): number =>
  side * (2.05 + 0.34 * Math.sin(z * 0.5 + side) + 0.1 * Math.sin(z * 1.15 + side * 2));

/** A strip between two edges, with a colour for each. */
function strip(
  shape: Shape,
  [left, right]: [Edge, Edge],
  y: number,
  ink: (z: number, edge: 0 | 1) => Ink,
): void {
  shape.begin();
  let last: [number, number] | undefined;
  // Rows are denser up to z = 16, then coarser. The steps do not hit END exactly: the last row is
  // at 59.7.
  for (let z = BEGIN; z <= END; z += z < 16 ? 0.3 : 0.75) {
    const next: [number, number] = [
      shape.point(left(z), y, z, ink(z, 0)),
      shape.point(right(z), y, z, ink(z, 1)),
    ];
    // The first round has no row before it and only keeps its points. Later quads reuse them, and
    // the order of corners relies on left being the smaller x.
    if (last) shape.quad(last[0], next[0], next[1], last[1]);
    last = next;
  }
  shape.end();
}

/** A sandy path between meadows; its border is hard, as if it was cut of felt. */
export function drawGround(shape: Shape, random: ReturnType<typeof numbers>): void {
  // The distance counts outwards on both sides: 0.3 moves the right edge to larger x and the left
  // one to smaller x.
  const side =
    (way: 1 | -1, off: number): Edge =>
    (z) =>
      pathEdge(z, way) + way * off;
  strip(shape, [side(-1, 0), side(1, 0)], 0, (z) => mix(PATH, '#e9b488', 0.35 + 0.3 * Math.sin(z * 0.8)));
  for (const way of [1, -1] as const) {
    // from is the edge near the path, and ink gets 0 for it. At −x the outer edge is the left one,
    // so both edges and colours are swapped to keep the strip facing the same way.
    const meadow = (from: number, to: number, y: number, ink: (edge: 0 | 1) => Ink) => {
      const edges: [Edge, Edge] = [side(way, from), side(way, to)];
      if (way > 0) strip(shape, edges, y, (_, edge) => ink(edge));
      else strip(shape, [edges[1], edges[0]], y, (_, edge) => ink(edge ? 0 : 1));
    };
    meadow(0, 0.3, 0.01, () => '#4fa660');
    meadow(0.1, 1.6, 0.07, (edge) => mix(GRASS, '#9fdc6e', edge ? 0.1 : 0.75));
    meadow(1.6, 16, 0.07, (edge) => mix(GRASS, '#4fb07a', edge));
  }
  // Flat spots with their middle at height 0: only the upper 0.025 shows.
  for (let nth = 0; nth < 40; nth++)
    ball(
      shape,
      [random(-1.7, 1.7), 0, random(-2, 26)],
      [random(0.1, 0.26), 0.025, random(0.08, 0.2)],
      nth % 3 ? '#e2a97c' : '#fbdcb6',
      { seg: 12, rings: 4 },
    );
  drawFlowers(shape, random);
}

function drawFlowers(shape: Shape, random: ReturnType<typeof numbers>): void {
  // Ten points with radii 0.13 and 0.07 in turn give five petals.
  const petals: Outline = Array.from({ length: 10 }, (_, at) => {
    const [angle, radius] = [(at / 10) * Math.PI * 2, at % 2 ? 0.07 : 0.13];
    return [Math.cos(angle) * radius, Math.sin(angle) * radius];
  });
  for (let nth = 0; nth < 46; nth++) {
    const way = nth % 2 ? 1 : -1;
    // z has to be drawn first, since the edge of the path, from which the flower keeps 0.2 to 1.6,
    // depends on it.
    const z = random(0, 26);
    shape.at([pathEdge(z, way) + way * random(0.2, 1.6), 0.14, z], [-14, nth * 40, 0], 1, () => {
      slab(shape, petals, [[0, 0, FLOWERS[nth % 4]!]]);
      // The middle lies 0.02 above the petals, so the two do not share a plane.
      slab(shape, circle(0.045, 6), [[0, 0.02, '#ff9f2e']]);
    });
  }
}
