/*
 * Builds the node trees of the battle's effects from three kinds of parts: glowing shapes,
 * particles and scattered bits. A shape goes through shown, and pop adds the script that ends it;
 * puffs turns a few settings into a particle emitter. Each call of makeEffects or
 * makeFurtherEffects builds new nodes, whose names are the keys by which others find them, so a
 * renamed node is lost to its users.
 */
import type { Object3D } from 'three';
import type { ParticleExtras } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { GLOW } from '../materials.ts';
import { Part } from '../parts/Part.ts';
import { makeBigBits, makeChips, makeStars } from './bits.ts';
import { DUST, drawBeam, drawBeamEnd, drawBurst, drawMuzzleFlash, HOT, ORANGE, YELLOW } from './flashes.ts';

// Effects of the battle, under the names by which it copies them. Each runs by itself and is over in a second.

/** A bright shape that jumps up and is gone after so many seconds. */
const pop = (lasts: number, draw: (shape: Shape) => void): Object3D =>
  withExtras(node('pop', [0, 0, 0], ...shown('flash', draw)), { scripts: [{ is: 'Pop', with: { lasts } }] });

/**
 * The settings are spread last, so a given key replaces the default whole: a new `colors` drops
 * both old ones. With the default rate of 0 an effect relies on its `burst`; only the beam's end
 * sets a steady rate instead.
 */
const puffs = (name: string, settings: Partial<ParticleExtras>): Object3D =>
  withExtras(node(name), {
    particles: {
      rate: 0,
      life: [0.35, 0.6],
      speed: [1, 3],
      towards: [0, 1, 0],
      spread: 180,
      size: [0.5, 1.1],
      colors: ['#ffffff', DUST],
      alpha: [1, 0],
      look: 'ball',
      ...settings,
    },
  });

/**
 * E8 and guang call shown directly, without a Pop script, because a beam lasts as long as it is
 * fired and not for a fixed time. The springs get a node of their own round makeBigBits, whose
 * node already carries a scale and a height; the outer one stays at the origin.
 */
export const makeEffects = (): Object3D[] => [
  node(
    'E4_1',
    [0, 0, 0],
    pop(0.1, drawMuzzleFlash),
    puffs('puffs', { burst: 7, speed: [1.4, 2.6], size: [0.34, 0.8], life: [0.25, 0.5] }),
  ),
  node(
    'E5',
    [0, 0, 0],
    pop(0.16, (shape) => drawBurst(shape, { radius: 0.95, rays: 8, inner: 0.5, inks: [YELLOW, HOT] })),
    puffs('dust', { burst: 9, speed: [1.6, 3.4], size: [0.5, 1.1] }),
    makeChips('#f2dcb8', 7),
  ),
  node(
    'E5_1',
    [0, 0, 0],
    pop(0.12, (shape) => drawBurst(shape, { radius: 0.42, rays: 6, inner: 0.42, inks: [ORANGE, HOT] })),
    puffs('dust', { burst: 3, speed: [0.6, 1.4], size: [0.25, 0.5], life: [0.25, 0.4] }),
  ),
  withExtras(
    node(
      'E6',
      [0, 0, 0],
      pop(0.34, (shape) => {
        // Lifts, advances and tilts the whole star. Its long rays are scaled by 2.5 * 1.25 =
        // 3.125, and those of the heart by 0.62 of that, about 1.94. Keep the number of rays even,
        // or two long ones meet where the outline closes.
        shape.at([0, 0.5, 0.9], [0, 0, 9], 1, () =>
          drawBurst(shape, { radius: 2.5, rays: 14, inner: 0.66, inks: [YELLOW, HOT] }),
        );
      }),
      puffs('sparks', {
        burst: 14,
        look: 'streak',
        life: [0.3, 0.55],
        speed: [8, 15],
        spread: 80,
        size: [0.26, 0.1],
        gravity: 12,
        colors: [YELLOW, HOT],
      }),
      makeStars(),
    ),
    { scripts: [{ is: 'Fireball' }] },
  ),
  node(
    'E8',
    [0, 0, 0],
    ...shown('beam end', drawBeamEnd),
    puffs('sparks', {
      rate: 34,
      look: 'streak',
      life: [0.2, 0.4],
      speed: [4, 8],
      spread: 75,
      size: [0.22, 0.08],
      gravity: 10,
      colors: ['#ff9adf', '#ffffff'],
    }),
  ),
  node('guang', [0, 0, 0], ...shown('beam', drawBeam)),
  // Somebody large falls.
  node(
    'thud',
    [0, 0, 0],
    puffs('dust', {
      burst: 34,
      from: [8, 0.4, 13],
      speed: [1.5, 4],
      size: [1.2, 3],
      life: [0.6, 1.1],
    }),
  ),
  node('springs', [0, 0, 0], makeBigBits()),
];

/** Effects for levels to come: smoke behind somebody who runs, and a grenade. */
export const makeFurtherEffects = (): Object3D[] => [
  node('E1', [0, 0, 0], puffs('smoke', { burst: 6, speed: [0.5, 1.4], size: [0.3, 0.8] })),
  node(
    'E14',
    [0, 0, 0],
    puffs('fire', { burst: 16, speed: [2, 5], size: [0.7, 1.7], colors: [YELLOW, ORANGE, HOT] }),
    puffs('smoke', { burst: 12, speed: [1, 3], size: [0.6, 1.8], life: [0.6, 1] }),
  ),
];

/**
 * Gives a list, ready to be spread among the children of a node.
 */
function shown(name: string, draw: (shape: Shape) => void): Object3D[] {
  const part = new Part(name, draw, { material: GLOW });
  return [part.show(part.middle)];
}
