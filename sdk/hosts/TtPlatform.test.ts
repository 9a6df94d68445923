/*
 * Runs the Toutiao adapter against a fake host that startInside sets up, and checks launch scenes,
 * banners, login, the favourites guide and the sharing of recordings. A test changes what the host
 * does through its options, handlers or manner, then lets time pass with wait before it looks at
 * the result. Timers are faked before each test and finish runs after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SdkManager } from '../core/SdkManager.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

test.each([
  ['021036', true, true],
  ['065003', true, false],
  ['000000', false, false],
])('scene %s: promoted %s, by the side bar %s', async (scene, promoted, sideBar) => {
  // One launch scene feeds two separate answers: init compares it with the side bar's scene, and
  // checkPromoteUser looks it up in the scene list. So '065003' promotes the player without
  // counting as a side bar launch.
  const { host } = await startInside('tt', { runtime: { getLaunchOptionsSync: () => ({ scene }) } });
  expect(SdkUser.isPromoteUser()).toBe(promoted);
  expect(state.sdk.isSliderBarLaunch()).toBe(sideBar);
  // Coming back to the game through the side bar must replace the answer from the launch, even
  // where that was false.
  host.handlers.onShow!({ scene: '021036' });
  expect(state.sdk.isSliderBarLaunch()).toBe(true);
});

test('a banner that the host has loaded, but refuses to show, does not count as there', async () => {
  const { host, wait } = await startInside('tt');
  state.sdk.showBanner();
  // The banner counts as there on request, before the host has answered; only the later refusal
  // takes that back.
  expect(state.sdk.hasBanner).toBe(true);
  host.manner = 'refuses';
  await wait();
  expect(state.sdk.hasBanner).toBe(false);
});

test("the login's codes reach the server as the host gave them", async () => {
  const { sent } = await startInside('tt');
  // The request path is relative, so URL needs some base. The space and the ampersand in the code
  // would break the query if they were not encoded.
  const { searchParams } = new URL(sent.find(({ path }) => path.includes('getOpenId'))!.path, 'https://x');
  expect(Object.fromEntries(searchParams)).toEqual({ code: 'a b&c', anonymityCode: 'd' });
});

test('the favourites are offered once, and only where the record allows it', async () => {
  const { host, wait } = await startInside('tt');
  // The second request follows at once, while the first is still open.
  for (let request = 0; request < 2; request++) void SdkManager.installCommonUse();
  await wait();
  expect(host.timesAsked('showFavoriteGuide')).toBe(1);
  SdkManager.setOnlineData({ gameConfig: { installShortcut: { addCommonUseNum: 5 } } });
  void SdkManager.installCommonUse();
  await wait();
  expect(host.timesAsked('showFavoriteGuide')).toBe(1);
});

test('a recording can be shared once; a failed try can be repeated', async () => {
  // Holds the listener that the adapter registers through onStop, so that the test can deliver a
  // finished recording when it likes.
  let stopped = (_recording: { videoPath?: string }) => {};
  let refusal: string | undefined;
  const recorder = {
    start() {},
    pause() {},
    resume() {},
    stop() {},
    onStop(call: typeof stopped) {
      stopped = call;
    },
  };
  const shared = vi.fn();
  const { wait } = await startInside('tt', {
    gameConfig: { shareVideoTopics: ['toys'] },
    runtime: {
      getGameRecorderManager: () => recorder,
      shareAppMessage({
        success,
        fail,
        extra,
      }: {
        success(): void;
        fail(error: object): void;
        extra: object;
      }) {
        shared(extra);
        if (refusal) fail({ errMsg: refusal });
        else success();
      },
    },
  });
  const share = async () => {
    const told = vi.fn();
    SdkManager.shareLuPing(told);
    await wait();
    // Whatever the result, no block may be left visible once sharing has been answered.
    expect(state._block?.visible).toBe(false);
    return told.mock.lastCall?.[0];
  };
  // Nothing has been recorded yet, so there is nothing to share and the answer is 2.
  expect(await share()).toBe(2);
  SdkManager.startLuPing();
  SdkManager.stopLuPing();
  // A record without settings leaves the topics as they are.
  SdkManager.setOnlineData({});
  stopped({ videoPath: 'video' });
  // The order matters. A cancel wins over 'too short' in the same message, and three failures
  // leave the recording usable. The first success gives 0 and uses it up, so the last try gives 2
  // although the host would accept it.
  for (const [message, result] of [
    ['cancel, too short', 3],
    ['too short', 1],
    ['busy', 2],
    [undefined, 0],
    [undefined, 2],
  ] as const) {
    refusal = message;
    expect(await share()).toBe(result);
  }
  expect(shared).toHaveBeenLastCalledWith({ videoPath: 'video', videoTopics: ['toys'] });
});
