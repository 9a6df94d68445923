/*
 * Draws two eggs: a whole one, tilted, and a broken one with a baby's head in it. Both get their
 * spots from one helper, which needs to know how wide the shell is at a given height. The broken
 * shell and the piece worn as a hat get their zigzag edges from the same function of the angle.
 */
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { GREEN, SHELL, YOUNG } from './colors.ts';
import { drawHead } from './head.ts';

/** Spots on a shell: their angle round it, height and size. */
function drawSpots(shape: ToyShape, radius: (y: number) => number, spots: Point[]): void {
  // Angles are in degrees, as shape.at takes them, with 0 at +z and 90 at +x; sine and cosine need
  // radians.
  for (const [angle, y, size] of spots) {
    const turned = (angle * Math.PI) / 180;
    // Sunk by a tenth of its size, so that the flat spot doesn't stand off the curved shell: 1.82
    // and size 0.36 give 1.784.
    const out = radius(y) - size * 0.1;
    shape.at([Math.sin(turned) * out, y, Math.cos(turned) * out], [0, angle, 0], 1, () =>
      ball(shape, [0, 0, 0], [size, size * 1.1, size * 0.28], GREEN, { seg: 8, rings: 5 }),
    );
  }
}

/** An egg that drifts, and hasn't made up its mind. */
export function drawEgg(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 0.95 }, () =>
    shape.at([0, 0, 0], [0, 0, 9], 1, () => {
      ball(shape, [0, 0.75, 0], [0.95, 1.28, 0.95], SHELL, {
        seg: 12,
        rings: 8,
        warp: (x, y, z) => [x * (1 - 0.12 * y), y, z * (1 - 0.12 * y)],
      });
      // The width of an ellipse round y 0.75: at y 1.1 it is about 0.93. Beyond the ends the max
      // gives 0, where the root would be NaN.
      drawSpots(shape, (y) => 0.97 * Math.sqrt(Math.max(1 - ((y - 0.75) / 1.28) ** 2, 0)), [
        [170, 1.1, 0.3],
        [215, 0.55, 0.22],
        [60, 1.2, 0.26],
      ]);
    }),
  );
}

/**
 * Teeth round the edge. The zigzag swings between 0.28 and -0.28 once for each; it expects angles
 * from zero up, as % keeps a minus sign.
 */
const POINTS = 9;
/** The edge along which a shell has broken. */
const jagged = (angle: number) => 0.28 * (Math.abs((((angle / Math.PI / 2) * POINTS) % 1) - 0.5) * 4 - 1);

/** A baby that looks out of its egg, with half of the shell for a hat. */
export function drawHatchling(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 1.9 }, () => {
    // The rows climb the outside to 1.95 and come back down inside, which gives the shell its
    // thickness. Both rows at the rim are over 1.5, so they move together and the wall stays
    // whole.
    loft(
      shape,
      [
        [-0.5, 1.2, 1.2, { c: SHELL }],
        [0.4, 1.75, 1.75],
        [1.2, 1.86, 1.86],
        [1.95, 1.72, 1.72],
        [1.9, 1.5, 1.5],
        [1.2, 1.3, 1.3],
      ],
      { seg: 34, warp: (x, y, z, angle) => [x, y > 1.5 ? y + jagged(angle) : y, z] },
    );
    // One radius will do, as the shell is nearly upright where the spots are.
    drawSpots(shape, () => 1.82, [
      [-35, 0.85, 0.42],
      [28, 1.15, 0.3],
      [80, 0.7, 0.36],
      [180, 1, 0.4],
    ]);
    // Head and hat share one sway, so that the hat stays on; the shell round them is outside it.
    shape.sway({ foot: 1.2, top: 4, far: 0.35 }, () => {
      shape.at([0, 2.45, 0.1], [0, 0, 0], 1.18, () => drawHead(shape, YOUNG));
      shape.at([0, 3.02, -0.15], [-10, 0, 7], 1, () =>
        loft(
          shape,
          [
            [0.05, 1.3, 1.3, { c: SHELL }],
            [0.75, 1.12, 1.12],
            [1.25, 0.62, 0.62],
          ],
          {
            seg: 24,
            cap1: 0.2,
            capRings: 2,
            // Only the lowest row, at 0.05, is under 0.2, so just the hat's edge is jagged.
            warp: (x, y, z, angle) => [x, y < 0.2 ? y + jagged(angle) * 0.8 : y, z],
          },
        ),
      );
    });
  });
}
