/*
 * Describes the kinds of enemy soldier: how each looks, which moves it knows and where its shots
 * leave. Looks start from one uniform and add a helmet and gear, while the moves are built from
 * arm angles that fit what the soldier holds. The model maker reads look and moves from here, and
 * the recipes go through the keys.
 */
import type { Look } from '../../../../tools/art/figure/Look.ts';
import type { Move } from '../../../../tools/art/figure/moves/Move.ts';
import { goggles } from '../../../../tools/art/figure/wear/faceWear.ts';
import { moustache } from '../../../../tools/art/figure/wear/hair.ts';
import { FOE } from '../inks.ts';
import { bottles, type Grip, helmet, popGun, rocketTube } from './gear.ts';
import { type Arms, flying, sitting, standing } from './moves.ts';

// Grumpy toy soldiers with pop-guns.

export interface Soldier {
  look: Look;
  moves: Record<string, Move>;
  /** Where shots leave, in hundredths as the figure is measured. */
  muzzle: [x: number, y: number, z: number];
}

/**
 * Spread first into each look, so a soldier can replace any of it. `satisfies` leaves out name and
 * wears, which each look has to bring itself.
 */
const uniform = {
  hat: true,
  ears: false,
  skin: '#ffcfa8',
  hair: '#3a2418',
  shirt: FOE.body,
  trim: FOE.trim,
  band: FOE.trim,
  pants: FOE.deep,
  legs: 'long',
  sleeves: 'long',
  cuffs: FOE.trim,
  gloves: FOE.dark,
  shoes: FOE.dark,
  soles: '#241d3d',
  shoeRims: FOE.deep,
  laces: false,
  face: { eyeHeight: -9, eyeSize: 1.1, brows: 24, cheeks: false, mouth: 'line' },
} satisfies Omit<Look, 'name' | 'wears'>;

/**
 * Grip and arms belong together: the arms are posed by hand to reach this place, so changing one
 * without the other takes the hands off the gun.
 */
const GUN: Grip = { at: [-4.4, 1.6, 11], turned: [0, -14, 0] };
const GUN_ARMS: Arms = { armR: [3, -35, 15], elbowR: 86, armL: [63, -35, 61], elbowL: 5 };
const TUBE: Grip = { at: [-10.4, 5.4, 2], turned: [0, -16, 0] };
const TUBE_ARMS: Arms = { armR: [-40, 19, -17], elbowR: 126, armL: [64, -35, 80], elbowL: 28 };
/**
 * Turned up against the lean of flight: hips 30, chest -6 and gun -26 leave about -2, so the
 * barrel is nearly level.
 */
const FLYING_GUN: Grip = { at: [-3, -1, 11], turned: [-26, -8, 0] };
const FLYING_ARMS: Arms = { armR: [27, -22, 19], elbowR: 28, armL: [63, -34, 45], elbowL: 5 };
/**
 * Both arms alike, for a driver who carries no weapon.
 */
const WHEEL_ARMS: Arms = { armR: [62, 4, 0], elbowR: 24, armL: [62, 4, 0], elbowL: 24 };

export const SOLDIERS = {
  rifle: {
    look: { ...uniform, name: 'rifle', wears: [helmet(FOE.deep, FOE.trim), popGun(GUN)] },
    moves: { ...standing(GUN_ARMS), ...sitting(GUN_ARMS) },
    muzzle: [-7, 24, 27],
  },
  rocket: {
    look: {
      ...uniform,
      name: 'rocket',
      build: [1.1, 1, 1],
      wears: [helmet(FOE.dark, '#ff4f5a', true), moustache('#3a2418'), rocketTube(TUBE)],
    },
    moves: { ...standing(TUBE_ARMS), ...sitting(TUBE_ARMS) },
    muzzle: [-15, 28, 20],
  },
  flyer: {
    look: {
      ...uniform,
      name: 'flyer',
      wears: [helmet(FOE.trim, FOE.deep), goggles(FOE.dark, '#8fe0ff', -4), bottles, popGun(FLYING_GUN)],
    },
    moves: flying(FLYING_ARMS),
    muzzle: [-5, 26, 26],
  },
  driver: {
    look: {
      ...uniform,
      name: 'driver',
      wears: [helmet(FOE.deep, FOE.trim), goggles(FOE.trim, '#8fe0ff', 0)],
    },
    moves: sitting(WHEEL_ARMS),
    muzzle: [0, 24, 10],
  },
} satisfies Record<string, Soldier>;

/**
 * Taken from the keys, so a new entry above is a new kind at once, and gets its recipe too.
 */
export type SoldierKind = keyof typeof SOLDIERS;
