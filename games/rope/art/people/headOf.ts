import { drawHead } from '../../../../tools/art/figure/head/face.ts';
import type { Look } from '../../../../tools/art/figure/Look.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';

/** Somebody of whom only the head is seen. He doesn't move by himself; his head is at the place. */
export function drawHeadOf(shape: Shape, look: Look, at: Point, turned: Point, size: number): void {
  const usual = shape.detail;
  shape.detail = 0.55;
  shape.at(at, turned, size, () => {
    shape.at([0, -26, 0], [0, 0, 0], 1, () => {
      drawHead(shape, look);
      for (const wear of look.wears) wear(shape, look);
    });
  });
  shape.detail = usual;
  shape.skin = undefined;
  shape.pulls.length = 0;
}
