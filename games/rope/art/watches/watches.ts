/*
 * Holds one draw function per watch, each adding its solids to the Shape it is given. Strap, dial,
 * ticks and hands come from `parts.ts`, and special pieces are drawn here directly. The dial looks
 * to −z, so a more negative z is nearer to the viewer.
 */
import { star } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, ring, slab } from '../../../../tools/art/shape/solids.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import { GOLD, WHITE } from '../colors.ts';
import { drawDial, drawHands, drawStrap, drawTicks } from './parts.ts';

const SPRINKLES = [WHITE, '#ffd23f', '#4fc0e8', '#7a5cff'] as const;

/**
 * The wrist watches by their names in the shop, in units of the hand. Whoever adds one is asked for its package
 * (`PREFAB_PACKAGES`); prices stand in `tables/goods.ts`.
 */
export const WATCHES = {
  OriginalWatch(shape) {
    drawStrap(shape, '#3a8df0');
    drawDial(shape, 1.5, '#3a8df0', WHITE);
    drawTicks(shape, 0.98, '#3a8df0', 4);
    drawHands(shape, '#33305c');
  },
  /** Of links that shine in turn. */
  Gold_Watch(shape) {
    // Links stand 20° apart. The number must be even for the two inks to alternate all the way
    // round: link 17 is odd and meets link 0.
    const links = 18;
    for (let nth = 0; nth < links; nth++)
      shape.at([0, 0, 0], [0, (nth / links) * 360, 0], 1, () => {
        const ink = nth % 2 ? '#ffd35a' : '#f0a81e';
        box(shape, [0, 0, 2.1], [0.66, 1.3, 0.36], 0.14, ink, { steps: 1 });
      });
    // Dial, ticks and hands get the same height of 0.6. With the default of 0.5, ticks or hands
    // would lie 0.1 deeper than this dial expects.
    drawDial(shape, 1.6, GOLD, '#4a3a9c', 0.6);
    drawTicks(shape, 1.02, '#ffe9a0', 12, 0.6);
    drawHands(shape, WHITE, 0.6);
    for (const side of [1, -1])
      ball(shape, [side * 1.72, 0, -2.1], [0.2, 0.24, 0.24], '#ff5f7e', { seg: 8, rings: 6 });
  },
  /** A doughnut with icing and sprinkles. It doesn't tell the time. */
  Doughnut_Watch(shape) {
    drawStrap(shape, '#8fe0d0');
    shape.at([0, 0, -2.2], [90, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], 1, [0.62, 0.5], '#e8ad6a', { n: 24, seg: 9 });
      // The quarter turn maps −y to −z, so the icing lies 0.16 in front of the dough.
      ring(shape, [0, -0.16, 0], 1, [0.58, 0.44], '#ff86b8', { n: 24, seg: 9 });
    });
    for (let nth = 0; nth < 10; nth++) {
      // A step of 0.628 is about a tenth of a full circle, so ten sprinkles go round once. Odd
      // ones lie inside the ring's radius of 1, even ones outside.
      const [angle, radius] = [nth * 0.628 + 0.2, nth % 2 ? 0.82 : 1.2];
      shape.at([radius * Math.sin(angle), radius * Math.cos(angle), -2.78], [0, 0, nth * 67], 1, () => {
        box(shape, [0, 0, 0], [0.34, 0.12, 0.12], 0.05, SPRINKLES[nth % 4]!, { steps: 1 });
      });
    }
  },
  Star_Watch(shape) {
    drawStrap(shape, '#7a5cff');
    // The same distance as `OUT` in `parts.ts`, which isn't exported: if that changes, this has to
    // follow.
    shape.at([0, 0, -1.9], [-90, 0, 0], 1, () => {
      const outline = star(5, 0.62).map(([x, y]): [number, number] => [x * 2, -y * 2]);
      slab(shape, outline, [
        [0.1, -0.3, '#e0920e'],
        [0, 0, '#ffb51e'],
        [0, 0.36, '#ffc93a'],
        [0.14, 0.56, '#ffe27a'],
      ]);
    });
    // The dial's face is at 0.72 − 0.12 = 0.6, just above the star's top at 0.56. A lower dial
    // would sink into the star.
    drawDial(shape, 0.95, '#fff3c4', WHITE, 0.72);
    drawHands(shape, '#7a5cff', 0.74);
  },
} satisfies Partial<Record<PrefabName, (shape: Shape) => void>>;

/**
 * `satisfies` checks the names against `PrefabName` but keeps the exact keys, so this is the union
 * of the watches above.
 */
export type WatchName = keyof typeof WATCHES;
