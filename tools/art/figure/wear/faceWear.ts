import { type Ink, mix, shade, smooth } from '../../shape/colors.ts';
import { ring, tube } from '../../shape/solids.ts';
import { band, onHead, patch } from '../head/surface.ts';
import { type Wear, WHITE } from '../Look.ts';
import { BONE } from '../rig.ts';

// What runners wear before their eyes.

export const glasses =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    for (const side of [1, -1]) {
      shape.at(onHead(side * 22, -5, 1.15), [86, side * 20, 0], 1, () => {
        ring(shape, [0, 0, 0], 3.35, 0.5, ink, { n: 18, seg: 6 });
      });
      tube(
        shape,
        [onHead(side * 40, -3, 1.2), onHead(side * 62, -1, 1.3), onHead(side * 84, 0, 1.2)],
        0.42,
        ink,
        {
          seg: 5,
          n: 4,
        },
      );
    }
    tube(shape, [onHead(7, -2, 1.5), onHead(0, -1, 1.9), onHead(-7, -2, 1.5)], 0.42, ink, { seg: 5, n: 4 });
  };

export const sunglasses =
  (ink: Ink, shine: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    for (const side of [1, -1]) {
      const lens = (_: number, y: number) => mix(ink, shine, smooth(-0.2, 1, y) * 0.8);
      patch(shape, [side * 21, -4], [0.29, 0.2], lens, { off: 1, dome: 0.5, seg: 18, rings: 2, p: 3.2 });
      tube(
        shape,
        [onHead(side * 36, -1, 1.2), onHead(side * 62, 0, 1.3), onHead(side * 86, 0, 1.1)],
        0.5,
        ink,
        {
          seg: 5,
          n: 4,
        },
      );
    }
    patch(shape, [0, 0], [0.1, 0.04], ink, { off: 1.2, dome: 0.2, seg: 8 });
  };

/** Goggles pushed up on a hood or on the hair. */
export const goggles =
  (ink: Ink, glass: Ink, elevation: number): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    const shine = (x: number, y: number) => mix(glass, WHITE, smooth(0.1, 1, y * 0.6 + x * 0.5) * 0.6);
    patch(shape, [0, elevation], [0.62, 0.3], ink, { off: 2.7, seg: 24, rings: 2, p: 3 });
    patch(shape, [0, elevation], [0.52, 0.21], shine, { off: 3.1, dome: 0.3, seg: 24, rings: 2, p: 3 });
    band(shape, shade(ink, 0.8), { elevation, slope: elevation - 16, width: 5, off: 2.2, thick: 0.5 });
  };

export const eyePatch =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    patch(shape, [22, -4], [0.23, 0.25], ink, { off: 0.7, dome: 0.7, seg: 14, rings: 2, p: 2.4 });
    band(shape, ink, { elevation: 16, slope: 8, tilt: -30, width: 2.4, off: 0.3, thick: 0.4 });
  };

export const snorkel =
  (ink: Ink): Wear =>
  (shape) => {
    shape.skin = BONE.head;
    tube(
      shape,
      [
        [-9.5, 30.6, 7],
        [-13, 31, 3],
        [-14, 37, 0],
        [-14, 47, -1],
      ],
      1.15,
      (share) => (share > 0.86 ? WHITE : ink),
      { seg: 8, n: 12 },
    );
  };
