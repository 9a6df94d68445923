import { type Ink, mix, type Rgb } from '../../../tools/art/shape/colors.ts';

/** Dark holes, pupils, mouths. */
export const DARK = '#2b2d42';
export const CREAM = '#fff3d0';
export const WHITE = '#ffffff';
export const YELLOW = '#ffcf2e';

/** Violet with amber is the enemy, in every level, and nobody else is violet. */
export const FOE = {
  body: '#8161ea',
  deep: '#5b3cc0',
  dark: '#3b2f63',
  trim: '#ffb52e',
  steel: '#cfc6ee',
  rubber: '#38324f',
  cleat: '#5a5078',
  pupil: '#2b2137',
} as const;

/** Big red things explode. */
export const RED = '#ff4438';
export const WOOD = '#d9a066';
export const DARK_WOOD = '#b97a45';

/** A colour with so much white in it. */
export const pale = (ink: Ink, by = 0.16): Rgb => mix(ink, WHITE, by);
