import { Channel } from './Channel.ts';
import { whenOpen } from './output.ts';
import { fetchSound } from './sound.ts';

/** A sound that is as loud as its holder wants, whatever all others do. */
export class Voice {
  private readonly channel = new Channel();
  private end = () => {};
  private isWanted = true;

  /** Plays it so many times; 0 is until it is stopped. */
  constructor(path: string, times = 1) {
    whenOpen(async () => {
      const file = await fetchSound(path);
      if (file && this.isWanted) this.end = this.channel.start(file, { times });
    });
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.channel.volume;
  }
  set volume(volume: number) {
    this.channel.volume = volume;
  }

  stop(): void {
    this.isWanted = false;
    this.end();
  }
}
