import type { Object3D } from 'three';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { Part } from '../parts/Part.ts';
import { BARREL, drawBarrelOfPowder } from '../things/barrel.ts';

/** How far its blast reaches. */
const BLAST = 5;

const barrel = new Part('barrel', drawBarrelOfPowder);

/** A red barrel that explodes when it is hit, or when another one does near it. */
export function makeBarrel(number: number, [x, z]: [number, number], ground: number): Object3D {
  const middle: [number, number, number] = [0, BARREL.high / 2, 0];
  const made = node(
    `bucket_red_${number}`,
    [x, ground, z],
    withExtras(node('Cube', middle), {
      off: true,
      collider: { shape: 'ball', size: [BLAST * 2, BLAST * 2, BLAST * 2], trigger: true, moves: true },
    }),
    withExtras(node('drum', middle, barrel.show([0, barrel.middle[1] - middle[1], 0])), {
      collider: { shape: 'box', size: [BARREL.radius * 2, BARREL.high, BARREL.radius * 2] },
    }),
  );
  made.rotation.y = x;
  return made;
}
