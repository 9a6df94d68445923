/*
 * Describes the jungle: close, pale mist, and a decorate function that lays a pond with lilies
 * beside the road, then sets fans, vine trees and mushrooms in turning colours. Temple and hills
 * go into the far shape as the backdrop.
 */
import { drawPatch } from '../land/ground.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawFan, drawMushroom, drawVineTree } from '../things/plants.ts';
import { drawTemple } from '../things/temple.ts';
import { drawHill, type Hill } from '../things/yard.ts';

/**
 * Each of these three lists is picked from by `nth % 3`, so they need three inks apiece, or the 3
 * has to change with them.
 */
const FANS = ['#3fae52', '#58c25a', '#2f9a5c'];
const CROWNS = ['#3f9f52', '#4fb05a', '#37906a'];
const HATS = ['#ff9a5a', '#ffd23f', '#ff8fc0'];

/** Warm mist among giant leaves. */
export const jungle: Place = {
  sky: { top: '#6fd6c4', high: '#a6ecd0', low: '#c6f5d6', horizon: '#c2f0cf' },
  glow: { ink: '#fffbd0', at: [-14, 16], wide: 20, strength: 0.8 },
  fog: [18, 125],
  light: { sky: '#e8ffe2', floor: '#a8c878', soft: 2.05, sun: '#fff0b0', strength: 2.3 },
  shadow: { ink: '#2f6a6a', strength: 0.55 },
  floor: ['#56ab58', '#64ba60'],
  road: { ink: '#e0bf82', rim: '#a7cf6a' },
  decorate(land) {
    const { ground, things, far } = land;
    drawPatch(ground, [11, 20], [6, 3.6], '#4fc8c0', { edge: '#a7cf6a' });
    // Leaves step 1.5 to the right and change between z 19.4 and 21. The height of 0.06 lifts them
    // off the pond, which would otherwise hide them.
    for (let lily = 0; lily < 5; lily++)
      drawPatch(ground, [9 + lily * 1.5, 19.4 + (lily % 2) * 1.6], [0.6, 0.5], '#8fdc6a', {
        high: 0.06,
        points: 10,
      });
    const fans: Standing[] = [
      [7.4, 10.2, 1.2],
      [-7.4, 9.6, 1.15],
      [8, 27, 1.4],
      [-6.8, 17.5, 1.3],
      [-12, 25, 1.7],
      [12.6, 30, 1.7],
      [6.6, 51, 1.6],
      [-8, 55, 1.7],
    ];
    land.stand(fans, (nth) => drawFan(things, FANS[nth % 3]!));
    const trees: Standing[] = [
      [-10.4, 16.5, 1.25],
      [12.6, 24, 1.5],
      [-14, 30, 1.6],
      [16.6, 38, 1.7],
      [-13.4, 44, 1.6],
      [8, 58, 1.6],
      [-10, 62, 1.7],
      [15, 54, 1.8],
    ];
    land.stand(trees, (nth) => drawVineTree(things, CROWNS[nth % 3]!));
    const mushrooms: Standing[] = [
      [5.8, 14.2],
      [6.8, 15.2, 0.65],
      [-5.6, 13.4, 0.8],
      [-6.2, 23.6, 1.1],
      [-7.6, 24.6, 0.7],
    ];
    land.stand(mushrooms, (nth) => drawMushroom(things, HATS[nth % 3]!));
    // Drawn into `far` and placed there too; the two have to name the same shape.
    land.stand([[3, 86, 2.6, -6]], () => drawTemple(far), far);
    // The hills stand 44 to either side and leave the middle free for the temple.
    const hills: Hill[] = [
      [44, 92, 34, 26],
      [-44, 92, 34, 28],
    ];
    for (const hill of hills) drawHill(far, hill, '#5fb46a', '#8fd67a');
  },
};
