import { loader } from '../../../engine/load/loader.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { ALL_SOUNDS } from './names.ts';

/** Plays music and sounds, whatever the player's switches say. The game asks `AudioProxy`. */
@InstanceT.DecorateInstance
export class AudioT {
  static readonly instance: AudioT;

  /** Music played so far; the last one is the current. */
  private readonly _bgPast: string[] = [];
  private _urlBGM = '';

  /**
   * Plays a piece so many times, 0 without end, first from so many seconds on; `done` hears when it is over.
   * Without a name, the current one plays again.
   */
  static playBGM(name?: string, loops = 0, done?: () => void, from = 0): void {
    const { instance } = AudioT;
    if (name && name !== instance._bgPast.at(-1)) {
      instance._bgPast.push(name);
      instance._urlBGM = ComResUrl.MusicURL(name);
    }
    if (instance._urlBGM === '') return;
    sound.playMusic(instance._urlBGM, { times: loops, done, from });
    console.log(...ConsoleEx.packLog('播放背景音乐', name));
  }

  /** Goes back from the current piece to the one before it. Pledged. */
  static shiftBGM(name: string, loops = 0, done?: () => void, from = 0): void {
    const { instance } = AudioT;
    if (name !== instance._bgPast.at(-1)) return;
    instance._bgPast.pop();
    const before = instance._bgPast.at(-1);
    if (!before) return;
    instance._urlBGM = ComResUrl.MusicURL(before);
    sound.playMusic(instance._urlBGM, { times: loops, done, from });
  }

  static pauseBGM(): void {
    sound.stopMusic();
    console.log(...ConsoleEx.packLog('停止播放音乐', AudioT.instance._urlBGM));
  }

  /** The same for a sound. If it still plays, that ends first. All sounds have one player, whichever is named. */
  static playSound(name: string, loops = 1, done?: () => void, _player?: unknown, from = 0): void {
    AudioT.stopSound(name);
    sound.play(ComResUrl.SoundURL(name), { times: loops, done, from });
  }

  static stopSound(name: string): void {
    sound.stop(ComResUrl.SoundURL(name));
  }

  /** Ends all sounds; music plays on. Pledged. */
  static pauseSound(): void {
    for (const file of loader.listed(ALL_SOUNDS)) sound.stop(file);
  }
}
