import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../tools/art/shape/solids.ts';
import { DARK } from '../inks.ts';
import { TOY } from '../materials.ts';
import { PLAYER_TANKS } from '../parts/playerTanks.ts';
import { marker } from './marker.ts';

/** The player's hiding place behind his cover, turned a little to the right so that his gun shows. */
const HIDES = { at: [0.15, 0, 0] as Triple, turned: -7, turret: -22 };
/** Where he fires from, seen from there. */
const FIRES: Triple = [-0.5, 0, 0.9];
/** What enemies aim at, large enough for shots that stray. */
const TARGET = { at: [0, 1.6, 0] as Triple, wide: 2.8 };
/** Where shots go while he hides: into his cover, past his back, and over his head. */
const MISSES: Record<string, Triple> = {
  MissFront: [2.7, 1.1, 3.9],
  MissTail: [-3.6, 0.9, -2.5],
  MissTop: [0, 5.4, -1],
};

const degrees = Math.PI / 180;

/** What throws the shadow of every skin: a few boxes and a ball deep inside, where nobody sees them. */
function makeCore(): Object3D {
  const core = new Shape();
  box(core, [0, 1.06, 0], [2.34, 0.14, 2.84], 0, DARK, { steps: 0 });
  box(core, [0, 0.66, 0], [2.2, 0.7, 2], 0, DARK, { steps: 0 });
  ball(core, [0, 1.66, 0], [0.82, 0.36, 0.88], DARK, { seg: 10 });
  return withExtras(meshOf('core', core, TOY), { casts: true });
}

export function makePlayer(high: number): Object3D[] {
  const skins = PLAYER_TANKS.map(({ name, hull, turret }, nth) => {
    const top = node('V_Base_Turret', [0, 0, 0], turret.show(turret.middle));
    top.rotation.y = HIDES.turret * degrees;
    const skin = node(name, [0, 0, 0], hull.show(hull.middle), top, makeCore());
    return withExtras(skin, { ...(nth > 0 && { off: true }), scripts: [{ is: 'Purr' }] });
  });
  const hit = withExtras(node('playerHitPos', TARGET.at), {
    collider: { shape: 'ball', size: [TARGET.wide, TARGET.wide, TARGET.wide] },
  });
  const player = node(
    'Player',
    [HIDES.at[0], high, HIDES.at[2]],
    marker('player'),
    node('Players', [0, 0, 0], ...skins),
    node('hit', [0, 0, 0], marker('player'), hit),
    node('paoTaiLookPos', [0, 1.8, 40]),
    node('FirePoint', [0, 1.78, 2.6]),
    node('MissRoot', [0, 0, 0], ...Object.entries(MISSES).map(([name, at]) => node(name, at))),
  );
  player.rotation.y = HIDES.turned * degrees;
  const fires: Triple = [HIDES.at[0] + FIRES[0], high, HIDES.at[2] + FIRES[2]];
  return [player, node('attackPos', fires), node('PlayerPos', [HIDES.at[0], high, HIDES.at[2]])];
}
