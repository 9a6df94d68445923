import type { Recipe } from '../../../../tools/art/recipe.ts';

export const screens: Recipe[] = [];
