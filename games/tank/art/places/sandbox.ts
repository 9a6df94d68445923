/*
 * Gives the land its sandy colours and fills it when decorate is called. Raked patches are laid on
 * the ground first, followed by toys, sand towers, plants and rocks in the near shape. Pyramids,
 * dunes and a row of boards behind them close off the view in the far shape.
 */
import { box } from '../../../../tools/art/shape/solids.ts';
import { drawPatch } from '../land/ground.ts';
import type { Standing } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { drawCactus, drawPalm } from '../things/plants.ts';
import { drawPail, drawPyramid, drawSandTower, drawSpade } from '../things/sand.ts';
import { drawHill, drawRock, type Hill } from '../things/yard.ts';

/** Hot noon at the sand pit. */
export const sandbox: Place = {
  sky: { top: '#2fa6ec', high: '#4fc0f4', low: '#a8e6f7', horizon: '#ffedcb' },
  fog: [40, 220],
  clouds: { seed: 33, count: 7 },
  light: { sky: '#e6f3ff', floor: '#ffd59a', soft: 2.2, sun: '#fff0cf', strength: 2.2 },
  shadow: { ink: '#a97a62' },
  floor: ['#f7d694', '#fde3ac'],
  road: { ink: '#e8b56e', rim: '#fdeac2', dash: '#fbe6bb' },
  // The raked patches change sides while they move outwards and away: row 0 lies at x 8, z 10 and
  // is 5 wide, row 1 at x -9, z 17.5 and 6 wide, row 8 at x 16, z 70 and 7 wide.
  decorate(land) {
    const { ground, things, far } = land;
    // Where somebody has raked.
    for (let row = 0; row < 9; row++)
      drawPatch(
        ground,
        [(row % 2 ? -1 : 1) * (8 + row), 10 + row * 7.5],
        [5 + (row % 3), 2.4],
        row % 2 ? '#f0c985' : '#ffeabf',
        { wobble: 0.16 },
      );
    land.stand([[7.9, 21, 1.15, 20]], () => drawPail(things, '#38aef5'));
    land.stand([[-10.2, 22, 1.15, 24]], () => drawSpade(things, '#ffcf2e'));
    const towers: Standing[] = [
      [11.6, 31, 1.15, 0],
      [-13, 44, 1.5, 0],
      [14, 58, 1.7, 0],
      [-10, 60, 1.3, 0],
    ];
    land.stand(towers, (nth) => drawSandTower(things, '#ffd28a', nth % 2 ? '#ffffff' : '#38aef5'));
    const cacti: Standing[] = [
      [7.2, 11, 0.9],
      [-7.8, 16, 1.1],
      [12, 24, 1.25],
      [-12.6, 29, 1.2],
      [5.4, 55, 1.2],
      [-7, 70, 1.4],
    ];
    land.stand(cacti, () => drawCactus(things));
    const palms: Standing[] = [
      [14.5, 41, 1.5, 30],
      [-15.5, 52, 1.6, 200],
    ];
    land.stand(palms, () => drawPalm(things));
    const rocks: Standing[] = [
      [6, 27, 0.7],
      [-6.6, 11, 0.6],
      [9, 64],
    ];
    land.stand(rocks, () => drawRock(things, '#e9c9a0'));

    // The shape is named twice, once for the drawing and once for stand, and both must agree. The
    // calls above leave the last argument out because they draw into things.
    land.stand([[20, 88, 3.1, 40]], () => drawPyramid(far), far);
    land.stand([[-26, 100, 4.2, 40]], () => drawPyramid(far, '#f2c880'), far);
    const dunes: Hill[] = [
      [56, 96, 40, 14],
      [-60, 90, 38, 11],
      [0, 120, 70, 9],
    ];
    for (const dune of dunes) drawHill(far, dune, '#ffdf9f');
    // The boards round the sand pit.
    for (let board = -7; board <= 7; board++)
      box(far, [board * 15, 6, 140], [14.6, 22, 2], 0.6, board % 2 ? '#d99a5b' : '#e3a768', { steps: 1 });
  },
};
