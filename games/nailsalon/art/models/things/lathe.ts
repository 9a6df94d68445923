import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type LoftOptions, loft, type Row } from '../../../../../tools/art/shape/solids.ts';

/** A ring of something turned: how far along, its radius, and the colour from there on. */
export type Turn = [along: number, radius: number, ink?: Ink];

const rowOf = ([along, radius, ink]: Turn): Row => [along, radius, radius, ink ? { c: ink } : {}];

/** Something round that stands. */
export const standing = (shape: Shape, turns: Turn[], options: LoftOptions = {}): Shape =>
  loft(shape, turns.map(rowOf), options);

/** Something round that lies: it begins at its working end and runs towards +z. */
export const lying = (shape: Shape, turns: Turn[], options: LoftOptions = {}): Shape =>
  shape.at([0, 0, 0], [90, 0, 0], 1, () => standing(shape, turns, { seg: 22, ...options }));
