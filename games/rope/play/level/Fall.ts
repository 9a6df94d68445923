import { MathUtils } from 'three';
import { NPC } from '../person/NPC.ts';
import { touchDown } from '../person/reactions.ts';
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
    thing.isComing = true;
    thing.owner.position.y += WAVE.high;
  }

  /** Lets seconds pass. True: it is there. Whoever is caught in the air hangs there, and falls no further. */
  goOn(seconds: number): boolean {
    const { thing } = this;
    this.time += seconds;
    const share = MathUtils.clamp(this.time / WAVE.falls, 0, 1);
    const isCaught = thing.isHit || thing.flight !== null || thing.destroyed;
    if (!isCaught) thing.owner.position.y = this.ground + WAVE.high * (1 - share ** 2);
    if (share < 1 && !isCaught) return false;
    this.isOver = true;
    thing.isComing = false;
    if (!isCaught && thing instanceof NPC) touchDown(thing.owner, thing.Find('GameObject'));
    return !thing.destroyed;
  }
}
