import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { tap } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { isActive } from '../../../engine/script/life.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { EventManager } from '../events/EventManager.ts';
import { keepDays } from '../save/gifts.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { part } from '../scene/Parts.ts';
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

it('whoever opens the game before midnight and the sign-in after it finds the gift of the new day', async () => {
  const day = 24 * 60 * 60 * 1000;
  await beginAnew();
  keepDays({ signTime: Date.now(), signDay: 1 });
  EventManager.Ins.emit('changeGold');
  expect(seen('due')).toBeUndefined();
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + day);
  tap('btnSign');
  await goOnUntil(() => seen('getBtn'));
});

it('a level has the same customer whenever it is opened, and the next one has another', async () => {
  const seenAt = [];
  for (const level of [4, 4, 5]) {
    await beginAnew({ nCurScene: level, nShowScene: level });
    const { mainNode } = NailSalonScene.instance.parts;
    seenAt.push([1, 2, 3].find((who) => isActive(part(mainNode, `Woman00${who}`))));
  }
  expect(seenAt).toEqual([1, 1, 2]);
});

it('whoever was further in a newer version goes on with the last level that there is', async () => {
  await beginAnew();
  storage.set('CurScene', '99');
  NailSalonScene.instance.nextGame(false);
  await goOnUntil(atMenu);
  expect(GameGlobals._curData).toBe(loader.get<LevelTable>(LEVEL_TABLE)![`L${GameGlobals.nTotalScene}`]);
});
