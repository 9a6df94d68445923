import type { Object3D } from 'three';
import type { ParticleExtras, Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { Part } from '../parts/Part.ts';
import { PLAYER_TANKS } from '../parts/playerTanks.ts';
import { drawCork, drawCrayon, drawMarble, drawPopBomb, drawRocket } from '../things/shells.ts';

/** How far the blast of a shell reaches. */
const BLAST = 3;

/** A shell: it flies along +z. Its blast is switched on where it strikes. */
function makeShell(name: string, draw: (shape: Shape) => void, ...more: Object3D[]): Object3D {
  const part = new Part(name, draw);
  const size: Triple = [BLAST * 2, BLAST * 2, BLAST * 2];
  return node(
    name,
    [0, 0, 0],
    node('attack'),
    withExtras(node('attackRange'), {
      collider: { shape: 'ball', size, trigger: true, moves: true },
      off: true,
    }),
    ...more,
    part.show(part.middle),
  );
}

const puffs = (settings: Partial<ParticleExtras>): ParticleExtras => ({
  rate: 0,
  life: [0.35, 0.6],
  speed: [1, 3],
  towards: [0, 1, 0],
  spread: 180,
  size: [0.5, 1.1],
  colors: ['#ffffff', '#fff0d2'],
  alpha: [1, 0],
  look: 'ball',
  ...settings,
});
const fountain = (name: string, particles: ParticleExtras) => withExtras(node(name), { particles });

const FIRE = ['#fffbe6', '#ffe86a', '#ffb02e', '#ff6a3c', '#d8436a'];

const effects = (): Object3D[] => [
  node(
    'E4_1',
    [0, 0, 0],
    fountain(
      'flash',
      puffs({ burst: 7, life: [0.06, 0.1], size: [0.9, 0.5], speed: [1, 6], colors: FIRE.slice(0, 3) }),
    ),
    fountain('puffs', puffs({ burst: 7, speed: [1, 2.2], size: [0.3, 0.7] })),
  ),
  ...['E5', 'E5_1'].map((name, nth) =>
    node(
      name,
      [0, 0, 0],
      fountain(
        'flash',
        puffs({
          burst: 4,
          life: [0.07, 0.12],
          size: [1.6 - nth, 0.8],
          speed: [0, 1],
          colors: FIRE.slice(0, 2),
        }),
      ),
      fountain(
        'dust',
        puffs({ burst: 10 - nth * 5, speed: [1, 3.5 - nth], size: [0.5 - nth * 0.2, 1.2 - nth * 0.6] }),
      ),
    ),
  ),
  node(
    'E6',
    [0, 0, 0],
    fountain(
      'flash',
      puffs({ burst: 3, life: [0.1, 0.16], size: [4, 3], speed: [0, 0.5], colors: FIRE.slice(0, 1) }),
    ),
    fountain('fire', puffs({ burst: 40, life: [0.3, 0.6], size: [1.6, 0.7], speed: [1, 7], colors: FIRE })),
    fountain(
      'smoke',
      puffs({
        burst: 16,
        life: [0.6, 0.95],
        size: [0.8, 2],
        speed: [1, 3.5],
        alpha: [0.9, 0],
        colors: ['#7d4a94', '#efe6f4'],
      }),
    ),
    fountain(
      'sparks',
      puffs({
        burst: 16,
        look: 'streak',
        life: [0.3, 0.5],
        size: [0.24, 0.1],
        speed: [8, 15],
        gravity: 12,
        colors: FIRE.slice(0, 2),
      }),
    ),
  ),
];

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
    ...effects(),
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
