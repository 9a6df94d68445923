import type { Object3D, Vector3 } from 'three';
import type { HotelDirector } from '../HotelDirector.ts';
import { ArrowTrail } from './ArrowTrail.ts';

/** How far (units) a step of the way leads at least. */
const NEAR = 2;

/**
 * Leads the player to a place that lies behind another one, step by step. Every place of this hotel can be seen from
 * where one stands, so nothing needs it yet, and nothing fetches it. Pledged.
 */
export class SceneGuide {
  private readonly trail: ArrowTrail;

  constructor(hotel: HotelDirector) {
    this.trail = new ArrowTrail(hotel);
  }

  /** What its arrows lead to; without anything they are gone. */
  showSceneGuide(node: Object3D | null): void {
    this.trail.lockNode(node);
  }
  /** One frame. */
  update(): void {
    this.trail.update();
  }

  /** The next step from `a`: to `b` if that lies on the way, or right to `c`. */
  guideTreeUpdate(a: Vector3, b: Vector3, c: Vector3): Vector3 {
    return this.guideNumberUpdate(a, b, c) === 2 ? b : c;
  }
  /** How many steps are left. */
  guideNumberUpdate(a: Vector3, b: Vector3, c: Vector3): 1 | 2 {
    const isBetween = (b.z - a.z) * (c.z - b.z) > 0;
    return isBetween && a.distanceTo(b) > NEAR ? 2 : 1;
  }
}
