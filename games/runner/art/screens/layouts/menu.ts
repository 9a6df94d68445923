/*
 * Describes the main screen as data: the race display, the menu over it, and two boxes over both.
 * Transitions address nodes by paths such as menu/board, so a renamed node must be renamed in the
 * lists of names and in the steps, too. Playing StartGame or ReStartGame brings the menu in with
 * the classic mode chosen, GameMode1 and GameMode2 switch between the modes, and Begin sends the
 * menu away and lets the race row in.
 */
import { come, leave, set, shownOn } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, StepLayout } from '../../../../../engine/flat/description.ts';
import {
  aboveBanner,
  blocks,
  button,
  full,
  key,
  middle,
  picture,
  text,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { DAILY_FROM_LEVEL, DAILY_PRIZES, GOLD_FOR_DAILY } from '../../../race/pay.ts';
import { pauseBox, tryOutBox } from './boxes.ts';
import { goldPill, levelBadge } from './pieces.ts';
import { raceDisplay } from './race.ts';

// The menu between races: gold, level, the two modes, the shop and the start.

/** One of the two modes of racing: a card with its picture and name; the chosen one is blue and ticked. */
function modeCard(name: string, place: ReturnType<typeof top>, children: Layout[]): Layout {
  // The spread comes first, so that face and children replace what button made. The tick starts
  // hidden; showClassic and showDaily switch it together with the selected state, and one without
  // the other would leave the card half marked.
  return {
    ...button(name, 'quiet', place),
    face: {
      skin: 'button-quiet',
      down: 'button-quiet-down',
      off: 'button-disabled',
      selected: 'button-frame',
      slice: [52, 56, 66, 56],
    },
    children: [...children, picture('tick', top(118, -22, 60, 60), { name: 'tick', visible: false })],
  };
}

const cardName = (words: string, name: string, more = {}) =>
  title(words, 31, top(6, 92, 150, 50), 'frame', { name, shrink: true, ...more });

const classicCard = modeCard('btn_jingdian', aboveBanner(18, 8, 162, 168), [
  picture('flag', top(37, 4, 88, 88)),
  cardName('经典赛', 'title'),
]);

/**
 * The card has two pages: page 0 shows the holder and the title, page 1 the lock and the line that
 * tells when the mode opens. That line shows DAILY_FROM_LEVEL + 1, so a value of 4 would read as
 * level 5.
 */
const dailyCard: Layout = {
  ...modeCard('btn_richang', aboveBanner(570, 8, 162, 168), [
    { is: 'holder', name: 'holder', ...top(-9, -88, 180, 180) },
    cardName('每日挑战', 'title'),
    picture('lock', top(41, 8, 80, 80), { name: 'lock' }),
    cardName(`第${DAILY_FROM_LEVEL + 1}关开启`, 'later'),
  ]),
  controllers: [
    {
      name: 'rc_jiesuo',
      pages: shownOn(2, { holder: [0], title: [0], lock: [1], later: [1] }),
    },
  ],
} as Layout;

/** A cell on the prize board, with the picture of its prize. */
function prize(name: string, x: number, more: Partial<Layout> = {}): Layout[] {
  // The slot lies inside its cell: for x = 315 the cell spans 310 to 392 and the slot 318 to 383.
  // What is passed as more comes last and can override the slot's place, too.
  return [
    picture('cell-owned', top(x - 5, 310, 82, 82)),
    { is: 'slot', name, ...top(x + 3, 318, 65, 62), ...more } as Layout,
  ];
}

/**
 * The tag starts at 372 while the cells reach down to 392, so it covers the lower edge of its cell
 * and has to be drawn after it.
 */
const prizeGold = (name: string, x: number, words: string): Layout => ({
  is: 'panel',
  name,
  ...top(x, 372, 76, 36),
  children: [picture('badge-get', top(0, 0, 76, 36)), title(words, 22, top(0, 0, 76, 32), 'buy')],
});

/**
 * The three stops are measured along the fill, which starts at 6 and is 426 wide; 9 is half a
 * stop's width. At 0.45 the middle of the stop is 6 + 191.7 = 197.7 in the bar, or about 354 on
 * the board, close to the middle of the first cell at 351. The gold tags find their x by nth, so a
 * prize beyond the third needs a place in that table.
 */
const board: Layout = {
  is: 'node',
  name: 'board',
  ...full,
  children: [
    picture('panel-board', top(130, 272, 490, 226)),
    text('今天还剩', 26, top(150, 320, 160, 34), { color: SOFT }),
    text('00:00:00', 28, top(156, 352, 150, 44), { name: 'n47' }),
    ...prize('jiangli_hui', 315),
    ...prize('jiangli_zi', 424),
    ...prize('jiangli_cheng', 521, { url: 'coin', visible: false } as Partial<Layout>),
    { is: 'holder', name: 'holder', ...top(520, 312, 79, 71) },
    {
      is: 'bar',
      name: 'mode2Progress',
      ...top(156, 416, 438, 46),
      children: [
        picture('bar-track', top(0, 0, 438, 46)),
        picture('bar-fill', top(6, 6, 426, 32), { name: 'fill' }),
        ...[0.45, 0.73, 0.96].map((at) => picture('stop', top(6 + 426 * at - 9, -12, 18, 30))),
        title('0.00%', 26, top(18, 0, 150, 42), 'play', { name: 'n4', align: 'left' }),
      ],
    },
    ...DAILY_PRIZES.map(({ nth, gold }) =>
      prizeGold(`get${nth}`, { 1: 315, 2: 425, 3: 521 }[nth], `+${gold}`),
    ),
  ],
};

/**
 * The hand has a name because the transition effcet_study swings it to and fro over the arrows.
 */
const study: Layout = {
  is: 'panel',
  name: 'study',
  ...aboveBanner(185, 198, 380, 84),
  children: [
    picture('panel-night', top(0, 0, 380, 84)),
    picture('hint-arrows', top(20, 18, 170, 48)),
    picture('hand', top(72, 10, 72, 72), { name: 'hand' }),
    text('左右滑动', 32, top(196, 0, 170, 84), { color: '#FFFFFF' }),
  ],
};

const startButton = { width: 366, height: 156 };
/**
 * Both start buttons share this place, so only one of them should be visible at a time: btn_begin
 * starts hidden, and showClassic shows the other one and hides it again. The place is centred: 192
 * + 366 / 2 = 375.
 */
const startPlace = aboveBanner(192, 8, startButton.width, startButton.height);

/**
 * Two of these stand side by side where the single start button is: at 190 and 378, each 182 wide,
 * they span 190 to 560 with a gap of 6. The page of isFirst decides whether they are seen.
 */
const paidStart = (name: string, role: 'buy' | 'video', x: number, mark: string, words: string): Layout =>
  button(name, role, aboveBanner(x, 8, 182, 156), {
    children: [
      picture(mark, top(18, 22, 58, 58)),
      title(words, 40, top(76, 22, 98, 58), role, { name: 'title', shrink: true }),
      title('再跑一次', 28, top(10, 82, 162, 44), role),
    ],
  });

/**
 * Page 1 of shake_shousuo shows the backing and the key together; on page 0 both are gone, and the
 * panel has nothing to draw.
 */
const dropDown: Layout = {
  is: 'panel',
  name: 'setting_xiahua',
  ...top(630, 86, 108, 150),
  controllers: [{ name: 'shake_shousuo', pages: shownOn(2, { back: [1], n0: [1] }) }],
  children: [
    picture('panel-night', top(0, 0, 108, 150), { name: 'back' }),
    {
      ...key('n0', 'frame', top(10, 42, 88, 96), 'mark-vibrate'),
      face: { skin: 'key-off', selected: 'key-frame', down: 'key-frame-down' },
    } as Layout,
  ],
};

/** In the order in which they are drawn. */
const menu: Layout = {
  is: 'node',
  name: 'menu',
  ...full,
  children: [
    { is: 'button', name: 'btn_start', ...middle(140, 400, 470, 520) },
    goldPill('n33'),
    levelBadge('level', top(292, 28, 176, 84)),
    dropDown,
    key('n31', 'frame', top(636, 26, 96, 104), 'mark-gear'),
    blocks('title', '经典赛', 96, top(235, 130, 280, 110)),
    { is: 'slot', name: 'logo2', ...top(145, 112, 460, 164) },
    board,
    {
      ...button('btn_store', 'quiet', top(10, 372, 120, 140)),
      children: [picture('shop', top(15, 8, 90, 90)), title('商店', 30, top(0, 86, 120, 42), 'frame')],
    },
    study,
    classicCard,
    dailyCard,
    wordButton('btn_kaishitiaozhan', 'play', startPlace, '出发!', 80),
    wordButton('btn_begin', 'play', startPlace, '免费开跑', 60, undefined, { visible: false }),
    paidStart('btn_lai_jinbi', 'buy', 190, 'coin', `${GOLD_FOR_DAILY}`),
    paidStart('btn_lai_shipin', 'video', 378, 'video', '看视频'),
    { is: 'picture', name: 'logo', visible: false, ...top(504, 28, 96, 96) },
  ],
};

/** Where the parts of the menu come from and leave to. */
const TOP_ROW = ['n33', 'levelPlate', 'n31', 'title', 'logo2', 'board'];
const LEFT = ['btn_store'];
const BOTTOM_ROW = ['study', 'btn_jingdian', 'btn_kaishitiaozhan', 'btn_begin', 'btn_richang'];
const PAID = ['btn_lai_jinbi', 'btn_lai_shipin'];
/**
 * Steps name their nodes by path from the root panel, and these nodes are children of the node
 * menu.
 */
const inMenu = (names: string[]) => names.map((name) => `menu/${name}`);
/**
 * These belong to the race display and not to the menu, hence the other prefix; Begin lets them
 * in.
 */
const RACE_ROW = ['Level_Bar', 'btn_stop', 'jump_speedUpUi', 'speedUpTxt'].map((name) => `race/${name}`);

/**
 * Reads showClassic, which is declared further down. That works because arrive is first called
 * while mainMenu is built, after showClassic has its value; a call placed above that declaration
 * would throw. The steps that show the menu and choose the mode have no delay, so the parts fly in
 * with the right mode already set.
 */
const arrive = (ms: number): StepLayout[] => [
  ...set(['menu'], { visible: true }),
  ...set(['race'], { visible: false }),
  ...showClassic,
  ...come(inMenu(TOP_ROW), { shiftY: -140 }, { ms, ease: 'backOut' }),
  ...come(inMenu(LEFT), { shiftX: -160 }, { ms, ease: 'backOut' }),
  ...come(inMenu([...BOTTOM_ROW, ...PAID]), { shiftY: 260 }, { ms, ease: 'backOut', apart: 60 }),
];

/**
 * What is seen in one mode only. Each name here is shown by one list of steps and hidden by the
 * other, so a part that belongs to a single mode must be added to the matching list, or it stays
 * on screen in both.
 */
const CLASSIC = ['title', 'levelPlate', 'study', 'btn_start', 'btn_kaishitiaozhan'];
const DAILY = ['logo2', 'board'];

const showClassic: StepLayout[] = [
  ...set(inMenu(CLASSIC), { visible: true }),
  ...set(inMenu([...DAILY, 'btn_begin']), { visible: false }),
  ...set(['menu/btn_jingdian'], { selected: true }),
  ...set(['menu/btn_richang'], { selected: false }),
  ...set(['menu/btn_jingdian/tick'], { visible: true }),
  ...set(['menu/btn_richang/tick'], { visible: false }),
];
/**
 * Unlike showClassic, this also shows the menu and hides the race itself, since GameMode2 does not
 * go through arrive. It leaves btn_begin as it finds it, and the classic start button goes away
 * with the rest of CLASSIC.
 */
const showDaily: StepLayout[] = [
  ...set(['menu'], { visible: true }),
  ...set(['race'], { visible: false }),
  ...set(inMenu(CLASSIC), { visible: false }),
  ...set(inMenu(DAILY), { visible: true }),
  ...set(['menu/btn_jingdian'], { selected: false }),
  ...set(['menu/btn_richang'], { selected: true }),
  ...set(['menu/btn_jingdian/tick'], { visible: false }),
  ...set(['menu/btn_richang/tick'], { visible: true }),
];

/**
 * In Begin the parts of the menu take 260 ms to leave, and only then is the menu hidden and the
 * race shown; hiding it sooner would cut the exit short. The race row starts at the same 260 and
 * takes 300, so all is in place after 560 ms. A longer exit means changing each of these 260s
 * together. In effcet_study the second step starts at 600, when the first ends, and has no from,
 * as the hand is already at 50. The boxes are the last children, so that they lie over menu and
 * race.
 */
export const mainMenu: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  controllers: [
    {
      name: 'isFirst',
      pages: shownOn(4, { 'menu/btn_lai_jinbi': [1], 'menu/btn_lai_shipin': [1] }),
    },
  ],
  transitions: [
    { name: 'StartGame', steps: arrive(420) },
    { name: 'ReStartGame', steps: arrive(280) },
    {
      name: 'Begin',
      steps: [
        ...leave(inMenu(TOP_ROW), { shiftY: -300 }, { ms: 260, ease: 'backIn' }),
        ...leave(inMenu(LEFT), { shiftX: -160 }, { ms: 260, ease: 'backIn' }),
        ...leave(inMenu([...BOTTOM_ROW, ...PAID]), { shiftY: 420 }, { ms: 260, ease: 'backIn' }),
        ...set(['menu'], { visible: false }, 260),
        ...set(['race'], { visible: true }, 260),
        ...come(RACE_ROW, { shiftY: -220 }, { ms: 300, at: 260, ease: 'backOut' }),
      ],
    },
    {
      name: 'GameMode1',
      steps: [
        ...showClassic,
        ...come(inMenu(['title', 'levelPlate']), { scale: 0.8, alpha: 0 }, { ms: 320, ease: 'backOut' }),
      ],
    },
    {
      name: 'GameMode2',
      steps: [
        ...showDaily,
        ...come(inMenu(['logo2', 'board']), { shiftY: -80, alpha: 0 }, { ms: 320, ease: 'backOut' }),
      ],
    },
    {
      name: 'effcet_study',
      steps: [
        { on: 'menu/study/hand', ms: 600, from: { shiftX: -50 }, to: { shiftX: 50 }, ease: 'sineInOut' },
        { on: 'menu/study/hand', at: 600, ms: 600, to: { shiftX: -50 }, ease: 'sineInOut' },
      ],
    },
    {
      name: 'breathe',
      auto: 0,
      steps: ['btn_kaishitiaozhan', 'btn_begin'].map((name) => ({
        on: `menu/${name}/title`,
        ms: 1600,
        from: { scale: 1 },
        to: { scale: 1.04 },
        ease: 'sineInOut',
        swings: 1,
      })),
    },
    { name: 'AddFail', steps: [] },
    { name: 't7', steps: [] },
  ],
  children: [raceDisplay, menu, pauseBox, tryOutBox],
};
