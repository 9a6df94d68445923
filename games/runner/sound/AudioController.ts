/*
 * Sends music and sounds to the host's player where there is one, else to the engine, and
 * vibration to the SDK. Storage holds the switches: getters read it at each call, and setters
 * write it. The setters for music and sound also bring the engine's volume and mute in line. The
 * current piece is remembered apart from the switches, so music that was turned off can come back.
 */
import type { Object3D } from 'three';
import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { Script } from '../../../engine/script/Script.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { storage } from '../../../engine/storage.ts';
import { SoundFile, Vibrations } from './files.ts';

const PREFIX = 'runGame-';
type Switch = 'isSound' | 'isMusic' | 'isShake';

/** Some hosts play sounds by their own means. */
interface HostPlayer {
  PlayMusic(file: string): unknown;
  StopMusic(): unknown;
  PlaySound(file: string): unknown;
}

function readSwitch(name: Switch): boolean {
  // A switch that was never stored counts as on; once stored, nothing but '1' does.
  return (storage.get(PREFIX + name) || '1') === '1';
}

function writeSwitch(name: Switch, on: boolean): void {
  storage.set(PREFIX + name, on ? '1' : '0');
}

/** Music, sounds and vibration, with the player's three switches. */
export class AudioController extends Script<Object3D> {
  static instance: AudioController;

  hostPlayer: HostPlayer | undefined;
  /** The piece that plays, or would play if music were on. */
  m_musicNow: SoundFile | undefined;

  override onAwake(): void {
    AudioController.instance = this;
    // Not idle: reading gives the stored choice, and assigning it runs the setter, which hands it
    // to the engine. Vibration has nothing to set up, as its switch is read when it is needed.
    this.isMusic = readSwitch('isMusic');
    this.isSound = readSwitch('isSound');
  }

  get isSound(): boolean {
    return readSwitch('isSound');
  }
  set isSound(on: boolean) {
    writeSwitch('isSound', on);
    sound.soundVolume = on ? 1 : 0;
    sound.soundMuted = !on;
  }

  get isMusic(): boolean {
    return readSwitch('isMusic');
  }
  set isMusic(on: boolean) {
    writeSwitch('isMusic', on);
    sound.musicVolume = on ? 1 : 0;
    sound.musicMuted = !on;
    // Stopping leaves m_musicNow as it is, which is how the next switch-on knows what to play.
    if (!on) this.stopBgMusic();
    else if (this.m_musicNow) this.playBgMusic(this.m_musicNow);
  }

  get isShake(): boolean {
    return readSwitch('isShake');
  }
  set isShake(on: boolean) {
    writeSwitch('isShake', on);
  }

  /** The three switches by the names that the hall has for them. */
  readonly switches = keptSwitches(
    { music: 'isMusic', sound: 'isSound', vibrate: 'isShake' } as const,
    (name) => this[name],
    (name, on) => {
      // Runs the setter above, so a change from the hall is stored and acts on music and sound at
      // once.
      this[name] = on;
    },
  );

  playBgMusic(file: SoundFile): void {
    console.log('播放音乐:', file);
    // Must come before the check of the switch, or a race built in silence would leave the wrong
    // piece to resume.
    this.m_musicNow = file;
    if (!this.isMusic) return;
    if (this.hostPlayer) this.hostPlayer.PlayMusic(file);
    else sound.playMusic(file);
  }

  stopBgMusic(): void {
    this.hostPlayer?.StopMusic();
    sound.stopMusic();
  }

  /** Plays a sound `loops` times; 0 is without end, and takes the music's place. */
  playSound(file: SoundFile, loops = 1): void {
    if (!this.isSound) return;
    console.log('播放音效:', file);
    if (loops === 0) {
      if (this.m_musicNow) this.stopAll();
      this.m_musicNow = file;
    }
    if (this.hostPlayer) this.hostPlayer.PlaySound(file);
    else sound.play(file, { times: loops });
  }

  stopSound(file: SoundFile): void {
    if (this.isSound) sound.stop(file);
    this.m_musicNow = undefined;
  }

  stopAll(): void {
    sound.stop(SoundFile.richang);
    sound.stop(SoundFile.putong);
  }

  vibration(kind: Vibrations): void {
    if (!this.isShake) return;
    if (kind === Vibrations.shortVibration) tavoSdk?.vibrateShort();
    else tavoSdk?.vibrateLong();
  }
}
