import { Easing, Tween } from '@tweenjs/tween.js';
import { hasEnded } from '../ended.ts';
import { guarded } from '../guard.ts';
import { clock } from './Clock.ts';

/** The shapes of movement in use; `back` overshoots a little, `bounce` lands like a ball. */
export const ease = {
  linear: Easing.Linear.None,
  quadIn: Easing.Quadratic.In,
  quadOut: Easing.Quadratic.Out,
  quadInOut: Easing.Quadratic.InOut,
  cubicOut: Easing.Cubic.Out,
  quintOut: Easing.Quintic.Out,
  sineIn: Easing.Sinusoidal.In,
  sineOut: Easing.Sinusoidal.Out,
  sineInOut: Easing.Sinusoidal.InOut,
  circOut: Easing.Circular.Out,
  elasticOut: Easing.Elastic.Out,
  backIn: Easing.Back.In,
  backOut: Easing.Back.Out,
  bounceOut: Easing.Bounce.Out,
} as const;
export type Ease = keyof typeof ease;

export interface TweenOptions {
  ease?: Ease;
  /** Milliseconds before the movement begins. */
  delay?: number;
  /** How often, each time from where it began; 0 goes on until it is stopped. */
  times?: number;
  /** Called after each step, with how far the movement is (0 to 1, eased). */
  step?: (progress: number) => void;
  /** Called at the end, not when the tween is stopped. */
  done?: () => void;
}

/** Sums of ticks fall a little short; what ends now must not wait for the next tick. */
const ROUNDING = 1e-6;

type NumbersOf<Target> = { [Field in keyof Target as Target[Field] extends number ? Field : never]?: number };

/** Tweening: moves numbers of any object over time. Tweens of a node or script end silently with it. */
export class Tweens {
  private now = 0;
  private readonly running = new Map<object, Set<Tween>>();

  /** Moves the given fields of `target` to the given values, from where they are when the movement begins. */
  to<Target extends object>(
    target: Target,
    values: NumbersOf<Target>,
    ms: number,
    { ease: shape = 'linear', delay = 0, times = 1, step, done }: TweenOptions = {},
  ): void {
    if (hasEnded(target)) return;
    const movement = new Tween(target as Record<string, never>)
      .to(values, Math.max(ms, 0))
      .easing(ease[shape])
      .repeat(times > 0 ? times - 1 : Number.POSITIVE_INFINITY)
      .onUpdate((_, share) => step && guarded(() => step(ease[shape](share))))
      .onComplete(() => {
        // Its own last step may have stopped it.
        if (this.forget(target, movement) && done) guarded(done);
      });
    if (!this.running.has(target)) this.running.set(target, new Set());
    this.running.get(target)!.add(movement);
    if (delay > 0) this.wait(target, delay, movement);
    else movement.start(this.now);
  }

  /** Ends all tweens of the target where they are, without calling their `done`. */
  stop(target: object): void {
    for (const tween of this.running.get(target) ?? []) tween.stop();
    this.running.delete(target);
  }

  isMoving(target: object): boolean {
    return this.running.has(target);
  }

  /** How many objects are being moved. */
  get count(): number {
    return this.running.size;
  }

  advance(delta: number): void {
    this.now += delta;
    for (const [target, tweens] of [...this.running]) {
      for (const tween of [...tweens]) {
        const moved = guarded(() => tween.update(this.now + ROUNDING));
        // What can't be moved now won't be the next time.
        if (moved === undefined) this.forget(target, tween);
      }
    }
  }

  /** A pause before a movement is a tween of nothing: the movement looks where it begins only after it. */
  private wait(target: object, ms: number, next: Tween): void {
    const pause = new Tween({})
      .to({}, ms)
      .chain(next)
      .onComplete(() => this.forget(target, pause));
    this.running.get(target)!.add(pause);
    pause.start(this.now);
  }

  /** True when the tween was still one of the target's. */
  private forget(target: object, tween: Tween): boolean {
    const tweens = this.running.get(target);
    const known = tweens?.delete(tween) ?? false;
    if (tweens?.size === 0) this.running.delete(target);
    return known;
  }
}

/** Tweens of the game: they stand still while it is paused and slow down with it. */
export const tweens = new Tweens();
/** Tweens of the screens, which go on in a pause. */
export const screenTweens = new Tweens();

clock.every('screen', (delta) => screenTweens.advance(delta));
clock.every('tweens', (delta) => tweens.advance(delta));
