/*
 * Sets out the toys of one shore in two groups, each drawn into the shape it is given. The bay
 * lies at positive z, from 27.5 to 110, and the harbour at negative z, from -22 to -82. The middle
 * stays open: no toy has its place nearer to x = 0 than 8.6 in the bay or 7 in the harbour.
 */
import type { ToyShape } from '../../ToyShape.ts';
import { drawHotAirBalloon } from '../../toys/balloon.ts';
import { drawBoat, drawBuoy, drawSwimRing } from '../../toys/boats.ts';
import { drawDuck } from '../../toys/duck.ts';
import { drawIsland, drawLighthouse } from '../../toys/islands.ts';
import type { Shore } from '../Shore.ts';

/** Where it all begins: ducks, boats and balloons. */
export default { drawBay, drawHarbour } satisfies Shore;

function drawBay(shape: ToyShape): void {
  drawDuck(shape, { x: 11.8, z: 38, turned: 205, size: 1.25 });
  drawBuoy(shape, { x: -9.4, z: 31, size: 1.1 }, '#ff5a5f');
  drawBuoy(shape, { x: 8.6, z: 27.5, size: 0.8 }, '#ffcf2e');
  drawSwimRing(shape, { x: -11.5, z: 41, size: 1.2 }, '#ff7ab0');
  drawBoat(shape, { x: -17, z: 60, turned: 30, size: 1.5 }, '#ff5a5f');
  drawBoat(shape, { x: 24, z: 92, turned: -50, size: 1.6 }, '#2fb5f5');
  drawIsland(shape, { x: 18, z: 68, radius: 5, rocks: true });
  drawIsland(shape, { x: -33, z: 110, radius: 8, palms: 3, seed: 7 });
  drawLighthouse(shape, { x: -19, z: 84, size: 1.25 });
  // The farther a balloon, the higher and larger: y 17 at z 64, 21 at 88 and 26 at 110, with sizes
  // from 1.2 to 1.4. White is listed twice, to keep red and yellow apart.
  drawHotAirBalloon(shape, { x: 11.5, y: 17, z: 64, turned: 80, size: 1.2 }, [
    '#ff5a5f',
    '#ffffff',
    '#ffcf2e',
    '#ffffff',
  ]);
  drawHotAirBalloon(shape, { x: -19, y: 21, z: 88, turned: 30, size: 1.3 }, ['#2fb5f5', '#ffffff']);
  drawHotAirBalloon(shape, { x: 30, y: 26, z: 110, turned: 10, size: 1.4 }, ['#a77bff', '#ffe27a']);
}

function drawHarbour(shape: ToyShape): void {
  drawDuck(shape, { x: 9, z: -28, turned: 20, size: 1.3 });
  drawBuoy(shape, { x: -7, z: -22 }, '#ff5a5f');
  drawIsland(shape, { x: -15, z: -52, radius: 5, rocks: true });
  drawIsland(shape, { x: 17, z: -64, radius: 6, palms: 3, seed: 7 });
  drawBoat(shape, { x: -11, z: -40, turned: 120, size: 1.4 }, '#ff5a5f');
  // Nearer than those of the bay, so lower too: y 15 and 19.
  drawHotAirBalloon(shape, { x: -10, y: 15, z: -54, turned: -70, size: 1.2 }, [
    '#ff5a5f',
    '#ffffff',
    '#ffcf2e',
    '#ffffff',
  ]);
  drawHotAirBalloon(shape, { x: 13, y: 19, z: -72, turned: 90, size: 1.3 }, ['#2fb5f5', '#ffffff']);
  drawLighthouse(shape, { x: 9, z: -82, size: 1.2 });
}
