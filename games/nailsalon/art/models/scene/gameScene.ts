/*
 * Puts together one scene from two sibling nodes, the salon with its shop and the table with the
 * hand, and hands it back with the rig's clips. The table starts off, so the salon's camera has
 * the first view. The hand itself is only referred to by file and node name, and its moves come
 * from a second file.
 */
import { Scene, Vector3 } from 'three';
import type { SceneExtras } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { HAND_FILE, HAND_MOVES_FILE } from '../files.ts';
import type { Prefab } from '../Prefab.ts';
import { makeSalon } from '../salon/salon.ts';
import { makeMat, makeTable } from '../table/table.ts';
import { cameraAt } from './cameras.ts';
import { makeFinale } from './finale.ts';
import { makeSun } from './lights.ts';
import { makeRig, rigMoves } from './rig.ts';
import { makeShop } from './shop.ts';

/** The salon (`zhucaidan`, where customers come in and tools are sold) and the table (`Game`) with the hand. */
export async function make(): Promise<Prefab> {
  const scene = new Scene();
  scene.userData = {
    ambient: { sky: '#ffffff', ground: '#f6bdb4', intensity: 1.65 },
  } satisfies SceneExtras;
  // It looks down by about 7 degrees: 0.225 lower over a distance of 1.85. The rig's camera has
  // the same name, and the rig's clips mean that one.
  const menuCamera = cameraAt('Main Camera', 32, new Vector3(0, 0.62, 1.85), new Vector3(0, 0.395, 0));
  const salon = node(
    'zhucaidan',
    [0, 0, 0],
    menuCamera,
    makeSalon(),
    await makeShop(),
    makeSun(1.9, -1.6, 2.2, 4.2),
  );
  const table = node(
    'Game',
    [0, 0, 0],
    makeFinale(),
    makeHandOnTable(),
    makeRig(),
    node('Light', [0, 0, 0], makeSun(1.85, -0.55, 1, -0.42)),
    await makeMat(),
    makeTable(),
  );
  scene.add(salon, withExtras(table, { off: true }));
  return { root: scene, clips: rigMoves() };
}

/**
 * Eighteen states that play once without looping: three for the whole hand, and three for each
 * number from 1 to 5, such as Show1, ShowBack1 and Joy1.
 */
const ONCE = [
  'idle',
  'ShowAll',
  'Finish',
  ...[1, 2, 3, 4, 5].flatMap((nth) => [`Show${nth}`, `ShowBack${nth}`, `Joy${nth}`]),
];

/** The hand lies in a file of its own, and so do its moves. */
const makeHandOnTable = () =>
  withExtras(node('Hand'), {
    shows: { file: HAND_FILE, node: 'Hand' },
    animator: {
      clips: HAND_MOVES_FILE,
      first: 'idle',
      states: Object.fromEntries(ONCE.map((name) => [name, { loop: false }])),
      blend: 0,
    },
  });
