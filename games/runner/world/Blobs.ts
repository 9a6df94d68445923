import { type Object3D, Vector3 } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { Spots } from '../../../engine/world/Spots.ts';
import { Walker } from '../../../engine/world/Walker.ts';
import { seenAt } from '../runner/makeRoom.ts';

/** Over the floor, so that the two don't flicker. */
const LIFTED = 0.02;
/** How high a runner jumps until his blob is gone, and how much wider it is by then. */
const GONE = 0.7;
const WIDE = 0.34;
const WIDER = 1.35;

/** A soft dark spot under each runner, where he touches the ground. It fades as he leaves it. */
export class Blobs extends Spots {
  /** Where each runner stood last. */
  private readonly grounds = new WeakMap<Object3D, number>();

  constructor() {
    super({ most: 6, color: '#7a4a3a', long: 1.15 });
    this.name = 'blobs';
  }

  follow(runners: Object3D[]): void {
    this.show(
      runners.map((runner) => {
        const { x, y, z } = seenAt(runner);
        const stands = getScript(runner, Walker)?.grounded ?? true;
        if (stands) this.grounds.set(runner, y);
        const ground = this.grounds.get(runner) ?? y;
        const dark = Math.max(1 - Math.abs(y - ground) / GONE, 0);
        const wide = WIDE * (WIDER - (WIDER - 1) * dark);
        return { at: new Vector3(x, ground + LIFTED, z), wide, dark };
      }),
    );
  }
}
