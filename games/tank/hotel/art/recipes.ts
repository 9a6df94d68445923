/*
 * Gathers the hotel's recipes into one list. The two for models build their shapes and clips in
 * memory, then hand back the written GLB under its file name.
 */
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { hotelTables } from '../tables/recipe.ts';
import { LIBRARY, SCENE } from './library/files.ts';
import { makeLibrary } from './library/library.ts';
import { makeHotel } from './scene/scene.ts';
import { lookPictures } from './screens/looks.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

// All that they are made of is code, which counts by itself.
const models: Recipe[] = [
  {
    name: 'hotel library',
    from: [],
    make: async () => {
      const { library, clips } = makeLibrary();
      return { [LIBRARY]: await writeGlb(library, clips) };
    },
  },
  {
    name: 'hotel',
    from: [],
    // Unlike the library, the scene is made asynchronously, so it has to be awaited before it is
    // written.
    make: async () => {
      const { scene, clips } = await makeHotel();
      return { [SCENE]: await writeGlb(scene, clips) };
    },
  },
];

export default [...models, ...screens, lookPictures, ...sound, hotelTables];
