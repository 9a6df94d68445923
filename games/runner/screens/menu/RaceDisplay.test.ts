import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Label } from '../../../../engine/flat/Label.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { GameController } from '../../race/GameController.ts';
import { LevelState } from '../../race/LevelState.ts';
import { GOLD_FOR_WIN } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { AnimType } from '../../runner/AnimType.ts';
import { Global } from '../../save/Global.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import { menus, toMenu } from '../../testing/menu.ts';
import { skipAhead } from '../../testing/plain.ts';
import { PUiPanel_Name } from '../names.ts';
import '../../../../engine/testing/longPlay.ts';

beforeAll(openGame);
beforeEach(() => toMenu());

it('stays in the menu for who taps twice to leave a race', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_noThank');
  pass(4);
  // Something to try on is offered where it came in time.
  if (seen('btn_nothank')) tap('btn_nothank');
  tap('btn_stop');
  const leave = seen('btn_stop_yes')!;
  const place = leave.toStage({ x: leave.width / 2, y: leave.height / 2 });
  new Finger().tap(place).tap(place);
  pass(4);
  expect(GameController.levelState).toBe(LevelState.WaitPlay);
});

it.each([
  ['a classic race', 'btn_kaishitiaozhan', () => [Global.Gold, Global.level], [GOLD_FOR_WIN, 6]],
  ['a daily one', 'btn_begin', () => [Global.mianfei, Global.paidRun], [1, 0]],
])('pays who pauses and leaves %s behind the line, once', async (_, start, earned, expected) => {
  await toMenu();
  if (start === 'btn_begin') tap('btn_richang');
  pass(3);
  tap(start);
  pass(1);
  tap('btn_noThank');
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  skipAhead();
  for (const { owner } of Global.playerEnemyList) owner.position.z = 0;
  await vi.waitUntil(() => {
    pass(1 / 60);
    return Global.player.animType === AnimType.dance2;
  });
  tap('btn_stop');
  tap('btn_stop_yes');
  pass(4);
  expect(earned()).toEqual(expected);
  Global.readScore();
  expect(earned()).toEqual(expected);
});

it('a double tap on the batteries uses one', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_adGet');
  endVideos();
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  pass(1);
  for (const battery of ['battery1', 'battery2']) new Finger().tap(seen(battery)!);
  expect([Global.speedUpProp, Global.player.m_speedWAdd > 0.03]).toEqual([1, true]);
});

it('says how to use a battery from the moment when there is one until the line', () => {
  const isSaid = () => Boolean(seen('speedUpTxt'));
  Global.clearSpeedUpProp();
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_adGet');
  expect(isSaid()).toBe(false);
  endVideos();
  expect(isSaid()).toBe(true);
  pass(4);
  if (seen('btn_nothank')) tap('btn_nothank');
  pass(0.1);
  expect(isSaid()).toBe(true);
  skipAhead();
  while (!Global.player.isvictory) pass(1 / 60);
  pass(0.3);
  expect([race.isOn, isSaid()]).toEqual([true, false]);
});

it.each([
  [1, false, '第3名'],
  [6, false, '第8名'],
  [1, true, '第1名'],
])('shows place %i, with the last caught up: %s, as %s', (place, caughtUp, text) => {
  tap('btn_kaishitiaozhan');
  pass(1);
  race.place = place;
  Global.player.m_isAiF = caughtUp;
  const display = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
  display.updataUi(Global.player.owner.position);
  expect((display._view.find('mingci') as Label).text).toBe(text);
});
