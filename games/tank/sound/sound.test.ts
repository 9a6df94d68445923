import { afterEach, expect, it, vi } from 'vitest';
import { Voice } from '../../../engine/sound/Voice.ts';
import { SoundPlayer } from './SoundPlayer.ts';
import { gameSound } from './switches.ts';

afterEach(() => {
  SoundPlayer.removeEngineSound();
  SoundPlayer.removeSnoreSound();
  gameSound.switches.sound = true;
  vi.restoreAllMocks();
});

it.each([
  ['an engine', () => SoundPlayer.setEngineSound(1)],
  ['somebody who snores', () => SoundPlayer.playSnoreSound(true)],
])('%s is heard only while the player has sounds switched on', (_, begin) => {
  const volume = vi.spyOn(Voice.prototype, 'volume', 'set');
  gameSound.switches.sound = false;
  begin();
  expect(volume).toHaveBeenLastCalledWith(0);
  gameSound.switches.sound = true;
  SoundPlayer.heedSwitch();
  expect(volume).toHaveBeenLastCalledWith(1);
});
