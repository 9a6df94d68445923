import type { Recipe } from '../../../../tools/art/recipe.ts';

export const sound: Recipe[] = [];
