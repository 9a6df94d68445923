import type { AdCall } from '../../../../common/adapter/AdsData.ts';
import type { AdsType, SdkPlat } from '../../../../common/adapter/kinds.ts';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { SdkBase } from '../../../../common/adapter/SdkBase.ts';

const NOTED = [
  ...(['showBanner', 'hideBanner', 'hideBannerqx', 'hide_banner', 'bannerMoveBy', 'showAppBoxAd'] as const),
  ...(['hideBlockAd', 'destroyBlockAd', 'reportAdShow', 'reportAdClick'] as const),
] as const;

/** How a video or a jump ends on the host; `untold`: it says nothing of it. */
type Ending = 'well' | 'early' | 'never shown' | 'untold';

/** An adapter for a host of the publisher's that does as it is told, and notes what it is asked. */
export class ScriptedAdapter extends SdkBase {
  readonly asked: [call: string, ...given: unknown[]][] = [];
  /** Somebody may want to see it live. */
  heard: (call: string, ...given: unknown[]) => void = () => {};
  ending: Ending = 'well';
  blockAd = false;
  nativeData: Record<string, unknown> | undefined;
  override openId = 'player';

  constructor() {
    super();
    for (const name of NOTED) this[name] = (...given: unknown[]) => this.note(name, ...given);
  }

  override shareRecordVideo = (shared: unknown): void => {
    this.note('shareRecordVideo');
    (shared as (isShared: boolean) => void)(this.ending === 'well');
  };
  override getappId(): string {
    return 'game';
  }
  override showAds(kind: AdsType, show?: AdCall, close?: AdCall): void {
    this.note('showAds', kind);
    if (this.ending === 'never shown') show?.(false);
    else if (this.ending !== 'untold') close?.(this.ending === 'well');
  }
  override showBlockAd(show = true): boolean {
    this.note('showBlockAd', show);
    return this.blockAd;
  }
  override getNativeData(): undefined {
    return this.nativeData as undefined;
  }
  override navigateToMiniProgram(row: unknown, success?: () => void, fail?: () => void, done?: () => void) {
    this.note('navigateToMiniProgram', row);
    if (this.ending === 'well') success?.();
    else fail?.();
    done?.();
  }
  override showMoreGamesModal(
    list: unknown,
    _success?: () => void,
    _fail?: () => void,
    _complete?: () => void,
    shown?: (result: number) => void,
  ): void {
    this.note('showMoreGamesModal', list);
    shown?.(this.ending === 'well' ? 0 : 1);
  }

  timesAsked(call: string): number {
    return this.asked.filter(([name]) => name === call).length;
  }

  private note(call: string, ...given: unknown[]): void {
    this.asked.push([call, ...given]);
    this.heard(call, ...given);
  }
}

/** Lets the game run as if it were on that host. */
export function playHost(host: SdkPlat): ScriptedAdapter {
  const adapter = new ScriptedAdapter();
  gSdk.sdk = adapter;
  gSdk.isSDK = (other) => other === host;
  return adapter;
}

/** Back in the app. */
export function leaveHost(): void {
  Reflect.deleteProperty(gSdk, 'isSDK');
  gSdk.init();
}
