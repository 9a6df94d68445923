import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { pass, tap } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { isActive } from '../../../engine/script/life.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { EventManager } from '../events/EventManager.ts';
import { keepDays } from '../save/gifts.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { part } from '../scene/Parts.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';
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

it('whoever opens the game before midnight sees after it that there is a new gift, and finds it', async () => {
  const day = 24 * 60 * 60 * 1000;
  await beginAnew();
  keepDays({ signTime: Date.now(), signDay: 1 });
  EventManager.Ins.emit('changeGold');
  expect(seen('due')).toBeUndefined();
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + day);
  pass(1.1);
  expect(seen('due')).toBeDefined();
  tap('btnSign');
  await goOnUntil(() => seen('getBtn'));
});

it('any of the customers comes in, and the hand on the table is hers', async () => {
  await beginAnew();
  const salon = NailSalonScene.instance;
  const { mainNode, skin } = salon.parts;
  const met = [0, 0.4, 0.99].map((chance) => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(chance);
    salon.changeCam(false);
    const who = [1, 2, 3].filter((each) => isActive(part(mainNode, `Woman00${each}`)));
    return [who, skin.material.color.getHex()];
  });
  const skins = GameTables.HandColor.map((colour) => colour.getHex());
  expect(met).toEqual(skins.map((colour, at) => [[at + 1], colour]));
});

it('whoever was further in a newer version goes on with the last level that there is', async () => {
  await beginAnew();
  storage.set('CurScene', '99');
  NailSalonScene.instance.nextGame(false);
  await goOnUntil(atMenu);
  expect(GameGlobals._curData).toBe(loader.get<LevelTable>(LEVEL_TABLE)![`L${GameGlobals.nTotalScene}`]);
});
