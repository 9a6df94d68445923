import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { FAMILIES } from '../../battle/roster/families.ts';
import { STANDING } from '../materials.ts';
import { Part } from '../parts/Part.ts';
import { drawTowerCabin, drawTowerLegs, drawTowerRoof } from '../things/tower.ts';
import { loosePiece, whole } from './loose.ts';
import { nameIn } from './marker.ts';
import { type FootSoldier, TAGS } from './soldier.ts';

type Boxes = [middle: Triple, size: Triple][];

/** Each piece with the boxes that stop shots: whoever stands in the cabin can be hit over its boards. */
const PIECES: [name: string, draw: (shape: Shape) => void, boxes: Boxes][] = [
  [
    'front legs',
    (shape) => drawTowerLegs(shape, -1),
    [
      [
        [0, 2.25, -1],
        [2.4, 4.5, 0.4],
      ],
    ],
  ],
  [
    'back legs',
    (shape) => drawTowerLegs(shape, 1),
    [
      [
        [0, 2.25, 1],
        [2.4, 4.5, 0.4],
      ],
    ],
  ],
  [
    'cabin',
    drawTowerCabin,
    [
      [
        [0, 4.9, 0],
        [2.6, 0.9, 2.6],
      ],
    ],
  ],
  [
    'roof',
    drawTowerRoof,
    [
      [
        [0, 7.3, 0],
        [3.6, 1, 3.6],
      ],
    ],
  ],
];
const parts = PIECES.map(([name, draw]) => new Part(name, draw, { material: STANDING }));

/** The level's one watch tower, which falls with whoever stands on it. */
export function makeTower(
  [x, z]: [number, number],
  turned: number,
  ground: number,
  [kind, number]: [FootSoldier, number],
): Object3D {
  const tower = node(
    'tower',
    [x, ground, z],
    // The standing model is made of the pieces, so nothing has to be hidden.
    node('Tower'),
    whole(node('base', [0, 0, 0], ...parts.map((part, nth) => loosePiece(part, { boxes: PIECES[nth]![2] })))),
    withExtras(node('shaoTa', [0, 2.2, 0]), { collider: { shape: 'box', size: [2.2, 4.4, 2.2] } }),
    ...nameIn('npcname', FAMILIES[TAGS[kind]].prefix, number),
  );
  tower.rotation.y = (turned * Math.PI) / 180;
  return tower;
}
