import { type Rgb, rgb, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Outline } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { nailOutline } from './outlines.ts';
import { plateHeight } from './plate.ts';

/** The drill has to break so many pieces. */
export const COUNT = 20;
const OLD_POLISH = rgb('#a565cf');

export interface Crust {
  middle: [x: number, y: number];
  edge: Outline;
  ink: Rgb;
}

/** Old polish, cracked into pieces: each takes what lies nearer to its seed than to others. */
export function makeCrusts(): Crust[] {
  const whole = nailOutline('fang').map(([x, y]): [number, number] => [x * 1.03, y * 1.015 - 0.01]);
  const seeds = Array.from({ length: COUNT }, (_, nth): [number, number] => {
    const row = Math.floor(nth / 3);
    const column = (nth % 3) - 1 + 0.24 * Math.sin(nth * 5.1);
    return [0.33 * column * (row % 2 ? 0.9 : 1.05), 0.17 + row * 0.355 + 0.07 * Math.sin(nth * 3.7)];
  });
  return seeds.map((seed, nth) => {
    const edge = seeds.reduce((rest, other) => (other === seed ? rest : nearerTo(rest, seed, other)), whole);
    const middle = [0, 1].map((axis) => edge.reduce((sum, point) => sum + point[axis]!, 0) / edge.length) as [
      number,
      number,
    ];
    return { middle, edge, ink: shade(OLD_POLISH, 0.96 + 0.1 * Math.sin(nth * 4.3)) };
  });
}

/** Cuts a shape half way between two places and keeps the nearer part. */
function nearerTo(line: Outline, [x, y]: [number, number], [otherX, otherY]: [number, number]): Outline {
  const [dx, dy] = [otherX - x, otherY - y];
  const beyond = ([px, py]: [number, number]) => (px - (x + otherX) / 2) * dx + (py - (y + otherY) / 2) * dy;
  return line.flatMap((point, at) => {
    const next = line[(at + 1) % line.length]!;
    const [here, there] = [beyond(point), beyond(next)];
    const kept: Outline = here <= 0 ? [point] : [];
    if (here < 0 === there < 0) return kept;
    const share = here / (here - there);
    return [...kept, [point[0] + (next[0] - point[0]) * share, point[1] + (next[1] - point[1]) * share]];
  });
}

/** Rings of a piece from its foot up: how far in, how high. The last goes half way to the middle. */
const RINGS = [
  [0.02, 0],
  [0.022, 0.05],
  [0.045, 0.075],
] as const;

export function drawCrust(shape: Shape, { middle, edge, ink }: Crust): void {
  const radius = Math.max(...edge.map(([x, y]) => Math.hypot(x - middle[0], y - middle[1])));
  const point = (x: number, y: number, high: number) => shape.point(x, plateHeight(x, y) + high, -y, ink);
  shape.begin();
  const rings = [...RINGS, [radius / 2, 0.08] as const].map(([inset, high]) =>
    edge.map(([x, y]) => {
      const share = 1 - inset / radius;
      return point(middle[0] + (x - middle[0]) * share, middle[1] + (y - middle[1]) * share, high);
    }),
  );
  shape.join(rings);
  const top = point(...middle, 0.082);
  rings.at(-1)!.forEach((corner, at, ring) => {
    shape.triangle(top, corner, ring[(at + 1) % ring.length]!);
  });
  shape.end();
}
