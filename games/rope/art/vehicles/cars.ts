/*
 * Builds four things of rounded boxes, cones and shared vehicle parts: a car, a truck, a container
 * and a forklift. Each function draws straight into the shape it is given, around x = 0 and with
 * the ground near y = 0. What comes in pairs is drawn in a loop over the two sides.
 */
import { mix } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, cone } from '../../../../tools/art/shape/solids.ts';
import { CREAM, GOLD, lit, STEEL, WHITE } from '../colors.ts';
import { cabin, drawHeadlight, drawWheel, paint } from './parts.ts';

// What stands on wheels. The front looks to −z.

const IRON = '#5a528c';
/**
 * Factors for mirroring: mostly for x, though the car uses them for front and back as well.
 */
const SIDES = [1, -1] as const;

export function drawCar(shape: Shape): void {
  const ink = '#ffc22e';
  box(shape, [0, 0.62, 0], [1.75, 0.62, 3.3], 0.26, paint(ink), { steps: 3 });
  box(shape, [0, 1.1, 0.18], [1.46, 0.72, 1.75], 0.28, cabin(ink), { steps: 3 });
  // A lighter slab over the top of the cabin, which ends at 1.46; the slab reaches 1.47.
  box(shape, [0, 1.4, 0.18], [1.32, 0.14, 1.5], 0.07, mix(ink, WHITE, 0.2), { steps: 1 });
  for (const side of SIDES) {
    box(shape, [side * 0.72, 1.1, 0.2], [0.08, 0.6, 0.12], 0.03, ink, { steps: 1 });
    // Here the side goes into z, so one round of the loop draws the front bumper and the other the
    // rear one.
    box(shape, [0, 0.42, side * 1.6], [1.7, 0.2, 0.2], 0.09, CREAM);
    drawHeadlight(shape, [side * 0.58, 0.72, -1.62]);
    // The height of the hub equals the default wheel radius, which puts the tyre on the ground. A
    // new radius needs a new height.
    for (const z of [-1, 1.02]) drawWheel(shape, [side * 0.86, 0.36, z]);
  }
}

export function drawTruck(shape: Shape): void {
  const ink = '#ff6f61';
  box(shape, [0, 0.95, -1.55], [1.85, 1.2, 1.2], 0.24, paint(ink), { steps: 3 });
  box(shape, [0, 1.75, -1.45], [1.75, 0.85, 1], 0.22, cabin(ink), { steps: 3 });
  box(shape, [0, 1.65, 0.75], [2.1, 2.1, 3.2], 0.14, lit(CREAM, { dark: 0.78, light: 0.3 }));
  // The stripe is 0.04 wider and 0.02 longer than the load box, so its faces don't lie in the same
  // plane and flicker.
  box(shape, [0, 1.5, 0.75], [2.14, 0.42, 3.22], 0.03, '#4fc0e8', { steps: 1, without: [2, 3] });
  box(shape, [0, 0.5, 0.2], [1.5, 0.24, 4.2], 0.05, IRON, { steps: 1 });
  box(shape, [0, 0.46, -2.14], [1.86, 0.26, 0.16], 0.07, CREAM);
  for (const side of SIDES) {
    drawHeadlight(shape, [side * 0.62, 0.88, -2.16], 0.13);
    // One axle under the cab and two under the load. Height and radius are both 0.42, for the same
    // reason as on the car.
    for (const z of [-1.5, 0.5, 1.6]) drawWheel(shape, [side * 0.92, 0.42, z], { radius: 0.42, width: 0.3 });
  }
}

/**
 * Half its height is 1.1, the same as its middle, so it stands exactly on the ground.
 */
export function drawContainer(shape: Shape): void {
  const ink = '#3f8fe0';
  box(shape, [0, 1.1, 0], [2.1, 2.2, 4.2], 0.07, lit(ink, { dark: 0.76, light: 0.14 }), { steps: 1 });
  for (const side of SIDES) {
    // Nine ribs, 0.44 apart, run from −1.76 to 1.76 and so sit evenly about the middle.
    for (let rib = 0; rib < 9; rib++)
      box(shape, [side * 1.06, 1.1, rib * 0.44 - 1.76], [0.07, 1.84, 0.2], 0.03, mix(ink, WHITE, 0.14), {
        steps: 1,
      });
    // Two door leaves at the −z end. Each reaches from 0.03 to 0.97 aside, which leaves a narrow
    // gap between them; bars and handles lie further out in front.
    box(shape, [side * 0.5, 1.1, -2.1], [0.94, 1.94, 0.08], 0.03, mix(ink, WHITE, 0.12), { steps: 1 });
    box(shape, [side * 0.28, 1.1, -2.16], [0.06, 1.7, 0.06], 0.02, CREAM, { steps: 1 });
    box(shape, [side * 0.28, 1, -2.2], [0.22, 0.07, 0.05], 0.02, GOLD, { steps: 1 });
  }
}

export function drawForklift(shape: Shape): void {
  const ink = '#ffb52e';
  const hub = '#ff5f6f';
  box(shape, [0, 0.65, 0.4], [1.3, 0.7, 1.7], 0.2, paint(ink));
  box(shape, [0, 0.95, 0.95], [1.2, 0.7, 0.6], 0.18, paint(IRON));
  box(shape, [0, 2.14, 0.32], [1.34, 0.1, 1.35], 0.05, ink, { steps: 1 });
  box(shape, [0, 0.92, 0.3], [0.7, 0.16, 0.5], 0.07, hub);
  for (const side of SIDES) {
    // The posts of the roof lean back by 0.05 on their way up.
    for (const z of [-0.25, 0.85])
      cone(shape, [side * 0.55, 0.9, z], [side * 0.55, 2.1, z + 0.05], 0.05, 0.05, IRON, {
        seg: 7,
        capRings: 1,
      });
    box(shape, [side * 0.4, 1.2, -0.62], [0.12, 2.3, 0.14], 0.03, IRON, { steps: 1 });
    // The forks reach from −0.65 to −1.75 in z, so their rear ends sit inside the mast rails.
    box(shape, [side * 0.4, 0.34, -1.2], [0.18, 0.07, 1.1], 0.03, STEEL, { steps: 1 });
    // The front wheels are larger than the rear ones, and each hub is as high as its wheel's
    // radius.
    drawWheel(shape, [side * 0.62, 0.32, -0.15], { radius: 0.32, width: 0.24, hub });
    drawWheel(shape, [side * 0.62, 0.28, 0.95], { radius: 0.28, width: 0.24, hub });
  }
  // Rungs as long as the distance between the middles of the rails, so their ends vanish inside
  // them.
  for (const y of [0.6, 1.4, 2.2]) box(shape, [0, y, -0.6], [0.8, 0.1, 0.1], 0.03, IRON, { steps: 1 });
}
