/*
 * Lists three recipes that tie prefab names such as Sky or Stand_Shop to the functions making
 * them; the two scene plans are wrapped so that the result of build becomes their root, the others
 * are passed as they are.
 */
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { prefabsRecipe } from '../prefabs.ts';
import { makeClouds } from './clouds.ts';
import { makeForest } from './forest/forest.ts';
import { makeShopStand } from './shop.ts';
import { makeStreet } from './street/street.ts';
import { makeChest, makeTreasureStage } from './treasure.ts';

export const places: Recipe[] = [
  prefabsRecipe('street', {
    CityScenePlan: () => ({ root: makeStreet().build('CityScenePlan') }),
    Sky: makeClouds,
  }),
  prefabsRecipe('forest', { ForestScenePlan: () => ({ root: makeForest().build('ForestScenePlan') }) }),
  prefabsRecipe('treasure and shop', {
    TreasureBox: makeChest,
    TreasureBoxPlan: makeTreasureStage,
    Stand_Shop: makeShopStand,
  }),
];
