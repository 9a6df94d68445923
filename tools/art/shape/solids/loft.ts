/*
 * Turns a few rows into a closed or open body: rows become full rings, refine adds smooth ones
 * between them, dome adds round ends, and each ring is then made into points and joined to the one
 * before. The order matters, as the domes grow from the outermost rings and the colours are handed
 * on from ring to ring. Rows may run upwards or downwards.
 */
import type { Ink } from '../colors.ts';
import type { Point, Shape } from '../Shape.ts';

/**
 * Keeps the sign apart, since a negative number to a broken exponent is NaN.
 */
const power = (value: number, exponent: number) => Math.sign(value) * Math.abs(value) ** exponent;

export interface RowMore {
  x?: number;
  z?: number;
  /** 2 is round; higher is more like a box. */
  n?: number;
  /** From this row on, another colour begins. */
  c?: Ink;
}
/** A ring of a loft: its height, its two radii, and what else is special there. */
export type Row = [y: number, rx: number, rz: number, more?: RowMore];

export interface LoftOptions {
  c?: Ink;
  seg?: number;
  n?: number;
  /** Rings between two rows, on a smooth curve. */
  sub?: number;
  /** Height of the round ends. */
  cap0?: number;
  cap1?: number;
  capRings?: number;
  warp?: (x: number, y: number, z: number, angle: number) => Point;
}

interface Ring {
  y: number;
  rx: number;
  rz: number;
  x: number;
  z: number;
  n: number;
  c?: Ink | undefined;
}

/** A body of rings one over the other. */
export function loft(shape: Shape, rows: Row[], options: LoftOptions = {}): Shape {
  const { seg = 14, n = 2, sub = 1, cap0 = 0, cap1 = 0, capRings = 3, warp } = options;
  const segments = shape.segments(seg);
  const given: Ring[] = rows.map(([y, rx, rz, more]) => ({ y, rx, rz, x: 0, z: 0, n, ...more }));
  // First and last row alone decide the direction, which sets both where the domes point and how
  // the faces are wound.
  const up = given.at(-1)!.y > given[0]!.y ? 1 : -1;
  let rings = refine(given, sub);
  if (cap1) rings = [...rings, ...dome(rings.at(-1)!, cap1 * up, capRings)];
  if (cap0) {
    const first = rings[0]!;
    // A dome runs from its ring to the tip, so this one is reversed to come first. The first row's
    // colour moves to the tip, and the dome has it too. This needs at least one cap ring.
    const end = dome(first, -cap0 * up, capRings).reverse();
    end[0]!.c = first.c;
    rings = [...end, { ...first, c: undefined }, ...rings.slice(1)];
  }
  shape.begin();
  let ink = rings[0]!.c ?? options.c ?? '#ffffff';
  let last: number[] | undefined;
  for (const ring of rings) {
    const next = ringOf(shape, ring, ink, segments, warp);
    if (last) shape.join([last, next], { flip: up > 0 });
    // Where the colour changes, the ring is made twice: once to end the old band, once to begin
    // the new one. Shared points would blend the two.
    if (ring.c && ring.c !== ink) {
      ink = ring.c;
      last = ringOf(shape, ring, ink, segments, warp);
    } else last = next;
  }
  return shape.end();
}

function ringOf(
  shape: Shape,
  { y, rx, rz, x, z, n }: Ring,
  ink: Ink,
  segments: number,
  warp: LoftOptions['warp'],
): number[] {
  return Array.from({ length: segments }, (_, at) => {
    const angle = (at / segments) * Math.PI * 2;
    // With n = 2 the exponent is 1, a plain ellipse. With n = 4, 0.707 at 45 degrees becomes
    // 0.841, further out to the corner.
    const plain: Point = [rx * power(Math.cos(angle), 2 / n), y, rz * power(Math.sin(angle), 2 / n)];
    const [px, py, pz] = warp ? warp(...plain, angle) : plain;
    return shape.point(px + x, py, pz + z, ink);
  });
}

/** Puts rings between the rows, on a curve through them. */
function refine(rows: Ring[], sub: number): Ring[] {
  return rows.flatMap((row, at) => {
    if (at === rows.length - 1) return [row];
    // At both ends a neighbour is missing, and the end row stands in for it.
    const around = [rows[Math.max(0, at - 1)]!, row, rows[at + 1]!, rows[Math.min(rows.length - 1, at + 2)]!];
    const between = Array.from({ length: sub - 1 }, (_, step): Ring => {
      const share = (step + 1) / sub;
      const curve = (part: 'y' | 'rx' | 'rz' | 'x' | 'z' | 'n') => {
        const [a, b, c, d] = around.map((ring) => ring[part]) as [number, number, number, number];
        // A Catmull-Rom curve: share 0 gives b and 1 gives c. It can swing past its rows: radii 0,
        // 1, 1, 0 give 1.125 halfway between the middle two. Radii are therefore kept from falling
        // below 0.
        const bend = (-a + c) * share + (2 * a - 5 * b + 4 * c - d) * share ** 2;
        return 0.5 * (2 * b + bend + (-a + 3 * b - 3 * c + d) * share ** 3);
      };
      return {
        y: curve('y'),
        rx: Math.max(0, curve('rx')),
        rz: Math.max(0, curve('rz')),
        x: curve('x'),
        z: curve('z'),
        n: curve('n'),
      };
    });
    return [row, ...between];
  });
}

function dome(ring: Ring, height: number, steps: number): Ring[] {
  return Array.from({ length: steps }, (_, step) => {
    // Starts one step on, as the ring itself is there already, and ends at 90 degrees, where the
    // radii shrink to nothing and close the body.
    const angle = (((step + 1) / steps) * Math.PI) / 2;
    const narrow = Math.cos(angle);
    return {
      ...ring,
      c: undefined,
      y: ring.y + height * Math.sin(angle),
      rx: ring.rx * narrow,
      rz: ring.rz * narrow,
    };
  });
}
