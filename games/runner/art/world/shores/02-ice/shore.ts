/*
 * Places the ice toys in two groups, both drawn into the shape that is passed in. The bay runs
 * from z 27.5 to 112 and the harbour from z -28 to -73, with the origin between them. Penguins
 * look along +z, so those in the bay are turned by about 180 to look back, while the harbour's
 * need no turn.
 */
import type { ToyShape } from '../../ToyShape.ts';
import type { Shore } from '../Shore.ts';
import { drawArch, drawIceberg, drawLump } from './iceberg.ts';
import { drawFloeWithPenguins, drawFlyingPenguin, drawLeapingPenguin } from './penguin.ts';
import { drawSnowman } from './snowman.ts';

/** A snowman among icebergs; penguins leap past, and others, who can't fly, hang from balloons. */
export default { drawBay, drawHarbour } satisfies Shore;

function drawBay(shape: ToyShape): void {
  drawSnowman(shape, { x: -16.5, z: 78, turned: 165 });
  // Four in a row that drifts outwards: x from -12.2 to -13.1, z from 37 to 51.7.
  for (const nth of [0, 1, 2, 3])
    drawLeapingPenguin(shape, { x: -12.2 - 0.3 * nth, z: 37 + 4.9 * nth, size: 0.95 });
  drawFloeWithPenguins(shape, { x: 11.6, z: 38, turned: 200 });
  drawFlyingPenguin(shape, { x: 10.5, y: 12.4, z: 66, turned: 180, size: 0.9 });
  drawFlyingPenguin(shape, { x: -10.5, y: 15.5, z: 100, turned: 180, size: 1.2 });
  drawIceberg(shape, { x: -20.5, z: 63 }, 2.6, 6.5);
  drawIceberg(shape, { x: 17.5, z: 76 }, 3.3, 10);
  drawIceberg(shape, { x: -34, z: 112 }, 5, 15);
  drawArch(shape, { x: 25, z: 96, size: 1.2 });
  drawLump(shape, { x: 8.8, z: 27.5 }, 1.4);
  drawLump(shape, { x: -9.4, z: 31 }, 2);
  drawLump(shape, { x: 9.6, z: 51 }, 1.7);
  drawLump(shape, { x: -9.8, z: 57 }, 1.9);
}

function drawHarbour(shape: ToyShape): void {
  drawSnowman(shape, { x: 6, z: -72, size: 0.86 });
  // The gate stands 3 behind the floe at the same x, so it frames the two penguins.
  drawArch(shape, { x: -5, z: -73, size: 1.05 });
  drawFloeWithPenguins(shape, { x: -5, z: -70, size: 1.15 });
  drawIceberg(shape, { x: 15, z: -56 }, 3, 8);
  drawIceberg(shape, { x: -15, z: -50 }, 3, 7);
  drawFlyingPenguin(shape, { x: -10, y: 11, z: -52, size: 1.1 });
  drawLump(shape, { x: 9, z: -28 }, 1.8);
}
