/*
 * Describes the harbour: a water floor with the road and sandy islands raised above it, and a
 * decorate function that adds containers, a crane, a lighthouse, ducks and foam. Height 0 is the
 * water, so things on land start from HIGH, and floating ones do not.
 */
import { numbers } from '../../../../engine/random.ts';
import { WHITE } from '../inks.ts';
import { drawPatch } from '../land/ground.ts';
import type { Place } from '../land/Place.ts';
import { drawContainer, drawCrane, drawDuck, drawFoam, drawLighthouse } from '../things/harbour.ts';

/** Islands and road lie higher than the water. */
const HIGH = 0.24;
const SAND = '#f3d2a0';

/** A bath tub with turquoise water, foam, and a duck. */
export const harbour: Place = {
  sky: { top: '#3fbdf0', high: '#6fd8f5', low: '#c9f6fa', horizon: '#d9fbf7' },
  fog: [40, 210],
  clouds: { seed: 17, count: 6 },
  light: { sky: '#e2fbff', floor: '#c8f0e6', soft: 2.15, sun: '#fff0d0', strength: 2.1 },
  shadow: { ink: '#3f7fae' },
  floor: ['#3cc6de', '#4fd2e4'],
  road: { ink: '#ecc48c', rim: '#ffffff', dash: '#fff3dc', wide: 5.4 },
  high: HIGH,
  decorate(land) {
    const { ground, things, far } = land;
    // Place and size of each island. They lie 0.04 lower than HIGH, so the road stays on top where
    // the two meet.
    for (const [x, z, wide, deep] of [
      [0, -2, 10, 9],
      [-8.8, 34, 6.4, 7],
      [9.6, 41, 6.4, 6.6],
      [-8, 17, 5, 4.6],
      [9.4, 22, 5, 5.4],
      [-15.5, 62, 4, 4],
    ] as const)
      drawPatch(ground, [x, z], [wide, deep], SAND, {
        high: HIGH - 0.04,
        edge: WHITE,
        wobble: 0.05,
        points: 26,
      });
    // The third container stands on the first two: it is 1.9 higher, and its z of 17.4 lies
    // between their 16 and 19.
    for (const [x, y, z, ink, turned] of [
      [-7.4, 0, 16, '#ff9a3c', 70],
      [-8.6, 0, 19, '#4f9ff0', 84],
      [-8, 1.9, 17.4, '#ffd23f', 76],
      [9.6, 0, 23, '#4fd08a', 110],
      [9.2, 0, 19.6, '#ffffff', 96],
    ] as const)
      things.at([x, HIGH + y, z], [0, turned, 0], 1, () => drawContainer(things, ink));
    land.stand([[13.4, 30, 1.1, -66]], () => drawCrane(things));
    // Heights below 0 sink the ducks a little into the water, the bigger ones deeper.
    for (const [x, y, z, size, turned] of [
      [-11.5, -0.3, 25.5, 1.9, -24],
      [6.6, -0.15, 15.5, 0.8, 30],
      [7.9, -0.1, 14.6, 0.55, 20],
    ] as const)
      things.at([x, y, z], [0, turned, 0], size, () => drawDuck(things));
    land.stand([[-15.5, 62, 1.7, 0]], () => drawLighthouse(things));

    const random = numbers(6);
    // Foam is strewn up to 1.7 sideways and 0.8 along around each place. The far foam draws on the
    // same row of random numbers, so changing a count here moves that as well.
    for (const [x, z, count] of [
      [5.6, 11, 7],
      [-6.4, 26.6, 7],
      [-5.6, 42, 8],
      [6.4, 50, 9],
      [-10, 62, 12],
      [11, 62, 12],
    ] as const)
      for (let nth = 0; nth < count; nth++) {
        const at = [x + (random() - 0.5) * 3.4, 0, z + (random() - 0.5) * 1.6] as const;
        drawFoam(things, [...at], 0.3 + random() * 0.45);
      }
    for (let nth = 0; nth < 46; nth++) {
      const at = [(random() * 2 - 1) * 78, -1, 92 + random() * 26] as const;
      drawFoam(far, [...at], 5 + random() * 8);
    }
    far.at([12, -2, 92], [0, 14, 0], 6, () => drawDuck(far));
  },
};
