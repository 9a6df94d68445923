import { fonts } from '../../../tools/art/fonts.ts';
import { tables } from './tables/recipes.ts';

export default [...tables, fonts(['games/rope', 'common', 'engine', 'sdk', 'sdkPref', 'sdkConfig'])];
