/*
 * Builds the parts of the salon's room from simple solids. Each function adds to the shapes it is
 * given and returns nothing; the caller chooses the shapes, and what glows goes into one of its
 * own because it is finished differently. Heights depend on each other across functions: the
 * floor's top is at -2.5, where the plants stand, and the counter's top is at 20. Larger z is
 * nearer to the viewer.
 */
import { type Ink, mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, slab } from '../../../../../tools/art/shape/solids.ts';
import { bottle } from '../things/bottle.ts';
import { standing } from '../things/lathe.ts';
import { inkOf } from '../things/polishes.ts';

// The salon behind the customer, in hundredths of a unit.

export function drawWall(shape: Shape): void {
  box(shape, [0, 110, -62], [260, 260, 4], 0.5, (_, y) => mix('#8fe6d6', '#c9faf0', smooth(-0.9, 0.35, y)), {
    steps: 0,
  });
  // Panels 15.6 wide at steps of 17 leave gaps of 1.4. Their backs reach half a unit into the
  // wall, whose front is at -60.
  for (let nth = -4; nth <= 4; nth++) box(shape, [nth * 17, 13, -59.5], [15.6, 34, 2], 1, '#fff3ee');
  box(shape, [0, 31.5, -59], [220, 2.6, 4], 1, '#ffffff');
  box(shape, [0, -3.5, -40], [220, 2, 60], 0.5, '#ffdfe6', { steps: 0 });
}

/** A round mirror with bulbs: the halo of the customer. What shines by itself goes into another shape. */
export function drawMirror(frame: Shape, shining: Shape, x: number, y: number, radius: number): void {
  frame.at([x, y, -57], [90, 0, 0], 1, () =>
    slab(frame, circle(radius, 56), [
      [0, 0, '#ff7fac'],
      [0, 1.6, '#ff8fb8'],
      [0.8, 2.4, '#ffb0cd'],
      [3, 2.4, '#ffb0cd'],
      [3.6, 1.6, '#ff8fb8'],
    ]),
  );
  // The glass lies a tenth before the frame's inner face (-57 + 1.6 = -55.4), which would
  // otherwise hide it, yet behind the rim's crest at -54.6.
  shining.at([x, y, -55.3], [90, 0, 0], 1, () => {
    const sky = (px: number, _: number, pz: number) =>
      mix('#bdf0ff', '#f2fdff', smooth(-radius, radius, px - pz));
    slab(shining, circle(radius - 3.5, 56), [[0, 0, sky]]);
    for (const [off, wide] of [
      [4, 3.2],
      [10.5, 1.2],
    ] as const) {
      // Half the chord at distance `off` from the centre, slightly shortened so that the streak
      // stays on the glass. For radius 23.5 and `off` 4 it is about 17.4. The radius must be more
      // than 4.6 + 10.5 = 15.1, or the root has no value.
      const long = Math.sqrt((radius - 4.6) ** 2 - off * off) * 0.94;
      // Turns streak coordinates by 45 degrees: `along` runs from lower left to upper right,
      // `aside` towards the lower right.
      const corner = (along: number, aside: number): [number, number] => [
        (along + aside) * Math.SQRT1_2,
        (aside - along) * Math.SQRT1_2,
      ];
      const streak = [corner(-long, off), corner(long, off), corner(long * 0.96, off + wide)];
      slab(shining, [...streak, corner(-long * 0.96, off + wide)], [[0, 0.05, '#ffffff']]);
    }
  });
  const bulb = (px: number, py: number, pz: number) =>
    mix('#ffe79a', '#fffbe6', smooth(-0.2, 0.9, py * 0.5 + pz * 0.5 - px * 0.4));
  for (let nth = 0; nth < 18; nth++) {
    // Eighteen bulbs stand 20 degrees apart, beginning at the right.
    const angle = (nth / 18) * Math.PI * 2;
    const far = radius - 1.8;
    ball(shining, [x + far * Math.cos(angle), y + far * Math.sin(angle), -54], 1.15, bulb, {
      seg: 12,
      rings: 8,
    });
  }
}

/** A shelf with four bottles. */
export function drawShelf(shelf: Shape, bottles: Shape, x: number, y: number, first: number): void {
  const [wide, count] = [22, 4];
  box(shelf, [x, y - 0.9, -54], [wide, 1.6, 9], 0.7, '#ffffff');
  // Bottles are centred on `x`: with steps of about 5.1 they stand at roughly -7.7, -2.6, 2.6 and
  // 7.7. They take four successive polishes from `first`, so 4 gives 4 to 7.
  for (let nth = 0; nth < count; nth++)
    bottle(bottles, [x + (nth - (count - 1) / 2) * (wide / 4.3), y, -53.5], inkOf(first + nth), {
      size: 1.35,
      lid: nth % 2 ? '#fff6f2' : '#ffe3ec',
    });
}

/**
 * `y` is the height of the shade's lower rim. The bulb reaches down to `y - 2.8`, so it peeps out
 * below.
 */
export function drawLamp(shade: Shape, shining: Shape, x: number, y: number): void {
  cone(shade, [x, y + 9, -30], [x, y + 140, -30], 0.35, 0.35, '#ffffff', { seg: 6 });
  shade.at([x, y, -30], [0, 0, 0], 1, () =>
    standing(
      shade,
      [
        [0, 8.5, '#ff8fb8'],
        [2.5, 8.2],
        [6, 5.2],
        [8.5, 1.6],
      ],
      { seg: 26, sub: 3, cap1: 0.8 },
    ),
  );
  const light = (_: number, up: number) => mix('#fffdf0', '#ffe9a6', smooth(-0.6, 0.4, up));
  ball(shining, [x, y + 0.4, -30], [3.6, 3.2, 3.6], light, { seg: 16, rings: 10 });
}

export function drawPlant(shape: Shape, x: number, z: number, size: number): void {
  const leaf: (x: number, y: number) => Ink = (_, up) => mix('#3fae7c', '#86e0a4', smooth(-1, 1, up));
  // Scaling happens around the pot's foot, so a plant of whatever size stays on the floor.
  shape.at([x, -2.5, z], [0, 0, 0], size, () => {
    standing(
      shape,
      [
        [0, 5, '#ffffff'],
        [9, 6.6],
        [9, 7.1, '#ffd3e0'],
        [11, 7.1],
        [10.6, 6, '#8a5a4a'],
        [10.7, 0.1],
      ],
      { seg: 22 },
    );
    for (let nth = 0; nth < 11; nth++) {
      // Leaves lean further out one by one, from about 22 to 56 degrees. Turning by 137 degrees
      // each time, close to the golden angle, keeps all eleven in different directions.
      const lean = (0.35 + 0.055 * nth) * 62;
      // Two nested turns keep the order: the leaf leans first and is then swung around the pot's
      // axis. It starts at 10, just under the soil at 10.6, which hides its foot.
      shape.at([0, 10, 0], [0, nth * 137, 0], 1, () =>
        shape.at([0, 0, 0], [lean, 0, 0], 1, () => {
          ball(shape, [0, 12 + 0.5 * nth, 0], [3.2, 9.5, 0.7], leaf, { seg: 10, rings: 8 });
          cone(shape, [0, 0, 0], [0, 6, 0], 0.5, 0.4, '#3fae7c', { seg: 5 });
        }),
      );
    }
  });
}

export function drawAwning(shape: Shape, y: number): void {
  const [count, wide] = [13, 14];
  for (let nth = 0; nth < count; nth++) {
    const ink = nth % 2 ? '#ffffff' : '#ff7fa8';
    // Centres the row on 0. The odd count gives both ends the same colour.
    const x = (nth - (count - 1) / 2) * wide;
    box(shape, [x, y + 8, -38], [wide, 16, 4], 0.8, ink);
    ball(shape, [x, y + 0.5, -38], [wide / 2, 5.5, 2], ink, { seg: 18, rings: 10 });
  }
}

/** The counter with its scalloped cloth. Its calm front carries the menu's buttons. */
export function drawCounter(shape: Shape): void {
  // Rows give height, half width and half depth. The last one shrinks to almost nothing at the
  // same height, which closes the top.
  shape.at([0, 0, 22], [0, 0, 0], 1, () =>
    loft(
      shape,
      [
        [17.4, 74, 14, { c: '#e9cfd4' }],
        [18.2, 75, 15, { c: '#f6e4e4' }],
        [19.2, 75, 15, { c: '#fff4f1' }],
        [20, 74.2, 14.2, { c: '#f9ebe8' }],
        [20, 0.1, 0.1],
      ],
      { seg: 48, n: 12 },
    ),
  );
  // Scallops 5.75 to either side at steps of 11.5 just touch. For negative odd numbers `% 2` gives
  // -1, which also counts as true, so the colours alternate across the middle.
  for (let nth = -6; nth <= 6; nth++)
    ball(shape, [nth * 11.5, 13.4, 35.2], [5.75, 5.4, 2.2], nth % 2 ? '#ffffff' : '#ffc2d6', {
      seg: 20,
      rings: 12,
    });
  // Its front is at 33, behind the scallops, and its top at 17 ends beneath the counter's slab.
  box(shape, [0, -33, 29], [150, 100, 8], 2, (_, y) => mix('#ff9cbe', '#ffb4ce', smooth(-0.1, 1, y)));
}
