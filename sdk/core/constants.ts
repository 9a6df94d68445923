/** The SDK's version, shown in the log and on the tester panel. */
export const SdkVersion = 'v0.0.3.2';

/** When the SDK's code was loaded; start-up timings count from here. */
export const launchTime = Date.now();

export const oneDayMs = 86_400_000;

/** One bit per host. `isPlatform` takes sums of them: `PlatformFlags.ios + PlatformFlags.android`. */
export enum PlatformFlags {
  /** A plain web page. */
  web = 1,
  wx = 2,
  qq = 4,
  tt = 8,
  oppo = 16,
  vivo = 32,
  /** The native engine shell on iOS. */
  ios = 64,
  /** The native engine shell on Android. */
  android = 128,
  huawei = 256,
  kuaishou = 512,
  xiaomi = 1024,
  alipay = 2048,
  /** A game inside this app's hall. */
  websub = 4096,
}
export type HostName = keyof typeof PlatformFlags;

/** No reward video is longer. After this, the phone has forgotten to tell its end. */
export const LONGEST_VIDEO_MS = 120_000;

/** How a reward video ended. Only `complete` earns the reward. */
export enum VideoAdState {
  /** Watched to the end. */
  complete,
  /** Closed before its end. */
  uncomplete,
  /** The host could not show one. */
  error,
  /** None was loaded. */
  unloaded,
  /** The host has no ad unit for videos. */
  noParameters,
}

/** The moment at which a game asks for an interstitial. */
export enum SpotMoment {
  other,
  begin,
  pause,
  /** After a level. */
  result,
}

/** Where the screen recording stands (pinyin: lu ping). */
export enum LuPingState {
  idle,
  recording,
  paused,
}

/** Users are sorted by how they came and whether they stayed; it decides how many ads they see. */
export enum SdkUserType {
  normal,
  /** Has stayed for half a day, or has watched enough videos. */
  remain,
  /** Came through an advertising campaign. */
  promote,
  promoteRemain,
}

/** The SDK's events on its bus. */
export const SdkEventType = {
  /** The host has brought the game back to the front. */
  onGameShow: 'TAVOSDK_ONGAMESHOW',
} as const;

/** The keys of a launch query with the letters that may stand for them. */
export const queryMap = {
  isAduser: 'a',
  _FORCE_UPDATE_: 'b',
  time: 'c',
  spots: 'd',
  autoSpots: 'e',
  autoSpotNum: 'f',
  autoShowTime: 'g',
  nightSpots: 'h',
  nightAutoSpots: 'i',
  nightAutoSpotNum: 'j',
  nightAutoShowTime: 'k',
  launchVideo: 'l',
  bannerDelay: 'm',
} as const;

/** Which of the two documents a button or view is about. */
export enum DocumentKind {
  privacy,
  agreement,
}
