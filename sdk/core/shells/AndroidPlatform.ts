/*
 * Carries the SDK's requests to the native shell, as numbered actions or static method calls, and
 * takes the shell's answers through functions on the page. `init` has to run before a video is
 * shown, since it puts `cpp_Calljs` there, by which the shell tells that a video began or how it
 * ended. The result of a video goes to `videoResolver`. Levels and custom events leave as JSON
 * text, with no answer awaited.
 */
import { stage } from '../../../engine/stage/stage.ts';
import { VIDEO_BEGINS } from '../../../shell/contract.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { VideoAdState } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { ANDROID_CLASS, IOS_CLASS, SdkNativeUtils, ShellAction } from '../host/SdkNativeUtils.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { bundle } from '../report/bundle.ts';
import { LEVEL_EVENT_CODES, type LevelAction } from '../report/levelRecord.ts';
import { getNativeSys } from '../services/host.ts';
import { state } from '../state.ts';

/** In these sales channels every video counts as watched. */
const CHANNELS_WITHOUT_ADS = ['assess', 'android_test'];
const BACK_KEYS = [6, 27];

/** The way to the native engine shell on Android. */
export class AndroidPlatform extends PlatformBase {
  constructor() {
    super();
    this.ptName = 'android';
    this.ptType = 2;
  }

  override init(): void {
    // The shell looks some of its own numbers up on the page.
    const { ACTION_RATE: _, ACTION_SAVE_IMAGE: __, ACTION_SAVE_SCAN: ___, ...published } = ShellAction;
    // Each remaining number lands on the page under its member's name, so renaming a member of
    // `ShellAction` also renames what the shell finds there.
    Object.assign(page, published, { morvik_SmallGamePath2: '' });
    page.cpp_Calljs = (type, yes) => {
      SdkNativeUtils.JSLog(`=====morvik_oc_Calljs===================${type}  ${yes}`);
      // A beginning is no result: it returns before the waiting callback is touched, which is
      // still needed for the end.
      if (Number(type) === VIDEO_BEGINS) {
        SdkAD.unblock();
        return;
      }
      const ended = SdkNativeUtils.androidPlayVDCallBack;
      // Cleared before the call, so that a repeated answer finds nothing to call, and a callback
      // that sets a new one for the next video doesn't have it wiped here.
      SdkNativeUtils.androidPlayVDCallBack = undefined;
      ended?.(yes ? VideoAdState.complete : VideoAdState.uncomplete);
    };
    page.cpp_CallByLost = () => {};
    SdkNativeUtils.JSLog('init native SDK');
    this.addListenerBackKey();
  }

  addListenerBackKey(): void {
    stage.events.on('keydown', this, ({ keyCode }: KeyboardEvent) => {
      logInfo('按键', keyCode);
      if (!BACK_KEYS.includes(keyCode)) return;
      logInfo('back');
      SdkNativeUtils.callAndroid(ShellAction.ACTION_EXIT_BACK);
    });
  }

  override showRewardedVideoAd(): void {
    SdkNativeUtils.JSLog('show RewardedVideoAd');
    // These channels get their result on the spot, without a call to the shell.
    if (CHANNELS_WITHOUT_ADS.includes(getNativeSys())) this.videoResolver(VideoAdState.complete);
    else SdkNativeUtils.callAndroid_2(ShellAction.ACTION_AD_WATCH, (result) => this.videoResolver(result));
  }

  override showBanner(): void {
    SdkNativeUtils.JSLog('show banner');
    SdkNativeUtils.callAndroid(ShellAction.ACTION_BANNER_SHOW);
  }

  override hideBanner(): void {
    SdkNativeUtils.JSLog('hide banner');
    SdkNativeUtils.callAndroid(ShellAction.ACTION_BANNER_HIDE);
  }

  override quitGame(): void {
    SdkNativeUtils.exit();
  }

  override vibrateShort(): void {
    this.vibrateCustom(30);
  }

  override vibrateLong(): void {
    this.vibrateCustom(100);
  }

  vibrateCustom(ms: number): void {
    if (SdkNativeUtils.isAndroid) SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'Vibrate', String(ms));
  }

  /** The shell keeps the level records itself. */
  override jniLevel(level: number, mode: string, action: LevelAction): void {
    logInfo('========native jniLevel = ', ' mode = ', mode, ' level = ', level, ' action = ', action);
    // The action picks its code by position: a finish is 1 and gets '901'. Unlike the record of
    // `reportLevel`, this one holds no time and no versions.
    const record = { level, type: action, model: mode, eventCode: LEVEL_EVENT_CODES[action], ...bundle() };
    this._jniCallLevel(JSON.stringify(record));
  }

  _jniCallLevel(record: string): void {
    SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'callLevel', record);
    logInfo('jniLevelCall:', record);
  }

  /**
   * An id of 0 or an empty name counts as not given, and the value from `bundle` takes its place.
   * The event's name isn't passed on.
   */
  override setCustomEvent(
    eventCode: string | number,
    _eventName?: string,
    options: { bundleId?: number; bundleName?: string } = {},
  ): void {
    if (state.reportFlag !== 1) return;
    const known = bundle();
    const event = {
      bundleId: options.bundleId || known.bundleId,
      bundleName: options.bundleName || known.bundleName,
      eventCode,
      action: eventCode,
      type: '',
    };
    SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'gameCustomEvent', JSON.stringify(event));
  }

  gameAction(gameName: string): void {
    // The colon belongs to the name: an Objective-C selector has one for each argument. The
    // Android method is named without it.
    if (SdkNativeUtils.isIOS) SdkNativeUtils.callStaticMethod(IOS_CLASS, 'gameAction:', gameName);
    else if (SdkNativeUtils.isAndroid) SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'gameAction', gameName);
  }

  /** Pledged. */
  gotoSmallGame(_gameName: string): void {}
}
