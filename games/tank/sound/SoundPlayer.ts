import type { Loop } from '../../../common/sound/Loop.ts';
import { type EngineName, type HotelSoundName, type MusicName, type SoundName, soundFile } from './names.ts';
import { gameSound } from './switches.ts';

/** A sound of the table below is heard at most once in so many milliseconds. */
const APART = 200;

/** Music, sounds and vibration, as the player's switches allow. */
export class SoundPlayer {
  /** When sounds that must not follow each other too closely may be heard again. */
  static readonly soundEdle: Record<string, number> = { coin: 0 };

  /** Plays a piece without end, in place of the one before. */
  static playMusic(name: MusicName): void {
    console.log('playMusic', name);
    gameSound.playMusic(soundFile(name));
  }

  static stopMusic(): void {
    gameSound.stopMusic();
  }

  static playSound(name: SoundName | HotelSoundName): void {
    const free = SoundPlayer.soundEdle[name];
    const now = Date.now();
    if (free !== undefined && now < free) return;
    if (free !== undefined) SoundPlayer.soundEdle[name] = now + APART;
    gameSound.play(soundFile(name));
  }

  /** Plays a sound until its caller stops it. */
  static playSoundXunHuan(name: EngineName): Loop {
    return gameSound.hold(soundFile(name));
  }

  /** A short tremble of the phone. */
  static vibrate(): void {
    gameSound.vibrate();
  }
}
