import type { Group } from 'three';
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { PIECES } from './pieces/index.ts';
import { RIVAL_PLACES } from './rivals.ts';
import { makeStage } from './stage.ts';

const FOLDER = 'res/EngineScene_ObjScene/Conventional/';

const stage = (name: string, make: (name: string) => Group): Recipe => ({
  name,
  from: ['../../../../tools/art/glb.ts'],
  make: async () => ({ [`${FOLDER}${name}.lh`]: await writeGlb(make(name)) }),
});

export const course: Recipe[] = [
  ...Object.entries(PIECES).map(([name, build]) => stage(`Stage${name}`, (id) => makeStage(id, build))),
  ...Object.entries(RIVAL_PLACES).map(([name, make]) => stage(`Stage${name}`, make)),
];
