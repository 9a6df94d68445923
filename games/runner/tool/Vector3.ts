import { Euler, MathUtils, Quaternion, Vector3 as Vector } from 'three';

/** A place or direction that never changes: every operation answers a new one. */
export class Vector3 {
  constructor(
    readonly x = 0,
    readonly y = 0,
    readonly z = 0,
  ) {}

  static of({ x, y, z }: { x: number; y: number; z: number }): Vector3 {
    return new Vector3(x, y, z);
  }

  get length(): number {
    return Math.hypot(this.x, this.y, this.z);
  }

  add({ x, y, z }: Vector3): Vector3 {
    return new Vector3(this.x + x, this.y + y, this.z + z);
  }

  subtract({ x, y, z }: Vector3): Vector3 {
    return new Vector3(this.x - x, this.y - y, this.z - z);
  }

  multiply(by: number | Vector3): Vector3 {
    const { x, y, z } = typeof by === 'number' ? new Vector3(by, by, by) : by;
    return new Vector3(this.x * x, this.y * y, this.z * z);
  }

  Cross({ x, y, z }: Vector3): Vector3 {
    return new Vector3(this.y * z - this.z * y, this.z * x - this.x * z, this.x * y - this.y * x);
  }

  dot({ x, y, z }: Vector3): number {
    return this.x * x + this.y * y + this.z * z;
  }

  normalize(): Vector3 {
    return this.multiply(1 / (this.length || 1));
  }

  lerp(to: Vector3, share: number): Vector3 {
    return this.add(to.subtract(this).multiply(share));
  }

  equals({ x, y, z }: Vector3): boolean {
    return this.x === x && this.y === y && this.z === z;
  }

  /** Pledged. */
  transformQuat(turn: Quaternion): Vector3 {
    return Vector3.of(this.toVector().applyQuaternion(turn));
  }

  /** The turn that this describes in degrees: yaw (y), then pitch (x), then roll (z). Pledged. */
  createQueternionByVector(): Quaternion {
    const [x, y, z] = [this.x, this.y, this.z].map(MathUtils.degToRad);
    return new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ'));
  }

  /** As three.js wants it where it writes into what it is given. */
  toVector(): Vector {
    return new Vector(this.x, this.y, this.z);
  }
}
