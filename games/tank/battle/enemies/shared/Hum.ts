import type { EngineName } from '../../../sound/names.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';

/** The sound of an engine or a rotor, for as long as it runs. */
export class Hum {
  private xunhuan: ReturnType<typeof SoundPlayer.playSoundXunHuan> | null = null;
  private isPaused = false;

  constructor(private readonly name: EngineName) {}

  start(): void {
    this.xunhuan ??= SoundPlayer.playSoundXunHuan(this.name);
  }

  stop(): void {
    this.xunhuan?.stop();
    this.xunhuan = null;
    this.isPaused = false;
  }

  /** Silent until it goes on, as its unit stands still. */
  pause(): void {
    const runs = this.xunhuan !== null;
    this.stop();
    this.isPaused = runs;
  }
  goOn(): void {
    if (this.isPaused) this.start();
    this.isPaused = false;
  }
}
