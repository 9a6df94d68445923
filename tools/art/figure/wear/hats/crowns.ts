/*
 * Builds a crown and a tiara out of small solids. drawCrown works round the origin and leaves the
 * skin alone, so its caller decides where it stands and what it hangs on; crown lifts it onto the
 * head.
 */
import { type Ink, mix, shade } from '../../../shape/colors.ts';
import type { Shape } from '../../../shape/Shape.ts';
import { ball, cone, loft } from '../../../shape/solids.ts';
import { onHead } from '../../head/surface.ts';
import type { Wear } from '../../Look.ts';
import { onHeadBone } from './shapes.ts';

const GOLD = '#ffc928';

const CROWN_POINTS = 5;

const STEPS = 6;

/** A golden crown with five points, standing on its lower edge. */
export function drawCrown(shape: Shape): void {
  loft(
    shape,
    [
      [0, 6.2, 6.2, { c: shade(GOLD, 0.86) }],
      [-0.5, 6.6, 6.6, { c: GOLD }],
      [1.6, 6.6, 6.6],
      [1.9, 6.2, 6.2],
    ],
    { seg: 20 },
  );
  const count = CROWN_POINTS * STEPS;
  // A zigzag with six steps to each point: at = 0 gives a tip of 2 + 4.4 = 6.4, and at = 3 a
  // valley of 2. The tips thus fall on the angles nth / CROWN_POINTS, where the larger gems are
  // put. An odd STEPS would miss the bottom of the valley.
  const high = Array.from(
    { length: count },
    (_, at) => 2 + 4.4 * (Math.abs(((at / STEPS) % 1) - 0.5) * 2) ** 1.15,
  );
  const line = (inner: number, top: boolean, ink: Ink) =>
    high.map((height, at) => {
      const angle = (at / count) * Math.PI * 2;
      const radius = 6.35 + height * 0.17 - inner + (top ? 0.3 : 0);
      return shape.point(radius * Math.sin(angle), top ? height + 0.4 : 1.2, radius * Math.cos(angle), ink);
    });
  shape.begin();
  const outside = [line(0, false, GOLD), line(0, true, mix(GOLD, '#fff3b0', 0.5))];
  const inside = [line(1, false, shade(GOLD, 0.72)), line(0.9, true, shade(GOLD, 0.8))];
  shape.join(outside);
  shape.join(inside, { flip: true });
  // Bridges the upper lines of both walls with the points they already have, so it belongs before
  // the end of this part.
  shape.join([outside[1]!, inside[1]!]);
  shape.end();
  for (let nth = 0; nth < CROWN_POINTS; nth++) {
    const angle = (nth / CROWN_POINTS) * Math.PI * 2;
    const between = angle + Math.PI / CROWN_POINTS;
    const gem = nth % 2 ? '#4fc3ff' : '#ff5f7e';
    ball(shape, [7.4 * Math.sin(angle), 7.3, 7.4 * Math.cos(angle)], 1.15, gem, { seg: 8, rings: 6 });
    ball(shape, [6.8 * Math.sin(between), 0.8, 6.8 * Math.cos(between)], 0.9, '#ff5f7e', {
      seg: 7,
      rings: 5,
    });
  }
}

export const crown: Wear = onHeadBone((shape) => {
  shape.at([0, 45.2, -0.4], [0, 0, 0], 1, () => drawCrown(shape));
});

export const tiara = (ink: Ink = '#ffd23f'): Wear =>
  onHeadBone((shape) => {
    for (let nth = -3; nth <= 3; nth++) {
      const tip = onHead(nth * 13, 47, 3.6 + (3 - Math.abs(nth)) * 1.1);
      cone(shape, onHead(nth * 13, 44, 1.8), tip, 1.3, 0.7, ink, { seg: 7, capRings: 2 });
      // -2 % 2 is -0, which equals 0 as well, so gems sit on -2, 0 and 2; only the middle one,
      // where nth is 0, is pink.
      if (nth % 2 === 0) ball(shape, tip, 1, nth ? '#7fe0ff' : '#ff5f9a', { seg: 7, rings: 5 });
    }
  });
