/*
 * Draws the two things that are shot, a rocket and a dart. Both are built upright along y and then
 * tipped by 90 degrees about x, so that their tops point to +z, the way they fly.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft } from '../../../../tools/art/shape/solids.ts';
import { CREAM, PLUM, RED, WHITE } from '../colors.ts';

/** A chubby toy rocket with two surprised eyes. It flies towards its +z. */
export function drawRocket(shape: Shape): void {
  shape.at([0, 0, 0], [90, 0, 0], 1, () => {
    loft(
      shape,
      [
        [-0.42, 0.1, 0.1, { c: PLUM }],
        [-0.34, 0.13, 0.13, { c: CREAM }],
        [-0.24, 0.18, 0.18],
        [0, 0.2, 0.2, { c: RED }],
        [0.08, 0.2, 0.2, { c: CREAM }],
        [0.2, 0.18, 0.18, { c: RED }],
        [0.36, 0.12, 0.12],
        [0.46, 0.04, 0.04],
      ],
      // It comes right before the player's eyes.
      { seg: 28, sub: 2, cap1: 0.03 },
    );
    // Four fins between the axes, which keeps them clear of the line of the eyes.
    for (const fin of [45, 135, 225, 315])
      shape.at([0, -0.3, 0], [0, fin, 0], 1, () => {
        box(shape, [0, 0, 0.2], [0.05, 0.24, 0.2], 0.025, RED, { steps: 1 });
      });
    // The tipping turns −z into up, so the eyes look out from the top. The pupils sit further out
    // and nearer to the nose than the whites.
    for (const side of [1, -1]) {
      ball(shape, [side * 0.075, 0.24, -0.155], [0.05, 0.06, 0.03], WHITE, { seg: 16, rings: 8 });
      ball(shape, [side * 0.07, 0.255, -0.18], [0.024, 0.03, 0.016], '#2b2137', { seg: 14, rings: 6 });
    }
  });
}

/** A foam dart with a sucker. It flies towards its +z. */
export function drawDart(shape: Shape): void {
  shape.at([0, 0, 0], [90, 0, 0], 1, () => {
    cone(shape, [0, -0.26, 0], [0, 0.1, 0], 0.075, 0.075, '#ff8a1f', { seg: 12, capRings: 2 });
    // The heights climb to 0.27 and then fall back to 0.22 while the radius shrinks: the outline
    // folds inwards and hollows out the sucker.
    loft(
      shape,
      [
        [0.14, 0.05, 0.05, { c: '#5a3fc0' }],
        [0.2, 0.12, 0.12],
        [0.27, 0.14, 0.14, { c: '#a893ff' }],
        [0.262, 0.115, 0.115, { c: '#7a5fe0' }],
        [0.25, 0.07, 0.07, { c: '#5a3fc0' }],
        [0.22, 0.01, 0.01],
      ],
      { seg: 18 },
    );
  });
}
