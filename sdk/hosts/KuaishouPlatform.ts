/*
 * Connects the SDK to the Kuaishou host: launch, login, ads, shortcuts and sharing. The way a
 * player came in (`from` and the link's query) decides on videos before the login, on the promoted
 * status and on the side bar flag; `onShow` judges it again at each return. Banners pass through
 * checks kept here before the shared banner code shows them, and `bannerOff` outlasts single
 * requests. Ends of ads are also reported to `plkSDK`, which is empty until `initPlkSdk` has run.
 */
import { showVideo } from '../core/adRequests.ts';
import { SdkEventType, VideoAdState } from '../core/constants.ts';
import type { LaunchOptions } from '../core/host/PlatformBase.ts';
import { getOpenid } from '../core/identity.ts';
import { logInfo } from '../core/log.ts';
import { isRecord, type OnlineRecord } from '../core/online/record.ts';
import { page } from '../core/page.ts';
import { adTrackPust } from '../core/report/facade.ts';
import { applySpotConfig } from '../core/spots/configs.ts';
import { getLocalQueryData } from '../core/spots/launchQuery.ts';
import { spotSettings } from '../core/spots/settings.ts';
import { SdkCache } from '../core/store/SdkCache.ts';
import { SdkEvent } from '../core/tools/SdkEvent.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { shows } from './ads/AdUnit.ts';
import { Banners, standAtBottom } from './ads/Banners.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { keptSpots } from './ads/spots.ts';
import type { Units } from './ads/units.ts';
import { type Attribution, startAttribution } from './kuaishou/attribution.ts';
import { type MultitonOptions, playMultitonVideo } from './kuaishou/multitonVideo.ts';
import { Offers } from './kuaishou/Offers.ts';
import { isVersionAtLeast, type OldestVersion } from './kuaishou/version.ts';
import { MiniProgramHost } from './MiniProgramHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { Kuaishou } from './runtime/miniPrograms.ts';
import { playLaunchVideos } from './start/launchVideos.ts';
import { getOpenId } from './start/openid.ts';
import { resetPromoted } from './start/promotion.ts';
import { queryOf } from './start/query.ts';

const BANNER = { left: 10, height: 76 };
/** Older apps of the host can't show banners, or offer a second video after the first. */
const BANNERS_SINCE = { android: '12.10.30', ios: '12.10.40' };
const SECOND_VIDEO_SINCE = '11.11.40';

/** The way to the Kuaishou host. */
export class KuaishouPlatform extends MiniProgramHost {
  /**
   * Narrows the type only. Without `declare`, a standard class field would reset to undefined the
   * host that the parent constructor has stored.
   */
  declare readonly host: Kuaishou;
  protected override readonly strength = 'medium';
  protected override readonly banners = new Banners(this, {
    seenBy: 'show',
    thereBy: 'show',
    shortestInterval: 60,
    // A first place, until `resize` tells the real size: on a screen 800 high, top is 800 - 76 =
    // 724.
    style: () => {
      const { width, height } = this.screen();
      return { ...BANNER, width, top: height - BANNER.height };
    },
    seen: (adUnitId) => this.plkSDK?.reportAdBanner({ adUnitId }),
    events: (banner) => ({
      close: () => this.turnBannersOff(),
      resize: (size) => standAtBottom(banner, this.screen(), size ?? {}),
    }),
  });
  protected override readonly videos = new RewardVideos(this, {
    seenBy: 'show',
    closedWithoutWord: VideoAdState.uncomplete,
    kit: 'of the end',
    // Each end is reported, watched or not, but only watched videos raise the stored count.
    // `closing` may be missing, and its fields are then reported as undefined.
    ended: (adUnitId, watched, closing) => {
      this.plkSDK?.reportAd({ adUnitId, isEnded: closing?.isEnded, count: closing?.count });
      if (watched) SdkCache.setItem('showcount_video', SdkCache.getItem('showcount_video', 0) + 1);
    },
  });
  /** Interstitials stay. */
  private spotADs: Units | undefined;
  /**
   * Field initialisers run after `super()`, so the host is already there.
   */
  private readonly offers = new Offers(this.host);
  /**
   * Looked up at the moment of each report. What happens before it is set is dropped, not kept for
   * later.
   */
  private plkSDK: Attribution | undefined;

  /**
   * Set before the first wait in `login`, so a second call returns at once even while launch
   * videos still play. It stays set when the host gives no code.
   */
  private isLoging = false;
  /** The player has closed a banner and sees none until the next visit. */
  private bannerOff = false;

  constructor() {
    super('kuaishou', page.ks);
  }

  override init(): void {
    logInfo('kuaishou init');
    this.checkIsSliderBarLaunch(this.getLaunchOptions());
  }

  /** Logs in once; before that, the player sees the videos that a campaign's link may ask for. */
  override async login(): Promise<void> {
    if (this.isLoging) return;
    this.isLoging = true;
    const options = this.getLaunchOptions();
    // Stored query data can open the way too, but the number of videos is always read from the
    // launch options. `from: 'dsp'` without a query passes undefined.
    const fromCampaign = options.from === 'dsp' || getLocalQueryData().launchVideo;
    await playLaunchVideos(this, fromCampaign ? queryOf(options)?.launchVideo : undefined);
    const login = await this._login();
    // Without a code there is no openid to ask for, and no activation is reported. With one,
    // `getOpenid()` is read only after `getOpenId` has settled.
    if (!login) return;
    await getOpenId({ code: login.code });
    this.plkSDK?.reportActive({ openId: getOpenid() });
  }

  /** Pledged; until somebody calls it, the partner hears nothing. */
  initPlkSdk(): void {
    this.plkSDK ??= startAttribution();
  }

  override setOnlineData({ gameConfig }: OnlineRecord): void {
    // Without a game configuration the promoted status is left alone as well.
    if (!gameConfig) return;
    if (isRecord(gameConfig.installShortcut)) this.offers.setConfig(gameConfig.installShortcut);
    this.checkPromoteUser();
  }

  override checkPromoteUser(): void {
    if (!this.host.getLaunchOptionsSync) return;
    // Goes first, because `checkUserType` consults the local query data.
    this.takeLaunchQuery();
    this.checkUserType(this.getLaunchOptions());
  }

  /** Players count by how they came last, unless a query that is kept here says otherwise. */
  private checkUserType({ from }: LaunchOptions): void {
    // `local` wins over every `from`, even `search`. Ways in that neither branch names, such as
    // `sidebar_new`, leave the status as it was.
    if (getLocalQueryData().local || from === 'dsp') SdkUser.setPromote();
    else if (from === 'search' || from === 'game_center') resetPromoted();
  }

  override onShow(): void {
    tell(this.host, 'onShow', (how = {}) => {
      this.checkIsSliderBarLaunch(how);
      // Goes out before the user type is judged anew, so the spot settings are not yet applied for
      // a changed type at this point.
      SdkEvent.emit(SdkEventType.onGameShow);
      const before = SdkUser.getUserType();
      this.checkUserType(how);
      // Only a change of type calls for other spot settings; an ordinary return leaves them in
      // place.
      if (SdkUser.getUserType() !== before) applySpotConfig();
    });
  }

  /** The host wants somebody to hear of it. */
  override onHide(): void {
    tell(this.host, 'onHide', () => {});
  }

  private checkIsSliderBarLaunch({ from }: LaunchOptions): void {
    // Overwritten at each return, so it tells of the latest way in, not of the first.
    this._isSliderBarLaunch = from === 'sidebar_new';
  }
  override async checkSliderBarIsAvaliable(): Promise<boolean> {
    return true;
  }

  private screen() {
    // A host that does not tell its height counts as 0 high; the width falls back to 0 in the
    // parent.
    const { screenWidth: width, screenHeight: height = 0 } = this.getSystemInfoSync();
    return { width, height };
  }

  private checkVersion(oldest: OldestVersion): boolean {
    return isVersionAtLeast(this.getSystemInfoSync().version ?? '', oldest);
  }

  override loadBannerADs(): void {
    if (!this.bannerOff) super.loadBannerADs();
  }
  override showBanner(): void {
    // Comes before the checks: a return planned by `hideBanner` is dropped even when this request
    // is turned down.
    this.banners.cancelRestart();
    if (!spotSettings.ad_offer) logInfo('ad_offer控制banner广告未开启');
    else if (this.bannerOff) logInfo('用户手动关闭，此次小游戏启动周期内不会再展示出banner广告');
    else if (!this.checkVersion(BANNERS_SINCE)) logInfo('app版本过低, 无法显示banner');
    else super.showBanner();
  }
  /** A banner that a game hides comes back after a while, unless it is hidden for good. */
  override hideBanner(force = false): void {
    // When nothing was hidden, the method ends here, and a return planned by an earlier hide stays
    // planned.
    if (!this.banners.hide()) return;
    this.banners.cancelRestart();
    if (!force) this.banners.restartBanner();
  }
  private turnBannersOff(): void {
    this.bannerOff = true;
    // Forced, so that no return is planned for a banner the player did not want.
    this.hideBanner(true);
  }

  override loadSoptADs(): void {
    // Made once; later calls keep the same units and their handlers.
    this.spotADs ??= keptSpots(this, (_, adUnitId) => ({ close: () => this.afterSpot(adUnitId) }));
  }
  override async showSysSpot(): Promise<boolean> {
    // Moves the turn on even if this id has no unit. In that case the answer is false and no
    // request is reported.
    const id = this.nextSpotID();
    const spot = this.spotADs?.get(id);
    if (!spot) return false;
    adTrackPust('request', 'spot', id);
    return shows(spot);
  }
  /** Players from campaigns may get a video on top, for which there is no reward. */
  private afterSpot(adUnitId: string): void {
    // The show is reported when the interstitial closes, not when it appears.
    adTrackPust('show', 'spot', adUnitId);
    this.plkSDK?.reportAdInterstitial({ adUnitId });
    // The extra video is left out while the game already waits for one.
    if (SdkUser.isPromoteUser() && spotSettings.spotPostVideo && !this.awaitsVideo) showVideo();
  }

  /** Plays a reward video after which the player may watch more, and tells whether it was watched. Pledged. */
  async showMultitonVideoAd(
    callback: (watched: boolean) => void,
    options: MultitonOptions = {},
  ): Promise<void> {
    // On an older app the callback is never called, and neither is it when the play ends with
    // undefined. Callers can count on an answer only for true or false.
    if (!this.checkVersion(SECOND_VIDEO_SINCE)) return;
    // Taken once, so that all reports of one chain of videos carry the same id.
    const adUnitId = this.getVideoSysID();
    const watched = await playMultitonVideo(this.host, adUnitId, options, (closing) =>
      this.plkSDK?.reportAd({ adUnitId, isEnded: closing?.isEnded, count: closing?.count }),
    );
    if (watched !== undefined) callback(watched);
  }

  override installShortcut(): Promise<boolean | undefined> {
    return this.offers.installShortcut();
  }
  override hasShortcutInstalled(): Promise<boolean> {
    return this.offers.hasShortcutInstalled();
  }

  override async shareAppMessage(): Promise<boolean> {
    // `ask` answers with an outcome instead of throwing, so a failed share comes out as false.
    return (await ask(this.host, 'shareAppMessage')).ok;
  }

  /** The host has no clipboard for games. */
  override async setClipboardData(text: unknown): Promise<void> {
    logInfo(text);
    // Rejects with a plain string, not an Error, so a catcher finds no `message` on it.
    throw '快手不支持写入粘贴板';
  }
}
