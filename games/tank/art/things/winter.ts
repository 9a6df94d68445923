/*
 * Draws things of snow and a striped pole, with the ground at y = 0. Snowman and igloo look
 * towards -z: nose, eyes and door are on that side. The snowman is a pile of balls that sink into
 * each other, while the igloo's blocks are set one by one on a dome with a radius of 2.
 */
import { type Ink, mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, type Row, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { DARK_WOOD, FOE, WHITE } from '../inks.ts';

const RED = '#ff5a5f';
const HAT = '#3b4a78';

export function drawSnowman(shape: Shape): void {
  const snow = (_x: number, up: number) => mix('#b9cdf2', WHITE, smooth(-0.9, 0.2, up));
  ball(shape, [0, 0.62, 0], [0.8, 0.72, 0.8], snow, { seg: 14, rings: 10 });
  ball(shape, [0, 1.55, 0], [0.58, 0.54, 0.58], snow, { seg: 13, rings: 9 });
  ball(shape, [0, 2.3, 0], [0.44, 0.42, 0.44], snow, { seg: 12, rings: 9 });
  // The scarf covers the seam where the head sinks into the middle ball.
  ring(shape, [0, 1.98, 0], 0.4, [0.13, 0.12], RED, { n: 16, seg: 6 });
  cone(shape, [0, 2.3, -0.4], [0, 2.24, -0.95], 0.09, 0.02, '#ff9a2e', { seg: 7, capRings: 1 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.16, 2.42, -0.4], 0.055, FOE.pupil, { seg: 6, rings: 4 });
    tube(
      shape,
      [
        [side * 0.5, 1.65, 0],
        [side * 1.1, 1.95, -0.1],
        [side * 1.35, 2.3, -0.1],
      ],
      0.05,
      DARK_WOOD,
      { seg: 5, n: 4 },
    );
  }
  // The brim is at 2.6, below the top of the head at 2.72, so the hat sits on it without a gap.
  loft(
    shape,
    [
      [2.6, 0.56, 0.56, { c: HAT }],
      [2.66, 0.56, 0.56],
      [2.68, 0.36, 0.36, { c: RED }],
      [2.82, 0.36, 0.36, { c: HAT }],
      [3.2, 0.38, 0.38],
      [3.21, 0.01, 0.01],
    ],
    { seg: 14 },
  );
}

/** A house of snow blocks. */
export function drawIgloo(shape: Shape): void {
  for (let course = 0; course < 5; course++) {
    // The course's angle above the ground, in radians. Higher courses are narrower and have fewer
    // blocks: 12 at a radius of 2, but 4 at 0.72.
    const steep = course * 0.3;
    const [radius, blocks] = [2 * Math.cos(steep), 12 - course * 2];
    for (let block = 0; block < blocks; block++) {
      // Odd courses are shifted by half a block, as in a brick wall. The door at half a turn thus
      // takes one block out of the lowest course and two out of the next.
      const round = ((block + (course % 2) * 0.5) / blocks) * Math.PI * 2;
      // The door.
      if (course < 2 && Math.abs(round - Math.PI) < 0.4) continue;
      const at = [radius * Math.sin(round), 0.28 + 2 * Math.sin(steep), radius * Math.cos(round)] as const;
      // Leans the block back with the dome and turns it to face outwards, in degrees.
      const turned = [(-steep * 180) / Math.PI, (round * 180) / Math.PI, 0] as const;
      shape.at([...at], [...turned], 1, () =>
        box(
          shape,
          [0, 0, 0],
          [(radius * 6.1) / blocks, 0.58, 0.4],
          0.12,
          mix(WHITE, '#cfe0fa', (block % 3) * 0.3),
          {
            steps: 1,
          },
        ),
      );
    }
  }
  // Closes the hole that the last course leaves.
  ball(shape, [0, 2.1, 0], [0.8, 0.3, 0.8], WHITE, { seg: 12, rings: 6 });
  shape.at([0, 0, -2.1], [90, 0, 0], 1, () =>
    ring(shape, [0, -0.1, -0.15], 0.85, [0.24, 0.5], '#e8f1ff', { n: 18, seg: 6 }),
  );
}

export function drawStripedPole(shape: Shape, one: Ink, other: Ink, top: Ink): void {
  // Rows 0.4 apart change colour in turn. Both ends have an even index and so get `other`; the
  // ball hides the open top at 3.2.
  const rows = Array.from({ length: 9 }, (_, at): Row => [at * 0.4, 0.13, 0.13, { c: at % 2 ? one : other }]);
  loft(shape, rows, { seg: 8 });
  ball(shape, [0, 3.3, 0], 0.24, top, { seg: 9, rings: 7 });
}
