/**
 * What a component promises to those who look for its parts by their numbers: its first children, controllers and
 * transitions in their order. An empty text stands for one that nobody asks for.
 */
export interface Promised {
  readonly parts?: readonly string[];
  readonly controllers?: readonly string[];
  readonly transitions?: readonly string[];
  /** Parts that are components themselves, and which. */
  readonly kinds?: Readonly<Record<string, string>>;
}

const video = { parts: ['', 'video'] } as const;
const page = { parts: ['text'] } as const;
const loading = { parts: ['shade', 'text', 'progress'] } as const;

/** The components of the game's package of screens. */
export const GAME_MAIN = {
  PGameSet: page,
  PGamePause: page,
  PGameCustomsLoading: loading,
  Reward: { parts: ['', '', '', 'Item', 'Btn_continue'], transitions: ['t0', 'Ani_autoPlay'] },
  Skin: {
    parts: ['Btn_Close', '', '', '', 'Bg', 'List_Clock', 'List_Glove', 'List_Hook'],
    controllers: ['Tab'],
    transitions: ['Ani_show', 'Ani_hide'],
  },
  Btn_Skip: video,
  Main: { parts: ['', 'Txt_level', 'Btn_shoot'], transitions: ['Ani_autoPlay'] },
  Game: {
    parts: ['', 'Btn_skip', 'Key'],
    transitions: ['Ani_autoPlay', 'Ani_hide'],
    kinds: { Btn_skip: 'Btn_Skip', Key: 'Key_Right' },
  },
  Key_Right: { controllers: ['number'] },
  Event: { parts: ['Combo'], transitions: ['Ani_combo'], kinds: { Combo: 'Combo' } },
  Unlock: {
    parts: ['', '', 'Txt_title', '', 'Txt_info', 'Btn_ok', 'Item'],
    controllers: ['number'],
    transitions: ['Ani_autoPlay', 'Ani_close'],
  },
  Title: { parts: ['', 'Txt_state', 'Txt_level'] },
  Cash_mini: { parts: ['', '', 'Txt_cash'] },
  Combo: { parts: ['', 'number'] },
  Box: {
    parts: ['', '', 'Txt_number', 'Item', 'Btn_continue', 'Btn_ad', 'Btn_nothanks'],
    transitions: ['t0', 't1', 'Ani_close'],
  },
  GetProp: {
    parts: ['bg', '', 'Item', '', 'Btn_unlock', 'Btn_close'],
    kinds: { Btn_unlock: 'btn_unlock' },
  },
  btn_unlock: video,
  Complete: {
    parts: ['', 'Title', 'cash', 'emoji', 'Btn_ad', 'Btn_nothanks'],
    transitions: ['Ani_nothanks', 'Ani_autoPlay'],
    kinds: { Title: 'Title', cash: 'Cash_mini' },
  },
  Btn_AdFull: { parts: ['', '', '', '', '', 'mask'], transitions: ['t0'] },
  Fail: {
    parts: ['', 'Title', '', 'Btn_Revive', 'Btn_restart'],
    controllers: ['type'],
    transitions: ['Ani_try', 'Ani_autoPlay'],
    kinds: { Title: 'Title', Btn_Revive: 'Btn_revive' },
  },
  Start: {
    parts: ['Btn_setting', 'Cash', 'Btn_start', 'Btn_custom', 'Btn_useIt'],
    transitions: ['Ani_show', 't1', 'Ani_close'],
    kinds: { Cash: 'cash_money', Btn_useIt: 'Btn_prop' },
  },
  PGameLoading: loading,
  PGamePlay: page,
  PGameStart: page,
  PGameTestUI: { parts: ['bg'] },
  Btn_revive: { parts: ['', '', 'video'] },
  Btn_prop: video,
  cash_money: { parts: ['', '', 'Txt_num'] },
  btn_check: { parts: ['', 'check'] },
  PGameEnd: page,
  PGameTestMain: {
    parts: ['UIButton', 'UI', '', 'test', 'testText', '', 'dataTest', 'dataTestText', '', '_test'],
  },
  PGameCom: page,
  ShopScene: {
    parts: ['ShopPlan', 'BackBtn', 'Cash'],
    kinds: { ShopPlan: 'ShopBtnPlan', Cash: 'cash_money' },
  },
  ShopBtnPlan: {
    parts: [
      ...(['ShopBtn_1', 'ShopBtn_2', 'ShopBtn_3', 'ShopBtn_4', 'ShopBtn_5'] as const),
      ...(['ShopBtn_6', 'ShopBtn_7', 'ShopBtn_8', 'ShopBtn_9'] as const),
    ],
  },
  TipsCom: { parts: ['', 'Tips_Txt'], transitions: ['Play'] },
  PGameMain: page,
  PGameTestPlatform: {
    parts: [
      ...(['bg', 'lookVAd', 'lookVAdText', '_lookVAd', 'share', 'shareText', '_share'] as const),
      ...(['showToast', 'showToastText', '_showToast'] as const),
    ],
  },
  SkinItem: { parts: ['', '', 'lock', 'item', 'ad'], controllers: ['', 'state'] },
  Setting: {
    parts: ['bg', 'bgImg', '', 'Btn_sound', 'Btn_music', 'Btn_shake', 'Btn_close'],
    transitions: ['Ani_show', 'Ani_close'],
    kinds: { Btn_sound: 'btn_check', Btn_music: 'btn_check', Btn_shake: 'btn_check' },
  },
} as const satisfies Record<string, Promised>;
