import { type Ink, mix, type Rgb, shade, smooth } from '../../../tools/art/shape/colors.ts';

// Colours that many things of the game share.

export const STEEL = '#a9b8e6';
/** The villains' plum, also of all heavy things. */
export const PLUM = '#4a4380';
export const GOLD = '#ffc22e';
export const RED = '#ff4b55';
export const CREAM = '#fff4de';
export const WHITE = '#ffffff';
export const WOOD = ['#e0a35e', '#c98544', '#f0bd7c'] as const;

/** Darker at its foot and lighter at its top: small things look round and heavy then. */
export const lit =
  (ink: Ink, { dark = 0.72, light = 0.12 } = {}) =>
  (_x: number, y: number, _z = 0): Rgb =>
    mix(shade(ink, dark), mix(ink, WHITE, light), smooth(-1.05, 0.75, y));
