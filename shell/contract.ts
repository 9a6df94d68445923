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

/** The answer to `getWebUrl`: which game to open. */
export interface WebUrlInfo {
  /** A game's folder below the hall's page; empty when `url` names the target. */
  bundle: string;
  /** A web address, or a folder whose start page opens. */
  url: string;
}

/** Functions that the bridge puts on the page for games. */
export interface BridgeFunctions {
  /** A switch of the phone, at once, as decimal text; "1" is on. */
  getValue2(key: string): string;
  /** JSON text with `umid`, `device`, `uuid` and `platform`. */
  getHeader(): string | Promise<string>;
  /** Hands JSON text with the online record in `data` to the callback before its own result settles. */
  getLoginData(callback?: (text: string) => void): unknown;
  /** Hands JSON text with the hall's `music`, `sound` and `vibrate` to the callback. */
  getStatusInfo(callback: (text: string) => void): void;
  updateStatusInfo(text: string): void;
  /** Plays a reward video; the phone answers through `cpp_Calljs`, or has refused at once. */
  showReward(refused?: () => void): void;
  showBanner(): void;
  hideBanner(): void;
  showPauseSpot(): void;
  showResultSpot(): void;
  vibrate(ms: number): void;
  /** Leaves the game for the hall. */
  h5back(): void;
}

/** What the phone tells a game through `cpp_Calljs`: the reward video has begun, or ended, and whether it was watched. */
export const VIDEO_BEGINS = 2300;
export const VIDEO_ENDED = 2200;

/** Functions that a game puts on the page for the phone. */
export interface NativeCalls {
  cpp_Calljs(type: number | string, yes?: unknown): void;
  /** Pauses the game while the phone shows something over it. */
  morvik_cpp_Calljs_setMusic(play: boolean): void;
}
