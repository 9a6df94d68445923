import { writeGlb } from '../../../tools/art/glb.ts';
import { meshOf, node } from '../../../tools/art/nodes.ts';
import type { Recipe } from '../../../tools/art/recipe.ts';
import type { PrefabName } from '../load/_AllPrefabsNames.ts';
import { makeExplosion } from './effects/explosion.ts';
import { makePictures } from './hand/pictures.ts';
import { makePlayer } from './hand/player.ts';
import { drawHook, GOODS } from './hooks/hooks.ts';
import { levelRows, sceneNodes } from './levels/scene.ts';
import { makeMoves, makePerson, ROLES } from './people/model.ts';
import { makeCameraRoot } from './places/camera.ts';
import { makeClouds } from './places/clouds.ts';
import { makeStreet } from './places/street/street.ts';
import { MOVES_FILE, writePrefabs } from './prefabs.ts';
import { PROPS } from './props/props.ts';

/** Everything that stands, walks and flies in the game's world, and the levels that are made of it. */
const file = (data: unknown) => JSON.stringify({ zip: false, data });

const people = Object.fromEntries(
  Object.keys(ROLES).map((name) => [name, () => ({ root: makePerson(name, MOVES_FILE) })]),
);
const hooks = Object.fromEntries(
  GOODS.map((name) => [name, () => ({ root: node(name, [0, 0, 0], meshOf('hook', drawHook(name), 'toy')) })]),
);

export const world: Recipe[] = [
  { name: 'gloves and rope', from: ['hand'], make: makePictures },
  {
    name: 'hand',
    from: ['hand'],
    make: () => writePrefabs({ Player: makePlayer, CameraRoot: makeCameraRoot }),
  },
  { name: 'hooks', from: ['hooks'], make: () => writePrefabs(hooks as Partial<Record<PrefabName, never>>) },
  { name: 'people', from: ['people'], make: () => writePrefabs(people) },
  {
    name: 'moves',
    from: ['people'],
    make: async () => {
      const { root, clips } = makeMoves();
      return { [MOVES_FILE]: await writeGlb(root, clips) };
    },
  },
  { name: 'props', from: ['props'], make: () => writePrefabs(PROPS) },
  { name: 'effects', from: ['effects'], make: () => writePrefabs({ Explosion: makeExplosion }) },
  {
    name: 'places',
    from: ['places'],
    make: () =>
      writePrefabs({ CityScenePlan: () => ({ root: makeStreet().build('CityScenePlan') }), Sky: makeClouds }),
  },
  {
    name: 'levels',
    from: ['levels'],
    make: () => ({
      'res/SceneJson/Scene.json': file(sceneNodes()),
      'res/ConfigJson/LevelConfig.json': file(levelRows()),
    }),
  },
];
