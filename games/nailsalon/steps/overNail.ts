import type { PointData } from 'pixi.js';
import { type Object3D, Plane, Vector3 } from 'three';
import { addScript } from '../../../engine/script/life.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { stageRay } from '../../../engine/world/view.ts';
import type { World } from '../../../engine/world/World.ts';
import { Hops } from './Hops.ts';

/** Units of the stage for one of the world: tools stay under the finger. */
export const STAGE_UNITS = 4000;

/** Where a tool stands while its tip is over the middle of the nail. */
export interface Middle {
  x: number;
  z: number;
}

/** The middle of the nail at work, and how high it lies. */
const NAIL = { x: 0.0695, z: 0.38 };
const PLATE = new Plane(new Vector3(0, 1, 0), -0.11);
/** A finger is broad: so far from the middle it still touches the nail. */
const TOUCHED = { x: 0.027, z: 0.06 };
/** Further from a finger on the nail, a tool is no longer under it. */
const ASTRAY = 0.012;
/** A finger between two strokes is back sooner than a tool begins to lie down. */
const WAITS_MS = 400;
const LIES_DOWN_MS = 250;

/** Whether this place, seen from the middle of the nail, is on it for a finger. */
const isTouched = (across: number, along: number) =>
  Math.abs(across) <= TOUCHED.x && Math.abs(along) <= TOUCHED.z;

/**
 * A tool that a finger leads over the nail. It goes as far as the finger does, from wherever it was left; but a finger
 * on the nail has its tip there: so whoever draws line by line over the nail, or comes onto it from beside, reaches
 * all of it, too.
 */
export class LedTool {
  private readonly hops: Hops;
  /** Where it lay at first, beside the nail. */
  private readonly rest: Readonly<Middle>;

  constructor(
    private readonly node: Object3D,
    /** What players see of it. */
    model: Object3D,
    private readonly middle: Middle,
    private readonly world: World,
    /** It is lifted, and works anew where it comes down. */
    private readonly lift: () => void,
  ) {
    this.hops = addScript(model, Hops);
    const { x, z } = node.position;
    this.rest = { x, z };
  }

  /** The finger has it again. */
  press(finger: PointData): void {
    tweens.stop(this.node.position);
    this.lift();
    this.comeTo(finger, 0);
  }

  /**
   * The finger has moved, and the tool with it. Whoever holds it by its handle works beside the finger; only a tool that
   * has missed the nail comes to a finger there. Answers whether it has.
   */
  move(finger: PointData): boolean {
    const { position } = this.node;
    const { x, z } = this.middle;
    return !isTouched(position.x - x, position.z - z) && this.comeTo(finger, ASTRAY);
  }

  /** Left alone, it lies down beside the nail again: what is left there must be seen. */
  lieDown(): void {
    tweens.to(this.node.position, this.rest, LIES_DOWN_MS, { ease: 'quadOut', delay: WAITS_MS });
  }

  private comeTo(finger: PointData, unless: number): boolean {
    const { position } = this.node;
    const place = this.placeUnder(finger);
    if (!place) return false;
    const [x, z] = [place.x - position.x, place.z - position.z];
    if (Math.hypot(x, z) <= unless) return false;
    this.lift();
    Object.assign(position, place);
    this.hops.hop(x, z);
    return true;
  }

  /** Where it stands while its tip is under a finger on the nail. */
  private placeUnder({ x, y }: PointData): Middle | undefined {
    const { camera } = this.world;
    const point = camera && stageRay(camera, x, y).intersectPlane(PLATE, new Vector3());
    if (!point) return undefined;
    const [across, along] = [point.x - NAIL.x, point.z - NAIL.z];
    if (!isTouched(across, along)) return undefined;
    return { x: this.middle.x + across, z: this.middle.z + along };
  }
}
