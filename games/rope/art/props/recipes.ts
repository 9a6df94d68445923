/*
 * Merges props and marks into one prefab recipe; marks win shared keys.
 */
import { prefabsRecipe } from '../prefabs.ts';
import { MARKS } from './marks.ts';
import { PROPS } from './props.ts';

export const props = prefabsRecipe('props', { ...PROPS, ...MARKS });
