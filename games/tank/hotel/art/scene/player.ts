/*
 * Builds the player's node at the lobby's PLAYER spot, on the floor. Only the figure hangs under
 * the node that turns, and it names a library node to show and the clips to play. The marks for
 * collecting, head and hits, the effect and the collider are siblings of that node, so its turning
 * leaves them as they are. The effect starts switched off.
 */
import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { LIBRARY, PEOPLE_STATES } from '../library/files.ts';
import { PLAYER } from '../plan/lobby.ts';
import { FACE, group } from './places.ts';

/**
 * Full height of his capsule. Its middle lies at half of this, 0.8, so that its foot is on the
 * floor at 0.
 */
const HIGH = 1.6;
/** What signs, piles and coins feel of him. */
const WIDE = 0.8;

/** The player. He turns with "MeshNode"; his body is one of the library's people. */
export const makePlayer = (): Object3D =>
  node(
    'Player',
    [PLAYER[0], 0, PLAYER[1]],
    node('FaceCheck', FACE),
    group(
      'MeshNode',
      group(
        'Player',
        withExtras(node('figure'), {
          shows: { file: LIBRARY, node: 'hero' },
          animator: { clips: LIBRARY, first: 'Idle', states: PEOPLE_STATES },
        }),
      ),
    ),
    node('collectNode', [0, 0.9, 0]),
    node('headNode', [0, HIGH + 0.3, 0]),
    node('playerHitPos', [0, 0.9, 0]),
    node('Players'),
    withExtras(node('buffEffect', [0, 0.15, -0.3]), {
      off: true,
      particles: {
        rate: 14,
        life: [0.35, 0.6],
        speed: [0.2, 0.6],
        towards: [0, 1, 0],
        spread: 60,
        size: [0.28, 0.05],
        colors: ['#ffffff', '#ffe27a', '#8fe0ff'],
        alpha: [0.9, 0],
        look: 'ball',
        stays: true,
      },
    }),
    withExtras(node('body'), {
      collider: {
        shape: 'capsule',
        size: [WIDE, HIGH, WIDE],
        at: [0, HIGH / 2, 0],
        trigger: true,
        moves: true,
      },
    }),
  );
