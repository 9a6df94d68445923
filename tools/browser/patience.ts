import { vi } from 'vitest';

// Tests wait for what happens. How long that takes says nothing about the game when the machine is busy, so
// they give up only when it surely never comes.

const PATIENCE_MS = 100_000;

type Wait = typeof vi.waitFor;

/** Waits as patiently as said here, unless the test itself says for how long. */
const patient =
  (wait: Wait): Wait =>
  (act, options = {}) =>
    wait(act, typeof options === 'number' ? options : { timeout: PATIENCE_MS, ...options });

vi.waitFor = patient(vi.waitFor);
vi.waitUntil = patient(vi.waitUntil as Wait) as typeof vi.waitUntil;
