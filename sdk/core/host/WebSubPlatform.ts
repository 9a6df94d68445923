import { SdkAD } from '../../ads/SdkAD.ts';
import { VideoAdState } from '../constants.ts';
import { askDevice, callBridge } from '../hall/device.ts';
import { answerPhone } from '../hall/nativeCalls.ts';
import { fetchRecordFromPhone } from '../hall/onlineRecord.ts';
import { loadBridge, loadRemoteScript, loadRemoteScriptWithAsync } from '../hall/scripts.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { miss } from '../start/missing.ts';
import { state } from '../state.ts';
import { PlatformBase } from './PlatformBase.ts';
import { SdkNativeUtils, ShellAction } from './SdkNativeUtils.ts';

/** Switches of the phone. */
const KEY_OPEN_VIDEO = 'isOpenVideo';
const KEY_IS_SHENHE = 'isAudit';

/** A phone that hasn't begun a video by then has lost it, and is asked for another one. */
const VIDEO_IS_LOST_MS = 30_000;

/** The way to the phone for games inside this app's hall. */
export class WebSubPlatform extends PlatformBase {
  /** The phone says that the app is under review. Only one whose bridge is there before the SDK is asked. */
  _isShenhe = true;
  /** How often the phone may still be asked again for the online record. */
  ReTrytimes = 3;
  /** What the phone was last asked for and hasn't answered: since when, and whether the video is still to begin. */
  private video: { since: number; isComing: boolean } | undefined;
  readonly loadRemoteScriptWithAsync = loadRemoteScriptWithAsync;
  readonly loadRemoteScript = loadRemoteScript;

  constructor() {
    super();
    this.ptName = 'websub';
  }

  override init(): void {
    logInfo('h5-初始化');
    this.setGlobalFunction();
    this._isShenhe = this.isOpen(KEY_IS_SHENHE);
    this.setSdkMethod();
  }

  /** Puts on the page what the phone calls. */
  setGlobalFunction(): void {
    answerPhone({
      begins: () => {
        if (!this.video?.isComing) return;
        this.video.isComing = false;
        // A slow one has given the screen back. Nobody shall ask for the next one before this one's end is told.
        SdkAD.block();
      },
      ended: (watched) => this.videoResolver(watched ? VideoAdState.complete : VideoAdState.uncomplete),
    });
  }

  /** Lets the phone say what elsewhere the SDK's server says. */
  setSdkMethod(): void {
    logInfo('h5-设置sdk方法');
    state.isShenhe = () => this._isShenhe;
    state.initOnlineData = () => fetchRecordFromPhone(this);
  }

  /** Brings the bridge to the phone. */
  override async login(): Promise<void> {
    await loadBridge();
    if (!state.h5BridgeLoaded) miss('the bridge to the phone');
  }

  /** A switch of the phone. Without the bridge, all are off. */
  isOpen(key: string): boolean {
    return this.isOpenInt(key) === 1;
  }

  isOpenInt(key: string): number {
    const value = Number.parseInt(callBridge('getValue2', [key]) ?? '0', 10);
    logInfo(`h5-获取开关:${key}:${value}`);
    return value;
  }

  getStringValue(key: string): string {
    return callBridge('getValue2', [key]) ?? '';
  }

  /** Pledged. */
  getHaveVideo(): boolean {
    const open = this.isOpen(KEY_OPEN_VIDEO);
    logInfo(open ? 'h5-可以看视频' : 'h5-不能看视频');
    return open;
  }

  override vibrateShort(): void {
    this.vibrateCustom(30);
  }

  override vibrateLong(): void {
    this.vibrateCustom(100);
  }

  vibrateCustom(ms: number): void {
    if (!page.vibrate) return;
    logInfo(`h5-震动:${ms}`);
    page.vibrate = (ms) => askDevice('vibrate', [ms], () => this.shakeHere(ms));
    page.vibrate(ms);
  }

  /** The phone can't; perhaps the page can. */
  private shakeHere(ms: number): void {
    if (!('vibrate' in page.navigator)) return;
    logInfo('web震动');
    this.shake(ms);
  }

  /** The phone plays the video and tells its end through `cpp_Calljs`. */
  override showRewardedVideoAd(): void {
    logInfo('showReward: ', page.showReward);
    // The one that is still on its way pays whoever has asked last: nobody shall watch two for one reward.
    if (this.video?.isComing && Date.now() - this.video.since < VIDEO_IS_LOST_MS) return;
    const request = { since: Date.now(), isComing: true };
    this.video = request;
    // When no answer will come, the player learns it now, not after a long wait. Told late, it says nothing of the next
    // video.
    const refused = () => request === this.video && this.videoResolver(VideoAdState.error);
    callBridge('showReward', [refused], refused);
  }

  override videoResolver(result: VideoAdState): void {
    this.video = undefined;
    super.videoResolver(result);
  }

  /** Asks for a rating of the app, which only a native engine shell can do. */
  showRate(): void {
    SdkNativeUtils.callAndroid(ShellAction.ACTION_RATE);
  }

  // Payments and jumps are not open to games in the hall.

  callPay(_action: number, callback: (result: number) => void): void {
    callback(0);
  }

  /** Pledged. */
  newJumpApp(jump: { success?: () => void; umid?: unknown }): void {
    jump.success?.();
    jump.umid = page.oppoGetOnlineDataId ?? '';
  }
}
