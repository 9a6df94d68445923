import { SpotMoment, type VideoAdState } from '../constants.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { getSpotInterval } from '../spots/rule.ts';
import { state } from '../state.ts';

/** A class of the shell's native side, by its name. */
interface NativeClass {
  call(method: string, ...parameters: unknown[]): unknown;
  callWithBack(back: (answer: unknown) => void, method: string, ...parameters: unknown[]): void;
}

/** What a native engine shell puts on the page: the way to its classes, and word of the system. */
interface Shell {
  shellClasses?: { createClass(name: string): NativeClass };
  shellConfig?: { getOS(): string; exit?: () => void };
}

/** Requests that the shell knows by number. */
export const ShellAction = {
  ACTION_SHARE: 1100,
  ACTION_RATE: 1201,
  ACTION_EXIT: 1301,
  ACTION_EXIT_BACK: 1302,
  ACTION_SAVE_IMAGE: 1404,
  ACTION_SAVE_SCAN: 1405,
  ACTION_BANNER_SHOW: 2102,
  ACTION_BANNER_HIDE: 2103,
  ACTION_BANNER_SHOW_TOP: 2104,
  ACTION_AD_WATCH: 2200,
} as const;

/** Classes of the shells that answer the SDK. */
export const IOS_CLASS = 'MyManager';
export const ANDROID_CLASS = 'com/util/JsUtil';

function shell(): Shell {
  return page as Shell;
}

/** The one way to a native engine shell. Elsewhere every call only says so in the log. */
export class SdkNativeUtils {
  /** Takes the end of the reward video that the shell plays. */
  static androidPlayVDCallBack: ((result: VideoAdState) => void) | undefined;

  static get isNative(): boolean {
    return Boolean(shell().shellClasses && shell().shellConfig);
  }

  static get isIOS(): boolean {
    return shell().shellConfig?.getOS() === 'iOS';
  }

  static get isAndroid(): boolean {
    return shell().shellConfig?.getOS() === 'Android';
  }

  static callStaticMethod(className: string, method: string, ...parameters: unknown[]): unknown {
    const classes = shell().shellClasses;
    if (!classes) {
      SdkNativeUtils.JSLog('no class bridge', method);
      return undefined;
    }
    logInfo('callStaticMethod:', className, method, parameters);
    const answer = classes.createClass(className).call(method, ...parameters);
    logInfo('callMethod:', answer);
    return answer;
  }

  /** The same for methods that answer later; the answer is only logged. Pledged. */
  static callStaticMethodWithBack(className: string, method: string, ...parameters: unknown[]): void {
    const classes = shell().shellClasses;
    const back = (answer: unknown) => logInfo('callMethod:', answer);
    if (!classes) {
      SdkNativeUtils.JSLog('no class bridge', method);
      return;
    }
    logInfo('callStaticMethod:', className, method, parameters);
    classes.createClass(className).callWithBack(back, method, ...parameters);
  }

  static callAndroid(action: number): void {
    logInfo('======== native callAndroid action = ', action);
    SdkNativeUtils.sendAction('callAndroid', action);
  }

  /** Asks for a reward video; `ended` takes its result. */
  static callAndroid_2(action: number, ended: (result: VideoAdState) => void): void {
    logInfo('======== native callAndroid_2 action = ', action);
    SdkNativeUtils.androidPlayVDCallBack = ended;
    SdkNativeUtils.sendAction('callPay', action);
  }

  private static sendAction(method: string, action: number): void {
    if (!SdkNativeUtils.isNative) return;
    if (SdkNativeUtils.isIOS) SdkNativeUtils.callStaticMethod(IOS_CLASS, `${method}:`, action);
    else if (SdkNativeUtils.isAndroid) SdkNativeUtils.callStaticMethod(ANDROID_CLASS, method, String(action));
  }

  /** Hands an interstitial to the shell. Tells whether the shell was asked. */
  static showSpot(moment: SpotMoment): boolean | undefined {
    if (!SdkNativeUtils.isNative) return undefined;
    if (SdkNativeUtils.isAndroid) return SdkNativeUtils.showAndroidSpot(moment);
    if (SdkNativeUtils.isIOS) return SdkNativeUtils.showIOSSpot(moment);
    return undefined;
  }

  static showAndroidSpot(moment: SpotMoment): boolean {
    if (moment === SpotMoment.other) {
      logInfo('插屏 其他');
      SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'showOtherSpotsAd', 'Other');
    } else if (moment === SpotMoment.result) {
      logInfo('插屏 结算');
      SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'showResultAd', false, 0);
    } else if (moment === SpotMoment.begin || moment === SpotMoment.pause) {
      logInfo('插屏 暂停');
      SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'showPauseAd', false, 0);
    }
    return true;
  }

  static showIOSSpot(moment: SpotMoment): boolean {
    if (moment !== SpotMoment.result) return false;
    logInfo('插屏', moment);
    if (state.time - state.lastSpotTime < getSpotInterval() * 1000) {
      logInfo('插屏间隔中');
      return false;
    }
    SdkNativeUtils.callStaticMethod(IOS_CLASS, 'showInterstitial');
    state.lastSpotTime = state.time;
    return true;
  }

  static JSLog(...values: unknown[]): void {
    console.log('native shell', JSON.stringify(values));
  }

  /** Logs to which way of writing a class's name the shell answers. Pledged. */
  static Test(): void {
    for (const name of ['com.util.JsUtil', ANDROID_CLASS])
      SdkNativeUtils.JSLog(name, typeof shell().shellClasses?.createClass(name));
  }

  /** Ends the app, where the shell can do that. */
  static exit(): void {
    shell().shellConfig?.exit?.();
  }
}
