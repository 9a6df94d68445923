import { CatmullRomCurve3, MathUtils, Matrix4, Quaternion, ShapeUtils, Vector2, Vector3 } from 'three';
import type { Ink } from './colors.ts';
import type { Outline } from './outlines.ts';
import type { Point, Shape } from './Shape.ts';

// Round things that everything is made of. Lengths are those of whatever is drawn.

/** A colour, or one by direction or place. */
type InkAt = Ink | ((x: number, y: number, z: number) => Ink);
const inkAt = (ink: InkAt, x: number, y: number, z: number): Ink =>
  typeof ink === 'function' ? ink(x, y, z) : ink;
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
  const up = given.at(-1)!.y > given[0]!.y ? 1 : -1;
  let rings = refine(given, sub);
  if (cap1) rings = [...rings, ...dome(rings.at(-1)!, cap1 * up, capRings)];
  if (cap0) {
    const first = rings[0]!;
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
    const plain: Point = [rx * power(Math.cos(angle), 2 / n), y, rz * power(Math.sin(angle), 2 / n)];
    const [px, py, pz] = warp ? warp(...plain, angle) : plain;
    return shape.point(px + x, py, pz + z, ink);
  });
}

/** Puts rings between the rows, on a curve through them. */
function refine(rows: Ring[], sub: number): Ring[] {
  return rows.flatMap((row, at) => {
    if (at === rows.length - 1) return [row];
    const around = [rows[Math.max(0, at - 1)]!, row, rows[at + 1]!, rows[Math.min(rows.length - 1, at + 2)]!];
    const between = Array.from({ length: sub - 1 }, (_, step): Ring => {
      const share = (step + 1) / sub;
      const curve = (part: 'y' | 'rx' | 'rz' | 'x' | 'z' | 'n') => {
        const [a, b, c, d] = around.map((ring) => ring[part]) as [number, number, number, number];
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

export interface BallOptions {
  seg?: number;
  rings?: number;
  /** 2 is round; higher is more like a box. */
  p?: number;
  warp?: (x: number, y: number, z: number) => Point;
}

/** A ball, longer one way than the other where it has three radii. */
export function ball(
  shape: Shape,
  at: Point,
  size: number | Point,
  ink: InkAt,
  options: BallOptions = {},
): Shape {
  const { seg = 14, p = 2, warp } = options;
  const segments = shape.segments(seg);
  const count = shape.segments(options.rings ?? Math.max(4, Math.round(segments * 0.6)), 4);
  const [rx, ry, rz] = typeof size === 'number' ? [size, size, size] : size;
  shape.begin();
  const rings = Array.from({ length: count + 1 }, (_, ring) => {
    const fall = (ring / count) * Math.PI;
    return Array.from({ length: segments }, (_, side) => {
      const angle = (side / segments) * Math.PI * 2;
      const round: Point = [
        Math.sin(fall) * Math.cos(angle),
        Math.cos(fall),
        Math.sin(fall) * Math.sin(angle),
      ];
      const stretch = p === 2 ? 1 : round.reduce((sum, part) => sum + Math.abs(part) ** p, 0) ** (-1 / p);
      const [dx, dy, dz] = round.map((part) => part * stretch) as Point;
      const plain: Point = [dx * rx, dy * ry, dz * rz];
      const [x, y, z] = warp ? warp(...plain) : plain;
      return shape.point(at[0] + x, at[1] + y, at[2] + z, inkAt(ink, dx, dy, dz));
    });
  });
  shape.join(rings);
  return shape.end();
}

/** A cone with round ends. */
export function cone(
  shape: Shape,
  from: Point,
  to: Point,
  wide: number,
  narrow: number,
  ink: Ink,
  { seg = 8, capRings = 3 }: Pick<LoftOptions, 'seg' | 'capRings'> = {},
): Shape {
  const begin = new Vector3(...from);
  const way = new Vector3(...to).sub(begin);
  const length = way.length();
  const turn = new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), way.normalize());
  return shape.within(new Matrix4().compose(begin, turn, new Vector3(1, 1, 1)), () =>
    loft(
      shape,
      [
        [0, wide, wide],
        [length, narrow, narrow],
      ],
      { seg, cap0: wide, cap1: narrow, capRings, c: ink },
    ),
  );
}

type Along<Value> = Value | ((share: number) => Value);
const along = <Value>(value: Along<Value>, share: number): Value =>
  typeof value === 'function' ? (value as (share: number) => Value)(share) : value;

/** A tube through points; two radii make it flat. */
export function tube(
  shape: Shape,
  points: Point[],
  radius: Along<number | [number, number]>,
  ink: Along<Ink>,
  { seg = 8, n = points.length * 3 } = {},
): Shape {
  const curve = new CatmullRomCurve3(
    points.map((point) => new Vector3(...point)),
    false,
    'centripetal',
  );
  const { normals, binormals } = curve.computeFrenetFrames(n, false);
  shape.begin();
  const rings = Array.from({ length: n + 1 }, (_, at) => {
    const share = at / n;
    const middle = curve.getPointAt(share);
    const size = along(radius, share);
    const [wide, deep] = typeof size === 'number' ? [size, size] : size;
    return Array.from({ length: seg }, (_, side) => {
      const angle = (side / seg) * Math.PI * 2;
      const { x, y, z } = middle
        .clone()
        .addScaledVector(normals[at]!, Math.cos(angle) * wide)
        .addScaledVector(binormals[at]!, Math.sin(angle) * deep);
      return shape.point(x, y, z, along(ink, share));
    });
  });
  shape.join(rings);
  for (const end of [0, n]) {
    const { x, y, z } = curve.getPointAt(end / n);
    const tip = shape.point(x, y, z, along(ink, end / n));
    rings[end]!.forEach((point, side) => {
      const next = rings[end]![(side + 1) % seg]!;
      if (end === 0) shape.triangle(tip, next, point);
      else shape.triangle(tip, point, next);
    });
  }
  return shape.end();
}

/** Degrees round a strand at which it has edges: all round, or only those of one that lies on something. */
const [FREE, LYING] = [
  [0, 51, 103, 154, 206, 257, 309],
  [-20, 40, 90, 140, 200],
];

/** A flat strand: at each point it is told where its outside is. Of one that `lies` on something, no underside is drawn. */
export function strand(
  shape: Shape,
  points: Point[],
  outside: Point[],
  size: (share: number) => [width: number, thickness: number],
  ink: (share: number) => Ink,
  lies = false,
): Shape {
  const last = points.length - 1;
  shape.begin();
  const rings = points.map((point, at) => {
    const share = at / last;
    const way = new Vector3(...points[Math.min(last, at + 1)]!)
      .sub(new Vector3(...points[Math.max(0, at - 1)]!))
      .normalize();
    const out = new Vector3(...outside[at]!);
    out.addScaledVector(way, -out.dot(way)).normalize();
    const side = out.clone().cross(way);
    const [width, thickness] = size(share);
    return (lies ? LYING : FREE).map((degrees) => {
      const angle = MathUtils.degToRad(degrees);
      const { x, y, z } = new Vector3(...point)
        .addScaledVector(side, Math.cos(angle) * width)
        .addScaledVector(out, Math.sin(angle) * thickness);
      return shape.point(x, y, z, ink(share));
    });
  });
  shape.join(rings, { open: lies });
  const tip = shape.point(...points[last]!, ink(1));
  const end = rings[last]!;
  end.slice(lies ? 1 : 0).forEach((point, round) => {
    shape.triangle(tip, lies ? end[round]! : point, lies ? point : end[(round + 1) % end.length]!);
  });
  return shape.end();
}

/** A ring lying flat. The colour may change on the way round. */
export function ring(
  shape: Shape,
  at: Point,
  radius: number | [number, number],
  thick: number | [number, number],
  ink: Along<Ink>,
  { n = 20, seg = 8 } = {},
): Shape {
  const [count, sides] = [shape.segments(n, 8), shape.segments(seg, 4)];
  const [rx, rz] = typeof radius === 'number' ? [radius, radius] : radius;
  const [wide, high] = typeof thick === 'number' ? [thick, thick] : thick;
  shape.begin();
  const slice = (nth: number, color: Ink) => {
    const angle = (nth / count) * Math.PI * 2;
    return Array.from({ length: sides }, (_, side) => {
      const around = (side / sides) * Math.PI * 2;
      const out = wide * Math.cos(around);
      return shape.point(
        at[0] + (rx + out) * Math.cos(angle),
        at[1] + high * Math.sin(around),
        at[2] + (rz + out) * Math.sin(angle),
        color,
      );
    });
  };
  for (let nth = 0; nth < count; nth++) {
    const color = along(ink, (nth + 0.5) / count);
    shape.join([slice(nth, color), slice(nth + 1, color)]);
  }
  return shape.end();
}

/** A box with round edges; `steps` 0 leaves them sharp. `without` leaves out faces (−x, x, −y, y, −z, z). */
export function box(
  shape: Shape,
  at: Point,
  size: Point,
  radius: number,
  ink: InkAt,
  { steps = 2, without = [] as number[] } = {},
): Shape {
  const half = size.map((side) => side / 2) as Point;
  const round = steps ? Math.min(radius, ...half) : 0;
  const edge = (sign: -1 | 1) =>
    Array.from({ length: steps + 1 }, (_, step): [number, number] => {
      const share = sign < 0 ? 1 - step / steps : step / steps;
      return [sign, sign * Math.tan((Math.PI / 4) * share)];
    });
  const lines: [number, number][] = steps
    ? [...edge(-1), ...edge(1)]
    : [
        [-1, 0],
        [1, 0],
      ];
  shape.begin();
  for (let face = 0; face < 6; face++) {
    if (without.includes(face)) continue;
    const [axis, sign] = [face >> 1, face & 1 ? 1 : -1];
    const [u, v] = [(axis + 1) % 3, (axis + 2) % 3];
    const grid = lines.map(([sideU, bendU]) =>
      lines.map(([sideV, bendV]) => {
        const bend: Point = [0, 0, 0];
        bend[axis] = sign;
        bend[u] = bendU;
        bend[v] = bendV;
        const length = Math.hypot(...bend);
        const side: Point = [0, 0, 0];
        side[axis] = sign;
        side[u] = sideU;
        side[v] = sideV;
        const [x, y, z] = side.map(
          (s, part) => s * (half[part]! - round) + (bend[part]! / length) * round,
        ) as Point;
        return shape.point(
          at[0] + x,
          at[1] + y,
          at[2] + z,
          inkAt(ink, x / half[0], y / half[1], z / half[2]),
        );
      }),
    );
    shape.join(grid, { open: true, flip: sign > 0 });
  }
  return shape.end({ flat: steps === 0 });
}

/** A step of a slab's edge: how far in, how high, and the colour from there on. */
export type Edge = [inset: number, y: number, ink: InkAt];

/** A flat thing with a shaped edge, from an outline seen from above. */
export function slab(shape: Shape, outline: Outline | ((inset: number) => Outline), edges: Edge[]): Shape {
  const plain = typeof outline === 'function' ? outline(0) : outline;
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
  edges.slice(1).forEach((edge, at) => {
    const before = edges[at]!;
    shape.join([ringAt(before, before[2]), ringAt(edge, before[2])], { flip: true });
  });
  const last = edges.at(-1)!;
  const top = ringAt(last, last[2]);
  const corners = inset(last[0]).map(([x, z]) => new Vector2(x, z));
  for (const [a, b, c] of ShapeUtils.triangulateShape(corners, []) as [number, number, number][])
    shape.triangle(top[a]!, top[c]!, top[b]!);
  return shape.end();
}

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
    const steep = Math.max(0.35, 1 + one[0] * two[0] + one[1] * two[1]);
    return [x + ((one[0] + two[0]) / steep) * by, y + ((one[1] + two[1]) / steep) * by];
  });
}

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
