import { MathUtils, Matrix4, Vector3 } from 'three';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';

/**
 * Draws what stands upright as it lies in the air while it leaps: its head towards −x, its belly down and so many
 * degrees towards whoever comes along the course.
 */
export function lying(shape: Shape, rolled: number, draw: () => void): void {
  const angle = MathUtils.degToRad(rolled);
  const head = new Vector3(-1, 0, 0);
  const belly = new Vector3(0, -Math.cos(angle), -Math.sin(angle));
  shape.within(new Matrix4().makeBasis(head.clone().cross(belly), head, belly), draw);
}
