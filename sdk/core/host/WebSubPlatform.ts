import { SdkAD, VIDEO_BEGINS_MS } from '../../ads/SdkAD.ts';
import { hushVideoNote } from '../../ads/videoNote.ts';
import { SHORTEST_VIDEO_MS, VideoAdState } from '../constants.ts';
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

/** The way to the phone for games inside this app's hall. */
export class WebSubPlatform extends PlatformBase {
  /** The phone says that the app is under review. */
  _isShenhe = true;
  /** How often the phone may still be asked again for the online record. */
  ReTrytimes = 3;
  readonly loadRemoteScriptWithAsync = loadRemoteScriptWithAsync;
  readonly loadRemoteScript = loadRemoteScript;
  /** This phone says when a video begins; not all do, and not always. */
  private tellsBegin = false;
  /** This phone says when it covers the game. */
  private tellsCover = false;
  private videoHasBegun = false;
  /** Whether the phone has covered the game since the video was asked for, and perhaps shows it again. */
  private game: 'untouched' | 'covered' | 'back' = 'untouched';
  /** Videos that the phone was asked for and has not ended or refused. It never says which one it speaks of. */
  private unanswered = 0;
  /** How many videos were asked for so far, and when the newest was. */
  private requests = 0;
  private askedAt = 0;
  /** When the phone last told an end. */
  private endedAt = 0;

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
      begins: () => this.videoBegins(),
      ended: (watched) => this.videoEnded(watched),
      gameStands: () => {
        this.tellsCover = true;
        this.game = 'covered';
        hushVideoNote();
      },
      gameGoesOn: () => this.gameGoesOn(),
    });
  }

  /** Lets the phone say what elsewhere the SDK's server says. */
  setSdkMethod(): void {
    logInfo('h5-设置sdk方法');
    state.isShenhe = () => this._isShenhe;
    state.initOnlineData = () => fetchRecordFromPhone(this);
  }

  /** Brings the bridge to the phone, and asks it what could not be asked before. */
  override async login(): Promise<void> {
    await loadBridge();
    if (!state.h5BridgeLoaded) miss('the bridge to the phone');
    this._isShenhe = this.isOpen(KEY_IS_SHENHE);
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
    askDevice('vibrate', [ms], () => {
      logInfo('web震动');
      this.shake(ms);
    });
  }

  /** The phone plays the video and tells its end through `cpp_Calljs`. */
  override showRewardedVideoAd(): void {
    logInfo('showReward: ', typeof page.showReward);
    this.videoHasBegun = false;
    this.game = 'untouched';
    this.unanswered++;
    this.askedAt = Date.now();
    const request = ++this.requests;
    // When no answer will come, the player learns it now, not after a long wait.
    const refused = () => {
      this.unanswered = Math.max(this.unanswered - 1, 0);
      if (this.requests === request) this.videoResolver(VideoAdState.error);
    };
    callBridge('showReward', [refused], refused);
  }

  /** This phone may keep silent when it finds none; but then it doesn't cover the game. */
  override get videoMayPlay(): boolean {
    return this.coversGame;
  }

  override get coversGame(): boolean {
    return this.game === 'covered';
  }

  private videoBegins(): void {
    this.tellsBegin = true;
    this.videoHasBegun = true;
    // Told late, it may speak of a video that has crashed already.
    if (this.game === 'back') SdkAD.giveBackSoon();
    else SdkAD.waitForVideo();
  }

  private gameGoesOn(): void {
    if (this.game === 'covered') this.game = 'back';
    const waited = Date.now() - this.askedAt;
    // What has covered the game for so long was the video, whether or not its begin was told.
    if (this.videoHasBegun || (this.awaitsVideo && waited >= VIDEO_BEGINS_MS)) SdkAD.giveBackSoon();
  }

  private videoEnded(watched: boolean): void {
    const { requests, videoHasBegun } = this;
    const now = Date.now();
    const waited = now - this.askedAt;
    const lacksSign = (this.tellsBegin && !videoHasBegun) || (this.tellsCover && this.game === 'untouched');
    // Some phones tell an end twice, and the player may have asked for the next video in between.
    const isToldAgain = lacksSign && now - this.endedAt < SHORTEST_VIDEO_MS;
    if (isToldAgain) return;
    this.endedAt = now;
    this.unanswered = Math.max(this.unanswered - 1, 0);
    if (watched) {
      // An end that comes too soon belongs to the video before, which was told late.
      if (lacksSign && waited < SHORTEST_VIDEO_MS) return;
      this.unanswered = 0;
      this.videoResolver(VideoAdState.complete);
    } else if (this.unanswered > 0 && !videoHasBegun) {
      // Who has asked twice may hear the end of the first request now, and still see the second video.
      const giveUp = () => {
        if (this.requests === requests && !this.videoHasBegun) this.videoResolver(VideoAdState.uncomplete);
      };
      setTimeout(giveUp, VIDEO_BEGINS_MS);
    } else this.videoResolver(VideoAdState.uncomplete);
  }

  /** Asks for a rating of the app, which only a native engine shell can do. */
  showRate(): void {
    SdkNativeUtils.callAndroid(ShellAction.ACTION_RATE);
  }

  // Payments and jumps are not open to games in the hall.

  callPay(_action: number, callback: (result: number) => void): void {
    callback(0);
  }

  newJumpApp(jump: { success?: () => void; umid?: unknown }): void {
    jump.success?.();
    jump.umid = page.oppoGetOnlineDataId ?? '';
  }
}
