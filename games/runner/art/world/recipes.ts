import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { makeMainScene } from './mainScene.ts';
import { SHORES } from './shores/index.ts';
import { makeShore } from './shores/makeShore.ts';

const [, ...LATER] = SHORES;

export const world: Recipe[] = [
  {
    name: 'main scene',
    from: ['../../../../tools/art/glb.ts'],
    make: async () => ({
      'res/EngineScene_MainScene/Conventional/MainScene.ls': await writeGlb(makeMainScene()),
    }),
  },
  ...LATER.map((shore, nth): Recipe => {
    const name = `Shore${nth + 1}`;
    return {
      name,
      from: ['../../../../tools/art/glb.ts'],
      make: async () => ({
        [`res/EngineScene_ObjScene/Conventional/${name}.lh`]: await writeGlb(makeShore(name, shore)),
      }),
    };
  }),
];
