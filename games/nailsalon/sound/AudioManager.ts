import { sound } from '../../../engine/sound/sound.ts';
import { AudioRecord, type AudioSettings } from './AudioRecord.ts';
import { type SoundName, soundFile } from './SoundNames.ts';

/** What can be set, by the fields of the record. */
export const AudioSetting = {
  Sound_Volume: 'soundVolume',
  Music_Volume: 'musicVolume',
  Sound_Mute: 'soundMute',
  Music_Mute: 'musicMute',
  Mute: 'mute',
  Vibrator: 'vibrator',
} as const satisfies Record<string, keyof AudioSettings>;
type Setting = (typeof AudioSetting)[keyof typeof AudioSetting];

/** Tools are heard at most once in so many milliseconds. */
const APART = 1000;

/** By what the phone trembles for: file, polish, drill, pen. Others are only felt. */
const TOOLS: Readonly<Record<number, SoundName>> = { 1: 'prop3', 2: 'prop2', 3: 'prop1', 4: 'prop4' };

/** Music, sounds and vibration, as the player's settings allow. */
export class AudioManager {
  private static ins: AudioManager | undefined;

  static get inst(): AudioManager {
    AudioManager.ins ??= new AudioManager();
    return AudioManager.ins;
  }

  private readonly _audioData = new AudioRecord();
  /** The piece that was asked for last, whether it may be heard or not. */
  private _musicUrl: SoundName | undefined;
  private _lastPlaySound = 0;

  getState(setting: Setting): number {
    return this._audioData.read(setting);
  }

  /** Turns a switch, or sets a volume. */
  update(setting: Setting, value = 1): void {
    const record = this._audioData;
    const isVolume = setting === AudioSetting.Sound_Volume || setting === AudioSetting.Music_Volume;
    record.write(setting, isVolume ? value : 1 - record.read(setting));
    this.heed();
    if (setting !== AudioSetting.Music_Mute && setting !== AudioSetting.Mute) return;
    if (record.read(setting)) sound.stopMusic();
    else if (this._musicUrl) this.playMusic(this._musicUrl);
  }

  /** Lets the engine be as loud as the record says. */
  heed(): void {
    const { _audioData: record } = this;
    sound.soundMuted = record.read('soundMute') === 1;
    sound.musicMuted = record.read('musicMute') === 1;
    sound.soundVolume = record.read('soundVolume');
    sound.musicVolume = record.read('musicVolume');
  }

  playSound(name: SoundName, loops = 1): void {
    if (this.isOff('soundMute')) return;
    sound.play(soundFile(name), { times: loops });
  }

  stopSound(name: SoundName): void {
    sound.stop(soundFile(name));
  }

  /** Plays a piece without end. */
  playMusic(name: SoundName): void {
    this._musicUrl = name;
    if (this.isOff('musicMute')) return;
    console.log('playMusic: ', soundFile(name));
    sound.playMusic(soundFile(name));
  }

  stopMusic(): void {
    sound.stopMusic();
  }

  /** A tool at work: the phone trembles, and now and then the tool is heard. */
  playVibrator(kind: number, long = false): void {
    if (this._audioData.read('vibrator')) {
      if (long) globalThis.tavoSdk?.vibrateLong();
      else globalThis.tavoSdk?.vibrateShort();
    }
    const now = Date.now();
    // A clock that was set back must not silence the tools.
    if (Math.abs(now - this._lastPlaySound) < APART) return;
    this._lastPlaySound = now;
    const tool = TOOLS[kind];
    if (tool) this.playSound(tool);
  }

  private isOff(switched: 'soundMute' | 'musicMute'): boolean {
    return this._audioData.read('mute') === 1 || this._audioData.read(switched) === 1;
  }
}
