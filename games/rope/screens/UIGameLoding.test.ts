import { beforeAll, beforeEach, expect, test } from 'vitest';
import { pass } from '../../../common/testing/player.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { newPlayer, openScreens } from '../testing/screens.ts';

beforeAll(openScreens);
beforeEach(newPlayer);

test('the loading screen stays for the next level when that begins at once', () => {
  const load = (share: number) => MesManager.event(EUIEvent.OnLevelLoad, share);
  load(0.4);
  load(1);
  pass(0.1);
  load(0);
  pass(1);
  expect(seen('progress')).toBeDefined();
  load(1);
  pass(0.5);
  expect(seen('progress')).toBeUndefined();
});
