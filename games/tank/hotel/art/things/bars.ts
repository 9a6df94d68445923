import { BufferGeometry, Float32BufferAttribute } from 'three';
import { type Ink, mix, rgb } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';

// Discs over things that somebody works on. They lie flat here, and are turned to the camera where they are shown.

const RADIUS = 0.34;
const [DIRT, CLEAN, SERVE, REST] = ['#ff8a2e', '#3ccf62', '#2f9df0', '#d7dbe8'];

function drawDisc(shape: Shape, radius: number, ink: Ink, y: number): void {
  slab(shape, circle(radius, radius > 0.1 ? 22 : 7), [
    [0, y - 0.002, ink],
    [0.001, y, ink],
  ]);
}

/** What a guest has left untidy: an orange disc with spots of dirt. */
export function drawDirty(shape: Shape): void {
  drawDisc(shape, RADIUS * 1.16, WHITE, 0);
  drawDisc(shape, RADIUS, DIRT, 0.006);
  drawDisc(shape, RADIUS * 0.5, '#fff6e2', 0.03);
  for (const [x, z, radius] of [
    [-0.2, -0.1, 0.16],
    [0.2, -0.16, 0.12],
    [0.05, 0.2, 0.14],
  ] as const)
    shape.at([x * RADIUS, 0, z * RADIUS], [0, 0, 0], 1, () =>
      drawDisc(shape, radius * RADIUS, '#a8794a', 0.036),
    );
}

/** A counter where somebody is served. */
export function drawServing(shape: Shape): void {
  drawDisc(shape, RADIUS * 1.16, WHITE, 0);
  drawDisc(shape, RADIUS, REST, 0.006);
  drawDisc(shape, RADIUS * 0.42, mix(SERVE, WHITE, 0.35), 0.03);
}

/**
 * The ring that fills such a disc: its opacity falls from 1 to 0 clockwise from the top, so that a rising
 * share of it passes when the game lets more and more opacities through.
 */
export function makeRing(kind: 'clean' | 'serve'): BufferGeometry {
  const steps = 48;
  const ink = rgb(kind === 'clean' ? CLEAN : SERVE);
  const [positions, normals, colors]: number[][] = [[], [], []];
  const indices: number[] = [];
  for (let step = 0; step <= steps; step++) {
    const angle = (step / steps) * Math.PI * 2;
    for (const radius of [RADIUS * 0.5, RADIUS]) {
      positions!.push(Math.sin(angle) * radius, 0.018, -Math.cos(angle) * radius);
      normals!.push(0, 1, 0);
      colors!.push(...ink, 1 - step / steps);
    }
    if (step === steps) continue;
    const at = step * 2;
    indices.push(at, at + 2, at + 3, at, at + 3, at + 1);
  }
  return new BufferGeometry()
    .setAttribute('position', new Float32BufferAttribute(positions!, 3))
    .setAttribute('normal', new Float32BufferAttribute(normals!, 3))
    .setAttribute('color', new Float32BufferAttribute(colors!, 4))
    .setIndex(indices);
}
