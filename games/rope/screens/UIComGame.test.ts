import { beforeAll, beforeEach, expect, test } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { hear, newPlayer, openScreens } from '../testing/screens.ts';
import { SCREENS } from './UIConManager.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

test('a level is skipped for a video, unless it has ended meanwhile', () => {
  const skipped = hear(ESceneEvent.GameCom);
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  tap('Btn_skip');
  MesManager.event(EUIEvent.ShowUIFail, true);
  endVideos();
  expect(skipped).not.toHaveBeenCalled();
  MesManager.event(ESceneEvent.GameRestart);
  for (const { instance } of SCREENS) if (instance.layer === 'Panel' && seen('Btn_Revive')) instance.Hide();
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  tap('Btn_skip');
  endVideos();
  expect(skipped).toHaveBeenCalledTimes(1);
});

test('nobody pays for a win that is there: with the last villain the way past the level goes', () => {
  const skipped = hear(ESceneEvent.GameCom);
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  const skip = seen('Btn_skip')!;
  tap('Btn_skip');
  MesManager.event(ESceneEvent.NoShoot);
  endVideos();
  expect(skipped).not.toHaveBeenCalled();
  pass(1);
  expect(skip.toGlobal({ x: 0, y: skip.height }).y).toBeLessThan(0);
  MesManager.event(EUIEvent.HideUIGame);
  expect(skip.destroyed).toBe(true);
});
