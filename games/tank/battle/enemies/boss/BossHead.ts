import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../../engine/script/find.ts';
import { setActive } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { partNamed } from '../../find.ts';
import { face, frontOf, placeOf, towards } from '../../space.ts';

/** How much of the way to its target the head turns in a tick: far from it, and close. */
const TURN = 0.1;
const SLOW_TURN = 0.01;
/** Closer than this, in radians, is on target. */
const ON_TARGET = 0.1;
/** Milliseconds that the eyes charge. */
const CHARGE = 1000;

/** The boss's head. It follows its target, and charges its eyes when it has found it. */
export class BossHead {
  /** The eyes charge; they are charged. */
  private xuli = false;
  private xuliEnd = false;
  private readonly head: Object3D | undefined;
  private readonly glows: Object3D[];

  constructor(boss: Object3D) {
    this.head = partNamed(boss, 'Head');
    this.glows = ['rightEye', 'leftEye'].flatMap((name) => {
      const eye = partNamed(boss, name);
      return (eye && childNamed(eye, 'E7')) ?? [];
    });
    this.glow(false);
  }

  /** Turns to a point; `isFlat` keeps the head level and calm. Answers whether the eyes are charged. */
  turn(point: Vector3, isFlat: boolean): boolean {
    const { head } = this;
    if (!head) return this.xuliEnd;
    const from = placeOf(head);
    const wanted = towards(from, point);
    if (isFlat) wanted.setY(0).normalize();
    const front = frontOf(head);
    const isOn = front.angleTo(wanted) < ON_TARGET;
    face(head, front.lerp(wanted, isOn ? SLOW_TURN : TURN).add(from));
    if (isOn && !isFlat && !this.xuli) this.charge();
    return this.xuliEnd;
  }

  /** The eyes are empty again. */
  calm(): void {
    timers.clear(this, this.endCharge);
    this.xuli = false;
    this.xuliEnd = false;
    this.glow(false);
  }

  private charge(): void {
    this.xuli = true;
    this.glow(true);
    timers.once(CHARGE, this, this.endCharge);
  }
  private endCharge(): void {
    this.xuliEnd = true;
    this.glow(false);
  }
  private glow(on: boolean): void {
    for (const each of this.glows) setActive(each, on);
  }
}
