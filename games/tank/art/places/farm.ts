/*
 * Describes the farm in autumn: colours and light as data, and a decorate function that lays
 * fields and wheat on both sides of the road, then places bales, pumpkins, trees and a fence. Barn
 * and hills go into the far shape, while the windmill is only noted in the land's list.
 */
import { drawPatch } from '../land/ground.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawBarn, drawHay, drawPumpkin, drawScarecrow, drawWheat } from '../things/farm.ts';
import { drawTree } from '../things/plants.ts';
import { drawFence, drawHill, type Hill } from '../things/yard.ts';

/**
 * Picked by `nth % 3`, so the 3 has to follow the length of this list.
 */
const LEAVES = ['#ff9a3c', '#f2b53a', '#e8743c'];

/** A golden evening in autumn. */
export const farm: Place = {
  sky: { top: '#8cc9ea', high: '#ffd9a0', low: '#ffe2a8', horizon: '#ffe0a4' },
  glow: { ink: '#fff3c4', at: [14, 9], wide: 16, strength: 0.9 },
  fog: [35, 200],
  clouds: { seed: 5, count: 7, top: '#fff6e2', foot: '#ffc79a' },
  light: {
    sky: '#fff0d8',
    floor: '#f0b070',
    soft: 2,
    sun: '#ffd494',
    strength: 2.5,
    from: [7, 7.6, -4.5],
  },
  shadow: { ink: '#a0674f', strength: 0.55 },
  floor: ['#c9c85a', '#d6d066'],
  road: { ink: '#dca463', rim: '#f3d9a0' },
  decorate(land) {
    const { ground, things, far } = land;
    for (const side of [1, -1]) {
      for (let field = 0; field < 6; field++)
        drawPatch(
          ground,
          [side * (12.5 + field * 0.9), 14 + field * 9.5],
          [4.6, 4.2],
          field % 2 ? '#f2c84b' : '#e8b53f',
          { wobble: 0.05 },
        );
      for (let row = 0; row < 3; row++)
        for (let nth = 0; nth < 9; nth++) {
          // Runs from 14 to 38.8. On the right the gap around 43 takes out the last bunch alone;
          // on the left the gap around 31 takes out four, from 26.4 to 35.7.
          const z = 14 + nth * 3.1;
          // Not where the houses stand.
          if (Math.abs(z - (side > 0 ? 43 : 31)) < 5) continue;
          // The rows drift outward with distance: the first is 10.26 from the middle at z = 14 and
          // would be about 12.5 at 38.8.
          land.stand([[side * (9 + row * 1.6 + z * 0.09), z, 1, nth * 40]], () => drawWheat(things));
        }
    }
    const bales: Standing[] = [
      [6.6, 16, 1.1, 30],
      [-5.4, 17.5, 1, 80],
      [-10.8, 24, 1.2, 10],
      [7.6, 31, 1.1, 60],
    ];
    land.stand(bales, () => drawHay(things));
    // A bale on top of the first one. It needs a height, which a Standing doesn't have, so it is
    // placed with `at`.
    things.at([6.7, 1.7, 16.1], [0, 70, 0], 1, () => drawHay(things));
    const pumpkins: Standing[] = [
      [5.4, 12.6, 1.1],
      [4.4, 13.4, 0.8],
      [-5.8, 12, 1.2],
      [-6.8, 12.8, 0.9],
      [5.2, 35],
      [6.4, 47, 1.2],
    ];
    land.stand(pumpkins, () => drawPumpkin(things));
    land.stand([[-8.6, 19.5, 1.3, 14]], () => drawScarecrow(things));
    const trees: Standing[] = [
      [8.2, 22, 1.25],
      [13, 34, 1.4],
      [-13.4, 39, 1.4],
      [3.6, 54, 1.2],
      [-9.4, 52, 1.3],
      [9.5, 58, 1.4],
      [-12, 66, 1.5],
      [16, 66, 1.6],
    ];
    land.stand(trees, (nth) => drawTree(things, LEAVES[nth % 3]!));
    drawFence(things, [-4.6, 23.4], [-10.6, 25.4], '#c98d4b');

    land.stand([[-20, 84, 2.2, -16]], () => drawBarn(far, '#c4593f'), far);
    // Not drawn here but handed over as a record, with its place as a full point, height in the
    // middle.
    land.mills.push({ at: [24, 0, 86], turned: 20, size: 2 });
    const hills: Hill[] = [
      [58, 104, 50, 16],
      [-62, 110, 50, 18],
      [4, 126, 60, 12],
    ];
    for (const hill of hills) drawHill(far, hill, '#e6c262', '#f6da86');
  },
};
