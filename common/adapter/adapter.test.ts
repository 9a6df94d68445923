import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '../../engine/time/Clock.ts';
import type { TavoSdk } from '../../sdk/index.ts';
import { AdScreen, AdsType, SdkPlat } from './kinds.ts';
import { gSdk, Platform } from './Platform.ts';

const start = () => {
  gSdk.init();
  return gSdk.sdk;
};

afterEach(() => {
  globalThis.tavoSdk = undefined;
});

it('stands for no single host', () => {
  start();
  expect(gSdk).toBe(Platform.Instance);
  expect([gSdk.isWX, gSdk.isTT, gSdk.isSDK(SdkPlat.None), gSdk.isNotSdk(SdkPlat.None)]).toEqual([
    false,
    false,
    true,
    false,
  ]);
});

it('shows a reward video for any ad, and tells only of its good end', () => {
  const rewards: (() => unknown)[] = [];
  globalThis.tavoSdk = {
    showVideoAd: (reward?: () => unknown) => rewards.push(reward!),
  } as unknown as TavoSdk;
  const [shown, closed] = [vi.fn(), vi.fn()];
  start().showAds(AdsType.INTERSTITIAL, shown, closed);
  expect(closed).not.toHaveBeenCalled();
  rewards[0]!();
  expect([shown.mock.calls, closed.mock.calls]).toEqual([[], [[true]]]);
});

it('has all parts of a game at once', () => {
  const heard: unknown[] = [];
  start().loadSubpackage(
    ['a', 'b'],
    () => heard.push('done'),
    (at) => heard.push(at),
  );
  expect(heard).toEqual([0, 1, 'done']);
});

it('keeps the ads of each kind, and tells whoever waits for one once', () => {
  const sdk = start();
  const ad = sdk.getAdsData(AdsType.VIDEO)!;
  expect(ad.adsIndex).toBe(AdScreen.SCREEN_START);
  expect([sdk.getAdsData(AdsType.VIDEO) === ad, sdk.getAdsData(AdsType.VIDEO, 1)]).toEqual([true, undefined]);
  expect(sdk.createAdsData(AdsType.VIDEO)).toBe(sdk.getAdsData(AdsType.VIDEO, 1));
  const closed = vi.fn();
  ad.setAds(undefined, closed);
  sdk.showVideo(ad);
  ad.close(true);
  expect(closed.mock.calls).toEqual([[false, undefined]]);
});

it('pauses once, and goes on at the first word', () => {
  const sdk = start();
  sdk.pauseGame();
  sdk.pauseGame();
  expect(clock.paused).toBe(true);
  sdk.resumeGame();
  expect([clock.paused, sdk.isPauseGame]).toEqual([false, false]);
});
