import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { makeEffects } from '../effects/effects.ts';
import { Part } from '../parts/Part.ts';
import { PLAYER_TANKS } from '../parts/playerTanks.ts';
import { drawCork, drawCrayon, drawMarble, drawPopBomb, drawRocket } from '../things/shells.ts';

/** How far the blast of a shell reaches, and how high: it takes one storey of a house, not all of them. */
const BLAST: Triple = [6, 1.6, 6];

/** A shell: it flies along +z. Its blast is switched on where it strikes. */
function makeShell(name: string, draw: (shape: Shape) => void, ...more: Object3D[]): Object3D {
  const part = new Part(name, draw);
  return node(
    name,
    [0, 0, 0],
    node('attack'),
    withExtras(node('attackRange'), {
      collider: { shape: 'box', size: BLAST, trigger: true, moves: true },
      off: true,
    }),
    ...more,
    part.show(part.middle),
  );
}

/** Everything that battles copy by name: shells, effects, and the tanks that the shop shows. */
export const makeLibrary = (): Object3D =>
  node(
    'Model',
    [0, 0, 0],
    makeShell('ZD1', drawCrayon, node('E2')),
    makeShell('ZD2', drawRocket),
    makeShell('ZD3', drawMarble),
    makeShell('ZD4', drawCork),
    makeShell('ZD5', drawPopBomb),
    ...makeEffects(),
    node('TrackRoot', [0, 0, 0], node('CameraNode'), node('p1', [3.4, 4.2, -15])),
    node('FX', [0, 0, 0], node('E1'), node('E1_1'), node('E14'), node('E2')),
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
    ),
  );
