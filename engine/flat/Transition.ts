import { guarded } from '../guard.ts';
import { isDestroyed } from '../script/life.ts';
import { sound } from '../sound/sound.ts';
import { clock } from '../time/Clock.ts';
import { ease } from '../time/Tweens.ts';
import type { Looks, StepLayout, TransitionLayout } from './description.ts';
import { isShown } from './isShown.ts';
import { blend, blends, type LookName, type LookValue, lookOf, setLook } from './looks.ts';
import type { Node2D } from './Node2D.ts';

export interface PlayOptions {
  /** How often it plays; 0 without end. */
  times?: number;
  /** Called when it has played to its end, also when there was nothing to play. */
  done?: () => void;
}

/** One look of one child on its way. */
interface Move {
  node: Node2D;
  look: LookName;
  step: StepLayout;
  from: LookValue;
}

/** Sums of ticks fall a little short of the length. */
const ROUNDING = 1e-6;

const playing = new Set<Transition>();

/**
 * A timeline: timed changes of a panel's children, on the screens' own time, which a paused game doesn't
 * stop. Played while it plays, it first ends the earlier play: its last looks are set and its `done` runs.
 */
export class Transition {
  readonly name: string;
  private readonly steps: StepLayout[];
  private readonly length: number;
  private time = 0;
  private left = 0;
  private done: (() => void) | undefined;
  private moves = new Map<StepLayout, Move[]>();
  private over = new Set<StepLayout>();

  constructor(
    private readonly panel: Node2D,
    { name, steps }: TransitionLayout,
  ) {
    this.name = name;
    this.steps = steps.map((step) => ({ ...step, to: { ...step.to } }));
    this.length = Math.max(0, ...steps.map(({ at = 0, ms = 0 }) => at + ms));
    for (const { on = '' } of steps) {
      if (!panel.at(on)) throw new Error(`Transition "${name}" of "${panel.name}" finds no "${on}"`);
    }
  }

  get playing(): boolean {
    return playing.has(this);
  }

  play({ times = 1, done }: PlayOptions = {}): void {
    this.finish();
    this.left = times === 0 ? Number.POSITIVE_INFINITY : times;
    this.done = done;
    playing.add(this);
    this.begin(0);
  }

  /** Leaves everything as it stands now; `done` is not called. */
  stop(): void {
    playing.delete(this);
  }

  /** Jumps to the end: the last looks are set and `done` runs. */
  finish(): void {
    if (!playing.delete(this)) return;
    this.moveTo(this.length);
    this.done?.();
  }

  /**
   * Changes what the steps with that label lead to. A single value stands for the only look that the
   * step changes.
   */
  setValue(label: string, value: string | number | boolean | Looks): void {
    for (const step of this.steps) {
      if (step.label !== label) continue;
      const looks = typeof value === 'object' ? value : { [Object.keys(step.to ?? {})[0] ?? 'text']: value };
      step.to = { ...step.to, ...looks };
    }
  }

  advance(delta: number): void {
    if (isDestroyed(this.panel)) {
      this.stop();
      return;
    }
    // What goes on for ever rests while nobody sees it.
    if (this.left === Number.POSITIVE_INFINITY && !this.isSeen()) return;
    this.time += delta;
    if (Math.abs(this.time - this.length) < ROUNDING) this.time = this.length;
    this.moveTo(Math.min(this.time, this.length));
    if (this.time < this.length || !this.playing) return;
    this.left--;
    if (this.left > 0) {
      this.begin(this.length > 0 ? (this.time - this.length) % this.length : 0);
    } else {
      playing.delete(this);
      this.done?.();
    }
  }

  /** Whether any of the nodes that move now is on the screen. */
  private isSeen(): boolean {
    if (this.moves.size === 0) return true;
    for (const moves of this.moves.values())
      for (const { node, look } of moves) if (isShown(look === 'visible' ? node.parent : node)) return true;
    return false;
  }

  /** What comes in later waits where it comes from: first steps set their `from` at once. */
  private begin(time: number): void {
    this.moves.clear();
    this.over.clear();
    const set = new Set<string>();
    for (const { on = '', from = {}, to = {} } of this.steps) {
      for (const look of Object.keys({ ...from, ...to }) as LookName[]) {
        const first = !set.has(`${on} ${look}`);
        set.add(`${on} ${look}`);
        const value = from[look];
        if (first && value !== undefined) setLook(this.panel.at(on)!, look, value);
      }
    }
    this.time = time;
    this.moveTo(time);
  }

  private moveTo(time: number): void {
    for (const step of this.steps) {
      const { at = 0, ms = 0 } = step;
      if (time < at || this.over.has(step)) continue;
      const begins = !this.moves.has(step);
      if (begins) this.moves.set(step, this.start(step));
      const share = ms > 0 ? Math.min((time - at) / ms, 1) : 1;
      for (const move of this.moves.get(step)!) goOn(move, share, begins);
      if (share === 1) this.over.add(step);
    }
  }

  private start(step: StepLayout): Move[] {
    const { on = '', from = {}, to = {} } = step;
    if (step.sound) sound.play(step.sound);
    const node = this.panel.at(on);
    if (!node) return [];
    return (Object.keys(to) as LookName[]).map((look) => {
      return { node, look, step, from: from[look] ?? lookOf(node, look) };
    });
  }
}

/** Shows a look after such a share of its way. */
function goOn({ node, look, step, from }: Move, share: number, begins: boolean): void {
  const to = step.to![look];
  if (blends(from, to)) setLook(node, look, blend(from, to, progress(step, share)));
  // What is to vanish does so at the end of its way; other things come at its beginning.
  else if (to === false ? share === 1 : begins) setLook(node, look, to);
}

/** How far a step is on its way (0 to 1), with its easing and its swings there and back. */
function progress({ ease: shape = 'linear', swings = 0 }: StepLayout, share: number): number {
  if (swings === 0) return ease[shape](share);
  const legs = share * swings * 2;
  const leg = legs % 2;
  return ease[shape](leg <= 1 ? leg : 2 - leg);
}

clock.every('screen', (delta) => {
  for (const transition of [...playing]) guarded(() => transition.advance(delta));
});
