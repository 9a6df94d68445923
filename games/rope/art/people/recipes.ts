/*
 * Lists two recipes: one makes a prefab for each key of ROLES, the other writes the moves once
 * into the MOVES_FILE given to each person.
 */
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { eachPrefab, MOVES_FILE, prefabsRecipe, writePrefab } from '../prefabs.ts';
import type { PersonName } from './looks.ts';
import { makeMoves, makePerson, ROLES } from './model.ts';

export const people: Recipe[] = [
  prefabsRecipe(
    'people',
    eachPrefab(Object.keys(ROLES) as PersonName[], (name) => ({ root: makePerson(name, MOVES_FILE) })),
  ),
  { name: 'moves', from: [], make: () => writePrefab(MOVES_FILE, makeMoves()) },
];
