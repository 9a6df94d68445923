/*
 * Drives the keys on a stage with a test host: taps and ended videos go in, and the state of
 * nodes, the calls to the host and the storage are checked. The buttons registered in
 * `AdProbabilisticBtn` are static and outlive a test, so the tests that reuse a tag reset or
 * remove it first. Much of the work behind a tap ends later, which is why many checks wait for an
 * effect they can see.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { LuPingState, PlatformFlags, VideoAdState } from '../../core/constants.ts';
import { useProfile } from '../../core/profile.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import type { FakePage } from '../../core/testing/fixtures.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { AdProbabilisticBtn } from './AdProbabilisticBtn.ts';
import { btn_fast_shortcut } from './btn_fast_shortcut.ts';

let host: TestHost;
let screen: Node2D;
let page: FakePage;

beforeEach(() => {
  // Keeps the output quiet, and gives the rope game's test a logged line to wait for.
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host, screen, page } = widgetStage());
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // The rope game's test switches the profile, which would otherwise stay for the tests after it.
  useProfile('runner');
});

// Both hours belong to the period, the last one up to its end: 19:59 still plays for [9, 19]. A
// start after the end runs over midnight, so [22, 6] holds 5:59 but not 12:59.
test.each([
  [[9, 19], 19, true],
  [[9, 19], 20, false],
  [[22, 6], 5, true],
  [[22, 6], 12, false],
])('buttons that play videos in the hours %j do so at %i: %s', (time, hour, plays) => {
  vi.useFakeTimers();
  vi.setSystemTime(new Date(2024, 0, 1, hour, 59));
  state.adProbabilisticBtn = { probability: 1, count: 5, time };
  AdProbabilisticBtn.create('shop', screen);
  // `create` keeps a tag that it already knows, so a yes from an earlier row would still count as
  // played and turn the third row into a no.
  AdProbabilisticBtn.reset('shop');
  expect(AdProbabilisticBtn.canShowVideo('shop')).toBe(plays);
});

test('such a button plays once until it is reset, and all of them only so often', async () => {
  state.adProbabilisticBtn = { probability: 1, count: 2, time: [0, 23] };
  const press = async (tag: string) => {
    const played = SdkManager.getAdProbabilisticBtnShowVideoState(tag);
    // Even a video that ends with an error settles the promise with true: the answer says that
    // there was a video, not that it was watched.
    await host.endVideo(VideoAdState.error);
    return played;
  };
  for (const tag of ['a', 'b', 'c']) {
    AdProbabilisticBtn.remove(tag);
    SdkManager.createAdProbabilisticBtn(tag, screen);
  }
  // The unknown tag gets a no. The first press of a brings the shared count to 1, and the second
  // is refused because a has played.
  expect([await press('none'), await press('a'), await press('a')]).toEqual([false, true, false]);
  SdkManager.resetAdProbabilisticBtn('a');
  // The reset lets a play again, which makes the count 2 of 2. So b is refused although it has
  // never played.
  expect([await press('a'), await press('b')]).toEqual([true, false]);
});

test('such a button leaves a player the video that he has asked for', async () => {
  state.adProbabilisticBtn = { probability: 1, count: 1, time: [0, 23] };
  SdkManager.createAdProbabilisticBtn('own', screen);
  const reward = vi.fn();
  SdkManager.showVideoAd(reward);
  void SdkManager.getAdProbabilisticBtnShowVideoState('own');
  await host.endVideo(VideoAdState.complete);
  // One video and one reward: the button backs off while the requested video is coming, before it
  // draws or counts anything.
  expect([host.videos, reward.mock.calls.length]).toEqual([1, 1]);
});

test('the recording key leads from recording to pause and on', async () => {
  state.isTt = true;
  await SdkManager.addLuPingBtn({ node: screen, isWhite: true });
  const key = screen.child('LuPingBtn')!;
  const shows = () => ['start', 'stop'].find((name) => key.part(name, Node2D).visible);
  const way = [1, 2, 3].map(() => {
    tap(key);
    return [LuPingState[state.luPingSt], shows()];
  });
  expect(way).toEqual([
    ['recording', 'stop'],
    ['paused', 'start'],
    ['recording', 'stop'],
  ]);
  // The recording can also end without a tap, and the key has to show that as well.
  SdkManager.stopLuPing();
  expect(shows()).toBe('start');
});

test('a recording is offered until it is shared', async () => {
  state.isTt = true;
  const told: number[] = [];
  await SdkManager.showShareVideo((result) => told.push(result));
  const panel = state.sdkRoot.child('ShareVideo')!;
  // Any result but 0 is passed on to the caller and leaves the panel open for another try.
  const share = vi.spyOn(host, 'shareLuPing').mockImplementation((tell) => tell(3));
  tap(panel.part('box/share', Node2D));
  clock.step(30);
  expect(panel.destroyed).toBe(false);
  share.mockImplementation((tell) => tell(0));
  tap(panel.part('box/share', Node2D));
  clock.step(30);
  expect([panel.destroyed, told]).toEqual([true, [3, 0]]);
});

test('the key that empties the storage wants a second tap', async () => {
  storage.set('save', '1');
  await SdkManager.addClearDataBtn(screen);
  const key = screen.child('clearDataBtn')!;
  tap(key);
  // The first tap only arms the key and changes its title.
  expect(storage.get('save')).toBe('1');
  tap(key);
  await vi.waitFor(() => expect(page.asked).toEqual([['reload']]));
  expect(storage.get('save')).toBeNull();
});

async function shortcutPlace(): Promise<Node2D> {
  const place = screen.addChild((await makePrefab('sdkPref/fastModule/btn_fast_shortcut.json'))!);
  // The place is decided once it is either hidden or has got its key; until then it is visible and
  // empty.
  await vi.waitFor(() => expect(place.visible && place.childCount === 0).toBe(false));
  return place;
}

test('inside the app there is no way to the desktop, and its place is hidden', async () => {
  state.isWebsub = true;
  const place = await shortcutPlace();
  expect([place.visible, place.childCount]).toEqual([false, 0]);
});

test.each([
  [0, false],
  [1, true],
])(
  'in the rope game, a place without the key that holds %i other things stays: %s',
  async (others, stays) => {
    useProfile('rope');
    state._curPtId = PlatformFlags.tt;
    const place = screen.addChild(new Node2D());
    for (let at = 0; at < others; at++) place.addChild(new Node2D());
    addScript(place, btn_fast_shortcut);
    // The place may be visible before anything is decided, so the row that expects true could pass
    // too early without this wait.
    await vi.waitFor(() => expect(console.log).toHaveBeenCalledWith('numChildren', others));
    expect(place.visible).toBe(stays);
  },
);

test('the desktop key stays until the host has done it', async () => {
  vi.spyOn(host, 'hasShortcutInstalled').mockResolvedValue(false);
  const install = vi.spyOn(host, 'installShortcut');
  const place = await shortcutPlace();
  const key = place.childAt(0)!;
  const heart = key.part('heartBg', Node2D);
  clock.step(15);
  // The heart grows from 1 to 3 in a beat, so about 2 is the middle of it. Precision 0 allows a
  // difference of less than 0.5.
  expect(heart.scale.x).toBeCloseTo(2, 0);
  tap(key);
  // The key takes no touches while the host is busy; solid again means that this attempt is over.
  await vi.waitFor(() => expect(key.touch).toBe('solid'));
  expect(key.destroyed).toBe(false);
  vi.mocked(host.hasShortcutInstalled).mockResolvedValue(true);
  tap(key);
  await vi.waitFor(() => expect(key.destroyed).toBe(true));
  expect([install.mock.calls.length, place.visible]).toEqual([2, true]);
});

test('a host that says nothing is asked again with the next tap', async () => {
  vi.spyOn(host, 'hasShortcutInstalled').mockResolvedValue(false);
  // A promise that never settles plays the silent host, so only the passing of time can give the
  // key back.
  const install = vi.spyOn(host, 'installShortcut').mockReturnValue(new Promise(() => {}));
  const key = (await shortcutPlace()).childAt(0)!;
  vi.useFakeTimers();
  for (let times = 0; times < 2; times++) {
    tap(key);
    expect(key.touch).toBe('none');
    await vi.advanceTimersByTimeAsync(10_000);
    expect(key.touch).toBe('solid');
  }
  expect(install).toHaveBeenCalledTimes(2);
});
