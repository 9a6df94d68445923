import { type Object3D, Vector3 } from 'three';
import { EngineUtils } from '../../tool/EngineUtils.ts';

/** Seconds in which a jolt has almost gone, and how often a second it swings. */
const FADES = 0.11;
const SWINGS = { x: 17, y: 23 };
/** However much happens at once, nobody gets seasick. */
const MOST = 0.2;
const LEAST = 1e-4;

/** Lets a node tremble on its place, stronger for each thing that happens near it. */
export class Jolt {
  private strength = 0;
  private time = 0;
  private readonly offset = new Vector3();

  /** `strength` in units. */
  add(strength: number): void {
    this.strength = Math.min(this.strength + strength, MOST);
  }

  /** Moves on by a tick, leaving the place itself to whoever else moves the node. */
  move(node: Object3D): void {
    node.position.sub(this.offset);
    this.offset.set(0, 0, 0);
    if (this.strength < LEAST) return;
    const seconds = EngineUtils.deltaTimeSec;
    this.time += seconds;
    this.strength *= Math.exp(-seconds / FADES);
    const turns = 2 * Math.PI * this.time;
    this.offset.set(Math.sin(turns * SWINGS.x), Math.sin(turns * SWINGS.y), 0).multiplyScalar(this.strength);
    node.position.add(this.offset);
  }
}
