import { guarded } from '../guard.ts';
import type { Share } from '../Share.ts';
import { Rhythm } from './Rhythm.ts';

/** Milliseconds that one tick of game logic stands for. Games count many things in ticks. */
export const TICK = 1000 / 60;

/** So much of a tick early is close enough: frames that come a little unevenly still get one tick each. */
const EARLY: Share = 0.25;

/** A screen that hangs longer than this loses the rest: the game slows down instead of jumping. */
const MOST_BEHIND = 100;

/**
 * What happens in a tick, in this order. `touch` and `screen` go on while the game is paused;
 * everything else stands still.
 */
const PHASES = ['touch', 'screen', 'timers', 'tweens', 'scripts', 'physics', 'motion'] as const;
export type Phase = (typeof PHASES)[number];
const GOES_ON_IN_PAUSE: ReadonlySet<Phase> = new Set(['touch', 'screen', 'scripts']);

/** `delta` is the game time of this tick in milliseconds, with the clock's scale in it. */
type Step = (delta: number) => void;

/** Those who are drawn also between two ticks. */
interface Movers {
  /** A tick begins: they set out from where they are. */
  setOut(): void;
  /** Whether the last tick has moved anybody. */
  areUnderWay(): boolean;
}

/**
 * The game loop, with a fixed time step. Whatever the screen's rate, games run in ticks of 1/60 s: a fast
 * screen skips, a slow one catches up. Where pictures fall between ticks, they show the `movers` on their way, who
 * would else stand in one picture and leap in the next. Tests move it by hand with `step`.
 */
export class Clock {
  /** Ticks since the page began; 0 before the first. */
  frame = 0;
  /** How fast game time passes: 0.5 is slow motion. Scripts are called once a tick all the same. */
  scale = 1;
  movers: Movers | null = null;
  /** How much of the last tick the picture shows of them. */
  shown = 1;

  private owed = 0;
  private readonly rhythm = new Rhythm(TICK);
  private isBetween = false;
  private readonly holders = new Set<unknown>();
  private readonly steps = new Map<Phase, Step[]>(PHASES.map((phase) => [phase, []]));
  private readonly drawers: (() => void)[] = [];

  /** Adds a system to a phase; systems of one phase run in the order they were added. */
  every(phase: Phase, step: Step): void {
    this.steps.get(phase)!.push(step);
  }

  /** Runs after the ticks of a frame that the browser shows. */
  onDraw(draw: () => void): void {
    this.drawers.push(draw);
  }

  get paused(): boolean {
    return this.holders.size > 0;
  }

  /** Game and phone may both hold the game; it goes on when each has let go of its own pause. */
  pause(holder: unknown = this): void {
    this.holders.add(holder);
  }

  resume(holder: unknown = this): void {
    this.holders.delete(holder);
  }

  /** The browser has shown a frame `elapsed` ms after the last one. */
  advance(elapsed: number): void {
    this.owed = Math.min(this.owed + Math.max(elapsed, 0), MOST_BEHIND);
    const ticks = Math.floor(this.owed / TICK + EARLY);
    this.owed -= ticks * TICK;
    this.rhythm.hear(elapsed);
    // They have to set out first.
    if (ticks > 0) this.isBetween = this.rhythm.fallsBetween;
    this.step(ticks);
    this.shown = this.isBetween ? this.owed / TICK + EARLY : 1;
    // Where nothing has moved a fast screen keeps what it shows, which spares the battery.
    if (ticks > 0 || (this.isBetween && this.movers?.areUnderWay())) this.draw();
  }

  /** Plays `ticks` ticks at once, without drawing. */
  step(ticks = 1): void {
    for (let left = ticks; left > 0; left--) this.tick();
  }

  draw(): void {
    for (const draw of this.drawers) guarded(draw);
  }

  private tick(): void {
    this.frame++;
    if (this.isBetween) this.movers?.setOut();
    for (const phase of PHASES) {
      if (this.paused && !GOES_ON_IN_PAUSE.has(phase)) continue;
      const delta = phase === 'touch' || phase === 'screen' ? TICK : TICK * this.scale;
      for (const step of this.steps.get(phase)!) guarded(() => step(delta));
    }
  }
}

/** The clock that everything on the page goes by. */
export const clock = new Clock();

/** Lets the browser drive the clock. Returns the way to stop it. */
export function runClock(driven: Clock = clock): () => void {
  let last = performance.now();
  let request = requestAnimationFrame(function frame(now) {
    request = requestAnimationFrame(frame);
    const elapsed = now - last;
    last = now;
    driven.advance(elapsed);
  });
  return () => cancelAnimationFrame(request);
}
