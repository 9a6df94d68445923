/*
 * Builds the four hairstyles from caps, locks and tubes, in centimetres. Each style notes the
 * shape's point count, lays a cap over the skull, adds its strands and then calls gloss with that
 * count, so the light falls on the hair added since. Strands follow the head's surface through
 * onHead and go on below it through beside or plain coordinates. The helpers leave shape.skin
 * changed behind them, so a style sets it again before it adds an ornament. Ornaments come after
 * gloss and keep their own colour.
 */
import { clamp, type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { cone, ring, tube } from '../../../../../tools/art/shape/solids.ts';
import { beside, cap, FRONT, gloss, hairBones, lock, TAU, tones } from './hair.ts';
import { CENTRE, onHead } from './head.ts';
import { bone } from './skeleton.ts';

// Her hairstyles. Which head wears which, and in what colour, stands in heads.ts.

// Wave that leaves the head at the ears and swings down to `end`, curling outwards at the tip.
function wavy(
  shape: Shape,
  azimuth: number,
  end: number,
  colour: Ink,
  { width = 5, swing = 1.9, phase = 0, out = 15.4, lift = 0 } = {},
) {
  const path = [onHead(azimuth, 60, 0.6), onHead(azimuth, 26, 2.2 + lift), onHead(azimuth, -6, 3.2 + lift)];
  // One point every 4.6 cm on the way down. An end of 112 gives round(5.65) = 6 points, from 137
  // to 114, and the two closing points follow at 112 and 111.
  const drops = Math.round((138 - end) / 4.6);
  for (let k = 0; k < drops; k++) {
    // 1.5 radians a point makes a full wave in about four points. Sine moves the lock out and in
    // while cosine moves it sideways, so it winds instead of swaying flat.
    const turn = phase + k * 1.5;
    path.push(beside(azimuth + 5 * Math.cos(turn), 137 - k * 4.6, out + swing * Math.sin(turn) - 0.25 * k));
  }
  path.push(beside(azimuth + 4, end, out + 1.4), beside(azimuth + 5, end - 1, out + 3));
  lock(shape, path, width, 2.3, colour, { steps: 22, peak: 0.6, root: 0.5, tip: 0.06 });
}

/** 1: side parting, long soft waves over the shoulders. */
export function waves(shape: Shape, colour: Ink) {
  const from = shape.points;
  cap(shape, FRONT, 1.8, colour);
  for (let i = 0; i < 10; i++) {
    // Over the shoulders they end above the arms, or they would come out below short sleeves.
    const isOverArm = i < 3 || i > 6;
    const end = (isOverArm ? 120 : 112) + (i % 2) * 3;
    // The azimuths run from 86 to about 274, round the back from ear to ear, and leave the face
    // free. Alternating tone and phase keeps neighbouring waves from merging into one sheet.
    wavy(shape, 86 + i * 20.9, end, shade(colour, i % 2 ? 1.07 : 0.95), { phase: i % 2 ? 0.4 : 2.6 });
  }
  // Degrees to her left of the middle. The four sweeps start at or beside it, near the crown. A
  // root at 1.0 has its centre line inside the cap, which is about 2.4 thick there, so the start
  // of the lock doesn't stand off the head.
  const parting = 24;
  const sweep = (list: Point[], width: number, tone = 1) =>
    lock(shape, list, width, 1.8, shade(colour, tone), { steps: 22, peak: 0.5, tip: 0.12 });
  sweep(
    [
      onHead(parting, 76, 1.0),
      onHead(-2, 56, 2.8),
      onHead(-34, 38, 3.0),
      onHead(-62, 10, 3.2),
      onHead(-80, -14, 3.6),
      [-14.8, 133, 5.2],
      [-12.6, 127, 7.4],
      [-14.4, 121, 8],
      [-12.4, 115.6, 9.2],
      [-13.2, 111.6, 10.2],
    ],
    4.8,
  );
  sweep(
    [
      onHead(parting, 72, 1.6),
      onHead(8, 48, 2.7),
      onHead(-18, 34, 2.6),
      onHead(-44, 18, 2.7),
      onHead(-68, -4, 3.0),
      [-15.2, 135, 4.4],
      [-14.4, 129, 5.8],
    ],
    4.2,
    1.1,
  );
  sweep(
    [
      onHead(parting, 76, 1.0),
      onHead(44, 56, 2.8),
      onHead(62, 26, 3.0),
      onHead(78, -6, 3.4),
      [15, 134, 4.6],
      [12.6, 127.4, 7.2],
      [14.4, 121, 8],
      [12.4, 115.4, 9.2],
      [13.2, 111.4, 10.2],
    ],
    4.8,
  );
  sweep(
    [
      onHead(parting - 2, 73, 1.5),
      onHead(34, 48, 2.7),
      onHead(50, 26, 2.5),
      onHead(68, 0, 2.8),
      [15.2, 137, 4.2],
    ],
    3.6,
    1.1,
  );
  gloss(shape, from);
}

/** 2: smooth bob with a full fringe and two gold clips. */
export function bob(shape: Shape, colour: Ink) {
  const from = shape.points;
  cap(shape, FRONT, 1.7, colour);
  for (let i = 0; i < 13; i++) {
    // 62 to 298.4 degrees, centred on the back of the head, where i is 6.
    const azimuth = 62 + i * 19.7;
    const [sx, cz] = [Math.sin((azimuth * Math.PI) / 180), Math.cos((azimuth * Math.PI) / 180)];
    // 0 at the back and 1 at the two locks beside the face. Their tips end at 130 instead of 131.5
    // and 1.2 further forward, so the bob gets longer towards the front.
    const front = Math.abs(i - 6) / 6;
    lock(
      shape,
      [
        onHead(azimuth, 62, 0.8),
        onHead(azimuth, 24, 2.3),
        onHead(azimuth, -8, 3.2),
        [sx * 15.6, 139, cz * 14.4 - 0.4],
        [sx * (13.2 - front * 0.6), 131.5 - front * 1.5, cz * 12.4 + front * 1.2],
      ],
      4.9,
      2.0,
      colour,
      { steps: 14, peak: 0.7, root: 0.5, tip: 0.55, fade: 0.4 },
    );
  }
  for (let i = 0; i < 7; i++) {
    // Seven fringe locks from -49.5 to 49.5 degrees. Their roots lie at half that angle, so they
    // fan out from the crown; the tips sink from elevation 13 in the middle to 9.4 at the sides.
    const azimuth = (i - 3) * 16.5;
    lock(
      shape,
      [
        onHead(azimuth * 0.5, 78, 1.0),
        onHead(azimuth * 0.85, 50, 2.4),
        onHead(azimuth, 24, 1.9),
        onHead(azimuth * 1.02, 13 + Math.abs(i - 3) * -1.2, 1.1),
      ],
      2.7,
      1.0,
      colour,
      {
        steps: 9,
        peak: 0.7,
        tip: 0.5,
        fade: 0.5,
      },
    );
  }
  gloss(shape, from, 0.6);
  // The locks left hairBones as the skin; the clips belong to the head alone.
  shape.skin = bone.head;
  for (const [low, high] of [
    [4, 10],
    [-3, 3],
  ]) {
    cone(shape, onHead(-66, low, 5.2), onHead(-50, high, 4.4), 0.75, 0.75, '#f6c04e', {
      seg: 7,
      capRings: 2,
    });
  }
}

/** 3: combed back into a high ponytail, loose strands at the temples. */
export function ponytail(shape: Shape, colour: Ink) {
  const from = shape.points;
  // The cap's combed grooves form 15 ridges round the knot. 60 columns give about four points a
  // ridge on average, where the default 48 would give about three.
  cap(shape, FRONT, 1.5, colour, { seg: 60, rings: 14, knot: 58 });
  // Sideways offset, stagger and tone of each lock. The stagger lowers the arch behind the knot
  // and lifts the tip, from 122.5 at 0 to about 128.9 at 4.6, so the tail ends in uneven points.
  const tail = [
    [0, 0, 1],
    [3.0, 1, 0.95],
    [-3.0, 2, 1.07],
    [1.4, 3.4, 1.05],
    [-1.4, 4.6, 0.93],
  ];
  for (const [x, i, tone] of tail) {
    const path: Point[] = [
      [x * 0.3, 163, -9],
      [x * 0.7, 170.5 - i * 0.7, -15],
      [x * 1.5, 165, -22 + i * 0.8],
      [x * 2.0, 153, -24 + i * 1.1],
      [x * 1.8 + 1, 141, -20 + i],
      [x * 1.5 - 0.6, 131, -19 + i * 0.8],
      [x * 1.8 + 1.4, 122.5 + i * 1.4, -22 + i * 0.6],
    ];
    lock(shape, path, 4.7, 3.0, shade(colour, tone), { steps: 20, peak: 0.5, tip: 0.05 });
  }
  for (const side of [1, -1]) {
    lock(
      shape,
      [
        onHead(side * 50, 44, 0.6),
        onHead(side * 69, 16, 2.0),
        onHead(side * 76, -10, 2.2),
        [side * 14, 137, 6.6],
        [side * 12.4, 130.5, 7.2],
        [side * 13.4, 126, 7.6],
      ],
      1.9,
      1.0,
      shade(colour, 1.1),
      { steps: 16, tip: 0.06 },
    );
  }
  const fringe = (path: Point[], width: number, tone: number) =>
    lock(shape, path, width, 1.3, shade(colour, tone), { steps: 16, peak: 0.45, root: 0.35, tip: 0.1 });
  // All three fringe locks share one root to her right of the middle; two sweep to her left and
  // one to her right.
  fringe(
    [onHead(-16, 72, 1.0), onHead(2, 50, 2.8), onHead(30, 34, 2.7), onHead(54, 18, 2.3), onHead(72, 6, 1.6)],
    4.2,
    1.08,
  );
  fringe(
    [
      onHead(-16, 72, 1.0),
      onHead(-2, 56, 2.6),
      onHead(26, 46, 2.6),
      onHead(58, 32, 2.2),
      onHead(82, 22, 1.4),
    ],
    3.4,
    0.98,
  );
  fringe([onHead(-16, 72, 1.0), onHead(-30, 50, 2.6), onHead(-50, 28, 2.4), onHead(-70, 8, 1.5)], 3.4, 1.04);
  gloss(shape, from, 0.34);
  // Set after the locks and gloss, so the hair tie turns with the head and keeps its plain pink.
  shape.skin = bone.head;
  shape.at([0, 165.2, -11.4], [-58, 0, 0], 1, () =>
    ring(shape, [0, 0, 0], 3.2, [1.2, 1.5], '#ff6f9f', { n: 18, seg: 7 }),
  );
}

/** 4: springy ringlets round a soft crown. */
export function curls(shape: Shape, colour: Ink) {
  const from = shape.points;
  cap(shape, FRONT, 2.6, colour);
  const ringlet = (azimuth: number, start: number, end: number, size: number, tone: number) => {
    const [light, middle, dark] = tones(shade(colour, tone));
    // Needed because the cap leaves the skin bound to the head, while ringlets hang down to the
    // chest.
    shape.skin = hairBones;
    // One turn for every 5.2 cm, with seven points a turn. From 161 to 127 that is about 6.5 turns
    // and 46 steps.
    const turns = (start - end) / 5.2;
    const steps = Math.round(turns * 7);
    const points = Array.from({ length: steps + 1 }, (_, k): Point => {
      const t = k / steps;
      const angle = t * turns * TAU + azimuth;
      const y = start + (end - start) * t;
      const level = clamp((y - CENTRE[1]) / 17.3, -1, 1);
      // Follows the outline of the head, stronger above its centre than below: about 13.2 at y
      // 161, 17.2 at the centre and 14.2 at the lower end. The floor of 0.2 keeps the root real
      // and the coil off the axis.
      const out = 15.6 * Math.sqrt(Math.max(0.2, 1 - level * level * (level > 0 ? 1 : 0.35))) + 1.6;
      const [x, , z] = beside(azimuth, y, out, 0.94);
      return [x + size * 0.62 * Math.cos(angle), y, z + size * 0.62 * Math.sin(angle)];
    });
    tube(
      shape,
      points,
      (t) =>
        size *
        (0.72 + 0.28 * Math.sin(Math.min(1, t * 1.4) * Math.PI * 0.5)) *
        (t > 0.9 ? 1 - (t - 0.9) * 6 : 1),
      (t) => mix(mix(light, middle, Math.min(t * 1.6, 1)), dark, 0.15 * t),
      { seg: 7, n: steps },
    );
  };
  for (let i = 0; i < 13; i++)
    ringlet(
      74 + i * 17.7,
      161 - (i % 2) * 3,
      127 + (i % 2) * 4 - 3 * Math.sin((i / 12) * Math.PI),
      2.7,
      i % 2 ? 1.08 : 0.94,
    );
  for (const side of [1, -1]) {
    lock(
      shape,
      [
        onHead(side * 2, 78, 1.2),
        onHead(side * 20, 58, 3.4),
        onHead(side * 44, 40, 3.6),
        onHead(side * 66, 18, 3.4),
        onHead(side * 78, 0, 3.4),
      ],
      4.6,
      2.2,
      colour,
      { steps: 16, tip: 0.4 },
    );
    lock(
      shape,
      [
        onHead(side * 2, 72, 1.6),
        onHead(side * 14, 50, 3.0),
        onHead(side * 34, 36, 3.0),
        onHead(side * 56, 20, 2.6),
      ],
      3.2,
      1.6,
      shade(colour, 1.1),
      { steps: 12, tip: 0.3 },
    );
    ringlet(side * 66, 150, 133, 1.9, 1.12);
  }
  gloss(shape, from, 0.35);
}
