import type { CatmullRomCurve3, Vector3 } from 'three';
import { numbers } from '../../../../engine/random.ts';
import type { Triple } from '../../../../engine/world/extras.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { roadThrough } from './ground.ts';
import { StandingShape } from './StandingShape.ts';

export type Spot = [x: number, z: number];

/** Where a thing stands, how large it is, and how many degrees it is turned to its left. */
export type Standing = [x: number, z: number, size?: number, turned?: number];

export interface Mill {
  at: Triple;
  turned: number;
  size: number;
}

/** All of a level that nobody touches, gathered into few meshes. Forward is +z, +x is on the screen's left. */
export class Land {
  /** Flat things; shadows fall on them. */
  readonly ground = new Shape();
  /** What stands about and throws shadows. */
  readonly things = new StandingShape();
  /** Hills and towers behind the battle. */
  readonly far = new Shape();
  /** They hang on threads, and sway. */
  readonly clouds = new Shape();
  /** Windmills on the hills, whose sails turn. */
  readonly mills: Mill[] = [];
  /** Sky, lamps, lit windows and snowflakes: no fog reaches them, and no night. */
  readonly glow = new Shape();
  readonly road: CatmullRomCurve3;
  private readonly roadPoints: Vector3[];

  constructor(
    road: Spot[],
    private readonly houses: Spot[],
  ) {
    this.road = roadThrough(road);
    this.roadPoints = this.road.getSpacedPoints(80);
  }

  /** Stands a thing at each of these places. */
  stand(places: Standing[], draw: (nth: number) => void, shape: Shape = this.things): void {
    places.forEach(([x, z, size = 1, turned = x * 37], nth) => {
      shape.at([x, 0, z], [0, turned, 0], size, () => draw(nth));
    });
  }

  /** Strews small things beside the road, but not where houses are. */
  strew(
    count: number,
    { seed, from = 8, to = 34, clear = 2.5 }: { seed: number; from?: number; to?: number; clear?: number },
    draw: (x: number, z: number, nth: number) => void,
  ): void {
    const random = numbers(seed);
    for (let tries = 0, done = 0; tries < count * 9 && done < count; tries++) {
      const z = from + random() * (to - from);
      const x = (random() * 2 - 1) * (4 + (z + 12) * 0.28);
      if (this.isFree([x, z], clear)) draw(x, z, done++);
    }
  }

  private isFree([x, z]: Spot, clear: number): boolean {
    const onRoad = this.roadPoints.some((point) => Math.hypot(point.x - x, point.z - z) < clear);
    return !onRoad && !this.houses.some((house) => Math.hypot(house[0] - x, house[1] - z) < 4.2);
  }
}
