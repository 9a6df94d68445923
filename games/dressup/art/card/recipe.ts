import type { Recipe } from '../../../../tools/art/recipe.ts';

/** Loaded when it is made: it draws with all that the models are made of. */
export const card: Recipe = {
  name: 'card',
  from: ['card.ts'],
  make: async () => (await import('./card.ts')).make(),
};
