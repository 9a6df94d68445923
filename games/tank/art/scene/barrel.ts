/*
 * Builds an exploding barrel as a node with two children: a wide ball trigger that starts switched
 * off, and the visible drum with a solid box round it. The drawn part is made once and shown by
 * each barrel.
 */
import type { Object3D } from 'three';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { BLAST } from '../../battle/rules.ts';
import { Part } from '../parts/Part.ts';
import { BARREL, drawBarrelOfPowder } from '../things/barrel.ts';

const barrel = new Part('barrel', drawBarrelOfPowder);

/** A red barrel that explodes when it is hit, or when another one does near it. */
export function makeBarrel(number: number, [x, z]: [number, number], ground: number): Object3D {
  // A collider's size is its full width, so the reach, a radius, is doubled.
  const reach = BLAST.barrelReach * 2;
  const middle: [number, number, number] = [0, BARREL.high / 2, 0];
  const made = node(
    `bucket_red_${number}`,
    [x, ground, z],
    withExtras(node('Cube', middle), {
      off: true,
      collider: { shape: 'ball', size: [reach, reach, reach], trigger: true, moves: true },
    }),
    withExtras(node('drum', middle, barrel.show([0, barrel.middle[1] - middle[1], 0])), {
      collider: { shape: 'box', size: [BARREL.radius * 2, BARREL.high, BARREL.radius * 2] },
    }),
  );
  // Its x, taken as radians, gives barrels at different places different turns without chance.
  made.rotation.y = x;
  return made;
}
