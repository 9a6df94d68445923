/*
 * Runs the side-bar reward from its key to the payment, against a test host and with the engine's
 * clock stepped by hand. Each test begins with an untaken reward and a fresh config whose callback
 * notes the paid factor in `paid`. The page tests set how the game was launched, tap keys or emit
 * onGameShow, then compare visible keys and payments. Pages open asynchronously, so openPage has
 * to be awaited before a key is tapped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../core/constants.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import type { SliderBarConfig } from '../../core/TavoSdk.ts';
import { SdkEvent } from '../../core/tools/SdkEvent.ts';
import { SdkAD } from '../SdkAD.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { checkSliderBarReward, initSaveData, RewardDataKey, setSaveData } from './receipt.ts';
import { SliderBar } from './SliderBar.ts';

let host: TestHost;
let place: Node2D;
let paid: number[];

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  const made = widgetStage();
  host = made.host;
  place = made.screen.addChild(new Node2D());
  // Test mode makes showSliderBarBtn add the key even if the host reports no side bar.
  state.isTestMode = 1;
  // The receipt lives in a module variable, so a reward taken in one test would still count as
  // taken in the next.
  initSaveData();
  paid = [];
  configure({});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The page writes a missing videoMultiple back into its config; a new object each time keeps that
 * default out of later tests.
 */
function configure(more: Partial<SliderBarConfig>): void {
  SdkManager.setSliderBarConfig({
    gameName: '跑酷大赛',
    gameIcon: 'icon.png',
    rewardIcon: 'coin.png',
    rewardNum: 100,
    callback: (times: number) => paid.push(times),
    ...more,
  });
}

/** The open page, once it stands. */
const openPage = () =>
  vi.waitFor(() => {
    const page = state.sdkRoot.child('sliderBarPage');
    if (!page) throw new Error('The page has not come');
    return page;
  });
const pages = () => state.sdkRoot.children.filter(({ label }) => label === 'sliderBarPage').length;
const button = (page: Node2D, name: string) => page.part(`box/btn/${name}`, Node2D);
const seen = (page: Node2D) => ['get', 'video', 'ok', 'jump'].filter((name) => button(page, name).visible);

test('inside the app the place on the screen is hidden', async () => {
  state.isTestMode = 0;
  await SdkManager.showSliderBarBtn(place, true);
  expect([place.visible, place.childCount]).toEqual([false, 0]);
});

test('who comes by the side bar finds the page open, and the reward is paid once a day', async () => {
  host._isSliderBarLaunch = true;
  await SdkManager.showSliderBarBtn(place, true);
  clock.step();
  const tip = place.childAt(0)!.part('tipNode', Node2D);
  const page = await openPage();
  expect([seen(page), tip.visible]).toEqual([['get', 'video'], true]);
  tap(button(page, 'get'));
  // The first tap has stored the receipt, so pay refuses this one, and the video key returns
  // before it asks for a video.
  tap(button(page, 'get'));
  tap(button(page, 'video'));
  await host.endVideo(VideoAdState.complete);
  expect([paid, tip.visible]).toEqual([[1], false]);
  clock.step(30);
  expect(page.destroyed).toBe(true);
});

// The default factor is 2. After the plain reward the finished video adds 2 - 1, giving [1, 1];
// after a mere close nothing was paid yet, so it pays the full 2.
test.each([
  ['takes the plain reward', 'btn/get', [1, 1]],
  ['closes the page', 'closeBtn', [2]],
])('who %s while a slow video is still to come gets for it what he lacks', async (_, key, pays) => {
  host._isSliderBarLaunch = true;
  void SdkManager.showSliderBarPage();
  const page = await openPage();
  tap(button(page, 'video'));
  SdkAD.unblock();
  tap(page.part(`box/${key}`, Node2D));
  clock.step(30);
  await host.endVideo(VideoAdState.complete);
  expect([page.destroyed, paid]).toEqual([true, pays]);
});

// A missing factor becomes 2. With 1 the video key stays hidden, and the empty list shows that
// tapping it did not even pay the single reward.
test.each([
  [undefined, 2, ['get', 'video']],
  [3, 3, ['get', 'video']],
  [1, undefined, ['get']],
])('with a factor of %s a video pays %s times', async (videoMultiple, times, keys) => {
  configure({ videoMultiple });
  host._isSliderBarLaunch = true;
  void SdkManager.showSliderBarPage();
  const page = await openPage();
  expect(seen(page)).toEqual(keys);
  tap(button(page, 'video'));
  // A video broken off pays nothing and leaves the page open, so the same key can start another.
  await host.endVideo(VideoAdState.uncomplete);
  expect(paid).toEqual([]);
  tap(button(page, 'video'));
  await host.endVideo(VideoAdState.complete);
  expect(paid).toEqual(times ? [times] : []);
});

test('the page shows what the player can do now, also after a way round over the side bar', async () => {
  const canJump = vi.spyOn(host, 'canJumpSliderBar').mockReturnValue(true);
  void SdkManager.showSliderBarPage();
  // The first call sets isSliderBarPageShow before it waits for the prefab, so this second one
  // returns at once.
  void SdkManager.showSliderBarPage();
  const page = await openPage();
  expect([seen(page), pages()]).toEqual([['jump'], 1]);
  host._isSliderBarLaunch = true;
  SdkEvent.emit(SdkEvent.Type.onGameShow);
  expect(seen(page)).toEqual(['get', 'video']);
  // Storing the receipt directly emits no event; the keys change only when onGameShow runs setBtn
  // again.
  setSaveData();
  canJump.mockReturnValue(false);
  SdkEvent.emit(SdkEvent.Type.onGameShow);
  expect(seen(page)).toEqual(['ok']);
});

test('who leaves the game while the page is open finds that one again, and no second one over it', async () => {
  host._isSliderBarLaunch = true;
  await SdkManager.showSliderBarBtn(place, true);
  clock.step();
  const page = await openPage();
  // Once the 100 ms guard has run out, it is the check for a live page that must refuse the second
  // one.
  clock.step(10);
  SdkEvent.emit(SdkEvent.Type.onGameShow);
  // A wrongly opened page would arrive late; counting without this wait could miss it.
  await new Promise((done) => setTimeout(done, 20));
  expect(pages()).toBe(1);
  tap(page.part('box/closeBtn', Node2D));
  clock.step(30);
  // The page was closed without taking the reward, so the key's mark is still due and opens a new
  // page.
  SdkEvent.emit(SdkEvent.Type.onGameShow);
  expect(await openPage()).not.toBe(page);
});

test('without a reward the page only explains, and its board is lower', async () => {
  // Must be set before the page opens, because the page reads it once on awaking. The board loses
  // 220 of its height, so 780 comes from 1000.
  state.sliderBarHasReward = false;
  host._isSliderBarLaunch = true;
  void SdkManager.showSliderBarPage();
  const page = await openPage();
  expect([seen(page), page.part('box', Node2D).height, page.part('box/info/3', Node2D).visible]).toEqual([
    ['ok'],
    780,
    false,
  ]);
});

test('what is known of the reward can be stored again', () => {
  setSaveData();
  // This replaces the stored entry but not the receipt in memory, which setSaveDate then writes
  // out again.
  SdkCache.setItem(RewardDataKey, '');
  SliderBar.setSaveDate();
  expect(SdkCache.getItem(RewardDataKey, '')).toContain('"receive":true');
});

test('the reward is free again after midnight', () => {
  vi.useFakeTimers();
  vi.setSystemTime(new Date(2024, 4, 31, 23, 59));
  setSaveData();
  expect(checkSliderBarReward()).toBe(false);
  // Two minutes later, not 24 hours: the calendar day decides. The first check clears the receipt,
  // and the second finds it already cleared.
  vi.setSystemTime(new Date(2024, 5, 1, 0, 1));
  expect(checkSliderBarReward()).toBe(true);
  expect(checkSliderBarReward()).toBe(true);
});
