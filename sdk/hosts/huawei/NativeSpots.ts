/*
 * Creates one host ad unit per configured id, then on each request loads an ad from the next id,
 * puts it into the SDK's panel and reports shows and clicks back to the unit. `load` has to run
 * before `show`, which otherwise finds no unit. Ads come as events, not as results of a call, so
 * `show` waits on the shared `arrived` slot, which holds one waiting request at a time.
 */
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { SdkNativeConfig } from '../../core/spots/SdkNativeConfig.ts';
import { succeeds } from '../ads/AdUnit.ts';
import { Turns } from '../ads/Turns.ts';
import { idsOf, makeUnits, type Units } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import type { Huawei, NativeAd, NativeAdUnit } from '../runtime/quickGames.ts';

/** Interstitials that the game draws itself from what the host delivers. */
export class NativeSpots {
  private nativeADs: Units<NativeAdUnit> | undefined;
  private readonly ids: Turns;
  /** Takes the next ad that arrives, or word that there is none. */
  private arrived: (ad?: NativeAd) => void = () => {};
  /**
   * Stays set after a click has destroyed the panel, which is why `seenAgain` checks for that.
   */
  private panel: Node2D | undefined;
  private tellHostOfShow = () => {};

  constructor(private readonly platform: MiniGameHost & { host: Huawei }) {
    this.ids = new Turns(idsOf(platform.ptAdConfig, 'nativeid'));
  }

  load(): void {
    // A second call must not make the units, and their listeners, again.
    if (this.nativeADs) return;
    this.nativeADs = makeUnits(
      '原生广告',
      idsOf(this.platform.ptAdConfig, 'nativeid'),
      (adUnitId) => this.platform.host.createNativeAd?.({ adUnitId }),
      () => ({
        // Only the first ad of a delivery is used. A missing or empty list gives undefined, which
        // counts as no ad.
        load: (loaded) => this.arrived((loaded as { adList?: NativeAd[] } | undefined)?.adList?.[0]),
        error: () => this.arrived(),
      }),
    );
    // Nobody waits yet, so what arrives now goes to the empty `arrived`; `fetch` loads again for
    // each request.
    for (const unit of this.nativeADs.values()) void succeeds(() => unit.load());
  }

  /** Tells whether there is an ad to draw. */
  async show(): Promise<boolean> {
    const id = this.ids.next();
    const unit = this.nativeADs?.get(id);
    if (!unit) return false;
    adTrackPust('request', 'nativespot', id);
    const ad = await this.fetch(unit);
    return ad !== undefined && this.draw(ad, unit, id);
  }

  private fetch(unit: NativeAdUnit): Promise<NativeAd | undefined> {
    // An older request that still waits ends without an ad.
    this.arrived();
    // Whichever comes first settles it: an ad, an error event, or a load that fails. Later calls
    // of the same `resolve` change nothing.
    return new Promise((resolve) => {
      this.arrived = resolve;
      void succeeds(() => unit.load()).then((loading) => loading || resolve(undefined));
    });
  }

  private async draw(ad: NativeAd, unit: NativeAdUnit, id: string): Promise<boolean> {
    const { adId } = ad;
    const view = await SdkAD.Native.getSpot();
    if (!view) return false;
    // The old panel goes only once a new view is there; without one it stays as it was.
    this.panel?.destroy();
    const panel = view.owner;
    this.panel = panel;
    // Set together with `panel`, so that `seenAgain` reports the ad of the current panel.
    this.tellHostOfShow = () => unit.reportAdShow({ adId });
    view.init({
      title: ad.title,
      desc: ad.source,
      clickBtnTxt: ad.clickBtnTxt,
      imgUrlList: ad.imgUrlList,
      iconUrlList: ad.imgUrlList,
      logoUrl: ad.logoUrl,
      icon: ad.icon,
      advertId: id,
      touchCallBack: () => {
        unit.reportAdClick({ adId });
        panel.destroy();
      },
      closeCallBack: () => {},
      showCallBack: this.tellHostOfShow,
    });
    panel.visible = false;
    // The delay is configured in seconds: 0.5 would become 500. Until then the panel is hidden and
    // this timer reports no show.
    timers.once(SdkNativeConfig.delayShowTime * 1000, panel, () => {
      panel.visible = true;
      this.tellHostOfShow();
      adTrackPust('show', 'nativespot', id);
    });
    // True means that the panel is set up; it may still be hidden at this moment.
    return true;
  }

  /** The player is back in the game: the host counts an ad that is still there once more. */
  seenAgain(): void {
    if (this.panel && !isDestroyed(this.panel)) this.tellHostOfShow();
  }
}
