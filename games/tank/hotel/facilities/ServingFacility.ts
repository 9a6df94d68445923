import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { placeOf } from '../../battle/space.ts';
import type { EmployRow } from '../tables/rows.ts';
import { Counter } from './Counter.ts';
import { EarningFacility } from './EarningFacility.ts';
import type { Terms } from './Facility.ts';
import type { FacilitySaveEntry } from './record.ts';

/**
 * Where whoever comes has to queue: each of two counters serves its line once it has a helper, who is hired.
 * The desk and the car park say who comes, how often, and what is done for him.
 */
export abstract class ServingFacility extends EarningFacility {
  /** The queues, each with its counter. */
  selfGroupDatas: Counter[] = [];
  /** The hired ones, in the order of the counters. */
  selfWaiters: Object3D[] = [];
  /** The player serves himself. */
  selfIsPlayerWork = false;

  /** Ticks between two who come. */
  protected abstract readonly selfSpawnCheckTime: number;
  /** What a helper looks like in the library. */
  protected abstract readonly helperModel: string;
  protected abstract get helpers(): number;
  /** Lets somebody come, and sends him to a place. */
  protected abstract spawnFor(queue: number, place: Object3D): Object3D;
  /** A frame's work for the head of a line. */
  protected abstract receive(counter: Counter): void;

  protected openCounters(): void {
    const groups = ['group1', 'group2'].map((name) => childNamed(this.owner, name));
    this.selfGroupDatas = groups.filter((group) => group !== undefined).map((group) => new Counter(group));
  }

  /** Terms for one more helper, as long as there is a counter without one. */
  protected hireTerms(row: EmployRow, kept: (count: number) => FacilitySaveEntry): Terms {
    return {
      cost: () => (this.helpers < this.selfGroupDatas.length ? row.employValues[this.helpers] : undefined),
      leadsTo: () => this.helpers + 1,
      kept,
      reward: (count) => row.employReward[count - 1],
      events: (count) => row.employEvent[count - 1],
      sound: 'hotel/ShengJiGongRen',
    };
  }

  /** Puts the hired ones behind their counters. The first line takes guests from the start. */
  protected refreshWaiter(): void {
    this.selfGroupDatas.forEach((counter, at) => {
      counter.isWork = at === 0 || at < this.helpers;
      const { waiterPos } = counter;
      if (at >= this.helpers || this.selfWaiters[at] || !waiterPos) return;
      const helper = this.hotel.spawn(this.helperModel, placeOf(waiterPos));
      waiterPos.getWorldQuaternion(helper.quaternion);
      this.selfWaiters.push(helper);
    });
  }

  protected selfCustomerSpawnUpdate(): void {
    this.selfGroupDatas.forEach((counter, at) => {
      const { line } = counter;
      if (!counter.isWork || !counter.isSpawnTime(this.selfSpawnCheckTime) || line.isFull) return;
      line.waitGroup.push(this.spawnFor(at, line.placeFor()!));
    });
  }

  protected selfReceivingCustomerUpdate(): void {
    this.selfGroupDatas.forEach((counter, at) => {
      if (at < this.helpers || this.selfIsPlayerWork) this.receive(counter);
    });
  }
}
