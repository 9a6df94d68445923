/*
 * Connects the game's SDK to the vivo quick-game host, with its ads, boxes of other games,
 * campaign rules, toasts and clipboard. Rules from the online record are kept here and compared
 * with the extra data that came with the player. Boxes and their entry take their ids in turns,
 * and the entry's events reach whoever waits for it through a field that each request replaces.
 */
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { VideoAdState } from '../core/constants.ts';
import type { LaunchOptions } from '../core/host/PlatformBase.ts';
import { logInfo } from '../core/log.ts';
import { isRecord, type OnlineRecord } from '../core/online/record.ts';
import { page } from '../core/page.ts';
import { SdkUtils } from '../core/tools/SdkUtils.ts';
import { shows } from './ads/AdUnit.ts';
import { Banners } from './ads/Banners.ts';
import { showBoxBanner } from './ads/boxBanner.ts';
import { FreshAds } from './ads/FreshAds.ts';
import { RewardVideos } from './ads/RewardVideos.ts';
import { freshSpots } from './ads/spots.ts';
import { Turns } from './ads/Turns.ts';
import { idsOf } from './ads/units.ts';
import { QuickGameHost } from './QuickGameHost.ts';
import { ask, tell } from './runtime/ask.ts';
import type { Vivo } from './runtime/quickGames.ts';
import { keepPromoted } from './start/promotion.ts';

/** A field by which users from campaigns are known; without a value, it only has to be there. */
interface PromotionRule {
  /**
   * A rule without a key matches nobody.
   */
  key?: string;
  value?: unknown;
}

/** The way to the vivo quick-game host. */
export class VivoPlatform extends QuickGameHost {
  declare readonly host: Vivo;
  /**
   * After a close, Banners asks for a new one when state.refreshBannerTime has passed, and refuses
   * requests until then.
   */
  protected override readonly banners = new Banners(this, { seenBy: 'load', comesBackAfter: 'close' });
  protected override readonly videos = new RewardVideos(this, {
    loadsNext: 'after its end',
    seenBy: 'load',
    closedWithoutWord: VideoAdState.uncomplete,
  });
  protected override readonly spots = freshSpots(this);
  private readonly templates = new FreshAds({
    kind: 'custom',
    name: 'customAd',
    // On a host without this kind of ad the call gives undefined instead of throwing.
    make: (adUnitId) => this.host.createCustomAd?.({ adUnitId, style: { gravity: 'center' } }),
  });

  private readonly boxBannerIds = new Turns(idsOf(this.ptAdConfig, 'boxBanner'));
  private readonly boxPortIds = new Turns(idsOf(this.ptAdConfig, 'boxPort'));
  /** The entry to other games; it is there again when the player comes back from them. */
  private readonly boxPortals = new FreshAds({
    kind: 'boxPort',
    name: '互推盒子九宫格广告',
    make: (posId) => this.host.createBoxPortalAd?.({ posId }),
    // shows catches a refusal, so its promise can be dropped. The error handler looks up
    // portalLost only when it runs, and so reaches the latest request rather than the empty
    // function set at the start.
    events: (entry) => ({ close: () => void shows(entry), error: () => this.portalLost() }),
  });
  /** Answers whoever waits for that entry. */
  private portalLost = () => {};

  /**
   * Undefined until a record brings rules; until then checkPromoteUser decides nothing.
   */
  private vivoAdUserParam: PromotionRule[] | undefined;

  constructor() {
    super('vivo', page.qg);
  }

  override login(): Promise<void> {
    // No player id is fetched here; login is done once the network type is known.
    return this.getNetworkType();
  }

  /** What the page or app handed over that has led the player here. */
  override getLaunchOptions(): LaunchOptions {
    const extraData = tell(this.host, 'getEnterOptionsSync')?.referrerInfo?.extraData;
    // Anything but a record becomes an empty one, so callers can look up fields without a check.
    return isRecord(extraData) ? extraData : {};
  }

  override setOnlineData({ gameConfig }: OnlineRecord): void {
    const rules = gameConfig?.PromoteUserParam?.vivoAdUserParam;
    // The record may hold one rule or a list: { key: 'from' } becomes [{ key: 'from' }], and a
    // list stays as it is. Entries that are no records are dropped. A record without rules keeps
    // the earlier ones.
    if (rules) this.vivoAdUserParam = [rules].flat().filter(isRecord);
    this.checkPromoteUser();
  }

  /** The online record says by what users from campaigns are known. */
  override checkPromoteUser(): void {
    const rules = this.vivoAdUserParam;
    if (!rules || !this.host.getEnterOptionsSync) return;
    const given = this.getLaunchOptions();
    // One matching rule is enough. With { from: '7' }, the rule { key: 'from', value: 7 } matches,
    // as both become '7'. With { from: '' }, a rule without a value matches too, because only a
    // missing field counts as not found.
    const cameByCampaign = rules.some(({ key, value }) => {
      const found = key ? given[key] : undefined;
      return found !== undefined && (value === undefined || String(found) === String(value));
    });
    keepPromoted('zvVIVO_isAduser', cameByCampaign);
  }

  override async showTemplateSpot(): Promise<boolean> {
    return this.templates.show(this.nextTemplateID());
  }
  override hideTemplateSpot(): void {
    this.templates.hide();
  }

  override async showMoreGameBanner(node?: Node2D): Promise<boolean> {
    // The id is left open, since showBoxBanner gets the turns along with this function.
    const make = (posId: string) => this.host.createBoxBannerAd?.({ posId });
    return showBoxBanner(this, node, this.boxBannerIds, make, true);
  }

  override async showMoreGameBtn(): Promise<boolean> {
    if (!this.host.createBoxPortalAd) {
      logInfo('暂不支持互推盒子相关 API');
      return false;
    }
    // The host may report a failed load only through the error event, which would leave show
    // waiting. The race lets that event answer false; if show has answered first, a later error
    // changes nothing.
    const { promise: lost, resolve } = SdkUtils.withResolvers<false>();
    this.portalLost = () => resolve(false);
    return Promise.race([this.boxPortals.show(this.boxPortIds.next()), lost]);
  }
  hideMoreGameBtn(): void {
    this.boxPortals.hide();
  }
  /**
   * Does the same as hideMoreGameBtn, under the name that the base class knows.
   */
  override closeBoxPortalAd(): void {
    this.hideMoreGameBtn();
  }

  override showToast(message: string): void {
    void ask(this.host, 'showToast', { message });
  }

  override async setClipboardData(text: unknown): Promise<void> {
    const copied = await ask(this.host, 'setClipboardData', { text: String(text) });
    // Callers learn of a failure by a rejected promise, not by a returned value.
    if (!copied.ok) throw copied.failure;
    logInfo('handling success');
  }

  override async installShortcut(): Promise<boolean> {
    const installed = await super.installShortcut();
    logInfo(installed ? '创建成功' : '创建失败');
    return installed;
  }
}
