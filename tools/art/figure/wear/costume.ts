import { type Ink, mix, shade, smooth, sunny } from '../../shape/colors.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { ball, cone, loft, ring, tube } from '../../shape/solids.ts';
import { badge, trunkAt } from '../body/trunk.ts';
import { around, lock, onHead, shell, surface } from '../head/surface.ts';
import { type Wear, WHITE } from '../Look.ts';
import { BONE, upwards } from '../rig.ts';

// Parts of animal costumes and others that hide all but the face.

const INK = '#2b2137';

const headPart =
  (draw: (shape: Shape) => void): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    draw(shape);
  };

const OPENING = around([
  [0, 128],
  [60, 124],
  [100, 118],
  [140, 118],
  [180, 122],
]);

/** Where the rim of a hood begins, on the way from its back to its opening. */
const RIM = 0.9;

export const hood = (ink: Ink, rim: Ink, thick = 1.7): Wear =>
  headPart((shape) => {
    const color = (_: number, _down: number, [, y]: Point) =>
      mix(shade(ink, 0.86), sunny(ink), smooth(27, 44, y));
    const height = (_: number, down: number) => thick + 0.5 * Math.cos(down * 1.5);
    shell(shape, [0, 0.06, -1], OPENING, height, color, { seg: 42, rings: 13, rim: [RIM, rim] });
  });

/** A hood with ribs, like a pumpkin. */
export const ribbedHood = (ink: Ink, rim: Ink): Wear =>
  headPart((shape) => {
    const rib = ([x, , z]: Point) => Math.abs(Math.cos(Math.atan2(x, z) * 4));
    const color = (_: number, _down: number, at: Point) =>
      mix(shade(ink, 0.72), sunny(ink), 0.35 + 0.65 * rib(at));
    const swell = (at: Point): Point => {
      const size = 1 + 0.05 * rib(at);
      return [at[0] * size, at[1], at[2] * size];
    };
    shell(shape, [0, 0.06, -1], OPENING, 1.6, color, { seg: 44, rings: 13, rim: [RIM, rim], warp: swell });
  });

export const robotHead = (ink: Ink, rim: Ink, lamp: Ink): Wear =>
  headPart((shape) => {
    hood(ink, rim, 1.3)(shape, {} as never);
    for (const side of [1, -1])
      shape.at([side * 11.2, 36, 0], [0, 0, -side * 90], 1, () => {
        loft(
          shape,
          [
            [0, 3.2, 3.2, { c: rim }],
            [1.6, 3.2, 3.2],
            [2, 2.6, 2.6, { c: lamp }],
            [3.2, 1.6, 1.6],
          ],
          { seg: 12, cap1: 0.3 },
        );
      });
    cone(shape, [0, 46, -1], [0, 51.5, -1], 0.5, 0.45, shade(ink, 0.8), { seg: 6, capRings: 1 });
    ball(shape, [0, 52.4, -1], 1.7, lamp, { seg: 10, rings: 7 });
  });

export const roundEars = (ink: Ink, inside: Ink, size = 3.4): Wear =>
  headPart((shape) => {
    for (const side of [1, -1]) {
      ball(shape, [side * 8.2, 46.2, -0.6], [size, size, size * 0.62], ink, { seg: 11, rings: 7 });
      ball(shape, [side * 8.3, 46.3, 1.1], [size * 0.6, size * 0.6, size * 0.35], inside, {
        seg: 9,
        rings: 5,
      });
    }
  });

export const longEars = (ink: Ink, inside: Ink): Wear =>
  headPart((shape) => {
    shape.skin = upwards('head', 'ears', [46, 56]);
    for (const side of [1, -1])
      shape.at([side * 4.8, 51.5, -1.2], [-8, 0, -side * 12], 1, () => {
        ball(shape, [0, 0, 0], [2.7, 7.4, 1.7], ink, { seg: 11, rings: 8 });
        ball(shape, [0, -0.3, 1], [1.5, 5.6, 0.95], inside, { seg: 9, rings: 6 });
      });
  });

export const pointedEars = (ink: Ink, inside: Ink): Wear =>
  headPart((shape) => {
    for (const side of [1, -1]) {
      cone(shape, [side * 7, 44.2, -0.5], [side * 9.4, 50.2, -0.5], 3.5, 0.7, ink, { seg: 9, capRings: 2 });
      cone(shape, [side * 7.3, 44.6, 1.2], [side * 9.1, 49, 0.5], 2.1, 0.4, inside, { seg: 7, capRings: 2 });
    }
  });

export const frogEyes = (ink: Ink): Wear =>
  headPart((shape) => {
    for (const side of [1, -1]) {
      ball(shape, [side * 6.4, 46.6, 2.8], 3.6, ink, { seg: 11, rings: 8 });
      ball(shape, [side * 6.6, 47.1, 4.4], 2.7, WHITE, { seg: 11, rings: 7 });
      ball(shape, [side * 6.6, 47.2, 6], [1.4, 1.6, 1.3], INK, { seg: 9, rings: 6 });
    }
  });

/** Small eyes of the animal over the runner's own. */
export const smallEyes: Wear = headPart((shape) => {
  for (const side of [1, -1]) {
    const place = surface([side * 0.36, 0.86, 0.42], 2);
    ball(shape, place, [1.25, 1.5, 1.1], INK, { seg: 9, rings: 6 });
    ball(shape, [place[0] + 0.35, place[1] + 0.55, place[2] + 0.9], [0.42, 0.48, 0.3], WHITE, {
      seg: 6,
      rings: 4,
    });
  }
});

export const beak = (ink: Ink): Wear =>
  headPart((shape) => {
    shape.at(surface([0, 0.72, 0.72], 2.2), [22, 0, 0], 1, () => {
      ball(shape, [0, 0, 1.6], [3, 1, 2.6], ink, { seg: 11, rings: 7 });
      ball(shape, [0, -0.75, 1.3], [2.5, 0.7, 2], shade(ink, 0.82), { seg: 10, rings: 6 });
    });
  });

export const feelers = (ink: Ink, ends: Ink): Wear =>
  headPart((shape) => {
    shape.skin = upwards('head', 'ears', [46, 53]);
    for (const side of [1, -1]) {
      tube(
        shape,
        [
          [side * 3.4, 45.5, 1],
          [side * 4.6, 50, 1.6],
          [side * 7, 53, 2.6],
        ],
        0.5,
        ink,
        { seg: 6, n: 6 },
      );
      ball(shape, [side * 7.2, 53.6, 2.8], 1.7, ends, { seg: 9, rings: 7 });
    }
  });

export const horn: Wear = headPart((shape) => {
  for (let nth = 0; nth < 5; nth++) {
    const wide = 2 * (1 - (nth / 5) * 0.75);
    const ink = nth % 2 ? '#ffd84d' : mix('#ffd84d', WHITE, 0.45);
    ball(shape, surface([0, 0.8, 0.6], 0.5 + nth * 2.1), [wide, 1.5, wide], ink, { seg: 9, rings: 6 });
  }
});

/** A place on the middle line of the head, so many degrees behind its top. */
const crest = (degrees: number, off: number) => {
  const back = (degrees * Math.PI) / 180;
  return surface([0, Math.cos(back), -Math.sin(back)], off);
};

/** Soft balls down the back of the head. */
export const mane = (inks: Ink[]): Wear =>
  headPart((shape) => {
    for (let nth = 0; nth < 7; nth++)
      ball(shape, crest(nth * 25 - 18, 2.6), [2.7, 3.1, 3.1], inks[nth % inks.length]!, {
        seg: 10,
        rings: 7,
      });
  });

/** Spikes down the head; the back is left to sprays. */
export const spikes = (ink: Ink): Wear =>
  headPart((shape) => {
    for (let nth = 0; nth < 5; nth++) {
      const from = nth * 30 - 14;
      const tip = crest(from + 7, 6 - Math.abs(nth - 1.6) * 0.7);
      cone(shape, crest(from, 0.5), tip, 2.3, 0.5, ink, { seg: 11, capRings: 2 });
    }
  });

/** Teeth round the opening of the hood. */
export const teeth: Wear = headPart((shape) => {
  for (let nth = -4; nth <= 4; nth++) {
    const lower = Math.abs(nth) * 1.8;
    cone(shape, onHead(nth * 12, 33 - lower, 2), onHead(nth * 12, 21 - lower, 1.6), 1.35, 0.25, WHITE, {
      seg: 5,
      capRings: 1,
    });
  }
});

export const fin = (ink: Ink): Wear =>
  headPart((shape) => {
    tube(
      shape,
      [
        [0, 44, -2],
        [0, 49, -3.2],
        [0, 53.4, -6.4],
      ],
      (share) => [3.8 * (1 - share * 0.82), 1.3 * (1 - share * 0.7)],
      ink,
      { seg: 9, n: 6 },
    );
  });

export const stem: Wear = headPart((shape) => {
  const ink = '#5aa63a';
  tube(
    shape,
    [
      [0, 45, -1],
      [0.4, 48.6, -1],
      [2.4, 51.2, -0.6],
    ],
    (share) => 1.9 - 0.7 * share,
    ink,
    { seg: 7, n: 5 },
  );
  for (const side of [1, -1])
    shape.at([side * 3.2, 47.4, -0.6], [0, side * 20, -side * 22], 1, () => {
      ball(shape, [0, 0, 0], [3.2, 0.6, 1.7], mix(ink, '#b6e85a', 0.4), { seg: 9, rings: 5 });
    });
});

export const stripes = (ink: Ink): Wear =>
  headPart((shape) => {
    const stripe = (from: [number, number], to: [number, number], width: number) =>
      lock(shape, from, to, { width, thick: 0.5, root: ink, tip: ink, off: 2.3 });
    for (const side of [1, -1]) {
      stripe([side * 150, 20], [side * 96, 26], 2);
      stripe([side * 150, -4], [side * 98, 0], 2);
      stripe([side * 120, 50], [side * 66, 50], 1.6);
    }
    stripe([180, 86], [180, 48], 2.1);
    for (const side of [1, -1]) {
      badge(shape, side * 112, 20.5, [2.6, 0.75], ink, { off: 0.4, seg: 8 });
      badge(shape, side * 112, 17, [2.6, 0.75], ink, { off: 0.45, seg: 8 });
    }
  });

/** A light patch on the belly. */
export const bellyPatch =
  (ink: Ink): Wear =>
  (shape) =>
    badge(shape, 0, 17.2, [5.2, 5.4], ink, { off: 0.42, seg: 26 });

/** Bands round the trunk, at these heights. */
export const bodyBands =
  (ink: Ink, heights: number[]): Wear =>
  (shape) => {
    for (const y of heights) {
      const [low, high] = [trunkAt(y), trunkAt(y + 1.7)];
      shape.skin = y < 17 ? BONE.spine : BONE.chest;
      loft(
        shape,
        [
          [y - 0.1, low[0] + 0.1, low[1] + 0.1, { c: ink }],
          [y, low[0] + 0.42, low[1] + 0.42],
          [y + 1.7, high[0] + 0.42, high[1] + 0.42],
          [y + 1.8, high[0] + 0.1, high[1] + 0.1],
        ],
        { seg: 18, n: 2.3 },
      );
    }
  };

/** A tail through these points, from thick to thin. */
export const tail =
  (ink: Ink | ((share: number) => Ink), [thick, thin] = [2.2, 0.6], points: Point[] = TAIL): Wear =>
  (shape) => {
    shape.skin = BONE.tail;
    tube(shape, points, (share) => thick + (thin - thick) * share, ink, { seg: 8, n: 8 });
  };
const TAIL: Point[] = [
  [0, 13, -4.5],
  [0, 10.5, -8.5],
  [0, 9, -12.5],
  [0, 10.5, -16.5],
];

/** A tail that ends in a fin. */
export const fishTail =
  (ink: Ink): Wear =>
  (shape, look) => {
    tail(ink, [2.8, 1.2])(shape, look);
    for (const [up, turned] of [
      [3.4, -34],
      [-2.4, 40],
    ] as const)
      shape.at([0, 10.6 + up, -17], [turned, 0, 0], 1, () => {
        ball(shape, [0, 0, 0], [0.8, 4 - Math.abs(up) * 0.2, 1.7], ink, { seg: 10, rings: 7 });
      });
  };

export const bobTail =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.tail;
    ball(shape, [0, 14, -6.4], 2.7, ink, { seg: 10, rings: 7 });
  };

export const swimRing =
  (...inks: [Ink, Ink]): Wear =>
  (shape) => {
    shape.skin = BONE.hips;
    shape.at([0, 12.4, 0], [3, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [9.4, 8.6], [2.5, 2.2], (share) => inks[Math.floor(share * 8) % 2]!, {
        n: 24,
        seg: 8,
      });
    });
  };
