/**
 * What a phone and the pages of the app agree on. The phone brings the runtime; `shell/bridge.ts` turns
 * each of its services into a page function; games answer through the functions at the end.
 */

type Answered = (answer: unknown) => void;

/** The phone, as the page global `phoneBridge`. The plugin `Device` does everything that pages ask for. */
export interface PhoneBridge {
  platformId: string;
  version: string;
  call(service: string, action: string, args: unknown[], success: Answered, error: Answered): void;
}

/** The event on `document` that says that the phone can be asked. */
export const BRIDGE_READY = 'bridgeready';

/** The answer to `getWebUrl`, an object: which game to open, as `{ bundle: 'games/runner', url: '' }`. */
export interface WebUrlInfo {
  /** A game's folder below the hall's page; empty when `url` names the target. */
  bundle: string;
  /** A web address, or a folder whose start page opens. */
  url: string;
}

/** Functions that the bridge puts on the page for games. JSON text may also come from the phone as an object. */
export interface BridgeFunctions {
  /**
   * A switch of the phone, at once, as decimal text; "1" is on. `isAudit`: the app is under review. `isOpenVideo`: there
   * are reward videos. To other keys the answer is "0".
   */
  getValue2(key: string): string;
  /** JSON text within 3 s: `{"umid":"the game's id","device":"any","uuid":"the player's id","platform":4}`. */
  getHeader(): string | Promise<string>;
  /**
   * Hands JSON text with the online record in `data` to the callback before its own result settles. Without settings
   * from afar that is `{"data":{"gameConfig":{}}}`.
   */
  getLoginData(callback?: (text: string) => void): unknown;
  /** Hands the hall's switches to the callback, as JSON text: `{"music":true,"sound":true,"vibrate":false}`. */
  getStatusInfo(callback: (text: string) => void): void;
  /** The same text, for the hall to keep. */
  updateStatusInfo(text: string): void;
  /** Plays a reward video; the phone answers through `cpp_Calljs`. One that has none calls `error`, and `refused` runs. */
  showReward(refused?: () => void): void;
  showBanner(): void;
  hideBanner(): void;
  showPauseSpot(): void;
  showResultSpot(): void;
  vibrate(ms: number): void;
  /** Leaves the game for the hall, as `goBack`. A hurried finger asks twice. */
  h5back(): void;
}

/**
 * What the phone tells a game through `cpp_Calljs`: the reward video has begun, or ended, and whether it was watched. The
 * end is told once, when the game is seen again.
 */
export const VIDEO_BEGINS = 2300;
export const VIDEO_ENDED = 2200;

/** Functions that a game puts on the page for the phone. */
export interface NativeCalls {
  cpp_Calljs(type: number | string, yes?: unknown): void;
  /** Pauses the game while the phone shows something over it. The first `true` ends that, however often it was paused. */
  morvik_cpp_Calljs_setMusic(play: boolean): void;
}
