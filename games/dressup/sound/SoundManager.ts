import { GameSound } from '../../../common/sound/GameSound.ts';
import { loader } from '../../../engine/load/loader.ts';
import { switches } from '../save/switches.ts';

export const gameSound = new GameSound(switches);

/** Folder of all sounds. */
const basePath = 'sound/';
const file = (name: string) => `${basePath}${name}.mp3`;

/** Music and sounds, as the player's switches allow. */
export class SoundManager {
  static readonly BG = file('bg');
  static readonly BTN = file('btn');
  /** The roller on cloth, without end while it is pressed. */
  static readonly BRUSH = file('brush');
  static readonly FAIL = file('fail');
  static readonly GOLD = file('gold');
  /** A photo is taken. */
  static readonly PHOTO = file('photo');
  /** Something new is put on. */
  static readonly SHINE = file('shine');
  /** The can hisses, without end while it is pressed. */
  static readonly SPRAY = file('spray');
  static readonly STAR = file('star');
  static readonly SUCCESS = file('success');
  /** The pattern is on. */
  static readonly correct = file('correct');

  private static ins: SoundManager | undefined;

  static getIns(): SoundManager {
    SoundManager.ins ??= new SoundManager();
    return SoundManager.ins;
  }

  /** Begins the music, and brings all sounds, so that the first of each isn't late. */
  init(): void {
    this.playGameMusic();
    const { BTN, BRUSH, FAIL, GOLD, PHOTO, SHINE, SPRAY, STAR, SUCCESS, correct } = SoundManager;
    void loader.prefetch([BTN, SPRAY, SHINE, BRUSH, correct, STAR, GOLD, SUCCESS, FAIL, PHOTO]);
  }

  /** Plays a sound so many times in a row; 0 is until it is stopped. */
  playSound(url: string, loops = 1): void {
    gameSound.play(url, loops);
  }

  stopSound(url: string): void {
    gameSound.stop(url);
  }

  playGameMusic(): void {
    gameSound.playMusic(SoundManager.BG);
  }

  stopGameMusic(): void {
    gameSound.stopMusic();
  }
}
