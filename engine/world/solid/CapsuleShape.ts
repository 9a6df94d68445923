/*
 * Treats a capsule as a line segment with a radius round it, so that touching comes down to the
 * distance from that segment. `place` sets segment, radius and bounds from the node's matrix and
 * has to run before the rest is used. `push` and `enter` measure against the segment directly,
 * while `balls` fills its row only when it is first read after a placing.
 */
import { Box3, Line3, type Matrix4, type Ray, Vector3 } from 'three';
import type { Triple } from '../extras.ts';
import { type Entry, Frame, type Hull, type Push, type Shape } from './Shape.ts';

/** Ways are gone in steps of the radius, which must not be nothing. */
const THINNEST = 0.005;

/** A ball, or a ball that is drawn out along the node's y. */
export class CapsuleShape implements Shape, Hull {
  readonly bounds = new Box3();
  /** What its surface keeps its distance from. */
  readonly core = new Line3();
  radius = 0;
  private readonly row: Vector3[] = [];
  private isInRow = false;
  readonly frame = new Frame();
  private readonly size: [diameter: number, height: number];
  private readonly at: Vector3;

  constructor(diameter: number, height: number, at: Readonly<Triple>) {
    this.size = [diameter, Math.max(height, diameter)];
    this.at = new Vector3(...at);
  }

  place(matrix: Matrix4): void {
    const { frame, core } = this;
    frame.place(matrix, this.at);
    const [diameter, height] = this.size;
    this.radius = Math.max((diameter / 2) * Math.max(frame.scale.x, frame.scale.z), THINNEST);
    // Diameter 1 and height 2 at scale 1 give radius 0.5 and half 0.5, so the caps bring the whole
    // to 2. Squeezed below its own width, the core shrinks to a point.
    const half = Math.max((height / 2) * frame.scale.y - this.radius, 0);
    core.start.copy(frame.middle).addScaledVector(frame.axes[1], -half);
    core.end.copy(frame.middle).addScaledVector(frame.axes[1], half);
    this.isInRow = false;
    // The radius never falls below THINNEST, so the bounds of a vanished node would not become
    // empty by themselves.
    if (frame.isGone) this.bounds.makeEmpty();
    else this.bounds.setFromPoints([core.start, core.end]).expandByScalar(this.radius);
  }

  get balls(): readonly Vector3[] {
    const { row, core, radius, isInRow } = this;
    if (isInRow) return row;
    this.isInRow = true;
    const steps = Math.ceil(core.distance() / radius);
    // Array and vectors are reused: whoever keeps them sees them change after the next placing.
    row.length = Math.min(row.length, steps + 1);
    for (let step = 0; step <= steps; step++) {
      row[step] ??= new Vector3();
      core.at(steps > 0 ? step / steps : 0, row[step]!);
    }
    return row;
  }

  push(center: Vector3, radius: number, push: Push): void {
    const { normal } = push;
    normal.subVectors(center, this.core.closestPointToPoint(center, true, nearest));
    const distance = normal.length();
    push.depth = Math.max(this.radius + radius - distance, 0);
    if (distance > 0) normal.divideScalar(distance);
    else normal.set(0, 1, 0);
  }

  enter(ray: Ray, far: number): Entry | undefined {
    const { core, radius } = this;
    if (core.closestPointToPoint(ray.origin, true, nearest).distanceTo(ray.origin) <= radius)
      return undefined;
    // Goes ahead by what is free in every direction, until nothing is.
    const point = ray.origin.clone();
    for (let distance = 0; distance <= far; ) {
      const free = core.closestPointToPoint(point, true, nearest).distanceTo(point) - radius;
      if (free < CLOSE) return { distance, normal: point.sub(nearest).normalize() };
      // No surface is nearer than `free`, so a step of that length along a unit direction can't
      // jump past it. From 3 away, straight at a radius of 0.5, the first step is 2.5 and the next
      // look ends there.
      distance += free;
      ray.at(distance, point);
    }
    return undefined;
  }
}

const nearest = new Vector3();
const CLOSE = 1e-4;
