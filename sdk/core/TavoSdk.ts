import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { Game } from '../../sdkConfig/games.ts';
import type { DuobeiOptions } from '../ads/wheel/endWheel.ts';
import type { Placing } from '../ads/wheel/showEndDuobei.ts';
import type { DocumentKind, SpotMoment, VideoAdState } from './constants.ts';

export interface StartOptions {
  /** The game runs inside this app's hall, unless its page shows another host. */
  isWebSub?: boolean;
  /** No ads at all: a reward video counts as watched. */
  isPure?: boolean;
  /**
   * Which game runs: the SDK wears its colours, keeps to its ways and takes its settings. If nothing is said,
   * the folder of the page tells.
   */
  game?: Game;
}

/** The hall's sound settings, shared by all games. */
export interface AudioInfo {
  music: boolean;
  sound: boolean;
  vibrate: boolean;
}

/** What the side-bar page needs to know of the game. */
export interface SliderBarConfig {
  gameName: string;
  gameIcon: string;
  rewardIcon: string;
  rewardNum: number;
  /** How many times the reward a video gives; 2 if missing. */
  videoMultiple?: number;
  /** Pays the reward as many times as it is told. */
  callback: (times: number) => void;
}

export interface Point {
  x: number;
  y: number;
}

/**
 * What games ask of the SDK. Nothing here throws, and nothing has to be waited for: where the phone
 * or a server doesn't answer, the game simply goes on.
 */
export interface TavoSdk {
  /** Starts the SDK beside the game's own loading. The facade is usable as soon as this returns. */
  init(options?: StartOptions): Promise<void>;

  showBanner(): void;
  hideBanner(): void;
  /** Asks for an interstitial; whether one comes is up to the host. */
  showSpot(moment?: SpotMoment): void;
  /** Plays a reward video and tells how it ended. */
  showVideo(callback?: (state: VideoAdState) => void): void;
  /** Plays a reward video with a toast about its end; `reward` runs only if it was watched to the end. */
  showVideoAd(reward?: () => unknown): void;
  /** The same without toasts. */
  showVideoAdComplete(reward?: () => void): void;

  /**
   * Adds the widget that multiplies a win's reward for a video: a wheel (type 0) or a bar. It pays through
   * the functions in its options.
   */
  showEndDuobei(
    parent: Node2D,
    options: DuobeiOptions & Placing,
    type?: number,
    preUrl?: string,
  ): Promise<Node2D | undefined>;

  /** Reports the start of a level. `mode` has at most 13 characters. */
  onGameStart(mode: string, level: number, name?: string): void;
  /** Reports that the level of the last `onGameStart` was won. */
  onGameSuccess(): void;
  /** Reports that the level of the last `onGameStart` was lost. */
  onGameFail(): void;

  vibrateShort(): void;
  vibrateLong(): void;
  /** Shows a line of text over everything for some two seconds. */
  showToast(text: string): void;
  showToastDefault(text: string): void;

  /** Leaves the game for the hall. */
  h5back(): void;
  /** Adds the key that leads back to the hall; it shows itself only inside the app. */
  showH5ReturnBtn(parent: Node2D | undefined): void;
  /** The switches that the hall tells; one that it leaves out stays as the game has it. */
  getStatusInfo(): Promise<Partial<AudioInfo> | undefined>;
  /** Passes the sound settings to the hall, as the JSON text of `AudioInfo`. */
  updateStatusInfo(text: string): void;

  /** Whether the current host is among the given `PlatformFlags`. */
  isPlatform(flags: number): boolean;
  /** 1 while test aids are to be shown. */
  readonly isTestMode: number;
  /** True inside this app's hall. */
  readonly isWebsub?: boolean;
  /** Whether buttons for the agreement and the privacy policy may be shown. */
  readonly protocol_display: boolean | number;

  /** Adds the age badge that the market asks for; it stays away inside the app. */
  showAge(place: { node: Node2D; size?: { width: number; height: number } }): void;
  /** Adds the registration footer to a loading screen; it stays away inside the app. */
  showFastISBN(parent: Node2D): Promise<void>;
  /** Adds a button that opens a document; it stays away inside the app. */
  showUserAgreementSp(place: { node?: Node2D; vec?: Point }, kind?: DocumentKind): void;
  /** Opens the privacy policy or the user agreement over the game. */
  AddPricyView(kind: DocumentKind): Promise<void>;

  setSliderBarConfig(config: SliderBarConfig): void;
  /** Adds the side-bar reward key where the host has a side bar; hides `parent` elsewhere. */
  showSliderBarBtn(parent: Node2D, hasReward: boolean): Promise<void>;
  /** Adds the add-to-desktop key where the host can do that. */
  fastAddShortcutBtn(parent: Node2D): Promise<void>;

  /** Loads a file by its path; `undefined` if it is missing. */
  loadRes<Type>(path: string): Promise<Type | undefined>;
}

declare global {
  /** The SDK's facade, there from the moment when `SdkManager.init` was called. */
  var tavoSdk: TavoSdk | undefined;
}
