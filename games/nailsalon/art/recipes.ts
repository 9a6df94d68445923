/*
 * Gathers the game's recipes in one flat list: modules that export several are spread, single
 * recipes stand as they are.
 */
import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/recipe.ts';
import { levels } from './levels/recipe.ts';
import { models } from './models/recipes.ts';
import { packs } from './packs.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

export default [levels, ...models, ...screens, ...sound, packs, card, gameFonts('nailsalon')];
