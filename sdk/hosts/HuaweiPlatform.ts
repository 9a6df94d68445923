import { VideoAdState } from '../core/constants.ts';
import { within } from '../core/hall/within.ts';
import { type LaunchOptions, type ModalOptions, PlatformBase } from '../core/host/PlatformBase.ts';
import { logInfo, textOf } from '../core/log.ts';
import { page } from '../core/page.ts';
import { adTrackPust } from '../core/report/facade.ts';
import { hasShortcutInstalled, installShortcut } from '../core/services/shortcut.ts';
import { state } from '../core/state.ts';
import { shows, succeeds } from './ads/AdUnit.ts';
import { Banners } from './ads/Banners.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { keptSpots } from './ads/spots.ts';
import type { Units } from './ads/units.ts';
import { NativeSpots } from './huawei/NativeSpots.ts';
import { QuickGameHost } from './QuickGameHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { HostInfo } from './runtime/HostRuntime.ts';
import type { Huawei } from './runtime/quickGames.ts';

/** The host's banners have this size, whatever the phone. */
const BANNER = { width: 360, height: 57 };
/** Players may have to type their real names; after this, the SDK goes on beside it. */
const LOGIN_MS = 60_000;

/** The way to the Huawei quick-game host. */
export class HuaweiPlatform extends QuickGameHost {
  declare readonly host: Huawei;
  protected override readonly banners = new Banners(this, {
    seenBy: 'load',
    thereBy: 'load',
    style: () => {
      const { screenHeight = 0 } = tell(this.host, 'getSystemInfoSync') ?? {};
      return { ...BANNER, left: 0, top: screenHeight - BANNER.height };
    },
  });
  protected override readonly videos = new RewardVideos(this, {
    loadsNext: 'after its show',
    seenBy: 'load',
    closedWithoutWord: VideoAdState.complete,
  });
  private readonly nativeSpots = new NativeSpots(this);
  /** Interstitials stay; the next one is always loaded ahead. */
  private spotADs: Units | undefined;
  /** Tells the last request whether an interstitial has come. */
  private spotResolver: (shown: boolean) => void = () => {};

  constructor() {
    super('huawei', page.qg);
  }

  override init(): void {
    super.init();
    logInfo('huawei init');
  }

  /** Logs in to the player's game account, for which the host may ask for the real name. */
  override async login(): Promise<void> {
    await within(LOGIN_MS, this._login());
  }
  private async _login(): Promise<void> {
    const appid = String(this.ptAdConfig.appId ?? '');
    const login = await ask(this.host, 'gameLoginWithReal', { forceLogin: 1, appid });
    if (!login.ok) this.showToast('需要成功登录才能进入游戏\n请检查网络与登录状态后点击重试');
  }

  /** In the units of the game's stage. */
  override getSystemInfoSync(): HostInfo {
    return PlatformBase.prototype.getSystemInfoSync.call(this);
  }

  override getLaunchOptions(): LaunchOptions {
    return tell(this.host, 'getLaunchOptionsSync') ?? {};
  }

  override onShow(): void {
    tell(this.host, 'onShow', () => this.nativeSpots.seenAgain());
  }

  override loadSoptADs(): void {
    if (this.spotADs) return;
    this.spotADs = keptSpots(this, (_, adUnitId) => ({
      load: () => {
        adTrackPust('show', 'spot', adUnitId);
        this.spotResolver(true);
      },
      error: () => this.spotResolver(false),
    }));
    this.preloadSysSpot();
  }

  /** Whatever the host says next of an interstitial is the answer. */
  override showSysSpot(): Promise<boolean> {
    const id = this.nextSpotID();
    const spot = this.spotADs?.get(id);
    return new Promise((resolve) => {
      this.spotResolver = resolve;
      if (spot) {
        adTrackPust('request', 'spot', id);
        void shows(spot);
      } else resolve(false);
      this.preloadSysSpot();
    });
  }

  private preloadSysSpot(): void {
    const next = this.spotADs?.get(this.getSoptSysID());
    if (next) void succeeds(() => next.load());
  }

  override loadNativeADs(): void {
    this.nativeSpots.load();
  }
  override showNativeSpot(): Promise<boolean> {
    return this.nativeSpots.show();
  }

  override async installShortcut(): Promise<boolean> {
    return (await ask(this.host, 'installShortcut', { message: '添加游戏图标到桌面' })).ok;
  }

  /** When the host doesn't know, no prompt follows. */
  override async hasShortcutInstalled(): Promise<boolean> {
    const answer = await ask(this.host, 'hasShortcutInstalled');
    return !answer.ok || Boolean(answer.result);
  }

  override async showModal(options: ModalOptions): Promise<void> {
    const answer = await ask(this.host, 'showModal', {
      title: options.title ?? '',
      content: options.content ?? '',
      showCancel: options.showCancel ?? true,
      cancelText: options.cancelText ?? '取消',
      cancelColor: options.cancelColor ?? '#576B95',
      confirmText: options.confirmText ?? '确定',
      confirmColor: options.confirmColor ?? '#576B95',
    });
    if (!answer.ok) return logInfo(textOf(answer.failure.told));
    if (answer.result?.confirm) {
      options.confirm?.();
      options.success?.();
    } else if (answer.result?.cancel) {
      options.cancel?.();
      options.fail?.();
    }
  }

  /** Ends the player's account on this device, and the game with it. */
  override async clearData(): Promise<void> {
    if (!state.isShenhe() && !(await hasShortcutInstalled())) await installShortcut(true);
    super.clearData();
    this.showToast('注销成功');
    this.quitGame();
  }
}
