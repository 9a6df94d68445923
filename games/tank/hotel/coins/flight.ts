import { type Object3D, Vector3 } from 'three';
import { UserStore } from '../../save/UserStore.ts';

/** A straight way from one place to another, over so many ticks of 12.5 ms. */
export class Flight {
  private readonly from = new Vector3();
  private progress = 0;

  constructor(
    private readonly ticks: number,
    /** How high (units) it rises half way. */
    private readonly arc = 0,
  ) {}

  begin(from: Vector3): void {
    this.from.copy(from);
    this.progress = 0;
  }

  /** Moves a node on towards a place, which may move, too. Answers true when it is there. */
  move(node: Object3D, to: Vector3): boolean {
    this.progress += UserStore.frameOffsetValue;
    const share = Math.min(this.progress / this.ticks, 1);
    node.position.lerpVectors(this.from, to, share);
    node.position.y += this.arc * Math.sin(Math.PI * share);
    return share === 1;
  }
}

/** A place near another one: up to `aside` away along x and z, and raised by one to three times `least`. */
export function scattered(from: Vector3, aside: number, least: number): Vector3 {
  const shift = () => (Math.random() * 2 - 1) * aside;
  return new Vector3(from.x + shift(), from.y + least * (1 + 2 * Math.random()), from.z + shift());
}
