import { Vector3 } from 'three';
import { EngineUtils } from '../../tool/EngineUtils.ts';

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
  /** What pulls at each point while it moves. */
  private readonly ac: readonly Vector3[];
  /** The first point is always put back here. */
  readonly rootPos: Vector3;
  /** Share of a segment's correction that its first point takes. */
  nearR = 0.5;
  /** Which way the chain leaves its anchor and arrives at its end, for `SolveAngleConstraints`. */
  readonly rootDir = new Vector3();
  readonly goalDir = new Vector3();
  /** The room that a chain is meant for. Pledged. */
  readonly MinBounds = new Vector3(-100, -100, -100);
  /** Pledged. */
  readonly MaxBounds = new Vector3(100, 100, 100);

  constructor(
    readonly pos: readonly Vector3[],
    /** Rest length of each segment. */
    readonly lengths: readonly number[],
  ) {
    this.lastPos = pos.map((point) => point.clone());
    this.ac = pos.map(() => new Vector3());
    this.rootPos = pos[0]!.clone();
  }

  /** Lets a frame pass. The end starts from `target` and then gives way like every other point. */
  Update(target: Vector3, seconds = EngineUtils.deltaTimeSec): void {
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

  /** Lets the common pull act on one point. */
  ApplyForce(at: number): void {
    this.ac[at]!.set(this.acX, this.acY, this.acZ);
  }

  /** Turns the segments at both ends the way they are told; one that is told none stays as it lies. Pledged. */
  SolveAngleConstraints(): void {
    const { pos, rootDir, goalDir } = this;
    turn(pos[1]!, pos[0]!, rootDir, 1);
    turn(pos.at(-2)!, pos.at(-1)!, goalDir, -1);
  }

  /** For chains whose end leads back to their anchor; this one's is free. Pledged. */
  EndToRoot(): void {}

  private UpdatePhysic(seconds: number): void {
    const half = seconds * seconds * 0.5;
    for (let at = 0; at < this.pos.length; at++) {
      this.ApplyForce(at);
      const pull = this.ac[at]!;
      const point = this.pos[at]!;
      const last = this.lastPos[at]!;
      const [wasX, wasY, wasZ] = [point.x, point.y, point.z];
      point.x += (wasX - last.x) * KEEPS + pull.x * half;
      point.y += (wasY - last.y) * KEEPS + pull.y * half;
      point.z += (wasZ - last.z) * KEEPS + pull.z * half;
      last.set(wasX, wasY, wasZ);
      pull.set(0, 0, 0);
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

/** Puts a point as far from another as it is, in that direction. */
function turn(point: Vector3, from: Vector3, direction: Vector3, sign: 1 | -1): void {
  if (direction.lengthSq() === 0) return;
  const length = point.distanceTo(from);
  point.copy(from).addScaledVector(direction, (sign * length) / direction.length());
}
