/*
 * Sweeps a cross-section along a path: a tube along a smooth curve, a strand straight from point
 * to point, a ring round an ellipse. Each makes slices of points between the shape's begin and end
 * and joins them. Tube and strand then close ends with triangles round a middle point, while a
 * ring closes by coming back to its start. Sizes and colours can depend on the share of the way,
 * from 0 to 1.
 */
import { CatmullRomCurve3, MathUtils, Vector3 } from 'three';
import type { Ink } from '../colors.ts';
import type { Point, Shape } from '../Shape.ts';

type Along<Value> = Value | ((share: number) => Value);
/**
 * A function is always called, so a plain value must not be a function itself.
 */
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
  // Gives n + 1 frames, spaced by length like getPointAt, so that each ring finds the frame of its
  // own place.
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
      // The start looks back along the curve, so its triangles are wound the other way.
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
  // There must be at least two points, or the share would be 0 / 0.
  const last = points.length - 1;
  shape.begin();
  const rings = points.map((point, at) => {
    const share = at / last;
    // The direction runs from the point before to the one after; at the ends, the point itself
    // takes the place of the missing one.
    const way = new Vector3(...points[Math.min(last, at + 1)]!)
      .sub(new Vector3(...points[Math.max(0, at - 1)]!))
      .normalize();
    const out = new Vector3(...outside[at]!);
    // Removes what runs along the strand: with the way (1, 0, 0), an outside of (0.6, 0.8, 0)
    // becomes (0, 1, 0). An outside exactly along the way would leave nothing to build on.
    out.addScaledVector(way, -out.dot(way)).normalize();
    const side = out.clone().cross(way);
    const [width, thickness] = size(share);
    // 0 degrees points to the side, 90 to the outside. A lying strand runs from −20 to 200, so its
    // borders dip about 0.34 of the thickness below the point. Width and thickness count from the
    // middle, so a free strand is about twice as wide.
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
  // Only the last end is closed. A lying ring has 5 points and 4 gaps, so the first is skipped and
  // each point pairs with the one before; a free ring also pairs its last point with its first.
  end.slice(lies ? 1 : 0).forEach((point, round) => {
    shape.triangle(tip, lies ? end[round]! : point, lies ? point : end[(round + 1) % end.length]!);
  });
  return shape.end();
}

/**
 * Names its parameter so that the type of `lift`, taken from this default, lets others use the
 * angle.
 */
const FLAT = (_angle: number): number => 0;

/** A ring lying flat. The colour may change on the way round, and so may its height, by the angle. */
export function ring(
  shape: Shape,
  at: Point,
  radius: number | [number, number],
  thick: number | [number, number],
  ink: Along<Ink>,
  { n = 20, seg = 8, lift = FLAT } = {},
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
        at[1] + lift(angle) + high * Math.sin(around),
        at[2] + (rz + out) * Math.sin(angle),
        color,
      );
    });
  };
  // Each section makes both its slices anew, in the colour of its middle: with 20 sections, the
  // first asks at 0.025. The last slice is at a full turn, so `lift` must give the same there as
  // at 0, or a step remains.
  for (let nth = 0; nth < count; nth++) {
    const color = along(ink, (nth + 0.5) / count);
    shape.join([slice(nth, color), slice(nth + 1, color)]);
  }
  return shape.end();
}
