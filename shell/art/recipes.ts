import { colours } from '../../sdkConfig/colours.ts';
import { fonts } from '../../tools/art/fonts.ts';
import type { Recipe } from '../../tools/art/recipe.ts';

/** The colours of each game as a class, for its card and for its page until it draws. */
const tones: Recipe = {
  name: 'tones',
  from: [],
  make: () => ({
    'tones.css': Object.entries(colours)
      .map(([game, { frame }]) => {
        const lines = Object.entries(frame).map(([tone, colour]) => `--${tone}: ${colour};`);
        return `.${game} { ${lines.join(' ')} }\n`;
      })
      .join(''),
  }),
};

/** The letters of the hall, its ads and its other pages. */
export default [tones, fonts(['shell', 'phone'])];
