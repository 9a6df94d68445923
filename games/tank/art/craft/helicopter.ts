/*
 * Draws a large flying foe in pieces: body, tail, two mirrored skids and two rotors. Body, tail
 * and skids share one space with the face at +z, so they fit together without being moved. The
 * rotors are drawn round the origin, so that they can turn about their own hubs, and belong at
 * MAIN_ROTOR and TAIL_ROTOR.
 */
import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, tube } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE } from '../inks.ts';
import { drawEye } from '../tanks/eye.ts';
import { drawRotor } from './rotor.ts';

// A ball with a rotor, and a seat for a gunner at each side.

export function drawHelicopterBody(shape: Shape): void {
  // The narrow range from -0.35 to -0.25 makes a nearly sharp line between the dark belly and the
  // body colour.
  const skin = (_x: number, up: number) => mix(FOE.deep, FOE.body, smooth(-0.35, -0.25, up));
  ball(shape, [0, 0, 0], [1.25, 1.12, 1.6], skin, { seg: 22, rings: 14, p: 2.4 });
  ball(shape, [0, 0.22, 0.95], [0.98, 0.62, 0.72], '#8fe0ff', { seg: 18, rings: 10 });
  for (const side of [1, -1]) drawEye(shape, [side * 0.48, 0.28, 1.52], 0.33, { aside: 14 });
  cone(shape, [0, 1, 0], [0, 1.45, 0], 0.16, 0.13, FOE.dark, { capRings: 1 });
  shape.at([0, -0.42, 1.5], [20, 0, 0], 1, () => {
    // Outer teeth stand further back to follow the round face: tooth 2 sits at x 0.4 and z -0.06,
    // the middle one at z 0.02. A step of 0.2 leaves gaps of 0.02.
    for (const tooth of [-2, -1, 0, 1, 2])
      box(shape, [tooth * 0.2, 0, 0.02 - Math.abs(tooth) * 0.04], [0.18, 0.2, 0.1], 0, CREAM, { steps: 0 });
  });
}

export function drawHelicopterTail(shape: Shape): void {
  const boom: Point[] = [
    [0, 0.2, -1.3],
    [0, 0.42, -2.6],
    [0, 0.7, -3.9],
  ];
  // Tapers from 0.42 at the body to 0.16 under the fin.
  tube(shape, boom, (share) => 0.42 - 0.26 * share, FOE.body, { seg: 10, n: 6 });
  box(shape, [0, 1.1, -3.9], [0.16, 1.1, 0.6], 0.07, FOE.trim, { steps: 1 });
  box(shape, [0, 0.7, -3.5], [1.4, 0.13, 0.45], 0.06, FOE.trim, { steps: 1 });
}

/** A skid, with the seat above it. */
export function drawSkid(shape: Shape, side: 1 | -1): void {
  const rail: Point[] = [
    [side * 0.85, -1.45, 1.5],
    [side * 0.85, -1.55, 1.1],
    [side * 0.85, -1.55, -1.2],
  ];
  tube(shape, rail, 0.09, FOE.trim, { seg: 6, n: 6 });
  // Struts lean outwards: their tops start inside the body at z ±0.56, and their feet end within
  // the rail at z ±0.7.
  for (const z of [-0.7, 0.7])
    cone(shape, [side * 0.7, -0.8, z * 0.8], [side * 0.85, -1.52, z], 0.06, 0.06, FOE.steel, {
      seg: 5,
      capRings: 1,
    });
  box(shape, [side * 1.35, -0.7, 0.1], [0.9, 0.14, 1.2], 0.06, FOE.dark, { steps: 1 });
}

/**
 * Just above the mast's top at 1.45, so that the hub covers its end.
 */
export const MAIN_ROTOR: Point = [0, 1.5, 0];
export const TAIL_ROTOR: Point = [0.16, 1.3, -3.95];
export const drawMainRotor = (shape: Shape): void =>
  drawRotor(shape, { radius: 3.1, blades: 4, wide: 0.085 });
/**
 * The quarter turn about z lays the rotor's axis along x, beside the fin.
 */
export const drawTailRotor = (shape: Shape): Shape =>
  shape.at([0, 0, 0], [0, 0, 90], 1, () => drawRotor(shape, { radius: 0.62, blades: 2 }));
