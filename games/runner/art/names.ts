import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { BUILT, ROOT } from '../../../tools/art/build/paths.ts';
import type { Names, Wanted } from '../../../tools/art/names/Names.ts';
import { LOOKS } from './runners/looks.ts';
import { MOVES } from './runners/moves/moves.ts';
import { TRAILS } from './runners/trails/trails.ts';
import { SHORES } from './world/shores/index.ts';

/** Pictures that a table of the shop names for its goods. */
function iconsOf(table: string): string[] {
  const file = join(ROOT, BUILT, 'games/runner/res/subpackage/GameData', `${table}.json`);
  const { ShopDataList } = JSON.parse(readFileSync(file, 'utf8')) as { ShopDataList: { IconUrl: string }[] };
  return ShopDataList.map(({ IconUrl }) => IconUrl);
}

const MODELS = 'res/EngineScene_ObjScene/Conventional/';

/** What is asked of each of many files with a number in their names. */
const eachOf = (count: number, file: string, first: number, wanted: (name: string) => Wanted): Names =>
  Object.fromEntries(
    Array.from({ length: count }, (_, at) => `${file}${first + at}`).map((name) => [
      `${MODELS}${name}.lh`,
      wanted(name),
    ]),
  );

// What several screens share is looked for on each of them.
const gold = (pill: string) => [`${pill}/text_number`, `${pill}/coin`];
const PRIZES = ['jiangli_hui', 'jiangli_zi', 'jiangli_cheng', 'holder', 'mode2Progress/n4'].map(
  (part) => `board/${part}`,
);
const CHECK_MARK = 'checkBox/checkMark';

/** Names by which the game finds its parts in models and scenes, and those that more than one of its screens has. */
export const names: Names = {
  ...eachOf(LOOKS.length, 'Player', 1, (name) => ({
    order: [name],
    nodes: [`${name}/crown`, `${name}/holder/body`, 'mixamorig:LeftHand', 'mixamorig:RightHand'],
  })),
  ...eachOf(TRAILS.length, 'taril_', 0, (name) => ({ order: [name], nodes: [`${name}/TrailSprite1`] })),
  ...eachOf(SHORES.length - 1, 'Shore', 1, (name) => ({
    nodes: [`${name}/bay/foam`, `${name}/harbour/foam`],
  })),
  [`${MODELS}moves.lh`]: { clips: Object.keys(MOVES) },
  [`${MODELS}PlayerFX.lh`]: {
    order: ['PlayerFX'],
    nodes: [
      'World Speed Line',
      'Little Trail Speed',
      'SpeedUp Particle',
      'Run Particle',
      'Land Particle',
      'Jump Particle',
      'Big Jump Particle',
      'Wall Jump Particle L',
      'Wall Jump Particle R',
      'Win Particle',
    ].map((name) => `PlayerFX/${name}`),
  },
  'fileconfig.json': { pictures: iconsOf('ShopIndexData').map((model) => `picture_${model}`) },
  'LoadingView.json': { nodes: ['image_bg', 'ProgressBar/fill'] },
  'res/pui/Kestrin.txt': {
    pictures: [
      'coin',
      'crown',
      'medal-2',
      'medal-3',
      ...[0, 1, 2, 3].flatMap((cup) => [`logo_${cup}`, `emblem_${cup}`]),
      ...iconsOf('ShopTypeData'),
      ...iconsOf('ShopDanceData'),
    ],
    components: {
      MainMenu: { nodes: [...gold('n33'), ...PRIZES, 'stick_left/thumb', CHECK_MARK] },
      speedUpView: { nodes: [CHECK_MARK] },
      store_com_item: {},
      store_com_empty: {},
      Panel_End_mode1: {
        nodes: [...gold('coin'), 'endWheel/pointer', 'btn_duobeilingqu', 'btn_putonglingqu', CHECK_MARK],
      },
      Panel_End_mode2: { nodes: [...gold('coin'), ...PRIZES] },
    },
  },
  'res/EngineScene_MainScene/Conventional/MainScene.ls': {
    nodes: [
      'Camera',
      'sea',
      'UICameraRoot',
      'Player',
      'Start',
      'End',
      'Airwall',
      ...[0, 1, 2, 3, 4].map((rival) => `playerEnemy${rival}`),
    ].map((name) => `SceneRoot/${name}`),
  },
};
