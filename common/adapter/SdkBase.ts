import { clock } from '../../engine/time/Clock.ts';
import { type AdCall, AdsData } from './AdsData.ts';
import type { AdsType } from './kinds.ts';
import { HostServices } from './services.ts';

type Call<Data extends unknown[] = []> = (...data: Data) => void;

/**
 * What a game asks of the host that shows it, where that is no host of its own kind: ads come from the SDK,
 * everything else is answered at once. Pledged.
 */
export class SdkBase extends HostServices {
  version = '1.0';
  openId = '';
  /** What the host is set up with, the host's own services, and its name; here there are none. */
  cfg: object | undefined;
  curSdk: object | undefined;
  platform = '';
  /** No banner is in sight. */
  bannerhided = true;
  private readonly _adsList = new Map<AdsType, AdsData[]>();
  private _isPauseGame = false;
  private _isUseQX = false;

  init(_params?: unknown): void {
    console.log('PC平台');
  }

  get ver(): string {
    return this.version;
  }

  /** Tells of each part of the game, by its number, and then that all are there. */
  loadSubpackage(names: readonly string[], done?: Call, each?: Call<[at: number]>): void {
    for (const at of names.keys()) each?.(at);
    done?.();
  }

  /** Shows a reward video, whatever kind is asked for. `close` hears only of one that was seen to its end. */
  showAds(_kind: AdsType, _show?: AdCall, close?: AdCall, _params?: unknown): void {
    globalThis.tavoSdk?.showVideoAd(() => close?.(true));
  }
  showVideo(ad?: AdsData): void {
    ad?.close(false);
  }
  showInstal(ad?: AdsData): void {
    ad?.close(false);
  }
  showBlockAd(_show = true): boolean {
    return false;
  }
  getNativeData(): undefined {}

  /** The ads of a kind; the first one is made when it is asked for. */
  getAdsData(kind: AdsType, at = 0): AdsData | undefined {
    return (this._adsList.get(kind) ?? [this.createAdsData(kind)])[at];
  }
  createAdsData(kind: AdsType): AdsData {
    const ad = new AdsData(kind);
    this._adsList.set(kind, [...(this._adsList.get(kind) ?? []), ad]);
    return ad;
  }

  navigateToMiniProgram(_data: unknown, _success?: Call, _fail?: Call, complete?: Call): void {
    complete?.();
  }
  /** `shown` hears 2: there is no such list. */
  showMoreGamesModal(
    _list: unknown,
    _success?: Call,
    _fail?: Call,
    _complete?: Call,
    shown?: Call<[result: number]>,
  ): void {
    shown?.(2);
  }
  chooseVideo(done?: Call<[boolean]>): void {
    done?.(false);
  }
  shareAppMessage(_title = '', _picture = '', done?: Call<[boolean]>): void {
    done?.(false);
  }
  supportGamePortal(): boolean {
    return false;
  }
  showBoxPortal(): boolean {
    return false;
  }
  getCustomAdY(): number {
    return 0;
  }
  getRightMenuRectInfo() {
    return { width: 0, height: 0, top: 0, right: 0, bottom: 0, left: 0 };
  }
  getLaunchOptionsSync(): Record<string, unknown> | undefined {
    return undefined;
  }
  getSystemInfoSync(): Record<string, unknown> {
    return {};
  }

  /** The game's name on its host. */
  getappId(): string {
    return '';
  }
  getOpenId(): string {
    return this.openId;
  }
  getopenId(done?: Call): void {
    done?.();
  }

  get userId(): string {
    return this.openId;
  }
  setUserId(id: string): void {
    this.openId = id;
  }

  /** The game is shown with what its publisher adds. */
  get isUseQX(): boolean {
    return this._isUseQX;
  }
  setUseQX(): void {
    this._isUseQX = true;
  }

  get isPauseGame(): boolean {
    return this._isPauseGame;
  }
  /** Lets the game stand still; with `false` it is only marked as paused. */
  pauseGame(stops = true): void {
    console.log('暂停游戏');
    if (this._isPauseGame) return;
    this._isPauseGame = true;
    if (stops) clock.pause();
  }
  resumeGame(goesOn = true): void {
    console.log('恢复游戏');
    if (!this._isPauseGame) return;
    this._isPauseGame = false;
    if (goesOn) clock.resume();
  }
}
