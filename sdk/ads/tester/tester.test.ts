import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../core/constants.ts';
import { logInfo } from '../../core/log.ts';
import { Verified } from '../../core/panels/RealNamePanel.ts';
import { initSdkDebug } from '../../core/start/panels.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { SdkUser } from '../../core/user/SdkUser.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { parseData } from './dump.ts';

const finger = new Finger();
/** Where the key lies that nobody sees. */
const KEY = { x: 378, y: 40 };
let host: TestHost;
let asked: unknown[][];

beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const made = widgetStage();
  host = made.host;
  asked = made.page.asked;
  state.isLog = 1;
  await initSdkDebug();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const panel = () => state.sdkRoot.child('SdkDebugDev');
const mark = () => panel()!.part('btn/set', Node2D).visible;
function taps(count: number, apart = 100): void {
  for (let at = 0; at < count; at++) {
    vi.setSystemTime(Date.now() + apart);
    finger.tap(KEY);
  }
}

async function openMenu() {
  vi.useFakeTimers({ toFake: ['Date'] });
  taps(6);
  const menu = await vi.waitFor(() => {
    const node = panel()!.child('SdkDebugMenu');
    if (!node) throw new Error('The menu has not come');
    return node;
  });
  const list = (page: number) => menu.part(`menu/panel/content/scroll${page}`, Scroller).content;
  const item = (name: string) =>
    list(0).child(name) ?? list(1).child(name) ?? list(1).part(`group/${name}`, Node2D);
  return {
    menu,
    item,
    press: (name: string) => tap(item(name)),
    key: (name: string) => tap(menu.part(`menu/${name}`, Node2D)),
  };
}

test('five quick taps open the way, a slow one begins anew', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  taps(4, 900);
  taps(1, 1100);
  expect(mark()).toBe(false);
  taps(4, 900);
  expect(mark()).toBe(true);
});

test('for players the key ends with the first tap, and never takes one from the game', () => {
  state.isLog = 0;
  const game = new Node2D();
  game.resize(stage.width, stage.height);
  const pressed = vi.fn();
  game.onTap(null, pressed);
  stage.addChildAt(game, 0);
  clock.step(20);
  finger.tap(KEY);
  expect([pressed.mock.calls.length, panel()]).toEqual([1, undefined]);
});

test('a tester can drag the key away', () => {
  const key = panel()!.part('btn', Node2D);
  const before = { x: key.x, y: key.y };
  finger
    .down(KEY.x, KEY.y)
    .move(KEY.x + 4, KEY.y)
    .up();
  expect({ x: key.x, y: key.y }).toEqual(before);
  finger
    .down(KEY.x, KEY.y)
    .move(KEY.x - 100, KEY.y + 300)
    .up();
  expect([key.x, key.y]).toEqual([before.x - 100, before.y + 300]);
});

test('the menu can be put away or locked', async () => {
  const { menu, key } = await openMenu();
  expect(mark()).toBe(false);
  key('hide');
  expect([menu.active, mark()]).toEqual([false, true]);
  taps(1);
  await vi.waitFor(() => expect(menu.active).toBe(true));
  key('close');
  taps(1);
  expect([menu.active, mark()]).toEqual([false, false]);
});

test('each switch does what it says, and back', async () => {
  const { press, item } = await openMenu();
  const now = () => [
    state.isFakeAd,
    state._isShenhe,
    state.isNoVideo,
    state.isVideoFail,
    state.strengthenMode,
    SdkUser.isPromoteUser(),
  ];
  const all = ['fackAd', 'saveConfig', 'noVideo', 'videoFail', 'strengthen', 'adUser'];
  for (const name of all) press(name);
  expect(now()).toEqual([true, false, true, true, 0, true]);
  expect([
    SdkCache.getItem('sdk_debug_isFakeAd', false),
    SdkCache.getItem('sdk_debug_saveConfig', false),
  ]).toEqual([true, true]);
  expect(item('noVideo').part('check', Node2D).visible).toBe(true);
  for (const name of all) press(name);
  expect(now()).toEqual([false, true, false, false, 1, false]);
});

test('what the switches keep holds at the next start', async () => {
  panel()!.destroy();
  SdkCache.setItem('sdk_debug_isFakeAd', true);
  await initSdkDebug();
  expect([state.isFakeAd, mark()]).toEqual([false, false]);
  panel()!.destroy();
  SdkCache.setItem('sdk_debug_saveConfig', true);
  state._isShenhe = true;
  await initSdkDebug();
  expect([state.isFakeAd, state._isShenhe, mark()]).toEqual([true, false, true]);
});

test('the real-name check can be skipped, and everything cleared', async () => {
  const { press } = await openMenu();
  press('noVerify');
  const passed = vi.fn();
  const panelNode = state.sdkRoot.addChild(new Node2D());
  Object.assign(Verified, { ins: { owner: panelNode }, callback: passed });
  press('noVerify');
  expect([passed.mock.calls.length, panelNode.destroyed]).toEqual([1, true]);
  storage.set('runner-gold', '5');
  press('clear');
  await vi.waitFor(() => expect(asked.at(-1)).toEqual(['reload']));
  expect(storage.keys()).toEqual([]);
});

test('each key of the second page asks for its ad', async () => {
  vi.useRealTimers();
  const { press, item, menu } = await openMenu();
  const calls = (['showBanner', 'hideBanner', 'showSysSpot', 'showNativeSpot'] as const).map((name) =>
    vi.spyOn(host, name),
  );
  for (const name of ['showBanner', 'hideBanner', 'showSysSpot']) press(name);
  expect(calls.map((call) => call.mock.calls.length)).toEqual([1, 1, 0, 0]);
  const list = menu.part('menu/panel/content/scroll1', Scroller);
  const short = list.content.height;
  press('moreAd');
  expect(list.content.height).toBe(short + 11 * 60);
  for (const name of ['showSysSpot', 'showNativeSpot', 'showSCustom0', 'showLCustom1', 'showSysBanner'])
    press(name);
  expect(calls.map((call) => call.mock.calls.length)).toEqual([1, 1, 1, 1]);
  press('moreAd');
  expect(list.content.height).toBe(short);
  press('showVideoAd');
  await host.endVideo(VideoAdState.uncomplete);
  expect(host.videos).toBe(1);
  // Keys that this host has no use for take no row.
  expect([item('showGridAd').visible, item('hideBanner').y]).toEqual([false, 5 * 60]);
});

test('the log shows what the SDK says, can be cleared, and explains what the SDK knows', async () => {
  const { press } = await openMenu();
  press('consoleInfo');
  const log = await vi.waitFor(() => {
    const node = state.sdkRoot.child('SdkDebug');
    if (!node) throw new Error('The log has not come');
    return node;
  });
  const lines = () =>
    log
      .part('info/panel', Scroller)
      .content.children.map((line) => (line as Label).text)
      .filter(Boolean);
  logInfo('hello', { coins: 3 });
  expect(lines().at(-1)).toBe('sdk--- hello {"coins":3}');
  tap(log.part('info/check', Node2D));
  expect(log.part('detail', Node2D).visible).toBe(false);
  state.onlineData = { userTag: 'new' };
  tap(log.part('info/check', Node2D));
  expect((log.find('detailTxt') as Label).text).toMatch(/^umid : .*userTag : new\nextraData :\{ \n\}$/s);
  tap(log.part('info/clear', Node2D));
  expect(lines()).toEqual([]);
  tap(log.part('info/close', Node2D));
  logInfo('nobody reads this');
  expect([log.destroyed, state._sdkDebug]).toEqual([true, undefined]);
  clock.step();
});

test('records are written out line by line', () => {
  expect(parseData({ a: 1, empty: {}, none: [], list: [true, { b: null }] })).toBe(
    'a : 1\nempty : {}\nnone : []\nlist : [\n    true\n    1 : {\n        b : null\n    }\n]\n',
  );
});
