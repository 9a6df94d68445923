import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { PIECES } from './pieces/index.ts';
import { makeStage } from './stage.ts';

const FOLDER = 'res/EngineScene_ObjScene/Conventional/';

export const course: Recipe[] = Object.entries(PIECES).map(([name, build], nth) => ({
  name,
  from: ['../../../../tools/art/glb.ts'],
  make: async () => ({ [`${FOLDER}${name}.lh`]: await writeGlb(makeStage(name, build, nth % 2 ? 1 : -1)) }),
}));
