/*
 * Gives the land its cold colours and fills it when decorate is called. A frozen patch, firs,
 * snowmen, an igloo and striped poles stand near the road, with two rows of white-topped hills
 * behind them. Last, small white balls are scattered through the air in the glow shape, from
 * numbers that start at a fixed seed.
 */
import { numbers } from '../../../../engine/random.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import { WHITE } from '../inks.ts';
import { drawPatch } from '../land/ground.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawFir } from '../things/plants.ts';
import { drawIgloo, drawSnowman, drawStripedPole } from '../things/winter.ts';
import { drawHill, type Hill } from '../things/yard.ts';

const GREENS = ['#3f9f7f', '#4fae8a', '#358a78'];
const FLAKES = 90;

/** Clear cold, and a pink horizon. */
export const snow: Place = {
  sky: { top: '#7aa9f7', high: '#9fc4ff', low: '#d9e4ff', horizon: '#ffe6ee' },
  fog: [40, 200],
  clouds: { seed: 8, foot: '#f6d3e4' },
  light: { sky: '#e6efff', floor: '#d6ccf2', soft: 2.15, sun: '#ffe9d6', strength: 2 },
  shadow: { ink: '#6f8fd6', strength: 0.42 },
  floor: ['#e3ecfb', '#eff4ff'],
  road: { ink: '#b9cdf0', rim: '#ffffff', dash: '#eaf2ff' },
  decorate(land) {
    const { ground, things, far, glow } = land;
    drawPatch(ground, [-9.4, 22], [4.2, 3], '#a6e2fb', { edge: WHITE });
    // A small, paler streak within the patch above, raised a little so that the two surfaces don't
    // lie in one plane and flicker.
    drawPatch(ground, [-10, 22.6], [1.6, 0.7], '#c8f0ff', { high: 0.03 });
    const firs: Standing[] = [
      [6.6, 10.5],
      [9.6, 17.5, 1.4],
      [12.4, 22, 1.5],
      [-7.4, 11, 0.95],
      [-12.8, 29, 1.6],
      [-15, 35, 1.5],
      [13.6, 40, 1.6],
      [-4.8, 49, 1.2],
      [9.2, 55, 1.6],
      [-9.6, 57, 1.6],
      [14, 63, 1.8],
      [-15, 66, 1.8],
      [5, 72, 1.6],
    ];
    land.stand(firs, (nth) => drawFir(things, GREENS[nth % 3]!, WHITE));
    const snowmen: Standing[] = [
      [6, 17.5, 1.1, 18],
      [-9.9, 28.4, 0.9, -26],
    ];
    land.stand(snowmen, () => drawSnowman(things));
    land.stand([[10.6, 46, 1.3, 20]], () => drawIgloo(things));
    const poles: Standing[] = [
      [5.2, 21.5, 0.8],
      [-1.6, 18.6, 0.8],
      [-4.8, 31, 0.8],
      [5.6, 36, 0.8],
    ];
    land.stand(poles, () => drawStripedPole(things, '#ff7a8f', WHITE, '#ffcf2e'));

    const near: Hill[] = [
      [50, 96, 40, 24],
      [-50, 104, 44, 30],
    ];
    const distant: Hill[] = [
      [6, 130, 50, 26],
      [-96, 124, 46, 40],
      [92, 128, 50, 38],
    ];
    for (const hill of near) drawHill(far, hill, '#d3e0fa', WHITE);
    for (const hill of distant) drawHill(far, hill, '#dfe2fb', WHITE);
    // Each flake draws four numbers, in the order z, x, y, size. Another draw, or another order,
    // would move the flakes that follow.
    const random = numbers(31);
    for (let flake = 0; flake < FLAKES; flake++) {
      // The depth comes first because the room for x and y grows with it. At z -4 a flake lies
      // within 4.7 of the middle and at most 7.3 high; at z 36 it is within 16.7 and at most 19.3
      // high, so the flakes fill a space that widens with distance.
      const z = -4 + random() * 40;
      const x = (random() * 2 - 1) * (2 + (z + 13) * 0.3);
      const y = 0.5 + random() * (5 + (z + 10) * 0.3);
      // Few segments are enough for balls this small, and there are ninety of them.
      ball(glow, [x, y, z], 0.05 + 0.05 * random(), WHITE, { seg: 5, rings: 4 });
    }
  },
};
