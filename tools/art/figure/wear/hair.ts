import { type Ink, mix, type Rgb, shade, smooth, sunny } from '../../shape/colors.ts';
import type { Shape } from '../../shape/Shape.ts';
import { ball, cone, ring, tube } from '../../shape/solids.ts';
import { around, lock, onHead, shell, surface } from '../head/surface.ts';
import { type Look, SKIN, type Wear } from '../Look.ts';
import { BONE } from '../rig.ts';

// Hair: a cap on the head, with fat locks over it.

type Spot = [azimuth: number, elevation: number];

/** Share of the way from the crown to the edge of the hair that all hats cover. */
const UNDER_HAT = 0.45;

/** Light, middle and dark of a hair colour. */
function tones({ hair = '#7a4326' }: Look): [light: Rgb, middle: Rgb, dark: Rgb] {
  return [sunny(hair), shade(hair, 0.95), shade(hair, 0.66)];
}

function drawCap(shape: Shape, look: Look, edge: [number, number][], thick = 1.3): void {
  const [light, , dark] = tones(look);
  const height = look.hat ? 0.75 : (_: number, down: number) => thick + 0.5 * Math.cos(down * 1.5);
  shape.skin = BONE.head;
  shell(shape, [0, 1, 0], around(edge), height, (_, down) => mix(light, dark, down * down), {
    covered: look.hat ? UNDER_HAT : 0,
  });
}

/** Locks in the neck. */
function drawNape(shape: Shape, look: Look, elevation = -26): void {
  const [, middle, dark] = tones(look);
  for (let nth = 0; nth < 5; nth++) {
    const azimuth = 180 + (nth - 2) * 31;
    const aside = nth % 2 ? 4 : -4;
    lock(shape, [azimuth, look.hat ? 4 : 26], [azimuth + aside, elevation + (nth % 2 ? 0 : -6)], {
      width: 3.3,
      thick: 1.25,
      root: middle,
      tip: dark,
      lift: 0.5,
      off: 0.9,
    });
  }
}

function drawFringe(shape: Shape, look: Look, locks: [from: Spot, to: Spot, width: number][]): void {
  const [light, middle] = tones(look);
  for (const [from, to, width] of locks)
    lock(shape, look.hat ? [from[0], Math.min(from[1], 38)] : from, to, {
      width,
      thick: look.hat ? 0.9 : 1.25,
      root: middle,
      tip: light,
      lift: 0.3,
      off: look.hat ? 0.5 : 1.15,
    });
}

export const short: Wear = (shape, look) => {
  const [light, middle, dark] = tones(look);
  drawCap(shape, look, [
    [0, 46],
    [40, 54],
    [62, 78],
    [80, 97],
    [100, 97],
    [125, 108],
    [180, 112],
  ]);
  drawFringe(shape, look, [
    [[52, 58], [46, 16], 3],
    [[34, 66], [26, 19], 3.2],
    [[6, 70], [2, 22], 3.3],
    [[-20, 66], [-22, 20], 3.2],
    [[-46, 58], [-46, 14], 3],
  ]);
  drawNape(shape, look);
  for (const side of [1, -1])
    lock(shape, [side * 96, 30], [side * 76, -10], {
      width: 2.2,
      thick: 1.1,
      root: middle,
      tip: dark,
      off: 0.9,
    });
  if (look.hat) return;
  cone(shape, [0.2, 46.6, -2], [3, 50.6, 0.4], 2.1, 0.5, light, { seg: 7, capRings: 2 });
  cone(shape, [0.2, 46.8, -3.4], [-2.2, 50.2, -3.4], 2, 0.45, light, { seg: 7, capRings: 2 });
};

const PARTED: [Spot, Spot, number][] = [
  [[22, 72], [54, 12], 3.6],
  [[12, 72], [22, 22], 3.3],
  [[2, 72], [-18, 20], 3.4],
  [[-6, 70], [-50, 10], 3.6],
];

export const long: Wear = (shape, look) => {
  const [light, middle, dark] = tones(look);
  const edge = around([
    [0, 46],
    [38, 54],
    [58, 84],
    [74, 114],
    [100, 134],
    [180, 140],
  ]);
  const thick = (angle: number, down: number) => {
    const behind = Math.abs(((angle + 540) % 360) - 180) > 70;
    return (look.hat ? 0.8 : 1.5) + (behind ? 2 * down * down : 0);
  };
  shape.skin = BONE.head;
  shell(shape, [0, 1, -0.05], edge, thick, (_, down) => mix(light, dark, down * down), {
    rings: 9,
    covered: look.hat ? UNDER_HAT : 0,
  });
  drawFringe(shape, look, PARTED);
  for (let nth = 0; nth < 6; nth++) {
    const azimuth = 180 + (nth - 2.5) * 34;
    lock(shape, [azimuth, -4], [azimuth, -50], {
      width: 3.6,
      thick: 1.5,
      root: middle,
      tip: dark,
      lift: 1.2,
      off: 2.6,
    });
  }
};

/** Combed back, as under tails and buns. */
export const combed: Wear = (shape, look) => {
  const [, middle, dark] = tones(look);
  const edge: [number, number][] = [
    [0, 46],
    [36, 52],
    [60, 78],
    [80, 99],
    [102, 98],
    [125, 108],
    [180, 110],
  ];
  drawCap(shape, look, edge, 1.2);
  drawFringe(shape, look, PARTED);
  if (look.hat) return;
  for (const side of [1, -1]) {
    const looks = { width: 3.2, thick: 0.7, root: dark, tip: middle, lift: 0.2, off: 1.2 };
    lock(shape, [side * 170, -22], [side * 172, 40], looks);
    lock(shape, [side * 138, -16], [side * 165, 44], looks);
  }
};

export const ponytail: Wear = (shape, look) => {
  combed(shape, look);
  const [light, , dark] = tones(look);
  shape.skin = BONE.hair;
  const size = (share: number): [number, number] => {
    const radius = 0.9 + 2.9 * Math.sin(Math.min(1, share * 1.12) * Math.PI * 0.86 + 0.22);
    return [radius, radius * 1.1];
  };
  tube(
    shape,
    [
      [0, 42.3, -9],
      [0, 44.4, -13.4],
      [0.4, 41, -17.6],
      [0.8, 34.5, -17.4],
      [0, 29.5, -14.8],
    ],
    size,
    (share) => mix(light, dark, share * share),
    { seg: 9, n: 10 },
  );
  shape.skin = BONE.head;
  shape.at([0, 43, -10.6], [-62, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 1.7, 0.95, look.tie ?? '#ffd23f', { n: 12, seg: 6 });
  });
};

export const pigtails: Wear = (shape, look) => {
  combed(shape, look);
  const [light, , dark] = tones(look);
  for (const side of [1, -1]) {
    shape.skin = BONE.hair;
    tube(
      shape,
      [
        [side * 9.2, 38, -4],
        [side * 13.6, 39.6, -5],
        [side * 16.2, 34.5, -5],
        [side * 15.2, 28.5, -4],
      ],
      (share) => 0.8 + 2.8 * Math.sin(Math.min(1, share * 1.1) * Math.PI * 0.88 + 0.2),
      (share) => mix(light, dark, share * share),
      { seg: 8, n: 8 },
    );
    shape.skin = BONE.head;
    shape.at([side * 11.3, 39.2, -4.4], [0, 0, 78], 1, () => {
      ring(shape, [0, 0, 0], 1.5, 0.9, look.tie ?? '#ff6fa5', { n: 10, seg: 5 });
    });
  }
};

export const buns: Wear = (shape, look) => {
  combed(shape, look);
  const [light, middle] = tones(look);
  for (const side of [1, -1]) {
    ball(shape, [side * 7.4, 46.6, -2.5], [3.9, 3.7, 3.9], (_x, y) => mix(middle, light, y), {
      seg: 11,
      rings: 7,
    });
    shape.at([side * 6.1, 44.6, -2.2], [0, 0, -side * 32], 1, () => {
      ring(shape, [0, 0, 0], 2.8, 0.8, look.tie ?? '#ff6fa5', { n: 12, seg: 5 });
    });
  }
};

const CURLS = 21;
/** Turns from one curl to the next, so that they cover the head evenly. */
const GOLDEN_ANGLE = 2.39996;

export const curls: Wear = (shape, look) => {
  const [light, , dark] = tones(look);
  const edge = around([
    [0, 50],
    [45, 60],
    [75, 92],
    [100, 100],
    [180, 125],
  ]);
  shape.skin = BONE.head;
  shell(
    shape,
    [0, 1, 0],
    edge,
    (_, down) => 4.6 * (1 - 0.3 * down),
    (_, down) => mix(light, dark, down),
    { seg: 26 },
  );
  for (let nth = 0; nth < CURLS; nth++) {
    const y = 1 - (nth / (CURLS - 1)) * 1.25;
    const out = Math.sqrt(Math.max(0, 1 - y * y));
    const [x, z] = [out * Math.sin(nth * GOLDEN_ANGLE), out * Math.cos(nth * GOLDEN_ANGLE)];
    if (z > 0.35 && y < 0.62) continue;
    const ink = (_x: number, up: number) => mix(dark, light, smooth(-1, 1, up) * 0.8 + 0.1);
    ball(shape, surface([x, y, z], 2.4), 4.5, ink, { seg: 11, rings: 8 });
  }
};

/** A place on the middle line of the head, so far behind its top (radians). */
const crest = (back: number, off: number) => surface([0, Math.cos(back), -Math.sin(back)], off);

export const mohawk: Wear = (shape, look) => {
  const { hair = '#ff3f8e', skin = SKIN, tips = '#ffffff' } = look;
  const edge = around([
    [0, 40],
    [60, 74],
    [90, 95],
    [180, 116],
  ]);
  shape.skin = BONE.head;
  shell(shape, [0, 1, 0], edge, 0.6, mix(skin, hair, 0.35));
  for (let nth = 0; nth < 7; nth++) {
    const back = ((nth * 24 - 32) * Math.PI) / 180;
    const tip = crest(back + 0.16, 7.4 - Math.abs(nth - 2) * 0.9);
    cone(shape, crest(back, 0), tip, 3, 1, mix(hair, tips, nth / 7), { seg: 12, capRings: 3 });
  }
};

const SPIKES: [azimuth: number, elevation: number, length: number][] = [
  [0, 60, 6.5],
  [48, 56, 6],
  [-48, 56, 6],
  [100, 50, 6],
  [-100, 50, 6],
  [150, 44, 6],
  [-150, 44, 6],
  [180, 76, 7],
  [24, 36, 3.6],
  [-8, 36, 3.6],
  [-34, 34, 3.6],
  [180, 18, 5],
];

export const spiky: Wear = (shape, look) => {
  const [light, middle] = tones(look);
  drawCap(shape, look, [
    [0, 46],
    [50, 60],
    [80, 98],
    [100, 97],
    [180, 112],
  ]);
  drawNape(shape, look, -24);
  for (const [azimuth, elevation, length] of SPIKES) {
    const front = Math.abs(azimuth) < 60;
    const up = front && elevation < 50 ? -15 : 14;
    const tip = onHead(azimuth + (front ? 0 : 4), elevation + up, length);
    const ink = front ? light : mix(light, middle, 0.5);
    cone(shape, onHead(azimuth, elevation, -0.3), tip, 3.9, 0.5, ink, { seg: 11, capRings: 2 });
  }
};

export const moustache =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    for (const side of [1, -1])
      shape.at([side * 2.3, 32.7, 10.4], [0, side * 14, -side * 16], 1, () => {
        ball(shape, [0, 0, 0], [2.8, 1.2, 1], ink, { seg: 10, rings: 6 });
      });
  };

export const beard =
  (ink: Ink): Wear =>
  (shape) => {
    const edge = around([
      [0, 40],
      [50, 48],
      [110, 58],
      [180, 34],
    ]);
    const thick = (_: number, down: number) => 1.6 + 1.3 * Math.cos(down * 1.57);
    shape.skin = BONE.head;
    shell(shape, [0, -1, 0.42], edge, thick, (_, down) => mix(shade(ink, 0.85), ink, down), {
      seg: 26,
      rings: 5,
    });
  };
