import { VideoAdState } from '../core/constants.ts';
import { within } from '../core/hall/within.ts';
import type { LaunchOptions, ModalOptions } from '../core/host/PlatformBase.ts';
import { logInfo } from '../core/log.ts';
import { page } from '../core/page.ts';
import { hasShortcutInstalled, installShortcut } from '../core/services/shortcut.ts';
import { state } from '../core/state.ts';
import { succeeds } from './ads/AdUnit.ts';
import { Banners } from './ads/Banners.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { showAd } from './ads/showAd.ts';
import { keptSpots } from './ads/spots.ts';
import type { Units } from './ads/units.ts';
import { NativeSpots } from './huawei/NativeSpots.ts';
import { QuickGameHost } from './QuickGameHost.ts';
import { ask, tell } from './runtime/ask.ts';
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
    style: () => ({ ...BANNER, left: 0, top: (this.getSystemInfoSync().screenHeight ?? 0) - BANNER.height }),
  });
  protected override readonly videos = new RewardVideos(this, {
    loadsNext: 'after its show',
    seenBy: 'load',
    closedWithoutWord: VideoAdState.complete,
  });
  private readonly nativeSpots = new NativeSpots(this);
  /** Interstitials stay; the next one is always loaded ahead. */
  private spotADs: Units | undefined;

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

  override getLaunchOptions(): LaunchOptions {
    return tell(this.host, 'getLaunchOptionsSync') ?? {};
  }

  override onShow(): void {
    tell(this.host, 'onShow', () => this.nativeSpots.seenAgain());
  }

  override loadSoptADs(): void {
    if (this.spotADs) return;
    this.spotADs = keptSpots(this);
    this.preloadSysSpot();
  }

  override async showSysSpot(): Promise<boolean> {
    const id = this.nextSpotID();
    const showing = showAd('spot', id, this.spotADs?.get(id));
    this.preloadSysSpot();
    return showing;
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
    if (!answer.ok) return;
    if (answer.result?.confirm) {
      options.confirm?.();
      options.success?.({});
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
