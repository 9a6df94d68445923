import { gameFonts } from '../../../tools/art/fonts.ts';
import { card } from './card/card.ts';
import { icon } from './card/icon.ts';
import { effects } from './effects/recipes.ts';
import { hand } from './hand/recipes.ts';
import { hooks } from './hooks/recipes.ts';
import { levels } from './levels/recipes.ts';
import { people } from './people/recipes.ts';
import { places } from './places/recipes.ts';
import { props } from './props/recipes.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';
import { tables } from './tables/recipes.ts';
import { vehicles } from './vehicles/recipes.ts';
import { watches } from './watches/recipes.ts';

/** Everything that stands, walks and flies in the game's world, and the levels that are made of it. */
const world = [...hand, hooks, watches, ...people, props, vehicles, effects, ...places, levels];

export default [...world, ...tables, ...screens, ...sound, card, icon, gameFonts('rope')];
