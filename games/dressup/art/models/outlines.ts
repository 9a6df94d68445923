import { type Outline, star } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';

/** The outline of a heart, its tip towards us. */
export const heart = (size: number, points = 28): Outline =>
  Array.from({ length: points }, (_, at) => {
    const angle = (at / points) * Math.PI * 2;
    const up = 13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
    return [size * Math.sin(angle) ** 3, (-up * size) / 16];
  });

export const starOf = (radius: number, inner = 0.5, rays = 5): Outline =>
  star(rays, inner).map(([x, y]) => [x * radius, y * radius]);

/** Stands what was drawn on the floor upright, facing forwards. */
export const upright = (shape: Shape, draw: () => void): Shape => shape.at([0, 0, 0], [90, 0, 0], 1, draw);
