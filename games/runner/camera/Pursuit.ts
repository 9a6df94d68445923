import { MathUtils, Vector3 } from 'three';
import type { Player } from '../runner/Player.ts';
import { SPEED } from '../runner/speeds.ts';
import { courseHeight, gazeDown, keepNear, watchedHeight } from './heights.ts';
import { RACE_VIEW, type View } from './views.ts';

/** How high the camera may stand over the player's feet, however he jumps and falls. */
const OVER_HIM = { least: 0.5, usual: 1.5, most: 1.75 };
/**
 * How high it stays over the course below it, and so far ahead: a slide or a wall that he has come down from is higher
 * than he is.
 */
const OVER_COURSE = 1.4;
const SEES_AHEAD = 0.6;
const ahead = new Vector3();
/** How far behind him it may fall, however fast he runs. */
const FARTHEST = RACE_VIEW.back - RACE_VIEW.ahead + 1.2;
/** From nearer, or from before him, it soon falls back: whom the sea has put back sees himself again. */
const NEAREST = RACE_VIEW.back - RACE_VIEW.ahead;
/** How far aside of him it may be left, and look, when he runs across the way. */
const ASIDE = 0.3;
/** Share of the way that it changes its gaze and its width each second. */
const ADAPT = 4;
const WIDEN = 10;
/**
 * A boost carries him off: for a moment the view is wider by so many degrees for each unit of it, up to a limit. Each
 * second it loses so large a share of that again.
 */
const SURGE = { degrees: 750, most: 13, fades: 2.6 };
/** How much lower it looks for each unit that it is too high over him, as when he comes down. */
const LOOKS_AFTER = 2;
/** How much nearer it looks for each unit that it looks lower. */
const NEARER = 0.6;

/** The view from behind the player: calm, and yet it never loses him. */
export class Pursuit implements View {
  readonly from = new Vector3();
  readonly at = new Vector3();
  readonly lift = RACE_VIEW.lift;
  fov: number = RACE_VIEW.fov;
  /** How much lower it looks than at the point that it follows. */
  private down = 0;
  /** Degrees that the last boosts still add, and how fast he was a tick ago. */
  private surge = 0;
  private lastBoost = 0;

  /** Goes a `share` of the way to its goal, and looks at `target`. */
  follow(goal: Vector3, target: Vector3, share: number, player: Player, delta: number): void {
    const { from, at } = this;
    const { x, z } = player.owner.position;
    const y = watchedHeight(player);
    from.lerp(goal, share);
    const course = Math.max(courseHeight(from), courseHeight(ahead.copy(from).setZ(from.z + SEES_AHEAD)));
    const least = Math.max(y + OVER_HIM.least, course + OVER_COURSE);
    from.y = keepNear(from.y, least, Math.max(y + OVER_HIM.most, least), delta);
    from.z = keepNear(from.z, z - FARTHEST, z - NEAREST, delta);
    from.x = keepNear(from.x, x - ASIDE, x + ASIDE, delta);

    const adapt = (delta / 1000) * ADAPT;
    this.widen(player.m_speedWAdd, delta / 1000);
    this.down = MathUtils.lerp(this.down, gazeDown(player), adapt);
    const down = this.down + Math.max(from.y - Math.max(y + OVER_HIM.usual, least), 0) * LOOKS_AFTER;
    at.set(MathUtils.clamp(target.x, x - ASIDE, x + ASIDE), target.y - down, target.z - down * NEARER);
  }

  private widen(boost: number, seconds: number): void {
    const gained = Math.max(boost - this.lastBoost, 0);
    this.lastBoost = boost;
    this.surge = Math.min(this.surge * (1 - SURGE.fades * seconds) + gained * SURGE.degrees, SURGE.most);
    const goal = RACE_VIEW.fov + (RACE_VIEW.wider * boost) / SPEED.mostBoost + this.surge;
    this.fov = MathUtils.lerp(this.fov, goal, WIDEN * seconds);
  }
}
