import { expect, vi } from 'vitest';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { VideoAdState } from '../../sdk/index.ts';
import { breathe } from './breathe.ts';

// What a player does in a test of any game, with videos that end when the test says so.

const finger = new Finger();

/** Ends the video that was asked for last, if it still runs. One that was asked for before it is never answered. */
let running: ((state: VideoAdState) => void) | undefined;

/** From now on videos run until `endVideos`. The SDK has been started. */
export function holdVideos(): void {
  const sdk = globalThis.tavoSdk!;
  vi.spyOn(sdk, 'showVideo').mockImplementation((answer) => {
    running = answer;
  });
  vi.spyOn(sdk, 'showVideoAd').mockImplementation((complete) => {
    running = (state) => state === VideoAdState.complete && complete?.();
  });
}

/** Ends the running video; answers how many there were, 0 or 1. */
export function endVideos(state = VideoAdState.complete): number {
  const answer = running;
  running = undefined;
  answer?.(state);
  return answer ? 1 : 0;
}

/** Lets that much time pass, in the game and on the screens. */
export const pass = (seconds: number) => clock.step(Math.round(seconds * 60));

/** Taps what a player sees under that name, as often as a hurried player does. */
export function tap(name: string, times = 1): void {
  const node = seen(name);
  if (!node) throw new Error(`Nobody sees "${name}"`);
  for (let time = 0; time < times; time++) finger.tap(node);
}

/** Taps what asks for a video, which ends at once. */
export async function watch(name: string, state = VideoAdState.complete): Promise<void> {
  tap(name);
  await breathe();
  expect(endVideos(state), name).toBe(1);
  clock.step(30);
}

/** The phone shows something else, or the page again. */
export function hidePage(isHidden: boolean): void {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden);
  if (isHidden) window.dispatchEvent(new Event('blur'));
  document.dispatchEvent(new Event('visibilitychange'));
}
