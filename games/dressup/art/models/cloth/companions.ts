/*
 * Builds each companion piece as rings of points joined into tubes, in a new shape that is filled
 * by the piece's own function. Trousers and leggings are a band round the hips and two legs, the
 * skirt is draped like a garment's cloth, and the tee is a body with two sleeves. The shape's
 * current skin decides which bones the next solids follow, so it is set before each of them is
 * built. Where colours are changed afterwards, the count of points noted beforehand marks where
 * the change begins.
 */
import { type Ink, mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { Shape, type Skin } from '../../../../../tools/art/shape/Shape.ts';
import { loft, type Row, ring } from '../../../../../tools/art/shape/solids.ts';
import { torso, torsoBones } from '../figure/body.ts';
import { bone, joint } from '../figure/skeleton.ts';
import { drape, profile } from './drape.ts';
import type { Garment, Oval, Table } from './Garment.ts';
import { clothBones } from './tailor.ts';

// Plain pieces worn with garments that do not cover the whole figure. They are never painted.

const GOLD = '#f4bf4a';

/**
 * Follows the torso with `ease` centimetres to spare, from the bottom up, so `top` has to lie
 * above 92. Below 82 it draws in, by about 4.2 in half width and 5.6 in half depth at the lowest
 * ring, so that its end hides inside the legs.
 */
function hipsBand(shape: Shape, colour: Ink, top: number, ease: number) {
  const heights = [72.5, 76, 80, 84, 88, 92, top];
  const rows = heights.map((y): Row => {
    const { rx, rz, z } = torso(y);
    const narrow = 4.2 * smooth(82, 72, y);
    return [y, rx + ease - narrow, rz + ease - narrow * 1.35, { z, c: y === 72.5 ? colour : undefined }];
  });
  shape.skin = torsoBones;
  loft(shape, rows, { seg: 28, cap0: 2.2 });
}

/** A ring round a leg: height, half width, half depth, and how far it lies outwards. */
type LegRing = [y: number, rx: number, rz: number, out?: number];
/** Goes with all colours, and nobody takes it for skin. */
const DENIM = '#6c8cd2';

/** Makes what was built since a point paler where legs rub it. */
function wash(shape: Shape, from: number): void {
  for (let at = from; at < shape.points; at++) {
    // Strongest at height 58, where red grows by 0.75, green by 0.5 and blue by 0.2 of itself. 15
    // higher or lower about 37 % of that is left: red is multiplied by 1.28.
    const worn = Math.exp(-(((shape.positions[at * 3 + 1]! - 58) / 15) ** 2));
    for (const part of [0, 1, 2]) shape.colors[at * 3 + part]! *= 1 + worn * [0.75, 0.5, 0.2][part]!;
  }
}

/** Legs from the hips down. */
function legs(shape: Shape, colour: Ink, radii: LegRing[], cuff: Ink, turnUp = 0.9) {
  for (const [s, sign] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const [T, K, F] = [joint[`thigh${s}`], joint[`shin${s}`], joint[`foot${s}`]];
    // The hips hold half of the cloth from 84 up and nothing below 76; the shin takes over within
    // 4 above and below the knee. The weights add up to 1 as long as these two bands don't
    // overlap.
    const bones: Skin = (_x, y) => {
      const hips = 0.5 * smooth(76, 84, y);
      const shin = smooth(K[1] + 4, K[1] - 4, y);
      return [
        [bone.hips, hips],
        [bone[`thigh${s}`], (1 - hips) * (1 - shin)],
        [bone[`shin${s}`], shin],
      ];
    };
    const rows = radii.map(([y, rx, rz, dx = 0], i): Row => {
      const [a, b] = y > K[1] ? [T, K] : [K, F];
      // 0 at the upper joint and 1 at the lower, so the rings are centred along the bones. Above
      // the thigh's joint it turns negative and carries the line on upwards.
      const t = (a[1] - y) / (a[1] - b[1]);
      return [
        y,
        rx,
        rz,
        {
          x: a[0] + (b[0] - a[0]) * t + sign * dx,
          z: (a[2] + (b[2] - a[2]) * t) * 0.6,
          c: i ? undefined : colour,
        },
      ];
    });
    shape.skin = bones;
    loft(shape, rows, { seg: 18, cap0: 3 });
    // The last ring gives the cuff its size, so the radii have to run from top to bottom and can't
    // be empty.
    const [y, rx, rz, dx = 0] = radii.at(-1)!;
    const x = (joint[`foot${s}`][0] + joint[`shin${s}`][0]) / 2 + sign * dx;
    ring(shape, [x, y, -0.4], [rx - 0.1, rz - 0.1], [0.5, turnUp], cuff, { n: 20, seg: 6 });
  }
}

const PIECES: Record<NonNullable<Garment['with']>, (shape: Shape) => void> = {
  trousers(shape) {
    // Noted before the band, so that hips and legs are both washed but nothing that was in the
    // shape earlier.
    const from = shape.points;
    hipsBand(shape, DENIM, 95, 0.7);
    // Narrow at the knee and short enough for her ankles: a leg that she bends still reads as one.
    legs(
      shape,
      DENIM,
      [
        [92, 5.4, 7.6, -1.6],
        [87, 7.0, 9.6, -0.4],
        [82, 7.6, 10.2],
        [76, 7.8, 9.6],
        [70, 7.5, 8.6],
        [60, 6.8, 7.4],
        [52, 6.1, 6.5],
        [46, 5.8, 6.1],
        [40, 5.9, 6.3],
        [30, 6.7, 7.1, 0.3],
        [19, 7.8, 8.2, 0.7],
      ],
      '#d3e0fb',
      1.9,
    );
    wash(shape, from);
  },
  leggings(shape) {
    const colour = '#6a5aa8';
    hipsBand(shape, colour, 98, 0.5);
    legs(
      shape,
      colour,
      [
        [92, 5.2, 7.4, -1.6],
        [87, 6.8, 9.4, -0.4],
        [82, 7.3, 10],
        [76, 7.3, 9.2],
        [70, 7.0, 8.0],
        [62, 6.4, 6.9],
        [52, 5.7, 6.1],
        [49, 5.5, 5.9],
        [46, 5.4, 5.8],
        [43, 5.3, 5.7],
        [38, 5.1, 5.5],
        [28, 4.6, 5.0],
        [19, 3.7, 4.1],
        [15.5, 3.5, 3.9],
      ],
      mix(colour, '#ffffff', 0.2),
    );
  },
  skirt(shape) {
    const rings: Oval[] = [
      [98, 9.4, 7.9],
      [94, 10, 8.8],
      [86, 12.6, 11],
      [80, 15, 13.2],
      [70, 17.2, 15.2],
      [60, 18.6, 16.6],
    ];
    // Pleats: within every 15 degrees the cloth goes from 0.81 in to 0.81 out, then jumps back,
    // which makes 24 round the body. They fade out between 84 and 96, so the waist stays smooth.
    // Adding 360 keeps the remainder positive for angles down to −360. The 96 columns below give
    // each pleat four.
    const fold = (angle: number, y: number) =>
      0.9 * smooth(96, 84, y) * (((((angle + 360) % 15) / 15) * 2 - 1) * 0.9);
    const garment: Table = { top: 100, height: 60, type: 0, uvTop: 0, uvRows: 500, lift: 0 };
    const from = shape.points;
    drape(shape, garment, {
      rings,
      edge: () => 98,
      hem: () => 60,
      fold,
      skin: clothBones,
      columns: 96,
      levels: 12,
    });
    // Cool enough to stand out from her legs.
    const white = [0.86, 0.88, 1];
    // Done before the belt is added, which therefore keeps its full gold.
    for (let i = from; i < shape.points; i++)
      for (let k = 0; k < 3; k++) shape.colors[i * 3 + k]! *= white[k]!;
    shape.skin = torsoBones;
    ring(shape, [0, 97, 0], [9.8, 8.3], [0.5, 1.3], GOLD, { n: 30, seg: 6 });
  },
  tee(shape) {
    const colour = '#fff9f2';
    const radius = profile([
      [124.2, 7.4, 6.0, -0.2],
      [122.7, 10.4, 7.2],
      [121, 12.4, 8.0],
      [118.5, 12.6, 8.7],
      [112.5, 12.1, 10, 0.9],
      [104, 10.3, 8.4],
      [97, 9.3, 7.8],
      [93, 10.4, 8.6],
    ]);
    // More heights than the profile has entries; it fills in those between. The colour hangs on
    // the exact number 124.2, so the first height and the comparison have to change together.
    const rows = [124.2, 123.4, 122.6, 121.6, 120.4, 118.5, 115.5, 112.5, 109, 104, 100, 97, 93].map(
      (y): Row => {
        const { rx, rz, z } = radius(y);
        return [y, rx, rz, { z, c: y === 124.2 ? colour : undefined }];
      },
    );
    shape.skin = torsoBones;
    loft(shape, rows, { seg: 28 });
    ring(shape, [0, 124.2, -0.2], [7.3, 5.9], [0.5, 0.6], colour, { n: 26, seg: 6 });
    for (const [s, sign] of [
      ['L', 1],
      ['R', -1],
    ] as const) {
      // The sleeve leans outwards by 5 for 40 of height: its centre is 12.2 from the middle at
      // 119.2 and about 13.4 at 109.8.
      const at = (y: number, radius: number): Row => [
        y,
        radius,
        radius * 1.04,
        { x: sign * (12.2 + ((119.2 - y) / 40) * 5), z: -0.4 },
      ];
      shape.skin = bone[`arm${s}`];
      // The last ring is narrower and lies higher than the one before it, so the hem turns inwards
      // and looks thick.
      loft(shape, [at(119.2, 3.7), at(115, 4.0), at(110.4, 4.2), at(109.8, 4.0), at(110.6, 3.0)], {
        seg: 18,
        cap0: 3.1,
        c: colour,
      });
    }
  },
};

export function makeCompanion(name: NonNullable<Garment['with']>): Shape {
  const shape = new Shape();
  PIECES[name](shape);
  return shape;
}
