/*
 * Calls the phone's device as a game would, and notes what the phone says back through page. Fake
 * timers let minutes of ads pass at once. The queue of ads and the time of the last one belong to
 * layer.ts and outlive a test: a layer left open would hold up the ads of the next test, and the
 * rest before a card counts from ads shown earlier.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { storage } from '../engine/storage.ts';
import { allGames } from '../sdkConfig/games.ts';
import { page } from '../shell/page.ts';
import { makeDevice } from './device.ts';
import styles from './phone.css?inline';

/** What the game hears from the phone: `go`, `stop`, or the words of `cpp_Calljs`. */
let heard: unknown[];
const device = makeDevice('/');

beforeAll(() => void vi.useFakeTimers());
afterAll(() => void vi.useRealTimers());

beforeEach(() => {
  heard = [];
  page.cpp_Calljs = (...words) => void heard.push(words);
  page.morvik_cpp_Calljs_setMusic = (play) => void heard.push(play ? 'go' : 'stop');
});

const layers = () => document.querySelectorAll('dialog').length;

/** Lets the time pass in which the open layer closes. */
async function closing(act: () => unknown): Promise<void> {
  // Listens before it acts, since the layer may close while act is still running. A dialog has to
  // be open already.
  const closed = new Promise((resolve) =>
    document.querySelector('dialog')!.addEventListener('close', resolve),
  );
  await act();
  await closed;
  // The event comes before the promises that wait for it have run on; this lets the music return,
  // the game get its answer and the next ad open.
  await vi.advanceTimersByTimeAsync(1);
}
const press = (button: string) =>
  closing(() => document.querySelector<HTMLButtonElement>(`dialog ${button}`)!.click());

test('a video watched to its end pays, and the game stands still until then', async () => {
  device.showReward!();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual(['stop', [2300]]);
  await press('.claim');
  // The music comes back first: overGame ends its finally block before playVideo goes on to report
  // the reward.
  expect(heard).toEqual(['stop', [2300], 'go', [2200, true]]);
  expect(layers()).toBe(0);
});

test('a video closed early pays nothing', async () => {
  device.showReward!();
  // Three of the six seconds are over, so left is 3 and closing answers false.
  await vi.advanceTimersByTimeAsync(3000);
  await press('.stop');
  expect(heard).toEqual(['stop', [2300], 'go', [2200, false]]);
});

test('two videos asked for at once play one after the other', async () => {
  device.showReward!();
  device.showReward!();
  await vi.advanceTimersByTimeAsync(10);
  expect(layers()).toBe(1);
  await press('.stop');
  await press('.stop');
  expect(heard.filter((word) => Array.isArray(word) && word[0] === 2200)).toHaveLength(2);
});

test('a card closes by itself, and then lets the player play for a while', async () => {
  await vi.advanceTimersByTimeAsync(60_000);
  device.showPauseSpot!();
  await vi.advanceTimersByTimeAsync(10);
  expect([layers(), ...heard]).toEqual([1, 'stop']);
  await closing(() => vi.advanceTimersByTimeAsync(10_000));
  expect([layers(), ...heard]).toEqual([0, 'stop', 'go']);
  device.showResultSpot!();
  await vi.advanceTimersByTimeAsync(10);
  expect(layers()).toBe(0);
  // The card asked for a moment ago was dropped, not put off, so the game has to ask again after
  // the rest.
  await vi.advanceTimersByTimeAsync(60_000);
  device.showResultSpot!();
  await vi.advanceTimersByTimeAsync(10);
  expect(layers()).toBe(1);
  await press('.stop');
});

test('a game opens, though its colours are cut off on their way', async () => {
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = styles;
  const answer = device.getWebUrl!();
  // No game was left for the hall, so pickGame awaits nothing before it appends the picker, which
  // is there as soon as the call returns.
  const picker = document.querySelector('.picker')!;
  picker.querySelector('button')!.click();
  const motions = picker.getAnimations({ subtree: true });
  expect(motions).not.toEqual([]);
  // Cancelling rejects the finished promise of a motion; spread has to swallow that, or the answer
  // would never name a folder.
  for (const motion of motions) motion.cancel();
  expect(await answer).toEqual({ bundle: `games/${allGames[0]}`, url: '' });
  picker.remove();
  style.remove();
});

// In the second row no picture ever finishes decoding, so the hall opens only when its 300
// milliseconds of patience are over, well within the 1000, and no scene is marked whole.
test.each([
  ['with its pictures', Promise.resolve(), 0, allGames.length],
  ['without pictures that are lost', new Promise<void>(() => {}), 1000, 0],
])('to whoever comes back, the hall opens %s', async (_, decoded, ms, whole) => {
  const decode = vi.spyOn(HTMLImageElement.prototype, 'decode').mockReturnValue(decoded);
  // An address left behind is what makes pickGame wait for the pictures at all.
  storage.set('phone.left', '/games/rope/index.html');
  device.getWebUrl!();
  const picker = () => document.querySelector('.picker');
  expect(picker()).toBeNull();
  await vi.advanceTimersByTimeAsync(ms);
  expect(picker()!.querySelectorAll('.whole')).toHaveLength(whole);
  picker()!.remove();
  decode.mockRestore();
});

test('there is never more than one banner', () => {
  const banners = () => document.querySelectorAll('aside').length;
  device.showBanner!();
  device.showBanner!();
  expect(banners()).toBe(1);
  device.hideBanner!();
  device.hideBanner!();
  expect(banners()).toBe(0);
});

test('the hall keeps the settings that a game tells it', () => {
  device.updateStatusInfo!('{"music":false,"sound":true,"vibrate":true}');
  // A second device reads the same text, because it lies in storage and not in the device.
  expect(makeDevice('/').getStatusInfo!()).toBe('{"music":false,"sound":true,"vibrate":true}');
});
