import { shade } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ring } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';

const SEGMENTS = 12;
const LIGHTS = [ink.chevron0, ink.chevron1, ink.chevron2];

/** A ring in the air to fly through, standing upright round the origin. Light runs round it. */
export function drawHoop(shape: Shape, radius: number): void {
  shape.at([0, 0, 0], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], radius, [0.06, 0.09], (share) => LIGHTS[Math.floor(share * SEGMENTS) % 3]!, {
      n: 36,
      seg: 8,
    });
    ring(shape, [0, 0, 0], radius + 0.055, [0.03, 0.05], shade('#ff8a1f', 1), { n: 30, seg: 6 });
  });
}
