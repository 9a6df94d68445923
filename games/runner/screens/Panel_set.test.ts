/*
 * Checks that the settings, the menu's own vibration switch, AudioController and the hall agree.
 * The hall is played by spies on PlatformT, whose answers are made up here. The game is opened
 * once and brought back to the menu before each test, so the switches are compared with their
 * earlier values, not with fixed ones.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Button } from '../../../engine/flat/Button.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { PlatformT } from '../../../sdk/index.ts';
import { AudioController } from '../sound/AudioController.ts';
import { openGame, pass, tap } from '../testing/game.ts';
import { menus, toMenu } from '../testing/menu.ts';
import { PUiPanel_Name } from './names.ts';

beforeAll(openGame);
beforeEach(() => toMenu());

it('keeps the settings, switch by switch', () => {
  tap('n31');
  pass(1);
  const audio = AudioController.instance;
  const before = [audio.isSound, audio.isMusic, audio.isShake];
  const settings = menus.GetPanel(PUiPanel_Name.Panel_set)!._view as Panel;
  // Children 3, 4 and 5 are the switches for sound, music and vibration, in the same order as in
  // `before`: [true, false, true] must become [false, true, false].
  for (const at of [3, 4, 5]) tap(settings.childAt(at)!.name);
  expect([audio.isSound, audio.isMusic, audio.isShake]).toEqual(before.map((on) => !on));
  const menu = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
  const menuSwitch = menu._view.at('menu/setting_xiahua/n0') as Button;
  expect(menuSwitch.selected).toBe(audio.isShake);
  menu.BtnIsShake();
  expect([menuSwitch.selected, audio.isShake]).toEqual([before[2], before[2]]);
});

it('lets its music play on while the settings are open, though the hall repeats what is known', async () => {
  const hall = vi.spyOn(PlatformT, 'geth5Data');
  hall.mockImplementation(async (tell) => tell({ ...AudioController.instance.switches }));
  AudioController.instance.isMusic = true;
  const begins = vi.spyOn(sound, 'playMusic');
  tap('n31');
  pass(1);
  expect(hall).toHaveBeenCalled();
  expect(begins).not.toHaveBeenCalled();
});

it("goes by the menu's own switch for vibration, and not by what the hall knew before", () => {
  const audio = AudioController.instance;
  // A copy, so that flipping a switch on AudioController does not change what the hall knows. Here
  // `updateH5Data` alone writes to it; without that call the hall would answer with the old
  // vibration value when the settings open.
  const known = { ...audio.switches };
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (tell) => tell({ ...known }));
  vi.spyOn(PlatformT, 'updateH5Data').mockImplementation((music, sound, vibrate) => {
    Object.assign(known, { music, sound, vibrate });
  });
  const before = audio.isShake;
  menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!.BtnIsShake();
  tap('n31');
  expect(audio.isShake).toBe(!before);
});
