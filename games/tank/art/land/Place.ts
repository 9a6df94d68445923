import type { Ink } from '../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import type { Land } from './Land.ts';

/** Where a level is: its colours, its light, and what stands about. */
export interface Place {
  /** Colours from the top of the sky down to the horizon, which far things melt into. */
  sky: { top: Ink; high: Ink; low: Ink; horizon: string };
  /** Light round a low sun: where it stands (degrees to the left, and up), and how wide it is. */
  glow?: { ink: Ink; at: [aside: number, up: number]; wide: number; strength: number };
  /** A paper disc before the sky. */
  sun?: { at: Point; radius: number; ink: Ink };
  /** Where fog begins, and where nothing is seen any more. */
  fog: [near: number, far: number];
  clouds?: { seed: number; count?: number; top?: Ink; foot?: Ink };
  stars?: number;
  light: {
    /** Soft light from above and from the floor. */
    sky: string;
    floor: string;
    soft: number;
    sun: string;
    strength: number;
    /** Direction in which the sun stands. */
    from?: Point;
  };
  /** Colour that shadows give the ground, and how dark they are. */
  shadow: { ink: string; strength?: number };
  /** The night lies on the ground, but for pools of lamp light. */
  night?: { ink: string; lamps: [x: number, z: number, radius: number][] };
  floor: [Ink, Ink];
  /** Colour of the rocks that stop shells. */
  rock?: Ink;
  road: RoadLook;
  /** Height of the ground that one can stand on. */
  high?: number;
  decorate(land: Land): void;
}

export interface RoadLook {
  ink: Ink;
  rim: Ink;
  /** The dashed middle line; none without it. */
  dash?: Ink;
  wide?: number;
}
