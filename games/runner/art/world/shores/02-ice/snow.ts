import { mix, type Rgb, smooth } from '../../../../../../tools/art/shape/colors.ts';

export const SNOW = '#ffffff';
export const SHADED = '#c4ecfb';
export const AT_WATER = '#7fd3f0';

/** A ball of snow: blue where it sees no sky. */
export const snowy = (_x: number, up: number): Rgb => mix(SHADED, SNOW, smooth(-0.9, 0.1, up));
