import { Matrix4, type PerspectiveCamera, Vector3 } from 'three';
import type { Shape } from './Shape.ts';

/** Pixels as files want them: red, green, blue, opacity. */
export interface Drawing {
  width: number;
  height: number;
  data: Uint8Array;
}

/**
 * Puts the light of one pixel: its three corners of the triangle, and the share that each has there. `false` leaves a
 * hole.
 */
export type Light = (
  into: Float32Array,
  at: number,
  a: number,
  b: number,
  c: number,
  u: number,
  v: number,
  w: number,
) => unknown;

/** A canvas that draws triangles without a graphics card, the nearest on top. */
export class Raster {
  private readonly wide: number;
  private readonly high: number;
  private readonly depths: Float32Array;
  private readonly light: Float32Array;
  private readonly view: Matrix4;

  /** Each pixel is drawn `fine` times across and down: edges are smooth then. */
  constructor(
    camera: PerspectiveCamera,
    readonly width: number,
    readonly height: number,
    private readonly fine = 3,
  ) {
    [this.wide, this.high] = [width * fine, height * fine];
    this.depths = new Float32Array(this.wide * this.high).fill(Number.POSITIVE_INFINITY);
    this.light = new Float32Array(this.wide * this.high * 3);
    camera.updateMatrixWorld();
    camera.updateProjectionMatrix();
    this.view = new Matrix4().multiplyMatrices(camera.projectionMatrix, camera.matrixWorld.clone().invert());
  }

  draw(shape: Shape, light: Light): void {
    const places = this.project(shape);
    const { indices } = shape;
    for (let at = 0; at < indices.length; at += 3)
      this.fill(places, indices[at]!, indices[at + 1]!, indices[at + 2]!, light);
  }

  /** The picture; what is hit only in part is part transparent. */
  finish(): Drawing {
    const { width, height, fine, wide, depths, light } = this;
    const data = new Uint8Array(width * height * 4);
    for (let y = 0; y < height; y++)
      for (let x = 0; x < width; x++) {
        let [red, green, blue, hit] = [0, 0, 0, 0];
        for (let nth = 0; nth < fine * fine; nth++) {
          const pixel = (y * fine + Math.floor(nth / fine)) * wide + x * fine + (nth % fine);
          if (depths[pixel] === Number.POSITIVE_INFINITY) continue;
          hit++;
          red += encode(light[pixel * 3]!);
          green += encode(light[pixel * 3 + 1]!);
          blue += encode(light[pixel * 3 + 2]!);
        }
        if (hit === 0) continue;
        const at = (y * width + x) * 4;
        data[at] = Math.round((red / hit) * 255);
        data[at + 1] = Math.round((green / hit) * 255);
        data[at + 2] = Math.round((blue / hit) * 255);
        data[at + 3] = Math.round((hit / fine ** 2) * 255);
      }
    return { width, height, data };
  }

  private project(shape: Shape): Float32Array {
    const places = new Float32Array(shape.points * 3);
    const point = new Vector3();
    for (let at = 0; at < shape.points; at++) {
      point.fromArray(shape.positions, at * 3).applyMatrix4(this.view);
      places[at * 3] = ((point.x + 1) / 2) * this.wide;
      places[at * 3 + 1] = ((1 - point.y) / 2) * this.high;
      places[at * 3 + 2] = point.z;
    }
    return places;
  }

  private fill(places: Float32Array, a: number, b: number, c: number, put: Light): void {
    const [ax, ay] = [places[a * 3]!, places[a * 3 + 1]!];
    const [bx, by] = [places[b * 3]!, places[b * 3 + 1]!];
    const [cx, cy] = [places[c * 3]!, places[c * 3 + 1]!];
    const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
    // On the canvas, y goes down: what faces the camera runs the other way round.
    if (area >= 0) return;
    const { wide, high, depths, light } = this;
    const left = Math.max(0, Math.floor(Math.min(ax, bx, cx)));
    const right = Math.min(wide - 1, Math.ceil(Math.max(ax, bx, cx)));
    const top = Math.max(0, Math.floor(Math.min(ay, by, cy)));
    const foot = Math.min(high - 1, Math.ceil(Math.max(ay, by, cy)));
    // A large picture has millions of pixels: nothing may be made anew for each of them.
    for (let y = top; y <= foot; y++)
      for (let x = left; x <= right; x++) {
        const px = x + 0.5;
        const py = y + 0.5;
        const u = ((bx - px) * (cy - py) - (by - py) * (cx - px)) / area;
        const v = ((cx - px) * (ay - py) - (cy - py) * (ax - px)) / area;
        const w = 1 - u - v;
        if (u < 0 || v < 0 || w < 0) continue;
        const depth = u * places[a * 3 + 2]! + v * places[b * 3 + 2]! + w * places[c * 3 + 2]!;
        const pixel = y * wide + x;
        if (depth >= depths[pixel]!) continue;
        if (put(light, pixel * 3, a, b, c, u, v, w) !== false) depths[pixel] = depth;
      }
  }
}

function encode(light: number): number {
  if (light >= 1) return 1;
  return light <= 0.0031308 ? Math.max(0, light) * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055;
}
