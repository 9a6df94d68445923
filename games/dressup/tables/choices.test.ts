import { expect, it } from 'vitest';
import { COLOR_NAMES, JEWEL_NAMES, PATTERN_NAMES } from './choices.ts';

// Players' records know what they own by its place. Whatever is new comes behind these.
it.each<[readonly string[], string]>([
  [COLOR_NAMES, 'pink red orange yellow green teal sky blue lilac plum'],
  [PATTERN_NAMES, 'Dots Stripes Hearts Daisies Argyle Stars Cherries Leopard Lemons Scallops'],
  [
    JEWEL_NAMES,
    'Pearls Tiara FlowerCrown CatEyeShades SatinBow CatEars Handbag Bangles ButterflyWings StarWand',
  ],
])('players keep what they own of %s', (names, owned) => {
  expect(names.join(' ').startsWith(owned), `these stay first: ${owned}`).toBe(true);
});
