import { hasEnded } from '../ended.ts';
import { guarded } from '../guard.ts';
import { clock, TICK } from './Clock.ts';

type Callback<Data extends unknown[] = never[]> = (...data: Data) => void;

interface Timer {
  owner: object;
  callback: Callback;
  data: unknown[];
  /** In ticks of this clock's time. */
  due: number;
  /** Ticks between two calls; 0 for a timer that fires once. */
  every: number;
  /** Timers that are due at the same time fire in the order they were armed. */
  order: number;
  armedIn: number;
}

/** Sums of ticks are not exact; a timer this close to its time is due. */
const CLOSE_ENOUGH = 1e-6;

/**
 * Timers named by who armed them and what they call: arming the same pair again replaces the
 * pending one, and one call ends all of an owner's. They end with the node or script that owns them,
 * and nothing is armed for one that has ended.
 */
export class Timers {
  private now = 0;
  private pass = 0;
  private armed = 0;
  private readonly waiting: Timer[] = [];

  once<Data extends unknown[]>(ms: number, owner: object, callback: Callback<Data>, ...data: Data): void {
    this.arm(owner, callback, data, ms / TICK, 0);
  }

  /** Loops that are shorter than a frame are called several times in it, so that their rate holds. */
  loop<Data extends unknown[]>(ms: number, owner: object, callback: Callback<Data>, ...data: Data): void {
    this.arm(owner, callback, data, ms / TICK, Math.max(ms, 1) / TICK);
  }

  frameOnce<Data extends unknown[]>(
    frames: number,
    owner: object,
    callback: Callback<Data>,
    ...data: Data
  ): void {
    this.arm(owner, callback, data, frames, 0);
  }

  frameLoop<Data extends unknown[]>(
    frames: number,
    owner: object,
    callback: Callback<Data>,
    ...data: Data
  ): void {
    this.arm(owner, callback, data, frames, Math.max(frames, 1));
  }

  clear(owner: object, callback: Callback): void {
    const at = this.waiting.findIndex((timer) => timer.owner === owner && timer.callback === callback);
    if (at >= 0) this.waiting.splice(at, 1);
  }

  clearAll(owner: object): void {
    for (let at = this.waiting.length - 1; at >= 0; at--) {
      if (this.waiting[at]!.owner === owner) this.waiting.splice(at, 1);
    }
  }

  has(owner: object, callback: Callback): boolean {
    return this.waiting.some((timer) => timer.owner === owner && timer.callback === callback);
  }

  /** How many are armed. */
  get count(): number {
    return this.waiting.length;
  }

  /** Lets `delta` ms pass and calls what has come due, earliest first. */
  advance(delta: number): void {
    this.now += delta / TICK;
    this.pass++;
    for (let timer = this.takeDue(); timer; timer = this.takeDue()) {
      const { callback, owner, data } = timer;
      guarded(() => callback.apply(owner, data as never[]));
    }
  }

  private arm<Data extends unknown[]>(
    owner: object,
    callback: Callback<Data>,
    data: Data,
    delay: number,
    every: number,
  ): void {
    if (hasEnded(owner)) return;
    const call = callback as unknown as Callback;
    this.clear(owner, call);
    const due = this.now + Math.max(delay, 0);
    this.insert({ owner, callback: call, data, due, every, order: this.armed++, armedIn: this.pass });
  }

  /** Takes the next due timer out; a loop goes back in for its next turn before it is called. */
  private takeDue(): Timer | undefined {
    for (let at = 0; at < this.waiting.length; at++) {
      const timer = this.waiting[at]!;
      if (timer.due > this.now + CLOSE_ENOUGH) return undefined;
      // What is armed by a timer of this frame waits for the next, or it could hold the frame for ever.
      if (timer.armedIn === this.pass) continue;
      this.waiting.splice(at, 1);
      if (timer.every > 0) {
        timer.due += timer.every;
        this.insert(timer);
      }
      return timer;
    }
    return undefined;
  }

  private insert(timer: Timer): void {
    let at = this.waiting.length;
    while (at > 0) {
      const before = this.waiting[at - 1]!;
      const later = timer.due - before.due;
      if (later > CLOSE_ENOUGH || (later > -CLOSE_ENOUGH && before.order < timer.order)) break;
      at--;
    }
    this.waiting.splice(at, 0, timer);
  }
}

/** Timers of the game: they stand still while it is paused and slow down with it. */
export const timers = new Timers();
/** Timers of the screens, which go on in a pause. */
export const screenTimers = new Timers();

clock.every('screen', (delta) => screenTimers.advance(delta));
clock.every('timers', (delta) => timers.advance(delta));
