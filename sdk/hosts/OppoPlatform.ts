/*
 * Connects the SDK to the OPPO host, with its ads and its boxes of other games. `init` starts the
 * videos a link asks for, and `login` waits for them. Interstitials are kept units that load again
 * after each close; `sysSpotIsShowing` and `spotADs` together decide whether a request gets one or
 * a template. Templates, portals and drawers are made anew for each request, with ids taken in
 * turns.
 */
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { VideoAdState } from '../core/constants.ts';
import type { LaunchOptions } from '../core/host/PlatformBase.ts';
import { logInfo } from '../core/log.ts';
import { page } from '../core/page.ts';
import { setQueryData } from '../core/spots/launchQuery.ts';
import { state } from '../core/state.ts';
import { loads, loadsAndTells, succeeds } from './ads/AdUnit.ts';
import { Banners } from './ads/Banners.ts';
import { showBoxBanner } from './ads/boxBanner.ts';
import { FreshAds } from './ads/FreshAds.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { showAd } from './ads/showAd.ts';
import { keptSpots } from './ads/spots.ts';
import { Turns } from './ads/Turns.ts';
import { destroyUnits, idsOf, type Units } from './ads/units.ts';
import { templateStyle } from './oppo/templateStyle.ts';
import { QuickGameHost } from './QuickGameHost.ts';
import { tell } from './runtime/ask.ts';
import type { Oppo } from './runtime/quickGames.ts';
import { playLaunchVideos } from './start/launchVideos.ts';
import { keepPromoted } from './start/promotion.ts';
import { queryOf, withLongKeys } from './start/query.ts';

/** The way to the OPPO quick-game host. */
export class OppoPlatform extends QuickGameHost {
  declare readonly host: Oppo;
  protected override readonly strength = 'medium';
  protected override readonly banners = new Banners(this, { seenBy: 'load', comesBackAfter: 'hide' });
  protected override readonly videos = new RewardVideos(this, {
    ready: loadsAndTells,
    seenBy: 'load',
    closedWithoutWord: VideoAdState.complete,
  });

  /** Interstitials stay, and load anew after each show. */
  private spotADs: Units | undefined;
  /**
   * Set by a successful show; cleared by the close of a unit or by `hideSysSpot`.
   */
  private sysSpotIsShowing = false;
  /** Stand in for interstitials. */
  private readonly templates = new FreshAds({
    kind: 'custom',
    name: 'customAd',
    // The style is worked out for each new template, so it follows the current screen and
    // settings. A host without this kind of ad makes none.
    make: (adUnitId) => this.host.createCustomAd?.({ adUnitId, style: this.templateStyle() }),
  });

  // Boxes with other games
  private readonly boxBannerIds = new Turns(idsOf(this.ptAdConfig, 'boxBanner'));
  /**
   * `ptAdConfig` is filled by the parent constructor, which has run before these fields are set.
   */
  private readonly portalIds = new Turns(idsOf(this.ptAdConfig, 'boxPort'));
  private readonly drawerIds = new Turns(idsOf(this.ptAdConfig, 'boxDrawer'));
  private readonly portals = new FreshAds({
    kind: 'boxPort',
    name: '游戏门户广告',
    make: (adUnitId) => this.host.createGamePortalAd?.({ adUnitId }),
    ready: loads,
  });
  private readonly drawers = new FreshAds({
    kind: 'boxDrawer',
    name: '游戏抽屉广告',
    // `drawerTop` is read when a drawer is made, so it has to be set before `show`.
    make: (adUnitId) => this.host.createGameDrawerAd?.({ adUnitId, style: { top: this.drawerTop } }),
  });
  private drawerTop = 0;

  private launchVideos: Promise<void> | undefined;

  constructor() {
    super('oppo', page.qg);
  }

  override init(): void {
    super.init();
    state.canShowNativeSpot = false;
    logInfo('===oppo game init======= ');
    const { launchVideo } = this.launchQuery() ?? {};
    // Not awaited here. The promise is kept so that `login` can hold back until the videos are
    // over.
    this.launchVideos = playLaunchVideos(this, launchVideo, loadsAndTells);
    tell(this.host, 'reportMonitor', 'game_scene', 0);
  }

  override async login(): Promise<void> {
    // No login is asked of the host: this only waits for the launch videos, then for the network
    // type, which gives up after three seconds.
    await this.launchVideos;
    await this.getNetworkType();
  }

  override getLaunchOptions(): LaunchOptions {
    return tell(this.host, 'getEnterOptionsSync') ?? {};
  }

  private launchQuery(): Record<string, string> | undefined {
    const query = queryOf(this.getLaunchOptions());
    // Short keys become long ones, as `l` becomes `launchVideo`. Without a query the result is
    // undefined, which callers must allow for.
    return query && withLongKeys(query);
  }

  override setOnlineData(): void {
    // The record itself is not looked at; its arrival is only the occasion to check the link
    // again.
    this.checkPromoteUser();
  }

  /** Links of campaigns say so themselves. */
  override checkPromoteUser(): void {
    if (!this.host.getEnterOptionsSync) return;
    const query = this.launchQuery();
    setQueryData(query);
    // Any text that is not empty promotes, even '0'.
    keepPromoted('zvOPPO_isAduser', Boolean(query?.isAduser || query?._FORCE_UPDATE_));
    logInfo('sdk-----------EnterOptionsType:', query?.isAduser ?? '');
  }

  override loadSoptADs(): void {
    // Makes units only when there are none: at first, and again after `hideSysSpot` has dropped
    // them.
    this.spotADs ??= keptSpots(this, (spot) => ({
      close: () => {
        this.sysSpotIsShowing = false;
        // A shown interstitial is used up, so the unit loads for its next turn; nobody waits for
        // the outcome.
        void succeeds(() => spot.load());
      },
      // An error in one unit ends all of them, and requests get templates until `loadSoptADs` runs
      // again.
      error: () => this.hideSysSpot(),
    }));
  }

  /** While there is none, a template stands in. */
  override async showSysSpot(): Promise<boolean> {
    if (this.sysSpotIsShowing || !this.spotADs) {
      logInfo('==== 没有系统插屏或者正在展示 尝试展示模版插屏');
      return this.showTemplateSpot();
    }
    // The turn moves on even if no unit belongs to this id and a template has to stand in.
    const id = this.nextSpotID();
    const spot = this.spotADs.get(id);
    if (!spot) {
      logInfo('=== 系统插屏id为空 尝试展示模版插屏');
      return this.showTemplateSpot();
    }
    const shown = await showAd('spot', id, spot);
    // `||=` keeps a flag that is already set: a failed show must not clear what another one set
    // during the wait.
    this.sysSpotIsShowing ||= shown;
    return shown;
  }

  /** Ends all of them. New ones come with the next online record; until then, templates stand in. */
  override hideSysSpot(): void {
    destroyUnits(this.spotADs);
    // Dropping the destroyed units is what lets `loadSoptADs` make new ones.
    this.spotADs = undefined;
    this.sysSpotIsShowing = false;
  }

  override async showTemplateSpot(): Promise<boolean> {
    return this.templates.show(this.nextTemplateID());
  }
  override hideTemplateSpot(): void {
    this.templates.hide();
  }
  private templateStyle() {
    return templateStyle(this.getSystemInfoSync(), state.opSpotNew);
  }

  override async showMoreGameBanner(node?: Node2D): Promise<boolean> {
    return showBoxBanner(this, node, this.boxBannerIds, (adUnitId) =>
      this.host.createGameBannerAd?.({ adUnitId }),
    );
  }

  override async showMoreGameSpot(): Promise<boolean> {
    return this.portals.show(this.portalIds.next());
  }
  override async hideMoreGameSpot(): Promise<void> {
    this.portals.hide();
  }

  override async showMoreGameSide({ top = 0 }: { top?: number } = {}): Promise<boolean> {
    // Set before the drawer is made. A top of 0 counts as not given and becomes half the screen
    // height: 390 on a screen 780 high.
    this.drawerTop = top || (this.getSystemInfoSync().screenHeight ?? 0) / 2;
    return this.drawers.show(this.drawerIds.next());
  }
  override async hideMoreGameSide(): Promise<void> {
    this.drawers.hide();
  }

  override async showMoreGameBtn(parent: Node2D, isRun?: boolean): Promise<boolean | undefined> {
    return state.Recom.showRecomBtn(parent, isRun);
  }
}
