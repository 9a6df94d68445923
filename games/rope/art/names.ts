import type { Names, Wanted } from '../../../tools/art/names/Names.ts';
import { _AllPrefabsNames, type PrefabName } from '../load/_AllPrefabsNames.ts';
import { fileOf, MOVES_FILE } from './prefabs.ts';
import { components } from './screens/names.ts';
import { gloves, hooks, watches } from './tables/goods.ts';

const HOOKS = [...hooks.map(({ model }) => model), 'Magnet'];
const SHOOTER = ['GameObject', 'Rifle', 'polySurface2_0'];
const FRIEND = ['GameObject', 'help'];

/** What play looks for in each model, besides the model itself. */
const WANTED: Partial<Record<PrefabName, Wanted>> = {
  Player: {
    nodes: [
      ...['Character1_RightHand', 'Obi Rope_1', 'shoutao'],
      ...[1, 2, 3].flatMap((slot) => HOOKS.map((hook) => `Hook_${slot}/${hook}`)),
      ...watches.map(({ model }) => `Clock/${model}`),
    ],
    clips: ['attack', 'attackidle', 'Pull', 'idle', 'hand', 'put'],
  },
  CameraRoot: { clips: ['Dead'] },
  Agent: { nodes: SHOOTER },
  Terriest: { nodes: SHOOTER },
  man: { nodes: ['GameObject'] },
  Coah: { nodes: ['GameObject'] },
  Ninja: { nodes: ['GameObject'] },
  Woman: { nodes: FRIEND },
  Cop: { nodes: FRIEND },
  Aircraft: { nodes: ['Bullet_Left', 'Bullet_Right', 'polySurface2_0'] },
  Missile: { nodes: ['daodan'] },
  Airship: { nodes: ['Key 1'], clips: ['Fly'] },
  Plank_Plan: { clips: ['Play'] },
  truck: { clips: ['Play'] },
  TreasureBox: { clips: ['Play'] },
  Stand_Shop: { nodes: [0, 1, 2, 3].map((slot) => `Item_Plan/slot ${slot}`) },
  StandHand: { nodes: ['StandHand_1'] },
};

/** What the states of people show, as `people/model.ts` names it. */
const MOVES = [
  ...['swagger', 'restless', 'stomp', 'sprint', 'punch', 'hooked', 'flung'],
  ...['lookRound', 'aim', 'recoil', 'wave', 'help', 'stroll', 'scared'],
];

const goods = [...gloves, ...hooks, ...watches];

/** Names by which the game finds its parts in models, screens and pictures. */
export const names: Names = {
  ...Object.fromEntries(
    Object.values(_AllPrefabsNames).map((name) => [fileOf(name), { order: [name], ...WANTED[name] }]),
  ),
  [MOVES_FILE]: { clips: MOVES },
  'res/PUI/GameMain.bin': { components },
  'loading.json': { nodes: ['bg', 'pan'] },
  'endRectangles.json': {
    nodes: [
      ...['btn_duobeilingqu/ad', 'btn_putonglingqu', 'btn_lingqu', 'checkBox/checkMark', 'itemNum'],
      'img_tiao/img_zb',
    ],
  },
  'fileconfig.json': { pictures: goods.map(({ ui }) => `res/Other/icon/${ui}.png`) },
};
