import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { PlatformBase } from '../../core/host/PlatformBase.ts';
import { connect } from '../../core/start/hostData.ts';
import { state } from '../../core/state.ts';
import { fakePage, freshSdk } from '../../core/testing/fixtures.ts';
import { AdvertFrame } from '../frame/AdvertFrame.ts';
import type { FrameOptions } from '../frame/options.ts';
import { FakeAd } from '../testing/FakeAd.ts';
import { addAdQueue, isInAdQueue, resumeAdQueue, rmvAdQueue, rmvAllAdQueue } from './adQueue.ts';
import { AdMutexResult, AdShowType, AdSourceType, checkMutex } from './rules.ts';

const { banner, spot, grid, side, icon, box } = AdShowType;
const { sysBanner, sysSpot, recomCustom, recomBox, native, nativeTemplate } = AdSourceType;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  freshSdk();
  fakePage();
  connect(new PlatformBase(), {});
  state._logDebug = false;
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A frame whose host has every ad at once. */
function frame(name: string, options: FrameOptions = {}): AdvertFrame & { ad(): FakeAd } {
  const made = new AdvertFrame(
    () => {
      const ad = new FakeAd();
      ad.load = () => ad.finishLoading();
      return ad;
    },
    'unit',
    { name, ...options },
  );
  return Object.assign(made, { ad: () => made.curAd as unknown as FakeAd });
}
const seen = (...frames: AdvertFrame[]) =>
  frames.filter(({ phase }) => phase === 'shown').map(({ name }) => name);

// below, above, what becomes of them; tags as [show, source]
test.each<[[AdShowType, AdSourceType], [AdShowType, AdSourceType], keyof typeof AdMutexResult]>([
  [[spot, sysSpot], [banner, sysBanner], 'delayTop'],
  [[spot, native], [box, recomBox], 'delayTop'],
  [[spot, nativeTemplate], [spot, sysSpot], 'dropTop'],
  [[spot, recomCustom], [spot, sysSpot], 'closeBelow'],
  [[spot, recomCustom], [banner, sysBanner], 'hideBelow'],
  [[spot, sysSpot], [icon, recomBox], 'coexist'],
  [[side, recomBox], [spot, sysSpot], 'coexist'],
  [[box, recomBox], [banner, sysBanner], 'delayTop'],
  [[box, recomBox], [banner, recomBox], 'hideBelow'],
  [[banner, recomBox], [box, recomBox], 'delayTop'],
  [[banner, sysBanner], [box, recomBox], 'hideBelow'],
  [[banner, sysBanner], [banner, nativeTemplate], 'closeBelow'],
  [[banner, recomBox], [banner, sysBanner], 'dropTop'],
  [[grid, recomBox], [spot, recomBox], 'closeBelow'],
  [[grid, nativeTemplate], [spot, sysSpot], 'hideBelow'],
])('%j under %j: %s', (below, top, result) => {
  const tags = ([show, source]: [AdShowType, AdSourceType]) => ({ show, source });
  expect(AdMutexResult[checkMutex(tags(below), tags(top))]).toBe(result);
});

test('a banner waits under an interstitial and comes when that has gone; a second interstitial does not', () => {
  const [first, second, strip] = [frame('spot'), frame('spot'), frame('banner')];
  addAdQueue(first, spot, sysSpot);
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(second, spot, sysSpot);
  expect(seen(first, second, strip)).toEqual(['spot']);
  expect([isInAdQueue(second), isInAdQueue(strip)]).toEqual([false, true]);
  first.ad().close();
  expect(seen(first, second, strip)).toEqual(['banner']);
});

test('a hidden ad comes back under small ones that do not disturb it', () => {
  const [strip, grids, small] = [frame('banner', { loop: true }), frame('grid'), frame('icon')];
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(grids, grid, nativeTemplate);
  addAdQueue(small, icon, nativeTemplate);
  expect(seen(strip, grids, small)).toEqual(['grid', 'icon']);
  grids.ad().close();
  expect(seen(strip, grids, small)).toEqual(['banner', 'icon']);
  rmvAllAdQueue();
  expect([seen(strip, grids, small), state._adQueue]).toEqual([[], []]);
});

test('an ad drawn by the game goes with its screen', () => {
  const screen = stage.addChild(new Node2D());
  const node = screen.addChild(new Node2D());
  addAdQueue(node, grid, native);
  const strip = frame('banner');
  addAdQueue(strip, banner, sysBanner);
  expect(node.active).toBe(false);
  rmvAdQueue(strip);
  expect(node.active).toBe(true);
  addAdQueue(strip, banner, sysBanner);
  screen.destroy();
  rmvAdQueue(strip);
  expect(state._adQueue).toEqual([]);
});

test('an ad can be put back under the others, as it was', () => {
  const [strip, small] = [frame('banner'), frame('icon')];
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(small, icon, nativeTemplate);
  expect(resumeAdQueue(strip)).toBeUndefined();
  strip.hide();
  rmvAdQueue(strip);
  expect(resumeAdQueue(strip)).toBe(true);
  expect([seen(strip, small), state._adQueue.map(({ ad }) => ad)]).toEqual([
    ['banner', 'icon'],
    [strip, small],
  ]);
});

// Frames, host and player at random. After each step, what the player sees has to be allowed, and whatever
// is queued must be seen, on its way, or waiting for something that is.

/** The same numbers for the same seed. */
function dice(seed: number): (sides: number) => number {
  let at = seed;
  return (sides) => {
    at = (at + 0x6d2b79f5) | 0;
    let mixed = Math.imul(at ^ (at >>> 15), 1 | at);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) % sides;
  };
}

interface Player {
  frame: AdvertFrame;
  ads: FakeAd[];
  show: AdShowType;
  source: AdSourceType;
}

const NAMES = ['banner', 'spot', 'custom1', 'box_banner', 'box_portal', 'box_drawer'];
const HOSTS = ['isWx', 'isQq', 'isTt', 'isOppo', 'isVivo', 'isHuawei'] as const;
const NEVER = new Promise(() => {});

function makePlayer(roll: (sides: number) => number, slow = false): Player {
  const ads: FakeAd[] = [];
  const frame = new AdvertFrame(
    () => {
      const ad = new FakeAd();
      if (roll(2)) ad.answer = NEVER;
      ad.slow = slow && roll(2) === 1;
      ads.push(ad);
      return ad;
    },
    'unit',
    {
      name: NAMES[roll(NAMES.length)]!,
      loop: roll(2) === 1,
      preload: roll(2) === 1,
      refresh: roll(2) * 20,
      space: roll(4) === 0 ? 5 : 0,
      first: roll(5) === 0 ? 4 : 0,
    },
  );
  return { frame, ads, show: 1 + roll(7), source: 1 + roll(6) };
}

const steps: Record<string, (player: Player, ad: FakeAd | undefined) => void> = {
  show: ({ frame, show, source }) => frame.enable && addAdQueue(frame, show, source),
  hide({ frame }) {
    frame.hide();
    rmvAdQueue(frame);
  },
  load: (_, ad) => ad?.loading && ad.finishLoading(),
  'load twice'(_, ad) {
    if (!ad?.loading) return;
    ad.finishLoading();
    ad.finishLoading();
  },
  fail: (_, ad) => ad?.fail(),
  close: (_, ad) => ad?.visible && ad.close(),
  'close twice'(_, ad) {
    if (!ad?.visible) return;
    ad.close();
    ad.close();
  },
  appear: (_, ad) => ad?.appear(),
  wait: () => vi.advanceTimersByTime(3500),
  'wait long': () => vi.advanceTimersByTime(21_000),
};

function check(players: Player[]): string | undefined {
  const queue = state._adQueue;
  const entryOf = (player: Player) => queue.find(({ ad }) => ad === player.frame);
  for (const player of players) {
    const visible = player.ads.filter((ad) => ad.visible).length;
    if (visible > 1) return `${player.frame.name} is seen ${visible} times`;
    if (visible && !entryOf(player)) return `${player.frame.name} is seen but not queued`;
  }
  const isSeen = (entry: (typeof queue)[number]) =>
    players.some(({ frame, ads }) => frame === entry.ad && ads.some((ad) => ad.visible));
  for (const [at, entry] of queue.entries()) {
    const name = `${entry.ad.name} (${entry.show}, ${entry.source})`;
    const inTheWay = queue
      .slice(at + 1)
      .filter((above) => checkMutex(entry, above) !== AdMutexResult.coexist);
    if (isSeen(entry) && inTheWay.some(isSeen)) return `${name} is seen under one that forbids it`;
    const onItsWay =
      entry.ad instanceof AdvertFrame && ['loading', 'waiting', 'shown'].includes(entry.ad.phase);
    if (!isSeen(entry) && !onItsWay && !inTheWay.some(({ shown }) => shown)) return `${name} is lost`;
  }
  return undefined;
}

/** Plays a sequence. `settle` lets the host's answers arrive after each step. */
async function play(seed: number, settle?: () => Promise<unknown>): Promise<void> {
  const roll = dice(seed);
  for (const host of HOSTS) state[host] = false;
  if (roll(2)) state[HOSTS[roll(HOSTS.length)]!] = true;
  state._adQueue = [];
  vi.clearAllTimers();
  const players = Array.from({ length: 2 + roll(4) }, () => makePlayer(roll, settle !== undefined));
  const names = Object.keys(steps).filter((name) => settle || name !== 'appear');
  const diary: string[] = [];
  for (let step = 0; step < 14; step++) {
    const name = roll(3) === 0 ? 'show' : names[roll(names.length)]!;
    const who = roll(players.length);
    diary.push(`${name} ${players[who]!.frame.name}${who}`);
    steps[name]!(players[who]!, players[who]!.ads.filter((ad) => !ad.destroyed).at(-1));
    if (settle) await settle();
    const fault = check(players);
    if (fault) throw new Error(`${fault}, sequence ${seed}: ${diary.join(', ')}`);
  }
}

test('over ten thousand sequences no ad is lost, and none is seen over another that forbids it', async () => {
  for (let seed = 0; seed < 10_000; seed++) await play(seed);
});

/** What promises lead to has happened. */
async function heard(): Promise<void> {
  for (let turn = 0; turn < 5; turn++) await Promise.resolve();
}

test('nor with hosts that show an ad long after they were asked', async () => {
  for (let seed = 0; seed < 1000; seed++) await play(seed, heard);
});
