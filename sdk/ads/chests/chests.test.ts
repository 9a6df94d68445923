/*
 * Plays the chest grid from showAdGridChest to its closing on a stepped clock, tapping nodes and
 * ending videos through the test host. Before each test the stage is set up, then the settings,
 * and paid is emptied to collect what the callback gets. open() starts a grid and waits out its
 * intro, and play() moves the time on from there. The last test calls draw() and oddsText()
 * directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../core/constants.ts';
import { state } from '../../core/state.ts';
import { showAdGridChest } from '../facade.ts';
import { SdkAD } from '../SdkAD.ts';
import { type TestHost, tap, widgetStage } from '../testing/widgets.ts';
import { draw, oddsText, type Prize } from './prizes.ts';

let host: TestHost;
let paid: Prize[];

const prize = (name: string, probability: number, video = false): Prize => ({
  name,
  num: 1,
  icon: '',
  probability,
  video,
});
const nine = () => Array.from({ length: 9 }, (_, at) => prize(`p${at}`, 1));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  ({ host } = widgetStage());
  // A freeCount of 1 leaves randomInt no choice, so exactly one chest is free and the second needs
  // a video.
  state.adGridChest = { showGridChest: true, showCount: 1, autoCloseTime: 10, freeCount: 1, adGetCount: 3 };
  paid = [];
});
afterEach(() => vi.restoreAllMocks());

/** Lets the clock run and what hangs on it happen. */
async function play(seconds: number): Promise<void> {
  // Sixty steps count as a second. Promise callbacks must run in between, because an opening chest
  // awaits one animation before it starts the next.
  for (let tick = 0; tick < seconds * 60; tick++) {
    clock.step();
    if (tick % 10 === 0) await Promise.resolve();
  }
  for (let turn = 0; turn < 5; turn++) await Promise.resolve();
}

/** Until the chests have shown their prizes, met in the middle and gone back. */
const INTRO_S = 2.6;

/**
 * The default wait of 2.7 s just outlasts the intro: 1 s seen, 0.5 s delay, 0.5 s gathering, 0.3 s
 * together and 0.3 s going back.
 */
async function open(prizes = nine(), seconds = INTRO_S + 0.1) {
  const closed = vi.fn();
  void showAdGridChest(prizes, (won) => paid.push(won)).then(closed);
  // The grid is added only after a dynamic import and the loading of its prefab, so its node has
  // to be polled for.
  const grid = await vi.waitFor(() => {
    const node = state.sdkRoot.child('AdGridChest');
    if (!node) throw new Error('The chests have not come');
    return node;
  });
  const part = (path: string) => grid.part(`page/${path}`, Node2D);
  await play(seconds);
  return {
    grid,
    closed,
    part,
    chest: (at: number) => tap(part('box').childAt(at)!),
    text: (path: string) => grid.part(`page/${path}`, Label).text,
  };
}

test.each<[string, () => void, Prize[]]>([
  ['with eight prizes', () => {}, nine().slice(1)],
  ['where the settings have none', () => (state.adGridChest.showGridChest = false), nine()],
  ['under review', () => (state._isShenhe = true), nine()],
  ['on the first of two calls', () => (state.adGridChest.showCount = 2), nine()],
])('%s there are no chests', async (_, prepare, prizes) => {
  vi.spyOn(console, 'error').mockReturnValue();
  prepare();
  await showAdGridChest(prizes, () => {});
  expect([state.sdkRoot.child('AdGridChest'), state._block?.visible]).toEqual([undefined, false]);
});

test('a free chest pays once; then videos bring more, and at the end all nine are open', async () => {
  const { chest, part, text, closed, grid } = await open();
  chest(0);
  // The second tap must do nothing: the chest counts as open from the first tap on, before its
  // prize is paid.
  chest(0);
  await play(1);
  expect([paid.length, text('btn/get/txt'), part('btn/get').visible]).toEqual([1, '次数+3', true]);
  chest(1);
  await host.endVideo(VideoAdState.uncomplete);
  expect(paid).toHaveLength(1);
  // The first tap of a round asks for a video and uses one of its openings, the other taps use the
  // rest. Before the last round seven chests are open, so the offer shrinks to min(3, 9 - 7) = 2,
  // enough for chests 7 and 8.
  for (const at of [1, 4, 7]) {
    chest(at);
    await host.endVideo(VideoAdState.complete);
    for (const next of [at + 1, at + 2]) if (next < 9) chest(next);
    await play(1);
  }
  tap(part('btn/get'));
  await host.endVideo(VideoAdState.complete);
  for (let at = 0; at < 9; at++) chest(at);
  await play(2);
  expect([paid.length, new Set(paid).size, text('btn/close/txt')]).toEqual([9, 9, '关闭']);
  expect(part('btn/get').visible).toBe(false);
  tap(part('btn/close'));
  await play(1);
  expect([closed.mock.calls.length, grid.destroyed]).toEqual([1, true]);
});

test('a chest can be opened as soon as it is back in its place', async () => {
  // Taps 0.1 s before the intro ends have no effect, because the chests get their tap handlers
  // only when the last one is back.
  const { chest } = await open(nine(), INTRO_S - 0.1);
  chest(0);
  await play(1);
  expect(paid).toEqual([]);
  chest(0);
  await play(1);
  expect(paid).toHaveLength(1);
});

test('chests that nobody opens close by themselves', async () => {
  const { text, closed } = await open();
  expect(text('time/txt')).toBe('剩余时间: 10');
  // Ten ticks bring the countdown from 10 to 0, which is still shown; the eleventh takes it below
  // 0 and closes the grid.
  await play(10);
  expect(closed).not.toHaveBeenCalled();
  await play(2);
  expect([closed.mock.calls.length, paid]).toEqual([1, []]);
});

test('who leaves while a chest opens gets what is in it', async () => {
  const { chest, grid, closed } = await open();
  chest(3);
  // Growing the prize alone takes 0.3 s, so after 0.2 s the chest is still opening and nothing is
  // paid. Destroying the grid then pays it, and only once.
  await play(0.2);
  expect(paid).toEqual([]);
  grid.destroy();
  await play(1);
  expect([paid.length, closed.mock.calls.length]).toEqual([1, 1]);
});

test.each([
  ['closes', 0.1],
  ['has gone', 1],
])(
  'who closes the chests while a slow video is still to come gets its prizes as the grid %s',
  async (_, seconds) => {
    const { chest, part } = await open();
    chest(0);
    await play(1);
    chest(1);
    SdkAD.unblock();
    tap(part('btn/close'));
    await play(seconds);
    await host.endVideo(VideoAdState.complete);
    // One prize came from the free chest and three from the video, drawn without chests. The set
    // shows that they are four different prizes.
    expect(new Set(paid).size).toBe(1 + 3);
  },
);

test('prizes come by their weight; some only after a video', () => {
  const prizes = [prize('a', 0), prize('b', 5, true), prize('c', 1)];
  // Without a video only a and c are candidates. The weight 0 of a can't bring the remainder below
  // 0, so c is drawn and leaves the list; the next draw has only a and finds nothing.
  expect(draw(prizes, false)?.name).toBe('c');
  expect(draw(prizes, false)).toBeUndefined();
  expect(draw(prizes, true)?.name).toBe('b');
  expect(prizes).toHaveLength(1);
  expect(oddsText([prize('a', 1), prize('b', 3)])).toBe('a1： 25.00%。b1： 75.00%。');
});
