/*
 * Checks how the player's switches reach the sounds: held voices fall silent and come back, a
 * muted sound leaves no waiting time behind, and the hall's answer is written to storage. Switches
 * and held voices are shared state, so they are cleared after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { sound } from '../../../engine/sound/sound.ts';
import { Voice } from '../../../engine/sound/Voice.ts';
import { storage } from '../../../engine/storage.ts';
import { PlatformT } from '../../../sdk/index.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from './SoundPlayer.ts';
import { gameSound, keepSwitches } from './switches.ts';

afterEach(() => {
  SoundPlayer.removeEngineSound();
  SoundPlayer.removeSnoreSound();
  UserStore.userData = {};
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
  // Changing the switch alone doesn't touch a voice that already runs; this call sets its volume
  // again. Full engine level gives 0.2 + 0.8 * 1 = 1, the same as snoring.
  SoundPlayer.heedSwitch('sound');
  expect(volume).toHaveBeenLastCalledWith(1);
});

it('a sound that nobody was to hear keeps no other back', () => {
  const play = vi.spyOn(sound, 'play').mockImplementation(() => {});
  gameSound.switches.sound = false;
  SoundPlayer.playSound('coin');
  gameSound.switches.sound = true;
  // Had the muted call reserved its 200 ms, this one would be dropped.
  SoundPlayer.playSound('coin');
  expect(play).toHaveBeenCalledTimes(1);
});

it('keeps each switch as the hall has it, also where a new player has the same', () => {
  const hall = { music: false, sound: true, vibrate: false };
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (tell) => tell(hall));
  gameSound.follow(keepSwitches);
  // The hall's `vibrate` is kept under the key `shake`.
  expect(JSON.parse(storage.get('userData')!)).toEqual({ music: false, sound: true, shake: false });
});
