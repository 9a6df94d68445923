/*
 * Gathers the runner game's art recipes into one flat list, the default export. Imports that hold
 * several recipes are spread into it, and single recipes go in as they are.
 */
import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/card.ts';
import { course } from './course/recipes.ts';
import { loading } from './loading/recipes.ts';
import { icon } from './portraits/icon.ts';
import { runners } from './runners/recipes.ts';
import { screens } from './screens/recipes.ts';
import { singlePictures } from './singlePictures.ts';
import { sound } from './sound/recipes.ts';
import { tables } from './tables/recipes.ts';
import { world } from './world/recipes.ts';

export default [
  ...runners,
  ...course,
  ...world,
  ...tables,
  ...loading,
  singlePictures,
  card,
  icon,
  ...screens,
  ...sound,
  gameFonts('runner'),
];
