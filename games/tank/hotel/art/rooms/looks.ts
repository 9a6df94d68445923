/*
 * Holds the colours of every room look and sorts the looks by level. The names of all looks come
 * from the keys of LOOKS, so tables elsewhere that are typed by LookName have to follow when one
 * is added. `looksOf` picks a level's looks in the order in which they are written here.
 */
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { STYLES } from '../../facilities/offers.ts';

export interface RoomLook {
  /** 1 is as built; levels 2 and 3 offer three looks each, in this order, by which records know them. */
  level: 1 | 2 | 3;
  wood: Ink;
  sheet: Ink;
  /** Stripes of the blanket. */
  cover: [Ink, Ink];
  table: Ink;
  /** Stripes of the wallpaper, and what is printed on them. */
  paper: [string, string];
  rug: [Ink, Ink];
}

/**
 * `satisfies` checks each entry but keeps the exact keys, which LookName is made of. A plain
 * annotation would turn it into any string.
 */
export const LOOKS = {
  camp: {
    level: 1,
    wood: '#d9a066',
    sheet: '#fff6e2',
    cover: ['#4fb6f5', '#8fd0f8'],
    table: '#d9a066',
    paper: ['#ffe6c4', '#ffdcb0'],
    rug: ['#8fd0f8', '#fff6e2'],
  },
  beach: {
    level: 2,
    wood: '#ffffff',
    sheet: '#fff6e2',
    cover: ['#2fb7c9', '#ffffff'],
    table: '#8fe0e6',
    paper: ['#c9f2f4', '#a9e6ec'],
    rug: ['#ffe08a', '#fff6e2'],
  },
  garden: {
    level: 2,
    wood: '#b97a45',
    sheet: '#fff6e2',
    cover: ['#6cc755', '#d5f29a'],
    table: '#b97a45',
    paper: ['#e3f7c8', '#cfeeb0'],
    rug: ['#8fdc6c', '#e9f9c9'],
  },
  candy: {
    level: 2,
    wood: '#ffffff',
    sheet: '#fff6fa',
    cover: ['#ff8fb8', '#ffd0e0'],
    table: '#ffc2d8',
    paper: ['#ffe3ee', '#ffd0e2'],
    rug: ['#ffb3cf', '#fff6fa'],
  },
  tank: {
    level: 3,
    wood: '#3fadf6',
    sheet: '#fff6e2',
    cover: ['#1f7fd4', '#ffcf2e'],
    table: '#fff3d0',
    paper: ['#bfe2ff', '#a6d5fb'],
    rug: ['#ffcf2e', '#fff3d0'],
  },
  castle: {
    level: 3,
    wood: '#ffcf3f',
    sheet: '#fff6e2',
    cover: ['#ef3f74', '#ffcf3f'],
    table: '#ffcf3f',
    paper: ['#ffd9c2', '#ffc9ac'],
    rug: ['#ef3f74', '#ffcf3f'],
  },
  rocket: {
    level: 3,
    wood: '#f6f8fc',
    sheet: '#ffffff',
    cover: ['#18b7c2', '#f6f8fc'],
    table: '#dfe7f1',
    paper: ['#29408f', '#2f4aa3'],
    rug: ['#3d5fc4', '#ffcf2e'],
  },
} satisfies Record<string, RoomLook>;

export type LookName = keyof typeof LOOKS;
/**
 * Keys like these come in the order of writing, so moving an entry moves its place within its
 * level.
 */
export const LOOK_NAMES = Object.keys(LOOKS) as LookName[];

export function looksOf(level: 1 | 2 | 3): LookName[] {
  const looks = LOOK_NAMES.filter((name) => LOOKS[name].level === level);
  const wanted = level === 1 ? 1 : STYLES;
  // One look too many or too few fails here at once, instead of leaving a style without a look.
  if (looks.length !== wanted)
    throw new Error(`Rooms of level ${level} have ${wanted} looks, not ${looks.length}`);
  return looks;
}
