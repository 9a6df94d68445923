/*
 * Tests the claim check boxes on a stage of plain nodes: when one is offered, how often it is
 * ticked, where its two buttons stand and how late a plain claim or video mark appears. Most tests
 * go through the shared `FastLinkAdReceiveCheckBox`, whose display count decides when buttons
 * trade places. The last two load the ready-made widgets and tap them as a player would. Delays
 * run on game time, moved on with `clock.step`, where 60 steps make about a second.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { SdkUser } from '../../core/user/SdkUser.ts';
import { showAdReceiveCheckBox } from '../facade.ts';
import { tap, widgetStage } from '../testing/widgets.ts';
import { AdReceiveCheckBox } from './AdReceiveCheckBox.ts';
import { standBeside } from './display.ts';
import { FastCheckBox } from './FastCheckBox.ts';
import { FastLinkAdReceiveCheckBox } from './FastLinkAdReceiveCheckBox.ts';
import { fast_videoAd_icon } from './fast_videoAd_icon.ts';

let screen: Node2D;
const box = () => FastLinkAdReceiveCheckBox.ins;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ screen } = widgetStage());
  // The instance outlives each test, and a count left over would shift the displays at which
  // buttons trade places.
  box().showCount = 0;
});
afterEach(() => vi.restoreAllMocks());

function node(x = 0): Node2D {
  const made = screen.addChild(new Node2D());
  made.x = x;
  return made;
}
const parts = () => ({ withVideo: node(10), plain: node(200), checkMark: node() });
function show({ withVideo, plain, checkMark }: ReturnType<typeof parts>, hear?: (offered: boolean) => void) {
  box().showCheckBox(hear, withVideo, plain, checkMark);
}

test.each<[string, () => void, boolean]>([
  ['an ordinary one', () => {}, true],
  [
    'one who came by himself, where only those of campaigns see it',
    () => (state.adControlsShow = false),
    false,
  ],
  [
    'one of a campaign',
    () => {
      state.adControlsShow = false;
      SdkUser.setPromote();
    },
    true,
  ],
  ['one under review', () => (state._isShenhe = true), false],
  ['one in plain mode', () => (state.strengthenMode = 0), false],
  ['one whose settings have none', () => (state.adReceiveCheckBox = {}), false],
])('the player is %s: offered %#', (_, prepare, offered) => {
  // Must come before `prepare`, because the last case replaces these settings with empty ones.
  state.adReceiveCheckBox = { showBox: true };
  prepare();
  const heard = vi.fn();
  show(parts(), heard);
  expect(heard).toHaveBeenCalledWith(offered);
  expect(box().showCount).toBe(offered ? 1 : 0);
});

test('the buttons trade places every few displays, and stay where they are found', () => {
  state.adReceiveCheckBox = { showBox: true, changeBtnCount: 2 };
  const all = parts();
  // The same nodes are shown four times. They trade at the second and fourth display and keep
  // their places in between, so the third looks like the second.
  const places = [1, 2, 3, 4].map(() => {
    show(all);
    return [all.withVideo.x, all.plain.x];
  });
  expect(places).toEqual([
    [10, 200],
    [200, 10],
    [200, 10],
    [10, 200],
  ]);
});

test('claims that trade places beside a check box stay on the screen', () => {
  state.adReceiveCheckBox = { showBox: true, changeBtnCount: 2 };
  const all = parts();
  all.withVideo.resize(240, 96);
  all.plain.resize(320, 88);
  const places = Array.from({ length: 20 }, () => {
    // `standBeside` runs as the hearing callback, before the buttons are arranged, so each display
    // places them afresh. With widths as different as 240 and 320, 20 displays must still give
    // just two layouts, without drifting.
    show(all, () => standBeside(all.plain, all.withVideo));
    return [all.withVideo.x, all.plain.x].join();
  });
  expect(new Set(places).size).toBe(2);
});

test('the box is ticked once in so many displays', () => {
  state.adReceiveCheckBox = { showBox: true, checkCount: 3 };
  const all = parts();
  let ticked = 0;
  for (let at = 0; at < 600; at++) {
    show(all);
    if (all.checkMark.visible) ticked++;
  }
  // One in three of 600 makes about 200. The draw is random, so the bounds lie 60 to either side,
  // more than five standard deviations.
  expect(ticked).toBeGreaterThan(140);
  expect(ticked).toBeLessThan(260);
});

test('where it is not offered, the plain claim grows in later; shown again meanwhile, it has its size', () => {
  state.pushDelayDisplay = 2000;
  const all = parts();
  all.plain.scale.set(1.5);
  show(all);
  clock.step(60);
  // The second display ends the first and starts the 2000 ms again. It finds the button at scale
  // 0, so the size to grow to must be the 1.5 remembered from the first.
  show(all);
  // That makes 179 steps since the first display, whose delay would be over, but just under 2000
  // ms since the second. The next 15 cover the rest and the 200 ms of growing.
  clock.step(119);
  expect(all.plain.scale.x).toBe(0);
  clock.step(15);
  expect(all.plain.scale.x).toBe(1.5);
});

test.each([
  ['always', 100, 150 / 255],
  ['never', 0, 1],
])('a video mark that %s comes late has its strength afterwards', (_, rate, alpha) => {
  Object.assign(state, { videoMark_delay_rate: rate, videoMark_delay_time: 500, videoMark_alpha: 150 });
  const mark = node();
  addScript(mark, fast_videoAd_icon);
  // At rate 0 the mark is never hidden, and the configured strength of 150 out of 255 isn't
  // applied to it either.
  expect(mark.alpha).toBe(rate === 0 ? 1 : 0);
  clock.step(31);
  expect(mark.alpha).toBeCloseTo(alpha, 2);
});

test('a check box over two buttons marks the one that plays a video', async () => {
  // A `checkCount` of 1 ticks the box at every display, so the tap below is sure to untick it.
  state.adReceiveCheckBox = { showBox: true, checkCount: 1, adMarkType: 2 };
  const [claim, other] = [node(100), node(300)];
  const widget = (await showAdReceiveCheckBox(screen, claim, other, '翻倍', { x: 5, y: 7 }))!;
  const script = getScript(widget, AdReceiveCheckBox)!;
  const heard = vi.fn();
  script.onCheckFun = heard;
  expect([script.adVisible, widget.part('checkBox', Node2D).x]).toEqual([true, 5]);
  tap(widget.part('checkBox', Node2D));
  expect([script.adVisible, heard.mock.calls]).toEqual([false, [[false]]]);
});

test('a row with a check box does what its visible button says', async () => {
  state.adReceiveCheckBox = { showBox: true, checkCount: 0 };
  const row = screen.addChild((await makePrefab('sdkPref/fastModule/fastCheckBox.json'))!);
  const clicked: string[] = [];
  const wire = () =>
    getScript(row, FastCheckBox)!.init(
      () => clicked.push('video'),
      () => clicked.push('plain'),
    );
  wire();
  // Wiring twice must not double the clicks: `init` only replaces the two callbacks, while the
  // taps were bound once in `onAwake`.
  wire();
  const press = (name: string) => tap(row.part(name, Node2D));
  // The box starts unticked, so the first press meets a hidden button and does nothing. After the
  // box is tapped, the plain button is the hidden one, which leaves one click for each.
  for (const name of ['btn_ad', 'btn_normal', 'checkBox', 'btn_normal', 'btn_ad']) press(name);
  expect(clicked).toEqual(['plain', 'video']);
});
