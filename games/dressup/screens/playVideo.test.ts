import { afterEach, expect, test, vi } from 'vitest';
import { gSdk } from '../../../common/adapter/Platform.ts';
import type { TavoSdk } from '../../../sdk/index.ts';
import { playVideo } from './playVideo.ts';

afterEach(() => {
  globalThis.tavoSdk = undefined;
});

test.each([
  ['paid', undefined],
  ['come too late to be paid', false],
])('the SDK learns of a video that has %s, and tells the player', (_, outcome) => {
  const showVideoAd = vi.fn<TavoSdk['showVideoAd']>();
  globalThis.tavoSdk = { showVideoAd } as unknown as TavoSdk;
  gSdk.init();
  playVideo(() => outcome);
  expect(showVideoAd.mock.lastCall![0]!()).toBe(outcome);
});
