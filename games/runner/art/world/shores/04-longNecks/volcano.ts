/*
 * Builds a smoking mountain from one lofted profile, with lava laid on its slope and puffs of
 * smoke that sway apart from the solid part. The profile climbs to y 9.5 and then turns down and
 * inward, which hollows out the crater.
 */
import { shade } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { GREEN, LAVA, ROCK } from './colors.ts';

/** Where lava runs down: degrees round the mountain, and how far. */
const STREAMS = [
  [150, 3.9],
  [195, 6.4],
  [235, 5],
  [20, 4.6],
] as const;

/** A small volcano that only smokes. */
export function drawVolcano(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 5 }, () => {
    loft(
      shape,
      [
        [-0.5, 6.4, 6, { c: '#f3d391' }],
        [0.4, 5.9, 5.5, { c: GREEN }],
        [1, 4.9, 4.6, { c: shade(ROCK, 0.9) }],
        [4.2, 3.2, 3, { c: ROCK }],
        [8.9, 1.75, 1.7, { c: LAVA }],
        [9.5, 1.6, 1.55],
        [8.8, 1.1, 1.1, { c: '#ffd02e' }],
        [8.7, 0.1, 0.1],
      ],
      {
        seg: 19,
        warp: (x, y, z, angle) => {
          // The factors 3 and 7 are whole numbers, so the bulges meet again after a full turn. The
          // radius varies by at most 11%.
          const out = 1 + 0.07 * Math.sin(angle * 3 + 1) + 0.04 * Math.sin(angle * 7);
          return [x * out, y, z * out];
        },
      },
    );
    // Angle 0 points along +z. Three streams run down the -z half, which oncoming runners see in
    // the bay; the one at 20 shows from the start in the harbour.
    for (const [angle, long] of STREAMS) {
      const side = (angle * Math.PI) / 180;
      const at = (down: number): [number, number, number] => {
        // 0.31 matches the upper slope, (3.2 - 1.75) / 4.7, so a stream hugs the rock: 6.4 down
        // gives y 2.8 and radius 3.53.
        const out = 1.55 + down * 0.31;
        return [Math.sin(side) * out, 9.2 - down, Math.cos(side) * out];
      };
      cone(shape, at(0), at(long), 0.42, 0.58, LAVA, { seg: 7, capRings: 2 });
    }
    shape.sway({ foot: 9, top: 16, far: 1.4 }, () => {
      ball(shape, [0.2, 11, 0], [1.25, 1, 1.25], '#ffffff', { seg: 10, rings: 7 });
      ball(shape, [-0.5, 13, 0.3], [1.7, 1.35, 1.6], '#f3f8ff', { seg: 10, rings: 7 });
      ball(shape, [0.5, 15.5, 0], [2.2, 1.6, 2], '#ffffff', { seg: 10, rings: 7 });
    });
  });
}
