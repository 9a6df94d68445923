/*
 * Registers one recipe that dresses each prefab layout in the colours of each dressed game and
 * gives it out as JSON text, keyed by the game and then the prefab's path.
 */
import { dressedGames } from '../../sdkConfig/colours.ts';
import { dressLayout } from '../../tools/art/kit/colours.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { withFiles } from './files.ts';
import { prefabs } from './prefabs.ts';

/** Each game has the prefabs in its own colours. */
function makePrefabs(): Made {
  const made: Made = {};
  for (const [path, layout] of Object.entries(prefabs)) {
    for (const game of dressedGames)
      made[`${game}/${path}`] = JSON.stringify(dressLayout(withFiles(layout), game));
  }
  return made;
}

const recipes: Recipe[] = [{ name: 'prefabs', from: [], make: makePrefabs }];
export default recipes;
