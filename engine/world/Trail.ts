import { Color, Mesh, type Object3D, Vector3 } from 'three';
import { Script } from '../script/Script.ts';
import { clock } from '../time/Clock.ts';
import { showEffect } from './effects.ts';
import type { TrailExtras } from './extras.ts';
import { Ribbon } from './Ribbon.ts';
import { onFrame } from './World.ts';

interface Point {
  place: Vector3;
  /** Seconds since it was left. */
  age: number;
}

/** The ribbon has a point for each piece of the way as long as this share of its width. */
const SPACING = 0.35;
/** Who moves so far in one tick was put elsewhere, and draws no line to there. */
const LEAP = 1.5;
/** Seconds in which a ribbon that stays behind fades out. */
const FADING = 0.5;

/** A trail: a ribbon behind a moving node. Its lengths are those of the world, however the node is scaled. */
export class Trail extends Script<Object3D> {
  /** Seconds that a point of the ribbon lasts. */
  time = 0.6;
  width = 0.06;
  /** Along the ribbon, newest first; or side by side. */
  colors = [new Color()];
  striped = false;
  alpha = 1;
  /** Share of the ribbon, from its end, that fades out. */
  fades = 0.6;
  /** It stays where it is, wherever its node goes, and fades out there. */
  still = false;

  /** Newest first; the first one is where the node is. */
  private points: Point[] = [];
  private spacing = 0;
  /** Ticks since it was drawn last. */
  private ticks = 0;
  /** What share is left of a ribbon that stays behind. */
  private left = 1;
  private ribbon: Mesh<Ribbon> | null = null;

  furnish({ time, width, colors, striped = false, alpha = 1, fades = 0.6 }: TrailExtras): void {
    const inks = colors.map((color) => new Color(color));
    Object.assign(this, { time, width, striped, alpha, fades, colors: inks });
  }

  /** Takes the whole ribbon away. */
  clear(): void {
    this.points = [];
    this.spacing = this.width * SPACING;
  }

  override onEnable(): void {
    this.ribbon = new Mesh(new Ribbon(this.striped ? this.colors.length : 1), Ribbon.material);
    this.ribbon.renderOrder = 3;
    showEffect(this.ribbon, this.owner);
    this.clear();
    trails.add(this);
  }

  override onDisable(): void {
    trails.delete(this);
    this.ribbon?.removeFromParent();
    this.ribbon?.geometry.dispose();
    this.ribbon = null;
  }

  override copyFrom({ time, width, colors, striped, alpha, fades }: this): void {
    Object.assign(this, { time, width, colors, striped, alpha, fades });
  }

  age(seconds: number): void {
    this.left = this.still ? Math.max(this.left - seconds / FADING, 0) : 1;
    if (this.still) return;
    this.ticks++;
    for (const point of this.points) point.age += seconds;
    while (this.points.length > 0 && this.points.at(-1)!.age > this.time) this.points.pop();
  }

  /** Follows the node and draws the ribbon anew. */
  follow(): void {
    const { width, colors, fades, alpha, left } = this;
    this.ribbon!.visible = left > 0;
    if (left === 0) return;
    if (!this.still) this.lengthen();
    this.ribbon!.geometry.draw(wayThrough(this.points), { width, colors, fades, alpha: alpha * left });
  }

  private lengthen(): void {
    const { points } = this;
    here.setFromMatrixPosition(this.owner.matrixWorld);
    const [head, next] = points;
    if (head && head.place.distanceTo(here) > LEAP * Math.max(this.ticks, 1)) this.clear();
    this.ticks = 0;
    if (!head || !next || next.place.distanceTo(here) >= this.spacing)
      this.points.unshift({ place: here.clone(), age: 0 });
    else {
      head.place.copy(here);
      head.age = 0;
    }
    if (this.points.length > Ribbon.MOST) this.thin();
  }

  /** A ribbon that is to stay gets longer without end: it keeps its whole way with fewer points. */
  private thin(): void {
    this.points = this.points.filter((_, at) => at % 2 === 0);
    this.spacing *= 2;
  }
}

/** Halfway between one point and the next. Each ribbon is drawn before the next one asks. */
const middles = Array.from({ length: Ribbon.MOST / 2 }, () => new Vector3());

/** The points' places. If the ribbon has room, one more lies between any two, so that quick turns have no corners. */
function wayThrough(points: readonly Point[]): Vector3[] {
  const way: Vector3[] = [];
  const isRounded = points.length <= middles.length;
  for (let at = 0; at < points.length; at++) {
    const { place } = points[at]!;
    const next = points[at + 1]?.place;
    way.push(place);
    if (!next || !isRounded) continue;
    const [before, after] = [points[at - 1]?.place ?? place, points[at + 2]?.place ?? next];
    // On a curve through all four.
    const middle = middles[at]!.addVectors(place, next).multiplyScalar(9);
    way.push(middle.sub(before).sub(after).divideScalar(16));
  }
  return way;
}

const trails = new Set<Trail>();
const here = new Vector3();

clock.every('motion', (delta) => {
  for (const trail of trails) trail.age(delta / 1000);
});
onFrame('shape', () => {
  for (const trail of trails) trail.follow();
});
