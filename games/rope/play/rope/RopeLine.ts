import { Vector3 } from 'three';

/** Loops in a rope that has just been cast: how wide (units), how many, and turns a second that they roll. */
const LOOP = 0.3;
const LOOPS = 3.5;
const ROLLS = 2.2;
/** Seconds until loops have come out of the hand, and until a pull has taken them out. */
const OPENS = 0.05;
const TIGHTENS = 0.035;
/** A rope that holds somebody hangs through this much less than its chain would. */
const TAUT = 0.8;
/** A rope that is wound back wriggles this much of a loop. */
const WRIGGLE = 0.35;
/** A rope that snaps tight trembles: how far (units), how often a second, and for how long (seconds). */
const TREMBLE = 0.16;
const TREMBLES = 11;
const TREMBLES_FOR = 0.13;

/**
 * The line along which a rope is seen. It follows the chain from the palm to the hook in even steps, and
 * wears on top what a heavy chain can't do in a blink: the loops of a cast and the hum of a sudden pull.
 */
export class RopeLine {
  readonly points: readonly Vector3[];
  /** How much rope is out, loops and all, in units. */
  length = 0;
  private loops = 0;
  private wish = 0;
  /** How much of the chain's sagging and swaying is pulled out of the rope. */
  private taut = 0;
  private tautWish = 0;
  private hum = 0;
  private time = 0;
  private readonly drawn: readonly Vector3[];
  private readonly reached: Float32Array;

  constructor(count: number) {
    this.points = Array.from({ length: count }, () => new Vector3());
    this.drawn = this.points.map(() => new Vector3());
    this.reached = new Float32Array(count);
  }

  /** The hook flies: the rope comes out of the hand in loops. */
  cast(): void {
    Object.assign(this, { loops: 0, wish: LOOP, hum: 0, time: 0, taut: 0, tautWish: 0 });
  }

  /** The hook has bitten: the rope snaps tight. */
  tighten(): void {
    Object.assign(this, { wish: 0, hum: TREMBLE, time: 0, tautWish: TAUT });
  }

  /** The rope is wound back. */
  wind(): void {
    Object.assign(this, { wish: LOOP * WRIGGLE, hum: 0, tautWish: 0 });
  }

  /** Lets loops roll and trembling fade for that long. */
  age(seconds: number): void {
    this.time += seconds;
    const pace = seconds / (this.wish > this.loops ? OPENS : TIGHTENS);
    this.loops += (this.wish - this.loops) * Math.min(pace, 1);
    this.taut += (this.tautWish - this.taut) * Math.min(seconds / TIGHTENS, 1);
    this.hum *= Math.exp(-seconds / TREMBLES_FOR);
  }

  /** Lies down along the chain, from the hand to the hook, wherever the chain's own ends are. */
  follow(chain: readonly Vector3[], hand: Vector3, hook: Vector3): void {
    this.spread(chain, hand, hook);
    this.bend();
    this.length = 0;
    for (let at = 1; at < this.points.length; at++) {
      this.length += this.points[at]!.distanceTo(this.points[at - 1]!);
    }
  }

  /** The chain's points crowd in the hand, and its ends lag behind hand and hook: all that is put right here. */
  private spread(chain: readonly Vector3[], hand: Vector3, hook: Vector3): void {
    const { points, drawn, reached, taut } = this;
    const last = chain.length - 1;
    for (let at = 1; at <= last; at++) reached[at] = reached[at - 1]! + chain[at]!.distanceTo(chain[at - 1]!);
    near.subVectors(hand, chain[0]!);
    far.subVectors(hook, chain[last]!);
    for (let at = 0; at <= last; at++) {
      const share = reached[last]! > 0 ? reached[at]! / reached[last]! : at / last;
      straight.lerpVectors(hand, hook, share);
      drawn[at]!.copy(chain[at]!)
        .addScaledVector(near, 1 - share)
        .addScaledVector(far, share);
      drawn[at]!.lerp(straight, taut);
    }
    for (let at = 1; at <= last; at++) reached[at] = reached[at - 1]! + drawn[at]!.distanceTo(drawn[at - 1]!);
    for (let at = 0, from = 0; at <= last; at++) {
      const wish = (at / last) * reached[last]!;
      while (from < last - 1 && reached[from + 1]! < wish) from++;
      const step = reached[from + 1]! - reached[from]!;
      const within = step > 0 ? Math.min((wish - reached[from]!) / step, 1) : 0;
      points[at]!.lerpVectors(drawn[from]!, drawn[from + 1]!, within);
    }
  }

  private bend(): void {
    const { points, loops, hum, time } = this;
    const last = points.length - 1;
    way.subVectors(points[last]!, points[0]!);
    const room = Math.min(way.length() / 2, 1);
    if (room < 1e-3 || (loops < 1e-3 && hum < 1e-3)) return;
    across.set(way.z, 0, -way.x).normalize();
    upright.crossVectors(way.normalize(), across);
    const shake = hum * Math.cos(time * TREMBLES * 2 * Math.PI);
    for (let at = 1; at < last; at++) {
      const share = at / last;
      const free = Math.sin(share * Math.PI);
      const turn = 2 * Math.PI * (LOOPS * share - ROLLS * time);
      const wide = loops * free * room;
      points[at]!.addScaledVector(across, Math.cos(turn) * wide).addScaledVector(
        upright,
        Math.sin(turn) * wide + shake * Math.sin(share * 2 * Math.PI),
      );
    }
  }
}

const near = new Vector3();
const far = new Vector3();
const way = new Vector3();
const straight = new Vector3();
const across = new Vector3();
const upright = new Vector3();
