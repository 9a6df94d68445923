import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { stage } from '../../../engine/stage/stage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { openGame, pass } from '../testing/game.ts';
import { newBattle, open } from '../testing/screens.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

it('settings stay open for who taps their key twice, and close at a tap beside them', async () => {
  const gear = seen('setBtn')!.toStage({ x: 48, y: 48 });
  finger.tap(gear);
  await vi.waitUntil(() => {
    pass(1 / 60);
    return seen('closeBtn');
  });
  finger.tap(gear);
  pass(1);
  // The game's title would peep out behind theirs.
  expect([seen('closeBtn'), seen('logo')]).toEqual([expect.anything(), undefined]);
  finger.tap(gear);
  pass(1);
  expect([seen('closeBtn'), seen('logo')]).toEqual([undefined, expect.anything()]);
});

it('the whole row in the settings leads back to the hall, and stays away where there is none', async () => {
  const sdk = globalThis.tavoSdk!;
  const back = vi.spyOn(sdk, 'h5back').mockImplementation(() => {});
  const inHall = vi.spyOn(sdk, 'isWebsub', 'get').mockReturnValue(true);
  await open('set', 'music');
  finger.tap(seen('hallRow')!.toStage({ x: 60, y: 60 }));
  expect(back).toHaveBeenCalledTimes(1);
  stage.child('set')!.destroy();
  inHall.mockReturnValue(false);
  await open('set', 'music');
  expect(seen('hallRow')).toBeUndefined();
  for (const spy of [back, inHall]) spy.mockRestore();
});
