import type { Wanted } from '../../../../tools/art/names/Names.ts';

const video: Wanted = { order: ['', 'video'] };

/**
 * What the screens look for in their components. The order of the children is promised, too, so that a
 * studio's own layouts can take the place of these.
 */
export const components: Record<string, Wanted> = {
  Start: {
    order: ['Btn_setting', 'Cash', 'Btn_start', 'Btn_custom', 'Btn_useIt'],
    nodes: ['Cash/Txt_num', 'Btn_useIt/video'],
    transitions: ['Ani_show', 't1', 'Ani_close'],
  },
  cash_money: { order: ['', '', 'Txt_num'] },
  Btn_prop: video,
  Main: { order: ['', 'Txt_level', 'Btn_shoot'], transitions: ['Ani_autoPlay'] },
  Game: {
    order: ['', 'Btn_skip', 'Key'],
    nodes: ['Btn_skip/video'],
    controllers: ['Key/number'],
    transitions: ['Ani_autoPlay', 'Ani_hide'],
  },
  Btn_Skip: video,
  Event: { order: ['Combo'], nodes: ['Combo/number'], transitions: ['Ani_combo'] },
  Combo: { order: ['', 'number'] },
  Setting: {
    order: ['n0', 'bgImg', '', 'Btn_sound', 'Btn_music', 'Btn_shake', 'Btn_close'],
    nodes: ['Btn_sound/check', 'Btn_music/check', 'Btn_shake/check'],
    transitions: ['Ani_show', 'Ani_close'],
  },
  Skin: {
    order: ['Btn_Close', 'tab_glove', 'tab_hook', 'tab_watch', 'Bg', 'List_Clock', 'List_Glove', 'List_Hook'],
    controllers: ['Tab'],
    transitions: ['Ani_show', 'Ani_hide'],
  },
  SkinItem: { order: ['', '', 'lock', 'item', 'ad'], controllers: ['state', 'worn'] },
  GetProp: { order: ['bg', '', 'Item', '', 'Btn_unlock', 'Btn_close'], nodes: ['Btn_unlock/video'] },
  btn_unlock: video,
  Unlock: {
    order: ['', '', 'Txt_title', '', 'Txt_info', 'Btn_ok', 'Item'],
    controllers: ['number'],
    transitions: ['Ani_autoPlay', 'Ani_close'],
  },
  Complete: {
    order: ['', 'Title', 'cash', 'emoji', 'Btn_ad', 'Btn_nothanks'],
    nodes: ['Title/Txt_level', 'cash/Txt_cash'],
    transitions: ['Ani_nothanks', 'Ani_autoPlay'],
  },
  Title: { order: ['', 'Txt_state', 'Txt_level'] },
  Cash_mini: { order: ['', '', 'Txt_cash'] },
  Fail: {
    order: ['', 'Title', '', 'Btn_Revive', 'Btn_restart'],
    nodes: ['Btn_Revive/video', 'large'],
    controllers: ['type'],
    transitions: ['Ani_try', 'Ani_autoPlay'],
  },
  Btn_revive: { order: ['', '', 'video'] },
  Box: {
    order: ['', '', 'Txt_number', 'Item', 'Btn_continue', 'Btn_ad', 'Btn_nothanks'],
    transitions: ['t0', 't1', 'Ani_close'],
  },
  ShopScene: { order: ['ShopPlan', 'BackBtn', 'Cash'] },
  ShopBtnPlan: { order: Array.from({ length: 9 }, (_, nth) => `ShopBtn_${nth + 1}`) },
  TipsCom: { order: ['', 'Tips_Txt'], transitions: ['Play'] },
  PGameLoading: { order: ['shade', 'text', 'progress'], nodes: ['progress/fill', 'progress/tip'] },
  Reward: { order: ['', '', '', 'Item', 'Btn_continue'], transitions: ['t0', 'Ani_autoPlay'] },
};
