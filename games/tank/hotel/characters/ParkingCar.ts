import type { Object3D } from 'three';
import { endLife, setActive } from '../../../../engine/script/life.ts';
import { UserStore } from '../../save/UserStore.ts';
import { Walking } from './Walking.ts';

enum Drive {
  ToPlace = 20,
  Waiting = 30,
  ToEnd = 40,
  Parked = 50,
}
/** Ticks until nobody needs a parked car any more. */
const VANISH = 60;

/** A car: it queues before the barrier, and vanishes in the garage. */
export class ParkingCar extends Walking {
  protected override walls = [];
  selfWorkState: number = Drive.ToPlace;
  declare private selfEndeNode: Object3D;
  private hideTime = 0;

  initData({ endNode }: { endNode: Object3D }): void {
    this.selfEndeNode = endNode;
  }

  /** Drives to a place in its line. */
  groupLineMove(place: Object3D): void {
    this.drive(place, Drive.ToPlace);
  }
  /** The barrier is open. */
  goToEnd(): void {
    this.drive(this.selfEndeNode, Drive.ToEnd);
  }
  /** It has the first place, or is on its way there. */
  isAtGate(): boolean {
    return Boolean(this.selfMoveTargetNode?.name.includes('1'));
  }

  override onUpdate(): void {
    if (this.selfWorkState === Drive.Parked) this.vanish();
    else if (this.selfWorkState !== Drive.Waiting && this.selfMoveTargetUpdate()) this.stop();
  }

  private drive(place: Object3D, state: Drive): void {
    if (this.selfWorkState >= Drive.ToEnd) return;
    this.selfWorkState = state;
    this.setMoveTarget(place);
  }

  private stop(): void {
    const isPlace = this.selfWorkState === Drive.ToPlace;
    this.selfWorkState = isPlace ? Drive.Waiting : Drive.Parked;
    const body = this.owner.children[0];
    if (!isPlace && body) setActive(body, false);
  }

  private vanish(): void {
    this.hideTime += UserStore.frameOffsetValue;
    if (this.hideTime > VANISH) endLife(this.owner);
  }
}
