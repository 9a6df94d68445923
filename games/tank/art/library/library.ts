import { Matrix4, type Object3D, Vector3 } from 'three';
import type { TrailExtras } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { BLAST } from '../../battle/rules.ts';
import { makeEffects, makeFurtherEffects } from '../effects/effects.ts';
import { Part } from '../parts/Part.ts';
import { PLAYER_TANKS } from '../parts/playerTanks.ts';
import { drawCork, drawCrayon, drawMarble, drawPopBomb, drawRocket } from '../things/shells.ts';

/** Shells draw a line of smoke behind them, so that one sees where they went. */
const smoke = (width: number): TrailExtras => ({
  time: 0.32,
  width,
  colors: ['#ffffff', '#fff0d2'],
  alpha: 0.85,
  fades: 0.9,
});
const FIRE_TAIL: TrailExtras = {
  time: 0.4,
  width: 0.32,
  colors: ['#ffe14d', '#ff9a2e', '#fff0d2', '#ffffff'],
  alpha: 0.9,
  fades: 0.8,
};

/** A shell: it flies along +z. Its blast is switched on where it strikes. */
function makeShell(
  name: string,
  draw: (shape: Shape) => void,
  tail?: TrailExtras,
  ...more: Object3D[]
): Object3D {
  const part = new Part(name, draw);
  return node(
    name,
    [0, 0, 0],
    node('attack'),
    withExtras(node('attackRange'), {
      collider: { shape: 'box', size: [...BLAST.reach], trigger: true, moves: true },
      off: true,
    }),
    ...more,
    ...(tail ? [withExtras(node('tail', [0, 0, part.middle[2] - part.size[2] / 2]), { trail: tail })] : []),
    part.show(part.middle),
  );
}

/** The shop turns a tank a quarter to the right and looks at it from here. */
function makePortraitCamera(): Object3D {
  const camera = withExtras(node('Camera', [-9.4, 4.6, -4.2]), { camera: { fov: 24, near: 1, far: 40 } });
  const turn = new Matrix4().lookAt(camera.position, new Vector3(0, 1.5, 0), new Vector3(0, 1, 0));
  camera.quaternion.setFromRotationMatrix(turn);
  return camera;
}

/** Pledged: models of the hotel that the game may grow into. */
const UNUSED = [
  'PropRoot',
  'RoleRoot',
  'CarRoot',
  'CleanerRoot',
  'Cleaner',
  'CustomerRoot',
  'Handyman',
  'GuideSign',
  'jiantou',
];

/** Everything that battles copy by name: shells, effects, and the tanks that the shop shows. */
export const makeLibrary = (): Object3D =>
  node(
    'Model',
    [0, 0, 0],
    makeShell('ZD1', drawCrayon, smoke(0.3), node('E2')),
    makeShell('ZD2', drawRocket, FIRE_TAIL),
    makeShell('ZD3', drawMarble),
    makeShell('ZD4', drawCork),
    makeShell('ZD5', drawPopBomb, smoke(0.5)),
    ...makeEffects(),
    node('TrackRoot', [0, 0, 0], node('CameraNode'), node('p1', [3.4, 4.2, -15])),
    node('FX', [0, 0, 0], ...makeFurtherEffects(), node('E1_1'), node('E2')),
    node(
      'Players',
      [0, 0, 0],
      ...PLAYER_TANKS.map(({ name, hull, turret }) =>
        node(
          name,
          [0, 0, 0],
          hull.show(hull.middle),
          node('V_Base_Turret', [0, 0, 0], turret.show(turret.middle)),
        ),
      ),
      makePortraitCamera(),
    ),
    ...UNUSED.map((name) => node(name)),
  );
