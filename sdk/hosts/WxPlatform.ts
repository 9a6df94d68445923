/*
 * Connects the game's SDK to the WeChat host: sharing, login, ads and the button to the game's
 * club. An interstitial is tried first, and a template from CustomSpots steps in when none is
 * shown. Template banners and icons go through CustomAds instead. Banners start with an assumed
 * width and are moved to the lower edge once the host reports their real size.
 */
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { VideoAdState } from '../core/constants.ts';
import { page } from '../core/page.ts';
import { type AdUnit, loads, loadsItself } from './ads/AdUnit.ts';
import { Banners, standAtBottom } from './ads/Banners.ts';
import type { FreshAds } from './ads/FreshAds.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { freshSpots } from './ads/spots.ts';
import { MiniProgramHost, shareFromMenu } from './MiniProgramHost.ts';
import { tell } from './runtime/ask.ts';
import type { ClubButton, WeChat } from './runtime/miniPrograms.ts';
import { type BannerPosition, type BannerType, CustomAds } from './wechat/CustomAds.ts';
import { CustomSpots } from './wechat/CustomSpots.ts';
import { fetchOpenid } from './wechat/openid.ts';

/** Until the host says how wide its banner has become. */
const BANNER_WIDTH = (375 / 130.5) * 100;

/** The way to the WeChat host. */
export class WxPlatform extends MiniProgramHost {
  declare readonly host: WeChat;
  protected override readonly strength = 'medium';
  /**
   * Units are made once for each id and take turns, and they are shown without waiting for a load.
   * A view is reported only after the host has shown the banner.
   */
  protected override readonly banners = new Banners(this, {
    seenBy: 'show',
    // In a window 375 wide, the banner starts with a width of about 287.4 and left at about 43.8.
    // The top of 0 holds until resize.
    style: () => ({ left: (this.window().width - BANNER_WIDTH) / 2, top: 0, width: BANNER_WIDTH }),
    events: (banner) => ({
      resize: () => {
        // The real size is read when the event comes, as it is not known earlier. In a window of
        // 375 by 667, a banner of 300 by 104 moves to left 37.5 and top 563.
        const { realWidth, realHeight } = banner.style ?? {};
        standAtBottom(banner, this.window(), { width: realWidth, height: realHeight });
      },
    }),
  });
  protected override readonly videos = new RewardVideos(this, {
    ready: loads,
    seenBy: 'load',
    closedWithoutWord: VideoAdState.complete,
    kit: 'of the end',
  });
  protected override readonly spots: FreshAds = freshSpots(this, {
    name: '插屏广告',
    ready: loadsItself,
    // An ad that was closed or has failed is taken down through hide. On an error, whoever waits
    // for the load is rejected first, then this runs. The functions read this.spots only when
    // called, after the field has been set.
    events: () => ({ close: () => this.spots.hide(), error: () => this.spots.hide() }),
  });
  /** Stand in for interstitials. */
  private readonly customSpots = new CustomSpots(this);
  private readonly customAds = new CustomAds(this);
  /**
   * Undefined until showForum has made the button, then kept for later calls.
   */
  private _clubBtn: ClubButton | undefined;

  constructor() {
    super('wx', page.wx);
  }

  override init(): void {
    tell(this.host, 'showShareMenu', { withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
    // Gives the host the function that answers when the player shares from its menu.
    tell(this.host, 'onShareAppMessage', shareFromMenu);
  }

  override async login(): Promise<void> {
    const login = await this._login();
    // Without a login from the host, no openid is fetched and login still ends normally.
    if (login) await fetchOpenid(this, login.code);
  }

  private window() {
    // A size that the host leaves out counts as 0, so the sums for the banner's place never get
    // undefined.
    const { windowWidth: width = 0, windowHeight: height = 0 } = this.getSystemInfoSync();
    return { width, height };
  }

  override async showSysSpot(): Promise<boolean> {
    // The template is asked for only once the interstitial has answered false, so the two never
    // compete for the screen.
    return (await super.showSysSpot()) || this.showTemplateSpot();
  }

  override loadTemplateADs(): void {
    this.customSpots.load();
  }
  override showTemplateSpot(): Promise<boolean> {
    return this.customSpots.show();
  }
  override hideTemplateSpot(): void {
    this.customSpots.hide();
  }

  // Pledged: nobody asks for these two kinds yet.

  override showTemplateBanner(
    position: BannerPosition = 'top',
    type?: BannerType,
    owner?: Node2D,
  ): AdUnit | undefined {
    // An owner is optional here, while an icon needs its node to know where to stand.
    return this.customAds.showBanner(position, type, owner);
  }
  override hideTemplateBanner(): void {
    this.customAds.hideBanners();
  }
  override showTemplateIcon(node: Node2D): AdUnit | undefined {
    return this.customAds.showIcon(node);
  }

  override async shareAppMessage(): Promise<boolean> {
    const { qqShareTitle: title, qqShareImageUrl: imageUrl } = this.ptAdConfig;
    tell(this.host, 'shareAppMessage', { title, imageUrl });
    // Says only that the host can share, not that the player has done so; the call above gives no
    // result to wait for.
    return Boolean(this.host.shareAppMessage);
  }

  /** Shows the key to the game's club. The first call says where it stands. */
  override showForum(options: unknown): void {
    // Once there is a button, options are ignored and it reappears where it was. If none could be
    // made, the field stays empty and the next call tries again.
    if (this._clubBtn) tell(this._clubBtn, 'show');
    else this._clubBtn = tell(this.host, 'createGameClubButton', options);
  }
  override closeForum(): void {
    // Hidden rather than destroyed, so showForum can bring the same button back.
    tell(this._clubBtn, 'hide');
  }
}
