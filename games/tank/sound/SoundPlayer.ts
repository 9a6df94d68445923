import { sound } from '../../../engine/sound/sound.ts';
import { UserStore } from '../save/UserStore.ts';
import { Loop } from './Loop.ts';
import { type EngineName, type HotelSoundName, type MusicName, type SoundName, soundFile } from './names.ts';

/** A sound of the table below is heard at most once in so many milliseconds. */
const APART = 200;

/** Music, sounds and vibration, as the player's switches allow. */
export class SoundPlayer {
  /** When sounds that must not follow each other too closely may be heard again. */
  static readonly soundEdle: Record<string, number> = { coin: 0 };

  /** Plays a piece without end, in place of the one before. */
  static playMusic(name: MusicName): void {
    if (!UserStore.getUserData('music')) return;
    console.log('playMusic', name);
    sound.playMusic(soundFile(name));
  }

  static stopMusic(): void {
    sound.stopMusic();
  }

  static playSound(name: SoundName | HotelSoundName): void {
    if (!UserStore.getUserData('sound')) return;
    const free = SoundPlayer.soundEdle[name];
    const now = Date.now();
    if (free !== undefined && now < free) return;
    if (free !== undefined) SoundPlayer.soundEdle[name] = now + APART;
    sound.play(soundFile(name));
  }

  /** Plays a sound until its caller stops it. */
  static playSoundXunHuan(name: EngineName): Loop {
    return new Loop(soundFile(name));
  }

  /** A short tremble of the phone. */
  static vibrate(): void {
    if (UserStore.getUserData('shake')) globalThis.tavoSdk?.vibrateShort();
  }
}
