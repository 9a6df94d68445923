/*
 * Places the sweets in two groups, both drawn into the shape that is passed in. The bay lies from
 * z 27.5 to 100 and leaves the middle free, with no place nearer to x = 0 than 8.7. The harbour
 * lies behind the origin, from z -28 to -76, and does fill the middle.
 */
import type { ToyShape } from '../../ToyShape.ts';
import type { Shore } from '../Shore.ts';
import { drawAirship } from './airship.ts';
import { MINT, PINK, SUGAR } from './colors.ts';
import { drawCupcake, drawIceCream } from './cones.ts';
import { drawDoughnut } from './doughnut.ts';
import { drawLollipops } from './lollipop.ts';
import { drawPudding } from './pudding.ts';

/** Everything is sweet, and a pudding wobbles. */
export default { drawBay, drawHarbour } satisfies Shore;

function drawBay(shape: ToyShape): void {
  drawPudding(shape, { x: 11.6, z: 38, turned: 200, size: 1.1 });
  drawIceCream(shape, { x: -15.5, z: 78, turned: 165, size: 1.15 });
  // The two mounds take the same inks in opposite order, so the tall lollipop is pink here and
  // mint on the next.
  drawLollipops(shape, { x: 17, z: 70, turned: 190, size: 1.3 }, [PINK, MINT]);
  drawLollipops(shape, { x: 25, z: 96, turned: 165, size: 1.8 }, [MINT, PINK]);
  drawCupcake(shape, { x: -17.5, z: 60, size: 0.95 });
  drawDoughnut(shape, { x: 8.7, z: 27.5, size: 0.75 }, MINT);
  // Names no icing, so it gets the default, PINK.
  drawDoughnut(shape, { x: -9.4, z: 31, size: 0.95 });
  drawDoughnut(shape, { x: -12.2, z: 42, size: 1.2 }, MINT);
  drawDoughnut(shape, { x: 9.8, z: 51, size: 1.1 });
  drawDoughnut(shape, { x: -9.6, z: 57, size: 1.15 }, SUGAR);
  // The nearer airship is lower and smaller than the farther one, and they are turned opposite
  // ways.
  drawAirship(shape, { x: 11, y: 13, z: 66, turned: 15, size: 0.85 });
  drawAirship(shape, { x: -11, y: 16, z: 100, turned: -15, size: 1.1 });
}

function drawHarbour(shape: ToyShape): void {
  drawIceCream(shape, { x: 6, z: -72, size: 0.88 });
  drawCupcake(shape, { x: -5.4, z: -72, size: 1.05 });
  // Almost in the middle, at x 0.6, and 4 further back than the ice cream and the cupcake on
  // either side.
  drawPudding(shape, { x: 0.6, z: -76, size: 1.15 });
  drawLollipops(shape, { x: 15, z: -54, size: 1.1 }, [MINT, PINK]);
  drawLollipops(shape, { x: -16, z: -50, size: 1.1 }, [PINK, MINT]);
  drawAirship(shape, { x: -10.5, y: 12, z: -50, turned: 20 });
  drawDoughnut(shape, { x: 9, z: -28, size: 1.2 });
}
