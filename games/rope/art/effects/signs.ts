import { type Group, Mesh } from 'three';
import { node } from '../../../../tools/art/nodes.ts';
import { circle, type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { WHITE } from '../colors.ts';
import { drawPatch, SIGN } from './flat.ts';

// Signs that hang over people: who is about to shoot, and who is a friend.

const HALF = 12;
/** Half a circle, from its right end or from its left one. */
const arc = (radius: number, y: number, from: 'right' | 'left'): Outline =>
  Array.from({ length: HALF + 1 }, (_, at) => {
    const angle = (at / HALF + (from === 'left' ? 1 : 0)) * Math.PI;
    return [Math.cos(angle) * radius, y + Math.sin(angle) * radius];
  });

/** The stroke of an exclamation mark, and its dot; `more` makes them fatter. */
const stroke = (more: number): Outline => [
  ...arc(0.15 + more, 0.88, 'right'),
  ...arc(0.085 + more, 0.36, 'left'),
];
const dot = (more: number): Outline => circle(0.125 + more, 20).map(([x, y]) => [x, y + 0.08]);

const sign = (name: string, shape: Shape, uv = false): Mesh => {
  const mesh = new Mesh(shape.geometry({ uv }), SIGN);
  mesh.name = name;
  return mesh;
};

/**
 * The warning of somebody who is about to shoot. The game fills it with red from its foot, so v is 1 there.
 * The rim comes and goes with it.
 */
export function warning(at: Point, size: number): Mesh {
  const [rim, mark] = [new Shape(), new Shape()];
  for (const part of [stroke, dot]) {
    drawPatch(rim, part(0.07), 0.01, '#3d2f74');
    drawPatch(mark, part(0), 0, WHITE, { top: 1.05, foot: -0.05 });
  }
  const mesh = sign('polySurface2_0', mark, true);
  mesh.position.set(...at);
  mesh.scale.setScalar(size);
  mesh.add(sign('rim', rim));
  return mesh;
}

const bubble = (more: number): Outline =>
  rounded(
    [
      [-0.36 - more, -0.27 - more],
      [-0.1, -0.27 - more],
      [0, -0.46 - more * 1.5],
      [0.1, -0.27 - more],
      [0.36 + more, -0.27 - more],
      [0.36 + more, 0.32 + more],
      [-0.36 - more, 0.32 + more],
    ],
    0.15,
    5,
  );

const heart: Outline = Array.from({ length: 30 }, (_, at) => {
  const turn = (at / 30) * Math.PI * 2;
  const y = 13 * Math.cos(turn) - 5 * Math.cos(2 * turn) - 2 * Math.cos(3 * turn) - Math.cos(4 * turn);
  return [0.0155 * 16 * Math.sin(turn) ** 3, 0.0155 * y + 0.04];
});

/** Where a heart breaks, from its foot to its top. */
const CRACK: Outline = [
  [0.06, -0.13],
  [-0.05, -0.04],
  [0.06, 0.05],
];
const HALVES: readonly [side: number, half: Outline][] = [
  [1, [...heart.slice(0, 16), ...CRACK]],
  [-1, [...heart.slice(15), heart[0]!, ...[...CRACK].reverse()]],
];

/** The bubble with a heart over a friend. The game shows the broken one when she comes to harm. */
export function friendSign(at: Point, size: number): Group {
  const [whole, broken] = [new Shape(), new Shape()];
  drawPatch(whole, bubble(0.05), 0.02, '#2f9c72');
  drawPatch(broken, bubble(0.05), 0.02, '#3d2f74');
  for (const shape of [whole, broken]) drawPatch(shape, bubble(0), 0.01, WHITE);
  drawPatch(whole, heart, 0, '#ff4f7e');
  for (const [side, half] of HALVES)
    broken.at([side * 0.045, 0, 0], [0, 0, side * -9], 1, () => drawPatch(broken, half, 0, '#8f7fc4'));
  const meshes = [sign('heart', whole), sign('broken', broken)];
  for (const mesh of meshes) mesh.scale.setScalar(size);
  return node('friend', at, ...meshes);
}

/** Three strokes beside each raised hand: somebody calls. */
export function helpSign(at: Point): Group {
  const shape = new Shape();
  for (const side of [1, -1])
    for (const lean of [20, 48, 76])
      shape.at([side * 0.3, 0.34, 0.05], [0, 0, -side * lean], 0.72, () => {
        const line = [...arc(0.035, 0.62, 'right'), ...arc(0.02, 0.42, 'left')].map(
          ([x, y]): [number, number] => [x, y],
        );
        drawPatch(shape, line, 0, '#fff3b0');
      });
  return node('help', at, sign('strokes', shape));
}
