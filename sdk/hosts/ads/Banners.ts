import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { state } from '../../core/state.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import type { AdEvents, AdStyle, AdUnit, Ready } from './AdUnit.ts';
import { bring } from './showAd.ts';
import { destroyUnits, idsOf, makeUnits, type Units } from './units.ts';

/** In what the hosts' banners differ. */
interface BannerWays {
  style?: () => AdStyle;
  /** Each show gets a banner of its own; otherwise there is one for each id, and they take turns. */
  fresh?: boolean;
  ready?: Ready;
  /** How we learn that a banner is seen. */
  seenBy: 'load' | 'show';
  /** Since when a banner counts as there. Without this, it does as soon as the host is asked for it. */
  thereBy?: 'load' | 'show';
  /** A banner that the host won't show no longer counts as there. */
  refusalEndsIt?: true;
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
  /** One of them may be on the screen, whatever the host has told of its next ad. */
  private wasAsked = false;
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
    const { platform, ways } = this;
    if (this.bannerCb) {
      logInfo('banner 间隔中');
      return;
    }
    logInfo(platform.hasBanner ? '已存在banner 刷新' : '展示banner');
    this.hide();
    this.load();
    if (!ways.thereBy) platform.hasBanner = true;
    const id = platform.getBannerSysID();
    if (!id) {
      logInfo('bannerId is null');
      return;
    }
    if (ways.fresh) this.bannerADs = this.make([id]);
    const banner = this.bannerADs?.get(id);
    if (banner) void this.present(banner, id);
    else console.error('bannnerId未初始化:', id);
    platform.bannerCount++;
  }

  /** Tells whether there was one. */
  hide(): boolean {
    const { hasBanner } = this.platform;
    this.platform.hasBanner = false;
    if (!hasBanner && !this.wasAsked) return false;
    this.wasAsked = false;
    destroyUnits(this.bannerADs);
    this.bannerADs = undefined;
    logInfo('销毁banner组件');
    return hasBanner;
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
    const { platform } = this;
    const { seenBy, thereBy, comesBackAfter, events } = this.ways;
    const heard: AdEvents = {
      load() {
        if (thereBy === 'load') platform.hasBanner = true;
        if (seenBy === 'load') adTrackPust('show', 'banner', id);
      },
    };
    if (thereBy !== 'show')
      heard.error = () => {
        platform.hasBanner = false;
      };
    if (comesBackAfter)
      heard[comesBackAfter] = () => {
        platform.hasBanner = false;
        this.restartBanner();
      };
    return { ...heard, ...events?.(banner) };
  }

  private async present(banner: AdUnit, id: string): Promise<void> {
    this.wasAsked = true;
    adTrackPust('request', 'banner', id);
    const { ready, seenBy, thereBy, refusalEndsIt, seen } = this.ways;
    const shown = await bring(banner, ready);
    // Another banner may have taken its place by now.
    if (this.bannerADs?.get(id) !== banner) return;
    if (!shown && refusalEndsIt) this.platform.hasBanner = false;
    if (!shown || seenBy !== 'show') return;
    if (thereBy === 'show') this.platform.hasBanner = true;
    adTrackPust('show', 'banner', id);
    seen?.(id);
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
