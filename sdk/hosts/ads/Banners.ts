import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { state } from '../../core/state.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { type AdEvents, type AdStyle, type AdUnit, type Ready, succeeds } from './AdUnit.ts';
import { destroyUnits, idsOf, makeUnits, type Units } from './units.ts';

/** In what the hosts' banners differ. */
interface BannerWays {
  style?: () => AdStyle;
  /** Each show gets a banner of its own; otherwise there is one for each id, and they take turns. */
  fresh?: boolean;
  ready?: Ready;
  /** How we learn that a banner is seen. */
  seenBy: 'load' | 'show';
  /** After this, the banner comes back by itself. */
  comesBackAfter?: 'hide' | 'close';
  /** Seconds; the host refuses to change its ads more often. */
  shortestInterval?: number;
  seen?: (id: string) => void;
  events?: (banner: AdUnit) => AdEvents;
}

/** The banner of a host. The host changes its ads from time to time; a new request brings a new banner. */
export class Banners {
  private bannerADs: Units | undefined;
  /** The banner that was brought to the screen last, until it is known to have left. */
  private shown: AdUnit | undefined;
  /** The units have served, or one of them has failed: the next request gets new ones. */
  private areWorn = false;
  /** Brings the banner back when its time has come. */
  private bannerCb: (() => void) | undefined;

  constructor(
    private readonly platform: MiniGameHost,
    private readonly ways: BannerWays,
  ) {}

  load(): void {
    if (!this.ways.fresh) this.bannerADs ??= this.make(idsOf(this.platform.ptAdConfig, 'bid'));
  }

  show(): void {
    const { platform } = this;
    if (this.bannerCb) {
      logInfo('banner 间隔中');
      return;
    }
    logInfo(this.shown ? '已存在banner 刷新' : '展示banner');
    this.hide();
    const id = platform.getBannerSysID();
    if (!id) {
      logInfo('bannerId is null');
      return;
    }
    platform.bannerCount++;
    if (this.areWorn) this.drop();
    if (this.ways.fresh) this.bannerADs = this.make([id]);
    else this.load();
    this.areWorn = true;
    const banner = this.bannerADs?.get(id);
    if (banner) void this.present(banner, id);
    else logInfo('banner未初始化:', id);
  }

  /** Tells whether there was one. */
  hide(): boolean {
    if (!this.shown) return false;
    this.drop();
    logInfo('销毁banner组件');
    this.forget();
    return true;
  }

  /** Lets the banner come back in a while. Until then, requests for one are refused. */
  restartBanner(): void {
    if (this.bannerCb) return;
    this.bannerCb = () => {
      this.bannerCb = undefined;
      this.platform.showBanner();
    };
    SdkUtils.scheduleOnce(this.bannerCb, state.refreshBannerTime);
  }

  cancelRestart(): void {
    SdkUtils.unschedule(this.bannerCb);
    this.bannerCb = undefined;
  }

  private drop(): void {
    destroyUnits(this.bannerADs);
    this.bannerADs = undefined;
    this.areWorn = false;
  }

  private make(ids: string[]): Units {
    const { style, shortestInterval = 0 } = this.ways;
    const adIntervals = Math.max(state.refreshBannerTime, shortestInterval);
    return makeUnits(
      'banner',
      ids,
      (adUnitId) => this.platform.host.createBannerAd?.({ adUnitId, adIntervals, style: style?.() ?? {} }),
      (banner, id) => this.eventsOf(banner, id),
    );
  }

  private eventsOf(banner: AdUnit, id: string): AdEvents {
    const { seenBy, comesBackAfter, events } = this.ways;
    const heard: AdEvents = {
      // The ad before it may still be seen, so the banner is not forgotten.
      error: () => {
        this.areWorn = true;
        if (this.shown === banner) this.platform.hasBanner = false;
      },
    };
    if (seenBy === 'load') heard.load = () => this.seen(id);
    if (comesBackAfter) {
      heard[comesBackAfter] = () => {
        if (this.shown !== banner) return;
        this.forget();
        this.restartBanner();
      };
    }
    return { ...heard, ...events?.(banner) };
  }

  private async present(banner: AdUnit, id: string): Promise<void> {
    this.platform.hasBanner = true;
    this.shown = banner;
    adTrackPust('request', 'banner', id);
    const { ready, seenBy } = this.ways;
    const shown = (!ready || (await succeeds(() => ready(banner)))) && (await succeeds(() => banner.show()));
    // Another banner may have taken its place by now.
    if (this.shown !== banner) return;
    if (!shown) this.forget();
    else if (seenBy === 'show') this.seen(id);
  }

  private seen(id: string): void {
    adTrackPust('show', 'banner', id);
    this.ways.seen?.(id);
  }

  private forget(): void {
    this.shown = undefined;
    this.platform.hasBanner = false;
  }
}

/** Puts a banner of that size on the lower edge of the screen, in its middle. */
export function standAtBottom(
  banner: AdUnit,
  screen: { width?: number; height?: number },
  { width = 0, height = 0 }: { width?: number; height?: number },
): void {
  const place = { left: ((screen.width ?? 0) - width) / 2, top: (screen.height ?? 0) - height };
  if (banner.style) Object.assign(banner.style, place);
}
