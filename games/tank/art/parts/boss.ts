/*
 * Cuts the boss into parts that share one file, all drawn at `BOSS_SIZE`. `BOSS` groups them by
 * what they are for, and `BOSS_PARTS` lists the same parts flat for writing that file.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import * as dinosaur from '../craft/dinosaur.ts';
import { GLOW } from '../materials.ts';
import { BOSS_FILE } from './files.ts';
import { Part } from './Part.ts';

/** How much larger the boss is than he was drawn. */
export const BOSS_SIZE = 1.3;

/**
 * The scaling happens inside the drawing, so `middle` and `size`, which `Part` measures
 * afterwards, are those of the enlarged boss.
 */
const part = (name: string, draw: (shape: Shape) => void, material?: string) =>
  new Part(name, (shape) => shape.at([0, 0, 0], [0, 0, 0], BOSS_SIZE, () => draw(shape)), {
    file: BOSS_FILE,
    material,
  });
/**
 * The left one comes first, with side 1, as +x is the left.
 */
const both = (name: string, draw: (shape: Shape, side: 1 | -1) => void, material?: string) =>
  ([1, -1] as const).map((side) =>
    part(`${side > 0 ? 'left' : 'right'} ${name}`, (shape) => draw(shape, side), material),
  ) as [Part, Part];

export const BOSS = {
  trunk: part('trunk', dinosaur.drawTrunk),
  key: part('key', dinosaur.drawBackKey),
  head: part('head', dinosaur.drawHead),
  eyes: both('eye', dinosaur.drawGlowingEye, GLOW),
  arms: both('arm', dinosaur.drawArm),
  legs: both('leg', dinosaur.drawLeg),
  plates: [
    ...Array.from({ length: dinosaur.BELLY_PLATES }, (_, nth) =>
      part(`belly plate ${nth}`, (shape) => dinosaur.drawBellyPlate(shape, nth)),
    ),
    ...Array.from({ length: dinosaur.BACK_PLATES }, (_, nth) =>
      part(`back plate ${nth}`, (shape) => dinosaur.drawBackPlate(shape, nth)),
    ),
  ],
};

/**
 * Flattens one level: a group nested deeper in `BOSS` would stay an array here.
 */
export const BOSS_PARTS = Object.values(BOSS).flat();
