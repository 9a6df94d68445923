import { Voice } from '../../../engine/sound/Voice.ts';
import { gameSound } from './switches.ts';

/** A sound without end: as loud as its holder wants, while the player has sounds switched on. */
export class HeldVoice {
  private readonly voice: Voice;
  private wanted = 1;

  constructor(file: string) {
    this.voice = new Voice(file, 0);
  }

  /** From 0 to 1. */
  set volume(volume: number) {
    this.wanted = volume;
    this.heedSwitch();
  }

  /** The player may have used his switch. */
  heedSwitch(): void {
    this.voice.volume = gameSound.switches.sound ? this.wanted : 0;
  }

  stop(): void {
    this.voice.stop();
  }
}
