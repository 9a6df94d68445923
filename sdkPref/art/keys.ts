import type { ButtonLayout, Layout } from '../../engine/flat/description.ts';
import { button, picture, title, top, wordButton } from '../../tools/art/kit/parts.ts';

/** Keys that stand in a place of the game's screen have their middle there. */
const TILE = { width: 120, height: 140, pivot: 'middle' } as const;

/** A place on a game's screen that a script fills. */
const place = (name: string, script: string, given?: Record<string, unknown>): Layout => ({
  is: 'node',
  name,
  scripts: [{ is: script, ...(given && { with: given }) }],
});

/** Leads back to the hall. */
export const fastWebSubReturnBtn: Layout = {
  is: 'button',
  name: 'fastWebSubReturnBtn',
  width: 96,
  height: 104,
  pivot: 'middle',
  face: { skin: 'return', down: 'return-down' },
  scripts: [{ is: 'SDK/fastModule/script/fastWebSubReturnBtn' }],
};

/** Opens the notice about the age. */
export const ageBtn: Layout = {
  is: 'picture',
  name: 'ageBtn',
  width: 72,
  height: 91.5,
  skin: 'sdkRes/privacy/ageAppropriate/age7.png',
  scripts: [{ is: 'SDK/res/privacy/ageBtn' }],
};

/** Opens one of the documents (pinyin xieyi: agreement). */
export const xyBtn: Layout = {
  is: 'picture',
  name: 'xyBtn',
  width: 63.7,
  height: 70,
  skin: 'sdkRes/privacy/xy/ysxy.png',
  scripts: [{ is: 'SDK/res/privacy/xyBtn', with: { type: 0 } }],
};

/** Puts the game on the phone's desktop; a heart and a finger draw the eye to it. */
export const shortcut: ButtonLayout = {
  ...button('Shortcut', 'quiet', {}),
  ...TILE,
  scripts: [{ is: 'SDK/res/sdk/Shortcut' }],
  children: [
    picture('phone-add', top(18, 8, 84, 84)),
    title('加到桌面', 26, top(0, 86, 120, 42), 'frame'),
    picture('heart', top(108, 8, 48, 48), { name: 'heartBg', pivot: 'middle', touch: 'none' }),
    {
      is: 'picture',
      skin: 'sdkRes/sdk/hand/img_hand_1.png',
      ...top(82, 44, 90, 96),
      name: 'figer',
      touch: 'none',
    },
  ],
};

export const btn_fast_shortcut = place('btn_fast_shortcut', 'SDK/fastModule/script/btn_fast_shortcut');
export const btn_fast_sliderBar = place('btn_fast_sliderBar', 'SDK/fastModule/script/btn_fast_sliderBar', {
  hasReward: true,
});

/** Opens the page about the host's side bar. */
export const sliderBarBtn: Layout = {
  is: 'button',
  name: 'sliderBarBtn',
  ...TILE,
  scripts: [
    {
      is: 'SDK/res/sdk/sliderBar/SliderBarBtn',
      with: { icon: { node: 'icon' }, tipNode: { node: 'tipNode' } },
    },
  ],
  children: [
    { is: 'picture', name: 'icon', skin: 'sdkRes/sdk/Shortcut/sliderIcon1.png', ...top(0, 0, 120, 140) },
    picture('badge-dot', top(84, -8, 44, 44), { name: 'tipNode', visible: false }),
  ],
};

/** Empties the storage. */
export const clearDataBtn: Layout = {
  ...wordButton('clearDataBtn', 'quiet', top(0, 0, 320, 104), '清空存档', 36, { skin: 'bin' }),
  scripts: [{ is: 'SDK/res/sdk/ClearDataBtn' }],
};

/** Records the screen (pinyin lu ping). */
export const luPingBtn: Layout = {
  is: 'button',
  name: 'LuPingBtn',
  ...top(0, 0, 96, 104),
  scripts: [{ is: 'SDK/res/sdk/LuPingBtn' }],
  children: [
    { is: 'picture', name: 'start', skin: 'sdkRes/sdk/luping_start0.png', ...top(0, 0, 96, 104) },
    {
      is: 'picture',
      name: 'stop',
      skin: 'sdkRes/sdk/luping_stop0.png',
      ...top(0, 0, 96, 104),
      children: [picture('rec', top(72, -8, 36, 36), { name: 'rec' })],
    },
  ],
};
