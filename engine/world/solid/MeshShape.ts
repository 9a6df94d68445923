import { Box3, type Matrix4, type Object3D, Ray, Vector3 } from 'three';
import { type Entry, Frame, type Push, type Shape } from './Shape.ts';
import { TriangleGrid } from './TriangleGrid.ts';

/** The surface of a node's meshes. */
export class MeshShape implements Shape {
  readonly bounds = new Box3();
  readonly frame = new Frame();
  private readonly soup: Soup;
  private grid: TriangleGrid | null = null;

  constructor(soup: Soup) {
    this.soup = soup;
  }

  place(matrix: Matrix4): void {
    const { frame, bounds } = this;
    frame.place(matrix, ORIGIN);
    this.grid = this.soup.scaled(frame.scale);
    const { box } = this.grid;
    if (box.isEmpty()) return void bounds.makeEmpty();
    // The middle of the triangles need not be the node's.
    frame.bound(box.getSize(half).multiplyScalar(0.5), bounds);
    bounds.translate(frame.outwards(box.getCenter(local), moved));
  }

  /** The corners of its triangles, three by three, as its frame sees them. */
  get corners(): Float32Array {
    return this.grid!.corners;
  }

  push(center: Vector3, radius: number, push: Push): void {
    const { frame } = this;
    const seen = frame.inwards(center, local);
    push.depth = 0;
    this.grid!.near(seen.x - radius, seen.z - radius, seen.x + radius, seen.z + radius, (corners, face) => {
      corners.closestPointToPoint(seen, nearest);
      apart.subVectors(seen, nearest);
      const distance = apart.length();
      const above = apart.dot(face);
      // Surfaces hold from their front. Whoever has sunk in a little is lifted out again.
      const isBehind = above < 0;
      if (isBehind && above > -distance * STRAIGHT) return;
      const depth = isBehind ? radius + distance : radius - distance;
      if (distance >= radius || depth <= push.depth) return;
      push.depth = depth;
      frame.outwards(isBehind || distance === 0 ? face : apart.divideScalar(distance), push.normal);
    });
  }

  enter(ray: Ray, far: number): Entry | undefined {
    const { frame } = this;
    const [x, y, z] = frame.axes;
    frame.inwards(ray.origin, inner.origin);
    inner.direction.set(ray.direction.dot(x), ray.direction.dot(y), ray.direction.dot(z));
    inner.at(far, local);
    const { origin } = inner;
    let found: Entry | undefined;
    const [left, right] = [Math.min(origin.x, local.x), Math.max(origin.x, local.x)];
    const [back, front] = [Math.min(origin.z, local.z), Math.max(origin.z, local.z)];
    this.grid!.near(left, back, right, front, ({ a, b, c }, face) => {
      if (!inner.intersectTriangle(a, b, c, true, nearest)) return;
      const distance = nearest.distanceTo(origin);
      if (distance > far || (found && distance >= found.distance)) return;
      found = { distance, normal: frame.outwards(face, new Vector3()) };
    });
    return found;
  }
}

/** The triangles of a node's meshes. Copies of the node share them. */
export class Soup {
  private readonly node: Object3D;
  private readonly grids = new Map<string, TriangleGrid>();

  constructor(node: Object3D) {
    this.node = node;
  }

  scaled(scale: Vector3): TriangleGrid {
    const key = scale
      .toArray()
      .map((factor) => factor.toFixed(3))
      .join();
    let grid = this.grids.get(key);
    if (!grid) {
      grid = new TriangleGrid(this.node, scale);
      this.grids.set(key, grid);
    }
    return grid;
  }
}

/** How straight behind a surface a point must be to count as sunk into it. */
const STRAIGHT = 0.99;
const ORIGIN = new Vector3();
const local = new Vector3();
const moved = new Vector3();
const half = new Vector3();
const nearest = new Vector3();
const apart = new Vector3();
const inner = new Ray();
