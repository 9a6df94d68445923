import { EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { COMBO_MS } from '../rules.ts';

/** Counts villains who go in quick succession. */
export class Combo {
  private count = 0;
  private last = Number.NEGATIVE_INFINITY;

  /** One more has gone, at this time of the page (milliseconds). */
  add(now: number): void {
    const isQuick = now - this.last < COMBO_MS;
    this.last = now;
    this.count = isQuick ? this.count + 1 : 1;
    if (!isQuick) return;
    console.log('刷新连杀：', this.count);
    MesManager.event(EUIEvent.ShowUIEvent, this.count);
  }
}
