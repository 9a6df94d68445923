import { beforeAll, beforeEach, expect, test } from 'vitest';
import { pass } from '../../../common/testing/player.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { newPlayer, openScreens } from '../testing/screens.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

test('with the last villain the way past the level goes, also while it still comes in', () => {
  MesManager.event(EUIEvent.ShowUIGame);
  pass(1);
  const skip = seen('Btn_skip')!;
  // He was revived a moment ago.
  for (const event of [ESceneEvent.NoShoot, ESceneEvent.GameRestart]) {
    MesManager.event(event);
    pass(0.05);
  }
  MesManager.event(ESceneEvent.NoShoot);
  pass(1);
  expect(skip.toGlobal({ x: 0, y: skip.height }).y).toBeLessThan(0);
  MesManager.event(EUIEvent.HideUIGame);
  expect(skip.destroyed).toBe(true);
});
