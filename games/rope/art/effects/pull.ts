/*
 * Makes a looping effect of twelve arcs that run into the magnet from three sides, four behind
 * each other on each. All arcs follow the same way, shifted by a share of the clip, so its last
 * moment equals its first and the loop closes.
 */
import { mix } from '../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import { tube } from '../../../../tools/art/shape/solids.ts';
import { WHITE } from '../colors.ts';
import type { Prefab } from '../prefabs.ts';
import { Burst, type Moment } from './Burst.ts';
import { between } from './time.ts';

/**
 * An even number keeps the two inks alternating where the last arc is followed by the first.
 */
const ARCS = 4;
/** Seconds that an arc needs from far out to the magnet. */
const RUNS = 0.25;
const INKS = ['#ff4b66', '#4fb8ff'] as const;

/** Red and blue arcs that run into the magnet from all sides, for as long as it pulls. */
export function makePull(): Prefab {
  const lasts = RUNS * 2;
  const burst = new Burst(Array.from({ length: 21 }, (_, at) => (at / 20) * lasts));
  for (let side = 0; side < 3; side++)
    for (let nth = 0; nth < ARCS; nth++) {
      // Degrees from straight up, clockwise: 30, 150 and 270. Turning the piece by −angle points
      // its bulge outwards.
      const angle = side * 120 + 30;
      const way = (angle * Math.PI) / 180;
      burst.piece(
        (shape) => {
          const points = Array.from({ length: 9 }, (_, at): Point => {
            const bend = (at / 8 - 0.5) * 1.5;
            return [Math.sin(bend), Math.cos(bend) - 0.8, 0];
          });
          const ink = mix(INKS[nth % 2]!, WHITE, 0.12);
          tube(shape, points, (share) => 0.07 * Math.sin(Math.PI * (0.12 + 0.76 * share)), ink, {
            seg: 6,
            n: 12,
          });
        },
        (seconds): Moment => {
          // A run takes the whole clip, 0.5 seconds. Arc 1 at 0.45 has 0.9 + 0.25, which wraps to
          // 0.15; size is zero at the wrap.
          const share = (seconds / lasts + nth / ARCS) % 1;
          const far = 1.7 * (1 - share) + 0.1;
          return {
            at: [Math.sin(way) * far, Math.cos(way) * far, 0],
            size: (0.25 + 0.6 * (1 - share)) * between(0, 0.15, share) * (1 - between(0.9, 1, share)),
            turned: [0, 0, -angle],
          };
        },
      );
    }
  return burst.effect('citie', [0, 0, 0], true);
}
