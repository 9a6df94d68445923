/*
 * Draws the props of the camp into a shape that the caller owns. Mushroom, tent, campfire and
 * tower are built around their own foot at height 0, and shape.at then moves, turns and scales the
 * whole. drawRock works without it and scales its numbers itself, so the campfire can call it
 * inside its own placement and the stones go along.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, sheet } from '../../../../../tools/art/shape/solids.ts';
import { lit, WOOD } from '../../colors.ts';
import { BARK } from './trees.ts';

// What grows and stands in the villains' camp.

export function drawMushroom(shape: Shape, [x, z]: [number, number], size: number, ink: Ink): void {
  // Turn and lean come from x, so mushrooms differ without random numbers: x = 2.85 gives a turn
  // of 171 degrees and a lean of 4, x = -2.9 gives -174 and -4.
  shape.at([x, 0, z], [0, x * 60, Math.sign(x) * 4], size, () => {
    loft(
      shape,
      [
        [-0.05, 0.26, 0.26, { c: '#f7dfc0' }],
        [0.3, 0.19, 0.19, { c: '#fff4de' }],
        [0.8, 0.17, 0.17],
      ],
      { seg: 11 },
    );
    // The cap starts inside the stem, runs down and outwards as the underside, then turns up over
    // the rim to the top. The sections must keep this order, though their heights fall at first.
    loft(
      shape,
      [
        [0.72, 0.12, 0.12, { c: '#f3cfae' }],
        [0.66, 0.6, 0.6, { c: shade(ink, 0.8) }],
        [0.74, 0.68, 0.68, { c: ink }],
        [0.95, 0.6, 0.6],
        [1.16, 0.36, 0.36, { c: mix(ink, '#ffffff', 0.12) }],
        [1.24, 0.02, 0.02],
      ],
      { seg: 18 },
    );
    // Six dots go round at a radius of 0.46, close to the cap's own at that height, so they sit
    // half sunk in it. The seventh goes near the top.
    for (let dot = 0; dot < 7; dot++) {
      const [angle, isTop] = [dot * 0.9 + 0.3, dot === 6];
      const out = isTop ? 0.1 : 0.46;
      const place: Point = [Math.cos(angle) * out, isTop ? 1.22 : 1.06, Math.sin(angle) * out];
      ball(shape, place, [0.1, 0.05, 0.1], '#fff8ea', { seg: 8, rings: 4 });
    }
  });
}

/**
 * The middle is only 0.14 of the size above y and the radius is 0.36, so 0.22 of the size is sunk
 * below y and no gap shows under the rock.
 */
export const drawRock = (shape: Shape, [x, y, z]: Point, size = 1): Shape =>
  ball(
    shape,
    [x, y + 0.14 * size, z],
    [0.5 * size, 0.36 * size, 0.42 * size],
    (_, up) => mix('#8f8cc0', '#d9d8f2', smooth(-0.4, 0.8, up)),
    { seg: 9, rings: 6, p: 2.7 },
  );

/** A striped tent; its open side looks to −z. */
export function drawTent(shape: Shape, [x, z]: [number, number], turned: number, ink: Ink = '#ff7a5c'): void {
  // deep is half the length of the tent, which runs from -1.25 to 1.25.
  const [height, width, deep] = [2.1, 1.35, 1.25];
  const stripes = 5;
  // A point of the wall's profile: down is 0 at the ridge and 1 at the foot. The sine lets the
  // cloth bulge, by 0.12 at half height, and is almost 0 again at the foot.
  const wall = (side: number, down: number) =>
    [side * (width * down + 0.12 * Math.sin(down * 3.1)), height * (1 - down)] as const;
  shape.at([x, 0, z], [0, turned, 0], 1, () => {
    for (const side of [1, -1]) {
      for (let stripe = 0; stripe < stripes; stripe++) {
        // Five stripes share 2.5 units, so the first runs from -1.25 to -0.75. As the number is
        // odd, both ends of the tent have the colour of ink.
        const edges = [0, 1].map((end) => ((stripe + end) / stripes) * deep * 2 - deep);
        const cloth = [0, 0.5, 1].map((down) => edges.map((at): Point => [...wall(side, down), at]));
        const color = stripe % 2 ? '#fff6e4' : ink;
        sheet(shape, cloth, (row, _, back) => shade(color, back ? 0.6 : 1 - row * 0.04));
      }
      // Each flap hangs from the ridge and covers the ground from 0.5 to 1.35 on its side, which
      // leaves an entrance 1 wide at the bottom.
      const flap: Point[][] = [
        [
          [0, height - 0.02, 0.02 - deep],
          [side * 0.02, height - 0.05, 0.02 - deep],
        ],
        [
          [side * 0.5, 0, -deep - 0.05],
          [side * width, 0, 0.03 - deep],
        ],
      ];
      sheet(shape, flap, (_row, _column, back) => shade(ink, back ? 0.6 : 0.86));
      // Here side chooses the end, not the wall: one pole stands in front and one behind, 0.22
      // higher than the ridge.
      cone(shape, [0, 0, side * deep], [0, height + 0.22, side * deep], 0.05, 0.05, BARK, {
        seg: 6,
        capRings: 1,
      });
    }
    // A triangle made as a sheet: the upper row also has two points, just 0.02 apart.
    const back: Point[][] = [
      [
        [-0.01, height, deep - 0.02],
        [0.01, height, deep - 0.02],
      ],
      [
        [-width, 0, deep - 0.02],
        [width, 0, deep - 0.02],
      ],
    ];
    sheet(shape, back, () => shade(ink, 0.62));
  });
}

export function drawCampfire(shape: Shape, [x, z]: [number, number]): void {
  shape.at([x, 0, z], [0, 0, 0], 1, () => {
    for (let stone = 0; stone < 8; stone++) {
      const angle = (stone / 8) * Math.PI * 2;
      drawRock(shape, [0.55 * Math.cos(angle), 0, 0.55 * Math.sin(angle)], 0.3);
    }
    // Each log runs through the middle, so three of them, 60 degrees apart, show six ends.
    for (const turned of [0, 60, 120])
      shape.at([0, 0.14, 0], [0, turned, 12], 1, () => {
        cone(shape, [-0.42, 0, 0], [0.42, 0.1, 0], 0.08, 0.08, BARK, { seg: 7, capRings: 1 });
      });
    // The smaller flames are moved towards −z, or the big one would hide them: their fronts lie at
    // about -0.26, -0.33 and -0.36. From behind, the big flame covers them.
    for (const [radius, high, before, ink] of [
      [0.26, 0.85, 0, '#ff7a2f'],
      [0.19, 0.62, 0.14, '#ffb52e'],
      [0.12, 0.4, 0.24, '#fff0a0'],
    ] as const)
      loft(
        shape,
        [
          [0.12, radius * 0.6, radius * 0.6, { c: ink }],
          [0.12 + high * 0.3, radius, radius],
          [0.12 + high * 0.7, radius * 0.4, radius * 0.4],
          [0.12 + high, 0.01, 0.01],
        ],
        { seg: 9, warp: (px, py, pz) => [px + 0.05 * Math.sin(py * 6), py, pz - before] },
      );
  });
}

/** A water tower whose tank is made of staves, with a roof like a paper hat. */
export function drawWaterTower(shape: Shape, [x, z]: [number, number], size: number): void {
  shape.at([x, 0, z], [0, 10, 0], size, () => {
    for (const [sx, sz] of [
      [1, 1],
      [1, -1],
      [-1, 1],
      [-1, -1],
    ] as const)
      cone(shape, [sx, 0, sz], [sx * 0.75, 2.4, sz * 0.75], 0.11, 0.1, WOOD[1], { seg: 8, capRings: 1 });
    // One pair of crossed boards for each side. At 1.2, half the height of the legs, these stand
    // about 0.88 out; the second board lies 0.04 further, so that the faces do not share a plane.
    for (const side of [0, 90, 180, 270])
      shape.at([0, 1.2, 0], [0, side, 0], 1, () => {
        for (const [lean, out, ink] of [
          [48, 0.88, WOOD[2]],
          [-48, 0.92, WOOD[0]],
        ] as const)
          shape.at([0, 0, out], [0, 0, lean], 1, () => {
            box(shape, [0, 0, 0], [2.5, 0.09, 0.07], 0.02, ink, { steps: 1 });
          });
      });
    loft(
      shape,
      [
        [2.4, 1.2, 1.2, { c: WOOD[1] }],
        [2.55, 1.24, 1.24],
        [2.56, 0.2, 0.2],
      ],
      { seg: 18, cap0: 0.01 },
    );
    // With 14 staves and three colours in turn, the last one differs from the first; 13 would put
    // the same colour side by side.
    const staves = 14;
    for (let stave = 0; stave < staves; stave++)
      shape.at([0, 2.56, 0], [0, (stave / staves) * 360, 0], 1, () => {
        // The staves reach from 2.56, the top of the platform, to 4. The roof starts at 3.94 and
        // so covers their ends. They are slightly narrower than their share of the circle, which
        // leaves grooves outside.
        box(shape, [0, 0.72, 1.02], [0.45, 1.44, 0.1], 0.03, lit(WOOD[stave % 3]!, { dark: 0.78 }), {
          steps: 1,
        });
      });
    for (const y of [2.85, 3.7]) ring(shape, [0, y, 0], 1.08, [0.04, 0.07], '#7a6ad0', { n: 24, seg: 6 });
    loft(
      shape,
      [
        [3.94, 1.15, 1.15, { c: '#4a9fd8' }],
        [3.98, 1.32, 1.32, { c: '#5cc2f0' }],
        [4.55, 0.6, 0.6, { c: '#4aa8e0' }],
        [4.95, 0.06, 0.06],
      ],
      { seg: 18, cap1: 0.03 },
    );
    ball(shape, [0, 5, 0], 0.11, '#ffd23f', { seg: 8, rings: 6 });
  });
}
