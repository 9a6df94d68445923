import { Box3, Vector3 } from 'three';
import type { Hull, Push } from './Shape.ts';
import { type Solid, solids } from './solids.ts';

/** Ground that faces up less than this (cosine of 50 degrees) is climbed at a loss, like a wall's edge. */
const FLAT = 0.643;
/** What faces up at least so much still carries: a runner that comes down on an edge gets over it. */
const CARRIES = 0.25;
/** What faces down so much stops a jump. */
const CEILING = -0.5;
/** A step is tested after each such share of the radius, so that nothing thin is passed through. */
const STRIDE = 0.5;
/** Corners push from several sides; more than so many pushes change nothing to be seen. */
const PUSHES = 5;

/** One way of a walker through the world, with all that holds and hinders it. */
export class Support {
  /** The way that it really went. */
  readonly moved = new Vector3();
  readonly touched = new Set<Solid>();
  /** Something carries it. */
  holds = false;
  /** Something over it is in the way. */
  stops = false;

  private readonly near: Solid[] = [];
  private readonly balls: readonly Vector3[];
  private readonly radius: number;

  /** The walker is a heap of balls. */
  constructor({ balls, radius }: Hull, way: Vector3, reach: number) {
    this.balls = balls;
    this.radius = radius;
    room.setFromPoints(balls as Vector3[]).expandByScalar(radius + way.length() + reach);
    for (const solid of solids.keys()) {
      if (isInTheWay(solid) && room.intersectsBox(solid.shape.bounds)) this.near.push(solid);
    }
  }

  go(way: Vector3): void {
    const steps = Math.max(Math.ceil(way.length() / (this.radius * STRIDE)), 1);
    for (let step = 0; step < steps; step++) {
      this.moved.addScaledVector(way, 1 / steps);
      this.getOut();
    }
  }

  /** Looks for ground below, and goes down to it. */
  sink(reach: number): void {
    before.copy(this.moved);
    const steps = Math.max(Math.ceil(reach / (this.radius * STRIDE)), 1);
    for (let step = 0; step < steps && !this.holds; step++) {
      this.moved.y -= reach / steps;
      this.getOut();
    }
    if (!this.holds) this.moved.copy(before);
  }

  /** Is pushed out of everything that it has run into, deepest first. */
  private getOut(): void {
    for (let pushes = 0; pushes < PUSHES; pushes++) {
      const solid = this.deepest();
      if (!solid) return;
      const { depth, normal } = worst;
      this.touched.add(solid);
      if (normal.y >= CARRIES) this.holds = true;
      else if (normal.y <= CEILING) this.stops = true;
      // On ground it is lifted straight up: it neither slides down a slope nor loses its pace on it.
      if (normal.y >= FLAT) this.moved.y += depth / normal.y;
      else this.moved.addScaledVector(normal, depth);
    }
  }

  private deepest(): Solid | null {
    let found: Solid | null = null;
    worst.depth = 0;
    for (const solid of this.near) {
      for (const ball of this.balls) {
        solid.shape.push(middle.copy(ball).add(this.moved), this.radius, push);
        if (push.depth <= worst.depth + EXACT) continue;
        worst.depth = push.depth;
        worst.normal.copy(push.normal);
        found = solid;
      }
    }
    return found;
  }
}

/** Walkers pass through one another, and push loose bodies aside. */
function isInTheWay({ trigger, moves, carrier }: Solid): boolean {
  return !trigger && !moves && (!carrier || carrier.kinematic);
}

/** Sinking in by less is touching. */
const EXACT = 1e-6;
const room = new Box3();
const before = new Vector3();
const middle = new Vector3();
const push: Push = { depth: 0, normal: new Vector3() };
const worst: Push = { depth: 0, normal: new Vector3() };
