/*
 * Sets out this shore's bay and harbour by handing places to the toy routines. Colours for corals
 * and jellyfish are chosen here, and arms take a height besides their size, so one routine gives
 * varied toys.
 */
import type { ToyShape } from '../../ToyShape.ts';
import type { Shore } from '../Shore.ts';
import { drawArm } from './arm.ts';
import { JELLY, ORANGE_CORAL, PINK_CORAL } from './colors.ts';
import { drawCoral } from './coral.ts';
import { drawJellyfish } from './jellyfish.ts';
import { drawOctopus } from './octopus.ts';
import { drawShell } from './shell.ts';

/** An octopus rocks with the duck on its head, and jellyfish float through the air. */
export default { drawBay, drawHarbour } satisfies Shore;

function drawBay(shape: ToyShape): void {
  drawOctopus(shape, { x: -17, z: 79, turned: 165, size: 1.1 });
  // Height and size multiply: 6.4 at size 0.8 stands about 5.1 high, and the 8 in the next call
  // about 6.4.
  drawArm(shape, { x: -10.5, z: 36, turned: 180, size: 0.8 }, 6.4);
  drawArm(shape, { x: -13.6, z: 42, turned: 200, size: 0.8 }, 8);
  drawArm(shape, { x: 10.2, z: 52, size: 0.62 }, 7.6);
  drawArm(shape, { x: 22, z: 92, turned: 20, size: 1.3 }, 6.6);
  drawArm(shape, { x: 17, z: 96, turned: 170, size: 1.3 }, 5);
  drawShell(shape, { x: 11.4, z: 37, turned: 195, size: 1.25 });
  drawShell(shape, { x: -9.8, z: 57, turned: 165, size: 0.85 });
  drawCoral(shape, { x: 18, z: 66, turned: 180, size: 1.25 }, PINK_CORAL);
  drawCoral(shape, { x: -20.5, z: 63, turned: 160 }, ORANGE_CORAL);
  // Jellyfish have their eyes at +z, so a turn of 180 makes them look back at those who come. In
  // the harbour they need no turn.
  drawJellyfish(shape, { x: 11, y: 13, z: 66, turned: 180, size: 0.9 }, JELLY);
  drawJellyfish(shape, { x: 16, y: 15, z: 90, turned: 180, size: 0.8 }, PINK_CORAL);
  drawJellyfish(shape, { x: -10.5, y: 16, z: 100, turned: 180, size: 1.15 }, JELLY);
}

function drawHarbour(shape: ToyShape): void {
  // The harbour uses negative z and may come nearer the middle than the bay, where toys keep at
  // least 9.8 away: here the coral stands at x -5 and the octopus at 6.2.
  drawOctopus(shape, { x: 6.2, z: -74, size: 0.88 });
  drawCoral(shape, { x: -5, z: -70, size: 1.05 }, PINK_CORAL);
  drawCoral(shape, { x: 16, z: -54 }, ORANGE_CORAL);
  drawArm(shape, { x: -13, z: -44 }, 6.5);
  drawArm(shape, { x: -16, z: -50, turned: 30 }, 8);
  drawShell(shape, { x: 9, z: -28, turned: 10, size: 1.2 });
  drawJellyfish(shape, { x: -10, y: 13, z: -52 }, JELLY);
}
