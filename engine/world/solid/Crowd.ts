import { type Solid, solids } from './solids.ts';

const TRIGGER = 1;
const GOES_ABOUT = 2;
const MOVED = 4;
/** Numbers for each solid: the lowest and the highest corner of the box round it. */
const WIDTH = 6;

/**
 * Whether a solid meets also what only stands there. A trigger that hangs on a kinematic body is an area
 * that its game moves, no more.
 */
export const goesAbout = ({ moves, carrier, trigger }: Solid): boolean =>
  moves || (carrier !== undefined && !(trigger && carrier.kinematic));

/**
 * The broad phase: where everybody stands, as plain numbers. Thousands of pairs are looked at in each
 * tick, and nearly all of them are far apart.
 */
export class Crowd {
  /** All who have moved since they were looked at last. */
  readonly moved: Solid[] = [];
  private readonly all: Solid[] = [];
  private readonly everybody: number[] = [];
  private readonly goers: number[] = [];
  private kinds = new Uint8Array(0);
  private boxes = new Float64Array(0);

  gather(): void {
    const { all, moved, everybody, goers } = this;
    all.length = moved.length = everybody.length = goers.length = 0;
    if (this.kinds.length < solids.size) {
      this.kinds = new Uint8Array(solids.size * 2);
      this.boxes = new Float64Array(solids.size * 2 * WIDTH);
    }
    for (const [solid, { version, seen }] of solids) {
      const hasMoved = version !== seen;
      if (hasMoved) moved.push(solid);
      const goes = goesAbout(solid);
      const kind = (solid.trigger ? TRIGGER : 0) | (goes ? GOES_ABOUT : 0);
      everybody.push(all.length);
      if (goes) goers.push(all.length);
      this.kinds[all.length] = kind | (hasMoved ? MOVED : 0);
      const { min, max } = solid.shape.bounds;
      const { boxes } = this;
      const at = all.length * WIDTH;
      // Their `toArray` would take several times as long.
      [boxes[at], boxes[at + 1], boxes[at + 2]] = [min.x, min.y, min.z];
      [boxes[at + 3], boxes[at + 4], boxes[at + 5]] = [max.x, max.y, max.z];
      all.push(solid);
    }
  }

  /** Calls for each two that may touch, if one has moved, one is a trigger and one goes about. */
  pairs(call: (one: Solid, other: Solid) => void): void {
    const { all, kinds, everybody, goers } = this;
    if (this.moved.length === 0) return;
    for (let one = 0; one < all.length; one++) {
      if (!(kinds[one]! & MOVED)) continue;
      for (const other of kinds[one]! & GOES_ABOUT ? everybody : goers) {
        // Two that have moved are looked at once.
        if (other <= one && kinds[other]! & MOVED) continue;
        const either = kinds[one]! | kinds[other]!;
        if (either & TRIGGER && this.areNear(one * WIDTH, other * WIDTH)) call(all[one]!, all[other]!);
      }
    }
  }

  private areNear(one: number, other: number): boolean {
    const { boxes } = this;
    return (
      boxes[one + 2]! <= boxes[other + 5]! &&
      boxes[other + 2]! <= boxes[one + 5]! &&
      boxes[one]! <= boxes[other + 3]! &&
      boxes[other]! <= boxes[one + 3]! &&
      boxes[one + 1]! <= boxes[other + 4]! &&
      boxes[other + 1]! <= boxes[one + 4]!
    );
  }
}
