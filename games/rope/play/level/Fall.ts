import { MathUtils } from 'three';
import type { GameObject } from '../prop/GameObject.ts';
import { WAVE } from '../rules.ts';

/** One thing of a wave on its way down. */
export class Fall {
  isOver = false;
  private readonly ground: number;
  /** Seconds; below 0 others go first. */
  private time: number;

  constructor(
    readonly thing: GameObject,
    waits: number,
  ) {
    this.ground = thing.owner.position.y;
    this.time = -waits;
    thing.drop();
    thing.owner.position.y += WAVE.high;
  }

  /**
   * Lets seconds pass. True: it is there. Whoever is caught in the air hangs there until he is flung; let go, he
   * falls on.
   */
  goOn(seconds: number): boolean {
    const { thing } = this;
    const isFlung = thing.flight !== null;
    if (thing.isHit && !isFlung && !thing.destroyed) return false;
    this.time += seconds;
    const share = MathUtils.clamp(this.time / WAVE.falls, 0, 1);
    this.isOver = share === 1 || isFlung || thing.destroyed;
    if (thing.destroyed) return false;
    if (!isFlung) thing.owner.position.y = this.ground + WAVE.high * (1 - share ** 2);
    if (this.isOver) thing.arrive();
    return this.isOver;
  }
}
