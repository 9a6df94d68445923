import { fonts } from '../../../tools/art/fonts.ts';
import { course } from './course/recipes.ts';
import { loading } from './loading/recipes.ts';
import { runners } from './runners/recipes.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

export default [
  ...runners,
  ...course,
  ...loading,
  ...screens,
  ...sound,
  fonts(['games/runner', 'engine', 'sdk', 'sdkPref', 'sdkConfig']),
];
