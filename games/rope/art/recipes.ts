import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/card.ts';
import { icon } from './card/icon.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';
import { tables } from './tables/recipes.ts';
import { world } from './things.ts';

export default [...world, ...tables, ...screens, ...sound, card, icon, gameFonts('rope')];
