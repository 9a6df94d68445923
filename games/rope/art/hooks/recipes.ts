import { meshOf, node } from '../../../../tools/art/nodes.ts';
import { eachPrefab, prefabsRecipe } from '../prefabs.ts';
import { drawHook, GOODS } from './hooks.ts';

export const hooks = prefabsRecipe(
  'hooks',
  eachPrefab(GOODS, (name) => ({ root: node(name, [0, 0, 0], meshOf('hook', drawHook(name), 'toy')) })),
);
