import type { PointData } from 'pixi.js';
import { Vector3 } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import type { Parts } from '../scene/Parts.ts';
import type { Place } from './fullest.ts';

/** Half of what it covers on its way up and down, in units of the stage. */
const COVERS = { x: 75, y: 210 };

/**
 * Shows how a tool wants to be dragged. It lies beside the nail, as far down the table as what is left: that must
 * be seen.
 */
export class Arrow {
  private isLeading = false;

  constructor(private readonly parts: Parts) {}

  show(isShown: boolean, left?: Place): void {
    const { slider, lead, besideNail } = this.parts;
    if (isShown) {
      lead.position.copy(besideNail).setZ(left?.z ?? besideNail.z);
      this.isLeading = left !== undefined;
    }
    setActive(slider, isShown);
  }

  /** Whoever has been shown the way and rubs along the arrow itself works on what is left, beside his finger. */
  follow(finger: PointData, left: Place | undefined): PointData {
    const { lead, besideNail, world } = this.parts;
    if (!this.isLeading || !left || !world.camera) return finger;
    const arrow = toStagePoint(world.camera, lead.position);
    const along = finger.y - arrow.y;
    if (Math.abs(finger.x - arrow.x) > COVERS.x || Math.abs(along) > COVERS.y) return finger;
    const goal = toStagePoint(world.camera, new Vector3(left.x, besideNail.y, left.z));
    return { x: goal.x, y: goal.y + along };
  }
}
