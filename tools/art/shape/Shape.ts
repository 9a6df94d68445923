import {
  BufferGeometry,
  Euler,
  Float32BufferAttribute,
  MathUtils,
  Matrix4,
  Quaternion,
  Uint16BufferAttribute,
  Vector3,
} from 'three';
import { clamp, type Ink, type Rgb, rgb } from './colors.ts';

export type Point = [x: number, y: number, z: number];
/** How far each bone moves a point. */
export type Pull = [bone: number, share: number][];
/** One bone that moves everything, or a rule by place. */
export type Skin = number | ((x: number, y: number, z: number) => Pull);

/** A ball that keeps light from what is near it: middle, radius, strength. */
export type Shadow = [x: number, y: number, z: number, radius: number, strength?: number];

export interface EndOptions {
  /** Every face has a normal of its own. */
  flat?: boolean;
}

const EVERYWHERE = (_point: number): boolean => true;
/** Points this near to each other share a normal. */
const WELD = 1e3;
const BONES_OF_A_POINT = 4;

/**
 * Gathers triangles with a colour at each corner into one mesh. What is drawn between `begin` and `end`
 * is one solid: its soft normals are its own, also where colours meet.
 */
export class Shape {
  /** Fewer or more segments than the solids ask for. */
  detail = 1;
  /** What moves the points that are drawn next. */
  skin: Skin | undefined;

  readonly positions: number[] = [];
  readonly normals: number[] = [];
  readonly colors: number[] = [];
  readonly uvs: number[] = [];
  readonly indices: number[] = [];
  /** What moves each point. */
  readonly pulls: Pull[] = [];
  private readonly places = [new Matrix4()];
  private firstPoint = 0;
  private firstIndex = 0;

  get points(): number {
    return this.positions.length / 3;
  }

  get triangles(): number {
    return this.indices.length / 3;
  }

  segments(count: number, least = 5): number {
    return Math.max(least, Math.round(count * this.detail));
  }

  /** Draws something at a place, turned (degrees) and scaled. */
  at(place: Point, turned: Point, scale: number | Point, draw: (shape: this) => void): this {
    const [x, y, z] = turned.map(MathUtils.degToRad) as Point;
    const size = typeof scale === 'number' ? ([scale, scale, scale] as const) : scale;
    const turn = new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ'));
    return this.within(new Matrix4().compose(new Vector3(...place), turn, new Vector3(...size)), draw);
  }

  within(place: Matrix4, draw: (shape: this) => void): this {
    this.places.push(this.places.at(-1)!.clone().multiply(place));
    draw(this);
    this.places.pop();
    return this;
  }

  begin(): void {
    this.firstPoint = this.points;
    this.firstIndex = this.indices.length;
  }

  point(x: number, y: number, z: number, ink: Ink, uv: [number, number] = [0, 0]): number {
    this.positions.push(x, y, z);
    this.colors.push(...rgb(ink));
    this.normals.push(0, 0, 0);
    this.uvs.push(...uv);
    return this.points - 1;
  }

  /** The same place again in another colour. */
  again(point: number, ink: Ink): number {
    const [x, y, z] = this.positions.slice(point * 3, point * 3 + 3) as Point;
    return this.point(x, y, z, ink);
  }

  triangle(a: number, b: number, c: number): void {
    if (a !== b && b !== c && a !== c) this.indices.push(a, b, c);
  }

  quad(a: number, b: number, c: number, d: number): void {
    this.triangle(a, b, c);
    this.triangle(a, c, d);
  }

  /** Joins rings of points by faces; closed rings go round. Faces of which no corner is seen are left out. */
  join(rings: number[][], { open = false, flip = false, isSeen = EVERYWHERE } = {}): void {
    for (let ring = 1; ring < rings.length; ring++) {
      const [last, next] = [rings[ring - 1]!, rings[ring]!];
      for (let at = 0; at < last.length - (open ? 1 : 0); at++) {
        const to = (at + 1) % last.length;
        const corners = [last[at]!, next[at]!, next[to]!, last[to]!] as const;
        if (!corners.some(isSeen)) continue;
        const [a, b, c, d] = corners;
        if (flip) this.quad(a, b, c, d);
        else this.quad(a, d, c, b);
      }
    }
  }

  /** Puts the solid in its place, and gives it normals and bones. */
  end({ flat = false }: EndOptions = {}): this {
    const place = this.places.at(-1)!;
    const point = new Vector3();
    for (let at = this.firstPoint; at < this.points; at++) {
      point
        .fromArray(this.positions, at * 3)
        .applyMatrix4(place)
        .toArray(this.positions, at * 3);
    }
    if (place.determinant() < 0) this.turnInsideOut();
    this.smoothNormals(flat);
    if (this.skin === undefined) return this;
    for (let at = this.firstPoint; at < this.points; at++) {
      const [x, y, z] = this.positions.slice(at * 3, at * 3 + 3) as Point;
      this.pulls.push(typeof this.skin === 'number' ? [[this.skin, 1]] : this.skin(x, y, z));
    }
    return this;
  }

  /** Darkens what lies near balls, as if they stood in its light. */
  darken(shadows: Shadow[], strength: number, tint: Rgb): void {
    for (let at = 0; at < this.points; at++) {
      const [x, y, z] = this.positions.slice(at * 3, at * 3 + 3) as Point;
      const [nx, ny, nz] = this.normals.slice(at * 3, at * 3 + 3) as Point;
      let dark = 0;
      for (const [sx, sy, sz, radius, weight = 1] of shadows) {
        const [dx, dy, dz] = [sx - x, sy - y, sz - z];
        const distance = Math.hypot(dx, dy, dz);
        if (distance < radius * 1.02) continue;
        const facing = (dx * nx + dy * ny + dz * nz) / distance;
        if (facing > 0) dark += facing * Math.min(1, (radius / distance) ** 2) * weight;
      }
      const share = clamp(dark * strength);
      for (let part = 0; part < 3; part++) this.colors[at * 3 + part]! *= 1 - share * (1 - tint[part]!);
    }
  }

  geometry({ uv = false } = {}): BufferGeometry {
    const geometry = new BufferGeometry();
    geometry.setAttribute('position', new Float32BufferAttribute(this.positions, 3));
    geometry.setAttribute('normal', new Float32BufferAttribute(this.normals, 3));
    geometry.setAttribute('color', new Float32BufferAttribute(this.colors, 3));
    if (uv) geometry.setAttribute('uv', new Float32BufferAttribute(this.uvs, 2));
    geometry.setIndex(this.indices);
    if (this.pulls.length > 0) this.addBones(geometry);
    return geometry;
  }

  private addBones(geometry: BufferGeometry): void {
    const bones: number[] = [];
    const shares: number[] = [];
    for (const pull of this.pulls) {
      const whole = pull.reduce((sum, [, share]) => sum + share, 0);
      for (let nth = 0; nth < BONES_OF_A_POINT; nth++) {
        const [bone, share] = pull[nth] ?? [0, 0];
        bones.push(bone);
        shares.push(share / whole);
      }
    }
    geometry.setAttribute('skinIndex', new Uint16BufferAttribute(bones, BONES_OF_A_POINT));
    geometry.setAttribute('skinWeight', new Float32BufferAttribute(shares, BONES_OF_A_POINT));
  }

  private turnInsideOut(): void {
    for (let at = this.firstIndex; at < this.indices.length; at += 3) {
      const [a, b] = [this.indices[at]!, this.indices[at + 1]!];
      this.indices[at] = b;
      this.indices[at + 1] = a;
    }
  }

  private smoothNormals(flat: boolean): void {
    const sums = new Map<string | number, Vector3>();
    const sumAt = (at: number): Vector3 => {
      const place = this.positions.slice(at * 3, at * 3 + 3);
      const key = flat ? at : place.map((part) => Math.round(part * WELD)).join('_');
      if (!sums.has(key)) sums.set(key, new Vector3());
      return sums.get(key)!;
    };
    const own = Array.from({ length: this.points - this.firstPoint }, (_, at) => sumAt(this.firstPoint + at));
    const [a, b, c] = [new Vector3(), new Vector3(), new Vector3()];
    for (let at = this.firstIndex; at < this.indices.length; at += 3) {
      const corners = this.indices.slice(at, at + 3);
      a.fromArray(this.positions, corners[0]! * 3);
      b.fromArray(this.positions, corners[1]! * 3).sub(a);
      c.fromArray(this.positions, corners[2]! * 3).sub(a);
      b.cross(c);
      for (const corner of corners) own[corner - this.firstPoint]!.add(b);
    }
    own.forEach((sum, at) => {
      sum
        .clone()
        .normalize()
        .toArray(this.normals, (this.firstPoint + at) * 3);
    });
  }
}
