import { type BufferGeometry, Float32BufferAttribute } from 'three';
import { clamp, type Ink } from '../../../../tools/art/shape/colors.ts';
import { DRIFT, LEAN, LEAP, MOVES, type Move, SWAY } from '../../world/floating.ts';
import { SeaShape } from './SeaShape.ts';

export interface ToyPlace {
  x: number;
  z: number;
  y?: number;
  turned?: number;
  size?: number;
  /** Its radius on the water: there is foam round it. */
  wide?: number;
}

/** More times its own size, a toy would hide the sky: mostly a slipped digit. */
const LARGEST = 4;

/** A part of a toy that sways: what is higher goes further. */
export interface Sway {
  /** Heights on the toy below which nothing moves, and from which on all goes as far as the top. */
  foot: number;
  top: number;
  /** How far the top goes, in world units. */
  far: number;
}

/** Toys in one mesh. Each vertex knows at which place its toy floats, and how it moves. */
export class ToyShape extends SeaShape {
  /** They are many, and never near. */
  override detail = 0.8;
  private readonly moves: number[] = [];
  private place = { x: 0, y: 0, z: 0, size: 1 };
  private move: Move = 'stands';

  /** `free`: how far from the middle of the course toys have to stay, also while they move. */
  constructor(private readonly free = Number.NEGATIVE_INFINITY) {
    super();
  }

  /** Draws a toy at a place on the water, turned by so many degrees. */
  toy(move: Exclude<Move, 'sways'>, place: ToyPlace, draw: () => void): void {
    const { x, z, y = 0, turned = 0, size = 1, wide = 0 } = place;
    if (size > LARGEST) throw new Error(`Toys are ${LARGEST} times their size at most, not ${size} times`);
    const first = this.points;
    this.place = { x, y, z, size };
    this.move = move;
    this.at([x, move === 'leaps' ? y + LEAP.high : y, z], [0, turned, 0], size, draw);
    if (wide > 0) this.posts.push([x, z, wide * size]);
    this.keepAway(first);
  }

  /** Lets what is drawn now sway, also when the rest of its toy does something else. */
  sway({ foot, top, far }: Sway, draw: () => void): void {
    if (far > SWAY.most) throw new Error(`Toys sway by ${SWAY.most} at most, not by ${far}`);
    const first = this.points;
    draw();
    const { y, size } = this.place;
    for (let at = first; at < this.points; at++) {
      const height = (this.positions[at * 3 + 1]! - y) / size;
      const share = clamp((height - foot) / (top - foot)) ** 1.5;
      this.moves[at] = MOVES.sways + SWAY.each * far * share;
    }
  }

  override point(x: number, y: number, z: number, ink: Ink): number {
    this.moves.push(MOVES[this.move]);
    return super.point(x, y, z, ink, [this.place.x, this.place.z]);
  }

  override geometry(): BufferGeometry {
    const colors = this.moves.flatMap((move, at) => [...this.colors.slice(at * 3, at * 3 + 3), move]);
    return super.geometry({ uv: true }).setAttribute('color', new Float32BufferAttribute(colors, 4));
  }

  private keepAway(first: number): void {
    const { x, z } = this.place;
    const nearest = Math.min(
      ...Array.from({ length: this.points - first }, (_, nth) => this.nearest(first + nth)),
    );
    if (nearest < this.free)
      throw new Error(
        `The toy at x ${x}, z ${z} comes as near to the course as ${nearest.toFixed(1)}; it must stay ${this.free} away`,
      );
  }

  /** How near to the middle of the course a point comes. */
  private nearest(at: number): number {
    const [x, y] = [this.positions[at * 3]!, this.positions[at * 3 + 1]!];
    const move = this.moves[at]!;
    if (move === MOVES.leaps) return Math.abs(this.place.x) - overWater(x - this.place.x, y + LEAP.deep);
    if (move === MOVES.rocks) return Math.abs(x) - Math.abs(y) * LEAN;
    if (move === MOVES.hovers) return Math.abs(x) - DRIFT;
    return Math.abs(x) - (move === MOVES.stands ? 0 : (move - MOVES.sways) / SWAY.each);
  }
}

/** How far aside what turns round a point under water comes while it is over it. */
const overWater = (x: number, y: number): number => Math.sqrt(Math.max(x * x + y * y - LEAP.deep ** 2, 0));
