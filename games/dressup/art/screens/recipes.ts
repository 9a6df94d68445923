import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Layout } from '../../../../engine/flat/description.ts';
import { screenRecipes } from '../../../../tools/art/kit/screens.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawn } from './drawn.ts';
import { SVG } from './folder.ts';
import { AdGetDiamond, Setting, Sign, Unlock } from './layouts/boxes.ts';
import { hostParts } from './layouts/hostParts.ts';
import { BACKDROP, Loading } from './layouts/loading.ts';
import { Main } from './layouts/main.ts';
import { TryUse } from './layouts/offers.ts';
import { publisherScreens } from './layouts/publisher.ts';
import { Mystery, Photo, Result } from './layouts/results.ts';
import { seldomScreens } from './layouts/seldom.ts';
import { Shop } from './layouts/shop.ts';
import { FIXED } from './names.ts';

/** What a start in the app never fetches. */
const elsewhere = { ...publisherScreens, ...seldomScreens, ...hostParts };

/** The screens by their files. */
const layouts: Record<string, Layout> = {
  Loading,
  Main,
  TryUse,
  Result,
  Photo,
  Mystery,
  Sign,
  Setting,
  Shop,
  Unlock,
  AdGetDiamond,
  ...elsewhere,
};

export const screens: Recipe[] = [
  {
    name: 'backdrop',
    from: ['loading.jpg'],
    make: () => ({ [BACKDROP.file]: readFileSync(join(import.meta.dirname, 'loading.jpg')) }),
  },
  ...screenRecipes({
    game: 'dressup',
    layouts,
    fileOf: (name) => `${name}.json`,
    svg: SVG,
    drawn,
    folder: '',
    fixed: FIXED,
    // The dressing comes while the loading screen is seen; the boxes when the first of them opens.
    atlases: {
      'kit/loading.png': ['Loading'],
      'kit/main.png': ['Main', null],
      'kit/boxes.png': Object.keys(layouts).filter((name) => !(name in elsewhere)),
      'kit/publisher.png': Object.keys(elsewhere),
    },
  }),
];
