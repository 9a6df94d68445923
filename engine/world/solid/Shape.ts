import { type Box3, type Matrix4, type Ray, Vector3 } from 'three';

/** How something is pushed out of a shape. */
export interface Push {
  /** How far; 0 when they don't touch. */
  depth: number;
  /** Upright on the surface. */
  readonly normal: Vector3;
}

/** Where a ray comes into a shape. */
export interface Entry {
  distance: number;
  normal: Vector3;
}

/** A body of the world, in the form that touching it takes. */
export interface Shape {
  /** Holds the whole shape, in the world. */
  readonly bounds: Box3;
  /** Its middle and its directions, in the world. */
  readonly frame: Frame;
  /** Takes over where the node is, and how large. */
  place(matrix: Matrix4): void;
  /** Works out how a ball is pushed out. */
  push(center: Vector3, radius: number, push: Push): void;
  /** Where a ray meets the shape first. One that begins inside meets nothing. */
  enter(ray: Ray, far: number): Entry | undefined;
}

/** A shape that walkers can have, as balls of one size that fill it. */
export interface Hull {
  readonly balls: readonly Vector3[];
  readonly radius: number;
}

/** The three directions of a turned and scaled node, each one unit long, with their scales. */
export class Frame {
  readonly middle = new Vector3();
  readonly axes = [new Vector3(), new Vector3(), new Vector3()] as const;
  readonly scale = new Vector3(1, 1, 1);

  place(matrix: Matrix4, at: Vector3): void {
    // Of what is squeezed flat, the directions are lost, but not how flat it is.
    matrix.extractBasis(...this.axes);
    for (const axis of this.axes) axis.normalize();
    this.scale.setFromMatrixScale(matrix);
    this.middle.copy(at).applyMatrix4(matrix);
  }

  /** A point of the world as it is seen from here, in units of the world. */
  inwards(point: Vector3, into: Vector3): Vector3 {
    const [x, y, z] = this.axes;
    const seen = offset.subVectors(point, this.middle);
    return into.set(seen.dot(x), seen.dot(y), seen.dot(z));
  }

  /** The other way round, for directions. */
  outwards({ x, y, z }: Vector3, into: Vector3): Vector3 {
    const [along, up, aside] = this.axes;
    return into.set(0, 0, 0).addScaledVector(along, x).addScaledVector(up, y).addScaledVector(aside, z);
  }

  /** Squeezed to nothing: there is nothing left to touch. */
  get isGone(): boolean {
    return this.scale.lengthSq() === 0;
  }

  /** Fits a box round what reaches `half` from the middle on each side. */
  bound(half: Vector3, box: Box3): void {
    if (this.isGone) return void box.makeEmpty();
    const [x, y, z] = this.axes;
    reach.set(
      Math.abs(x.x) * half.x + Math.abs(y.x) * half.y + Math.abs(z.x) * half.z,
      Math.abs(x.y) * half.x + Math.abs(y.y) * half.y + Math.abs(z.y) * half.z,
      Math.abs(x.z) * half.x + Math.abs(y.z) * half.y + Math.abs(z.z) * half.z,
    );
    box.min.subVectors(this.middle, reach);
    box.max.addVectors(this.middle, reach);
  }
}

const offset = new Vector3();
const reach = new Vector3();
