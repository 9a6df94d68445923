/*
 * Describes the city at sunset: colours and light as plain data, and a decorate function that
 * fills the land with a crossing, cars, lights, trees and a skyline. Near things go into `things`,
 * the crossing into `ground`, and the towers into `far` and `glow`.
 */
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawTree } from '../things/plants.ts';
import { drawCrossing, drawSkyScraper, drawToyCar, drawTrafficLight } from '../things/street.ts';

/** Sunset in the city, with the sun exactly behind whoever comes down the road. */
export const city: Place = {
  sky: { top: '#f2786a', high: '#ffb35c', low: '#ffcf6e', horizon: '#ffc27a' },
  glow: { ink: '#fff3b8', at: [-4, 9], wide: 15, strength: 1 },
  sun: { at: [-6, 30, 240], radius: 34, ink: '#fff6cf' },
  fog: [40, 190],
  light: { sky: '#ffe2c8', floor: '#d89ab0', soft: 1.95, sun: '#ffcf9a', strength: 2.4, from: [7, 7, -5] },
  shadow: { ink: '#7a4a7c', strength: 0.55 },
  floor: ['#e9b489', '#f0bf94'],
  road: { ink: '#8f88b4', rim: '#ffe2c0', dash: '#fff0d2', wide: 5.4 },
  decorate(land) {
    const { ground, things, far, glow } = land;
    // Width and ink repeat those of `road`, so change them together. The last argument names the
    // shape the callback draws into; calls that draw into `things` leave it out.
    land.stand([[1.6, 12.4, 1, 2]], () => drawCrossing(ground, 5.4, '#fff0d2'), ground);
    land.stand([[6.2, 15, 1, 206]], () => drawToyCar(things, '#ffd23f'));
    land.stand([[-5, 18.5, 1, 160]], () => drawToyCar(things, '#4fd0c0'));
    const lights: Standing[] = [
      [-3.4, 12.6, 1, 0],
      [5.2, 34, 1, 0],
    ];
    land.stand(lights, () => drawTrafficLight(things));
    const trees: Standing[] = [
      [6.6, 19.5],
      [-6.4, 14, 1.05],
      [-6, 23],
      [5.6, 40, 1.2],
      [-6.2, 44, 1.2],
    ];
    land.stand(trees, () => drawTree(things, '#5aa888', { balls: 1 }));
    // Place, width, height and ink of each tower. The middles stay at least 13 from the centre
    // line, which leaves the view down the road open for the sun.
    for (const [x, z, wide, high, ink] of [
      [26, 45, 7, 17, '#2f8494'],
      [-15, 45, 7, 21, '#c8607a'],
      [13, 60, 8, 24, '#c8607a'],
      [-13, 66, 8, 26, '#2f8494'],
      [25, 66, 9, 22, '#3f7f9c'],
      [-27, 72, 10, 30, '#a8567c'],
      [22, 84, 10, 32, '#a8567c'],
      [-18, 92, 9, 27, '#3f7f9c'],
      [38, 90, 10, 28, '#2f8494'],
      [-40, 90, 10, 24, '#c8607a'],
    ] as const)
      drawSkyScraper(far, glow, { at: [x, z], wide, high, ink, light: '#ffe69a' });
  },
};
