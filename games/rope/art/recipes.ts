import { fonts } from '../../../tools/art/fonts.ts';
import { tables } from './tables/recipes.ts';
import { world } from './things.ts';

export default [
  ...world,
  ...tables,
  fonts(['games/rope', 'common', 'engine', 'sdk', 'sdkPref', 'sdkConfig']),
];
