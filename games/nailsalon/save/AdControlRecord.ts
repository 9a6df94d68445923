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

/** How often offers were taken. Hosts that limit them read it. */
export class AdControlRecord extends LocalStore {
  private static ins: AdControlRecord | undefined;

  static get inst(): AdControlRecord {
    AdControlRecord.ins ??= new AdControlRecord();
    return AdControlRecord.ins;
  }

  private isPlaygame = false;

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
}
