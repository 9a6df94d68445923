import type { Switches } from '../../../common/sound/hallSwitches.ts';
import type { Loop } from '../../../common/sound/Loop.ts';
import { climb, vary } from '../../../engine/sound/pitch.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { Voice } from '../../../engine/sound/Voice.ts';
import { HeldVoice } from './HeldVoice.ts';
import {
  type EngineName,
  type HotelSoundName,
  type MusicName,
  SHOTS,
  type SoundName,
  soundFile,
} from './names.ts';
import { gameSound } from './switches.ts';

/** A sound of the table below is heard at most once in so many milliseconds. */
const APART = 200;
/** As loud is everything else while somebody speaks. */
const BELOW_SPEECH = 0.25;
/** An engine that idles can still be heard. */
const IDLE = 0.2;

vary(SHOTS.map(soundFile));
climb(soundFile('coin'), 2 * APART);

/** Music, sounds and vibration, as the player's switches allow. */
export class SoundPlayer {
  /** When sounds that must not follow each other too closely may be heard again. */
  static readonly soundEdle: Record<string, number> = { coin: 0 };

  private static piece: MusicName | undefined;
  private static loopSoundChannel: HeldVoice | undefined;
  private static engineSoundChannel: HeldVoice | undefined;

  /** Plays a piece without end, in place of the one before. */
  static playMusic(name: MusicName): void {
    SoundPlayer.piece = name;
    SoundPlayer.tellMusic();
    gameSound.playMusic(soundFile(name));
  }

  static stopMusic(): void {
    SoundPlayer.piece = undefined;
    gameSound.stopMusic();
  }

  /** Logs which piece begins, if the player hears it. */
  private static tellMusic(): void {
    if (SoundPlayer.piece && gameSound.switches.music) console.log('playMusic', SoundPlayer.piece);
  }

  /** Plays a sound once. What is far away has a volume below 1. */
  static playSound(name: SoundName | HotelSoundName, volume = 1): void {
    if (!gameSound.switches.sound) return;
    const free = SoundPlayer.soundEdle[name];
    const now = Date.now();
    if (free !== undefined && now < free) return;
    if (free !== undefined) SoundPlayer.soundEdle[name] = now + APART;
    gameSound.play(soundFile(name), 1, volume);
  }

  /** Plays a sound until its caller stops it. */
  static playSoundXunHuan(name: EngineName): Loop {
    return gameSound.hold(soundFile(name));
  }

  /** Somebody speaks, and everything else steps back until `resumeSoundVolume`. Pledged. */
  static playDialog(name: SoundName): void {
    sound.musicVolume = sound.soundVolume = BELOW_SPEECH;
    if (gameSound.switches.sound) new Voice(soundFile(name));
  }
  /** Pledged. */
  static resumeSoundVolume(): void {
    sound.musicVolume = sound.soundVolume = 1;
  }
  static silence(): void {
    sound.musicVolume = 0;
  }

  /** Somebody sleeps, to be heard or not. Pledged. */
  static playSnoreSound(isHeard: boolean): void {
    SoundPlayer.loopSoundChannel ??= new HeldVoice(soundFile('effectSnore'));
    SoundPlayer.loopSoundChannel.volume = isHeard ? 1 : 0;
  }
  /** Pledged. */
  static removeSnoreSound(): void {
    SoundPlayer.loopSoundChannel?.stop();
    SoundPlayer.loopSoundChannel = undefined;
  }

  /** An engine works, from 0 (it idles) to 1. Pledged. */
  static setEngineSound(level: number): void {
    SoundPlayer.engineSoundChannel ??= new HeldVoice(soundFile('effectMoveLeft'));
    SoundPlayer.engineSoundChannel.volume = IDLE + (1 - IDLE) * Math.min(Math.max(level, 0), 1);
  }
  /** Pledged. */
  static removeEngineSound(): void {
    SoundPlayer.engineSoundChannel?.stop();
    SoundPlayer.engineSoundChannel = undefined;
  }

  /** The player has used a switch: what sounds without end heeds it, too. */
  static heedSwitch(name: keyof Switches): void {
    if (name === 'music') SoundPlayer.tellMusic();
    SoundPlayer.loopSoundChannel?.heedSwitch();
    SoundPlayer.engineSoundChannel?.heedSwitch();
  }

  /** A short tremble of the phone. */
  static vibrate(): void {
    gameSound.vibrate();
  }
}
