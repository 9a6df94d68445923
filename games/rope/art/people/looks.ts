import type { Look } from '../../../../tools/art/figure/Look.ts';
import * as costume from '../../../../tools/art/figure/wear/costume.ts';
import * as faceWear from '../../../../tools/art/figure/wear/faceWear.ts';
import { skirt } from '../../../../tools/art/figure/wear/gear.ts';
import * as hair from '../../../../tools/art/figure/wear/hair.ts';
import * as hats from '../../../../tools/art/figure/wear/hats.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import { WHITE } from '../colors.ts';
import { earpiece, mask, veil } from './wear/disguise.ts';
import * as gear from './wear/gear.ts';

// Villains wear plum and night blue, and frown. Friends are sunny, and smile.

const SUIT = '#463a78';
const NIGHT = '#332b58';
const BLACK = '#241f3d';
const YELLOW = '#ffd23f';

/** Brows of villains slant inwards, those of friends lie higher. */
const FROWN = 16;

/**
 * Everybody by the name of his model. Whoever adds one is asked for its package (`PREFAB_PACKAGES`), his moves
 * (`model.ts`) and what he does (`play/level/behaviours.ts`).
 */
export const LOOKS = {
  Agent: {
    name: 'Agent',
    skin: '#ffd0aa',
    hair: '#2b2440',
    shirt: SUIT,
    trim: WHITE,
    pants: NIGHT,
    shoes: BLACK,
    shoeRims: NIGHT,
    soles: '#ff4f7e',
    sleeves: 'long',
    legs: 'long',
    laces: false,
    face: { brows: FROWN, cheeks: false },
    wears: [hair.combed, faceWear.sunglasses('#1e1833', '#5b4d96'), gear.tie('#ff3f6e'), earpiece],
  },
  Terriest: {
    name: 'Bandit',
    build: [1.06, 0.98, 1.02],
    skin: '#ffcfa8',
    hair: '#3a2a3a',
    hat: true,
    shirt: WHITE,
    trim: '#3b3354',
    pants: '#3b3354',
    shoes: BLACK,
    shoeRims: '#3b3354',
    soles: '#8f86b8',
    sleeves: 'long',
    legs: 'long',
    laces: false,
    face: { brows: FROWN - 2 },
    wears: [
      hair.short,
      hats.beanie('#3b3354', '#57498c'),
      costume.bodyBands('#3b3354', [15.2, 18.6, 22]),
      mask('#2a2342'),
      gear.sack,
    ],
  },
  man: {
    name: 'Bruiser',
    build: [1.2, 1.02, 0.92],
    skin: '#f3b184',
    hair: '#4a2f22',
    bald: true,
    shirt: '#6a4fc0',
    trim: YELLOW,
    pants: NIGHT,
    shoes: BLACK,
    shoeRims: NIGHT,
    soles: YELLOW,
    belly: 1.3,
    sleeves: 'none',
    legs: 'long',
    laces: false,
    face: { brows: FROWN + 2 },
    wears: [hair.moustache('#4a2f22'), gear.strongStar(YELLOW)],
  },
  Coah: {
    name: 'Coach',
    build: [1.04, 1, 1],
    skin: '#c98354',
    hair: '#2a2030',
    hat: true,
    shirt: '#d63a62',
    trim: WHITE,
    band: WHITE,
    pants: '#d63a62',
    shoes: BLACK,
    soles: WHITE,
    sleeves: 'long',
    legs: 'long',
    laces: false,
    face: { brows: FROWN - 1 },
    wears: [hair.short, hats.cap(NIGHT, YELLOW), hair.moustache('#2a2030'), gear.whistle],
  },
  Ninja: {
    name: 'Ninja',
    build: [0.95, 0.95, 1],
    skin: '#f4c39b',
    shirt: '#4a3a8c',
    trim: '#ff4f9a',
    gloves: '#2c2450',
    pants: '#4a3a8c',
    shoes: '#2c2450',
    shoeRims: '#ff4f9a',
    soles: '#ff4f9a',
    sleeves: 'long',
    legs: 'long',
    laces: false,
    ears: false,
    face: { brows: FROWN + 2, cheeks: false, mouth: 'line' },
    wears: [costume.hood('#4a3a8c', '#2c2450'), hats.flyingBand('#ff4f9a'), veil('#2c2450')],
  },
  Woman: {
    name: 'Lady',
    build: [0.95, 0.97, 1],
    skin: '#ffd9b8',
    hair: '#c9572b',
    hat: true,
    shirt: '#ffcf2e',
    trim: WHITE,
    pants: '#ffcf2e',
    socks: WHITE,
    shoes: WHITE,
    shoeRims: '#ff7ab0',
    face: { lashes: true },
    wears: [
      hair.long,
      hats.strawHat('#ffe29a', '#ff6fa0'),
      hats.flower(48, 40, '#ff6a9c'),
      skirt('#ffcf2e', '#fff3b8'),
    ],
  },
  Cop: {
    name: 'Officer',
    build: [1.06, 1, 1],
    skin: '#8a5636',
    hair: '#2e1f1c',
    hat: true,
    shirt: '#5cc2ff',
    trim: WHITE,
    pants: '#2f5fb8',
    shoes: '#2b3558',
    shoeRims: '#2f5fb8',
    soles: YELLOW,
    legs: 'long',
    laces: false,
    wears: [hair.short, gear.officersCap, gear.star5(YELLOW), gear.belt('#2b3558', YELLOW)],
  },
} satisfies Partial<Record<PrefabName, Look>>;
export type PersonName = keyof typeof LOOKS;
