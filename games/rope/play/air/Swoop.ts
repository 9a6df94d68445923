import { type Object3D, Quaternion, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';

/** Right before the player's eyes. */
const FACE = new Vector3(0, 3.1, -3.6);

/**
 * Shots fly at the player's feet, which are below the picture. What is seen of them, and what a hook can catch,
 * rises on the way and comes straight at his face: he knows what is about to hit him.
 */
export class Swoop {
  private readonly collider: Collider | undefined;
  private readonly middle: Vector3;
  private readonly parts: { node: Object3D; at: Vector3 }[];
  /** How far above its way it begins, ends, and is now. */
  private readonly from = new Vector3();
  private readonly to: Vector3;
  private readonly now = new Vector3();

  /**
   * It climbs `over` so high first, if it begins lower, and is seen to fly so much faster than its way (`ahead`).
   * `lands` is called once, when it is seen to hit the player.
   */
  constructor(
    private readonly shot: Object3D,
    target: Vector3,
    private readonly over: number,
    private ahead: number,
    private lands?: () => void,
  ) {
    this.to = FACE.clone().sub(target);
    this.collider = getScript(shot, Collider);
    this.middle = new Vector3(...(this.collider?.at ?? []));
    this.parts = shot.children.map((node) => ({ node, at: node.position.clone() }));
  }

  /**
   * So much of its way from `start` to `target` lies behind it. It is seen to hit him a moment before it counts, and
   * sticks to his face until then: once the level is lost, other things cover what has hit him.
   */
  rise(share: number, start: Vector3, target: Vector3): void {
    const seen = Math.min(share * this.ahead, 1);
    const climbs = Math.max(0, this.over - start.y);
    const way = within.subVectors(target, start);
    this.now.lerpVectors(this.from, this.to, seen * seen).addScaledVector(way, seen - share);
    this.now.y += climbs * climb(seen);
    // Its nose points where it is seen to go.
    if (climbs > 0 && seen < 1) {
      way.y += (climbs * (climb(seen + STEP) - climb(seen))) / STEP;
      this.shot.lookAt(this.shot.getWorldPosition(ahead).add(way));
    }
    this.keep();
    if (seen < 1) return;
    this.lands?.();
    this.lands = undefined;
  }

  /** A hook has sent it back to the villains. */
  turnBack(): void {
    this.from.copy(this.now);
    this.to.set(0, 0, 0);
    this.ahead = 1;
    this.lands = undefined;
  }

  /** It stays as high, however its game turns it. Flung, it tumbles about its own middle. */
  keep(): void {
    within.copy(this.now).applyQuaternion(this.shot.getWorldQuaternion(turned).invert());
    for (const { node, at } of this.parts) node.position.addVectors(at, within);
    if (this.collider) this.collider.at = within.add(this.middle).toArray();
  }
}

/** The share of its height that it has after a share of its way: soon up, and long on its way down. */
const climb = (share: number) => 3.08 * Math.sqrt(share) * Math.max(0, 1 - share) ** 1.5;
const STEP = 0.01;

const within = new Vector3();
const ahead = new Vector3();
const turned = new Quaternion();
