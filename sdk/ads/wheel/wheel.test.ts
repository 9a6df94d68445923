/*
 * Opens the reward widget on a faked host and checks what is paid, and how often, when claims,
 * video ends and new rounds follow each other in awkward orders. Two clocks have to be moved
 * separately: `clock.step` swings the pointer tick by tick, and Vitest's fake timers run the waits
 * of the video requests. The paying callbacks write into the shared list `paid`, which is emptied
 * before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../core/constants.ts';
import { state } from '../../core/state.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { type DuobeiOptions, endWheel } from './endWheel.ts';
import { showEndDuobei } from './showEndDuobei.ts';

const { complete, uncomplete, error } = VideoAdState;
let host: TestHost;
let screen: Node2D;
let paid: string[];

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host, screen } = widgetStage());
  paid = [];
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function open(type = 0, options: DuobeiOptions = {}) {
  const node = (await showEndDuobei(
    screen,
    {
      onDuobeilingquComplete: (rate) => paid.push(`video ×${rate}`),
      onPutonglingquComplete: (rate) => paid.push(`plain ×${rate}`),
      ...options,
    },
    type,
  ))!;
  // `showEndDuobei` doesn't wait for `initEndDuobei`, which goes on behind an await of its own.
  // The extra microtask leaves it time to take over the options and offer the check box before a
  // test ticks or taps.
  await Promise.resolve();
  const part = (path: string) => node.part(path, Node2D);
  return { node, part, script: getScript(node, endWheel)!, press: (name: string) => tap(part(name)) };
}

// The ticks make up one way from end to end at 3 units each. The wheel needs 180 / 3 = 60. The bar
// needs 230 / 3, so 77, and the last step is cut short at -115.
test.each([
  ['the wheel', 0, 60, [-90, 90], [2, 3, 4, 5]],
  ['the bar', 1, 77, [-115, 115], [2, 3, 4, 5]],
])('%s swings from end to end, over all four fields', async (_, type, ticks, ends, fields) => {
  const { script, node } = await open(type);
  const place = () =>
    type === 0 ? node.part('pointer', Node2D).angle : node.part('img_tiao/img_zb', Node2D).stretch!.centerX!;
  while (place() < ends[1]!) clock.step();
  // At 90 the wheel's formula gives floor(90 / 45 + 2) + 2 = 6, which is capped at 5.
  expect(script.rate).toBe(5);
  const rates = new Set<number>();
  for (let tick = 0; tick < ticks; tick++) {
    clock.step();
    rates.add(script.rate);
  }
  expect([place(), script.rate, [...rates].sort()]).toEqual([ends[0], 2, fields]);
});

test('the amount follows the pointer', async () => {
  const { node, script } = await open(0, { coinNum: 100 });
  while (script.rate !== 5) clock.step();
  expect(node.part('itemNum', Label).text).toBe('+500');
  const heard: number[] = [];
  const other = await open(0, { updateRate: (rate) => heard.push(rate) });
  // `updateRate` is called on each tick, even if the rate stays the same, so five ticks give five
  // numbers.
  clock.step(5);
  expect([other.part('itemNum').visible, heard.length]).toEqual([false, 5]);
});

test('a video pays what the pointer showed at the claim, once; later taps pay nothing', async () => {
  const { press, script, part } = await open();
  while (script.rate !== 4) clock.step();
  press('btn_duobeilingqu');
  press('btn_duobeilingqu');
  clock.step(50);
  await host.endVideo(complete);
  await host.endVideo(complete);
  for (const name of ['btn_duobeilingqu', 'btn_putonglingqu']) press(name);
  clock.step(10);
  // The pointer still stands at 3, where floor(3 / 45 + 2) + 2 makes ×4. Neither the 50 ticks
  // during the claim nor the 10 after the payment have moved it.
  expect([paid, host.videos, Math.round(part('pointer').angle)]).toEqual([['video ×4'], 1, 3]);
});

test.each([uncomplete, error])(
  'a video that ended with %i pays nothing, and the pointer goes on',
  async (end) => {
    const { press, part, script } = await open();
    press('btn_duobeilingqu');
    await host.endVideo(end);
    const before = part('pointer').angle;
    clock.step();
    expect([paid, part('pointer').angle !== before, script.isPauseAni]).toEqual([[], true, false]);
    press('btn_putonglingqu');
    press('btn_putonglingqu');
    expect(paid).toEqual(['plain ×1']);
  },
);

test('who takes the plain reward and goes while the video hangs gets the rest, once, when it ends after all', async () => {
  const { press, node } = await open(0, { onLateVideo: (rate) => paid.push(`late ×${rate}`) });
  press('btn_duobeilingqu');
  press('btn_putonglingqu');
  // `begin` would let this claim through, as nothing is paid yet. The tap doesn't get as far as
  // the button until the request gives the screen back after 8 s.
  expect(paid).toEqual([]);
  vi.advanceTimersByTime(8000);
  press('btn_putonglingqu');
  node.destroy();
  await host.endVideo(complete);
  await host.endVideo(complete);
  // No tick has run since the widget opened, so the claim was made at the starting rate of 2.
  expect(paid).toEqual(['plain ×1', 'late ×2']);
});

test('a late video pays no new round, and a new round can be claimed', async () => {
  const { press, script } = await open();
  press('btn_duobeilingqu');
  vi.advanceTimersByTime(8000);
  // A new round raises `claim`, which makes the earlier video late, and without `onLateVideo` it
  // pays nothing. The callbacks from `open` stay in place, since options left out overwrite
  // nothing.
  await script.initEndDuobei();
  await host.endVideo(complete);
  expect(paid).toEqual([]);
  press('btn_putonglingqu');
  expect(paid).toEqual(['plain ×1']);
});

test.each([
  ['offered and ticked', { showBox: true, checkCount: 1 }, [true, true, false]],
  ['offered, not ticked', { showBox: true, checkCount: 0 }, [true, false, true]],
  ['not offered', { showBox: false }, [false, false, true]],
])('with a check box that is %s, the fitting claim is seen', async (_, settings, seen) => {
  // Has to be set before `open`, because the check box is offered while the round begins.
  state.adReceiveCheckBox = settings;
  const { part, press } = await open();
  const visible = () => ['checkBox', 'btn_lingqu', 'btn_putonglingqu'].map((name) => part(name).visible);
  expect(visible()).toEqual(seen);
  press('checkBox');
  // A tap on the box swaps the two claims, so their expected values change places.
  if (seen[0]) expect(visible()).toEqual([true, seen[2], seen[1]]);
});

test('without its prefab the player gets the plain reward', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await showEndDuobei(
    screen,
    { onPutonglingquComplete: (rate) => paid.push(`plain ×${rate}`) },
    0,
    'own.json',
  );
  expect(paid).toEqual(['plain ×1']);
});
