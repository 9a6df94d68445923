import { CatmullRomCurve3, Vector3 } from 'three';
import { clamp, type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Pull, Shape } from '../../../../../tools/art/shape/Shape.ts';

import { curve, type Steps } from '../numbers.ts';
import { CENTRE, headPoint } from './head.ts';
import { bone } from './skeleton.ts';

// What hair is made of: a cap that ends at a hairline, fat flat locks laid over it, and a band of light.

export const TAU = Math.PI * 2;

/** Light crown, middle, dark underside. */
export const tones = (colour: Ink) => [
  mix(shade(colour, 1.35), '#ffd9d0', 0.13),
  shade(colour, 1),
  shade(colour, 0.6),
];

/** Hair below the chin hangs on the chest as much as on the head. */
export function hairBones(_x: number, y: number): Pull {
  const body = 0.75 * smooth(131, 116, y);
  return [
    [bone.head, 1 - body],
    [bone.chest, body],
  ];
}

/**
 * Cap over the skull. edge: [[azimuth 0..180, degrees from the crown], ...]; `knot` combs it towards a point
 * that high at the back of the head.
 */
export function cap(
  shape: Shape,
  edge: Steps,
  thickness: number,
  colour: Ink,
  { seg = 48, rings = 8, knot }: { seg?: number; rings?: number; knot?: number } = {},
) {
  const [light, middle, dark] = tones(colour);
  shape.skin = bone.head;
  shape.begin();
  const rows: number[][] = [];
  const steps: [number, number][] = [
    ...Array.from({ length: rings + 1 }, (_, r): [number, number] => [r / rings, 1]),
    [1.012, 0.4],
    [1.0, -0.6],
  ];
  for (const [v, thick] of steps) {
    rows.push(
      Array.from({ length: seg }, (_, s) => {
        const azimuth = (s / seg) * TAU;
        const around = Math.abs((((azimuth / TAU) * 360 + 180) % 360) - 180);
        const angle = (curve(edge, around) * Math.min(v, 1.012) * Math.PI) / 180;
        const d: Point = [
          Math.sin(angle) * Math.sin(azimuth),
          Math.cos(angle),
          Math.sin(angle) * Math.cos(azimuth),
        ];
        let off = thickness * thick * (1 + 0.35 * Math.cos(v * 1.5));
        const groove = knot === undefined ? 0 : combed(d, knot);
        off += 0.24 * groove;
        const tone = v < 0.45 ? mix(light, middle, v / 0.45) : mix(middle, dark, (v - 0.45) / 0.6);
        return shape.point(...headPoint(...d, off), shade(tone, 1 + 0.1 * groove));
      }),
    );
  }
  shape.join(rows, { flip: true });
  return shape.end();
}

// Ridges of combed hair that run together at the knot.
function combed([x, y, z]: Point, knot: number) {
  const [up, back] = [Math.sin((knot * Math.PI) / 180), Math.cos((knot * Math.PI) / 180)];
  return Math.cos(Math.atan2(x, y * back + z * up) * 15);
}

/**
 * One lock through points; wide across, thin outwards, ridge lighter than its sides, pointed at the end.
 */
export function lock(
  shape: Shape,
  points: Point[],
  width: number,
  thick: number,
  colour: Ink,
  { steps = 14, seg = 8, root = 0.55, tip = 0.1, fade = 1, peak = 0.4 } = {},
) {
  const [light, middle, dark] = tones(colour);
  const line = new CatmullRomCurve3(
    points.map((p) => new Vector3(...p)),
    false,
    'centripetal',
  );
  shape.skin = hairBones;
  shape.begin();
  const rows: number[][] = [];
  for (let k = 0; k <= steps; k++) {
    const t = k / steps;
    const p = line.getPointAt(t);
    const way = line.getTangentAt(t);
    const out = new Vector3(p.x, clamp(p.y - CENTRE[1], -3, 20), p.z - CENTRE[2] * 0.5 + 0.01);
    out.addScaledVector(way, -out.dot(way)).normalize();
    const across = out.clone().cross(way);
    const size =
      t < peak
        ? root + (1 - root) * Math.sin(((t / peak) * Math.PI) / 2)
        : tip + (1 - tip) * Math.cos((((t - peak) / (1 - peak)) * Math.PI) / 2);
    const along =
      t < 0.3 ? mix(light, middle, t / 0.3) : mix(middle, mix(middle, light, 0.45 * fade), (t - 0.3) / 0.7);
    rows.push(
      Array.from({ length: seg }, (_, q) => {
        const angle = (q / seg) * TAU;
        const [a, b] = [Math.cos(angle), Math.sin(angle)];
        const point = p
          .clone()
          .addScaledVector(across, a * width * size)
          .addScaledVector(out, b * thick * (0.4 + 0.6 * size));
        const tone = b < -0.1 ? dark : mix(along, dark, 0.55 * Math.abs(a) ** 3);
        return shape.point(point.x, point.y, point.z, tone);
      }),
    );
  }
  shape.join(rows);
  const end = line.getPointAt(1);
  const last = shape.point(end.x, end.y, end.z, light);
  for (let q = 0; q < seg; q++) shape.triangle(last, rows[steps][q], rows[steps][(q + 1) % seg]);
  return shape.end();
}

/** Hairline that all four heads share. */
export const FRONT: Steps = [
  [0, 52],
  [30, 56],
  [55, 76],
  [75, 98],
  [95, 104],
  [125, 120],
  [180, 126],
];

/** Point beside or below the head: `azimuth` round it, `out` centimetres from its axis. */
export const beside = (azimuth: number, y: number, out: number, flat = 0.9): Point => {
  const angle = (azimuth * Math.PI) / 180;
  return [out * Math.sin(angle), y, out * flat * Math.cos(angle) - 1.4];
};

/** A band of light round the crown, as on polished toys. */
export function gloss(shape: Shape, from: number, strength = 0.7) {
  for (let i = from; i < shape.points; i++) {
    const [x, y, z] = [0, 1, 2].map((k) => shape.positions[i * 3 + k] - CENTRE[k]);
    const elevation = (Math.atan2(y, Math.hypot(x, z)) * 180) / Math.PI;
    const azimuth = Math.atan2(x, z);
    const band = Math.exp(-(((elevation - 46 - 4 * Math.sin(azimuth * 7)) / 8) ** 2));
    const light =
      strength *
      band *
      (0.55 + 0.45 * Math.cos(azimuth - 0.5)) *
      smooth(0.1, 0.5, shape.normals[i * 3 + 1] + 0.35);
    for (let k = 0; k < 3; k++) {
      const value = shape.colors[i * 3 + k];
      shape.colors[i * 3 + k] = Math.min(1, value * (1 + light * 1.3) + light * 0.055);
    }
  }
}
