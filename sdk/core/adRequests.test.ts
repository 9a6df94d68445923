/*
 * Plays the phone's part in ad requests and checks who is paid, what the player is told and when
 * the screen is free again. The tests go through `SdkManager` and answer by the page's functions:
 * code 2300 tells that a video begins, 2200 that it has ended and whether it was watched, and the
 * music switch shows that something covers the game or has gone. Phones may leave out, repeat or
 * delay these messages, and most tests stand for one such habit. Timeouts run on fake timers,
 * while the banner's delay counts ticks of the game clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../engine/flat/Label.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { SpotMoment, VideoAdState } from './constants.ts';
import { PlatformBase } from './host/PlatformBase.ts';
import { WebSubPlatform } from './host/WebSubPlatform.ts';
import type { Page } from './page.ts';
import { SdkManager } from './SdkManager.ts';
import { spotSettings } from './spots/settings.ts';
import { connect } from './start/hostData.ts';
import { initSdkRoot } from './start/panels.ts';
import { state } from './state.ts';
import { fakePage, freshSdk } from './testing/fixtures.ts';
import { SdkUser } from './user/SdkUser.ts';

/**
 * `given` is spread last, so a test can replace `showReward`, or take it away by passing
 * `undefined`. Calling this again within a test stands for a later visit.
 */
function inHall(given: Partial<Page> = {}) {
  const page = fakePage({ showReward: vi.fn(), ...given });
  connect(new WebSubPlatform(), {});
  initSdkRoot();
  state._launchTime = Date.now();
  return page;
}

/** The phone shows something over the game, and doesn't say what. */
function coverAndLeave(page: Page): void {
  // Off and on again with neither 2300 nor 2200: the SDK can't tell from this alone whether it was
  // an advert or the video.
  page.morvik_cpp_Calljs_setMusic?.(false);
  page.morvik_cpp_Calljs_setMusic?.(true);
}

/** What toasts say. */
const lines = () =>
  stage.children.flatMap(({ children }) =>
    children.flatMap((part) => (part instanceof Label ? part.text : [])),
  );

beforeEach(() => {
  vi.useFakeTimers();
  freshSdk();
});
afterEach(() => {
  vi.useRealTimers();
  // `spotSettings` is one object for the whole module, so a delay left in it would hold back the
  // ads of later tests.
  Object.assign(spotSettings, { bannerDelay: 0, spotDelay: 0 });
});

test('only a video that was watched to the end pays and says so, and the game stands still until then', async () => {
  const page = inHall();
  const reward = vi.fn();
  for (const [watched, toast] of [
    [false, '---未完成激励视频---'],
    [true, '---成功获取奖励---'],
  ] as const) {
    SdkManager.showVideoAd(reward);
    expect([state._block?.visible, clock.paused]).toEqual([true, true]);
    page.cpp_Calljs?.(2300);
    // 20 s is well past the 8 s after which a video that never begins gives the screen back. Once
    // the begin is told, that limit must no longer free the game.
    await vi.advanceTimersByTimeAsync(20_000);
    expect([state._block?.visible, clock.paused]).toEqual([true, true]);
    page.cpp_Calljs?.('2200', watched);
    await vi.advanceTimersByTimeAsync(0);
    expect([state._block?.visible, clock.paused]).toEqual([false, false]);
    expect(lines().at(-1)).toBe(toast);
  }
  expect(reward).toHaveBeenCalledTimes(1);
  expect(SdkUser.getVideoCount()).toBe(1);
});

// The order matters: the first video shows that this phone tells begins, and the second then comes
// without one. The missing message must not cost the player his reward, though the end comes after
// 15 s, when the 8 s are long over.
test('a video whose begin is not told pays, also after one whose begin was', async () => {
  const page = inHall();
  const reward = vi.fn();
  for (const begins of [true, false]) {
    SdkManager.showVideoAd(reward);
    if (begins) page.cpp_Calljs?.(2300);
    await vi.advanceTimersByTimeAsync(15_000);
    page.cpp_Calljs?.(2200, true);
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(reward).toHaveBeenCalledTimes(2);
});

// With a wait of 9000 ms the 8 s limit has passed, so the game has the screen again before the
// video covers it. The block must then come back for the video.
test.each([
  ['says when a video begins, and brings it at once', true, 0],
  ['says so, and brings it when the game has gone on', true, 9000],
  ['never says so, and brings it at once', false, 0],
  ['never says so, and brings it when the game has gone on', false, 9000],
])('on a phone that %s, nobody can press between its end and the reward', async (_, tellsBegin, wait) => {
  const page = inHall();
  const reward = vi.fn();
  const watch = async () => {
    SdkManager.showVideoAd(reward);
    await vi.advanceTimersByTimeAsync(wait);
    if (tellsBegin) page.cpp_Calljs?.(2300);
    page.morvik_cpp_Calljs_setMusic?.(false);
    await vi.advanceTimersByTimeAsync(15_000);
    page.morvik_cpp_Calljs_setMusic?.(true);
  };
  await watch();
  // The phone shows the game again before it tells the end. In this gap a tap could start
  // something else, so the block has to hold until the reward is paid.
  await vi.advanceTimersByTimeAsync(500);
  expect(state._block?.visible).toBe(true);
  page.cpp_Calljs?.(2200, true);
  await vi.advanceTimersByTimeAsync(0);
  expect([reward.mock.calls.length, state._block?.visible]).toEqual([1, false]);

  // One whose end is never told gives the screen back, too, and so does an advert that is taken for it.
  await watch();
  // Without an end message the block can't wait for ever: 2 s after the game is back, both the
  // block and the pause must be gone.
  await vi.advanceTimersByTimeAsync(2000);
  expect([state._block?.visible, clock.paused]).toEqual([false, false]);
});

test.each(['first', 'while it plays'])(
  'a video that crashes gives the screen back as soon as the phone shows the game again; its begin is told %s',
  async (told) => {
    const page = inHall();
    // Sends the begin at just one of the two places, the one that the row names.
    const begin = (when: string) => when === told && page.cpp_Calljs?.(2300);
    SdkManager.showVideoAd();
    begin('first');
    page.morvik_cpp_Calljs_setMusic?.(false);
    begin('while it plays');
    await vi.advanceTimersByTimeAsync(7000);
    expect(state._block?.visible).toBe(true);
    page.morvik_cpp_Calljs_setMusic?.(true);
    // No 2200 follows, so the return of the game is the one sign that the video is over.
    await vi.advanceTimersByTimeAsync(2000);
    expect(state._block?.visible).toBe(false);
  },
);

test('who is paid nothing, since the offer has gone, is not told of a reward', async () => {
  const page = inHall();
  for (const [answer, told] of [
    [undefined, true],
    [false, false],
  ] as const) {
    // Counts the children of the stage here and hides the helper of the same name. A toast adds a
    // child, so a higher count means that the player was told something.
    const lines = stage.children.length;
    SdkManager.showVideoAd(() => answer);
    page.cpp_Calljs?.(2200, true);
    await vi.advanceTimersByTimeAsync(0);
    expect(stage.children.length > lines).toBe(told);
  }
});

// The text "false" is truthy in JavaScript, so a plain truth test would pay for a video that was
// not watched.
test.each([
  ['1', 1],
  ['false', 0],
])('a phone that tells the end as the text "%s" pays %i times', async (told, times) => {
  const page = inHall();
  const reward = vi.fn();
  SdkManager.showVideoAd(reward);
  page.cpp_Calljs?.(2200, told);
  await vi.advanceTimersByTimeAsync(0);
  expect(reward).toHaveBeenCalledTimes(times);
});

test('the game goes on after a video, even if the phone forgets to say that it shows the game again', async () => {
  const page = inHall();
  SdkManager.showVideoAd();
  page.morvik_cpp_Calljs_setMusic?.(false);
  // The music is never switched on again here, so the end of the video alone must let the clock
  // run.
  page.cpp_Calljs?.(2200, true);
  await vi.advanceTimersByTimeAsync(0);
  expect(clock.paused).toBe(false);
});

test('the player learns at once that the phone refuses a video', async () => {
  // Refuses while `showReward` is still running, so the request must be ready for an answer before
  // the call returns.
  inHall({ showReward: (refused?: () => void) => refused?.() });
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await vi.advanceTimersByTimeAsync(0);
  expect(ended).toHaveBeenCalledExactlyOnceWith(VideoAdState.error);
  expect(state._block?.visible).toBe(false);
});

test('a refusal that comes late, or twice, takes nobody the reward of the next video', async () => {
  const refusals: ((() => void) | undefined)[] = [];
  const page = inHall({ showReward: (refused?: () => void) => void refusals.push(refused) });
  const reward = vi.fn();
  SdkManager.showVideoAd(reward);
  // After 30 s the first video counts as lost, so the next request calls the phone again and gets
  // a refusal callback of its own. `refusals[0]` belongs to the old request and must not end the
  // new one.
  await vi.advanceTimersByTimeAsync(30_000);
  SdkManager.showVideoAd(reward);
  for (let times = 0; times < 2; times++) refusals[0]?.();
  page.cpp_Calljs?.(2200, true);
  await vi.advanceTimersByTimeAsync(0);
  expect(reward).toHaveBeenCalledTimes(1);
});

test('a video that never begins gives the screen back after 8 s', async () => {
  inHall();
  SdkManager.showVideoAd();
  await vi.advanceTimersByTimeAsync(8000);
  expect(state._block?.visible).toBe(false);
});

// The note appears after 1000 ms, so it is missing at 900 and there at 1100. It goes either when
// something covers the game or when the request gives up: 1100 + 7000 = 8100 ms, just past the 8
// s.
test('who has asked for a video that takes its time is told so, until it is there or does not come', async () => {
  const page = inHall();
  for (const end of [
    () => page.morvik_cpp_Calljs_setMusic?.(false),
    () => vi.advanceTimersByTimeAsync(7000),
  ]) {
    SdkManager.showVideoAd();
    await vi.advanceTimersByTimeAsync(900);
    expect(lines()).toEqual([]);
    await vi.advanceTimersByTimeAsync(200);
    expect(lines()).toEqual(['视频加载中…']);
    await end();
    expect(lines()).toEqual([]);
  }
  // Takes back the cover that the first round left over the game.
  page.morvik_cpp_Calljs_setMusic?.(true);
});

// Up to 30 s a new request joins the video that is still awaited, so the phone is called once for
// both: at 29 s one call, at 30 s two. A video that has begun, or seems to have come and gone, is
// not waited for that long.
test.each([
  ['is still on its way', 29_000, () => {}, 1],
  ['has got lost', 30_000, () => {}, 2],
  ['has begun and crashed', 9000, (page: Page) => page.cpp_Calljs?.(2300), 2],
  ['has covered the game and gone, without a word', 9000, coverAndLeave, 2],
])('whoever asks again while a video %s makes the phone bring %i in all', async (_, ms, tell, videos) => {
  const showReward = vi.fn();
  const page = inHall({ showReward });
  const [first, second] = [vi.fn(), vi.fn()];
  SdkManager.showVideoAd(first);
  tell(page);
  await vi.advanceTimersByTimeAsync(ms);
  SdkManager.showVideoAd(second);
  expect(showReward).toHaveBeenCalledTimes(videos);
  page.cpp_Calljs?.(2200, true);
  await vi.advanceTimersByTimeAsync(0);
  // Whoever asked last has the claim, whether or not the phone was called again. The first
  // callback has been replaced and hears nothing.
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  // The end has settled the request, so this one must call the phone anew and not join anything.
  SdkManager.showVideoAd();
  expect(showReward).toHaveBeenCalledTimes(videos + 1);
});

test.each([
  ['later', false],
  ['on later visits', true],
])(
  'where the phone has told of a begin, an advert is %s not taken for the video that is still on its way',
  async (_, comesAgain) => {
    const showReward = vi.fn();
    let page = inHall({ showReward });
    SdkManager.showVideoAd();
    page.cpp_Calljs?.(2300);
    page.cpp_Calljs?.(2200, true);
    // The same mock goes into the new visit, so the calls of both visits are counted together.
    // What was learnt about the phone has to outlast the visit.
    if (comesAgain) page = inHall({ showReward });
    SdkManager.showVideoAd();
    // No 2300 comes with this cover. Since the phone has told a begin before, the cover counts as
    // an advert and the second video is still awaited, so the third request adds no call. Without
    // that knowledge the same cover would count as the video.
    coverAndLeave(page);
    await vi.advanceTimersByTimeAsync(9000);
    SdkManager.showVideoAd();
    expect(showReward).toHaveBeenCalledTimes(2);
  },
);

test('a phone that refuses the video which is still awaited tells whoever has asked last', async () => {
  let refuse = () => {};
  inHall({
    showReward: (refused = () => {}) => {
      refuse = refused;
    },
  });
  const ended = vi.fn();
  SdkManager.showVideo();
  await vi.advanceTimersByTimeAsync(8000);
  // 8 s is below the 30 s limit, so this request joins the first one, and `refuse` is still the
  // callback that the phone got then.
  SdkManager.showVideo(ended);
  refuse();
  await vi.advanceTimersByTimeAsync(0);
  expect(ended).toHaveBeenCalledExactlyOnceWith(VideoAdState.error);
});

test('without the bridge the player learns at once that there is no video', async () => {
  inHall({ showReward: undefined });
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await vi.advanceTimersByTimeAsync(0);
  expect(ended).toHaveBeenCalledWith(2);
  expect(state._block?.visible).toBe(false);
});

test('a second request takes the place of the first', async () => {
  const page = inHall();
  const [first, second] = [vi.fn(), vi.fn()];
  SdkManager.showVideo(first);
  SdkManager.showVideo(second);
  page.cpp_Calljs?.(2200, true);
  // A second end message finds nobody waiting, so the callback runs once.
  page.cpp_Calljs?.(2200, false);
  await vi.advanceTimersByTimeAsync(0);
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([[0]]);
});

test('interstitials go to the phone by their moment; too early ones are dropped', () => {
  const [showPauseSpot, showResultSpot] = [vi.fn(), vi.fn()];
  inHall({ showPauseSpot, showResultSpot });
  spotSettings.spotDelay = 5;
  // Comes before the 5 s are over. It is dropped and not kept for later, or one of the two counts
  // below would be 2.
  SdkManager.showSpot();
  vi.advanceTimersByTime(5000);
  SdkManager.showSpot(SpotMoment.pause);
  SdkManager.showSpot(SpotMoment.result);
  expect([showPauseSpot, showResultSpot].map((spot) => spot.mock.calls.length)).toEqual([1, 1]);
});

test('the first banner waits for its time, which the game clock counts', () => {
  const showBanner = vi.fn();
  inHall({ showBanner });
  spotSettings.bannerDelay = 2;
  SdkManager.showBanner();
  SdkManager.showBanner();
  // At 60 ticks a second the delay of 2 s takes 120 ticks: nothing after 119, the banner by 121.
  // Both early requests together bring one call.
  clock.step(119);
  expect(showBanner).not.toHaveBeenCalled();
  clock.step(2);
  expect(showBanner).toHaveBeenCalledTimes(1);
  SdkManager.showBanner();
  expect(showBanner).toHaveBeenCalledTimes(2);
});

test('in pure mode there are no ads, and videos count as watched', () => {
  fakePage();
  connect(new PlatformBase(), {});
  state.isPure = true;
  const reward = vi.fn();
  SdkManager.showVideoAd(reward);
  // No timer has been advanced, so the reward is paid within the call itself.
  expect(reward).toHaveBeenCalledTimes(1);
});

test('where there are no ads, none comes by itself either', async () => {
  inHall({ tavoSdk: SdkManager as unknown as Page['tavoSdk'] });
  const asked = vi.fn();
  Object.assign(state.sdk, { showRewardedVideoAd: asked, showSysSpot: asked });
  state.isPure = true;
  // 30 is above the shortest interval of 10 s that `showChanceVideoAd` accepts, and `isStrengthen`
  // is forced to true below. Its own conditions therefore don't turn the video down, and pure mode
  // has to.
  SdkManager.setOnlineData({ gameConfig: { chanceVideo: 30, opSpotNew: { autoShowTime: 1 } } });
  vi.spyOn(state, 'isStrengthen').mockReturnValue(true);
  for (let level = 1; level < 4; level++) {
    SdkManager.onGameStart('level', level);
    clock.step(600);
    // A minute for each level is longer than the 30 s after which the next chance video may come,
    // so each level could bring one.
    await vi.advanceTimersByTimeAsync(60_000);
  }
  expect(asked).not.toHaveBeenCalled();
});
