import type { Recipe } from '../../../../tools/art/recipe.ts';
import { levelRows, sceneNodes } from './scene.ts';

const json = (data: unknown) => JSON.stringify({ zip: false, data });

export const levels: Recipe = {
  name: 'levels',
  from: [],
  make: () => ({
    'res/SceneJson/Scene.json': json(sceneNodes()),
    'res/ConfigJson/LevelConfig.json': json(levelRows()),
  }),
};
