/*
 * Plays the end of a level on a simulated host whose extra modules fail when used, and checks that
 * the game still emits `EVENT_INIT` once.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../common/adapter/kinds.ts';
import { pass, tap } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { EventManager } from '../events/EventManager.ts';
import { UIManager } from '../screens/UIManager.ts';
import { registerScreens } from '../start/screens.ts';
import { leaveHost, playHost } from './testing/playHost.ts';

// Neither of them can be had: to ask for it fails.
vi.mock('./moments.ts', () => ({
  get moments() {
    throw new TypeError('Failed to fetch');
  },
}));
vi.mock('./dresses/index.ts', () => ({
  get dresses() {
    throw new TypeError('Failed to fetch');
  },
}));

beforeAll(async () => {
  // Relative addresses such as `fileconfig.json` resolve against this base, so it has to be there
  // before the atlases load.
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/dressup/' }));
  await startEngine({ width: 720, height: 1280 });
  await loader.atlases('fileconfig.json');
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  registerScreens();
});
afterAll(leaveHost);

it("whoever loses the network on a host goes on to the next level without the host's own screens", async () => {
  // Without a host, `between` answers true before it imports anything, and the failing mocks would
  // go unused.
  playHost(SdkPlat.OP);
  const goesOn = vi.fn();
  EventManager.getIns().on('EVENT_INIT', null, goesOn);
  await UIManager.open(UIManager.RESULT);
  pass(1);
  tap('btnRestart');
  pass(3);
  // Imports settle in promises, not in game ticks, so `pass` alone can't be relied on to finish
  // them.
  await vi.waitUntil(() => goesOn.mock.calls.length > 0);
  expect(goesOn).toHaveBeenCalledOnce();
});
