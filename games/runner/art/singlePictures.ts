import { looseAtlases } from '../../../tools/art/atlas.ts';
import { drawings, KIT_FOLDER } from '../../../tools/art/kit/pictures.ts';
import type { Recipe } from '../../../tools/art/recipe.ts';
import { portraits } from './portraits/portraits.ts';

/** Parts of the kit that the loading screen shows. It can't wait for the package of the other screens. */
const LOADING = /^(block-(red|yellow|green|blue)|bar-track|bar-fill)$/;
const FACES = 1.5;

/** Pictures that come at another time than the screens: the first ones, and the faces in the shop. */
export const singlePictures: Recipe = {
  name: 'single pictures',
  from: ['/tools/art/kit/svg'],
  async make() {
    const parts = Object.entries(drawings(KIT_FOLDER)).filter(([name]) => LOADING.test(name));
    const loading = Object.fromEntries(parts.map(([name, svg]) => [`${name}.png`, svg]));
    return looseAtlases({
      'ui/loading.png': { prefix: 'ui/', pictures: loading, density: 2 },
      'ui/faces.png': { prefix: '', pictures: await portraits(FACES), density: FACES, photos: true },
    });
  },
};
