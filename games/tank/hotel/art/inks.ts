import { type Ink, mix, type Rgb } from '../../../../tools/art/shape/colors.ts';
import { WHITE } from '../../art/inks.ts';

/** The tops of all walls. They draw the floor plan. */
export const TOP = '#fff6e2';
export const GOLD = '#ffcf3f';
export const DARK = '#3b3f57';
export const RED = '#ff6a5a';
export const SKY = '#4fb6f5';
export const TEAL = '#2ec4b6';

export interface Theme {
  wall: Ink;
  floor: [Ink, Ink];
  /** The runner along a corridor. */
  runner?: Ink;
}

/** Each wing has a colour, toilets are always turquoise, and places of the staff are orange. */
export const THEMES = {
  lobby: { wall: '#ffb27d', floor: ['#ffe2ad', '#ffd596'] },
  zone1: { wall: '#ff7f6b', floor: ['#f3b77c', '#eaa96c'], runner: '#ff9d86' },
  zone2: { wall: '#4fb6f5', floor: ['#f3c58c', '#ecb97e'], runner: '#8fd0f8' },
  zone3: { wall: '#ffc53a', floor: ['#f6cf9a', '#efc58c'], runner: '#ffe08a' },
  bath: { wall: '#27bfb3', floor: ['#e9fbf7', '#bdf0e8'] },
  store: { wall: '#ff9a4a', floor: ['#d9c2a2', '#cfb694'] },
} satisfies Record<string, Theme>;
export type ThemeName = keyof typeof THEMES;

/** The tiles of a corridor: its runner's colour with much white in it. */
export const tiles = (runner: Ink): [Rgb, Rgb] => [mix(runner, WHITE, 0.62), mix(runner, WHITE, 0.5)];

export const LAWN = '#86d55f';
export const SAND = '#f2d59a';
