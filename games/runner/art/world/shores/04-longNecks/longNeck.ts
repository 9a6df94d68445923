/*
 * Draws a swimming animal in a grown and a young variant, which share one body routine and differ
 * in colour and a swim ring. The trunk is drawn outside the sway, while neck, neck plates and head
 * go into the same one, so they move together. Plates and head are placed by hand along the neck's
 * curve and have to follow when its points change.
 */
import { type Ink, mix, shade, smooth } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, cone, ring, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { GREEN, HORN, YOUNG } from './colors.ts';
import { drawHead } from './head.ts';

/** From the water up to the head, bent like an S. */
const NECK: Point[] = [
  [0, -0.6, 0.6],
  [0, 1.6, 2.1],
  [0, 3.8, 2.2],
  [0, 6, 0.9],
  [0, 8, 0.5],
  [0, 9.4, 1.4],
];

/** Swims along +z, and its neck sways as if to music. */
export function drawLongNeck(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 3 }, () => drawBody(shape, GREEN));
}

/** One that is still learning to swim. */
export function drawYoung(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 3 }, () => {
    drawBody(shape, YOUNG);
    ring(shape, [0, 0.5, 1.5], [2.1, 2], [0.75, 0.65], '#ffd02e', { n: 22, seg: 8 });
  });
}

function drawBody(shape: ToyShape, color: Ink): void {
  const skin = (_x: number, up: number) => mix(shade(color, 0.74), color, smooth(-0.1, 0.5, up));
  ball(shape, [0, -0.3, -1.5], [2.1, 2.5, 3.2], skin, { seg: 16, rings: 9 });
  cone(shape, [0, -0.8, -5.8], [0, 2.3, -7], 0.75, 0.16, color, { seg: 8, capRings: 2 });
  for (const [y, z, size] of [
    [1.8, -3.2, 0.8],
    [2.2, -1.9, 1],
    [2.1, -0.6, 0.9],
  ] as const)
    drawSpike(shape, [0, y, z], -15, size);
  shape.sway({ foot: 2.2, top: 9.5, far: 1.2 }, () => {
    // The radius shrinks from 1.5 at the water to 0.78 at 85% of the way, and keeps that up to the
    // head.
    tube(shape, NECK, (share) => 1.5 - 0.72 * smooth(0, 0.85, share), color, { seg: 11, n: 11 });
    for (const [y, z, size] of [
      [4.1, 0.65, 0.85],
      [5.7, -0.25, 0.8],
      [7.3, -0.55, 0.7],
    ] as const)
      drawSpike(shape, [0, y, z], -62, size);
    shape.at([0, 9.85, 1.9], [8, 0, 0], 1.12, () => drawHead(shape, color));
  });
}

/** A plate on its back, leaning so many degrees. */
function drawSpike(shape: ToyShape, at: Point, leaning: number, size: number): void {
  // Halving x alone turns the round cone into a flat plate. Its foot starts at -0.3, so it sinks
  // into the skin.
  shape.at(at, [leaning, 0, 0], [size * 0.5, size, size], () =>
    cone(shape, [0, -0.3, 0], [0, 1, 0], 0.62, 0.12, HORN, { seg: 7, capRings: 1 }),
  );
}
