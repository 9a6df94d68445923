import { type HostName, VideoAdState } from '../core/constants.ts';
import { within } from '../core/hall/within.ts';
import { PlatformBase } from '../core/host/PlatformBase.ts';
import { page } from '../core/page.ts';
import type { Banners } from './ads/Banners.ts';
import type { FreshAds } from './ads/FreshAds.ts';
import type { RewardVideos } from './ads/RewardVideos.ts';
import { ask, tell } from './runtime/ask.ts';
import type { HostInfo, HostRuntime } from './runtime/HostRuntime.ts';

/** Small questions that a host has not answered by then stay open; the start-up goes on. */
const NETWORK_MS = 3000;

/**
 * What the mini-game hosts have in common. An adapter names its host's object on the page, says in what
 * its ads differ, and overrides what its host does in another way.
 */
export abstract class MiniGameHost extends PlatformBase {
  readonly host: HostRuntime;
  /** As the host names it: "wifi", "4g". */
  networkType = '';
  protected readonly banners?: Banners;
  protected readonly videos?: RewardVideos;
  /** Interstitials, where each request gets a new one. */
  protected readonly spots?: FreshAds;
  /** How strong a short vibration is, where the host wants to be told. */
  protected readonly strength?: 'medium';

  constructor(name: HostName, host: unknown) {
    super();
    this.ptName = name;
    this.ptType = 1;
    this.ptAdConfig = page.tavoAd?.[name] ?? {};
    this.host = (host ?? {}) as HostRuntime;
  }

  override loadBannerADs(): void {
    this.banners?.load();
  }
  override showBanner(): void {
    this.banners?.show();
  }
  override hideBanner(): void {
    this.banners?.hide();
  }

  override loadVideoADs(): void {
    this.videos?.load();
  }
  override showRewardedVideoAd(): void {
    if (this.videos) this.videos.show();
    else this.videoResolver(VideoAdState.noParameters);
  }

  override async showSysSpot(): Promise<boolean> {
    return this.spots?.show(this.nextSpotID()) ?? false;
  }
  override hideSysSpot(): void {
    this.spots?.hide();
  }

  /** The interstitial whose turn it is. */
  protected nextSpotID(): string {
    const id = this.getSoptSysID();
    this.spotSysCount++;
    return id;
  }
  protected nextTemplateID(): string {
    const id = this.getTemplateID();
    this.templateCount++;
    return id;
  }

  override async getNetworkType(): Promise<void> {
    const answer = await within(NETWORK_MS, ask(this.host, 'getNetworkType'));
    if (answer?.ok) this.networkType = answer.result?.networkType ?? answer.result?.type ?? '';
  }

  override getSystemInfoSync(): HostInfo {
    const { networkType } = this;
    return { screenWidth: 0, ...tell(this.host, 'getSystemInfoSync'), ...(networkType && { networkType }) };
  }

  override showToast(title: string): void {
    void ask(this.host, 'showToast', { title, icon: 'none' });
  }

  override async setClipboardData(text: unknown): Promise<void> {
    const copied = await ask(this.host, 'setClipboardData', { data: String(text) });
    if (!copied.ok) throw copied.failure;
  }

  override vibrateShort(): void {
    void ask(this.host, 'vibrateShort', this.strength && { type: this.strength });
  }
  override vibrateLong(): void {
    void ask(this.host, 'vibrateLong');
  }
}
