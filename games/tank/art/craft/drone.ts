/*
 * Draws a flying foe in separate pieces: body with eye, guns, arms and a rotor. The pieces share
 * one space, with the eye at +z, so the exported points must keep in step with numbers inside the
 * functions. An arm is built out to the rotor point it is given, but the rotor is drawn round the
 * origin and must be moved there.
 */
import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { FOE, WHITE } from '../inks.ts';
import { drawBarrel } from '../tanks/parts.ts';
import { drawRotor } from './rotor.ts';

// A flying eye with four rotors and two pop-guns.

const PINK = '#ff4f7a';
/**
 * x and y repeat those of the barrels in drawDroneGuns; move both together.
 */
export const DRONE_GUNS: Point[] = [
  [0.42, -0.58, 1],
  [-0.42, -0.58, 1],
];

export function drawDrone(shape: Shape): void {
  const skin = (_x: number, up: number) => mix(FOE.deep, FOE.body, smooth(-0.5, 0.3, up));
  ball(shape, [0, 0, 0], [0.78, 0.66, 0.74], skin, { seg: 18, rings: 12, p: 2.3 });
  ring(shape, [0, -0.02, 0], [0.77, 0.73], [0.07, 0.09], FOE.trim, { n: 22, seg: 6 });
  // Each layer of the eye must reach further forward than the last or it is buried: the fronts lie
  // at z 0.84, 0.89, 0.92 and 0.94.
  ball(shape, [0, 0.06, 0.6], [0.42, 0.44, 0.24], WHITE, { seg: 16, rings: 10 });
  ball(shape, [0, 0, 0.77], [0.22, 0.25, 0.12], PINK, { seg: 12, rings: 8 });
  ball(shape, [0, 0, 0.86], [0.12, 0.15, 0.06], FOE.pupil, { seg: 10, rings: 6 });
  ball(shape, [0.08, 0.1, 0.91], [0.05, 0.06, 0.03], WHITE, { seg: 6, rings: 4 });
  // The roll changes sign with the side, so both inner ends dip towards the middle in a scowl.
  for (const side of [1, -1])
    shape.at([side * 0.24, 0.42, 0.68], [0, side * 16, side * 20], 1, () =>
      box(shape, [0, 0, 0], [0.58, 0.17, 0.3], 0.07, FOE.dark, { steps: 1 }),
    );
  cone(shape, [0, 0.6, 0], [0.05, 1, -0.05], 0.04, 0.03, FOE.steel, { seg: 5, capRings: 1 });
  ball(shape, [0.05, 1.04, -0.05], 0.1, '#ff4f5a', { seg: 8, rings: 6 });
}

export function drawDroneGuns(shape: Shape): void {
  for (const side of [1, -1])
    drawBarrel(shape, FOE.steel, FOE.trim, {
      at: [side * 0.42, -0.58, 0.1],
      long: 0.85,
      radius: 0.09,
      seg: 9,
    });
  box(shape, [0, -0.6, 0.12], [1, 0.16, 0.34], 0.07, FOE.dark, { steps: 1 });
}

/** Where the rotors turn. */
export const DRONE_ROTORS: Point[] = [
  [1.28, 0.43, 0.9],
  [-1.28, 0.43, 0.9],
  [1.28, 0.43, -0.9],
  [-1.28, 0.43, -0.9],
];

/** An arm with the ring round its rotor. */
export function drawDroneArm(shape: Shape, [x, , z]: Point): void {
  // The signs choose the corner: x -1.28 and z 0.9 give -1 and 1, and the arm ends at -1.22, 0.86,
  // just short of the rotor. The point's y is ignored, so a new rotor height needs new heights
  // here too.
  const [aside, ahead] = [Math.sign(x), Math.sign(z)];
  const arm: Point[] = [
    [aside * 0.5, 0.12, ahead * 0.4],
    [aside * 0.95, 0.26, ahead * 0.7],
    [aside * 1.22, 0.3, ahead * 0.86],
  ];
  tube(shape, arm, 0.08, FOE.dark, { seg: 6, n: 4 });
  ring(shape, [x, 0.36, z], 0.56, [0.07, 0.1], FOE.body, { n: 18, seg: 6 });
  cone(shape, [x, 0.18, z], [x, 0.4, z], 0.11, 0.11, FOE.dark, { capRings: 1 });
}

/**
 * Blades reach 1.02 of the radius, here 0.51, within the arm's ring of 0.56.
 */
export const drawDroneRotor = (shape: Shape): void => drawRotor(shape, { radius: 0.5, blades: 2, wide: 0.2 });
