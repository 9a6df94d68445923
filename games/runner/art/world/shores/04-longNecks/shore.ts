/*
 * Sets out this shore's toys in two scenes: a bay ahead of the start, at positive z, and a harbour
 * behind it, at negative z.
 */
import type { ToyShape } from '../../ToyShape.ts';
import { drawIsland } from '../../toys/islands.ts';
import type { Shore } from '../Shore.ts';
import { GREEN, HORN } from './colors.ts';
import { drawEgg, drawHatchling } from './egg.ts';
import { drawFlyer } from './flyer.ts';
import { drawLongNeck, drawYoung } from './longNeck.ts';
import { drawVolcano } from './volcano.ts';

/** Long-necks sway between volcano and palms, and a baby looks out of its egg. */
export default { drawBay, drawHarbour } satisfies Shore;

/**
 * Toys keep at least 9.2 from the middle, clear of the course. The bay is longer than its repeat
 * of 50, so copies interleave: the egg at z 30 comes back at z 80, across from the long-neck at
 * 78.
 */
function drawBay(shape: ToyShape): void {
  drawLongNeck(shape, { x: -17.5, z: 78, turned: 125, size: 1.15 });
  drawLongNeck(shape, { x: 13.5, z: 84, turned: 230, size: 0.9 });
  drawYoung(shape, { x: -13.5, z: 46, turned: 120, size: 0.66 });
  drawHatchling(shape, { x: 11.4, z: 38, turned: 200, size: 1.15 });
  drawVolcano(shape, { x: 23, z: 94, size: 1.15 });
  drawIsland(shape, { x: 18, z: 66, radius: 4.6, rocks: true });
  drawEgg(shape, { x: -9.2, z: 30 });
  drawEgg(shape, { x: 9.6, z: 51, turned: 70 });
  drawEgg(shape, { x: -9.4, z: 57, turned: 140 });
  drawFlyer(shape, { x: 11, y: 12.3, z: 66, turned: 195, size: 0.95 }, GREEN);
  drawFlyer(shape, { x: -12, y: 15.5, z: 100, turned: 160, size: 1.2 }, HORN);
}

function drawHarbour(shape: ToyShape): void {
  // The model looks along +z, so from back here a small turn faces it to the start, where the bay
  // needs turns past 90.
  drawLongNeck(shape, { x: 6.4, z: -74, turned: -50, size: 0.84 });
  drawYoung(shape, { x: 1.6, z: -72, turned: -35, size: 0.56 });
  drawVolcano(shape, { x: -5.4, z: -76, size: 0.78 });
  drawIsland(shape, { x: 16, z: -58, radius: 5, rocks: true });
  drawHatchling(shape, { x: -12, z: -42, turned: 20, size: 1.2 });
  drawEgg(shape, { x: 9, z: -28, size: 1.2 });
  drawFlyer(shape, { x: -10.5, y: 12.5, z: -52, turned: 20, size: 1.1 }, GREEN);
}
