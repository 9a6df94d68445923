import { Group, Mesh, Object3D } from 'three';
import type { ColliderExtras, NodeExtras, Triple } from '../../../../engine/world/extras.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { Shape } from '../shape/Shape.ts';
import { drawDeck } from './parts/deck.ts';
import { drawRibbons } from './parts/gate.ts';
import {
  drawBoost,
  drawClimbWall,
  drawJumpPad,
  drawRoller,
  drawRunWall,
  drawSlide,
  PAD_RADIUS,
  slideFall,
} from './parts/obstacles.ts';
import { arrow, paint } from './parts/paint.ts';
import { FLOOR, GAP, LENGTH, OVER_FLOOR, WIDTH } from './sizes.ts';

export const ground = new ToyMaterial();
ground.name = 'toy:ground';

export function group(name: string, ...children: Object3D[]): Group {
  const node = new Group();
  node.name = name;
  if (children.length > 0) node.add(...children);
  return node;
}

export function meshOf(name: string, shape: Shape): Mesh {
  const mesh = new Mesh(shape.geometry(), ground);
  mesh.name = name;
  return mesh;
}

/** A node that is only a shape for bodies: a box, or a volume that reports who comes through. */
export function solid(name: string, size: Triple, at: Triple, more: Partial<ColliderExtras> = {}): Object3D {
  const node = new Object3D();
  node.name = name;
  node.position.set(...at);
  node.userData = { collider: { shape: 'box', size, ...more } } satisfies NodeExtras;
  return node;
}

export const volume = (name: string, size: Triple, at: Triple) => solid(name, size, at, { trigger: true });

export function spots(name: string, places: Triple[]): Group {
  return group(
    name,
    ...places.map((place) => {
      const spot = group('spot');
      spot.position.set(...place);
      return spot;
    }),
  );
}

interface Jump {
  /** What the pad adds to the runner's speed. */
  boost?: number;
  /** How fast (units per second) he goes up. */
  up?: number;
  x?: number;
}

/** How near to the wall's face a runner climbs. */
const REACH = 0.45;
/** Half the width between the walls that runners run along. */
export const CANYON = 0.85;

/**
 * A piece of the course: what is seen of it is one mesh; beside it lie the shapes that bodies meet and the
 * volumes that runners answer to. Lengths count from its beginning, heights from its floor.
 */
export class Piece {
  readonly shape = new Shape();
  private readonly solids: Object3D[] = [];
  private readonly volumes: Object3D[] = [];

  constructor(readonly name: string) {}

  /** A floor from `from` to `to`. Who comes off its end jumps; who fell later comes back to its beginning. */
  floor(from = GAP, to = LENGTH - GAP, up = 0): this {
    drawDeck(this.shape, from, to, FLOOR + up);
    this.solids.push(solid('floor', [WIDTH, 0.55, to - from], [0, FLOOR + up - 0.275, (from + to) / 2]));
    return this.landing(from, to, up, up);
  }

  /** Where runners stand, from a floor at `low` to one at `high` above it, without a seam. */
  private landing(from: number, to: number, low: number, high: number): this {
    const tall = high - low + OVER_FLOOR;
    const middle = (from + to) / 2;
    const touch = volume(
      'CollisionTouchdownScript',
      [WIDTH, tall, to - from],
      [0, FLOOR + low + tall / 2, middle],
    );
    const spot = group('spot');
    // On the high end, which comes first.
    spot.position.set(
      0,
      high + FLOOR - (FLOOR + low + tall / 2) + 0.1,
      from + Math.min(1, (to - from) / 2) - middle,
    );
    touch.add(spot);
    this.volumes.push(touch);
    return this;
  }

  arrows(...places: number[]): this {
    for (const z of places) paint(this.shape, arrow(0.8, 1.35), [0, FLOOR, z], '#ffffff');
    return this;
  }

  boost(x: number, z: number, speed = 0.015): this {
    drawBoost(this.shape, [x, FLOOR, z]);
    this.volumes.push(volume(`CollisionAddSpeedScript_${speed}`, [1.1, 0.5, 1.6], [x, FLOOR + 0.25, z]));
    return this;
  }

  jumpPad(z: number, { boost = 0.012, up = 7, x = 0 }: Jump = {}): this {
    drawJumpPad(this.shape, [x, FLOOR, z]);
    const size = PAD_RADIUS * 1.8;
    this.volumes.push(volume(`CollisionJumpScript_${boost}_${up}`, [size, 0.5, 1], [x, FLOOR + 0.25, z]));
    return this;
  }

  /**
   * A block to climb, from `from` to `to`, `height` high. Its top goes down to the floor again by a slide
   * of the length `slide`, or breaks off.
   */
  climb(from: number, to: number, height: number, slide = 0): this {
    drawClimbWall(this.shape, from, FLOOR, height, to - from);
    this.topFloor(from, to, height);
    this.solids.push(solid('wall', [WIDTH, height, to - from], [0, FLOOR + height / 2, (from + to) / 2]));
    this.volumes.push(
      volume('CollisionClimbScript', [WIDTH, height, REACH], [0, FLOOR + height / 2, from - REACH / 2]),
    );
    return slide > 0 ? this.slideDown(from, to, to + slide, height) : this.landing(from, to, height, height);
  }

  /** A block whose top is reached by a jump pad, and a slide down from it. */
  platform(from: number, to: number, height: number, slide: number): this {
    this.topFloor(from, to, height);
    this.solids.push(
      solid('platform', [WIDTH, 0.55, to - from], [0, FLOOR + height - 0.275, (from + to) / 2]),
    );
    return this.slideDown(from, to, to + slide, height);
  }

  private topFloor(from: number, to: number, height: number): void {
    drawDeck(this.shape, from, to, FLOOR + height, { pillars: false });
  }

  /** Floor, slide and what lies below are one: no seam may make runners hop. */
  private slideDown(from: number, begin: number, end: number, height: number): this {
    drawSlide(this.shape, begin, end, FLOOR + height, FLOOR);
    const steps = 8;
    for (let step = 0; step < steps; step++) {
      const [a, b] = [step / steps, (step + 1) / steps].map((share) => ({
        z: begin + (end - begin) * share,
        y: FLOOR + height * (1 - slideFall(share)),
      })) as [{ y: number; z: number }, { y: number; z: number }];
      const long = Math.hypot(b.z - a.z, b.y - a.y);
      const slope = Math.atan2(a.y - b.y, b.z - a.z);
      const plank = solid('slide', [WIDTH, 0.3, long + 0.08], [0, (a.y + b.y) / 2, (a.z + b.z) / 2]);
      plank.rotation.set(slope, 0, 0, 'YXZ');
      plank.translateY(-0.15);
      this.solids.push(plank);
    }
    this.volumes.push(
      volume(
        'CollisionSlideScript_0.01',
        [WIDTH, height + 0.6, end - begin - 0.4],
        [0, FLOOR + (height + 0.6) / 2, (begin + end) / 2],
      ),
    );
    drawDeck(this.shape, end, LENGTH - GAP, FLOOR);
    this.solids.push(
      solid('floor', [WIDTH, 0.55, LENGTH - GAP - end], [0, FLOOR - 0.275, (end + LENGTH - GAP) / 2]),
    );
    return this.landing(from, LENGTH - GAP, 0, height);
  }

  /** Two walls over the sea, along which runners run where there is no floor. */
  wallRun(from: number, to: number): this {
    for (const side of [1, -1] as const) {
      drawRunWall(this.shape, side * CANYON, FLOOR, from - 0.6, to + 0.6);
      this.solids.push(
        solid('wall', [0.3, 3, to - from + 1.2], [side * (CANYON + 0.15), FLOOR + 0.6, (from + to) / 2]),
      );
      // A runner's right is the course's −x.
      const name = side < 0 ? 'CollisionSideslipRightScript' : 'CollisionSideslipLeftScript';
      const wide = CANYON - 0.02;
      this.volumes.push(
        volume(name, [wide, 1.6, to - from + 0.7], [(side * wide) / 2, FLOOR + 0.7, (from + to) / 2]),
      );
    }
    return this;
  }

  /** A roller over which runners turn in the air. */
  flip(z: number, speed = 0.006): this {
    drawRoller(this.shape, [0, FLOOR, z]);
    this.volumes.push(volume(`CollisionFlipScript_${speed}`, [WIDTH, 0.4, 0.5], [0, FLOOR + 0.2, z - 0.5]));
    return this;
  }

  /** The tree that the game reads. */
  build(): Group {
    const curtain = new Shape();
    drawRibbons(curtain, 0, -1);
    const mubu = volume('mubu', [WIDTH, 2, 0.2], [0, FLOOR + 1, LENGTH - 0.6]);
    mubu.add(meshOf('ribbons', curtain));
    return group(
      this.name,
      group(
        'section',
        group('Ground', meshOf('look', this.shape), ...this.solids),
        group('Dager', ...this.volumes),
      ),
      mubu,
      spots('_EnemyPos', START_SPOTS),
      spots('_EnemyAutoPos', CATCH_UP_SPOTS),
    );
  }
}

/** Three rivals start on the first piece. */
const START_SPOTS: Triple[] = [
  [0.62, FLOOR + 0.1, 1.6],
  [-0.62, FLOOR + 0.1, 2.1],
  [0.18, FLOOR + 0.1, 2.9],
];
/** Above any floor: who appears here lands running. */
const CATCH_UP_SPOTS: Triple[] = [
  [0.55, FLOOR + 0.4, LENGTH - 2.4],
  [-0.55, FLOOR + 0.4, LENGTH - 3.4],
];
