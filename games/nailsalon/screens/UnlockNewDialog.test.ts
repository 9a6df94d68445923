import { beforeAll, beforeEach, expect, it } from 'vitest';
import { pass, tap } from '../../../common/testing/player.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { ScenePaths } from '../tables/paths.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { gold, holdGame, win } from '../testing/level.ts';
import { SceneHelper } from './SceneHelper.ts';

beforeAll(openGame);
beforeEach(holdGame);

it('a level that frees three choices shows them over the menu, and keeps them', async () => {
  await beginAnew({ nCurScene: 4, nShowScene: 4 });
  await win(100);
  tap('getBtn', 2);
  await goOnUntil(() => atMenu() && seen('unlockBtn'));
  tap('unlockBtn', 2);
  await goOnUntil(() => !seen('unlockBtn'));
  expect([gold(), GameGlobals.nShowScene]).toEqual([100, 5]);
  // What was kept, not what is still known.
  for (const choices of Object.values(GameGlobals.tUnlockData)) choices.fill(0);
  GameGlobals.GetCacheData();
  expect([4, 5, 6].map((step) => GameGlobals.tUnlockData[step]?.[0])).toEqual([1, 1, 1]);
});

it('the box with new choices frees none that are still to be earned, whoever opens it', async () => {
  await beginAnew({ nCurScene: 2, nShowScene: 2 });
  const before = structuredClone(GameGlobals.tUnlockData);
  await SceneHelper.Ins.sceneOpen(ScenePaths.UnlockView, false, { type: 2, id: 7 });
  pass(1);
  tap('unlockBtn');
  await goOnUntil(() => !seen('unlockBtn'));
  expect([GameGlobals.tUnlockData, storage.get('UnlockData')]).toEqual([before, null]);
});

it('the box with new choices waits until the ad over it has gone', async () => {
  await beginAnew({ nCurScene: 4, nShowScene: 4 });
  await SceneHelper.Ins.sceneOpen(ScenePaths.UnlockView);
  clock.pause('ad');
  pass(20);
  clock.resume('ad');
  pass(1);
  expect(seen('unlockBtn')).toBeDefined();
  pass(5);
  expect(seen('unlockBtn')).toBeUndefined();
});
