/*
 * Holds the paint, glass, wheels and headlights that the vehicles share. The paints are functions
 * that pick a colour by place, and the solids call them while they are drawn.
 */
import { type Ink, mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, ring } from '../../../../tools/art/shape/solids.ts';
import { CREAM, lit, WHITE } from '../colors.ts';

/** Paint of a vehicle: a little darker below. */
export const paint = (ink: Ink) => lit(ink, { dark: 0.7, light: 0.14 });

/**
 * Lighter towards the top and towards +x. At x = 1 and y = 0.5 the sum is 1, the palest blue.
 */
export const glass = (x: number, y: number): Ink => mix('#4fa6dc', '#d2f2ff', smooth(-1, 1, y + x * 0.5));

/** A cabin of glass under a roof. */
export const cabin =
  (ink: Ink) =>
  (x: number, y: number, _z: number): Ink =>
    Math.abs(y) < 0.62 ? glass(x, y) : mix(ink, WHITE, 0.16);

export interface WheelPlan {
  radius?: number;
  width?: number;
  hub?: Ink;
}

/** A fat ring of rubber. */
export function drawWheel(
  shape: Shape,
  at: Point,
  { radius = 0.36, width = 0.26, hub = CREAM }: WheelPlan = {},
): void {
  shape.at(at, [0, 0, 90], 1, () => {
    // The turn above lays the axle along x. The tyre reaches 0.7 + 0.32 = 1.02 of the radius.
    ring(shape, [0, 0, 0], radius * 0.7, [radius * 0.32, width / 2], '#3d3660', { n: 18, seg: 8 });
    ball(shape, [0, 0, 0], [radius * 0.5, width * 0.5, radius * 0.5], hub, { seg: 12, rings: 6 });
  });
}

export function drawHeadlight(shape: Shape, [x, y, z]: Point, radius = 0.12): void {
  ball(shape, [x, y, z], [radius * 1.25, radius * 1.25, 0.06], WHITE, { seg: 10, rings: 6 });
  // Set further towards −z, so that the yellow bulges out of the white.
  ball(shape, [x, y, z - 0.04], [radius, radius, 0.05], '#ffe27a', { seg: 10, rings: 6 });
}
