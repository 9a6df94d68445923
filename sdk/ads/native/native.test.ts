/*
 * Checks how ads that a host delivers as data are stored, served, changed on a node and drawn as
 * an interstitial. addNativeData fills the fresh list, state._nativeArr0; getNativeData serves
 * from it and moves ads on to the used list, state._nativeArr1, which goes round. The store's
 * tests look at the ids that come out or at the two lists. The view's tests open a NativeSpot
 * through SdkAD.Native, hand it data with init, and then act on the parts of its frame.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { loader } from '../../../engine/load/loader.ts';
import { SdkNativeConfig } from '../../core/spots/SdkNativeConfig.ts';
import { state } from '../../core/state.ts';
import { addAdQueue, isInAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';
import { SdkAD } from '../SdkAD.ts';
import { tap, widgetStage } from '../testing/widgets.ts';
import type { NativeNode } from './model.ts';
import type { NativeSpotData } from './NativeSpot.ts';
import { hideNative, refreshNativeIcon } from './nodes.ts';
import { addNativeData, getNativeData, reportAdClick } from './store.ts';

let screen: Node2D;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ screen } = widgetStage());
});
afterEach(() => {
  // The settings are shared between tests, and one of them changes this; left at 1, later views
  // would listen for pointerdown instead of pointertap.
  SdkNativeConfig.triggerMode = 0;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const take = (times: number) => Array.from({ length: times }, () => getNativeData()?.adId).join(' ');

test('a fresh ad is served twice, then in turn with the other used ones', () => {
  for (const adId of ['a', 'b']) addNativeData({ adList: [{ adId }] });
  // Each ad goes to the end of the fresh list after its first turn and to the used list after its
  // second. So a b a b come from the fresh list, and the other four from the used one in rotation.
  expect(take(8)).toBe('a b a b a b a b');
  // Just the last ad of an answer is kept, so "old" is dropped, and the empty answer changes
  // nothing. Then c is served twice while fresh and joins the used ones behind a and b.
  addNativeData({ adList: [{ adId: 'old' }, { adId: 'c' }] });
  addNativeData({ adList: [] });
  expect(take(4)).toBe('c c a b');
});

test('one host wants each ad to be seen once', () => {
  state.isHuawei = true;
  for (const adId of ['a', 'b']) addNativeData({ adList: [{ adId }] });
  // The first call gives a and empties both lists, so b goes unserved and the second call finds
  // nothing.
  expect([getNativeData()?.adId, getNativeData()]).toEqual(['a', undefined]);
});

test('an ad that was tapped is no longer fresh', () => {
  for (const adId of ['a', 'b']) addNativeData({ adList: [{ adId }] });
  reportAdClick('b');
  // An unknown id has index -1 and has to be skipped: splice(-1, 1) would move the last fresh ad,
  // here a.
  reportAdClick('unknown');
  expect([state._nativeArr0, state._nativeArr1].map((list) => list.map(({ adId }) => adId))).toEqual([
    ['a'],
    ['b'],
  ]);
});

test('an ad that is hidden takes its buttons along, and leaves the queue', () => {
  const button = screen.addChild(new Node2D());
  const closeCall = vi.fn();
  const node: NativeNode = screen.addChild(new Node2D());
  // Without a model, hideNative would return at once and leave the node in the queue.
  node.$model = { closeCall, clickBtns: [button] };
  addAdQueue(node, AdShowType.banner, AdSourceType.native);
  hideNative(node);
  expect([closeCall.mock.calls.length, button.active, isInAdQueue(node)]).toEqual([1, false, false]);
});

test('an ad on a node is changed as long as the node is there', () => {
  vi.useFakeTimers();
  for (const adId of ['a', 'b', 'c']) addNativeData({ adList: [{ adId }] });
  state._tNativeIcon = screen.addChild(new Node2D());
  refreshNativeIcon();
  vi.advanceTimersByTime(60_000);
  state._tNativeIcon.active = false;
  vi.advanceTimersByTime(300_000);
  // Two changes took place while the node was active: a b c became b c a, then c a b. One turn
  // each keeps them fresh. When a wait ends on an inactive node, no new one is started, so the
  // five further minutes change nothing.
  expect(state._nativeArr0.map(({ adId }) => adId)).toEqual(['c', 'a', 'b']);
});

async function openSpot(data: Partial<NativeSpotData> = {}) {
  const view = (await SdkAD.Native.getSpot())!;
  const touchCallBack = vi.fn();
  // The data comes last, so that a test can replace the unit or the callback.
  view.init({ advertId: 'unit', touchCallBack, ...data });
  const part = <Kind extends Node2D>(path: string, kind: abstract new () => Kind) =>
    view.owner.part(`frame/${path}`, kind);
  return { view, part, touchCallBack };
}

test('the view shows what the host delivers, and tells it of a tap', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { part, touchCallBack } = await openSpot({
    title: '积木',
    clickBtnTxt: '去看看',
    iconUrlList: ['icon'],
    imgUrlList: [],
  });
  // The host's words reach the button only because page.qg isn't set; otherwise a fixed text takes
  // their place.
  expect([part('titleLabel/words', Label).text, part('click/text', Label).text]).toEqual(['积木', '去看看']);
  const prefabs = vi.mocked(loader.fetch).getMockImplementation()!;
  // Prefabs still come from the former loader, and what it lacks becomes an empty object, which is
  // truthy, so a picture counts as loaded and draw sets its address.
  vi.mocked(loader.fetch).mockImplementation(async (path) => ((await prefabs(path)) ?? {}) as never);
  const other = await openSpot({ imgUrlList: ['large'], iconUrlList: ['icon'] });
  // init doesn't wait for pictures, so the address appears some time later.
  await vi.waitFor(() => expect(other.part('image', Slot).url).toBe('large'));
  expect(other.part('icon', Slot).url).toBe('');
  // Both parts belong to the first view and share one handler, hence one call from each.
  tap(part('touch', Node2D));
  tap(part('click', Node2D));
  expect(touchCallBack).toHaveBeenCalledTimes(2);
});

test('the settings decide over the close key, and whether a touch is enough', async () => {
  // This has to precede openSpot: init reads the mode once, when it picks the event to listen for.
  SdkNativeConfig.triggerMode = 1;
  const { view, part, touchCallBack } = await openSpot();
  const close = part('close', Node2D);
  // The outer node is the area that takes the press, 50 wide; the one of the same name inside it
  // is 35. Opacity is given out of 255, so 100 makes about 0.39.
  expect([close.width, close.part('close', Node2D).width, close.alpha]).toEqual([50, 35, 100 / 255]);
  part('touch', Node2D).emit('pointerdown', undefined as never);
  expect(touchCallBack).toHaveBeenCalledTimes(1);
  close.emit('pointerdown', undefined as never);
  expect(view.owner.destroyed).toBe(true);
});
