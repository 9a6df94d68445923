/*
 * Checks that between lets the game go on with true although the module it needs never arrives
 * while it waits.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../common/adapter/kinds.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { between } from './between.ts';
import { leaveHost, playHost } from './testing/playHost.ts';

// On a silent network a script neither comes nor fails, until the test is over.
const network = vi.hoisted(() => {
  let end = () => {};
  const silence = new Promise<object>((resolve) => {
    end = () => resolve({});
  });
  // By now the promise has run its executor, so end is the function that resolves it, not the
  // empty one.
  return { silence, end };
});
vi.mock('./moments.ts', () => network.silence);

afterAll(() => {
  leaveHost();
  network.end();
});

it('on a host whose network has fallen silent, the game goes on after a moment', async () => {
  playHost(SdkPlat.OP);
  const goesOn = vi.fn();
  void between('paid').then(goesOn);
  // Steps the clock by hand, since the wait is measured on it.
  await vi.waitUntil(() => {
    clock.step(10);
    return goesOn.mock.lastCall;
  });
  expect(goesOn).toHaveBeenCalledWith(true);
});
