import { adTrackPust } from '../../core/report/facade.ts';
import { type AdUnit, destroy } from '../ads/AdUnit.ts';
import { bring } from '../ads/showAd.ts';
import { Turns } from '../ads/Turns.ts';
import { idsOf, makeUnit } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import type { WeChat } from '../runtime/miniPrograms.ts';

/** Height of a spot for a width of 1, as far as we know it before the host has drawn it. */
const SHAPE = 1.2;
/** With so many that were never closed, all are ended. */
const MOST = 10;

/** Template ads that stand in for interstitials. One is always made ahead. */
export class CustomSpots {
  private readonly ids: Turns;
  /** Made and not yet ended, the oldest first. */
  private predestroyCustomSpotsAds: AdUnit[] = [];
  /** The one to show next. */
  private customSpot: AdUnit | undefined;

  constructor(private readonly platform: MiniGameHost & { host: WeChat }) {
    this.ids = new Turns(idsOf(platform.ptAdConfig, 'custom1'));
  }

  load(): void {
    const adUnitId = this.ids.current;
    if (!adUnitId) return;
    if (this.predestroyCustomSpotsAds.length >= MOST) this.clear();
    const { windowWidth: width = 0, windowHeight = 0 } = this.platform.getSystemInfoSync();
    const style = { left: 0, top: (windowHeight - width * SHAPE) / 2, width };
    const make = () => this.platform.host.createCustomAd?.({ adUnitId, style });
    const spot = makeUnit('原生模版插屏', make, (made) => {
      const end = () => this.end(made);
      return { close: end, error: end, hide: end };
    });
    if (!spot) return;
    adTrackPust('request', 'customSpot', adUnitId);
    this.predestroyCustomSpotsAds.push(spot);
    this.customSpot = spot;
  }

  async show(): Promise<boolean> {
    const id = this.ids.next();
    const spot = this.customSpot;
    if (!spot) return false;
    const showing = bring(spot);
    this.load();
    const shown = await showing;
    if (shown) adTrackPust('show', 'customSpot', id);
    return shown;
  }

  /** Ends all of them, and makes a new one. */
  hide(): void {
    this.clear();
    this.load();
  }

  private clear(): void {
    for (const spot of this.predestroyCustomSpotsAds.splice(0)) destroy(spot);
  }

  private end(spot: AdUnit): void {
    this.predestroyCustomSpotsAds = this.predestroyCustomSpotsAds.filter((one) => one !== spot);
    destroy(spot);
  }
}
