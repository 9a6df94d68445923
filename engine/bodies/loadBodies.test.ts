import { expect, test, vi } from 'vitest';
import { loadBodies } from './loadBodies.ts';

const script = vi.hoisted(() => ({ comes: (_: object) => {} }));
vi.mock('./solver/index.ts', () => new Promise<object>((come) => Object.assign(script, { comes: come })));

test('whoever waits for a script that the network keeps to itself is asked to try again', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  void loadBodies();
  const notice = () => document.querySelector('dialog');
  while (!notice()) {
    await vi.advanceTimersByTimeAsync(1000);
    await new Promise(requestAnimationFrame);
  }
  vi.useRealTimers();
  expect(notice()!.open).toBe(true);
  script.comes({});
  await import('./solver/index.ts');
});
