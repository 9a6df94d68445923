import type { EngineName } from '../../../sound/names.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';

/** The sound of an engine or a rotor, for as long as it runs. */
export class Hum {
  private xunhuan: ReturnType<typeof SoundPlayer.playSoundXunHuan> | null = null;

  constructor(private readonly name: EngineName) {}

  start(): void {
    this.xunhuan ??= SoundPlayer.playSoundXunHuan(this.name);
  }

  stop(): void {
    this.xunhuan?.stop();
    this.xunhuan = null;
  }
}
