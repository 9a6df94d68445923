import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { pass, tap } from '../../../common/testing/player.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { PlatformT } from '../../../sdk/index.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { newPlayer, openScreens } from '../testing/screens.ts';

const finger = new Finger();

beforeAll(openScreens);
beforeEach(newPlayer);

test('the hall hears of each switch', () => {
  const tell = vi.spyOn(PlatformT, 'updateH5Data').mockReturnValue();
  vi.spyOn(PlatformT, 'geth5Data').mockImplementationOnce(async (take) => take({}));
  MesManager.event(EUIEvent.ShowUISetting);
  pass(1);
  tap('Btn_music');
  expect(tell).toHaveBeenLastCalledWith(false, true, true);
  tap('Btn_music');
  expect(SetDataProxy.instance.data.ifOpenMusic).toBe(true);
  finger.tap({ x: 375, y: 1250 });
  pass(1);
  expect(seen('Btn_music')).toBeUndefined();
});

test('a switch that is used while the hall still looks up its old value stays as the player wants it', () => {
  vi.spyOn(PlatformT, 'updateH5Data').mockReturnValue();
  const asked = vi.spyOn(PlatformT, 'geth5Data').mockResolvedValueOnce();
  MesManager.event(EUIEvent.ShowUISetting);
  pass(1);
  tap('Btn_music');
  asked.mock.lastCall![0]({ music: true, sound: true, vibrate: true });
  expect(SetDataProxy.instance.data.ifOpenMusic).toBe(false);
  tap('Btn_music');
});

test('music that was off here plays as soon as the hall says that it is on, and plays on when that is said again', () => {
  const begins = vi.spyOn(sound, 'playMusic').mockReturnValue();
  SetDataProxy.instance.data.ifOpenMusic = false;
  AudioProxy.instance.playBGM('battleBGM');
  expect(begins).not.toHaveBeenCalled();
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (take) => take({ music: true }));
  for (let time = 0; time < 2; time++) MesManager.event(EUIEvent.ShowUISetting);
  expect(begins).toHaveBeenCalledTimes(1);
});
