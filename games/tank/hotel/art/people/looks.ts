/*
 * Holds the looks of all people in the hotel as plain data: colours, a few proportions, and the
 * wears that are drawn onto the figure. Some looks are spread from COMMANDERS and change a few
 * fields, the cleaners come from one function, and the others are written out. makePerson picks a
 * look by its key and draws the body from it.
 */
import type { Look } from '../../../../../tools/art/figure/Look.ts';
import { swimRing } from '../../../../../tools/art/figure/wear/costume.ts';
import { backpack } from '../../../../../tools/art/figure/wear/gear.ts';
import { moustache } from '../../../../../tools/art/figure/wear/hair.ts';
import { cap } from '../../../../../tools/art/figure/wear/hats.ts';
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { WHITE } from '../../../art/inks.ts';
import { COMMANDERS } from '../../../art/people/commanders.ts';
import {
  apron,
  broom,
  dungarees,
  fringe,
  littleCrown,
  livery,
  paddle,
  pillbox,
  tiedScarf,
  vest,
} from './wears.ts';

// Guests are told apart from above: a red cap, a bee, green spikes, a white ball. Staff wear plain hats.

const cleaner = (name: string, ink: Ink, trim: Ink, ...more: Look['wears']): Look => ({
  name,
  hat: true,
  ears: false,
  skin: '#ffcfa8',
  hair: '#8a4a22',
  shirt: ink,
  trim: WHITE,
  cuffs: WHITE,
  pants: ink,
  legs: 'long',
  shoes: WHITE,
  laces: false,
  face: { lashes: true },
  wears: [fringe, tiedScarf(ink, trim), apron(WHITE, trim), broom, ...more],
});

/**
 * In the looks that are spread, later fields win, and `wears` is replaced as a whole: the bee has
 * to repeat the wears of COMMANDERS.bee before its backpack, or it would lose them. The key "hero"
 * has a meaning beyond its look, since makePerson compares with it to decide about shadows and
 * thin parts. `satisfies` checks each entry against Look and still keeps the exact keys.
 */
export const LOOKS = {
  /** The commander of the player's first tank. */
  hero: { ...COMMANDERS.driver, name: 'hero', legs: 'long', shoes: '#3b3f57' },
  swimmer: {
    name: 'swimmer',
    hat: true,
    skin: '#c98354',
    hair: '#33211d',
    shirt: '#4fb6f5',
    trim: WHITE,
    pants: '#ffcf3f',
    legs: 'short',
    shoes: '#ff6a5a',
    laces: false,
    wears: [fringe, cap('#ff6a5a', WHITE), swimRing('#ff6a5a', WHITE)],
  },
  bee: {
    ...COMMANDERS.bee,
    shoes: '#3a3440',
    wears: [...COMMANDERS.bee.wears, backpack('#4fb6f5', '#fff3d0')],
  },
  crocodile: { ...COMMANDERS.crocodile, shoes: '#2f9a4e' },
  astronaut: { ...COMMANDERS.astronaut, shoes: '#18b7c2' },
  cleaner1: cleaner('cleaner1', '#2ec4b6', '#ffcf3f'),
  cleaner2: cleaner('cleaner2', '#3fa7f0', '#ffcf3f'),
  cleaner3: cleaner('cleaner3', '#ff8fb8', '#ff4f7a'),
  cleaner4: cleaner('cleaner4', '#ffb52e', '#ff5546', littleCrown),
  handyman: {
    name: 'handyman',
    hat: true,
    belly: 1.2,
    skin: '#e8a878',
    hair: '#3a2418',
    shirt: '#fff0cf',
    trim: '#fff0cf',
    cuffs: '#fff0cf',
    pants: '#ff8f3c',
    legs: 'long',
    gloves: '#8a5230',
    shoes: '#8a5230',
    laces: false,
    wears: [fringe, cap('#ff8f3c', '#fff0cf'), moustache('#3a2418'), dungarees('#ff8f3c', '#fff0cf')],
  },
  waiter: {
    name: 'waiter',
    hat: true,
    skin: '#ffcfa8',
    hair: '#5a3420',
    shirt: '#e8344a',
    trim: '#ffcf3f',
    sleeves: 'long',
    cuffs: '#ffcf3f',
    pants: '#2c3f7c',
    legs: 'long',
    gloves: WHITE,
    shoes: '#2a2d40',
    laces: false,
    wears: [fringe, pillbox('#e8344a', '#ffcf3f'), livery('#ffcf3f', '#2c3f7c')],
  },
  parker: {
    name: 'parker',
    hat: true,
    skin: '#b87648',
    hair: '#2b1c18',
    shirt: '#2c6fc0',
    trim: WHITE,
    sleeves: 'long',
    cuffs: WHITE,
    pants: '#2c3f7c',
    legs: 'long',
    gloves: WHITE,
    shoes: '#2a2d40',
    laces: false,
    wears: [fringe, cap('#2c6fc0', '#ffcf3f'), vest('#d8f23c', '#ffb52e'), paddle],
  },
  king: { ...COMMANDERS.king, name: 'king', legs: 'long', pants: '#e83e73', shoes: '#ffd23f' },
} satisfies Record<string, Look>;
/**
 * Comes from the keys above, so a new look can be asked for at once, and a call with a key that is
 * gone no longer compiles.
 */
export type Who = keyof typeof LOOKS;
