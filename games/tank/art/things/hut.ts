import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, slab } from '../../../../tools/art/shape/solids.ts';
import { heart } from './blocks.ts';

// A little wooden hut, just large enough for one. Its front is at +z.

const [BOARDS, ROOF, DOOR, KNOB] = ['#c99a66', '#e85d4a', '#ffd36b', '#8a5230'];
/** How wide, high and deep it is, and how thick its boards are. */
export const HUT = { wide: 1.9, high: 2.4, deep: 1.7, board: 0.12 };
const { wide, high, deep, board } = HUT;
const POST = 0.26;

export function drawHut(shape: Shape): void {
  const [side, front] = [(wide - board) / 2, (deep - board) / 2];
  box(shape, [0, high / 2, -front], [wide, high, board], 0.05, BOARDS);
  for (const x of [-1, 1]) {
    box(shape, [x * side, high / 2, 0], [board, high, deep], 0.05, BOARDS);
    box(shape, [(x * (wide - POST)) / 2, high / 2, front], [POST, high, board], 0.05, BOARDS);
  }
  box(shape, [0, high - 0.12, front], [wide, 0.24, board], 0.05, BOARDS);
  shape.at([0, high + 0.14, 0.05], [9, 0, 0], 1, () =>
    box(shape, [0, 0, 0], [wide + 0.4, 0.16, deep + 0.5], 0.07, ROOF),
  );
}

/** The door, with a heart in it. */
export function drawHutDoor(shape: Shape): void {
  const front = deep / 2;
  box(shape, [0, 1.06, front], [wide - 2 * POST, 2.08, 0.1], 0.04, DOOR);
  shape.at([0, 1.6, front + 0.05], [90, 0, 0], 1, () =>
    slab(shape, heart(-0.03), [
      [0, 0, KNOB],
      [0.002, 0.02, KNOB],
    ]),
  );
  ball(shape, [0.5, 1, front + 0.1], 0.08, KNOB, { seg: 8, rings: 6 });
}
