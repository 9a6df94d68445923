import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ring, slab } from '../../../../tools/art/shape/solids.ts';
import { warning } from '../effects/signs.ts';
import type { Prefab } from '../prefabs.ts';
import { drawPopper } from './popper.ts';

/** The ring of chalk in which the player stands. */
function playPoint(): Prefab {
  const shape = new Shape();
  ring(shape, [0, 0.01, 0], 0.62, [0.04, 0.006], '#f1ecff', { n: 28, seg: 4 });
  slab(shape, circle(0.12, 14), [[0, 0.012, '#ffd9e6']]);
  return { root: node('PlayPoint', [0, 0, 0], meshOf('chalk', shape, 'toy:ground')) };
}

function rifle(): Prefab {
  const shape = new Shape();
  drawPopper(shape);
  return { root: node('Rifle', [0, 0, 0], meshOf('popper', shape, 'toy')) };
}

/** Small things for those who build levels. */
export const MARKS = {
  PlayPoint: playPoint,
  Rifle: rifle,
  polySurface2: (): Prefab => ({ root: node('polySurface2', [0, 0, 0], warning([0, 0, 0], 1)) }),
  /** A place on somebody's way; nothing is to be seen of it. */
  wp: (): Prefab => ({ root: node('wp') }),
  /** A wall of glass: one unit each way, to be stretched. */
  collider: (): Prefab => ({
    root: withExtras(node('collider'), { collider: { shape: 'box', size: [1, 1, 1], at: [0, 0.5, 0] } }),
  }),
};
