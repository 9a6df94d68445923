/*
 * Builds furniture and plants out of slabs, boxes, balls and lofts, adding them to the Shape that
 * is passed in. Several pieces take a width or length and derive the number or the places of their
 * parts from it, while other measures are fixed and expect a piece that is large enough. Parts
 * often overlap slightly, which hides the seams. The desk shares its star outline with the coins.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, type Row, slab, strand, tube } from '../../../../../tools/art/shape/solids.ts';
import { drawLeaves } from '../../../art/things/plants.ts';
import { DARK, GOLD, RED, SKY, TEAL, TOP } from '../inks.ts';
import { starUp } from './coins.ts';

// What stands in the lobby and before it. Each thing stands about the origin and looks at the camera.

export function drawDesk(shape: Shape, wide: number, deep: number): void {
  slab(shape, roundedRectangle(wide, deep, 0.3, 4), [
    [0, 0, '#c4452f'],
    [0, 0.12, '#e85a45'],
    [0.05, 0.14, RED],
    [0.05, 0.78, RED],
  ]);
  // The top overhangs the body, 0.08 at the sides and 0.09 at front and back, and begins at 0.78,
  // where the body ends.
  slab(shape, roundedRectangle(wide + 0.16, deep + 0.18, 0.34, 4), [
    [0.04, 0.78, '#ead9b6'],
    [0, 0.82, TOP],
    [0, 0.9, TOP],
    [0.05, 0.94, '#fffdf4'],
  ]);
  for (const share of [-0.3, 0, 0.3])
    shape.at([share * wide, 0.46, deep / 2], [90, 0, 0], 1, () =>
      slab(shape, starUp(0.21), [
        [0, -0.02, GOLD],
        [0.02, 0.05, '#ffdf6e'],
      ]),
    );
  // Bells and book keep their places whatever the width. A bell reaches 1 from the middle, so a
  // desk narrower than about 2 would not carry them.
  for (const x of [-0.8, 0.8]) shape.at([x, 0.94, 0.12], [0, 0, 0], 1, drawBell);
  box(shape, [0.02, 1, -0.05], [0.62, 0.08, 0.42], 0.03, SKY, { steps: 1 });
  box(shape, [0.02, 1.05, -0.05], [0.54, 0.05, 0.36], 0, '#ffffff', { steps: 0 });
}

function drawBell(shape: Shape): void {
  loft(
    shape,
    [
      [0, 0.2, 0.2, { c: DARK }],
      [0.05, 0.2, 0.2, { c: GOLD }],
      [0.06, 0.17, 0.17],
      [0.14, 0.14, 0.14],
      [0.19, 0.07, 0.07],
      [0.2, 0.01, 0.01],
    ],
    { seg: 12 },
  );
  ball(shape, [0, 0.22, 0], 0.04, RED, { seg: 6, rings: 4 });
}

/** A board with the keys of all rooms. */
export function drawKeys(shape: Shape): void {
  box(shape, [0, 0.8, 0], [2.2, 1, 0.12], 0.06, '#d9a066', { steps: 1 });
  for (let key = 0; key < 9; key++) {
    // Five keys hang in the upper row and four in the lower: keys 0 to 4 give -2 to 2, keys 5 to 8
    // give -1.5 to 1.5. The lower ones therefore hang between the upper ones.
    const [x, y] = key > 4 ? [key - 6.5, 0.6] : [key - 2, 1.02];
    ball(shape, [x * 0.42, y, 0.09], [0.09, 0.12, 0.04], [RED, SKY, GOLD][key % 3]!, { seg: 8, rings: 5 });
  }
}

/** Brass posts with a red rope, along z. */
export function drawRopes(shape: Shape, long: number): void {
  const post: Row[] = [
    [0, 0.17, 0.17, { c: '#e0a01e' }],
    [0.05, 0.15, 0.15, { c: GOLD }],
    [0.08, 0.05, 0.05],
    [0.74, 0.05, 0.05],
  ];
  for (const share of [-0.5, 0, 0.5]) {
    const z = share * long;
    shape.at([0, 0, z], [0, 0, 0], 1, () => loft(shape, post, { seg: 9 }));
    ball(shape, [0, 0.8, z], 0.09, GOLD, { seg: 8, rings: 6 });
    // No post follows the last one, so no rope starts there.
    if (share === 0.5) continue;
    // Spans half the length, from one post to the next, and sags in the middle. With a length of
    // 4, the first rope runs from z -2 to 0 and is lowest at -1.
    const rope: Point[] = [
      [0, 0.7, z],
      [0, 0.46, z + long / 4],
      [0, 0.7, z + long / 2],
    ];
    tube(shape, rope, 0.045, '#e8344a', { seg: 6, n: 8 });
  }
}

export function drawPotPlant(shape: Shape, ink: Ink = '#4fbf5c', pot: Ink = '#ff8f6b'): void {
  // The skin turns inwards at the brim and drops from 0.52 to 0.48, which leaves a shallow hollow
  // of earth. The leaves start at 0.5, within it.
  loft(
    shape,
    [
      [0, 0.24, 0.24, { c: shade(pot, 0.85) }],
      [0.06, 0.28, 0.28, { c: pot }],
      [0.4, 0.35, 0.35],
      [0.42, 0.4, 0.4, { c: TOP }],
      [0.52, 0.4, 0.4],
      [0.52, 0.32, 0.32, { c: '#8a5a3a' }],
      [0.48, 0.01, 0.01],
    ],
    { seg: 12 },
  );
  for (let leaf = 0; leaf < 7; leaf++) {
    const angle = (leaf / 7) * Math.PI * 2;
    const [x, z] = [Math.cos(angle), Math.sin(angle)];
    // Five places along a leaf, from root to tip. The half-sine below makes it widest near the
    // middle, about 0.21, and about 0.08 at both ends.
    const shares = [0, 0.25, 0.5, 0.75, 1];
    strand(
      shape,
      shares.map((share) => {
        // The sine passes its peak before the tip, so a leaf rises and then droops: an even one
        // goes from 0.5 up to about 1.35 and ends near 1.19. Odd leaves rise a fifth less, so the
        // plant looks less regular.
        const up = 0.85 * Math.sin(share * 2.2) * (leaf % 2 ? 0.8 : 1);
        return [x * 0.62 * share, 0.5 + up, z * 0.62 * share];
      }),
      shares.map(() => [x * 0.3, 1, z * 0.3]),
      (share) => [0.04 + 0.17 * Math.sin(Math.min(1, share + 0.08) * 2.9), 0.035],
      (share) => mix(shade(ink, 0.8), mix(ink, '#d8f57a', 0.35), share),
    );
  }
}

export function drawSofa(shape: Shape, ink: Ink): void {
  const deep = shade(ink, 0.92);
  box(shape, [0, 0.26, 0.05], [1.9, 0.34, 0.8], 0.14, ink);
  box(shape, [0, 0.52, -0.32], [1.9, 0.66, 0.28], 0.13, deep);
  for (const side of [1, -1]) box(shape, [side * 0.92, 0.42, 0.02], [0.28, 0.46, 0.84], 0.13, deep);
  // The cushion is built about its own middle and placed by the transform, so the tilt does not
  // move it away.
  shape.at([0.5, 0.55, -0.08], [-20, 10, 0], 1, () => box(shape, [0, 0, 0], [0.42, 0.36, 0.16], 0.08, GOLD));
}

export function drawTrashCan(shape: Shape): void {
  // After the brim at 0.7 the skin runs down inside to 0.5, so the can looks open without a real
  // inside.
  loft(
    shape,
    [
      [0, 0.24, 0.24, { c: '#2a8f86' }],
      [0.06, 0.27, 0.27, { c: TEAL }],
      [0.6, 0.33, 0.33, { c: TOP }],
      [0.62, 0.37, 0.37],
      [0.7, 0.37, 0.37],
      [0.7, 0.3, 0.3, { c: '#1f5f5a' }],
      [0.5, 0.01, 0.01],
    ],
    { seg: 14 },
  );
}

export function drawLampPost(shape: Shape): void {
  loft(
    shape,
    [
      [0, 0.22, 0.22, { c: '#2c3f7c' }],
      [0.1, 0.2, 0.2],
      [0.14, 0.08, 0.08, { c: '#3b56a8' }],
      [1.3, 0.07, 0.07, { c: GOLD }],
      [1.34, 0.16, 0.16],
      [1.4, 0.16, 0.16],
    ],
    { seg: 10 },
  );
  // The globe starts at 1.36, inside the collar that ends at 1.4, and so seems to be held by it.
  ball(shape, [0, 1.6, 0], 0.24, '#fff6d0', { seg: 12, rings: 8 });
  ball(shape, [0, 1.85, 0], [0.1, 0.07, 0.1], GOLD, { seg: 8, rings: 5 });
}

export function drawHedge(shape: Shape, wide: number, long: number): void {
  // Fits whole bushes to the length: 4 gives 5 bushes, 0.8 apart, with middles from -1.6 to 1.6.
  // Below 0.39 the count is 0 and nothing is drawn.
  const count = Math.round(long / 0.78);
  for (let nth = 0; nth < count; nth++) {
    const z = ((nth + 0.5) / count - 0.5) * long;
    // The sine shifts the bushes slightly sideways, yet gives the same hedge each time, as a
    // random number would not.
    const place: Point = [0.04 * Math.sin(nth * 4), 0.3, z];
    drawLeaves(shape, place, [wide / 2, 0.42, 0.46], nth % 2 ? '#5fc257' : '#6ccb5c', { seg: 8, rings: 6 });
    // Odd bushes carry a blossom, in turn white (1, 5) and pink (3, 7).
    if (nth % 2)
      ball(shape, [0.12, 0.72, z + 0.1], 0.07, nth % 4 === 1 ? '#ffffff' : '#ff8fb8', { seg: 6, rings: 4 });
  }
}

export function drawFlowerBox(shape: Shape, wide: number): void {
  box(shape, [0, 0.2, 0], [wide, 0.4, 0.56], 0.08, '#c98d4b', { steps: 1 });
  const count = Math.round(wide / 0.3);
  for (let nth = 0; nth < count; nth++) {
    // Spreads the plants evenly, with half a step free at both ends. A box 3 wide gets 10 of them,
    // from -1.305 to 1.305.
    const x = ((nth + 0.5) / count - 0.5) * (wide - 0.1);
    drawLeaves(shape, [x, 0.44, 0], [0.2, 0.17, 0.24], '#4fb85a', { seg: 8, rings: 5 });
    const ink = ['#ff6f9f', '#ffffff', '#ffcf3f'][nth % 3]!;
    ball(shape, [x, 0.62, 0.1 * (nth % 2 ? 1 : -1)], 0.09, ink, { seg: 7, rings: 5 });
  }
}

/** A low bench along z. */
export function drawBench(shape: Shape, wide: number, long: number): void {
  box(shape, [0, 0.34, 0], [wide, 0.12, long], 0.05, '#ff9a4a', { steps: 1 });
  // The legs do not follow the length: they reach 1.27 from the middle, so a bench shorter than
  // 2.54 would let them stick out.
  for (const z of [-1.2, 1.2]) box(shape, [0, 0.15, z], [0.44, 0.3, 0.14], 0, '#b97a45', { steps: 0 });
}
