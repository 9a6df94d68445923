import type { Vector3 } from 'three';

/** Passes over the whole chain in each step. */
const PASSES = 4;
/** Share of its speed that a point keeps from pass to pass. */
const KEEPS = 0.99;
/** Segments shorter than this have no direction to be pulled along. */
const NO_LENGTH = 1e-9;

/** A chain of points that hangs together: it begins at an anchor and is drawn along by its end. */
export class VerletIK {
  /** Where the points were one pass ago: the difference is their speed. */
  readonly lastPos: readonly Vector3[];
  /** What pulls at all points alike, in units per second squared. */
  acX = 0;
  acY = 0;
  acZ = 0;
  /** The first point is always put back here. */
  readonly rootPos: Vector3;
  /** Share of a segment's correction that its first point takes. */
  nearR = 0.5;

  constructor(
    readonly pos: readonly Vector3[],
    /** Rest length of each segment. */
    readonly lengths: readonly number[],
  ) {
    this.lastPos = pos.map((point) => point.clone());
    this.rootPos = pos[0]!.clone();
  }

  /** Lets `seconds` pass. The end starts from `target` and then gives way like every other point. */
  Update(target: Vector3, seconds: number): void {
    this.pos[this.pos.length - 1]!.copy(target);
    for (let pass = 0; pass < PASSES; pass++) {
      this.UpdatePhysic(seconds);
      this.SolveDistanceConstraints();
      this.pos[0]!.copy(this.rootPos);
    }
  }

  /** The chain stands still where it is. */
  ResetLastPos(): void {
    this.pos.forEach((point, at) => {
      this.lastPos[at]!.copy(point);
    });
  }

  private UpdatePhysic(seconds: number): void {
    const half = seconds * seconds * 0.5;
    const [x, y, z] = [this.acX * half, this.acY * half, this.acZ * half];
    for (let at = 0; at < this.pos.length; at++) {
      const point = this.pos[at]!;
      const last = this.lastPos[at]!;
      const [wasX, wasY, wasZ] = [point.x, point.y, point.z];
      point.x += (wasX - last.x) * KEEPS + x;
      point.y += (wasY - last.y) * KEEPS + y;
      point.z += (wasZ - last.z) * KEEPS + z;
      last.set(wasX, wasY, wasZ);
    }
  }

  /** One sweep from the anchor to the end; each segment sees its points as the one before left them. */
  private SolveDistanceConstraints(): void {
    const { pos, lengths, nearR } = this;
    for (let at = 0; at < lengths.length; at++) {
      const near = pos[at]!;
      const far = pos[at + 1]!;
      const [x, y, z] = [near.x - far.x, near.y - far.y, near.z - far.z];
      const length = Math.sqrt(x * x + y * y + z * z);
      if (length < NO_LENGTH) continue;
      const share = (lengths[at]! - length) / length;
      near.x += x * share * nearR;
      near.y += y * share * nearR;
      near.z += z * share * nearR;
      far.x -= x * share * (1 - nearR);
      far.y -= y * share * (1 - nearR);
      far.z -= z * share * (1 - nearR);
    }
  }
}
