import { output, whenOpen } from './output.ts';
import type { Recording } from './Recording.ts';

/** Seconds in which a volume changes: quick, but without a click. */
const FADE = 0.02;
/** So much is left of a channel that steps back, and how slowly it returns (seconds). */
const BEHIND = 0.35;
const RETURN = 0.35;

interface Start {
  /** How often in a row; 0 is without end. */
  times: number;
  /** Hears when it has ended. */
  done?: () => void;
  /** Seconds that are left out at the beginning. */
  from?: number;
  /** 1 as it was recorded; 2 is an octave higher. */
  speed?: number;
  /** From 0 to 1. */
  volume?: number;
}

/** An audio channel: a way of its own to the loudspeaker, with volume and mute. */
export class Channel {
  private gain?: GainNode;
  /** Steps back for others, whatever the volume is. */
  private place?: GainNode;
  /** When it returns to its place, by the output's clock. */
  private returns = 0;
  private level = 1;
  private silent = false;

  constructor() {
    whenOpen((context, mixer) => {
      this.gain = new GainNode(context, { gain: this.silent ? 0 : this.level });
      this.place = new GainNode(context);
      this.gain.connect(this.place).connect(mixer);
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

  /** Plays a decoded sound. The answer ends it. */
  start(recording: Recording, { times, done, from = 0, speed = 1, volume = 1 }: Start): () => void {
    const { buffer, loop, lead } = recording;
    const context = output()!;
    const fader = new GainNode(context, { gain: volume });
    const source = new AudioBufferSourceNode(context, { buffer, loop: times !== 1, playbackRate: speed });
    if (loop) Object.assign(source, { loopStart: loop.from, loopEnd: loop.to });
    source.connect(fader).connect(this.gain!);
    source.onended = () => done?.();
    source.start(0, (loop?.from ?? (times === 1 ? lead : 0)) + from);
    if (times > 1) source.stop(context.currentTime + times * recording.seconds - from);
    return () => {
      fader.gain.setTargetAtTime(0, context.currentTime, FADE);
      source.stop(context.currentTime + 6 * FADE);
    };
  }

  /** Lets somebody else be heard for so many seconds, and whoever was to be heard for longer. */
  stepBack(seconds: number): void {
    const { currentTime } = output()!;
    const { gain } = this.place!;
    this.returns = Math.max(this.returns, currentTime + seconds);
    gain.cancelScheduledValues(currentTime);
    gain.setTargetAtTime(BEHIND, currentTime, FADE);
    gain.setTargetAtTime(1, this.returns, RETURN);
  }

  private adjust(): void {
    const context = output();
    if (context) this.gain?.gain.setTargetAtTime(this.silent ? 0 : this.level, context.currentTime, FADE);
  }
}
