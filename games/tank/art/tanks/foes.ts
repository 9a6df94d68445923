/*
 * Draws three wind-up enemy tanks in separate pieces that can move on their own. The kinds share
 * the pieces of HULL, while TOPS gives each its own turret and gun. Hull and turret are drawn
 * where they stand on the tank, but a gun is drawn with its joint at the origin, so it has to be
 * carried to `joint` after it is pitched. The rockets of `tank16` are drawn singly, apart from
 * their rack.
 */
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE } from '../inks.ts';
import { drawRocket } from '../things/shells.ts';
import { drawEye } from './eye.ts';
import { drawBarrel, drawKey, drawLamp, drawPlate } from './parts.ts';
import { drawTrack } from './track.ts';

// Grumpy wind-up tanks: the gun is the nose, and whoever aims at you also looks at you.

/** Which enemy tank: one gun, four guns, or three rockets. */
export type FoeTank = 'tank' | 'tank6' | 'tank16';
type Draw = (shape: Shape) => void;

/**
 * Rubber and cleat are set here as well; the players' paints go to the same drawTrack without
 * them.
 */
const WHEELS = { disc: FOE.body, hub: FOE.trim, rubber: FOE.rubber, cleat: FOE.cleat };

/** The parts of a hull, each of which flies away by itself. */
export const HULL = {
  // With +y up and +z forward, the tank's left is +x, hence side 1.
  trackL: (shape: Shape) => drawTrack(shape, 1, WHEELS),
  trackR: (shape: Shape) => drawTrack(shape, -1, WHEELS),
  belly(shape: Shape) {
    box(shape, [0, 0.64, 0], [1.36, 0.6, 2.6], 0.15, FOE.deep, { steps: 1 });
    // Teeth: the belly is 2.6 long, so z = 1.3 is its front face and they stand half out of it.
    for (const x of [-0.45, -0.15, 0.15, 0.45])
      box(shape, [x, 0.66, 1.3], [0.2, 0.3, 0.1], 0.04, CREAM, { steps: 1 });
  },
  deck(shape: Shape) {
    // The lower plate ends at 1.16 and the upper one begins at 1.14, so they overlap and leave no
    // slit. Turrets start at about 1.42, the top of the upper plate.
    drawPlate(shape, FOE.deep, { wide: 2.5, long: 3, corner: 0.4, from: 0.98, to: 1.16, soft: 0.06 });
    drawPlate(shape, FOE.body, { wide: 1.96, long: 2.5, corner: 0.42, from: 1.14, to: 1.42, soft: 0.1 });
    for (const side of [1, -1]) drawLamp(shape, [side * 0.9, 1.07, 1.47], 0.12, '#fff6c8', FOE.trim);
  },
  key: (shape: Shape) => drawKey(shape, [0, 0.74, -1.28], 1.05, FOE.trim),
} satisfies Record<string, Draw>;

interface Top {
  turret: Draw;
  /** Drawn round the joint at which it pitches. */
  gun: Draw;
  joint: Point;
  /** Where shots leave, seen from the joint. */
  muzzle: Point;
}

/** What turns towards the player. */
export const TOPS: Record<FoeTank, Top> = {
  tank: {
    // Rows are height, half width and half length. The first and last shrink to 0.01, which closes
    // the underside and the crown.
    turret(shape) {
      loft(
        shape,
        [
          [1.42, 0.01, 0.01, { c: FOE.dark }],
          [1.4, 0.8, 0.86],
          [1.46, 0.88, 0.92, { c: FOE.trim }],
          [1.56, 0.98, 1, { c: FOE.body }],
          [1.62, 1.02, 1.04],
          [1.95, 0.98, 1],
          [2.2, 0.78, 0.8],
          [2.34, 0.42, 0.44],
          [2.37, 0.01, 0.01],
        ],
        { seg: 22, n: 2.4 },
      );
      for (const side of [1, -1]) drawEye(shape, [side * 0.46, 1.98, 0.86], 0.25, { up: 14, aside: 16 });
      cone(shape, [0, 2.3, -0.1], [0, 2.75, -0.1], 0.13, 0.05, FOE.trim, { capRings: 2 });
    },
    gun(shape) {
      ball(shape, [0, 0, 0], [0.3, 0.26, 0.22], FOE.dark, { seg: 12, rings: 8 });
      // The barrel's mouth is at 0.02 + 1.15 = 1.17, so shots from `muzzle` at 1.3 start just in
      // front of it.
      drawBarrel(shape, FOE.body, FOE.trim, { at: [0, 0, 0.02], long: 1.15, radius: 0.17, seg: 12 });
    },
    joint: [0, 1.7, 0.98],
    muzzle: [0, 0, 1.3],
  },
  tank6: {
    turret(shape) {
      drawPlate(shape, FOE.trim, { wide: 2.1, long: 1.9, corner: 0.45, from: 1.42, to: 1.58 });
      drawPlate(shape, FOE.body, { wide: 2, long: 1.8, corner: 0.45, from: 1.56, to: 2.22, soft: 0.16 });
      for (const side of [1, -1]) {
        // Stalks for the eyes: their feet at 2.15 are sunk below the roof at 2.22.
        cone(shape, [side * 0.6, 2.15, 0.3], [side * 0.62, 2.4, 0.36], 0.2, 0.2, FOE.deep, { capRings: 2 });
        drawEye(shape, [side * 0.62, 2.5, 0.5], 0.27, { aside: 4 });
      }
      for (const x of [-0.6, -0.2, 0.2, 0.6])
        box(shape, [x, 2.23, -0.45], [0.26, 0.08, 0.5], 0, FOE.dark, { steps: 0 });
    },
    gun(shape) {
      box(shape, [0, 0, 0], [1, 0.62, 0.34], 0.14, FOE.dark, { steps: 1 });
      for (const x of [-0.27, 0.27])
        for (const y of [-0.16, 0.15])
          drawBarrel(shape, FOE.body, FOE.trim, { at: [x, y, 0.1], long: 0.95, radius: 0.115, seg: 10 });
    },
    joint: [0, 1.88, 0.95],
    muzzle: [0, 0, 1.2],
  },
  tank16: {
    turret(shape) {
      loft(
        shape,
        [
          [1.42, 0.01, 0.01, { c: FOE.dark }],
          [1.4, 0.8, 0.8],
          [1.48, 0.9, 0.9, { c: FOE.trim }],
          [1.56, 0.98, 0.98, { c: FOE.body }],
          [1.9, 0.96, 0.96],
          [2.02, 0.8, 0.8],
          [2.04, 0.01, 0.01],
        ],
        { seg: 20, n: 3 },
      );
      for (const side of [1, -1]) {
        drawEye(shape, [side * 0.36, 1.76, 0.9], 0.23, { aside: 8 });
        // Posts for the rack: they end at 2.5, inside the bed, whose underside is at 2.55 - 0.08 =
        // 2.47.
        cone(shape, [side * 0.5, 2, -0.3], [side * 0.5, 2.5, -0.3], 0.12, 0.12, FOE.dark, { capRings: 1 });
      }
    },
    // ROCKETS is declared further down. That works because this body runs after the module has
    // loaded; reading it directly in the table would throw.
    gun(shape) {
      box(shape, [0, 0, 0], [2.25, 0.16, 1.3], 0.06, FOE.deep, { steps: 1 });
      for (const x of ROCKETS) box(shape, [x, 0.12, 0], [0.4, 0.14, 1.3], 0, FOE.dark, { steps: 0 });
    },
    joint: [0, 2.55, -0.1],
    muzzle: [0, 0.38, 0.9],
  },
};

/** Where the three rockets lie on their rack. */
export const ROCKETS = [-0.74, 0, 0.74];
export const ROCKET_AT = { y: 0.38, z: 0.15, size: 1.15 };

/**
 * Applies the size alone: x from ROCKETS and y and z from ROCKET_AT are left to whoever places the
 * rocket.
 */
export const drawRackRocket: Draw = (shape) => drawRocket(shape, ROCKET_AT.size);
