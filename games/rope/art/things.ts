/*
 * Gathers the recipes for the game's 3D things and its levels. A recipe names the folders it is
 * made from and holds a function that does the work, so nothing is drawn when the list is merely
 * loaded. Most recipes hand a table of names and makers to the prefab writer. People and their
 * moves are linked by a shared file name: each person is given it, and a recipe of its own writes
 * the moves there.
 */
import { meshOf, node } from '../../../tools/art/nodes.ts';
import type { Recipe } from '../../../tools/art/recipe.ts';
import { Shape } from '../../../tools/art/shape/Shape.ts';
import { makeExplosion } from './effects/explosion.ts';
import { makeKnock } from './effects/knock.ts';
import { makePull } from './effects/pull.ts';
import { makeDressedHands, makeStandHand } from './hand/display.ts';
import { makePictures } from './hand/pictures.ts';
import { makePlayer } from './hand/player.ts';
import { drawHook, GOODS, type HookName } from './hooks/hooks.ts';
import { levelRows, sceneNodes } from './levels/scene.ts';
import type { PersonName } from './people/looks.ts';
import { makeMoves, makePerson, ROLES } from './people/model.ts';
import { makeCameraRoot } from './places/camera.ts';
import { makeClouds } from './places/clouds.ts';
import { makeForest } from './places/forest/forest.ts';
import { drawCushion, makeShopStand } from './places/shop.ts';
import { makeStreet } from './places/street/street.ts';
import { makeChest, makeTreasureStage } from './places/treasure.ts';
import { MOVES_FILE, type Prefab, type Prefabs, writePrefab, writePrefabs } from './prefabs.ts';
import { MARKS } from './props/marks.ts';
import { PROPS } from './props/props.ts';
import { VEHICLES } from './vehicles/vehicles.ts';
import { WATCHES, type WatchName } from './watches/watches.ts';

/** One prefab for each name of a list. */
const each = <Name extends string>(names: Name[], make: (name: Name) => Prefab): Prefabs =>
  Object.fromEntries(names.map((name) => [name, () => make(name)]));

/**
 * The name serves both as the key in the prefab table and as the name of the root node, here and
 * for the watches.
 */
function makeHook(name: HookName): Prefab {
  return { root: node(name, [0, 0, 0], meshOf('hook', drawHook(name), 'toy')) };
}

/** Watches are shown larger than they are worn, on a cushion. */
function makeWatch(name: WatchName): Prefab {
  // Cushion and watch go into one shape and so become a single mesh.
  const shape = new Shape();
  drawCushion(shape);
  // The watch's own drawing function is called inside a moved and shrunken frame: 0.24 up, at 0.17
  // of its size. The cushion is drawn outside that frame and keeps its measures.
  shape.at([0, 0.24, 0], [0, 0, 0], 0.17, WATCHES[name]);
  return { root: node(name, [0, 0, 0], meshOf('watch', shape, 'toy')) };
}

/**
 * The same wrapping as the other tables have: the flag says that the data is not packed.
 */
const json = (data: unknown) => JSON.stringify({ zip: false, data });
const made = (name: string, folder: string, prefabs: Prefabs): Recipe => ({
  name,
  from: [folder],
  // Stays a function, so that the makers wait until the recipe is asked for its files.
  make: () => writePrefabs(prefabs),
});

/** Everything that stands, walks and flies in the game's world, and the levels that are made of it. */
export const world: Recipe[] = [
  made('hand', 'hand', { Player: makePlayer, CameraRoot: makeCameraRoot, StandHand: makeStandHand }),
  { name: 'hands in gloves', from: ['hand'], make: makeDressedHands },
  { name: 'gloves and rope', from: ['hand'], make: makePictures },
  made('hooks', 'hooks', each(GOODS, makeHook)),
  made('watches', 'watches', each(Object.keys(WATCHES) as WatchName[], makeWatch)),
  made(
    'people',
    'people',
    each(Object.keys(ROLES) as PersonName[], (name) => ({ root: makePerson(name, MOVES_FILE) })),
  ),
  { name: 'moves', from: ['people'], make: () => writePrefab(MOVES_FILE, makeMoves()) },
  made('props', 'props', { ...PROPS, ...MARKS }),
  made('vehicles', 'vehicles', VEHICLES),
  made('effects', 'effects', { Explosion: makeExplosion, bz: makeKnock, citie: makePull }),
  made('street', 'places', {
    // The name given to build repeats the key; change both together.
    CityScenePlan: () => ({ root: makeStreet().build('CityScenePlan') }),
    Sky: makeClouds,
  }),
  made('forest', 'places', { ForestScenePlan: () => ({ root: makeForest().build('ForestScenePlan') }) }),
  made('treasure and shop', 'places', {
    TreasureBox: makeChest,
    TreasureBoxPlan: makeTreasureStage,
    Stand_Shop: makeShopStand,
  }),
  {
    name: 'levels',
    from: ['levels'],
    // Both files come from one recipe, so the scene's nodes and the level rows are written in the
    // same run.
    make: () => ({
      'res/SceneJson/Scene.json': json(sceneNodes()),
      'res/ConfigJson/LevelConfig.json': json(levelRows()),
    }),
  },
];
