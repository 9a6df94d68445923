import { shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';

/** How wide the ramp is, and how long and high its slope. */
export const RAMP = { wide: 4.4, long: 5, high: 0.8 } as const;
const CHEESE = '#ff9f3a';
/** Holes in its sides: how far along, how high, how large. */
const HOLES = [
  [3.8, 0.3, 0.18],
  [5.2, 0.44, 0.24],
  [6.5, 0.3, 0.18],
  [7.9, 0.48, 0.2],
] as const;

/** A slice of cheese, from its thin end on; behind the slope it is flat for so long. */
export function drawRamp(shape: Shape, top: number): void {
  const { wide, long, high } = RAMP;
  const half = wide / 2;
  // Heights along its way.
  const line: [up: number, along: number][] = [
    [0, 0],
    [high, long],
    [high, long + top],
    [0, long + top],
  ];
  shape.begin();
  const rows = line.map(([y, z]) => [-half, half].map((x) => shape.point(x, y, z, CHEESE)));
  shape.join(rows, { open: true, flip: true });
  for (const side of [-half, half]) {
    const [foot, crest, edge, below] = line.map(([y, z]) => shape.point(side, y, z, shade(CHEESE, 0.86)));
    for (const [one, other] of [
      [below!, edge!],
      [edge!, crest!],
    ] as const)
      if (side < 0) shape.triangle(foot!, one, other);
      else shape.triangle(foot!, other, one);
  }
  shape.end({ flat: true });
  for (const [along, up, radius] of HOLES)
    for (const aside of [-half, half])
      ball(shape, [aside, up, along], [0.06, radius, radius], shade(CHEESE, 0.74), { seg: 9, rings: 6 });
}
