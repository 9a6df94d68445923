/*
 * Checks that a host's own player obeys the music switch, and that a piece asked for while music
 * is off is heard once it goes on.
 */
import { Object3D } from 'three';
import { expect, it } from 'vitest';
import { addScript } from '../../../engine/script/life.ts';
import { AudioController } from './AudioController.ts';
import { SoundFile } from './files.ts';

it('heeds the music switch where the host plays the music, too', () => {
  // What the host would be playing now; empty means silence.
  let heard = '';
  const hostPlayer = {
    PlayMusic: (file: string) => {
      heard = file;
    },
    StopMusic: () => {
      heard = '';
    },
    PlaySound: () => {},
  };
  const audio = addScript(new Object3D(), AudioController, { hostPlayer });
  audio.isMusic = true;
  audio.playBgMusic(SoundFile.putong);
  expect(heard).toBe(SoundFile.putong);
  audio.isMusic = false;
  expect(heard).toBe('');
  audio.playBgMusic(SoundFile.richang);
  expect(heard).toBe('');
  audio.isMusic = true;
  expect(heard).toBe(SoundFile.richang);
});
