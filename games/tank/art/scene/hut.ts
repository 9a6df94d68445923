/*
 * Builds a hut as one node holding two parts: the walls, with fixed box colliders at the back and
 * both sides, and the door, a loose piece with a trigger box of its own. The side towards +z gets
 * no wall box.
 */
import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { STANDING } from '../materials.ts';
import { Part } from '../parts/Part.ts';
import { drawHut, drawHutDoor, HUT } from '../things/hut.ts';
import { loosePiece } from './loose.ts';

const { wide, high, deep, board } = HUT;
/** What of it stops shots: the way out stays open. */
const WALLS: [middle: Triple, size: Triple][] = [
  [
    [0, high / 2, -deep / 2],
    [wide, high, board],
  ],
  ...[-1, 1].map((side): [Triple, Triple] => [
    [(side * wide) / 2, high / 2, 0],
    [board, high, deep],
  ]),
];

const hut = new Part('hut', drawHut, { material: STANDING });
const door = new Part('hut door', drawHutDoor, { material: STANDING });

const hutName = (number: number) => `hut${number}`;

/** A hut in which somebody waits until he blows its door open. */
export function makeHut(number: number, at: Triple, facing: number): Object3D {
  // Sizes and middles stay in the hut's own axes, since the node below carries both place and
  // turn.
  const collider = WALLS.map(([middle, size]) => ({ shape: 'box' as const, size, at: middle }));
  const made = node(
    hutName(number),
    at,
    withExtras(node('walls', [0, 0, 0], hut.show(hut.middle)), { collider }),
    loosePiece(door, { name: 'door' }),
  );
  // Degrees become radians here; turning the outer node swings walls, colliders and door together.
  made.rotation.y = (facing * Math.PI) / 180;
  return made;
}
