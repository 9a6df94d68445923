import { beforeEach, vi } from 'vitest';

// Tests wait for what happens. How long that takes says nothing about the game when the machine is busy, so
// they give up only when it surely never comes.

const PATIENCE_MS = 100_000;

/** What nobody has caught since the test began. Whatever is waited for may never come now. */
let uncaught: unknown;
// Vitest counts those who listen by way of the window, and would leave such errors to them.
const hear = EventTarget.prototype.addEventListener.bind(window);
hear('error', (event) => {
  uncaught ??= (event as ErrorEvent).error;
});
hear('unhandledrejection', (event) => {
  uncaught ??= (event as PromiseRejectionEvent).reason;
});
beforeEach(() => {
  uncaught = undefined;
});

type Wait = typeof vi.waitFor;

/**
 * Waits as patiently as said here, unless the test itself says for how long. An error that nobody has caught ends the
 * waiting at once.
 */
const patient =
  (wait: Wait): Wait =>
  async (act, options = {}) => {
    const answer = await wait(
      () => (uncaught ? Promise.resolve(uncaught as never) : act()),
      typeof options === 'number' ? options : { timeout: PATIENCE_MS, ...options },
    );
    if (uncaught) throw uncaught;
    return answer;
  };

vi.waitFor = patient(vi.waitFor);
vi.waitUntil = patient(vi.waitUntil as Wait) as typeof vi.waitUntil;
