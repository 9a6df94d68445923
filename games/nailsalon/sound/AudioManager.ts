import { climb, vary } from '../../../engine/sound/pitch.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { AudioRecord } from './AudioRecord.ts';
import { type SoundNames, soundFile } from './SoundNames.ts';

/** What can be set. */
export enum AudioSetting {
  Sound_Volume,
  Music_Volume,
  Sound_Mute,
  Music_Mute,
  Mute,
  Vibrator,
}

/** By the setting: its field in the record. */
const FIELDS = ['soundVolume', 'musicVolume', 'soundMute', 'musicMute', 'mute', 'vibrator'] as const;

/** Tools are heard at most once in so many milliseconds. */
const APART = 1000;

/** What the phone trembles for. */
export enum Tremble {
  File = 1,
  Polish = 2,
  Drill = 3,
  Pen = 4,
  Other = 6,
}

/** How tools are heard. Others are only felt. */
const TOOLS: Readonly<Partial<Record<Tremble, SoundNames>>> = {
  [Tremble.File]: 'prop3',
  [Tremble.Polish]: 'prop2',
  [Tremble.Drill]: 'prop1',
  [Tremble.Pen]: 'prop4',
};

/** Coins that land within so many milliseconds belong together. */
const HEAP = 300;

vary(Object.values(TOOLS).map(soundFile));
climb(soundFile('Coins'), HEAP);

/** Music, sounds and vibration, as the player's settings allow. */
export class AudioManager {
  private static ins: AudioManager | undefined;

  static get inst(): AudioManager {
    AudioManager.ins ??= new AudioManager();
    return AudioManager.ins;
  }

  private readonly _audioData = new AudioRecord();
  /** The piece that was asked for last, whether it may be heard or not. */
  private _musicUrl: SoundNames | undefined;
  private _lastPlaySound = 0;

  getState(setting: AudioSetting): number {
    return this._audioData[FIELDS[setting]];
  }

  /** Turns a switch, or sets a volume. */
  update(setting: AudioSetting, value = 1): void {
    const { _audioData: record } = this;
    const field = FIELDS[setting];
    const isVolume = setting === AudioSetting.Sound_Volume || setting === AudioSetting.Music_Volume;
    record[field] = isVolume ? value : 1 - record[field];
    this.heed();
    if (setting !== AudioSetting.Music_Mute && setting !== AudioSetting.Mute) return;
    if (record[field]) sound.stopMusic();
    else if (this._musicUrl) this.playMusic(this._musicUrl);
  }

  /** Lets the engine be as loud as the record says. */
  heed(): void {
    const { soundMute, musicMute, soundVolume, musicVolume } = this._audioData;
    Object.assign(sound, {
      soundMuted: soundMute === 1,
      musicMuted: musicMute === 1,
      soundVolume,
      musicVolume,
    });
  }

  /** Plays a sound so many times, from so many seconds on. `complete` hears when it is over, also if it is off. */
  playSound(name: SoundNames, loops = 1, complete?: () => void, startTime = 0): void {
    if (this.isOff('soundMute')) {
      complete?.();
      return;
    }
    console.log('playSound: ', soundFile(name));
    sound.play(soundFile(name), { times: loops, from: startTime, done: complete });
  }

  stopSound(name: SoundNames): void {
    sound.stop(soundFile(name));
  }

  /** Plays a piece without end. */
  playMusic(name: SoundNames): void {
    this._musicUrl = name;
    if (this.isOff('musicMute')) return;
    console.log('playMusic: ', soundFile(name));
    sound.playMusic(soundFile(name));
  }

  stopMusic(): void {
    sound.stopMusic();
  }

  /** Nothing: music that was stopped comes back with its switch. Pledged. */
  resumeMusic(): void {}

  /** A tool at work: the phone trembles, and now and then the tool is heard. */
  playVibrator(kind: Tremble, long = false): void {
    if (this._audioData.vibrator) {
      if (long) globalThis.tavoSdk?.vibrateLong();
      else globalThis.tavoSdk?.vibrateShort();
    }
    const now = Date.now();
    // A clock that was set back must not silence the tools.
    if (Math.abs(now - this._lastPlaySound) < APART) return;
    this._lastPlaySound = now;
    console.log('playVibrator: ', kind);
    const tool = TOOLS[kind];
    if (tool) this.playSound(tool);
  }

  private isOff(switched: 'soundMute' | 'musicMute'): boolean {
    return this._audioData.mute === 1 || this._audioData[switched] === 1;
  }
}
