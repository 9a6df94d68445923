import type { Ink } from '../../../../tools/art/shape/colors.ts';
import { shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, loft } from '../../../../tools/art/shape/solids.ts';
import { YELLOW } from '../inks.ts';
import { hull, walkRound } from '../outline.ts';
import { solidSlab } from '../solid.ts';

/** A wheel of a track: where it is along the tank, its height and its radius. */
type Wheel = [z: number, y: number, radius: number];
/** A point of the belt, and how steep the belt is there, in radians. */
type BeltPoint = [z: number, y: number, angle: number];

const WHEELS: Wheel[] = [
  [-1.06, 0.54, 0.41],
  [1.06, 0.58, 0.41],
  [-0.37, 0.34, 0.32],
  [0.37, 0.34, 0.32],
];
/** How far from the middle a track runs, and how wide it is. */
const TRACK = { x: 0.93, wide: 0.58 };

export interface TrackInks {
  disc: Ink;
  hub?: Ink;
  rubber?: Ink;
  cleat?: Ink;
}

/** One track: a rubber belt with fat cleats round four wheels. `side` 1 is the tank's left. */
export function drawTrack(
  shape: Shape,
  side: 1 | -1,
  { disc, hub = YELLOW, rubber = '#3d4158', cleat = '#5a5f7d' }: TrackInks,
): void {
  const half = TRACK.wide / 2;
  const x = side * TRACK.x;
  // Lying on its side, height runs along x.
  const outline = belt(28).map(([z, y]): [number, number] => [-side * y, z]);
  shape.at([x, 0, 0], [0, 0, -90 * side], 1, () =>
    solidSlab(shape, outline, [
      [0.05, -half, shade(rubber, 0.7)],
      [0, -half + 0.05, rubber],
      [0, half - 0.05, rubber],
      [0.05, half, shade(rubber, 1.1)],
      [0.12, half, shade(rubber, 0.62)],
      [0.13, half - 0.1, shade(rubber, 0.6)],
    ]),
  );
  for (const [z, y, angle] of belt(15, 0.02))
    shape.at([x, y, z], [(-angle * 180) / Math.PI, 0, 0], 1, () =>
      box(shape, [0, 0, 0], [TRACK.wide + 0.03, 0.13, 0.22], 0.03, cleat, {
        steps: shape.detail < 0.9 ? 0 : 1,
      }),
    );
  for (const wheel of WHEELS) drawWheel(shape, x, side, wheel, disc, hub);
}

function drawWheel(shape: Shape, x: number, side: number, [z, y, radius]: Wheel, disc: Ink, hub: Ink): void {
  const [out, size] = [TRACK.wide / 2, radius * 0.78];
  shape.at([x, y, z], [0, 0, -90 * side], 1, () =>
    loft(
      shape,
      [
        [out - 0.12, size, size, { c: shade(disc, 0.8) }],
        [out, size, size, { c: disc }],
        [out + 0.05, size * 0.86, size * 0.86],
        [out + 0.03, size * 0.5, size * 0.5, { c: hub }],
        [out + 0.09, size * 0.42, size * 0.42],
        [out + 0.11, 0.01, 0.01],
      ],
      { seg: 13 },
    ),
  );
}

/** Points at equal distances on the belt round all wheels. */
function belt(count: number, out = 0): BeltPoint[] {
  const points = WHEELS.flatMap(([z, y, radius]) =>
    Array.from({ length: 28 }, (_, at): [number, number] => {
      const angle = (at / 28) * Math.PI * 2;
      return [z + (radius + out) * Math.cos(angle), y + (radius + out) * Math.sin(angle)];
    }),
  );
  const placeAt = walkRound(hull(points));
  return Array.from({ length: count }, (_, nth): BeltPoint => {
    const { at, angle } = placeAt(nth / count);
    return [...at, angle];
  });
}
