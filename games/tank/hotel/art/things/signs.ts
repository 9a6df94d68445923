import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle, type Outline, rounded, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type Edge, slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { drawCoin } from './coins.ts';

/** What a sign offers. Each kind has a colour and a picture. */
export type Offer = 'build' | 'improve' | 'hire' | 'wing';
const INKS: Record<Offer, [ink: Ink, deep: Ink]> = {
  build: ['#3cb95c', '#2a9348'],
  improve: ['#2f9df0', '#1f78c4'],
  hire: ['#ff8a2e', '#dd6814'],
  wing: ['#ff5546', '#cf3a30'],
};

/** Width of the tile. */
const WIDE = 1.36;
/** Where its coin lies, and the digits beside it. */
export const PRICE = { coin: -0.47, digits: 0.1, z: 0.36, y: 0.125 };

/** A thick picture in one colour, which lies flat. */
const raised = (ink: Ink, high = 0.06): Edge[] => [
  [0, 0, ink],
  [0, high - 0.01, ink],
  [0.02, high, ink],
];

const HOUSE: Outline = [
  [-0.3, 0.24],
  [0.3, 0.24],
  [0.3, -0.02],
  [0.42, -0.02],
  [0, -0.36],
  [-0.42, -0.02],
  [-0.3, -0.02],
];
const DOOR: Outline = [
  [-0.08, 0.25],
  [0.08, 0.25],
  [0.08, 0.04],
  [-0.08, 0.04],
];
const CHEVRON: Outline = [
  [0, -0.3],
  [0.36, 0.02],
  [0.2, 0.12],
  [0, -0.06],
  [-0.2, 0.12],
  [-0.36, 0.02],
];
const SHOULDERS: Outline = [
  [-0.36, 0.26],
  [0.24, 0.26],
  [0.2, 0.06],
  [0.04, 0.02],
  [-0.16, 0.02],
  [-0.32, 0.06],
];

function drawHouse(shape: Shape, ink: Ink): void {
  slab(shape, rounded(HOUSE, 0.04, 2), raised(WHITE));
  slab(shape, DOOR, raised(ink, 0.068));
}

function drawChevrons(shape: Shape): void {
  for (const z of [-0.06, 0.2])
    shape.at([0, 0, z], [0, 0, 0], 1, () => slab(shape, rounded(CHEVRON, 0.04, 2), raised(WHITE)));
}

function drawPerson(shape: Shape): void {
  shape.at([-0.06, 0, -0.16], [0, 0, 0], 1, () => slab(shape, circle(0.17, 16), raised(WHITE)));
  slab(shape, rounded(SHOULDERS, 0.05, 2), raised(WHITE));
  for (const [wide, deep] of [
    [0.26, 0.09],
    [0.09, 0.26],
  ] as const)
    shape.at([0.32, 0, -0.14], [0, 0, 0], 1, () =>
      slab(shape, roundedRectangle(wide, deep, 0.03, 2), raised('#ffe14d', 0.07)),
    );
}

const PICTURES: Record<Offer, (shape: Shape, ink: Ink) => void> = {
  build: drawHouse,
  improve: drawChevrons,
  hire: drawPerson,
  wing: drawHouse,
};

/** The tile on the floor: its picture, and the coin before the price. */
export function drawSign(shape: Shape, offer: Offer): void {
  const [ink, deep] = INKS[offer];
  slab(shape, roundedRectangle(WIDE, WIDE, 0.24, 4), [
    [0, 0, deep],
    [0, 0.07, WHITE],
    [0.03, 0.1, WHITE],
  ]);
  slab(shape, roundedRectangle(WIDE - 0.17, WIDE - 0.17, 0.18, 4), [
    [0, 0.1, deep],
    [0.002, 0.104, deep],
    [0.03, 0.108, ink],
  ]);
  shape.at([0, 0.116, -0.22], [0, 0, 0], 0.86, () => PICTURES[offer](shape, ink));
  shape.at([PRICE.coin, 0.12, PRICE.z], [0, 0, 0], 0.74, () => drawCoin(shape));
}

/** Gold that fills the tile: from the origin, which is its front edge, over all of it. */
export function drawFilling(shape: Shape): void {
  const deep = WIDE - 0.22;
  shape.at([0, 0, -deep / 2], [0, 0, 0], 1, () =>
    slab(shape, roundedRectangle(deep, deep, 0.16, 4), [
      [0, 0.106, '#ffd23f'],
      [0.001, 0.113, '#ffd23f'],
    ]),
  );
}
export const FRONT_EDGE = WIDE / 2 - 0.11;

/** The dark edge of white digits. */
export const DIGIT_EDGE = shade('#5a3d4a', 0.9);
