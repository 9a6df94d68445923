import { vi } from 'vitest';
import { clock } from '../../engine/time/Clock.ts';
import { VideoAdState } from '../../sdk/index.ts';

const SLOWEST_TICKS = 20 * 60;
/** Of the videos, so many are closed too early: they pay nothing. */
const UNSEEN_SHARE = 0.2;

/**
 * From now on the phone is slow: a video ends up to 20 s after it was asked for, wherever the player is by then, and
 * its end is told twice. Whoever has asked for something else meanwhile gets that for it. `prizeOf` is called as he
 * asks, and answers what to write into the test's books once he has watched.
 */
export function slowVideos(luck: () => number, prizeOf: () => () => void): void {
  let video: { ends: number; pay: () => unknown; book: () => void } | undefined;
  const ask = (pay: () => unknown) => {
    video = { ends: video?.ends ?? clock.frame + luck() * SLOWEST_TICKS, pay, book: prizeOf() };
  };
  const sdk = globalThis.tavoSdk!;
  vi.spyOn(sdk, 'showVideo').mockImplementation((answer) => ask(() => answer?.(VideoAdState.complete)));
  vi.spyOn(sdk, 'showVideoAd').mockImplementation((reward) => ask(() => reward?.()));
  clock.every('screen', () => {
    if (!video || clock.frame < video.ends) return;
    const { pay, book } = video;
    video = undefined;
    if (luck() < UNSEEN_SHARE) return;
    book();
    pay();
    pay();
  });
}
