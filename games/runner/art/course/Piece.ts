import type { Group, Mesh, Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { meshOf as namedMesh, node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import type { VolumeName } from '../../course/volumeNames.ts';
import { CourseShape } from './CourseShape.ts';
import { type DeckPlan, drawDeck, THICK } from './parts/deck.ts';
import { FLOOR, WIDTH } from './sizes.ts';

/** How high over a floor a runner counts as being on it. */
const TOUCH = 0.4;
/** Runners who have fallen come back this far behind the edge. */
const COME_BACK = 0.7;
/** Whoever comes down a little short is lifted onto the floor by a slope before its edge. */
const LIP = { long: 0.42, thick: 0.12, slope: -42 };
const SKIRT = { high: 0.5, deep: 0.1 };

/** A mesh of the course; other materials than the course's want pictures. */
export const meshOf = (name: string, shape: Shape, material = 'toy:course'): Mesh =>
  namedMesh(name, shape, material, { uv: material !== 'toy:course' });

/** A box that lets through and reports who comes. `at` is its middle. */
export const trigger = (name: string, size: Triple, at: Triple, ...children: Object3D[]): Group =>
  withExtras(node(name, at, ...children), { collider: { shape: 'box', size, trigger: true } });

export interface FloorPlan extends DeckPlan {
  /** Where runners come back to who have fallen: its middle, or another place across. */
  back?: number;
}

/** A part of the course while it is being made: what is seen, what carries, and what does something to runners. */
export class Piece {
  /** Everything that doesn't move. */
  readonly shape = new CourseShape();
  /** How far along one can run on it. */
  end = 0;
  private readonly ground: Object3D[] = [];
  private readonly volumes: Object3D[] = [];

  constructor(readonly name: string) {}

  /** A platform to run on. */
  floor(plan: FloorPlan): this {
    const { from, to, y = 0, x = 0, width = WIDTH, back = x } = plan;
    drawDeck(this.shape, plan);
    this.solid([width, THICK, to - from], [x, y - THICK / 2, (from + to) / 2]);
    this.lip(width, [x, y, from]);
    return this.touch({ from, to, x, y, width, back });
  }

  /** Makes runners land and jump off where there is ground of another kind. */
  touch({ from, to, x = 0, y = 0, width = WIDTH, back = x }: FloorPlan): this {
    this.end = Math.max(this.end, to);
    const long = to - from;
    const middle = (from + to) / 2;
    const spot = node('back', [back - x, -TOUCH / 2, from + Math.min(COME_BACK, long / 2) - middle]);
    return this.volume('CollisionTouchdownScript', [width, TOUCH, long], [x, y + TOUCH / 2, middle], spot);
  }

  solid(size: Triple, at: Triple, turned: Triple = [0, 0, 0]): this {
    const box = withExtras(node('solid', at), { collider: { shape: 'box', size } });
    box.rotation.set(...(turned.map((angle) => (angle * Math.PI) / 180) as Triple), 'YXZ');
    this.ground.push(box);
    return this;
  }

  /** A place that does what its name says to whoever comes into it. */
  volume(name: VolumeName, size: Triple, at: Triple, ...children: Object3D[]): this {
    this.volumes.push(trigger(name, size, at, ...children));
    return this;
  }

  /** The section that the game reads. */
  section(): Group {
    return node(
      'section',
      [0, FLOOR, 0],
      node('Ground', [0, 0, 0], meshOf('course', this.shape), ...this.ground),
      node('Dager', [0, 0, 0], ...this.volumes),
      node('Adopt'),
    );
  }

  private lip(width: number, [x, y, z]: Triple): void {
    const { long, thick, slope } = LIP;
    const angle = (slope * Math.PI) / 180;
    // Its upper face ends at the floor's edge.
    const [ahead, up] = [Math.cos(angle), -Math.sin(angle)];
    const at: Triple = [
      x,
      y - (long / 2) * up - (thick / 2) * ahead,
      z - (long / 2) * ahead + (thick / 2) * up,
    ];
    this.solid([width, thick, long], at, [slope, 0, 0]);
    // Who jumps up from below meets a wall that he rises along; the slope's lower side would press him down.
    const { high, deep } = SKIRT;
    this.solid([width, high, deep], [x, y - long * up - high / 2, z - long * ahead + deep / 2]);
  }
}

/** Places that the game only reads. */
export const spots = (name: string, places: Triple[]): Group =>
  node(name, [0, FLOOR, 0], ...places.map((place) => node('spot', place)));
