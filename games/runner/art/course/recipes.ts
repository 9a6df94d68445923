import type { Recipe } from '../../../../tools/art/recipe.ts';
import { standIn } from './standIn.ts';

export const course: Recipe[] = [...standIn];
