/*
 * Makes the two prefabs of the treasure room: the chest that opens and the stage around it. The
 * chest holds a box and a lid for each colour plus a burst of coins, and a single clip moves the
 * lids and the coins together. The stage is drawn into one shape and becomes one mesh without a
 * clip. Heights are shared by hand between the steps and CHEST_PLACES, so they have to change
 * together.
 */
import { AnimationClip } from 'three';
import { numbers } from '../../../../engine/random.ts';
import { materialNamed, meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, cone, loft, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { WOOD } from '../colors.ts';
import { Burst, type Moment } from '../effects/Burst.ts';
import { drawStar } from '../effects/star.ts';
import { between, out } from '../effects/time.ts';
import { casting, type Prefab } from '../prefabs.ts';
import { CHEST, drawChest, drawLid } from '../props/chest.ts';
import { clip, swinging } from '../props/clip.ts';
import { drawCoin, drawHeap, drawKey } from '../props/gold.ts';
import { drawBunting } from './street/furniture.ts';

/** Chests come in these colours; a level shows one of them and puts the others away. */
export const CHEST_INKS = ['#8a5ce0', '#e0486a', '#3f9fd8', '#2fa98a', '#e0803a'] as const;

/** Where chests stand, the nearest first. */
export const CHEST_PLACES: Point[] = [
  [1.62, 0.42, 9.2],
  [0, 0.42, 8.7],
  [-1.62, 0.42, 9.2],
  [0.95, 1.3, 11.4],
  [-0.95, 1.3, 11.4],
];

const COINS = 16;

/** Coins and little stars jump out of a chest that opens. */
function fountain(): Burst {
  // The random values are drawn once for a piece, outside its function of time, so its path stays
  // the same from moment to moment.
  const random = numbers(6);
  const burst = new Burst(
    [0, 0.1, 0.16, 0.22, 0.3, 0.4, 0.52, 0.66, 0.8, 0.95, 1.1, 1.3],
    materialNamed('toy'),
  );
  for (let nth = 0; nth < COINS + 6; nth++) {
    const isStar = nth >= COINS;
    // 7 and 16 share no factor, so the 16 coins take the 16 directions from 36 to 144 degrees once
    // each, in a mixed order. Coin 1 gets place 7, which is 86.4 degrees. The stars reuse the
    // first six directions.
    const angle = Math.PI * (0.2 + (0.6 * ((nth * 7) % COINS)) / (COINS - 1));
    const speed = random(2.6, 4.4);
    const spin: Point = [random(200, 600), random(0, 300), random(-200, 200)];
    const begins = random(0.08, 0.3);
    const [aside, up, ahead] = [
      Math.cos(angle) * speed * 0.7,
      Math.sin(angle) * speed + 1,
      -random(0.2, 1.4),
    ];
    burst.piece(
      (shape) => (isStar ? drawStar(shape, '#fff3b0') : drawCoin(shape, 0.12, 12)),
      (seconds): Moment => {
        // Until its start a piece waits at the middle of the chest, because the time of flight
        // can't fall below 0.
        const flies = Math.max(0, seconds - begins);
        // Height follows a throw: with up = 5 a piece is highest after 0.5 s, at 0.6 + 2.5 - 1.25
        // = 1.85. It pops up within 0.08 s and is gone by 1.25 s, before the last listed time of
        // 1.3.
        return {
          at: [aside * flies, 0.6 + up * flies - 5 * flies * flies, ahead * flies],
          size:
            (isStar ? 0.1 : 1) *
            out(between(begins, begins + 0.08, seconds)) *
            (1 - between(1, 1.25, seconds)),
          turned: spin.map((turn) => turn * flies) as Point,
        };
      },
    );
  }
  return burst;
}

/** A chest whose lid flies open. It has one child for each colour, in their order. */
export function makeChest(): Prefab {
  // The clip finds nodes by name, so the lids need different names. Their origin is the back edge
  // of the box, the line about which they turn.
  const hinges = CHEST_INKS.map((ink, nth) => {
    const lid = new Shape();
    drawLid(lid, ink);
    return node(`lid ${nth}`, [0, CHEST.hinge, CHEST.deep / 2], casting(meshOf('lid', lid, 'toy:ground')));
  });
  const boxes = CHEST_INKS.map((ink, nth) => {
    const shape = new Shape();
    drawChest(shape, ink);
    return node(`chest ${nth}`, [0, 0, 0], casting(meshOf('box', shape, 'toy:ground')), hinges[nth]!);
  });
  const coins = fountain();
  // The boxes come first, so child nth is colour nth; the holder of the coins has to stay behind
  // them.
  const root = withExtras(node('TreasureBox', [0, 0, 0], ...boxes, coins.holder()), {
    collider: { shape: 'box', size: [CHEST.width, CHEST.height, CHEST.deep], at: [0, CHEST.height / 2, 0] },
    animator: { states: { Play: { loop: false } } },
  });
  // The lid shoots past 104 degrees to about 127 after 0.22 s, swings back and ends close to 105.
  const opening = swinging(104, 0.75, 1.4);
  // Position is written as well as angle, since clip() makes a track for both; without the hinge's
  // own position the lids would jump.
  const open = clip(
    'Play',
    hinges.map((hinge) => [
      hinge,
      opening.map(([seconds, angle]) => [seconds, hinge.position.toArray(), [angle, 0, 0]]),
    ]),
  );
  // With a length of -1 three.js takes the length from the longest track, so the clip lasts until
  // the coins are done, not just the lid's 0.75 s.
  return { root, clips: [new AnimationClip('Play', -1, [...open.tracks, ...coins.tracks()])] };
}

const FLAGS = ['#ffd23f', '#ff6f8f', '#7fd6f0', '#b78cff'];

/**
 * The rows climb from y to y + high, with a golden band just under the top edge.
 */
function drawStep(shape: Shape, [z, radius]: [number, number], [y, high]: [number, number], ink: Ink): void {
  shape.at([0, 0, z], [0, 0, 0], 1, () => {
    slab(shape, circle(radius, 36, radius * 0.62), [
      [0.1, y, shade(ink, 0.62)],
      [0, y + 0.08, shade(ink, 0.8)],
      [0, y + high - 0.08, '#ffc93a'],
      [0.02, y + high - 0.03, '#ffe27a'],
      [0.14, y + high, ink],
    ]);
  });
}

function drawLantern(shape: Shape, side: 1 | -1): void {
  // The post stands at 2.9 and its arm reaches inwards to 2.35, where the glass hangs.
  const [x, z] = [side * 2.9, 8.4];
  const glass = { x: side * 2.35, z };
  const iron = '#5a4a9c';
  cone(shape, [x, 0, z], [x, 3.5, z], 0.12, 0.1, WOOD[1], { seg: 9, capRings: 2 });
  cone(shape, [x, 3.3, z], [side * 2.35, 3.42, z], 0.06, 0.05, WOOD[1], { seg: 7, capRings: 1 });
  loft(
    shape,
    [
      [2.72, 0.1, 0.1, { ...glass, c: iron }],
      [2.76, 0.2, 0.2, { ...glass, c: '#ffdf7a' }],
      [3.1, 0.2, 0.2, { ...glass, c: iron }],
      [3.14, 0.26, 0.26, glass],
      [3.32, 0.06, 0.06, glass],
    ],
    { seg: 10 },
  );
  for (const y of [0.9, 1.7]) ring(shape, [x, y, z], 0.12, [0.04, 0.06], '#ff5f7a', { n: 14, seg: 5 });
}

/** High over the gold a board says what opens a chest: three keys. */
function drawRule(shape: Shape): void {
  shape.at([0, 4.6, 12.9], [0, 0, 0], 1, () => {
    for (const x of [1.7, -1.7]) cone(shape, [x, -4, 0.12], [x, 0.5, 0.12], 0.1, 0.08, WOOD[1], { seg: 9 });
    box(shape, [0, 0, 0], [4.5, 1.36, 0.12], 0.06, WOOD[1], { steps: 1 });
    box(shape, [0, 0, -0.06], [4.26, 1.12, 0.1], 0.05, '#fff3d6', { steps: 1 });
    // Seen along +z, +x is on the left, so the board reads from left to right: three keys, an
    // equals sign, a chest.
    for (const x of [1.65, 1.05, 0.45]) shape.at([x, 0.02, -0.2], [0, 0, 0], 1.1, drawKey);
    for (const y of [0.12, -0.12])
      box(shape, [-0.3, y, -0.16], [0.4, 0.11, 0.08], 0.03, '#1c2755', { steps: 1 });
    // The lid sits at the same hinge as in makeChest, but without a turn, so this chest is shut.
    shape.at([-1.3, -0.44, -0.45], [0, 0, 0], 0.8, () => {
      drawChest(shape, CHEST_INKS[1]);
      shape.at([0, CHEST.hinge, CHEST.deep / 2], [0, 0, 0], 1, () => drawLid(shape, CHEST_INKS[1]));
    });
  });
}

/** The stage of the treasure room: two steps with a carpet, gold behind and beside the chests, lanterns. */
export function makeTreasureStage(): Prefab {
  const shape = new Shape();
  // The tops lie at 0.42 and 0.42 + 0.88 = 1.3, the two heights in CHEST_PLACES. Chests would
  // float or sink if only one side changed.
  drawStep(shape, [9.9, 3], [0, 0.42], '#9b83e6');
  drawStep(shape, [11.5, 2.1], [0.42, 0.88], '#b49df2');
  box(shape, [0, 0.43, 8.6], [1.5, 0.03, 1.9], 0, '#ff5f7a', { steps: 0 });
  for (const side of [1, -1] as const) {
    box(shape, [side * 0.72, 0.45, 8.6], [0.1, 0.03, 1.9], 0, '#ffd23f', { steps: 0 });
    drawLantern(shape, side);
  }
  drawHeap(shape, [0, 1.25, 12.5], { wide: 1.9, high: 1.5, deep: 0.8, coins: 44 });
  drawHeap(shape, [2.35, 0.38, 10.6], { wide: 0.75, high: 0.7, deep: 0.5, coins: 17 });
  drawHeap(shape, [-2.35, 0.38, 10.6], { wide: 0.8, high: 0.6, deep: 0.5, coins: 17 });
  drawHeap(shape, [2.3, 0.02, 7.6], { wide: 0.5, high: 0.28, deep: 0.35, coins: 16 });
  drawHeap(shape, [-2.2, 0.02, 7.4], { wide: 0.42, high: 0.24, deep: 0.3, coins: 14 });
  for (let nth = 0; nth < 12; nth++) {
    // Sine and cosine of uneven steps scatter the coins without chance, between z 5.1 and 7.3 in
    // front of the steps.
    const place: Point = [2.6 * Math.sin(nth * 2.3), 0.03, 6.2 + 1.1 * Math.cos(nth * 1.7)];
    shape.at(place, [nth % 3 ? 0 : 8, nth * 40, 0], 1, () => drawCoin(shape));
  }
  drawRule(shape);
  // The ends are tied just under the tops of the lantern posts, which are 3.5 high.
  drawBunting(shape, [2.9, 3.45, 8.4], [-2.9, 3.45, 8.4], 11, FLAGS, 0.42);
  return { root: node('TreasureBoxPlan', [0, 0, 0], casting(meshOf('stage', shape, 'toy:ground'))) };
}
