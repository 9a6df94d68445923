/*
 * Gives the land a navy sky with stars and yellow ground, and fills it when decorate is called.
 * Craters go into the ground shape, cheeses, a rocket and rocks into the near shape, and hills
 * into the far one. The planet comes last and goes into the glow shape: first one big ball of
 * water, then flattened green balls set into the side that faces the player.
 */
import { mix } from '../../../../tools/art/shape/colors.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawCheese, drawHole, drawMoonRocket } from '../things/moon.ts';
import { drawHill, drawRock, type Hill } from '../things/yard.ts';

/** The blue planet: where it hangs, and how large it is. */
const PLANET = { x: 36, y: 92, z: 300, radius: 34 };

/** Yellow ground under a navy sky. */
export const moon: Place = {
  sky: { top: '#131748', high: '#20276e', low: '#3d49a8', horizon: '#5f6fd0' },
  fog: [60, 260],
  stars: 300,
  light: { sky: '#dfe6ff', floor: '#ffcf6a', soft: 2, sun: '#fff4d8', strength: 2.5, from: [7, 7, -5] },
  shadow: { ink: '#a5683e', strength: 0.6 },
  floor: ['#ffcf4a', '#ffda66'],
  rock: '#ffb648',
  road: { ink: '#fff0b4', rim: '#fff8da', dash: '#ffc23a' },
  decorate(land) {
    const { ground, things, far, glow } = land;
    // The third number is the crater's own radius, handed to drawHole; the place itself keeps a
    // scale of 1.
    for (const [x, z, radius] of [
      [8.8, 11, 1.8],
      [-7.6, 14, 1.5],
      [9.6, 22, 2.5],
      [-9.8, 22.5, 2.2],
      [-3.2, 21, 1],
      [12, 33, 2.4],
      [5.6, 30.6, 1.2],
      [-13, 42, 2.8],
      [6.6, 54, 2.4],
      [-7, 58, 2.6],
      [13, 62, 3.2],
      [-4.4, 11, 0.8],
      [4.4, 18, 0.7],
    ] as const)
      ground.at([x, 0, z], [0, 0, 0], 1, () => drawHole(ground, radius, '#ffc23a', '#ffe389'));
    const cheeses: Standing[] = [
      [-13.6, 26, 1.2, 30],
      [15.6, 34, 1.5, -20],
      [-15, 60, 2.4, 10],
    ];
    land.stand(cheeses, () => drawCheese(things));
    land.stand([[11.6, 52, 1.35, 0]], () => drawMoonRocket(things));
    const rocks: Standing[] = [
      [6.4, 13.6, 0.9],
      [-6.6, 18.6, 1.1],
      [7.8, 27.4, 0.8],
      [-8, 47, 1.2],
    ];
    land.stand(rocks, () => drawRock(things, '#ffc650'));
    const hills: Hill[] = [
      [44, 90, 34, 15],
      [-46, 96, 38, 18],
    ];
    for (const hill of hills) drawHill(far, hill, '#ffcb4e', '#ffe08a');
    drawHill(far, [0, 116, 46, 9], '#f5b84a', '#ffd874');

    const { x, y, z, radius } = PLANET;
    // Shades the ball by direction, lighter towards the top and a little towards one side. With up
    // and aside at 0 the mix is 0.5; with up at -1 and aside at -0.5 it would be -0.15, which
    // Math.max raises to 0.
    const water = (aside: number, up: number) =>
      mix('#2f6fd0', '#8fdcff', Math.max(0, up * 0.5 + 0.5 + aside * 0.3));
    ball(glow, [x, y, z], radius, water, { seg: 26, rings: 18 });
    for (const [aside, up, size] of [
      [-12, 8, 9],
      [8, -6, 11],
      [2, 16, 7],
      [-14, -10, 7],
      [20, 6, 6],
    ] as const) {
      // Depth of the ball's surface at this offset, by Pythagoras. For -12 and 8 it is the root of
      // 1156 - 144 - 64, about 30.8, so the land's middle lies at z 270.2, 1 behind the surface.
      // An offset beyond the radius would give NaN.
      const ahead = Math.sqrt(radius ** 2 - aside ** 2 - up ** 2);
      ball(glow, [x + aside, y + up, z + 1 - ahead], [size, size * 0.6, 2.2], '#7fdc8a', {
        seg: 14,
        rings: 8,
      });
    }
  },
};
