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

/** Names by which the game finds its parts in screens, models and scenes. */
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
  'LoadingView.json': { nodes: ['image_bg', 'label_progress', 'ProgressBar/fill', 'logo'] },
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
      MainMenu: {
        nodes: [
          'logo',
          'logo2',
          'level',
          'study',
          'n31',
          'n33/text_number',
          'n33/coin',
          'n47',
          'btn_store',
          'btn_start',
          'btn_kaishitiaozhan',
          'btn_begin',
          'btn_lai_jinbi',
          'btn_lai_shipin',
          'btn_jingdian',
          'btn_richang/holder',
          'setting_xiahua/n0',
          'board/jiangli_hui',
          'board/jiangli_zi',
          'board/jiangli_cheng',
          'board/holder',
          'board/mode2Progress/n4',
          'Panel_stop/box/btn_stop_no',
          'Panel_stop/box/btn_stop_yes',
          'btn_stop',
          'race/Level_Bar/levelid',
          'race/Level_Bar/cup',
          'race/Level_Bar/face',
          'race/jump_speedUpUi/jumpProgress',
          'race/speedUpTxt',
          'mask',
          'mingci',
          'stick_left/thumb',
          'center_left',
          'touch_left',
          'C_shiyong',
          'kongtupian',
          'Btn_ljsy',
          'btn_nothank',
          'btn_lingqu',
          'checkBox/checkMark',
        ],
        controllers: [
          'isFirst',
          'setting_xiahua/shake_shousuo',
          'btn_richang/rc_jiesuo',
          'jump_speedUpUi/c1',
        ],
        transitions: [
          'StartGame',
          'ReStartGame',
          'GameMode1',
          'GameMode2',
          'Begin',
          'effcet_study',
          'race/PlaceWon',
          'race/PlaceLost',
          'race/Charged',
          'race/Spent',
          'Panel_stop/open',
          'C_shiyong/open',
        ],
      },
      speedUpView: {
        nodes: ['btn_adGet', 'btn_lingqu', 'btn_noThank', 'checkBox/checkMark'],
        transitions: ['open'],
      },
      Store: {
        nodes: [
          'btn_return',
          'btn_men',
          'btn_tuowei',
          'btn_tuan',
          'btn_buy_jinbi/n4',
          'btn_buy_shipin/title',
          'btn_buy_bisai',
          'btn_cebianQQ',
          'holderLarge',
          'money/text_number',
          'list',
        ],
        controllers: ['tag', 'buyType'],
      },
      store_com_item: { nodes: ['loder', 'loader_picture'] },
      store_com_empty: {},
      Panel_End_mode1: {
        nodes: [
          'coin/text_number',
          'text1',
          'text2',
          'n18',
          'btn_share',
          'btn_3bei',
          'btn_lingqu',
          'btn_lingqu_shipin',
          'btn_nothanks',
          'endWheel/pointer',
          'endWheel/itemNum',
          'btn_duobeilingqu',
          'btn_putonglingqu',
          'checkBox/checkMark',
        ],
        controllers: ['platfrom'],
        transitions: ['End'],
      },
      Panel_End_mode2: {
        nodes: [
          'coin/text_number',
          'emblem',
          'btn_onceVedio',
          'btn_onceCoin',
          'btn_noThanks',
          'board/jiangli_hui',
          'board/jiangli_zi',
          'board/jiangli_cheng',
          'board/holder',
          'board/mode2Progress/n4',
        ],
        transitions: ['End_mode1'],
      },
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
