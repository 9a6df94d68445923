/*
 * Describes the funfair at night: a dark sky with stars, and a decorate function that sets up
 * tents, a Ferris wheel, lamp posts and strings of bulbs. Whatever shines is drawn into `glow`,
 * apart from the solid it belongs to, so both halves have to be placed alike. Town lights are
 * scattered at the end from a row of random numbers.
 */
import { numbers } from '../../../../engine/random.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import type { Spot, Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import {
  drawBulbs,
  drawFerrisBulbs,
  drawFerrisWheel,
  drawLamp,
  drawLampPost,
  drawTent,
} from '../things/fair.ts';
import { drawTree } from '../things/plants.ts';
import { drawHill, type Hill } from '../things/yard.ts';

/**
 * The order matters: strings join each lamp to the next one in this list. The lamps under `night`
 * are a list of their own and don't follow when a post is moved.
 */
const LAMPS: Spot[] = [
  [4.8, 14],
  [-6.4, 19],
  [5.2, 27],
  [-4.6, 35.4],
  [6.8, 43],
  [-6, 52],
];
/** Strings of bulbs hang from lamp to lamp, that high. */
const STRINGS = { count: 3, high: 3.9, bulbs: 15 };
/**
 * Shared by the wheel and its bulbs, which are drawn into different shapes and would come apart if
 * their places differed.
 */
const WHEEL: Standing = [-13.5, 58, 1.75, -14];

/** A blue night with warm bulbs. */
export const funfair: Place = {
  sky: { top: '#13275e', high: '#1d4588', low: '#2f74ae', horizon: '#58a4c4' },
  fog: [35, 190],
  stars: 240,
  light: { sky: '#b9c8ff', floor: '#a08ad0', soft: 2.15, sun: '#ffe0ae', strength: 1.9 },
  shadow: { ink: '#2c3c86' },
  night: {
    ink: '#8f9cd6',
    lamps: [
      [4.8, 14, 7],
      [-6.4, 19, 7],
      [5.2, 27, 7],
      [-2, 34, 8],
      [6.8, 43, 8],
      [-6, 52, 9],
      [0, 3, 8],
    ],
  },
  floor: ['#3f9f8c', '#4bb096'],
  road: { ink: '#f0c68a', rim: '#ffe6b4', dash: '#fff3d0' },
  decorate(land) {
    const { things, far, glow } = land;
    land.stand([[-9.8, 24.5, 1.2, -10]], () => drawTent(things, ['#ffffff', '#ff8ac4']));
    land.stand([[12.4, 24, 1.1, 12]], () => drawTent(things, ['#ffe27a', '#38c4d6']));
    land.stand([[12, 54, 1.6, 0]], () => drawTent(things, ['#ffffff', '#ff9a4a']));
    land.stand([WHEEL], () => drawFerrisWheel(things));
    land.stand([WHEEL], () => drawFerrisBulbs(glow), glow);
    const lamps = LAMPS.map(([x, z]): Standing => [x, z, 1.05, 0]);
    land.stand(lamps, () => drawLampPost(things));
    land.stand(lamps, () => drawLamp(glow), glow);
    const ends = LAMPS.map(([x, z]): Point => [x, STRINGS.high, z]);
    // Three strings use the first four lamps. The count has to stay below the number of lamps, as
    // string `nth` ends at lamp `nth + 1`.
    for (let nth = 0; nth < STRINGS.count; nth++)
      drawBulbs(things, glow, ends[nth]!, ends[nth + 1]!, STRINGS.bulbs);
    const trees: Standing[] = [
      [7.6, 11.4],
      [-8, 12, 1.05],
      [14, 40, 1.4],
      [-15.5, 36, 1.5],
      [8, 62, 1.5],
    ];
    land.stand(trees, (nth) => drawTree(things, nth % 2 ? '#37a88c' : '#2f9a80'));

    const hills: Hill[] = [
      [50, 100, 46, 16],
      [-52, 104, 46, 18],
      [0, 124, 60, 12],
    ];
    for (const hill of hills) drawHill(far, hill, '#2f6f9c', '#3f86b0');
    // Lights of the town behind it.
    const random = numbers(3);
    for (let nth = 0; nth < 60; nth++) {
      // Up to 60 to either side, 1 to 8 high and 84 to 92 away.
      const at = [(random() * 2 - 1) * 60, 1 + random() * 7, 84 + random() * 8] as const;
      ball(glow, [...at], 0.34, ['#ffe27a', '#ff8ac4', '#7fe3ff'][nth % 3]!, { seg: 5, rings: 4 });
    }
  },
};
