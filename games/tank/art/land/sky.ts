import { numbers } from '../../../../engine/random.ts';
import { type Ink, mix, smooth } from '../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, cone, slab } from '../../../../tools/art/shape/solids.ts';
import { WHITE } from '../inks.ts';
import type { Place } from './Place.ts';

/** How far away the sky is. */
const FAR = 420;
/** Only what the camera can ever see of it is there, in degrees. */
const SEEN = { aside: 75, below: -14, above: 62 };
const radians = (angle: number) => (angle * Math.PI) / 180;

/** The sky: a bowl round the battle, coloured by height. */
export function drawSky(shape: Shape, { sky, glow }: Place): void {
  const [columns, rows] = glow ? [40, 40] : [12, 34];
  shape.begin();
  const grid = Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const up = SEEN.below + (SEEN.above - SEEN.below) * (row / rows);
      const aside = SEEN.aside * ((column / columns) * 2 - 1);
      const flat = FAR * Math.cos(radians(up));
      let ink = mix(sky.horizon, sky.low, smooth(-1, 7, up));
      ink = mix(ink, sky.high, smooth(6, 24, up));
      ink = mix(ink, sky.top, smooth(22, 60, up));
      if (glow) {
        const [left, high] = [(aside - glow.at[0]) / (glow.wide * 1.6), (up - glow.at[1]) / glow.wide];
        ink = mix(ink, glow.ink, glow.strength * Math.exp(-(left ** 2 + high ** 2)));
      }
      const [x, z] = [flat * Math.sin(radians(aside)), flat * Math.cos(radians(aside))];
      return shape.point(x, FAR * Math.sin(radians(up)), z, ink);
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
}

/** The sun as a paper disc that faces the player. */
export function drawSun(shape: Shape, { sun }: Place): void {
  if (!sun) return;
  const { at, radius, ink } = sun;
  shape.at(at, [-90, 0, 0], radius, () =>
    slab(shape, circle(1, 48), [
      [0, 0, ink],
      [0.001, 0, ink],
    ]),
  );
}

/** Cotton clouds on threads, as over a stage. */
export function drawClouds(shape: Shape, { clouds, sky }: Place): void {
  if (!clouds) return;
  const { seed, count = 9, top = WHITE, foot = '#cfe6ff' } = clouds;
  const random = numbers(seed);
  for (let nth = 0; nth < count; nth++) {
    const angle = ((nth + 0.5) / count - 0.5) * 2.1 + (random() - 0.5) * 0.12;
    const far = 120 + random() * 40;
    const [x, z] = [Math.sin(angle) * far, Math.cos(angle) * far];
    const y = 22 + random() * 34;
    const size = 5 + random() * 5;
    const puffs = 4 + Math.floor(random() * 2);
    for (let puff = 0; puff < puffs; puff++) {
      const along = (puff / (puffs - 1) - 0.5) * 2;
      const radius = size * (1 - 0.55 * Math.abs(along)) * (0.75 + 0.4 * random());
      const aside = along * size * 1.75;
      const [px, pz] = [x + Math.cos(angle) * aside, z - Math.sin(angle) * aside];
      ball(
        shape,
        [px, y + radius * 0.42, pz],
        [radius * 1.12, radius * 0.95, radius],
        (_x, up) => mix(foot, top, smooth(-0.75, 0.35, up)),
        // Flat below.
        { seg: 10, rings: 7, warp: (wx, wy, wz) => [wx, wy < 0 ? wy * 0.45 : wy, wz] },
      );
      const thread = mix(sky.high, WHITE, 0.3);
      if (puff > 0 && puff < puffs - 1)
        cone(shape, [px, y, pz], [px, y + 90, pz], 0.09, 0.09, thread, { seg: 3, capRings: 1 });
    }
  }
}

export function drawStars(shape: Shape, count: number): void {
  const random = numbers(4);
  for (let nth = 0; nth < count; nth++) {
    const [aside, up, far] = [(random() - 0.5) * 2.6, 0.03 + random(), 400];
    const size = 0.6 + 1.3 * random() ** 3;
    const ink: Ink = mix(WHITE, '#ffe9a8', random());
    const flat = far * Math.cos(up);
    const place = [flat * Math.sin(aside), far * Math.sin(up), flat * Math.cos(aside)] as const;
    ball(shape, [...place], size, ink, { seg: 5, rings: 4 });
  }
}
