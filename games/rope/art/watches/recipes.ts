/*
 * Makes a prefab of each watch in `WATCHES`, so a new entry in that table gets its prefab here
 * without further change.
 */
import { meshOf, node } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawCushion } from '../places/shop.ts';
import { eachPrefab, type Prefab, prefabsRecipe } from '../prefabs.ts';
import { WATCHES, type WatchName } from './watches.ts';

/** Watches are shown larger than they are worn, on a cushion. */
function makeWatch(name: WatchName): Prefab {
  const shape = new Shape();
  drawCushion(shape);
  // Drawn into the same Shape as the cushion, so both end up in one mesh.
  shape.at([0, 0.24, 0], [0, 0, 0], 0.17, WATCHES[name]);
  return { root: node(name, [0, 0, 0], meshOf('watch', shape, 'toy')) };
}

export const watches = prefabsRecipe('watches', eachPrefab(Object.keys(WATCHES) as WatchName[], makeWatch));
