import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { AdvertFrame } from '../ads/frame/AdvertFrame.ts';
import type { SdkRecommend } from '../ads/moreGames/SdkRecommend.ts';
import type { NativeAdData } from '../ads/native/store.ts';
import type { AdQueueEntry } from '../ads/queue/entries.ts';
import { type HostName, PlatformFlags, SdkVersion } from './constants.ts';
import type { PlatformBase, SystemInfo } from './host/PlatformBase.ts';
import { OnlineSettings } from './online/OnlineSettings.ts';
import type { OnlineRecord } from './online/record.ts';
import { page } from './page.ts';
import { SdkCache } from './store/SdkCache.ts';

/** One flag is true, that of the host: `isWebsub` inside this app. */
type HostFlags = { [Host in HostName as `is${Capitalize<Host>}`]?: boolean };

/** The tester's log panel. */
export interface LogPanel {
  owner: Node2D | undefined;
  addTitle(line: string, color?: string): void;
}

/**
 * All that the SDK knows while the page lives. The facade `SdkManager` is this object with the SDK's
 * operations on it; modules behind the facade read and write it directly.
 */
export class SdkState extends OnlineSettings {
  // Start-up
  _inited = false;
  /** When `init` was called; the waits for the first banner and interstitial count from it. */
  _launchTime = 0;
  /** Milliseconds from the page's code to `init`, from there to the online record, and both. */
  costTime = { sdkInit: 0, sdkCost: 0, total: 0 };
  /** The first start on this device. */
  newPlayer = false;
  /** No ads at all. */
  isPure = false;
  /** 1 shows test aids. */
  isTestMode = 0;
  sdkVersion = 1;
  SDKVersionString: string = SdkVersion;
  /** The analytics kit runs. */
  geOpen = false;
  /** Who wants to know whether the player agrees to be known; nothing once he has been asked, or needn't be. */
  waitForConsent: (() => void)[] | undefined = [];

  // Host
  /** The adapter to the host that shows this page. */
  declare sdk: PlatformBase;
  /** Ends when a foreign host's adapter and settings are there, or can't be had. Elsewhere they are at once. */
  connecting: Promise<void> = Promise.resolve();
  platformIds = PlatformFlags;
  _curPtId = 0;
  /** The game's id on its host. */
  _qGameId = '';
  /** The player's id that the host gave in this visit; it outlasts even an emptied storage. */
  openId = '';
  _sysInfo: SystemInfo = { screenWidth: 0 };
  /** Entries for sharing, where a host has them. */
  shareData: unknown[] = [];

  // Screen
  /** Host screen units per stage unit. */
  _screenScale = 1;
  /** Size of the stage against a design of 720 × 1280. */
  _gameScale = 1;
  /** Parent of all that the SDK shows, above every game. */
  declare _sdkRoot: Node2D;
  /** Covers the stage and stops its touches while a reward video is on its way. */
  _block: Node2D | undefined;
  sceneName = 'main';

  // Online
  /** The record last applied. */
  onlineData: OnlineRecord | undefined;
  /** The videos that users from campaigns see first have come in this visit. */
  hadLaunchVideos = false;
  /** Fetches the record from the server; inside the app, the phone is asked instead. */
  initOnlineData = async (): Promise<void> => (await import('./online/server.ts')).fetchRecordFromServer();
  /** Other games of the house. */
  declare Recom: typeof SdkRecommend;

  // Log
  _logDebug = false;
  /** The testers' way to their menu, and their log panel. Each puts itself here when it has come. */
  _sdkDebugDev: object | undefined;
  _sdkDebug: LogPanel | undefined;
  /** Hears every line that goes to the tester's log panel. */
  sendMsg: (line: string) => void = () => {};

  // Pledged: what games of older SDKs say about their reports
  trackConfig: object = {};
  trackCustomEvent: unknown;
  trackScene = '';

  // Tester switches
  isFakeAd = false;
  isNoVideo = false;
  isVideoFail = false;

  /** SDK buttons react to a tap (0) or already to the touch. */
  nativeTriggerMode = 0;

  // Ads on the screen
  firstBanner = true;
  /** Shows the first banner after its wait; while it is set, further requests are dropped. */
  bannerDelayCallback: (() => void) | undefined;
  firstSpot = true;
  isCustomFast = false;
  _videoAdTimeOut: ReturnType<typeof setTimeout> | undefined;
  callAdGridChestCount = 0;
  sliderBarHasReward = true;
  isSliderBarPageShow = false;
  /** Kinds and sources of ads, as the log names them. */
  adShowType: Record<number, string> = {
    1: '横幅',
    2: '插屏',
    3: '九宫格',
    4: '侧边栏',
    5: '图标',
    6: '按钮',
    7: '盒子',
  };
  adSourceType: Record<number, string> = {
    1: '系统横幅',
    2: '系统插屏',
    3: '互推自定义',
    4: '互推盒子',
    5: '原生',
    6: '原生模板',
  };

  // Slots for ads of the host. An adapter may fill them; while they are empty, nothing is shown or hidden.
  _adBanner: AdvertFrame | undefined;
  _adSpot: AdvertFrame | undefined;
  _adBPortal: AdvertFrame | undefined;
  _adBDrawer: AdvertFrame | undefined;
  _adAppBox: AdvertFrame | undefined;
  _adBlock: AdvertFrame | undefined;
  _adVideo: AdvertFrame | undefined;
  _adNative: AdvertFrame | undefined;
  _adCustoms: AdvertFrame[] = [];
  _tRecomBanner: Node2D | undefined;
  _tRecomSpot: Node2D | undefined;
  _tRecomBox: Node2D | undefined;
  _tRecomSide: Node2D | undefined;
  _tRecomIcons: Node2D[] = [];
  _tNativeBanner: Node2D | undefined;
  _tNativeSpot: Node2D | undefined;
  _tNativeBox: Node2D | undefined;
  _tNativeCustomBox: Node2D | undefined;
  _tNativeIcon: Node2D | undefined;
  nativeBannerBtn: Node2D | undefined;
  /** Fresh and used records of native ads. */
  _nativeArr0: NativeAdData[] = [];
  _nativeArr1: NativeAdData[] = [];
  _hasNativeData = false;
  AdBtnImgCustom: string[] = [];
  /** Ads on the screen, the top one last. Under this name, each keeps its entry with it. */
  _adQueue: AdQueueEntry[] = [];
  _adQueueKey = '$_queue_$';
  _mgBoxType = 0;
  /** Scenes that one host has heard of; it wants to hear of each once. */
  wxReportSceneFlag: number[] = [];

  // Screen recording (pinyin: lu ping)
  /** 0 idle, 1 recording, 2 paused. */
  _luPingSt = 0;
  /** The recording key on the screen; it puts itself here. */
  _luPingBtn: { init(isWhite?: boolean): void; refresh(): void } | undefined;
  _onLuPingStop: () => void = () => {};

  /** Unforced prompts for a desktop icon may come now. */
  _canAutoShortcut = false;

  /** The wall clock in milliseconds, and in whole seconds. */
  get time(): number {
    return Date.now();
  }
  get second(): number {
    return Math.floor(Date.now() / 1000);
  }

  get sdkRoot(): Node2D {
    return this._sdkRoot;
  }
  /** Pledged. */
  get gameScale(): number {
    return this._gameScale;
  }
  get screenScale(): number {
    return this._screenScale;
  }

  /** The game runs in a native engine shell. */
  get IsNative(): boolean {
    return (this._curPtId & (PlatformFlags.ios | PlatformFlags.android)) !== 0;
  }

  /** The bridge to the phone is on the page. */
  get h5BridgeLoaded(): boolean {
    return typeof page.phoneBridge?.call === 'function';
  }

  get luPingSt(): number {
    return this._luPingSt;
  }
  set luPingSt(recording: number) {
    this._luPingSt = recording;
    this._luPingBtn?.refresh();
  }

  // Sound switches that the SDK keeps itself, apart from the hall's.
  get musicState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_MUSIC_STATE, true);
  }
  set musicState(on: boolean) {
    SdkCache.setItem(SdkCache.SDK_MUSIC_STATE, on);
  }
  get soundState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_SOUND_STATE, true);
  }
  set soundState(on: boolean) {
    SdkCache.setItem(SdkCache.SDK_SOUND_STATE, on);
  }
  get vibrateState(): boolean {
    return SdkCache.getItem(SdkCache.SDK_VIBRATE_STATE, true);
  }
  set vibrateState(on: boolean) {
    SdkCache.setItem(SdkCache.SDK_VIBRATE_STATE, on);
  }
}

export const state: SdkState & HostFlags = new SdkState();
