/*
 * Lists what can be built: the main scene with the first shore in it, and each later shore as a
 * scene of its own. A shore is read and written only when make is called.
 */
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { makeMainScene } from './mainScene.ts';
import { readShore, SHORES } from './shores/index.ts';
import { makeShore } from './shores/makeShore.ts';

const GLB = '/tools/art/glb.ts';
const [FIRST, ...LATER] = SHORES as [string, ...string[]];

export const world: Recipe[] = [
  {
    name: 'main scene',
    from: [`shores/${FIRST}`, GLB],
    make: async () => ({
      'res/EngineScene_MainScene/Conventional/MainScene.ls': await writeGlb(
        makeMainScene(await readShore(FIRST)),
      ),
    }),
  },
  ...LATER.map((folder, nth): Recipe => {
    // Counts from 1, as the main scene holds Shore0: the second folder, with nth 0, becomes
    // Shore1.
    const name = `Shore${nth + 1}`;
    return {
      name,
      from: [`shores/${folder}`, GLB],
      make: async () => ({
        [`res/EngineScene_ObjScene/Conventional/${name}.lh`]: await writeGlb(
          makeShore(name, await readShore(folder)),
        ),
      }),
    };
  }),
];
