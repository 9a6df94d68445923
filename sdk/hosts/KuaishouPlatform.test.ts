/*
 * Runs the Kuaishou adapter in a simulated host on faked timers and checks what the host was asked
 * for. `startInside` starts the SDK and hands back that host, whose records of ads and calls the
 * tests read; `wait` lets pending work settle before each check. Player actions are played by
 * calling the host's handlers or ending an ad by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../engine/time/Clock.ts';
import { SdkManager } from '../core/SdkManager.ts';
import { state } from '../core/state.ts';
import { SdkCache } from '../core/store/SdkCache.ts';
import { fakePage } from '../core/testing/fixtures.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { isVersionAtLeast } from './kuaishou/version.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

// Parts compare as numbers, not as text: 12.9.50 is older than 12.10.30. A system without an entry
// of its own, like Windows, is refused whatever its version.
test.each([
  ['Android', '12.10.30', true],
  ['Android', '12.9.50', false],
  ['iPhone', '12.10.30', false],
  ['iPhone', '12.10.40', true],
  ['Windows', '13', false],
])('%s with version %s can show banners: %s', (userAgent, version, can) => {
  fakePage({ navigator: { userAgent } as Navigator });
  expect(isVersionAtLeast(version, { android: '12.10.30', ios: '12.10.40' })).toBe(can);
});

test('a banner that the game hides comes back; one that the player closes does not', async () => {
  const { host, wait } = await startInside('kuaishou');
  const minute = async () => {
    clock.step(61 * 60);
    await wait();
  };
  // No banner is up yet, so this hide plans no return.
  state.sdk.hideBanner();
  await minute();
  expect(host.seen('createBannerAd')).toHaveLength(0);
  state.sdk.showBanner();
  await wait();
  state.sdk.hideBanner();
  expect(host.seen('createBannerAd')).toHaveLength(0);
  await minute();
  const [banner] = host.seen('createBannerAd');
  banner!.tell('resize', { width: 300, height: 60 });
  // Centred at the bottom of a screen of 400 by 800: (400 - 300) / 2 = 50 and 800 - 60 = 740.
  expect(banner!.style).toMatchObject({ left: 50, top: 740 });
  banner!.end('close');
  state.sdk.showBanner();
  await minute();
  expect(host.seen('createBannerAd')).toHaveLength(0);
});

// The same `launchVideo: 2` plays nothing for a player who comes from the search: only `dsp` opens
// the way to it here.
test.each([
  [{ from: 'dsp', query: { launchVideo: 2 } }, 2, true],
  [{ from: 'dsp', query: { launchVideo: 0 } }, 0, true],
  [{ from: 'search', query: { launchVideo: 2 } }, 0, false],
])('opened by %o: %i videos first, promoted %s', async (options, count, promoted) => {
  const { host } = await startInside('kuaishou', {
    runtime: { getLaunchOptionsSync: () => options },
    watches: true,
  });
  expect(host.ads[0]!.timesShown).toBe(count);
  expect(SdkUser.isPromoteUser()).toBe(promoted);
  // Coming back by another way changes it, and says whether the side bar has led here.
  host.handlers.onShow!({ from: 'search' });
  expect(SdkUser.isPromoteUser()).toBe(false);
  host.handlers.onShow!({ from: 'sidebar_new' });
  expect(state.sdk.isSliderBarLaunch()).toBe(true);
});

test('desktop and often used games are offered in turns, as often as the record allows', async () => {
  const installShortcut = {
    installShortcut: 1,
    installShortcutNum: 3,
    addCommonUse: 1,
    addCommonUseNum: 1,
    startTime: 180,
  };
  const { host, wait } = await startInside('kuaishou', { gameConfig: { installShortcut } });
  const offered = async () => {
    const before = host.asked.length;
    void SdkManager.installShortcut(true);
    await wait();
    // Looks only at calls made since `before`, and picks the first that offers something.
    return host.asked
      .slice(before)
      .map(([call]) => call)
      .find((call) => call.startsWith('add'));
  };
  expect(await offered()).toBeUndefined();
  await wait(180_000);
  const offers = [];
  for (let request = 0; request < 5; request++) offers.push(await offered());
  // The two kinds alternate even when one is used up: the single `addCommonUse` is spent on the
  // second request, so the fourth gets nothing, and the fifth is the third and last shortcut.
  expect(offers).toEqual(['addShortcut', 'addCommonUse', 'addShortcut', undefined, 'addShortcut']);
});

test('watched videos are counted on this phone', async () => {
  const { host, wait } = await startInside('kuaishou');
  // One video watched and one broken off leave a count of 1.
  for (const isEnded of [true, false]) {
    SdkManager.showVideo();
    await wait();
    host.seen('createRewardedVideoAd')[0]!.end('close', { isEnded });
  }
  expect(SdkCache.getItem('showcount_video', 0)).toBe(1);
});
