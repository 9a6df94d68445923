/*
 * Tests a turned and scaled box against balls and rays. `place` must run first and again after
 * each move, since it works out the frame and half extents that the other members read. `push` and
 * `enter` see their input along the box's own axes, where clamping is enough, and give normals in
 * world directions. Their scratch vectors are shared by all boxes, so nothing may be kept in them
 * between calls.
 */
import { Box3, type Matrix4, Ray, Vector3 } from 'three';
import type { Triple } from '../extras.ts';
import { type Entry, Frame, type Hull, type Push, type Shape } from './Shape.ts';

export class BoxShape implements Shape, Hull {
  readonly bounds = new Box3();
  readonly frame = new Frame();
  /** From its middle to its faces, in the world. */
  readonly half = new Vector3();
  private readonly size: Vector3;
  private readonly at: Vector3;

  constructor(size: Readonly<Triple>, at: Readonly<Triple>) {
    this.size = new Vector3(...size);
    this.at = new Vector3(...at);
  }

  place(matrix: Matrix4): void {
    this.frame.place(matrix, this.at);
    this.half.copy(this.size).multiply(this.frame.scale).multiplyScalar(0.5);
    this.frame.bound(this.half, this.bounds);
  }

  get radius(): number {
    return Math.max(Math.min(this.half.x, this.half.y, this.half.z), THINNEST);
  }

  /** Balls as large as its thinnest side, which reach to all of its faces and leave out its corners. */
  get balls(): Vector3[] {
    const { frame, half, radius } = this;
    const steps = (reach: number) => {
      // Ball centres stay one radius inside the faces, at most a radius apart. With reach 1 and
      // radius 0.5, room is 0.5 and count 2, which gives -0.5, 0 and 0.5.
      const room = Math.max(reach - radius, 0);
      const count = Math.ceil((room * 2) / radius);
      return Array.from({ length: count + 1 }, (_, step) => (count > 0 ? (step / count) * 2 - 1 : 0) * room);
    };
    const [across, up, along] = [steps(half.x), steps(half.y), steps(half.z)];
    return across.flatMap((x) =>
      up.flatMap((y) =>
        along.map((z) => frame.outwards(local.set(x, y, z), new Vector3()).add(frame.middle)),
      ),
    );
  }

  push(center: Vector3, radius: number, push: Push): void {
    const { frame, half } = this;
    const seen = frame.inwards(center, local);
    nearest.copy(seen).clamp(low.copy(half).negate(), half);
    // This overwrites `seen`. `nearest` stays intact and, for a centre inside, is that centre
    // itself, which the gaps below rely on.
    const apart = seen.sub(nearest);
    const distance = apart.length();
    push.depth = 0;
    if (distance >= radius) return;
    if (distance > 0) {
      push.depth = radius - distance;
      frame.outwards(apart.divideScalar(distance), push.normal);
      return;
    }
    // Its middle is inside: out by the nearest face.
    const gaps = [half.x - Math.abs(nearest.x), half.y - Math.abs(nearest.y), half.z - Math.abs(nearest.z)];
    const gap = Math.min(...gaps);
    const side = gaps.indexOf(gap);
    // With half 1, a centre at 0.9 and radius 0.5, the gap is 0.1 and the depth 0.6, so the ball
    // ends at 1.5, just touching the face.
    push.depth = radius + gap;
    push.normal.copy(frame.axes[side]!).multiplyScalar(nearest.getComponent(side) < 0 ? -1 : 1);
  }

  enter(ray: Ray, far: number): Entry | undefined {
    const { frame, half } = this;
    frame.inwards(ray.origin, inner.origin);
    const [x, y, z] = frame.axes;
    inner.direction.set(ray.direction.dot(x), ray.direction.dot(y), ray.direction.dot(z));
    const box = shell.set(low.copy(half).negate(), half);
    if (box.containsPoint(inner.origin) || !inner.intersectBox(box, nearest)) return undefined;
    const distance = nearest.distanceTo(inner.origin);
    if (distance > far) return undefined;
    const gaps = [x, y, z].map((_, side) => half.getComponent(side) - Math.abs(nearest.getComponent(side)));
    // The hit lies on a face, so the smallest gap names its axis even when rounding keeps it from
    // being exactly 0.
    const side = gaps.indexOf(Math.min(...gaps));
    // On a box without thickness the coordinate can be 0, and its sign would wipe out the normal.
    const normal = frame.axes[side]!.clone().multiplyScalar(Math.sign(nearest.getComponent(side)) || 1);
    return { distance, normal };
  }
}

/** A walker that is squeezed flat still goes in steps of its radius. */
const THINNEST = 0.005;
const local = new Vector3();
const nearest = new Vector3();
const low = new Vector3();
const inner = new Ray();
const shell = new Box3();
