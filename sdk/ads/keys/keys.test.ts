import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { LuPingState, VideoAdState } from '../../core/constants.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { AdProbabilisticBtn } from './AdProbabilisticBtn.ts';

let host: TestHost;
let screen: Node2D;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host, screen } = widgetStage());
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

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
  AdProbabilisticBtn.reset('shop');
  expect(AdProbabilisticBtn.canShowVideo('shop')).toBe(plays);
});

test('such a button plays once until it is reset, and all of them only so often', async () => {
  state.adProbabilisticBtn = { probability: 1, count: 2, time: [0, 23] };
  const press = async (tag: string) => {
    const played = SdkManager.getAdProbabilisticBtnShowVideoState(tag);
    await host.endVideo(VideoAdState.error);
    return played;
  };
  for (const tag of ['a', 'b', 'c']) {
    AdProbabilisticBtn.remove(tag);
    SdkManager.createAdProbabilisticBtn(tag, screen);
  }
  expect([await press('none'), await press('a'), await press('a')]).toEqual([false, true, false]);
  SdkManager.resetAdProbabilisticBtn('a');
  expect([await press('a'), await press('b')]).toEqual([true, false]);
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
  SdkManager.stopLuPing();
  expect(shows()).toBe('start');
});

async function shortcutPlace(): Promise<Node2D> {
  const place = screen.addChild((await makePrefab('sdkPref/fastModule/btn_fast_shortcut.json'))!);
  await vi.waitFor(() => expect(place.visible && place.childCount === 0).toBe(false));
  return place;
}

test('inside the app there is no way to the desktop, and its place is hidden', async () => {
  state.isWebsub = true;
  const place = await shortcutPlace();
  expect([place.visible, place.childCount]).toEqual([false, 0]);
});

test('the desktop key stays until the host has done it', async () => {
  vi.spyOn(host, 'hasShortcutInstalled').mockResolvedValue(false);
  const install = vi.spyOn(host, 'installShortcut');
  const place = await shortcutPlace();
  const key = place.childAt(0)!;
  const heart = key.part('heartBg', Node2D);
  clock.step(15);
  expect(heart.scale.x).toBeCloseTo(2, 0);
  tap(key);
  await vi.waitFor(() => expect(key.touch).toBe('solid'));
  expect(key.destroyed).toBe(false);
  vi.mocked(host.hasShortcutInstalled).mockResolvedValue(true);
  tap(key);
  await vi.waitFor(() => expect(key.destroyed).toBe(true));
  expect([install.mock.calls.length, place.visible]).toEqual([2, true]);
});
