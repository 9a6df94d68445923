/*
 * Puts unpainted trimmings on a garment by finding the cloth's surface again from the same rings
 * and folds that drape uses. Piping, bands, frills, collars and pompoms ask onCloth for their
 * points, while pinned uses it to set up a local frame in which a callback builds. Buttons, bows,
 * cuffs and straps know nothing of a part and stand at their own origin or at places given to
 * them. Angles are degrees, 0 in front and positive towards her left. shape.skin is shared state:
 * set it before adding the points that should follow it.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape, Skin } from '../../../../../tools/art/shape/Shape.ts';
import { ball, loft, type Row, ring, tube } from '../../../../../tools/art/shape/solids.ts';

import { bone } from '../figure/skeleton.ts';
import { RAD } from '../numbers.ts';
import { upright } from '../outlines.ts';
import { COLUMNS, profile, ringPoint } from './drape.ts';
import type { Part } from './Garment.ts';
import { cloth } from './ribbon.ts';

// Everything on a garment that is never painted: lace, buttons, bows, belts. Cream and gold suit all colours.

export const CREAM = '#fff6ea';
export const GOLD = '#f4bf4a';

/** Point on a cloth part at an angle and height, `out` centimetres above it. */
export function onCloth(part: Part, angle: number, y: number, out = 0): Point {
  const size = profile(part.rings)(y);
  // The fold and `out` widen both radii, as in drape, so with `out` 0 a point lies on the folded
  // sheet itself. The push is level, never upwards: rx 10, rz 7, z 0 at angle 0 with a fold of 0.5
  // and `out` 0.3 gives x 0, z 7.8.
  const push = (part.fold?.(angle, y) ?? 0) + out;
  const [x, z] = ringPoint({ rx: size.rx + push, rz: size.rz + push, z: size.z }, angle);
  return [x, y, z];
}

/** Builds on the cloth: local x to her left, y up, z away from the cloth. */
export function pinned(
  shape: Shape,
  part: Part,
  angle: number,
  y: number,
  out: number,
  build: () => void,
  roll = 0,
): void {
  // Slope in degrees, from how much further forward the cloth is 1 cm below than 1 cm above; a
  // difference of 1 cm gives about 26.6.
  const steep = Math.atan2(onCloth(part, angle, y - 1)[2] - onCloth(part, angle, y + 1)[2], 2) / RAD;
  // Comparing z tells the slope near the front, but not at the sides, so from 60 degrees on
  // nothing leans. Give her right side as -30, not 330, or it counts as far round.
  const lean = Math.abs(angle) < 60 ? -steep * 0.8 : 0;
  shape.at(onCloth(part, angle, y, out), [0, angle, 0], 1, () =>
    shape.at([0, 0, 0], [lean, 0, roll], 1, build),
  );
}

/** Round cord along the upper border or the hem. It bends exactly where the cloth below it bends. */
export function piping(
  shape: Shape,
  part: Part,
  where: 'edge' | 'hem',
  radius: number,
  colour: Ink,
  { out = 0 } = {},
) {
  // As many columns as the sheet has, so that corners fall on corners: with 64, one every 5.625
  // degrees.
  const [count, sides] = [part.columns ?? COLUMNS, 6];
  shape.skin = part.skin;
  shape.begin();
  const rows = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * 360;
    const [x, y, z] = onCloth(part, angle, part[where](angle), out);
    return Array.from({ length: sides }, (_, k) => {
      const turn = (k / sides) * Math.PI * 2;
      const away = radius * Math.cos(turn);
      return shape.point(
        x + away * Math.sin(angle * RAD),
        y + radius * Math.sin(turn),
        z + away * Math.cos(angle * RAD),
        colour,
      );
    });
  });
  shape.join([...rows, rows[0]!], { flip: true });
  shape.end();
}

/** Flat band round the cloth between two heights. */
export function band(
  shape: Shape,
  part: Part,
  top: number,
  bottom: number,
  colour: Ink,
  { out = 0.35, ribs = 0 } = {},
) {
  const steps = part.columns ?? COLUMNS;
  shape.skin = part.skin;
  // The first and last rows lie 0.1 under the cloth, so that no gap shows behind the band.
  const rows: [y: number, out: number][] = [
    [top, -0.1],
    [top, out],
    [(top + bottom) / 2, out + 0.25],
    [bottom, out],
    [bottom, -0.1],
  ];
  shape.begin();
  const grid = rows.map(([y, push]) =>
    Array.from({ length: steps }, (_, s) => {
      // `ribs` is a switch, whatever its size: odd columns sink by 0.28. With the default `out`
      // the grooves at the band's borders still lie 0.07 above the cloth.
      const rib = ribs && s % 2 ? -0.28 : 0;
      const tone = ribs && s % 2 ? shade(colour, 0.9) : colour;
      return shape.point(...onCloth(part, (s / steps) * 360, y, push + rib), tone);
    }),
  );
  shape.join(grid, { flip: true });
  shape.end();
}

/** Gathered frill below a border: waves that grow towards its scalloped end. */
export function frill(
  shape: Shape,
  part: Part,
  where: 'edge' | 'hem' | number,
  length: number,
  colour: Ink,
  { waves = 26, flare = 1.6, out = 0, steps = 104 } = {},
) {
  shape.skin = part.skin;
  // 104 steps for 26 waves make four points a wave: ridge, middle, valley, middle. With 26 steps
  // each point would hit a ridge and the waves would vanish. `waves` has to be whole, or the
  // columns at 0 and 360 degrees would not meet.
  const points = [0, 0.5, 1].map((t) =>
    Array.from({ length: steps + 1 }, (_, s): Point => {
      const angle = (s / steps) * 360;
      const top = typeof where === 'number' ? where : part[where](angle);
      const wave = Math.cos(angle * waves * RAD);
      // The oval is taken at the border's height for all three rows, so the frill hangs free of
      // the cloth further down. With the defaults its end stands out by 0.85 in valleys and 2.35
      // on ridges.
      const [x, , z] = onCloth(part, angle, top, out + flare * t + 0.75 * t * wave);
      return [x, top - length * t * (0.92 + 0.08 * wave), z];
    }),
  );
  cloth(shape, points, (t, s) => shade(colour, 0.9 + 0.1 * t + 0.05 * Math.cos(s * waves * Math.PI * 2)));
}

export function button(shape: Shape, size: number, colour = GOLD) {
  upright(shape, () => {
    ring(shape, [0, 0, 0], size * 0.78, size * 0.26, colour, { n: 14, seg: 6 });
    ball(shape, [0, -0.05, 0], [size * 0.72, size * 0.22, size * 0.72], shade(colour, 0.9), {
      seg: 12,
      rings: 5,
    });
  });
}

/** Ribbon bow about `size` centimetres from knot to loop end; tails hang down. */
export function bow(shape: Shape, size: number, colour: Ink, { tails = 1.5 } = {}) {
  const tone = (x: number, y: number) =>
    mix(shade(colour, 0.82), colour, Math.min(1, 0.35 + Math.abs(x) * 0.7 + 0.2 * y));
  for (const side of [1, -1]) {
    shape.at([side * size * 0.52, size * 0.06, 0], [0, 0, side * 12], 1, () =>
      ball(shape, [0, 0, 0], [size * 0.56, size * 0.4, size * 0.26], tone, {
        seg: 12,
        rings: 8,
        p: 2.5,
        warp: (x, y, z) => {
          // `side` turns x so that both loops are narrow at the knot: the height shrinks to 0.2
          // there and is 1.04 at the outer end.
          const wide = 0.62 + 0.42 * ((side * x) / (size * 0.56));
          return [x, y * wide, z * (0.75 + 0.25 * wide)];
        },
      }),
    );
    if (!tails) continue;
    // With the default `tails`, a bow of size 5 has tails ending 5.85 down and 3.1 out. The end is
    // cut aslant, its inner corner 1 cm lower than the outer one.
    const tip: Point = [side * size * 0.62, -size * tails * 0.78, 0.1 * size];
    const half = size * 0.2;
    cloth(
      shape,
      [
        [
          [side * 0.1 * size - half * 0.5, 0, 0],
          [side * 0.1 * size + half * 0.5, 0, 0],
        ],
        [
          [tip[0] * 0.55 - half, tip[1] * 0.5, 0.16 * size],
          [tip[0] * 0.55 + half, tip[1] * 0.5, 0.16 * size],
        ],
        [
          [tip[0] - half * 1.2, tip[1] - half * 0.5 * side, tip[2]],
          [tip[0] + half * 1.2, tip[1] + half * 0.5 * side, tip[2]],
        ],
      ],
      (t) => shade(colour, 0.84 + 0.14 * t),
    );
  }
  ball(shape, [0, 0, size * 0.1], [size * 0.2, size * 0.24, size * 0.22], shade(colour, 0.94), {
    seg: 10,
    rings: 7,
    p: 2.6,
  });
}

/** Round collar lying on the shoulders: two leaves that meet in front. */
export function roundCollar(shape: Shape, part: Part, colour: Ink) {
  for (const side of [1, -1]) {
    const grid = Array.from({ length: 25 }, (_, i) => {
      const k = i / 24;
      const angle = side * (2 + 176 * k);
      // A leaf has no depth at its front and back ends, and its full depth from about k 0.31 to
      // 0.69.
      const round = Math.min(
        1,
        Math.sin(Math.min(1, k * 3.2) * 1.5708) ** 0.7,
        Math.sin(Math.min(1, (1 - k) * 3.2) * 1.5708) ** 0.7,
      );
      return [0, 0.2, 0.4, 0.6, 0.8, 1].map((t) => {
        // Deeper in front: at k 0.25 the leaf goes down about 5.1, at k 0.5 only 3.8, to 121.1.
        const y = 124.9 - t * round * (7.4 - 3.6 * Math.min(1, k * 2.4));
        return onCloth(part, angle, y, t === 1 ? 0.3 : 0.6 + 0.3 * t);
      });
    });
    // The leaves run round in opposite directions. Reversing the rows of one keeps the same face
    // outwards on both, which matters because cloth darkens the back.
    cloth(shape, side > 0 ? grid.map((row) => [...row].reverse()) : grid, (_down, across) =>
      shade(colour, 0.94 + 0.06 * across),
    );
  }
  piping(shape, part, 'edge', 0.5, colour, { out: 0.3 });
}

/** Ring of small balls below a border. */
export function pompoms(
  shape: Shape,
  part: Part,
  where: 'edge' | 'hem',
  radius: number,
  colour: Ink,
  count: number,
) {
  shape.skin = part.skin;
  for (let i = 0; i < count; i++) {
    const angle = ((i + 0.5) / count) * 360;
    const p = onCloth(part, angle, part[where](angle), 0.2);
    const tone = (_x: number, y: number) => mix(shade(colour, 0.84), colour, 0.6 + 0.4 * y);
    // The centre hangs 0.75 of the radius down, so the ball still overlaps the border.
    ball(shape, [p[0], p[1] - radius * 0.75, p[2]], radius, tone, { seg: 8, rings: 6 });
  }
}

/** Turned-back cuffs at both sleeve ends; `size` is their radius. */
interface Cuff {
  x: number;
  y: number;
  lean?: number;
  /**
   * Has to be more than 1.6, because the innermost row is narrower by that much.
   */
  size: number;
  height?: number;
}

export function cuffs(shape: Shape, { x, y, lean = 7, size, height = 1.8 }: Cuff) {
  for (const side of [1, -1]) {
    // Down the outside, round the lower rim and back up inside: with height 1.8 the last two rows
    // go from -1.98 up to -0.9, which gives the opening a dark inner wall.
    const rows: Row[] = [
      [height, size - 0.6, size - 0.5, { c: CREAM }],
      [height * 0.65, size, size + 0.1],
      [height * -0.85, size - 0.1, size],
      [height * -1.1, size - 0.7, size - 0.6],
      [height * -0.5, size - 1.6, size - 1.5, { c: '#a8647c' }],
    ];
    shape.skin = side > 0 ? bone.foreL : bone.foreR;
    shape.at([side * x, y, -0.7], [0, 0, side * lean], 1, () => loft(shape, rows, { seg: 20 }));
  }
}

export function strap(shape: Shape, points: Point[], width: number, colour: Ink, skin: Skin) {
  shape.skin = skin;
  tube(shape, points, [width * 0.35, width], colour, { seg: 8, n: 18 });
}
