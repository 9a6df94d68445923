/*
 * Joins the game's recipes into one flat list, with the fonts for dressup last.
 */
import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/recipe.ts';
import { models } from './models/recipes.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

export default [...models, ...screens, ...sound, card, gameFonts('dressup')];
