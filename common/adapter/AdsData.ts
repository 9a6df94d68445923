import { AdScreen, type AdsType } from './kinds.ts';

/** Hears how an ad went. */
export type AdCall = (state: boolean, data?: unknown) => void;

/** One ad, and who waits to hear of it. Each of them hears once. */
export class AdsData {
  isShow = false;
  isLoaded = false;
  isLoading = false;
  loadCount = 0;
  neespreLoad = true;
  adsId = '';
  /** The host's own card of it has been seen; a banner is, and stands where a button was. */
  nativeShowed = false;
  isbannerSee = false;
  bannerMistake = false;
  /** How often a banner came, how often it came whole, and for how long it was seen. */
  bannerShowCount = 0;
  bannerCompleteDisplayCount = 0;
  bannerExposureTime = 0;
  /** Which screen asked for it (`AdScreen`). */
  adsIndex = AdScreen.SCREEN_START;
  /** What came with the request, and what the host says of the ad. */
  data: unknown;
  adData: unknown;
  /** The host's own ad. */
  adInstance: { destroy?(): void } | undefined;
  /** Its place, where it has one. */
  readonly style = { width: 600, height: 100, realWidth: 600, realHeight: 100, top: 0, left: 0 };
  private caller: object | undefined;
  private _cbShow: AdCall | undefined;
  private _cbClose: AdCall | undefined;

  constructor(readonly adType: AdsType) {}

  setAds(show?: AdCall, close?: AdCall, data?: unknown, caller?: object): void {
    this.setShowCall(show);
    this.setCloseCall(close);
    this.data = data;
    this.caller = caller;
  }
  setShowCall(show?: AdCall): void {
    this._cbShow = show;
  }
  setCloseCall(close?: AdCall): void {
    this._cbClose = close;
  }
  /** Pledged. */
  setAdsData(adData: unknown): void {
    this.adData = adData;
  }
  /** Pledged. */
  adsLoad(isLoaded: boolean): void {
    this.isLoaded = isLoaded;
  }

  /** The ad is on screen, or could not be shown. */
  show(state: boolean, data?: unknown): void {
    const call = this._cbShow;
    if (!call) return;
    this._cbShow = undefined;
    this.isShow = state;
    if (!state) {
      this._cbClose = undefined;
      this.isLoaded = false;
    }
    call.call(this.caller, state, data);
  }

  /** The ad has closed; `state` says whether it was seen to its end. */
  close(state: boolean, data?: unknown): void {
    this.isShow = false;
    const call = this._cbClose;
    if (!call) return;
    this._cbClose = undefined;
    this.isLoaded = false;
    call.call(this.caller, state, data);
  }

  /** Ends the host's ad. Answers whether there was one. Pledged. */
  destroyAdsIns(): boolean {
    const { adInstance } = this;
    if (!adInstance?.destroy) return false;
    adInstance.destroy();
    this.adInstance = undefined;
    return true;
  }
}
