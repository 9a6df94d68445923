/*
 * Connects the game's SDK to the Toutiao host: launch, login, ads, screen recording, sharing and
 * jumps to other games. The scene by which the player arrives sets the side bar flag at launch and
 * on each return, and the promotion mark whenever checkPromoteUser runs. The online record passes
 * through setOnlineData, which hands its settings to the recorder and the offers before it judges
 * promotion again. Ads are handled by shared classes, which get only the ways of this host from
 * here.
 */
import { SdkEventType, VideoAdState } from '../core/constants.ts';
import { logInfo } from '../core/log.ts';
import { isRecord, type OnlineRecord } from '../core/online/record.ts';
import { page } from '../core/page.ts';
import { SdkEvent } from '../core/tools/SdkEvent.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { loads, loadsItself } from './ads/AdUnit.ts';
import { tellKitOfAd } from './ads/analytics.ts';
import { Banners } from './ads/Banners.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { freshSpots } from './ads/spots.ts';
import { MiniProgramHost } from './MiniProgramHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { Toutiao } from './runtime/miniPrograms.ts';
import { getOpenId } from './start/openid.ts';
import { resetPromoted } from './start/promotion.ts';
import { Offers } from './toutiao/Offers.ts';
import { type LuPingShareResult, ScreenRecorder } from './toutiao/ScreenRecorder.ts';
import { SIDE_BAR, sceneList } from './toutiao/sceneList.ts';

/** Room for the banner at the bottom, in the host's units. */
const BANNER_HEIGHT = 100;

/** Another game on this host, and what it is to be opened with. */
interface Jump {
  appId?: string;
  /**
   * Sent to the host as the query of the launch options.
   */
  path?: string;
}

/** The way to the Toutiao host. */
export class TtPlatform extends MiniProgramHost {
  /**
   * With declare, no field is created here. A real one could overwrite the host set by the base
   * constructor, and the initialisers below read it.
   */
  declare readonly host: Toutiao;
  /**
   * Each show makes a new unit, and showing waits for the host's own load event. The banner counts
   * as there from the request on, so refusalEndsIt is needed to take that back when loading or
   * showing fails.
   */
  protected override readonly banners = new Banners(this, {
    fresh: true,
    ready: loadsItself,
    refusalEndsIt: true,
    seenBy: 'load',
    // A function, so the screen is measured anew for each banner made. On a screen of 375 by 812,
    // the banner gets top 712 and width 375.
    style: () => {
      const { screenWidth, screenHeight = 0 } = this.getSystemInfoSync();
      return { left: 0, top: screenHeight - BANNER_HEIGHT, width: screenWidth };
    },
  });
  protected override readonly videos = new RewardVideos(this, {
    ready: loads,
    seenBy: 'load',
    closedWithoutWord: VideoAdState.complete,
    kit: 'of show and end',
  });
  protected override readonly spots = freshSpots(this, { ready: loads });

  /**
   * Field initialisers run right after super returns, so the base constructor must have set the
   * host by then.
   */
  private readonly offers = new Offers(this.host);
  private readonly recorder = new ScreenRecorder(this.host);

  /** The player's other ids on this host. */
  anonymous_openid?: unknown;
  /**
   * Both ids stay undefined until login has had an answer from getOpenId.
   */
  unionid?: unknown;

  constructor() {
    super('tt', page.tt);
  }

  override init(): void {
    // The first scene comes from the launch options; later ones arrive through onShow.
    this.checkIsSliderBarLaunch(this.getLaunchOptions().scene);
  }

  override async login(): Promise<void> {
    await this.getNetworkType();
    const login = await this._login();
    // Without a login from the host, the method ends quietly and the ids stay unset. A rejection
    // by getOpenId, in contrast, reaches the caller.
    if (!login) return;
    const { code, anonymousCode = '' } = login;
    const player = await getOpenId({ code, anonymityCode: anonymousCode });
    this.anonymous_openid = player.anonymous_openid;
    this.unionid = player.unionid;
  }

  override setOnlineData({ gameConfig }: OnlineRecord): void {
    // A record without gameConfig keeps the earlier topics and shortcut settings. One with
    // gameConfig but no list of topics empties the topics, while the shortcut settings change only
    // if a new record of them is there.
    if (gameConfig) {
      const { shareVideoTopics: topics, installShortcut } = gameConfig;
      this.recorder.videoTopics = Array.isArray(topics) ? topics.map(String) : [];
      if (isRecord(installShortcut)) this.offers.shortcutConfig = installShortcut;
    }
    this.checkPromoteUser();
  }

  override checkPromoteUser(): void {
    // A host that can't tell its launch options leaves the player's mark as it was.
    if (!this.host.getLaunchOptionsSync) return;
    this.takeLaunchQuery();
    this.setUserType(this.getLaunchOptions().scene);
  }

  /** Players count by how they have come now. */
  private setUserType(scene: unknown): void {
    // An unlisted scene takes the mark away, so it does not outlast the visit that earned it.
    if (sceneList.has(String(scene))) SdkUser.setPromote();
    else resetPromoted();
  }

  override onShow(): void {
    // The empty default covers a host that calls the listener without details. The flag is set
    // before the event goes out, so listeners to onGameShow already read the new value.
    tell(this.host, 'onShow', ({ scene } = {}) => {
      this.checkIsSliderBarLaunch(scene);
      SdkEvent.emit(SdkEventType.onGameShow);
    });
  }

  private checkIsSliderBarLaunch(scene: unknown): void {
    // The comparison is strict: a missing scene, or one given as a number, makes the flag false.
    this._isSliderBarLaunch = scene === SIDE_BAR;
  }
  override async checkSliderBarIsAvaliable(): Promise<boolean> {
    const answer = await ask(this.host, 'checkScene', { scene: 'sidebar' });
    // A failed question and an answer without isExist both count as no side bar.
    return answer.ok && Boolean(answer.result?.isExist);
  }
  /**
   * Tells only whether the host has the function; checkSliderBarIsAvaliable asks the host itself.
   */
  override canJumpSliderBar(): boolean {
    return Boolean(this.host.navigateToScene);
  }
  override jumpSliderBar(): void {
    void ask(this.host, 'navigateToScene', { scene: 'sidebar' });
  }

  override installShortcut(): Promise<boolean> {
    return this.offers.installShortcut();
  }
  override hasShortcutInstalled(): Promise<boolean> {
    return this.offers.hasShortcutInstalled();
  }
  override installCommonUse(): Promise<boolean | undefined> {
    return this.offers.installCommonUse();
  }

  /** Logs when the player adds the game to the favourites or takes it out. Pledged. */
  onFavoriteStateChange(): boolean {
    tell(this.host, 'onFavoriteStateChange', (change) => logInfo('收藏状态变化', change));
    // A fixed answer: changes reach only the log, never the caller.
    return false;
  }

  override startLuPing(seconds: number): void {
    this.recorder.start(seconds);
  }
  override pauseLuPing(): void {
    this.recorder.pause();
  }
  override resumeLuPing(): void {
    this.recorder.resume();
  }
  override stopLuPing(): void {
    this.recorder.stop();
  }
  override shareLuPing(call: (result: LuPingShareResult) => void): void {
    // Turns the recorder's promise into a callback, which gets its result later and never during
    // this call.
    void this.recorder.share().then(call);
  }

  /** The analytics kit counts each request as an ad. */
  override showRewardedVideoAd(): void {
    super.showRewardedVideoAd();
    // Counted right after the request, without waiting to learn whether a video is shown.
    tellKitOfAd();
  }

  override showToast(title: string): void {
    void ask(this.host, 'showToast', { title });
  }

  override async shareAppMessage(): Promise<boolean> {
    const desc = this.ptAdConfig.qqShareTitle ?? '';
    return (await ask(this.host, 'shareAppMessage', { desc })).ok;
  }

  /** On iPhones the host opens no other game. */
  override async jumpApp({ appId = '', path = '' }: Jump = {}): Promise<boolean> {
    // Returns before the host is asked, so no window opens there.
    if (this.getSystemInfoSync().platform === 'ios') return false;
    const game = { appId, query: path, extraData: {} };
    const { ok } = await ask(this.host, 'showMoreGamesModal', { appLaunchOptions: [game] });
    logInfo(ok ? 'toutiao jumpApp success' : 'toutiao jumpApp fail');
    return ok;
  }

  override quitGame(): void {
    void ask(this.host, 'exitMiniProgram', { isFullExit: true });
  }
}
