import type { Ink } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../tools/art/shape/solids.ts';
import { FOE, WHITE } from '../inks.ts';

interface Eye {
  /** Degrees that it looks up and to its side. */
  up?: number;
  aside?: number;
  /** How steep the brow falls towards the nose, in degrees. */
  frown?: number;
  white?: Ink;
  pupil?: Ink;
  lid?: Ink;
}

/** An eye of an enemy machine under its heavy brow. The nose is at x = 0. */
export function drawEye(shape: Shape, at: Point, radius: number, eye: Eye = {}): void {
  const { up = 0, aside = 10, frown = 22, white = WHITE, pupil = FOE.pupil, lid = FOE.dark } = eye;
  const side = Math.sign(at[0]) || 1;
  const inwards = (share: number) => -side * radius * share;
  shape.at(at, [-up, side * aside, 0], 1, () => {
    ball(shape, [0, 0, 0], [radius, radius * 1.08, radius * 0.55], white, { seg: 12, rings: 8 });
    const iris: Point = [radius * 0.48, radius * 0.58, radius * 0.3];
    ball(shape, [inwards(0.22), -radius * 0.1, radius * 0.34], iris, pupil, { seg: 10, rings: 6 });
    const gleam: Point = [radius * 0.14, radius * 0.16, radius * 0.08];
    ball(shape, [inwards(0.1), radius * 0.16, radius * 0.62], gleam, WHITE, { seg: 6, rings: 4 });
    shape.at([inwards(0.05), radius * 0.72, radius * 0.2], [0, 0, side * frown], 1, () =>
      box(shape, [0, 0, 0], [radius * 2.5, radius * 0.62, radius * 1.25], radius * 0.25, lid, { steps: 1 }),
    );
  });
}
