/*
 * Gives one player tank as two drawing callbacks that share a single set of colours, so a change
 * to `paint` reaches hull and turret alike.
 */
import { CREAM } from '../../inks.ts';
import { drawAerial, drawBarrel, drawStar } from '../parts.ts';
import { drawDome, drawHull, drawShield, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const paint: Paint = { body: '#3fadf6', deep: '#1f7fd4', trim: CREAM, hub: '#ffcf2e', disc: CREAM };

/** The first tank: a blue tin toy with a flag and stars. */
export const scout: PlayerTank = {
  hull(shape) {
    drawHull(shape, paint);
    drawAerial(shape, [1.1, 1.14, -1.3], 2, '#ff5546', { lean: 0.12, aside: 1 });
  },
  turret(shape) {
    drawDome(shape, paint);
    drawShield(shape, paint.deep);
    drawBarrel(shape, paint.body, CREAM, { at: [0, 1.78, 0.95], long: 1.6, radius: 0.2 });
    // Mirrors the star in x: side 1 puts it at 0.985 with a turn of -88, side -1 at -0.985 with a
    // turn of 88.
    for (const side of [1, -1]) drawStar(shape, [side * 0.985, 1.8, -0.1], 0.2, CREAM, [0, 0, -side * 88]);
  },
  commander: { who: 'driver' },
};
