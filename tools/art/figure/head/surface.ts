import { Euler, MathUtils, Quaternion, Vector3 } from 'three';
import type { Ink } from '../../shape/colors.ts';
import { mix } from '../../shape/colors.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { strand } from '../../shape/solids.ts';

// The head's surface: a ball that is a little like a box, with cheeks. Places on it are given by azimuth
// (degrees; 0 the nose, + its left, 180 behind) and elevation (90 the top).

export const HEAD: Point = [0, 36.3, 0.2];
const RADII: Point = [10.6, 9.7, 9.7];
const SQUARE = 2.35;

export function towards(azimuth: number, elevation: number): Point {
  const [around, up] = [MathUtils.degToRad(azimuth), MathUtils.degToRad(elevation)];
  return [Math.sin(around) * Math.cos(up), Math.sin(up), Math.cos(around) * Math.cos(up)];
}

/** The place on the head in that direction, or so far off it. */
export function surface(direction: Point, off = 0): Point {
  const length = Math.hypot(...direction) || 1;
  const [x, y, z] = direction.map((part) => part / length) as Point;
  const stretch = (Math.abs(x) ** SQUARE + Math.abs(y) ** SQUARE + Math.abs(z) ** SQUARE) ** (-1 / SQUARE);
  const cheeks = Math.exp(-(((y + 0.36) / 0.4) ** 2));
  const narrow = y < -0.6 ? 1 - (-0.6 - y) * 0.25 : 1;
  const front = z > 0 ? (1 + 0.03 * cheeks) * (1 - 0.05 * z * z) : 1;
  const place = new Vector3(
    x * stretch * RADII[0] * (1 + 0.065 * cheeks) * narrow,
    y * stretch * RADII[1],
    z * stretch * RADII[2] * front,
  );
  place.setLength(place.length() + off).add(new Vector3(...HEAD));
  return place.toArray();
}

export const onHead = (azimuth: number, elevation: number, off = 0) =>
  surface(towards(azimuth, elevation), off);

export interface PatchOptions {
  seg?: number;
  rings?: number;
  /** 2 is round; higher is more like a box. */
  p?: number;
  /** How far it lies off the head, and how much higher its middle is. */
  off?: number;
  dome?: number;
  /** Cuts the upper part straight, at this share of the height. */
  cut?: number;
  /** Bends it up or down at its ends. */
  bend?: number;
  turned?: number;
}

/** A patch that lies on the head; its size in radians. */
export function patch(
  shape: Shape,
  [azimuth, elevation]: [number, number],
  [width, height]: [number, number],
  ink: Ink | ((x: number, y: number) => Ink),
  { seg = 16, rings = 1, p = 2, off = 0.12, dome = 0.25, cut, bend = 0, turned = 0 }: PatchOptions = {},
): void {
  const out = new Vector3(...towards(azimuth, elevation));
  const side = new Vector3(0, 1, 0).cross(out).normalize();
  const up = out.clone().cross(side);
  const turn = MathUtils.degToRad(turned);
  const place = (x: number, y: number, high: number) => {
    const direction = out
      .clone()
      .addScaledVector(side, x * Math.cos(turn) - y * Math.sin(turn))
      .addScaledVector(up, x * Math.sin(turn) + y * Math.cos(turn));
    return surface(direction.toArray(), high);
  };
  const inkAt = (x: number, y: number) => (typeof ink === 'function' ? ink(x, y) : ink);
  const flatten = (value: number) => Math.sign(value) * Math.abs(value) ** (2 / p);
  shape.begin();
  const middle = shape.point(...place(0, 0, off + dome), inkAt(0, 0));
  const circles = Array.from({ length: rings + 1 }, (_, nth) => {
    const share = Math.min(1, (nth + 1) / rings);
    const high = nth < rings ? off + dome * (1 - share * share) : -0.2;
    return Array.from({ length: seg }, (_, at) => {
      const angle = (at / seg) * Math.PI * 2;
      const x = flatten(Math.cos(angle)) * width * share;
      const plain = flatten(Math.sin(angle)) * height * share;
      const y = Math.min(plain, cut === undefined ? plain : cut * height) + bend * (x / width) ** 2 * height;
      return shape.point(...place(x, y, high), inkAt(x / width, y / height));
    });
  });
  circles[0]!.forEach((point, at) => {
    shape.triangle(middle, point, circles[0]![(at + 1) % seg]!);
  });
  shape.join(circles, { flip: true });
  shape.end();
}

/** A value by the angle round the head, from keys at 0 (the face) to 180; both sides are alike. */
export function around(keys: [angle: number, value: number][]) {
  return (angle: number): number => {
    const turn = Math.abs(((angle + 540) % 360) - 180);
    const next = keys.findIndex(([at]) => turn <= at);
    if (next <= 0) return next === 0 ? keys[0]![1] : keys.at(-1)![1];
    const [[from, low], [to, high]] = [keys[next - 1]!, keys[next]!];
    const share = (turn - from) / (to - from);
    return low + (high - low) * share * share * (3 - 2 * share);
  };
}

type ByAngle<Value> = Value | ((angle: number, down: number) => Value);

export interface ShellOptions {
  seg?: number;
  rings?: number;
  /** Share of the way down that something else covers: it is left out. */
  covered?: number;
  /** Its edge in another colour, from a share of the way down. */
  rim?: [from: number, ink: Ink];
  warp?: (point: Point) => Point;
  /** Colours of sectors, by the share of the way round. */
  sectors?: (share: number) => Ink;
}

/**
 * A shell over the head: caps, hoods, hair. It grows from a pole to an edge (degrees from there, by the
 * angle round the pole), and is so thick.
 */
export function shell(
  shape: Shape,
  pole: Point,
  edge: (angle: number) => number,
  thick: ByAngle<number>,
  ink: Ink | ((angle: number, down: number, at: Point) => Ink),
  { seg = 38, rings = 8, covered = 0, rim, warp, sectors }: ShellOptions = {},
): void {
  const top = new Vector3(...pole).normalize();
  const guide = Math.abs(top.z) < 0.8 ? new Vector3(0, 0, 1) : new Vector3(0, 1, 0);
  const ahead = guide.addScaledVector(top, -top.dot(guide)).normalize();
  const side = ahead.clone().cross(top);
  const [segments, steps] = [shape.segments(seg), shape.segments(rings, 4)];
  shape.begin();
  const circles = Array.from({ length: steps + 3 }, (_, step) =>
    Array.from({ length: segments }, (_, at) => {
      const angle = (at / segments) * Math.PI * 2;
      const degrees = MathUtils.radToDeg(angle);
      const down = Math.min(1, step / steps);
      const whole = MathUtils.degToRad(edge(degrees));
      const height = typeof thick === 'function' ? thick(degrees, down) : thick;
      // The last rings turn the edge inwards, so that it looks as thick as it is.
      const [fall, off] =
        step < steps
          ? [whole * down, height]
          : ([
              [whole * 0.985, height],
              [whole, height * 0.45],
              [whole * 0.97, -0.5],
            ][step - steps] as [number, number]);
      const direction = top
        .clone()
        .multiplyScalar(Math.cos(fall))
        .addScaledVector(side, Math.sin(fall) * Math.sin(angle))
        .addScaledVector(ahead, Math.sin(fall) * Math.cos(angle));
      const place = surface(direction.toArray(), off);
      return shape.point(
        ...(warp ? warp(place) : place),
        typeof ink === 'function' ? ink(degrees, down, place) : ink,
      );
    }),
  );
  if (rim) {
    const border = Math.round(steps * rim[0]);
    const edge = circles
      .splice(border + 1)
      .map((circle) => circle.map((point) => shape.again(point, rim[1])));
    shape.join([circles[border]!.map((point) => shape.again(point, rim[1])), ...edge]);
  }
  if (!sectors) shape.join(circles.slice(Math.floor(steps * covered)));
  else
    circles.slice(1).forEach((next, nth) => {
      const last = circles[nth]!;
      last.forEach((point, at) => {
        const to = (at + 1) % segments;
        const color = sectors((at + 0.5) / segments);
        const corners = [point, last[to]!, next[to]!, next[at]!].map((corner) => shape.again(corner, color));
        shape.quad(...(corners as [number, number, number, number]));
      });
    });
  shape.end();
}

export interface BandOptions {
  /** Elevation before the face, and how much lower it lies behind. */
  elevation: number;
  slope?: number;
  /** Degrees that it hangs to his right. */
  tilt?: number;
  /** Half its width in degrees. */
  width: number;
  /** How far off the head it lies, by what is below, and how thick it is. */
  off: number;
  thick?: number;
}

/** A band round the head. */
export function band(shape: Shape, ink: Ink, options: BandOptions): void {
  const { elevation, slope = 0, tilt = 0, width, off, thick = 0.7 } = options;
  const edges = [
    [1.15, -0.6],
    [0.8, thick],
    [-0.8, thick],
    [-1.15, -0.6],
  ] as const;
  const count = shape.segments(38);
  shape.begin();
  const slices = Array.from({ length: count + 1 }, (_, at) => {
    const azimuth = (at / count) * 360;
    const angle = MathUtils.degToRad(azimuth);
    const middle = elevation - (slope * (1 - Math.cos(angle))) / 2 + tilt * Math.sin(angle);
    return edges.map(([up, out]) => shape.point(...onHead(azimuth, middle + up * width, off + out), ink));
  });
  shape.join(slices, { open: true });
  shape.end();
}

/** Draws something that stands on the head; its own +y points away from it. */
export function standing(
  shape: Shape,
  azimuth: number,
  elevation: number,
  off: number,
  draw: (shape: Shape) => void,
): void {
  const out = new Vector3(...towards(azimuth, elevation));
  const turn = new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), out);
  const { x, y, z } = new Euler().setFromQuaternion(turn, 'YXZ');
  const degrees = [x, y, z].map(MathUtils.radToDeg) as Point;
  shape.at(surface(out.toArray(), off), degrees, 1, draw);
}

/** Directions on the way over the head from one place to another. */
function wayOver(from: [number, number], to: [number, number], steps: number): Point[] {
  const [a, b] = [new Vector3(...towards(...from)), new Vector3(...towards(...to))];
  const angle = a.angleTo(b) || 1e-4;
  return Array.from({ length: steps + 1 }, (_, step) => {
    const share = step / steps;
    return a
      .clone()
      .multiplyScalar(Math.sin((1 - share) * angle))
      .addScaledVector(b, Math.sin(share * angle))
      .divideScalar(Math.sin(angle))
      .toArray();
  });
}

export interface LockOptions {
  width: number;
  thick: number;
  root: Ink;
  tip: Ink;
  /** How far its end stands off, and how far the whole. */
  lift?: number;
  off?: number;
}

/** One fat lock of hair that lies on the head and tapers. */
export function lock(
  shape: Shape,
  from: [number, number],
  to: [number, number],
  { width, thick, root, tip, lift = 0, off = 1 }: LockOptions,
): void {
  const way = wayOver(from, to, 6);
  const points = way.map((direction, at) => {
    const share = at / 6;
    return surface(direction, off + lift * share * share - 1.3 * (1 - share) ** 4);
  });
  strand(
    shape,
    points,
    way,
    (share) => [width * taper(share), thick * taper(share)],
    (share) => mix(root, tip, share),
    true,
  );
}

function taper(share: number): number {
  if (share < 0.4) return 0.55 + 0.45 * Math.sin(((share / 0.4) * Math.PI) / 2);
  return 0.1 + 0.9 * Math.cos((((share - 0.4) / 0.6) * Math.PI) / 2);
}
