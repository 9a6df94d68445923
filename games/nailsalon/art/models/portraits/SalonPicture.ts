import { Color, type PerspectiveCamera, Vector3 } from 'three';
import type { Pixels } from '../../../../../tools/art/pictures.ts';
import { type Drawing, type Light, Raster } from '../../../../../tools/art/shape/raster.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';

/** What a thing is made of: a nail under a clear coat, something glossy, something matte, or a light. */
export type Finish = 'lacquer' | 'gloss' | 'matte' | 'light';

interface Wear {
  finish: Finish;
  /** Pictures by the shape's texture coordinates: the upper ones lie on the lower. */
  pictures?: Pixels[];
}

// The lamps of the table, so that pictures and things look alike.
const SKY = new Color('#ffffff').multiplyScalar(1.65 / Math.PI);
const GROUND = new Color('#f6bdb4').multiplyScalar(1.65 / Math.PI);
const SUN = new Color('#fff6ec').multiplyScalar(1.85 / Math.PI);
const SUN_FROM = new Vector3(-0.55, 1, -0.42);
const WRAP = 0.3;
/** These pictures are many and drawn with soft edges anyway. */
const FINE = 2;

/** A picture of things on the salon's table, lit and mirrored pixel by pixel as in the game. */
export class SalonPicture {
  private readonly raster: Raster;
  private readonly eye: Vector3;

  constructor(
    camera: PerspectiveCamera,
    width: number,
    height: number,
    private readonly sunFrom = SUN_FROM,
  ) {
    this.raster = new Raster(camera, width, height, FINE);
    this.eye = camera.position;
  }

  add(shape: Shape, wear: Wear): this {
    this.raster.draw(shape, lightOf(shape, wear, this.eye, this.sunFrom.clone().normalize()));
    return this;
  }

  finish(): Drawing {
    return this.raster.finish();
  }
}

/** Millions of pixels ask for it: nothing may be made anew for each of them. */
function lightOf(shape: Shape, { finish, pictures = [] }: Wear, eye: Vector3, sunFrom: Vector3): Light {
  const [positions, normals, colors, uvs] = [shape.positions, shape.normals, shape.colors, shape.uvs].map(
    (list) => Float32Array.from(list),
  ) as [Float32Array, Float32Array, Float32Array, Float32Array];
  const ink = new Float32Array(3);
  const all = pictures.map(toneOf);
  const isMatte = finish === 'matte';
  const whiteAt = finish === 'gloss' ? glossAt : lampsAt;
  return (into, at, a, b, c, u, v, w) => {
    const [a3, b3, c3] = [a * 3, b * 3, c * 3];
    let nx = u * normals[a3]! + v * normals[b3]! + w * normals[c3]!;
    let ny = u * normals[a3 + 1]! + v * normals[b3 + 1]! + w * normals[c3 + 1]!;
    let nz = u * normals[a3 + 2]! + v * normals[b3 + 2]! + w * normals[c3 + 2]!;
    const long = Math.sqrt(nx * nx + ny * ny + nz * nz) || 1;
    nx /= long;
    ny /= long;
    nz /= long;
    const down = u * uvs[a * 2 + 1]! + v * uvs[b * 2 + 1]! + w * uvs[c * 2 + 1]!;
    for (let part = 0; part < 3; part++)
      ink[part] = u * colors[a3 + part]! + v * colors[b3 + part]! + w * colors[c3 + part]!;
    if (all.length > 0) {
      const across = u * uvs[a * 2]! + v * uvs[b * 2]! + w * uvs[c * 2]!;
      for (let nth = 0; nth < all.length; nth++) all[nth]!(ink, across, down);
    }

    if (finish === 'light') {
      into.set(ink, at);
      return;
    }
    const sun = Math.max(0, (nx * sunFrom.x + ny * sunFrom.y + nz * sunFrom.z + WRAP) / (1 + WRAP));
    const up = ny * 0.5 + 0.5;
    into[at] = ink[0]! * (GROUND.r + (SKY.r - GROUND.r) * up + SUN.r * sun);
    into[at + 1] = ink[1]! * (GROUND.g + (SKY.g - GROUND.g) * up + SUN.g * sun);
    into[at + 2] = ink[2]! * (GROUND.b + (SKY.b - GROUND.b) * up + SUN.b * sun);
    if (isMatte) return;

    const ex = eye.x - (u * positions[a3]! + v * positions[b3]! + w * positions[c3]!);
    const ey = eye.y - (u * positions[a3 + 1]! + v * positions[b3 + 1]! + w * positions[c3 + 1]!);
    const ez = eye.z - (u * positions[a3 + 2]! + v * positions[b3 + 2]! + w * positions[c3 + 2]!);
    const far = Math.sqrt(ex * ex + ey * ey + ez * ez);
    const facing = (nx * ex + ny * ey + nz * ez) / far;
    const high = Math.max(0.12, 2 * facing * ny - ey / far);
    const flat = (1 - Math.min(1, Math.max(0, facing))) ** 3;
    const white = whiteAt(
      (2 * facing * nx - ex / far) / high,
      (2 * facing * nz - ez / far) / high,
      flat,
      down,
    );
    for (let part = 0; part < 3; part++) into[at + part]! += (1 - into[at + part]!) * white;
  };
}

const soft = (from: number, to: number, value: number) => {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
};

/** A lamp with round corners, as the game's materials have it. */
function lamp(x: number, y: number, wide: number, high: number, edge: number): number {
  const dx = Math.abs(x) - wide;
  const dy = Math.abs(y) - high;
  const far = Math.sqrt(Math.max(dx, 0) ** 2 + Math.max(dy, 0) ** 2) + Math.min(Math.max(dx, dy), 0);
  return 1 - soft(-0.03, edge, far);
}

const glossAt = (x: number, z: number, flat: number) =>
  Math.min(1, 0.5 * lamp(x + 0.7, z + 0.15, 0.16, 0.6, 0.3) + 0.22 * flat);

function lampsAt(x: number, z: number, flat: number, down: number): number {
  const along = 12 * (down - 0.36) + 0.6 * z;
  const left = 0.85 * lamp(0.75 * x + 1.15, along, 0.07, 2.3, 0.38);
  const right = 0.2 * lamp(x - 1.5, along - 0.8, 0.04, 2.6, 0.3);
  return Math.min(1, left + right + 0.4 * flat);
}

/** Lays a picture over what is there, by its opacity. */
function toneOf({ width, height, data }: Pixels): (ink: Float32Array, u: number, v: number) => void {
  const light = Float32Array.from({ length: 256 }, (_, value) => (value / 255) ** 2.2);
  return (ink, u, v) => {
    const x = Math.min(width - 1, Math.max(0, Math.floor(u * width)));
    const y = Math.min(height - 1, Math.max(0, Math.floor(v * height)));
    const at = (y * width + x) * 4;
    const share = data[at + 3]! / 255;
    for (let part = 0; part < 3; part++) ink[part]! += (light[data[at + part]!]! - ink[part]!) * share;
  };
}
