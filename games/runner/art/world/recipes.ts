import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { makeMainScene } from './mainScene.ts';

export const world: Recipe[] = [
  {
    name: 'main scene',
    from: ['../../../../tools/art/glb.ts'],
    make: async () => ({
      'res/EngineScene_MainScene/Conventional/MainScene.ls': await writeGlb(makeMainScene()),
    }),
  },
];
