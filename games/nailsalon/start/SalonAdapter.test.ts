/*
 * Checks that a video request ends in its close call at once with `false`, while a game portal
 * request calls nobody back.
 */
import { expect, it, vi } from 'vitest';
import { AdScreen, AdsType } from '../../../common/adapter/kinds.ts';
import { SalonAdapter } from './SalonAdapter.ts';

it('has no ads, and tells whoever waits for the end of one at once', () => {
  const sdk = new SalonAdapter();
  const closed = vi.fn();
  sdk.showAds(AdsType.VIDEO, undefined, closed);
  const { isShow, adsIndex } = sdk.getAdsData(AdsType.VIDEO)!;
  expect([closed.mock.calls, isShow, adsIndex]).toEqual([[[false, undefined]], false, AdScreen.SCREEN_NONE]);
  sdk.showAds(AdsType.GAME_PORTAL, undefined, closed);
  // The 1 is still the video's call, as both requests share `closed`.
  expect([closed.mock.calls.length, sdk.getAdsData(AdsType.GAME_PORTAL)!.isShow]).toEqual([1, true]);
});
