import { Color, type PerspectiveCamera, Vector3 } from 'three';
import { type Drawing, Raster } from './raster.ts';
import type { Shape } from './Shape.ts';

// The light of the start line, so that pictures and figures look alike.
const SKY = new Color('#dcefff').multiplyScalar(2.15 / Math.PI);
const FLOOR = new Color('#f0c7a6').multiplyScalar(2.15 / Math.PI);
const SUN = new Color('#fff0d0').multiplyScalar(2.1 / Math.PI);
const SUN_FROM = new Vector3(0.55, 1, 0.9).normalize();
/** How far the sun reaches round edges. */
const WRAP = 0.35;

/** A shape, and the picture that it wears by its `uvs`. Where that is empty, the shape has a hole. */
export interface Sitter {
  shape: Shape;
  wears?: Drawing;
}

/** Draws a shape without a graphics card: small pictures for lists are made once, with the art. */
export const drawPortrait = (
  shape: Shape,
  camera: PerspectiveCamera,
  width: number,
  height: number,
  wears?: Drawing,
): Drawing => drawTogether([{ shape, wears }], camera, width, height);

/** Draws shapes that stand together, each in its own picture. */
export function drawTogether(
  sitters: Sitter[],
  camera: PerspectiveCamera,
  width: number,
  height: number,
): Drawing {
  const raster = new Raster(camera, width, height);
  for (const sitter of sitters) addSitter(raster, camera, sitter);
  return raster.finish();
}

function addSitter(raster: Raster, camera: PerspectiveCamera, { shape, wears }: Sitter): void {
  const lit = litColors(shape, camera);
  const tone = wears && toneOf(wears);
  const { uvs } = shape;
  raster.draw(shape, (light, at, a, b, c, u, v, w) => {
    const across = u * uvs[a * 2]! + v * uvs[b * 2]! + w * uvs[c * 2]!;
    const down = u * uvs[a * 2 + 1]! + v * uvs[b * 2 + 1]! + w * uvs[c * 2 + 1]!;
    if (tone?.(across, down, 3) === 0) return false;
    for (let part = 0; part < 3; part++) {
      const own = u * lit[a * 3 + part]! + v * lit[b * 3 + part]! + w * lit[c * 3 + part]!;
      light[at + part] = own * (tone?.(across, down, part) ?? 1);
    }
  });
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

/** The light that a picture gives back at a place of it, from 0 to 1 across and down. Beyond 1 it begins anew. */
function toneOf({ width, height, data }: Drawing): (u: number, v: number, part: number) => number {
  const last = (count: number, share: number) =>
    Math.min(Math.max(Math.floor((share > 1 ? share - 1 : share) * count), 0), count - 1);
  return (u, v, part) => (data[(last(height, v) * width + last(width, u)) * 4 + part]! / 255) ** 2.2;
}
