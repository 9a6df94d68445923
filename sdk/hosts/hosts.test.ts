/*
 * Runs the same scenarios against every fake host, or a chosen few, to pin down what a game may
 * expect of ads, rewards, reports and texts whichever host it runs in. A test begins with
 * `startInside`, asks for ads through `SdkManager` or `state.sdk`, lets fake time pass with
 * `wait`, and then reads what the fake host has made and shown. `host.manner` sets how the host
 * answers and can be changed in the middle of a test. Videos don't end by themselves unless
 * `watches` is set, so tests call `end` on them and count the answers that come back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { loader } from '../../engine/load/loader.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { prefabs } from '../../sdkPref/art/prefabs.ts';
import { VideoAdState } from '../core/constants.ts';
import { getOpenid } from '../core/identity.ts';
import { SdkManager } from '../core/SdkManager.ts';
import { initGe } from '../core/start/analytics.ts';
import { state } from '../core/state.ts';
import { fakePage, freshSdk } from '../core/testing/fixtures.ts';
import type { Answers } from './runtime/ask.ts';
import { fakeNames } from './testing/FakeHost.ts';
import { finish, startInside, WAIT_MS } from './testing/startInside.ts';

// What is alike on all hosts. What is not, stands in the tests of the single adapters.

/** Ticks of the games' clock. */
const SECOND = 60;
/** The hosts that tell the server who plays. */
const KNOWS_PLAYERS = ['kuaishou', 'tt', 'wx'];
/** Interstitials, and the templates that stand in for them. */
const SPOTS = ['createInterstitialAd', 'createCustomAd'];
/** The host whose native ads the game draws itself. */
const DRAWN_BY_GAME = 'createNativeAd';

// Waits of many seconds, such as the 10 seconds before a video is loaded again, pass at once in
// fake time. The timers must be faked before the SDK starts, or its first timeouts would run on
// the real clock.
beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

test.each(fakeNames)('%s: a game starts, logs in, shows each kind of ad and reports', async (name) => {
  const { host, sent, wait } = await startInside(name);
  expect(state.sdk.ptName).toBe(name);
  expect(getOpenid()).toBe(KNOWS_PLAYERS.includes(name) ? 'player' : '');

  const place = stage.addChild(new Node2D());
  const { sdk } = state;
  sdk.showBanner();
  void sdk.showSysSpot();
  void sdk.showTemplateSpot();
  void sdk.showMoreGameSpot();
  void sdk.showMoreGameSide();
  void sdk.showMoreGameBtn(place);
  // The banner gets time to arrive before the box that takes its place is asked for, since a box
  // that comes hides the banner.
  await wait();
  void sdk.showMoreGameBanner(place);
  SdkManager.showVideoAd();
  await wait();
  // Counts showings, not what is on the screen now: an ad that has made way for another still
  // counts.
  const shown = new Set(host.ads.filter((ad) => ad.timesShown > 0).map((ad) => ad.madeBy));
  // The native ad is added by hand because the host itself never shows it. Kinds beyond the host's
  // list do no harm; a missing one fails the test.
  expect([...shown, DRAWN_BY_GAME]).toEqual(expect.arrayContaining(host.kindsOfAds));

  SdkManager.onGameStart('level', 1);
  await wait();
  expect(sent.some(({ path }) => path.endsWith('/levelRecordPro'))).toBe(true);
});

const hostsWithAds = fakeNames.filter((name) => name !== 'qq');

test.each(hostsWithAds)('%s: there is one banner at a time, and they take turns', async (name) => {
  const { host, wait } = await startInside(name);
  // The third request wraps around: with two ids, `Turns` computes 2 % 2 = 0 and is back at the
  // first. Comparing the whole list also catches an old banner that stayed beside the new one.
  for (const id of ['bid1', 'bid2', 'bid1']) {
    state.sdk.showBanner();
    await wait();
    expect(host.seen('createBannerAd').map((banner) => banner.id)).toEqual([id]);
  }
});

test('the key that puts the game on the desktop is only where the host can do it', async () => {
  const offered: string[] = [];
  for (const name of fakeNames) {
    const status = { exist: false };
    await startInside(name, {
      runtime: {
        // Both ways of asking say that no shortcut exists yet, so a key can't be missing merely
        // because the game is on the desktop already.
        hasShortcutInstalled: ({ success }: Answers) => success(false),
        checkShortcut: ({ success }: Answers) => success({ installed: false, status }),
      },
    });
    // A prefab is looked up by its path without the leading folder: 'sdkPref/x' gives
    // `prefabs['x']`.
    vi.mocked(loader.fetch).mockImplementation(
      async (path) => prefabs[path.replace('sdkPref/', '')] as never,
    );
    const place = stage.addChild(new Node2D());
    await SdkManager.fastAddShortcutBtn(place);
    // A filled place must be visible and an empty one hidden. Only once the two agree does the
    // child count tell whether the key is offered. With fake timers, `waitFor` moves the time on
    // at each check.
    await vi.waitFor(() => expect(place.visible).toBe(place.childCount > 0));
    if (place.childCount > 0) offered.push(name);
  }
  expect(offered.sort()).toEqual(['huawei', 'kuaishou', 'oppo', 'tt', 'vivo']);
});

test.each(hostsWithAds)('%s: after a banner that did not come, the next request brings one', async (name) => {
  const { host, wait } = await startInside(name, { manner: 'refuses' });
  state.sdk.showBanner();
  await wait();
  // Only the manner changes, so the second request meets whatever state the refused one left in
  // the SDK.
  host.manner = 'well';
  state.sdk.showBanner();
  await wait();
  expect(host.seen('createBannerAd')).toHaveLength(1);
});

test.each([
  ['oppo', 'hide'],
  ['vivo', 'close'],
] as const)(
  '%s: after its %s event, the banner comes back in a while, and not before',
  async (name, event) => {
    const { host, wait } = await startInside(name);
    state.sdk.showBanner();
    await wait();
    host.seen('createBannerAd')[0]!.end(event);
    // A request during the pause must bring nothing.
    state.sdk.showBanner();
    await wait();
    expect(host.seen('createBannerAd')).toHaveLength(0);
    // This pause runs on the engine's clock, which is stepped by hand in ticks: 30 seconds would
    // be 30 * 60 + 1 = 1801, one tick past the end. The banner then returns without a new request.
    clock.step(SECOND * state.refreshBannerTime + 1);
    await wait();
    expect(host.seen('createBannerAd')).toHaveLength(1);
  },
);

test.each([
  ['oppo', VideoAdState.complete],
  ['vivo', VideoAdState.uncomplete],
  ['huawei', VideoAdState.complete],
  ['kuaishou', VideoAdState.uncomplete],
  ['tt', VideoAdState.complete],
  ['wx', VideoAdState.complete],
] as const)('%s: a video that is closed without a word ends as %i', async (name, result) => {
  const { host, wait } = await startInside(name);
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await wait();
  // No closing object is passed, so `RewardVideos` falls back on the host's `closedWithoutWord`.
  host.seen('createRewardedVideoAd')[0]!.end('close');
  await wait();
  expect(ended).toHaveBeenCalledExactlyOnceWith(result);
});

test.each(hostsWithAds)(
  '%s: who asks again while a video is late gets that one, and one reward',
  async (name) => {
    const { host, wait } = await startInside(name, { manner: 'late' });
    const reward = vi.fn();
    // The second request comes one second after the first, while the video is still on its way.
    // `RewardVideos` holds a single waiting request, and the first answer clears it, so one close
    // can't pay twice.
    for (let request = 0; request < 2; request++) {
      SdkManager.showVideoAd(reward);
      await wait(1000);
    }
    await wait();
    const [video] = host.seen('createRewardedVideoAd');
    expect(video!.timesShown).toBe(1);
    video!.end('close', { isEnded: true });
    await wait();
    expect(reward).toHaveBeenCalledTimes(1);
  },
);

test.each(
  hostsWithAds.flatMap((name) => (['well', 'late', 'twice'] as const).map((how) => [name, how] as const)),
)('%s, answering %s: a video pays once, and only when it was watched', async (name, manner) => {
  const { host, wait, sent } = await startInside(name, { manner });
  const reward = vi.fn();
  for (const isEnded of [false, true]) {
    SdkManager.showVideoAd(reward);
    await wait();
    const [video, ...others] = host.seen('createRewardedVideoAd');
    expect(others).toEqual([]);
    // The count runs on over both rounds: 2 in the second one proves that the same unit was shown
    // again and no new one made.
    expect(video?.timesShown).toBe(isEnded ? 2 : 1);
    video!.end('close', { isEnded });
    await wait();
  }
  // Counted over both rounds: the unwatched video adds nothing, the watched one adds one. A
  // repeated close finds no waiting request and is dropped.
  expect(reward).toHaveBeenCalledTimes(1);
  const steps = sent.filter(({ path }) => path.endsWith('/adRecord')).map(({ body }) => body.action);
  expect(steps.filter((step) => step === 'playEnd')).toHaveLength(1);
  expect(steps.filter((step) => step === 'request')).toHaveLength(2);
});

test.each(hostsWithAds)(
  '%s: a video pays, though its host answers only at its end, or tells of an error meanwhile',
  async (name) => {
    const { host, wait } = await startInside(name);
    const reward = vi.fn();
    for (const tellsLate of [false, true, false]) {
      SdkManager.showVideoAd(reward);
      if (tellsLate) host.manner = 'late';
      await wait(tellsLate ? 5000 : undefined);
      const [playing] = host.seen('createRewardedVideoAd');
      // A late host may have nothing on the screen after five seconds; then the video made last is
      // ended. Its close answers the request even if the show is still pending, and the show that
      // follows finds no request left and doesn't count as playing.
      const video = playing ?? host.ads.filter(({ madeBy }) => madeBy === 'createRewardedVideoAd').at(-1)!;
      // Every ad tells of an error, the playing video too. `refuse` ignores it while a video
      // plays; otherwise the player would lose the reward.
      for (const other of host.ads) if (!tellsLate) other.tell('error', { errCode: 1004 });
      video.end('close', { isEnded: true });
      await wait();
      host.manner = 'well';
      // Clears the screen by hand so that the next round doesn't take an old video for the one
      // playing.
      for (const ad of host.ads) ad.seen = false;
    }
    expect(reward).toHaveBeenCalledTimes(3);
  },
);

test('vivo: a video that could not be loaded ahead is there for the next press, once the host has one', async () => {
  const { host, wait } = await startInside('vivo', { manner: 'refuses' });
  host.manner = 'well';
  const [unit] = host.ads.filter(({ madeBy }) => madeBy === 'createRewardedVideoAd');
  // Spied on only after the start, so loads made while starting don't count.
  const load = vi.spyOn(unit!, 'load');
  // The first error starts the pause of 10 seconds and the other two fall into it: three errors,
  // one load.
  for (let error = 0; error < 3; error++) unit!.tell('error');
  await wait(2 * WAIT_MS);
  expect(load).toHaveBeenCalledTimes(1);
  SdkManager.showVideoAd();
  await wait();
  expect(host.seen('createRewardedVideoAd')).toHaveLength(1);
});

/** This one loads its ads by itself. */
const askedToLoad = hostsWithAds.filter((name) => name !== 'kuaishou');

test.each(askedToLoad)('%s: a visit that began without ads has them once the host does', async (name) => {
  const { host, wait } = await startInside(name, { manner: 'refuses', watches: true });
  const video = vi.fn();
  const spot = vi.fn();
  const ask = async () => {
    SdkManager.showVideo(video);
    void state.sdk.showSysSpot().then(spot);
    await wait();
  };
  await ask();
  // While the host refuses, each request is still answered, and exactly once.
  expect([video.mock.calls, spot.mock.calls]).toEqual([[[VideoAdState.error]], [[false]]]);
  host.manner = 'well';
  // Each of the two units has its turn.
  for (let request = 0; request < 4; request++) await ask();
  // Nothing here closes the video: `complete` depends on `watches`. Only the last answer matters,
  // as earlier requests may still meet a unit without a video.
  expect(video).toHaveBeenLastCalledWith(VideoAdState.complete);
  expect(spot).toHaveBeenCalledWith(true);
});

test.each(
  (['oppo', 'vivo', 'tt', 'wx'] as const).flatMap((name) =>
    (['well', 'late'] as const).map((how) => [name, how] as const),
  ),
)(
  '%s, answering %s: an interstitial that is hidden on its way stays away, and the next comes alone',
  async (name, manner) => {
    const { host, wait } = await startInside(name, { manner });
    // Templates count too, since a host may put one up in place of an interstitial.
    const seen = () => host.ads.filter((ad) => ad.seen && SPOTS.includes(ad.madeBy));
    void state.sdk.showSysSpot();
    // Just long enough for the request to be under way, and too short for the interstitial to be
    // on the screen.
    await wait(10);
    state.sdk.hideSpot();
    // Loading and showing take longer together than anybody waits.
    await wait(30_000);
    expect(seen()).toEqual([]);
    void state.sdk.showSysSpot();
    // Asked while the first is on its way, this must join it: `ComingSpot` returns the same
    // promise, where two showings would lie over each other.
    void state.sdk.showSysSpot();
    await wait(30_000);
    expect(seen()).toHaveLength(1);
  },
);

test.each([
  ['oppo', { type: 'medium' }, { title: '你好', icon: 'none' }],
  ['vivo', {}, { message: '你好' }],
  ['huawei', {}, { title: '你好', icon: 'none' }],
  ['kuaishou', { type: 'medium' }, { title: '你好', icon: 'none' }],
  ['tt', {}, { title: '你好' }],
  ['wx', { type: 'medium' }, { title: '你好', icon: 'none' }],
] as const)('%s vibrates and shows texts in its own terms', async (name, vibration, toast) => {
  const { host } = await startInside(name);
  // Empties the list in place, dropping what the host was asked during the start.
  host.asked.length = 0;
  state.sdk.vibrateShort();
  state.sdk.showToast('你好');
  // Without the functions that hear the answer.
  expect(JSON.parse(JSON.stringify(host.asked))).toEqual([
    ['vibrateShort', vibration],
    ['showToast', toast],
  ]);
});

test.each([
  ['tt', 2],
  ['wx', 1],
] as const)('%s: the analytics kit hears of a watched video %i times', async (name, times) => {
  const { host, page, wait } = await startInside(name);
  const track = vi.fn();
  Object.assign(page, { analyticsKit: { track } });
  state.geOpen = true;
  // The counts add up over both rounds. A kit that hears of show and end gets 2 for a watched
  // video, and 1 more for the show of an unwatched one: 2 * 2 - 1 = 3. A kit that hears only of
  // the end stays at 2 * 1 - 1 = 1.
  for (const [isEnded, heard] of [
    [true, times],
    [false, 2 * times - 1],
  ] as const) {
    SdkManager.showVideoAd();
    await wait();
    host.seen('createRewardedVideoAd')[0]!.end('close', { isEnded });
    await wait();
    expect(track.mock.calls.filter(([event]) => event === 'TestDyAd_6')).toHaveLength(heard);
  }
});

test('a watched video pays, though the analytics kit fails', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const { host, page, wait } = await startInside('tt');
  const fail = () => {
    throw new Error('broken');
  };
  Object.assign(page, { analyticsKit: { track: fail, adShow: fail } });
  state.geOpen = true;
  const reward = vi.fn();
  SdkManager.showVideoAd(reward);
  await wait();
  // On a close the player is answered before the kit is told, so a kit that throws comes too late
  // to cost the reward.
  host.seen('createRewardedVideoAd')[0]!.end('close', { isEnded: true });
  await wait();
  expect(reward).toHaveBeenCalledTimes(1);
});

test('an analytics kit that never starts holds nothing up', async () => {
  const { page } = await startInside('tt');
  Object.assign(page, { analyticsKit: { init: () => new Promise(() => {}) }, geAccessToken: 'token' });
  let ended = false;
  // Not awaited: the time that ends the wait for the kit only passes in the next step, so awaiting
  // here would hang.
  void initGe().then(() => {
    ended = true;
  });
  await vi.advanceTimersByTimeAsync(WAIT_MS);
  expect([state.geOpen, ended]).toEqual([true, true]);
});

test.each(hostsWithAds)('%s: an end that the host forgets costs only that one reward', async (name) => {
  const { host, wait } = await startInside(name);
  SdkManager.showVideo();
  await wait();
  // The video leaves the screen without a close event, so `RewardVideos` still takes it for
  // playing.
  for (const video of host.seen('createRewardedVideoAd')) video.seen = false;
  host.manner = 'refuses';
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await wait();
  // `show` resets `playing` first. Without that, the refusal would be put down to the forgotten
  // video and this request would never be answered.
  expect(ended).toHaveBeenCalledTimes(1);
});

test('before the online record has come, there is no video', async () => {
  // The login takes its time.
  await startInside('vivo', { runtime: { getNetworkType: () => {} }, until: () => state.sdk.ptType === 1 });
  // Makes sure that the start really is held up at this point; otherwise the test would prove
  // nothing.
  expect(state.onlineData).toBeUndefined();
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await vi.advanceTimersByTimeAsync(0);
  expect(ended).toHaveBeenCalledExactlyOnceWith(VideoAdState.noParameters);
});

test('before its adapter has come, a host pays for no video', async () => {
  freshSdk();
  fakePage({ tt: {} });
  let isStarting = true;
  void SdkManager.init({}).finally(() => {
    isStarting = false;
  });
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await vi.advanceTimersByTimeAsync(200);
  // The answer here is `error`, unlike the `noParameters` of a host whose adapter is there but has
  // no video for the id.
  expect(ended).toHaveBeenCalledExactlyOnceWith(VideoAdState.error);
  // Its adapter must not come to the next test.
  for (let turn = 0; isStarting && turn < 1000; turn++) await vi.advanceTimersByTimeAsync(1000);
  // The loop also gives up after 1000 turns; this tells a finished start from that.
  expect(isStarting).toBe(false);
});

test.each(
  fakeNames.flatMap((name) => (['refuses', 'never', 'throws'] as const).map((how) => [name, how] as const)),
)(
  '%s, answering %s: the game starts all the same, and the player gets the screen back',
  async (name, manner) => {
    const { wait } = await startInside(name, { manner });
    expect(state.onlineData).toBeDefined();
    const ended = vi.fn();
    SdkManager.showVideo(ended);
    SdkManager.showBanner();
    await wait();
    // A block that was never made gives undefined and fails too: it must have been put up and
    // taken away again.
    expect(state._block?.visible).toBe(false);
    // A host that never answers may leave the request open, but the screen must be free even then.
    if (manner !== 'never') expect(ended).toHaveBeenCalledTimes(1);
    const shown = vi.fn();
    void state.sdk.showSysSpot().then(shown);
    await wait();
    // Both false and no answer at all are allowed; only a claim of success is wrong.
    expect(shown).not.toHaveBeenCalledWith(true);
  },
);
