import { gSdk } from '../../../../common/adapter/Platform.ts';
import { CHEST, ENERGY, takePlace } from './boxes.ts';
import { type Config, isFilled, isOne, isSame } from './values.ts';

const USUAL_MS = 2000;
/** Calls after which the offers with a video begin to take turns. */
const FIRST_OFFERS = 3;

/**
 * What the publisher lets the game do on its hosts: yes or no for each of its switches. Without a configuration, and
 * wherever no such host is, everything is off.
 */
export class Gates {
  /** The switches, as the server has sent them last. */
  protected _serConfig: Config = {};
  private videounlockon = false;
  private videonoadcount = 2;
  private nativebtnswitch = true;

  /** The game's version may be offered to everybody; the one that the server names is still being examined. */
  isSameVersion(): boolean {
    const named = this._serConfig.qx_version ?? '0.0';
    if (gSdk.isVV) return isSame(gSdk.sdk.ver, named);
    return (gSdk.isWX || gSdk.isQQ || gSdk.isOP || gSdk.isTT) && !isSame(gSdk.sdk.ver, named);
  }
  /** The master switch. */
  isSwitchOn(): boolean {
    return this.isOn('qx_switch');
  }
  /** Other games may be offered. */
  isElectOn(): boolean {
    return (gSdk.isWX || gSdk.isQQ || gSdk.isOP) && this.isVersionOn('qx_jump_switch');
  }
  /** Pledged. */
  isBannerMistake(): boolean {
    return (gSdk.isWX || gSdk.isQQ) && this.isWholeOn('qx_banner_vertical_enable');
  }
  /** Pledged. */
  isCanFullJump(): boolean {
    return (
      this.isElectOn() && isOne(this.electControl(gSdk.isWX ? 'qx_full_screen_jump' : 'full_screen_jump'))
    );
  }

  qx_start_video_switch(): boolean {
    return this.isVersionOn('qx_start_video_switch');
  }
  qx_history_list_jump(): boolean {
    return this.isVersionOn('qx_history_list_jump');
  }
  qx_result_get(): boolean {
    return this.isVersionOn('qx_result_get');
  }
  qx_native_click_switch_vivo(): boolean {
    return this.isVersionOn('qx_native_click_switch');
  }
  qx_native_delay(): boolean {
    return this.isVersionOn('qx_native_delay');
  }
  qx_native_limit(): boolean {
    return this.isVersionOn('qx_native_limit');
  }
  qx_nulock_gate(): boolean {
    return this.isWholeOn('qx_nulock_gate');
  }
  qx_click_award_city(): boolean {
    return this.isWholeOn('qx_click_award_city');
  }
  qx_click_award_num(): boolean {
    return this.isWholeOn('qx_click_award_num');
  }
  qx_tool_video(): boolean {
    return this.isWholeOn('qx_tool_video');
  }
  qx_native_click_switch_oppo(): boolean {
    return this.isElectOn() && this.isOn('qx_native_click_switch');
  }
  qx_native_tryuse_show(): boolean {
    return this.isElectOn() && this.isOn('qx_native_tryuse_show');
  }
  energyblock(): boolean {
    return this.isOn('qx_energy_block_ad');
  }
  boxBanner(): boolean {
    return this.isOn('qx_over_banner_ad');
  }
  boxAppBoxAd(): boolean {
    return this.isOn('qx_over_cell_ad');
  }
  boxCloseShow(): boolean {
    return this.isOn('qx_qq_close_show');
  }

  qx_banner_text_time(): number {
    return this.msOf('qx_banner_text_time');
  }
  qx_banner_banner_time(): number {
    return this.msOf('qx_banner_banner_time');
  }
  qx_banner_move_time(): number {
    return this.msOf('qx_banner_move_time');
  }
  qx_box_yc(): number {
    return this.msOf('qx_box_yc');
  }

  /** What the server has sent under a name, where the host is one of two. */
  bannerControl(name: string): unknown {
    return gSdk.isWX || gSdk.isQQ ? this._serConfig[name] : 0;
  }
  electControl(name: string): unknown {
    return this.bannerControl(name);
  }

  /** The energy box may come now. Asking takes one of its places of the day. */
  energyCanShow(): boolean {
    const isOpen = this.isSameVersion() && this.isSwitchOn();
    if (gSdk.isTT) return isOpen && isFilled(this._serConfig[ENERGY.layer]);
    const { isLeft, isHour, isLayerOn } = takePlace(ENERGY, this._serConfig);
    const tests = { isLeft, isSameVersion: this.isSameVersion(), isHour, isLayerOn };
    for (const test of Object.entries(tests)) console.log('energy box', ...test);
    return isOpen && isLeft && isHour && isLayerOn;
  }
  /** The same for the chest. */
  boxCanShow(): boolean {
    const isOpen = this.isSameVersion() && this.isSwitchOn();
    if (gSdk.isTT) return isOpen && this.isOn(CHEST.layer);
    const { isLeft, isHour, isLayerOn } = takePlace(CHEST, this._serConfig);
    return isOpen && isLeft && isHour && isLayerOn;
  }

  /** Looks may be offered on trial. A window of hours may run past midnight. Pledged. */
  isCanTryUse(): boolean {
    const { qx_nulock_gate, qx_nulock_gate_count, qx_unlock_skin_time = '0-23' } = this._serConfig;
    if (!this.isSwitchOn() || !this.isSameVersion()) return false;
    if (!Number.parseInt(String(qx_nulock_gate), 10)) return false;
    if (!(Number.parseInt(String(qx_nulock_gate_count), 10) > 0)) return false;
    const hours = String(qx_unlock_skin_time).split('-').map(Number);
    const [from, to] = hours.length < 2 ? [0, 23] : (hours as [number, number]);
    const hour = new Date().getHours();
    return from > to ? hour >= from || hour <= to : hour >= from && hour <= to;
  }

  /** Every second time the buttons beside a native ad stand elsewhere: false, true, false … */
  getnativebtnswitch(): boolean {
    this.nativebtnswitch = !this.nativebtnswitch;
    return this.nativebtnswitch;
  }
  /** Whether a look on trial costs a video this time: false, true, false …. Pledged. */
  get_videounlockon_st(): boolean {
    if (this.videonoadcount < FIRST_OFFERS) this.videonoadcount++;
    else this.videounlockon = !this.videounlockon;
    return this.videounlockon;
  }

  private isOn(name: string): boolean {
    return isOne(this._serConfig[name]);
  }
  private isVersionOn(name: string): boolean {
    return this.isSameVersion() && this.isOn(name);
  }
  private isWholeOn(name: string): boolean {
    return this.isSwitchOn() && this.isVersionOn(name);
  }
  private msOf(name: string): number {
    const ms = Number.parseInt(String(this._serConfig[name] || USUAL_MS), 10);
    return Number.isNaN(ms) ? USUAL_MS : ms;
  }
}
