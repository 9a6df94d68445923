/*
 * Builds a tall block to climb, with its face at z 0 and its depth towards positive z. The body
 * comes first, then pads, a lip along the top, an arrow and a scatter of holds. These layers stand
 * out from the face by small steps towards negative z, so their depths depend on one another: a
 * thicker pad would swallow the arrow.
 */
import { shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { rounded, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, slab } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';
import { arrow } from './marks.ts';

const HOLDS = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#ff7ac0', '#ffffff', '#ff8a1f'];
/** Where holds stand on a wall of full size: across, and as a share of its height. */
const PLACES = [
  [-1.1, 0.16],
  [-0.62, 0.32],
  [0.66, 0.15],
  [1.1, 0.31],
  [-1.12, 0.49],
  [-0.66, 0.63],
  [0.62, 0.48],
  [1.1, 0.65],
  [-1.05, 0.8],
  [-0.3, 0.81],
  [0.42, 0.8],
  [0.95, 0.83],
] as const;
/**
 * The columns are centred by `column - 1`, which fits three. Another count would shift the pads
 * sideways.
 */
const PADS_ACROSS = 3;
const LIP_SQUARES = 8;

interface Wall {
  width: number;
  high: number;
  /** How far it goes on behind its face. */
  deep: number;
}

/** A block to climb. Its face stands at the origin and looks back at the runners. */
export function drawClimbingWall(shape: Shape, { width, high, deep }: Wall): void {
  const body = ['wallFoot', 'wall'] as const;
  // The body runs from 0.4 below the origin up to exactly `high`, so its foot is sunk under the
  // floor.
  box(shape, [0, high / 2 - 0.2, deep / 2], [width, high + 0.4, deep], 0.14, (_, y) =>
    y > 0.97 ? ink.floor : ink[body[smooth(-1, 1, y) > 0.4 ? 1 : 0]],
  );
  drawPads(shape, width, high);
  drawLip(shape, width, high);
  shape.at([0, high * 0.46, -0.1], [-90, 0, 0], 1, () =>
    slab(shape, rounded(arrow(0.78, Math.min(1.15, high * 0.6)), 0.06, 2), [
      [0, 0, '#ffffff'],
      [0.015, 0.02, '#ffffff'],
    ]),
  );
  // The places were laid out for a width of 3 and stretch with the wall: at width 6 and height 4
  // the first hold stands at x -2.2 and height 0.64. The six colours repeat from the seventh hold
  // on.
  PLACES.forEach(([x, share], at) => {
    const place: Point = [(x * width) / 3, share * high, -0.12];
    ball(shape, place, [0.13, 0.085, 0.1], HOLDS[at % HOLDS.length]!, { seg: 9, rings: 6, p: 2.4 });
  });
}

function drawPads(shape: Shape, width: number, high: number): void {
  // Height 2.6 gives 2.3, so 2 rows of 1.14 with middles at 0.61 and 1.75. The row height leaves
  // the top free for the lip.
  const rows = Math.max(1, Math.round((high - 0.3) / 1));
  const each = (high - 0.32) / rows;
  for (let column = 0; column < PADS_ACROSS; column++)
    for (let row = 0; row < rows; row++)
      box(
        shape,
        [(column - 1) * (width / PADS_ACROSS - 0.03), 0.04 + each * (row + 0.5), -0.02],
        [width / PADS_ACROSS - 0.12, each - 0.06, 0.14],
        0.06,
        (column + row) % 2 ? ink.wall : ink.wallPad,
      );
}

/** The red edge over the wall, which runners reach for. */
function drawLip(shape: Shape, width: number, high: number): void {
  slab(shape, roundedRectangle(width + 0.16, 0.5, 0.2), [
    [0.05, high - 0.22, ink.kerbFoot],
    [0, high - 0.15, ink.kerb],
    [0, high, ink.kerb],
    [0.06, high + 0.05, ink.kerbTop],
  ]);
  for (let nth = 0; nth < LIP_SQUARES; nth++) {
    const each = width / LIP_SQUARES;
    const x = (nth - (LIP_SQUARES - 1) / 2) * each;
    box(shape, [x, high - 0.085, -0.25], [each * 0.5, 0.15, 0.05], 0.02, shade('#ffffff', 1), { steps: 1 });
  }
}
