/*
 * Lays out this shore as a bay ahead of the start and a harbour behind it, giving the toys their
 * place, turn and size. Toys in the water get x and z; sky lanterns also get a y, here 12.5 or
 * more.
 */
import type { ToyShape } from '../../ToyShape.ts';
import type { Shore } from '../Shore.ts';
import { drawCarp } from './carp.ts';
import { drawCat } from './cat.ts';
import { drawDragonBoat } from './dragonBoat.ts';
import { drawLeafLantern, drawLotus, drawSkyLantern } from './lantern.ts';
import { drawPagoda } from './pagoda.ts';

/** A golden cat waves between pagodas and lanterns, and carps leap for luck. */
export default { drawBay, drawHarbour } satisfies Shore;

function drawBay(shape: ToyShape): void {
  // A turn of 165 brings the waving arm, modelled at -x, round to the side of the course.
  drawCat(shape, { x: -16, z: 78, turned: 165, size: 1.05 });
  // The carps line up at z 38, 43.6 and 49.2, stepping 0.4 further out each time.
  for (const nth of [0, 1, 2]) drawCarp(shape, { x: -12 - 0.4 * nth, z: 38 + 5.6 * nth });
  drawPagoda(shape, { x: 18.5, z: 70, turned: 20, size: 1.15 });
  // Two storeys at size 1.5 end about 13.4 high, close to the 13.7 of the three-storeyed tower at
  // size 1.15.
  drawPagoda(shape, { x: -30, z: 110, turned: 30, size: 1.5 }, 2);
  drawDragonBoat(shape, { x: 12.5, z: 42, turned: 215, size: 0.85 });
  drawLeafLantern(shape, { x: 9.2, z: 48 });
  drawLeafLantern(shape, { x: -10.5, z: 52 });
  drawLeafLantern(shape, { x: 12.5, z: 57 });
  drawLotus(shape, { x: 9, z: 28 });
  drawLotus(shape, { x: -9.6, z: 31 });
  drawSkyLantern(shape, { x: 11, y: 13.6, z: 66, size: 0.85 });
  drawSkyLantern(shape, { x: 10, y: 16, z: 88, size: 0.9 });
  drawSkyLantern(shape, { x: -10, y: 16.4, z: 98 });
}

function drawHarbour(shape: ToyShape): void {
  // Here the cat stands at positive x and needs no turn: it already faces the start, with its
  // waving arm towards the middle.
  drawCat(shape, { x: 6, z: -72, size: 0.92 });
  drawPagoda(shape, { x: -5, z: -74, turned: 20, size: 0.9 });
  drawPagoda(shape, { x: 16, z: -56, turned: 30 }, 2);
  drawDragonBoat(shape, { x: -12, z: -42, turned: 40 });
  drawLeafLantern(shape, { x: 9, z: -28, size: 1.2 });
  drawLotus(shape, { x: -8, z: -24 });
  drawSkyLantern(shape, { x: -10, y: 12.5, z: -52 });
  drawSkyLantern(shape, { x: 12, y: 17, z: -66 });
}
