import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { PLAYER } from '../plan/lobby.ts';

/** The camera stands above and behind the player, and looks a little ahead of him. */
const CAMERA = { up: 12, behind: 9, ahead: 0.9, view: 60 };

/** The rig, which goes where the player goes. Its parts are named as in the battle. */
export function makeRig(): Object3D {
  const camera = withExtras(node('Main Camera'), { camera: { fov: CAMERA.view, near: 1, far: 90 } });
  const arm = node(
    'Camera',
    [0, CAMERA.up, CAMERA.behind],
    ...['firePos', 'ForwardNode', 'daodanfirePos'].map((name) => node(name)),
    node('Main Camera', [0, 0, 0], camera),
  );
  arm.rotation.set(-Math.atan2(CAMERA.up, CAMERA.behind + CAMERA.ahead), 0, 0, 'YXZ');
  return node('Camera', [PLAYER[0], 0, PLAYER[1]], arm);
}
