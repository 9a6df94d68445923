/*
 * Builds the royal tank from the shared hull, dome and shield, with a lofted trumpet for a barrel
 * and a crown round the open hatch.
 */
import { ball, cone, loft } from '../../../../../tools/art/shape/solids.ts';
import { CREAM, DARK } from '../../inks.ts';
import { ahead } from '../parts.ts';
import { drawDome, drawHull, drawShield, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const GOLD = '#ffcf3f';
const PEARL = '#ffe9a8';
const paint: Paint = { body: '#ef3f74', deep: '#c4265a', trim: GOLD, hub: GOLD, disc: CREAM, key: GOLD };

/** A king's coach with a trumpet for a gun. */
export const royal: PlayerTank = {
  hull(shape) {
    drawHull(shape, paint);
    for (let nth = 0; nth < 9; nth++)
      for (const side of [1, -1])
        ball(shape, [side * 1.24, 1.08, -1.2 + nth * 0.3], 0.075, PEARL, { seg: 7, rings: 5 });
  },
  turret(shape) {
    // An open lid would stand at x = 0.56, right among the points of the crown.
    drawDome(shape, paint, { lid: false });
    drawShield(shape, GOLD);
    // The last rows run back from 1.26 to 1.1 while they narrow, which makes the dark hollow of
    // the bell.
    ahead(shape, [0, 1.76, 0.95], () =>
      loft(
        shape,
        [
          [0, 0.2, 0.2, { c: GOLD }],
          [0.5, 0.16, 0.16],
          [0.8, 0.2, 0.2],
          [1.05, 0.32, 0.32],
          [1.2, 0.5, 0.5],
          [1.24, 0.54, 0.54],
          [1.26, 0.5, 0.5, { c: PEARL }],
          [1.2, 0.3, 0.3, { c: DARK }],
          [1.1, 0.01, 0.01],
        ],
        { seg: 20 },
      ),
    );
    // Dividing by 9, not 8, keeps the last point off the first: they stand 40 degrees apart. The
    // centre, z = -0.16, is drawDome's default hatch, so moving the hatch means moving this too.
    for (let nth = 0; nth < 9; nth++) {
      const round = (nth / 9) * Math.PI * 2;
      const at = (out: number, y: number): [number, number, number] => [
        out * Math.sin(round),
        y,
        -0.16 + out * Math.cos(round),
      ];
      cone(shape, at(0.55, 2.05), at(0.66, 2.36), 0.12, 0.03, GOLD, { seg: 6, capRings: 1 });
      ball(shape, at(0.67, 2.4), 0.06, nth % 2 ? '#5fd0ff' : '#ffffff', { seg: 7, rings: 5 });
    }
  },
  commander: { who: 'king' },
};
