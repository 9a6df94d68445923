/*
 * Builds one Shape with groups of overlapping balls on an arc round the origin. An outer loop
 * picks place and size of a group, and an inner one sets its puffs in a row across the line of
 * sight. The two loops draw from one sequence, so an added or moved draw changes the clouds that
 * follow.
 */
import { numbers } from '../../../../engine/random.ts';
import { type Rgb, smooth } from '../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';

const GROUPS = 13;
/** How far apart the first and the last stand (radians). */
const SPREAD = 2.5;

/** Clouds along half the horizon. Grey says how much light they have. */
export function drawClouds(): Shape {
  const shape = new Shape();
  const random = numbers(21);
  for (let group = 0; group < GROUPS; group++) {
    // Steps are 2.5 / 13, about 0.19 radians, and the shift is at most 0.05 either way, so
    // neighbours don't swap.
    const angle = (group / GROUPS - 0.5) * SPREAD + (random() - 0.5) * 0.1;
    const far = 110 + random() * 60;
    const [x, y, z] = [Math.sin(angle) * far, 4 + random() * 26, Math.cos(angle) * far];
    const size = 5 + random() * 6;
    const puffs = 4 + Math.floor(random() * 3);
    for (let puff = 0; puff < puffs; puff++) {
      // Runs from -1 to 1. There are at least 4 puffs, so the divisor is never zero.
      const along = (puff / (puffs - 1) - 0.5) * 2;
      const radius = size * (1 - 0.55 * Math.abs(along)) * (0.75 + 0.4 * random());
      const aside = along * size * 1.75;
      // The flattened half reaches 0.95 * 0.45, about 0.43 of the radius, under the middle; raised
      // by 0.42, large and small puffs share one base line.
      ball(
        shape,
        [x + Math.cos(angle) * aside, y + radius * 0.42, z - Math.sin(angle) * aside],
        [radius * 1.12, radius * 0.95, radius],
        (_x, up) => grey(smooth(-0.75, 0.35, up)),
        // Flat below.
        { seg: 10, rings: 7, warp: (px, py, pz) => [px, py < 0 ? py * 0.45 : py, pz] },
      );
    }
  }
  return shape;
}

const grey = (share: number): Rgb => [share, share, share];
