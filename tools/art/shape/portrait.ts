import { Color, Matrix4, type PerspectiveCamera, Vector3 } from 'three';
import type { Shape } from './Shape.ts';

/** Pixels as files want them: red, green, blue, opacity. */
export interface Drawing {
  width: number;
  height: number;
  data: Uint8Array;
}

// The light of the start line, so that pictures and figures look alike.
const SKY = new Color('#dcefff').multiplyScalar(2.15 / Math.PI);
const FLOOR = new Color('#f0c7a6').multiplyScalar(2.15 / Math.PI);
const SUN = new Color('#fff0d0').multiplyScalar(2.1 / Math.PI);
const SUN_FROM = new Vector3(0.55, 1, 0.9).normalize();
/** How far the sun reaches round edges. */
const WRAP = 0.35;

/** Each pixel is drawn so many times across and down: edges are smooth then. */
const FINE = 3;

/**
 * Draws a shape without a graphics card: small pictures for lists are made once, with the art. It may wear a
 * picture by its `uvs`.
 */
export function drawPortrait(
  shape: Shape,
  camera: PerspectiveCamera,
  width: number,
  height: number,
  wears?: Drawing,
): Drawing {
  const [wide, high] = [width * FINE, height * FINE];
  const depths = new Float32Array(wide * high).fill(Number.POSITIVE_INFINITY);
  const light = new Float32Array(wide * high * 3);
  const corners = project(shape, camera, wide, high);
  const lit = litColors(shape, camera);
  const paint = wears && { uvs: shape.uvs, tone: toneOf(wears) };
  for (let at = 0; at < shape.indices.length; at += 3) {
    const [a, b, c] = shape.indices.slice(at, at + 3) as [number, number, number];
    fill([a, b, c], corners, lit, { wide, high, depths, light, paint });
  }
  return shrink(depths, light, width, height);
}

function project(shape: Shape, camera: PerspectiveCamera, wide: number, high: number): Float32Array {
  camera.updateMatrixWorld();
  camera.updateProjectionMatrix();
  const view = new Matrix4().multiplyMatrices(camera.projectionMatrix, camera.matrixWorld.clone().invert());
  const places = new Float32Array(shape.points * 3);
  const point = new Vector3();
  for (let at = 0; at < shape.points; at++) {
    point.fromArray(shape.positions, at * 3).applyMatrix4(view);
    places.set([((point.x + 1) / 2) * wide, ((1 - point.y) / 2) * high, point.z], at * 3);
  }
  return places;
}

function litColors(shape: Shape, camera: PerspectiveCamera): Float32Array {
  const colors = new Float32Array(shape.points * 3);
  const [normal, towards] = [new Vector3(), new Vector3()];
  for (let at = 0; at < shape.points; at++) {
    normal.fromArray(shape.normals, at * 3);
    towards
      .fromArray(shape.positions, at * 3)
      .sub(camera.position)
      .negate()
      .normalize();
    const sun = Math.max(0, (normal.dot(SUN_FROM) + WRAP) / (1 + WRAP));
    const up = normal.y * 0.5 + 0.5;
    const edge = (1 - Math.max(0, normal.dot(towards))) ** 3 * Math.max(0, 0.35 + 0.65 * normal.y) * 0.32;
    for (const [part, name] of (['r', 'g', 'b'] as const).entries()) {
      const own = shape.colors[at * 3 + part]!;
      const soft = FLOOR[name] + (SKY[name] - FLOOR[name]) * up;
      colors[at * 3 + part] = own * (soft + SUN[name] * sun) + edge * (0.35 + own);
    }
  }
  return colors;
}

interface Canvas {
  wide: number;
  high: number;
  depths: Float32Array;
  light: Float32Array;
  paint?: { uvs: number[]; tone: (u: number, v: number, part: number) => number };
}

/** The light that a picture gives back at a place of it, from 0 to 1 across and down. */
function toneOf({ width, height, data }: Drawing): NonNullable<Canvas['paint']>['tone'] {
  const last = (count: number, share: number) => Math.min(Math.max(Math.floor(share * count), 0), count - 1);
  return (u, v, part) => (data[(last(height, v) * width + last(width, u)) * 4 + part]! / 255) ** 2.2;
}

function fill(
  triangle: [number, number, number],
  places: Float32Array,
  lit: Float32Array,
  canvas: Canvas,
): void {
  const [a, b, c] = triangle;
  const [ax, ay] = [places[a * 3]!, places[a * 3 + 1]!];
  const [bx, by] = [places[b * 3]!, places[b * 3 + 1]!];
  const [cx, cy] = [places[c * 3]!, places[c * 3 + 1]!];
  const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
  // On the canvas, y goes down: what faces the camera runs the other way round.
  if (area >= 0) return;
  const { wide, high, depths, light, paint } = canvas;
  const [left, right] = [
    Math.max(0, Math.floor(Math.min(ax, bx, cx))),
    Math.min(wide - 1, Math.ceil(Math.max(ax, bx, cx))),
  ];
  const [top, foot] = [
    Math.max(0, Math.floor(Math.min(ay, by, cy))),
    Math.min(high - 1, Math.ceil(Math.max(ay, by, cy))),
  ];
  for (let y = top; y <= foot; y++)
    for (let x = left; x <= right; x++) {
      const [px, py] = [x + 0.5, y + 0.5];
      const u = ((bx - px) * (cy - py) - (by - py) * (cx - px)) / area;
      const v = ((cx - px) * (ay - py) - (cy - py) * (ax - px)) / area;
      const w = 1 - u - v;
      if (u < 0 || v < 0 || w < 0) continue;
      const depth = u * places[a * 3 + 2]! + v * places[b * 3 + 2]! + w * places[c * 3 + 2]!;
      const pixel = y * wide + x;
      if (depth >= depths[pixel]!) continue;
      depths[pixel] = depth;
      // A large picture has millions of pixels: nothing may be made anew for each of them.
      for (let part = 0; part < 3; part++)
        light[pixel * 3 + part] = u * lit[a * 3 + part]! + v * lit[b * 3 + part]! + w * lit[c * 3 + part]!;
      if (!paint) continue;
      const { uvs, tone } = paint;
      const across = u * uvs[a * 2]! + v * uvs[b * 2]! + w * uvs[c * 2]!;
      const down = u * uvs[a * 2 + 1]! + v * uvs[b * 2 + 1]! + w * uvs[c * 2 + 1]!;
      for (let part = 0; part < 3; part++) light[pixel * 3 + part]! *= tone(across, down, part);
    }
}

/** The fine picture as pixels; what is hit only in part is part transparent. */
function shrink(depths: Float32Array, light: Float32Array, width: number, height: number): Drawing {
  const data = new Uint8Array(width * height * 4);
  const encode = (value: number) => (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const sum = [0, 0, 0];
      let hit = 0;
      for (let fine = 0; fine < FINE * FINE; fine++) {
        const pixel = (y * FINE + Math.floor(fine / FINE)) * width * FINE + x * FINE + (fine % FINE);
        if (depths[pixel] === Number.POSITIVE_INFINITY) continue;
        hit++;
        for (let part = 0; part < 3; part++) sum[part]! += encode(Math.min(1, light[pixel * 3 + part]!));
      }
      const at = (y * width + x) * 4;
      for (let part = 0; part < 3; part++) data[at + part] = hit ? Math.round((sum[part]! / hit) * 255) : 0;
      data[at + 3] = Math.round((hit / FINE ** 2) * 255);
    }
  return { width, height, data };
}
