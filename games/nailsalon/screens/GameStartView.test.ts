import { beforeAll, beforeEach, expect, it } from 'vitest';
import { tap } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { holdGame } from '../testing/level.ts';

beforeAll(openGame);
beforeEach(holdGame);

it('whoever presses start before her table is laid begins when it is', async () => {
  await beginAnew();
  NailSalonScene.instance.loadGameState();
  expect(GameGlobals.bLoadEnd).toBe(false);
  tap('btnPlayer');
  expect(seen('btnPlayer')).toBeDefined();
  await goOnUntil(() => GameGlobals.bStart);
});

it('whoever was further in a newer version goes on with the last level that there is', async () => {
  await beginAnew();
  storage.set('CurScene', '99');
  NailSalonScene.instance.nextGame(false);
  await goOnUntil(atMenu);
  expect(GameGlobals._curData).toBe(loader.get<LevelTable>(LEVEL_TABLE)![`L${GameGlobals.nTotalScene}`]);
});
