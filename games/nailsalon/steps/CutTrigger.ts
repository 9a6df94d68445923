import { Box3, type Object3D, Ray, Vector3 } from 'three';
import { endLife, getScript } from '../../../engine/script/life.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { GameGlobals } from '../state/GameGlobals.ts';

/**
 * The drill's bit: whatever it touches while the finger is down breaks, and so does what it has crossed since the
 * last tick, however fast the finger is.
 */
export class CutTrigger extends Script3D {
  /** What can break: its children. */
  declare pieces: Object3D;
  declare hit: (piece: Object3D) => void;

  private readonly last = new Vector3();
  private wasDown = false;

  override onUpdate(): void {
    const isDown = GameGlobals.bStart && GameGlobals.bMouseMoving;
    const now = this.tip(new Vector3());
    if (!this.wasDown) this.last.copy(now);
    this.wasDown = isDown;
    if (isDown) for (const piece of this.crossed(now)) this.break(piece);
    this.last.copy(now);
  }

  /** It comes down anew: what lies between stays whole. */
  lift(): void {
    this.wasDown = false;
  }

  private break(piece: Object3D): void {
    // The last piece has ended the cut: the finger lets go of the drill.
    if (!GameGlobals.bMouseMoving) return;
    this.hit(piece);
    endLife(piece);
  }

  /** The middle of the bit, seen from the pieces. */
  private tip(to: Vector3): Vector3 {
    const { pieces, owner } = this;
    owner.updateWorldMatrix(true, false);
    pieces.updateWorldMatrix(true, false);
    return pieces.worldToLocal(owner.localToWorld(to.fromArray(getScript(owner, Collider)?.at ?? [0, 0, 0])));
  }

  private crossed(now: Vector3): Object3D[] {
    const { pieces, last, owner } = this;
    const far = last.distanceTo(now);
    way.set(last, towards.subVectors(now, last).normalize());
    const bit = getScript(owner, Collider)?.size[0] ?? 0;
    const radius = (bit * owner.getWorldScale(scale).x) / pieces.getWorldScale(scale).x / 2;
    return [...pieces.children].filter((piece) => {
      const [width, , depth] = getScript(piece, Collider)?.size ?? [0, 0, 0];
      // How high the bit is doesn't count.
      box.setFromCenterAndSize(piece.position, scale.set(width + 2 * radius, TALL, depth + 2 * radius));
      if (box.containsPoint(now) || box.containsPoint(last)) return true;
      const met = far > 0 && way.intersectBox(box, meets);
      return Boolean(met) && meets.distanceTo(last) <= far;
    });
  }
}

const TALL = 10;
const [towards, meets, scale] = [new Vector3(), new Vector3(), new Vector3()];
const way = new Ray();
const box = new Box3();
