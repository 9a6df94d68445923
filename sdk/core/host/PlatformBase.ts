import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import type { HostAds } from '../../../sdkConfig/HostAds.ts';
import { VideoAdState } from '../constants.ts';
import { logInfo } from '../log.ts';
import { getText, type PostAnswer, postText, type RequestOptions, request } from '../net/requests.ts';
import type { OnlineRecord } from '../online/record.ts';
import { page } from '../page.ts';
import { type LevelAction, reportLevel } from '../report/levelRecord.ts';
import { reportProtocolEvent } from '../report/protocolEvent.ts';
import { state } from '../state.ts';
import { forgetAll } from '../store/SdkCache.ts';
import type { StartOptions } from '../TavoSdk.ts';
import { showToastDefault } from '../toast.ts';
import { copyText } from './clipboard.ts';

/** What a host tells of itself. */
export interface SystemInfo {
  brand?: string;
  model?: string;
  pixelRatio?: number;
  screenWidth: number;
  screenHeight?: number;
  system?: string;
  statusBarHeight?: number;
  language?: string;
  platformVersionCode?: string;
  networkType?: string;
  appName?: string;
  /** What some hosts call `platformVersionCode` and `system`. */
  SDKVersion?: string;
  osVersionName?: string;
}

/** How and from where the host has opened the game. */
export interface LaunchOptions {
  query?: Record<string, string>;
  [field: string]: unknown;
}

/** A question to the player, drawn by the host. */
export interface ModalOptions {
  title?: string;
  content?: string;
  confirm?: () => void;
  cancel?: () => void;
  success?: (result?: { confirm?: boolean; cancel?: boolean }) => void;
  fail?: () => void;
  [field: string]: unknown;
}

export type VideoAnswer = (state: VideoAdState) => void;
/** How often each kind of ad unit has been used; adapters count on, so that the units take turns. */
type Rotation = 'videoCount' | 'spotSysCount' | 'templateCount' | 'bannerCount';

/**
 * The way to the host that shows the page, and at the same time the way for a plain web page. Each
 * host has an adapter that overrides what the host can do; everything else keeps the harmless answer
 * given here.
 */
export class PlatformBase {
  /** The host's name: its record in `tavoAd`, its flag on the facade, its bit in `PlatformFlags`. */
  ptName = 'web';
  /** The kind of host, as the servers count them: 1 mini-game host, 2 Android shell, 3 iOS shell, 4 web. */
  ptType = 4;
  /** The game's version on this host. */
  ptVersion: number | string = 1;
  ptAdConfig: HostAds = {};
  hasBanner = false;
  videoCount = 0;
  spotSysCount = 0;
  templateCount = 0;
  bannerCount = 0;
  /** The player came by the host's side bar. */
  _isSliderBarLaunch = false;
  /** When the current level began, in milliseconds since the epoch; 0 before the first. */
  levelTime = 0;
  /** Errors after which an ad unit never works again, by their codes. */
  errCodes?: Record<string, unknown>;
  /** Where a host keeps a list of share entries. */
  shareUrl?: string;
  /** Takes the host's own entry to other games off the screen, where there is one. */
  closeBoxPortalAd?(): void;
  /** Ends the request for a reward video that waits. */
  protected _videoResolver: VideoAnswer | undefined;

  // Start

  init(_options: StartOptions): void {}
  /** Called with every online record that is applied. */
  setOnlineData(_record: OnlineRecord): void {}
  async login(): Promise<void> {}
  checkPromoteUser(): void {}
  getLaunchOptions(): LaunchOptions {
    return {};
  }

  // Ads

  /** Fetches ads ahead of their use, after each online record. */
  loadAd(): void {
    this.loadVideoADs();
    this.loadSoptADs();
    this.loadBannerADs();
    this.loadNativeADs();
    this.loadTemplateADs();
  }
  loadVideoADs(): void {}
  loadSoptADs(): void {}
  loadBannerADs(): void {}
  loadNativeADs(): void {}
  loadTemplateADs(): void {}

  /**
   * Plays a reward video. One request waits at a time: a second one takes the place of the first,
   * which is then never answered.
   */
  async showVideo(callback?: VideoAnswer): Promise<void> {
    const ended = new Promise<VideoAdState>((resolve) => {
      this._videoResolver = resolve;
    });
    if (state.isNoVideo) setTimeout(() => this.videoResolver(VideoAdState.complete), 100);
    else if (state.isVideoFail) this.videoResolver(VideoAdState.error);
    else this.askForVideo();
    callback?.(await ended);
  }
  private askForVideo(): void {
    try {
      this.showRewardedVideoAd();
    } catch (error) {
      logInfo('showRewardedVideoAd', error);
      this.videoResolver(VideoAdState.error);
    }
  }
  /** Somebody waits for the end of a reward video. */
  get awaitsVideo(): boolean {
    return this._videoResolver !== undefined;
  }
  /** The host's answer to the waiting request; without one it changes nothing. */
  videoResolver(result: VideoAdState): void {
    const answer = this._videoResolver;
    this._videoResolver = undefined;
    answer?.(result);
  }
  /** Asks the host for a video; the answer comes through `videoResolver`. */
  showRewardedVideoAd(): void {
    setTimeout(() => this.videoResolver(VideoAdState.complete), 100);
  }

  getVideoSysID(): string {
    return this.unitOf('awardid', 'videoCount');
  }
  getSoptSysID(): string {
    return this.unitOf('spoid', 'spotSysCount');
  }
  getTemplateID(): string {
    return this.unitOf('template', 'templateCount');
  }
  getBannerSysID(): string {
    return this.unitOf('bid', 'bannerCount');
  }
  private unitOf(kind: 'awardid' | 'spoid' | 'template' | 'bid', turns: Rotation): string {
    const units = this.ptAdConfig[kind] ?? [];
    return units[this[turns] % units.length] ?? '';
  }

  /** Interstitials answer whether one was shown. */
  async showSysSpot(_isAuto = false): Promise<boolean> {
    return true;
  }
  hideSysSpot(): void {}
  async showTemplateSpot(_isAuto = false): Promise<boolean> {
    return true;
  }
  hideTemplateSpot(): void {}
  async showNativeSpot(_isAuto = false): Promise<boolean> {
    return true;
  }
  hideNativeSpot(): void {}
  hideSpot(): void {
    this.hideSysSpot();
    this.hideTemplateSpot();
    this.hideNativeSpot();
    void this.hideMoreGameSpot();
  }
  showBanner(): void {}
  hideBanner(): void {}
  showTemplateBanner(_position?: unknown, _type?: unknown, _parent?: Node2D): void {}
  hideTemplateBanner(): void {}
  showTemplateIcon(_position?: unknown): void {}
  /** Pledged. */
  hideTemplateIcon(): void {}

  // Other games of the house, shown by the SDK itself unless the host has a place for them

  async showMoreGameSpot(isAuto = false): Promise<boolean> {
    return state.Recom.showRecomSpot(isAuto);
  }
  async hideMoreGameSpot(): Promise<void> {
    return state.Recom.hideRecomSpot();
  }
  async showMoreGameBanner(_node?: Node2D): Promise<boolean> {
    return state.Recom.showRecomBanner();
  }
  async hideMoreGameBanner(): Promise<void> {
    return state.Recom.hideRecomBanner();
  }
  async showMoreGameBox(): Promise<boolean> {
    return state.Recom.showRecomBox();
  }
  async hideMoreGameBox(): Promise<void> {
    return state.Recom.hideRecomBox();
  }
  async showMoreGameSide(options?: unknown): Promise<boolean> {
    return state.Recom.showRecomSide(options);
  }
  async hideMoreGameSide(): Promise<void> {
    return state.Recom.hideRecomSide();
  }
  async showMoreGameIcon(node?: Node2D): Promise<boolean> {
    return state.Recom.showRecomIcon(node);
  }
  hideMoreGameIcon(): void {
    state.Recom.hideRecomIcon();
  }
  async showMoreGameBtn(parent: Node2D, isRun?: boolean): Promise<boolean | undefined> {
    return state.Recom.canShowRecom() && state.Recom.showRecomBtn(parent, isRun);
  }

  // The game as an app among others

  onShow(_call: () => void): void {}
  onHide(_call: () => void): void {}
  async jumpApp(_jumpData: unknown): Promise<boolean> {
    return false;
  }
  /** Starts the game anew. */
  quitGame(): void {
    page.location.reload();
  }
  vibrateShort(): void {
    logInfo('短震动');
    this.shake(30);
  }
  vibrateLong(): void {
    logInfo('长震动');
    this.shake(100);
  }
  /** Browsers may refuse it; the game goes on unshaken. */
  protected shake(ms: number): void {
    try {
      page.navigator.vibrate?.(ms);
    } catch (error) {
      logInfo('vibrate', error);
    }
  }
  setClipboardData(text: unknown): Promise<void> {
    logInfo('复制');
    return copyText(String(text));
  }
  isSliderBarLaunch(): boolean {
    return this._isSliderBarLaunch;
  }
  async checkSliderBarIsAvaliable(): Promise<boolean> {
    return false;
  }
  /** Tells whether it was done, on some hosts only when they have asked the player. */
  async installShortcut(): Promise<boolean | undefined> {
    return false;
  }
  async hasShortcutInstalled(): Promise<boolean> {
    return true;
  }
  /** Puts the game among the host's often used ones, with the same answers. */
  async installCommonUse(): Promise<boolean | undefined> {
    return false;
  }
  async hasCommonUseInstalled(): Promise<boolean> {
    return true;
  }

  // Messages and sharing

  showToast(text: string): void {
    showToastDefault(text);
  }
  showModal(_options: ModalOptions): void {}
  showLoading(_options: { title: string }): void {}
  hideLoading(): void {}
  /** The key of the host's game club. */
  showForum(_style: unknown): void {}
  closeForum(): void {}
  async shareAppMessage(): Promise<boolean> {
    return true;
  }

  getSystemInfoSync(): SystemInfo {
    return {
      brand: 'web',
      model: page.navigator.platform,
      pixelRatio: 1,
      screenWidth: stage.width,
      screenHeight: stage.height,
      system: 'web',
      statusBarHeight: 0,
      language: 'zh-CN',
      platformVersionCode: '0',
    };
  }
  async getNetworkType(): Promise<void> {}
  canJumpSliderBar(): boolean {
    return false;
  }
  jumpSliderBar(): void {}

  // Screen recording (pinyin: lu ping)

  startLuPing(_seconds: number): void {}
  pauseLuPing(): void {}
  resumeLuPing(): void {}
  stopLuPing(_call?: () => void): void {}
  shareLuPing(_call: (result: number) => void): void {}

  // Data and servers

  needsHttps(): boolean {
    return false;
  }
  /** Forgets everything kept on this device: the SDK's values and every game's save. */
  clearData(): void | Promise<void> {
    forgetAll();
    for (const key of storage.keys()) storage.remove(key);
    console.log('清除数据成功');
  }
  jniLevel(level: number, mode: string, action: LevelAction): void {
    reportLevel(this, level, mode, action);
  }
  setCustomEvent(eventCode: string | number, _eventName?: string): void {
    reportProtocolEvent(eventCode);
  }
  setDataForHttpGet(url: string, answer: (text: string) => void): void {
    void getText(url, answer);
  }
  setDataForHttpPust(url: string, body: string, answer?: PostAnswer): Promise<boolean> {
    return postText(url, body, answer);
  }
  request(options: RequestOptions): void {
    void request(options);
  }
  saveImageToPhotosAlbum(_options?: unknown): void {}
  setRankingData(_key: string, _score: number, _extend?: unknown): void {}
  log(level: string, key: string, value: unknown): void {
    console.log(level, key, value);
  }
  tag(_tag: string): Console {
    return console;
  }
}
