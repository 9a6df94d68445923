import { dayDiff } from '../../../common/toolkit/dayDiff.ts';
import { LocalStore } from './LocalStore.ts';

const COUNTERS = [
  'qx_click_award_num',
  'qx_ready_click_num',
  'qx_click_award_num1',
  'qx_native_close_num',
  'qx_native_result_close_num',
  'qx_banner_nl_cs',
  'qx_banner_bx_cs',
];

/** When a counter was last changed. */
const stampOf = (counter: string) => `${counter}_time`;

/** How often offers were taken. Hosts that limit them read it. Pledged. */
export class AdControlRecord extends LocalStore {
  private static ins: AdControlRecord | undefined;

  static get inst(): AdControlRecord {
    AdControlRecord.ins ??= new AdControlRecord();
    return AdControlRecord.ins;
  }

  private isPlaygame = false;
  private videounlockon = false;
  private hasBeenAsked = false;
  private nativebtnswitch = true;
  private videoShared = false;

  getData(): void {
    this.init({ name: 'game-control' });
    for (const counter of COUNTERS) this._data[counter] = this.number(counter);
    this.save();
  }

  getIsPlaygame(): boolean {
    return this.isPlaygame;
  }

  setIsPlaygame(isPlaying: boolean): void {
    this.isPlaygame = isPlaying;
  }

  /** Every other time, beginning with the second. */
  getvideounlockon(): boolean {
    if (this.hasBeenAsked) this.videounlockon = !this.videounlockon;
    this.hasBeenAsked = true;
    return this.videounlockon;
  }
  /** Every other time, beginning with the second. */
  getnativebtnswitch(): boolean {
    this.nativebtnswitch = !this.nativebtnswitch;
    return this.nativebtnswitch;
  }

  getShareResult(): boolean {
    return this.videoShared;
  }
  setShareResult(isShared: boolean): void {
    this.videoShared = isShared;
  }

  /** A counter of today: what was counted on days before is forgotten. */
  getValByToday(counter: string, fresh = 0): number {
    if (!(counter in this._data)) this._data[counter] = fresh;
    else if (dayDiff(this.number(stampOf(counter)), Date.now()) > 0) this._data[counter] = 0;
    return this.number(counter);
  }
  /** Counts on, unless a value is given. */
  setValByToday(counter: string, value = this.getValByToday(counter) + 1): void {
    this._data[counter] = value;
    this._data[stampOf(counter)] = Date.now();
    this.save();
  }
}
