/*
 * Gives the land its pastel colours and a road of a set width, and fills it when decorate is
 * called. Crossings are drawn on the ground, then trees, traffic lights, parked toy cars and
 * strewn bushes in the near shape. A skyline of towers goes into the far shape.
 */
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawBush, drawTree } from '../things/plants.ts';
import { drawCrossing, drawSkyScraper, drawToyCar, drawTrafficLight } from '../things/street.ts';

const BLOSSOMS = ['#ff9ccb', '#ffb8da', '#7fd67a'];

/** Sweet spring streets. */
export const town: Place = {
  sky: { top: '#63bcf7', high: '#8fd3ff', low: '#d8f0ff', horizon: '#ffeaf2' },
  fog: [45, 220],
  clouds: { seed: 12, foot: '#ffe0ee' },
  light: { sky: '#dcefff', floor: '#f0c7a6', soft: 2.15, sun: '#fff0d0', strength: 2.1 },
  shadow: { ink: '#7d7fb8' },
  floor: ['#b9ecc4', '#c9f3cf'],
  road: { ink: '#c3c9e6', rim: '#fff6ee', dash: '#ffffff', wide: 4.6 },
  decorate(land) {
    const { ground, things, far } = land;
    const crossings: Standing[] = [
      [1.9, 11.5, 1, 4],
      [-1.4, 36, 1, 0],
    ];
    // The 4.6 repeats the road's wide above: change both together, or the stripes no longer fit
    // the road. As the crossings are drawn into the ground, stand is given that shape too.
    land.stand(crossings, () => drawCrossing(ground, 4.6), ground);
    const trees: Standing[] = [
      [6, 13, 1.1],
      [-5.6, 15, 1.2],
      [-6.2, 22.5],
      [5.6, 36, 1.15],
      [-4.8, 56, 1.2],
      [7.4, 56, 1.2],
      [12, 60, 1.4],
      [-13, 62, 1.5],
      [14, 38, 1.3],
      [-14, 40, 1.3],
    ];
    land.stand(trees, (nth) => drawTree(things, BLOSSOMS[nth % 3]!));
    const lights: Standing[] = [
      [-2.6, 13.5, 1, 0],
      [4.6, 34, 1, 0],
    ];
    land.stand(lights, () => drawTrafficLight(things));
    land.stand([[5.3, 17.5, 1, 190]], () => drawToyCar(things, '#38c4d6'));
    land.stand([[-4.2, 35.6, 1, 184]], () => drawToyCar(things, '#ff9a3c'));
    // The colour follows the number from strew, as the inner call stands a single bush.
    land.strew(9, { seed: 7, to: 50, clear: 4 }, (x, z, nth) =>
      land.stand([[x, z, 0.7]], () => drawBush(things, '#6cc97a', nth % 2 ? '#ff8fc0' : '#ffffff')),
    );
    // Each row holds place, width, height and colour; equal colours are kept apart in the row of
    // towers.
    for (const [x, z, wide, high, ink] of [
      [26, 78, 9, 15, '#ffc0d4'],
      [15, 92, 8, 20, '#ffe09a'],
      [-16, 84, 9, 17, '#a8e4d6'],
      [-28, 92, 10, 24, '#c0d8ff'],
      [38, 96, 10, 26, '#c0d8ff'],
      [2, 104, 9, 14, '#ffd0b0'],
      [-42, 80, 10, 15, '#ffc0d4'],
    ] as const)
      drawSkyScraper(far, far, { at: [x, z], wide, high, ink, light: '#ffffff' });
  },
};
