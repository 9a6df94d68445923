/*
 * Joins the game's lists of recipes with its single card and font recipes into one flat list.
 */
import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/card.ts';
import { levels } from './levels/recipes.ts';
import { parts } from './parts/recipes.ts';
import { soldiers } from './people/recipes.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

export default [...parts, ...soldiers, ...levels, ...screens, ...sound, card, gameFonts('tank')];
