import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { LIFT } from '../cloth/tailor.ts';
import { SCALE } from '../figure/skeleton.ts';
import { still } from '../meshes.ts';
import { makeGarment } from './index.ts';

/** A garment for the stand. Tools feel `touch`, which has no folds and no gaps, and is never seen. */
export function makeHanging(id: number): Object3D {
  const { cloth, plain, trims } = makeGarment(id);
  const touch = still('touch', plain, 'toy', { casts: false });
  touch.geometry.deleteAttribute('color');
  const parts = [
    still('yifu', cloth, 'toy:painted', { uv: true }),
    withExtras(touch, { off: true }),
    still('trims', trims, 'toy:lady', { thin: 0.003 }),
  ];
  for (const part of parts) part.position.y = -LIFT * SCALE;
  return node(`yifu${id}`, [0, 0, 0], ...parts);
}
