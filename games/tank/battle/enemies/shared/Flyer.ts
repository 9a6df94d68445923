import type { Object3D } from 'three';
import { placeOf } from '../../space.ts';
import { Enemy } from './Enemy.ts';
import { Move, moveOn, NODE, nextLeg, setOut } from './path.ts';

/** How a kind of flyer takes its path. */
export interface Manner {
  /** It keeps its height, whatever that of the points is. */
  staysLevel: boolean;
  /** The way there is not flown again. */
  skipsStart: boolean;
  /** What comes after a point at which it doesn't hover. */
  passing: Move.Leave | Move.Next;
}

/** An enemy in the air: it picks a point of its path, flies there, hovers if it is told to, and goes for the next. */
export abstract class Flyer extends Enemy {
  protected abstract readonly manner: Manner;

  /** One tick of its way. */
  luJingUpdate(): void {
    switch (this.selfMoveState) {
      case Move.Pick: {
        const node = this.lujingNodes[this.moveIndex];
        if (node) this.pick(node);
        break;
      }
      case Move.Go:
        if (moveOn(this)) this.look();
        else if (this.isTingLiu) {
          this.selfMoveState = Move.Hover;
          this.hover();
        } else this.selfMoveState = this.manner.passing;
        break;
      case Move.Hover:
        if (this.hasHovered()) this.flyOn();
        break;
      case Move.Leave:
        this.leavePoint();
        this.selfMoveState = Move.Next;
        break;
      case Move.Next:
        this.selfMoveState = nextLeg(this, this.manner.skipsStart);
        if (this.selfMoveState === Move.Done) this.hum?.stop();
        break;
    }
  }

  /** Turns where it has to look on its way. */
  protected abstract look(): void;
  /** It has stopped to fire. */
  protected abstract hover(): void;
  /** Whether it has hovered long enough. Most have a timer for that, which lets them fly on. */
  protected hasHovered(): boolean {
    return false;
  }
  protected flyOn(): void {
    this.selfMoveState = Move.Leave;
  }
  /** It sets out for a point. */
  protected setOff(_hovers: boolean): void {}
  /** It turns away from one. */
  protected leavePoint(): void {}

  private pick(node: Object3D): void {
    setOut(this, placeOf(node), this.manner.staysLevel);
    this.isTingLiu = this.hoversAt(node);
    this.setOff(this.isTingLiu);
    this.hum?.start();
    this.selfMoveState = Move.Go;
  }
  protected hoversAt({ name }: Object3D): boolean {
    return name === NODE.hover;
  }
}
