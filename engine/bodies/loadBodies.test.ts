/*
 * Holds back the solver's script until the player is asked to try again, then lets it come and
 * expects loading to finish and the notice to go.
 */
import { expect, test, vi } from 'vitest';
import { loadBodies } from './loadBodies.ts';

/**
 * Mocks are lifted above the imports, so what they use must be hoisted too.
 */
const script = vi.hoisted(() => {
  let come = () => {};
  const comes = new Promise<void>((due) => {
    come = due;
  });
  return { come, comes };
});
vi.mock('./solver/index.ts', async (original) => {
  await script.comes;
  return original();
});

test('whoever waits for a script that the network keeps to itself is asked to try again, until it comes after all', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Frames stay real, so the loop below can await them while skipping the 15 seconds of patience.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const bodies = loadBodies();
  const notice = () => document.querySelector('dialog');
  while (!notice()) {
    await vi.advanceTimersByTimeAsync(1000);
    await new Promise(requestAnimationFrame);
  }
  vi.useRealTimers();
  expect(notice()!.open).toBe(true);
  script.come();
  await bodies;
  expect(notice()).toBeNull();
});
