/*
 * Builds a snowman from three balls on a floe, then adds face, hat, scarf and arms at heights that
 * fit those balls. The parts share the toy's coordinates, so a ball that is moved or resized needs
 * its buttons, face, scarf and hat moved too. Only the arms are drawn inside the sway.
 */
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { drawFloe } from './penguin.ts';
import { snowy } from './snow.ts';

const RED = '#ff5a5f';
const HAT = '#2c4684';
const COAL = '#2b2137';

/** A snowman as high as a house, who waves with both arms. */
export function drawSnowman(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 3.6 }, () => {
    drawFloe(shape, 4.2);
    // The balls overlap: the lowest ends at 6.1 where the next begins at 4.8, and that one ends at
    // 9.2 where the head begins at 8.1.
    ball(shape, [0, 3.1, 0], 3, snowy, { seg: 16, rings: 10 });
    ball(shape, [0, 7, 0], 2.2, snowy, { seg: 14, rings: 9 });
    ball(shape, [0, 9.85, 0], 1.75, snowy, { seg: 14, rings: 9 });
    // Each z lies on the ball behind it: at y 4.6 the lowest is sqrt(9 - 1.5 * 1.5), about 2.6,
    // deep.
    for (const [y, z] of [
      [7.7, 2.12],
      [6.8, 2.2],
      [4.6, 2.62],
    ] as const)
      ball(shape, [0, y, z], [0.26, 0.26, 0.16], COAL, { seg: 5, rings: 4 });
    drawFace(shape);
    drawHat(shape);
    // Hides the seam of head and body, near y 8.74.
    ring(shape, [0, 8.55, 0], [1.5, 1.5], [0.5, 0.4], RED, { n: 14, seg: 6 });
    shape.at([0.85, 7.55, 1.85], [-14, 18, -8], 1, () =>
      box(shape, [0, 0, 0], [0.8, 1.9, 0.3], 0.14, RED, { steps: 1 }),
    );
    // The arms start at 7.2, just over the foot, inside the body, and the hands are at the top:
    // they swing without coming off.
    shape.sway({ foot: 6.5, top: 9.6, far: 0.9 }, () => {
      for (const side of [1, -1]) drawArm(shape, side);
    });
  });
}

function drawFace(shape: ToyShape): void {
  drawEyes(shape, { aside: 0.62, y: 10.3, z: 1.5, size: 0.25 });
  cone(shape, [0, 9.85, 1.6], [0.1, 9.75, 3], 0.3, 0.06, '#ff9a2e', { seg: 8, capRings: 1 });
  // The corners are 0.32 higher than the middle, as the rise grows with the square of along.
  const smile = [-2, -1, 0, 1, 2].map((along): Point => [along * 0.34, 9 + 0.08 * along * along, 1.5]);
  tube(shape, smile, 0.1, COAL, { seg: 4, n: 5 });
}

function drawHat(shape: ToyShape): void {
  // The first two rows close the brim from below. The head reaches 0.5 into the hat, so it doesn't
  // float.
  shape.at([0, 11.1, -0.1], [-5, 0, 4], 1, () =>
    loft(
      shape,
      [
        [0.05, 0.9, 0.9, { c: HAT }],
        [0, 1.85, 1.85],
        [0.24, 1.85, 1.85],
        [0.26, 1.22, 1.22, { c: '#ffcf2e' }],
        [0.72, 1.2, 1.2, { c: HAT }],
        [2.1, 1.3, 1.3],
      ],
      { seg: 14, cap1: 0.12, capRings: 2 },
    ),
  );
}

function drawArm(shape: ToyShape, side: number): void {
  const way: Point[] = [
    [side * 1.8, 7.2, 0.2],
    [side * 3.1, 8, 0.3],
    [side * 4.4, 9.3, 0.3],
  ];
  tube(shape, way, 0.17, '#8a5230', { seg: 6, n: 4 });
  ball(shape, [side * 4.6, 9.6, 0.3], [0.55, 0.66, 0.5], RED, { seg: 8, rings: 6 });
  ball(shape, [side * 4.1, 9.7, 0.5], [0.2, 0.3, 0.2], RED, { seg: 5, rings: 4 });
}
