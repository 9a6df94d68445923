/*
 * Runs the ad logic against a fake host that writes down what it is asked to show, so that each
 * test compares plain lists of words. Two kinds of time are at work: fake timers drive waits made
 * with `setTimeout`, while `clock.step` drives game time, which stands still during a video. A
 * video stays open until the test ends it through `host.videoResolver`. Counters and settings live
 * in shared objects, so the hooks set them back around each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../engine/time/Clock.ts';
import { SpotMoment, VideoAdState } from '../core/constants.ts';
import { PlatformBase } from '../core/host/PlatformBase.ts';
import { SdkManager } from '../core/SdkManager.ts';
import { spotSettings } from '../core/spots/settings.ts';
import { connect } from '../core/start/hostData.ts';
import { initSdkRoot } from '../core/start/panels.ts';
import { state } from '../core/state.ts';
import { SdkCache } from '../core/store/SdkCache.ts';
import { fakePage, freshSdk } from '../core/testing/fixtures.ts';
import { onErrorVideo } from './hostAds/fallbacks.ts';
import { SdkAD } from './SdkAD.ts';

const { other, begin, pause, result } = SpotMoment;

/** A host that notes what it is asked to show. */
class Host extends PlatformBase {
  asked: string[] = [];
  override async showSysSpot() {
    this.asked.push('own');
    return true;
  }
  /**
   * False means that nothing was shown, so `showSpotCarousel` leaves `lastSpotTime` as it is.
   */
  override async showTemplateSpot() {
    this.asked.push('template');
    return false;
  }
  override async showNativeSpot() {
    this.asked.push('native');
    return true;
  }
  override async showMoreGameSpot() {
    this.asked.push('games');
    return true;
  }
  /**
   * Only notes the request: the video stays pending until a test calls `videoResolver`.
   */
  override showRewardedVideoAd() {
    this.asked.push('video');
  }
}
let host: Host;
const usualInterval = spotSettings.adInterval;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  freshSdk();
  fakePage();
  host = new Host();
  // With this name, `showSpotCarousel` cuts "oppo" out of a code before it looks up the kind.
  host.ptName = 'oppo';
  connect(host, {});
  initSdkRoot();
  Object.assign(state, { _isShenhe: false, strengthenMode: 2 });
  spotSettings.spotInterval = 1;
  // Both counters are static and would otherwise go on from the test before, so that lists
  // wouldn't begin at their first entry.
  SdkAD._spotCount = 0;
  SdkAD._autoSpotCount = 0;
});
afterEach(() => {
  SdkAD.clearAutoSpotTimer();
  vi.useRealTimers();
  vi.restoreAllMocks();
  // `setRate` replaces the whole object, so the one kept at the start is put back.
  spotSettings.adInterval = usualInterval;
});

/**
 * Even with 0 ms the clock must be advanced, because an interstitial goes through `setTimeout` and
 * promises before it reaches the host. The list is emptied on return, so each call reports only
 * what has come since the last one.
 */
const ask = async (moment: SpotMoment, ms = 0) => {
  SdkAD.showSpot(moment);
  await vi.advanceTimersByTimeAsync(ms);
  return host.asked.splice(0).join(' ');
};

test('kinds of interstitials take turns; a host knows its own by its name', async () => {
  // "oppotnat" is cut to "tnat", the template, and "oppo" to the empty code, the host's own.
  // "vivotnat" keeps its foreign name, matches no kind and shows nothing, yet uses up its turn.
  // The seventh turn has count 6, and 6 % 6 leads back to the first entry.
  state.spots = ['oppo', 'oppotnat', 'nat', '9', 'oppov', 'vivotnat'];
  const shown = [];
  for (let turn = 0; turn < 7; turn++) {
    shown.push(await ask(begin));
    host.videoResolver(VideoAdState.uncomplete);
  }
  expect(shown).toEqual(['own', 'template', 'native', 'games', 'video', '', 'own']);
});

test('only an interstitial that was shown counts for the wait until the next', async () => {
  state.spots = ['tnat', ''];
  await ask(begin);
  expect(state.lastSpotTime).toBe(0);
  await ask(begin);
  // Equality holds because the fake time stands still between showing and checking.
  expect(state.lastSpotTime).toBe(Date.now());
});

test.each<[string, SpotMoment, () => void]>([
  ['under review', other, () => Object.assign(state, { _isShenhe: true })],
  ['in plain mode', other, () => Object.assign(state, { strengthenMode: 0 })],
  ['switched off', other, () => Object.assign(state, { otherspot: 0 })],
  ['in the second of two pauses', pause, () => setRate('pause')],
  ['after the second of two levels', result, () => setRate('result')],
  ['at an unknown moment', 7 as SpotMoment, () => {}],
])('%s there is none', async (_, moment, prepare) => {
  prepare();
  // Pauses and results are held back only the second time, so the first must be shown before the
  // common check below.
  if (moment === pause || moment === result) expect(await ask(moment)).toBe('own');
  expect(await ask(moment)).toBe('');
});

function setRate(name: 'pause' | 'result'): void {
  spotSettings.adInterval = { interval: 1, rates: [{ name, index: 1, rate: 2 }] };
}

test('in strengthened mode several may come, apart from one another', async () => {
  state.spots = ['', 'nat', '9'];
  // The first comes after 1000 ms, and the others follow 2 seconds apart, at 3000 and 5000 ms. All
  // three kinds are drawn from the list together when the first wait is over.
  state.opSpotNew = { delTime: 1, addTempSpotNum: 3, typeDelTime: 2 };
  expect(await ask(begin, 999)).toBe('');
  await vi.advanceTimersByTimeAsync(1);
  expect(host.asked).toEqual(['own']);
  await vi.advanceTimersByTimeAsync(3999);
  expect(host.asked).toEqual(['own', 'native']);
  await vi.advanceTimersByTimeAsync(1);
  expect(host.asked).toEqual(['own', 'native', 'games']);
});

test('interstitials come by themselves while the game runs, and a video holds them back until it ends', async () => {
  state.opSpotNew = { autoShowTime: 1 };
  state.autoSpots = ['', 'v'];
  SdkAD.startAutoSpotTimer();
  // Steps taken while the clock is paused don't count towards the wait; the later 61 steps get
  // past its 1000 ms.
  clock.pause('phone');
  clock.step(100);
  clock.resume('phone');
  expect(host.asked).toEqual([]);
  clock.step(61);
  clock.step(61);
  // Nothing more comes in these steps: the video has paused the clock, and the next wait begins
  // only when it ends.
  clock.step(200);
  expect(host.asked).toEqual(['own', 'video']);
  host.videoResolver(VideoAdState.complete);
  await vi.advanceTimersByTimeAsync(0);
  clock.step(61);
  expect(host.asked).toEqual(['own', 'video', 'own']);
  // The timer already running still fires, but `autoShowSpot` then returns before it draws a kind
  // or starts another wait.
  state.opSpotNew.autoShowTime = -1;
  clock.step(200);
  expect(host.asked).toHaveLength(3);
});

test.each([
  [1000, 'comes'],
  [9000, 'comes so late that the game has gone on'],
])(
  'a video that comes by itself takes no reward from the player whose own, after %i ms, %s',
  async (wait) => {
    state.spots = ['v'];
    state.opSpotNew = { delTime: wait / 1000 };
    state.chanceVideo = 10;
    state.autoVideoLevelConfig = { startLevel: 1, levelInterval: 1 };
    spotSettings.launchVideo = 1;
    const reward = vi.fn();
    SdkAD.showSpot(begin);
    SdkManager.showVideoAd(reward);
    SdkManager.showAutoVideo(1);
    await vi.advanceTimersByTimeAsync(wait);
    void SdkManager.showLaunchVideo();
    SdkManager.showChanceVideoAd();
    // `afterEach` doesn't put this setting back, so the test turns it off itself.
    spotSettings.launchVideo = 0;
    host.videoResolver(VideoAdState.complete);
    await vi.advanceTimersByTimeAsync(0);
    expect(reward).toHaveBeenCalledTimes(1);
    expect(await ask(begin, wait)).toContain('video');
  },
);

test('a second video has its whole time to begin', () => {
  SdkManager.showVideo();
  vi.advanceTimersByTime(6000);
  SdkManager.showVideo();
  // The second call starts the 8000 ms anew at 6000, so the block lasts until 14000. If the first
  // timer weren't cleared, it would lift the block at 8000, in the middle of the second wait.
  vi.advanceTimersByTime(7900);
  expect(state._block?.visible).toBe(true);
  vi.advanceTimersByTime(100);
  expect(state._block?.visible).toBe(false);
});

test('a host without a video gives screen and time back to the game', () => {
  SdkManager.showVideo();
  expect([state._block?.visible, clock.paused]).toEqual([true, true]);
  onErrorVideo(false);
  expect([state._block?.visible, clock.paused]).toEqual([false, false]);
});

test('a level begins with a video at most once in the given time', async () => {
  const answers: VideoAdState[] = [];
  const level = () => SdkManager.showChanceVideoAd((end: VideoAdState) => answers.push(end));
  // 9 is below the shortest interval of 10 seconds, so the level is answered at once without a
  // video.
  state.chanceVideo = 9;
  level();
  state.chanceVideo = 10;
  level();
  level();
  host.videoResolver(VideoAdState.complete);
  await vi.advanceTimersByTimeAsync(10_000);
  // The refused first and third levels answer at once with 1, and the second answers 0 when its
  // video completes. After 10 seconds the stored flag allows a video again.
  expect([answers, host.asked.length, SdkCache.getItem('isChanceVideo', false)]).toEqual([
    [1, 1, 0],
    1,
    true,
  ]);
});

test('a video follows every so many levels; who does not watch it sees an interstitial', async () => {
  state.autoVideoLevelConfig = { startLevel: 3, levelInterval: 2 };
  const levels = [1, 2, 3, 4, 5, 6, 7].filter((level) => {
    vi.advanceTimersByTime(2000);
    return SdkManager.showAutoVideo(level);
  });
  expect(levels).toEqual([3, 5, 7]);
  await vi.advanceTimersByTimeAsync(0);
  // Drops the videos asked for so far, so that only what follows the unfinished one is compared.
  host.asked = [];
  host.videoResolver(VideoAdState.uncomplete);
  await vi.advanceTimersByTimeAsync(0);
  expect(host.asked).toEqual(['own']);
});
