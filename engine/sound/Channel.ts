import { output, whenOpen } from './output.ts';
import type { Recording } from './Recording.ts';

/** Seconds in which a volume changes: quick, but without a click. */
const FADE = 0.02;

/** An audio channel: a way of its own to the loudspeaker, with volume and mute. */
export class Channel {
  private gain?: GainNode;
  private level = 1;
  private silent = false;

  constructor() {
    whenOpen((context) => {
      this.gain = new GainNode(context, { gain: this.silent ? 0 : this.level });
      this.gain.connect(context.destination);
    });
  }

  get volume(): number {
    return this.level;
  }
  set volume(volume: number) {
    this.level = Math.min(Math.max(volume, 0), 1);
    this.adjust();
  }

  get muted(): boolean {
    return this.silent;
  }
  set muted(muted: boolean) {
    this.silent = muted;
    this.adjust();
  }

  /**
   * Plays a decoded sound so many times, 0 without end, first from so many seconds on. The answer ends it; `done`
   * hears when it has ended.
   */
  start({ buffer, loop }: Recording, times: number, done?: () => void, from = 0): () => void {
    const context = output()!;
    const fader = new GainNode(context);
    const source = new AudioBufferSourceNode(context, { buffer, loop: times !== 1 });
    if (loop) Object.assign(source, { loopStart: loop.from, loopEnd: loop.to });
    source.connect(fader).connect(this.gain!);
    source.onended = () => done?.();
    source.start(0, (loop?.from ?? 0) + from);
    if (times > 1) source.stop(context.currentTime + times * buffer!.duration - from);
    return () => {
      fader.gain.setTargetAtTime(0, context.currentTime, FADE);
      source.stop(context.currentTime + 6 * FADE);
    };
  }

  private adjust(): void {
    const context = output();
    if (context) this.gain?.gain.setTargetAtTime(this.silent ? 0 : this.level, context.currentTime, FADE);
  }
}
