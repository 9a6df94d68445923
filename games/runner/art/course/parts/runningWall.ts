import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import { box, slab } from '../../../../../tools/art/shape/solids.ts';
import type { SeaShape } from '../../world/SeaShape.ts';
import { drawPillar } from './deck.ts';
import { chevron } from './marks.ts';

const FRAME = '#7d52e0';
const PANEL = '#a77bff';
const PANEL_LONG = 1.6;
const BETWEEN_PILLARS = 5;

export const WALL_THICK = 0.3;
const WALL_HIGH = 1.5;

interface Wall {
  /** 1 stands on the runners' left, −1 on their right. */
  side: 1 | -1;
  /** Its middle. */
  x: number;
  from: number;
  to: number;
  /** Height of its foot. */
  y: number;
}

/** A wall to run along, with arrows on the side that faces the runners. */
export function drawRunningWall(shape: SeaShape, { side, x, from, to, y }: Wall): void {
  const long = to - from;
  const count = Math.round(long / PANEL_LONG);
  const each = (long - 0.24) / count;
  shape.at([x, y + WALL_HIGH / 2, (from + to) / 2], [0, 0, 0], 1, () => {
    box(shape, [0, 0, 0], [WALL_THICK, WALL_HIGH, long], 0.13, (_, high) =>
      high < -0.5 ? shade(FRAME, 0.87) : FRAME,
    );
    for (let nth = 0; nth < count; nth++) {
      const z = -long / 2 + 0.12 + each * (nth + 0.5);
      box(
        shape,
        [-side * 0.14, 0, z],
        [0.08, WALL_HIGH - 0.26, each - 0.07],
        0.035,
        mix(PANEL, '#ffffff', nth % 2 ? 0.12 : 0.24),
        { steps: 1 },
      );
      shape.at([-side * 0.183, -0.02, z], [0, 0, side * 90], 1, () =>
        slab(shape, rounded(chevron(1.05, 0.95, 0.42), 0.06, 2), [
          [0, 0, '#ffffff'],
          [0.01, 0.012, '#ffffff'],
        ]),
      );
    }
  });
  const pillars = Math.max(2, Math.round(long / BETWEEN_PILLARS));
  for (let nth = 0; nth < pillars; nth++)
    drawPillar(shape, x + side * 0.05, from + (long * (nth + 0.5)) / pillars, y - 0.02, 0.2);
}
