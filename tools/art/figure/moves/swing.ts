import { type Bone, MathUtils, Vector3 } from 'three';
import { type BoneName, LOOSE, type Loose, restOf } from '../rig.ts';
import type { Move } from './Move.ts';

// Capes, hair and tails follow by themselves: they are weights that hang on a moving body, in the wind.

/** Seconds of one step of reckoning, and how long things swing before a move that goes round begins. */
const STEP = 1 / 240;
const WARM_UP = 2;
/** What pulls cloth down, in lengths of the rig a second, each second. */
const GRAVITY = 1100;

interface Weight {
  bone: BoneName;
  loose: Loose;
  place: Vector3;
  speed: Vector3;
}

/** Everything loose on a runner, as it hangs, flies and swings in the course of a move. */
export class Swing {
  private readonly weights: Weight[] = [];
  private readonly wind: Vector3;
  /** The moment that it has come to, in seconds. */
  private now: number;

  /** `strike` brings the bones into the pose of a moment, in seconds. */
  constructor(
    private readonly bones: Record<BoneName, Bone>,
    { wind = [0, 0, 0], loops, lasts }: Move,
    private readonly strike: (seconds: number) => void,
  ) {
    this.wind = new Vector3(...wind);
    strike(0);
    for (const [bone, loose] of Object.entries(LOOSE) as [BoneName, Loose][]) {
      bones[bone].quaternion.identity();
      bones[bone].updateWorldMatrix(true, false);
      const place = bones[bone].localToWorld(new Vector3(...loose.end));
      this.weights.push({ bone, loose, place, speed: new Vector3() });
    }
    this.now = loops ? -Math.ceil(WARM_UP / lasts) * lasts : -WARM_UP / 4;
    this.goOn(0);
  }

  /** Lets time pass until that moment of the move, and bends the loose bones as they are then. */
  goOn(until: number): void {
    if (until <= this.now) return;
    const steps = Math.max(1, Math.round((until - this.now) / STEP));
    const each = (until - this.now) / steps;
    for (let step = 1; step <= steps; step++) {
      this.strike(this.now + each * step);
      this.bones.root.updateMatrixWorld(true);
      for (const weight of this.weights) this.pull(weight, each);
    }
    this.now = until;
  }

  private pull({ bone, loose, place, speed }: Weight, seconds: number): void {
    const node = this.bones[bone];
    node.quaternion.identity();
    node.updateWorldMatrix(true, false);
    const rest = new Vector3(...loose.end);
    const stiff = node.localToWorld(rest.clone()).sub(place).multiplyScalar(loose.stiff);
    const drag = this.wind.clone().sub(speed).multiplyScalar(loose.drag);
    speed.addScaledVector(stiff.add(drag), seconds);
    if (loose.cloth) speed.y -= GRAVITY * seconds;
    const before = place.clone();
    place.addScaledVector(speed, seconds);

    // It keeps its length, and what lies on the back can't go through it.
    const way = node
      .parent!.worldToLocal(place.clone())
      .sub(new Vector3(...restOf(bone)))
      .normalize();
    if (loose.cloth) way.z = Math.min(way.z, rest.z / rest.length());
    const straight = rest.clone().normalize();
    const most = MathUtils.degToRad(loose.most);
    const angle = straight.angleTo(way);
    if (angle > most) way.lerp(straight, 1 - most / angle);
    node.quaternion.setFromUnitVectors(straight, way.normalize());
    node.updateWorldMatrix(false, false);
    place.copy(node.localToWorld(rest));
    speed.copy(place).sub(before).divideScalar(seconds);
  }
}
