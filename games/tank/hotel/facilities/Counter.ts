import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { UserStore } from '../../save/UserStore.ts';
import { NOTICE_TICKS } from '../rules.ts';
import { Bar } from './Bar.ts';
import { Line } from './Line.ts';

/** One of the places where a helper serves a line: at the desk, or at the barrier of the car park. */
export class Counter {
  readonly line: Line;
  /** Where its helper stands. */
  readonly waiterPos: Object3D | undefined;
  /** Whoever comes may join its line. */
  isWork = false;
  /** How far the head of the line has been served: steps of the facility's own. */
  receiveState = 0;
  /** Gold that the head of the line will pay. */
  useValue = 0;
  private spawnTime = 0;
  private checkTime = 0;
  private receiveTime = 0;
  private readonly bar: Bar;

  constructor(group: Object3D) {
    this.line = new Line(group);
    this.waiterPos = childNamed(group, 'waiterPos');
    this.bar = new Bar(childNamed(group, 'barRoot'));
  }

  /** Whether it is time for somebody to come, every so many ticks. */
  isSpawnTime(every: number): boolean {
    this.spawnTime += UserStore.frameOffsetValue;
    if (this.spawnTime <= every) return false;
    this.spawnTime = 0;
    return true;
  }

  isTimeToLook(): boolean {
    this.checkTime += UserStore.frameOffsetValue;
    if (this.checkTime <= NOTICE_TICKS) return false;
    this.checkTime = 0;
    return true;
  }

  /** Works for so many ticks, and shows it. Answers true when it is done. */
  serve(ticks: number): boolean {
    this.receiveTime += UserStore.frameOffsetValue;
    if (this.receiveTime <= ticks) {
      this.bar.show(1 - this.receiveTime / ticks);
      return false;
    }
    this.receiveTime = 0;
    this.bar.hide();
    return true;
  }
}
