import { expect, it, vi } from 'vitest';
import { AdsType } from '../../../common/adapter/kinds.ts';
import { SalonAdapter } from './SalonAdapter.ts';

it('has no ads, and tells whoever waits for the end of one at once', () => {
  const sdk = new SalonAdapter();
  const closed = vi.fn();
  sdk.showAds(AdsType.VIDEO, undefined, closed);
  expect([closed.mock.calls, sdk.getAdsData(AdsType.VIDEO)!.isShow]).toEqual([[[false, undefined]], false]);
  sdk.showAds(AdsType.GAME_PORTAL, undefined, closed);
  expect([closed.mock.calls.length, sdk.getAdsData(AdsType.GAME_PORTAL)!.isShow]).toEqual([1, true]);
});
