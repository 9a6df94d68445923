import { GameSound } from '../../../common/sound/GameSound.ts';
import { loader } from '../../../engine/load/loader.ts';
import type { EFFECTS, MUSIC, TOOLS } from '../art/sound/recipes.ts';
import { switches } from '../save/switches.ts';

export const gameSound = new GameSound(switches);

/** Whatever a recipe in `art/sound/recipes.ts` makes can be played, by the same name. */
type SoundName = keyof typeof EFFECTS | keyof typeof TOOLS | keyof typeof MUSIC;
/** Folder of all sounds. */
const basePath = 'sound/';
export const soundFile = (name: SoundName) => `${basePath}${name}.mp3` as const;
type SoundFile = ReturnType<typeof soundFile>;
/** All sounds, the music left out. */
const ALL_SOUNDS = /^sound\/(?!bg\.)\w+\.mp3$/;

/** Music and sounds, as the player's switches allow. */
export class SoundManager {
  static readonly BG = soundFile('bg');
  static readonly BTN = soundFile('btn');
  static readonly BRUSH = soundFile('brush');
  static readonly FAIL = soundFile('fail');
  static readonly GOLD = soundFile('gold');
  static readonly PHOTO = soundFile('photo');
  static readonly SHINE = soundFile('shine');
  static readonly SPRAY = soundFile('spray');
  static readonly STAR = soundFile('star');
  static readonly SUCCESS = soundFile('success');
  static readonly correct = soundFile('correct');

  private static ins: SoundManager | undefined;

  static getIns(): SoundManager {
    SoundManager.ins ??= new SoundManager();
    return SoundManager.ins;
  }

  /** Begins the music, and brings all sounds, so that the first of each isn't late. */
  init(): void {
    this.playGameMusic();
    void loader.prefetch(loader.listed(ALL_SOUNDS));
  }

  /** Plays a sound so many times in a row; 0 is until it is stopped. */
  playSound(url: SoundFile, loops = 1): void {
    gameSound.play(url, loops);
  }

  stopSound(url: SoundFile): void {
    gameSound.stop(url);
  }

  playGameMusic(): void {
    gameSound.playMusic(SoundManager.BG);
  }

  /** Pledged. */
  stopGameMusic(): void {
    gameSound.stopMusic();
  }
}
