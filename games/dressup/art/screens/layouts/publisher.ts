/*
 * Builds the screens and one card that publisherScreens hands out by scene file. Small makers for
 * cards, tags, lists, headings and bars return plain descriptions, and the screens put them
 * together. A list names its card by a key such as 'game', which has to be found among the
 * components of the same screen. The ad dialog is one tree for two hosts: the second page of its
 * 'host' controller moves, shows and hides parts by name, so renaming a child means renaming it
 * there too.
 */
import type { Layout, ListLayout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  blocks,
  full,
  key,
  type Place,
  picture,
  text,
  tiles,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { board, bottom, boxScreen, middle, night, screen } from '../../../../../tools/art/kit/phone.ts';
import { goldCounter } from './counter.ts';
import { icon } from './offers.ts';

// Screens that the publisher's hosts show: other games, boxes that taps fill, and an ad drawn by the game.

type Colours = Parameters<typeof blocks>[4];
/**
 * The type is taken from the fifth parameter of blocks, so it follows that function when its
 * colours change. The ad dialog's 'lost' title has an order of its own, with blue first.
 */
const TOYS: Colours = ['pink', 'yellow', 'blue', 'green'];

/** A page of its own: pink, with toys. */
const pink = (name = 'fullUI', more: object = {}): Layout => ({
  is: 'node',
  name,
  touch: 'solid',
  clip: true,
  stretch: { left: -10, right: -10, top: -10, bottom: -10 },
  children: [picture('blush', full), { is: 'node', alpha: 0.35, children: tiles('pattern-toys', 250, 3, 7) }],
  ...more,
});

/**
 * Starts hidden, and the scripts find it by its name. A card has its 'hot' and 'new' tags in the
 * very same place, so only one should be shown at once. On a card 184 wide the tag spans x 134 to
 * 192 and starts at y -12, so it sticks out 8 to the right and 12 above. The word's box is 4 lower
 * than the picture's, which lifts the word a little.
 */
const tag = (name: string, skin: string, word: string, place: Place): Layout => ({
  is: 'node',
  name,
  ...place,
  visible: false,
  children: [
    picture(skin, top(0, 0, 58, 42)),
    text(word, 26, top(0, 0, 58, 38), { face: 'title', color: '#FFFFFF' }),
  ],
});

/** Another game: its picture, its name, and whether it is new. */
const game = (words: string, width: number, height: number): PanelLayout => ({
  is: 'panel',
  width,
  height,
  children: [
    picture('cell-owned', top(0, 0, width, height)),
    icon('icon', top(12, 12, width - 24, height - 70)),
    text('', 30, top(6, height - 60, width - 12, 46), { name: words, face: 'title', shrink: true }),
    tag('hot', 'tag', '热', top(width - 50, -12, 58, 42)),
    tag('new', 'badge-get', '新', top(width - 50, -12, 58, 42)),
  ],
});

/** Three games side by side; their tags stick out. */
const games = (name: string, place: Place, more: Partial<ListLayout> = {}): Layout => ({
  is: 'list',
  name,
  item: 'game',
  gap: [12, 12],
  inset: [12, 0, 12, 0],
  ...place,
  ...more,
});

/**
 * The node is called 'title' on each screen that uses it, so one screen should hold just one. The
 * size is that of the letters, and a caller lowers it for a flatter place, as FullAd does with 80
 * in a height of 96.
 */
const heading = (words: string, place: Place, size = 100): Layout =>
  blocks('title', words, size, place, TOYS);

/**
 * Puts the pink page first, so that it lies behind all the children. Both export screens run the
 * same script, and the scene path given with it tells them apart; it is the path under which
 * publisherScreens lists the screen. The components need an entry for each item name that the
 * children's lists use.
 */
const exportScreen = (file: string, children: Layout[], components: Record<string, Layout>): PanelLayout =>
  screen('export', 'qx/FullScreeAdView', [pink(), ...children], {
    scripts: [{ is: 'qx/FullScreeAdView', with: { scene: `${file}.scene` } }],
    components,
  });

/** More games. In the other corner boxes have their cross, and a finger that wants to leave looks for it there. */
const exitBtn = key('exitBtn', 'frame', top(20, 20, 96, 104), 'mark-list');

/**
 * A sideways row of small games above a board with a grid of larger ones. The grid is 588 wide:
 * three cards of 184 with two gaps of 12 take 576, and the 12 left over give room for the 8 by
 * which a tag sticks out. The row's first inset of 12 does the same for tags above the cards. The
 * upper row ends at y 346, just where middleUI starts, so their heights depend on each other.
 */
const FullAd = exportScreen(
  'scene/ad/FullAd',
  [
    {
      is: 'node',
      name: 'topUI',
      ...top(0, 0, 720, 340),
      children: [
        heading('大家都在玩', top(130, 26, 450, 96), 80),
        games('headAdList', top(0, 156, 720, 190), { item: 'small', sideways: true, inset: [12, 20, 0, 20] }),
      ],
    },
    {
      is: 'node',
      name: 'middleUI',
      ...middle(0, 346, 720, 784),
      children: [
        picture('panel-board', top(30, 0, 660, 644), { touch: 'solid' }),
        games('mainAdList', top(66, 34, 588, 560)),
        wordButton('fakeExitBtn', 'quiet', top(60, 664, 196, 120), '更多', 46),
        wordButton('continueBtn', 'play', top(272, 664, 388, 120), '继续', 56),
      ],
    },
    exitBtn,
  ],
  { game: game('name', 184, 214), small: game('name', 154, 170) },
);

/**
 * Has no upper row, so the board is taller, yet middleUI ends at 1130 as in FullAd (166 + 964 and
 * 346 + 784). Three rows of cards need 3 × 214 + 2 × 12 + 24 = 690 of the list's 744. No list asks
 * for 'small' here, so 'game' is the only component.
 */
const FullAd_1 = exportScreen(
  'scene/ad/FullAd_1',
  [
    heading('更多好玩', top(130, 26, 450, 116)),
    {
      is: 'node',
      name: 'middleUI',
      ...middle(0, 166, 720, 964),
      children: [
        picture('panel-board', top(30, 0, 660, 828), { touch: 'solid' }),
        games('mainAdList', top(66, 34, 588, 744)),
        wordButton('continueBtn', 'play', top(130, 844, 460, 120), '继续', 56),
      ],
    },
    exitBtn,
  ],
  { game: game('name', 184, 214) },
);

/**
 * Gets its components later, in publisherScreens; without them the list would have no card to
 * draw. The heading comes after the board because it overlaps the board's upper edge, from y 166
 * to 234.
 */
const FloatAd = boxScreen('FloatAd', 'qx/HomeFloatAdView', { letters: 4 }, [
  picture('panel-board', top(30, 166, 660, 800), { name: 'middleUI', touch: 'solid' }),
  heading('试试别的', top(0, 110, 720, 124), 112),
  games('adList', top(66, 222, 588, 690), { inset: [12, 0, 0, 0] }),
  wordButton('closeBtn', 'quiet', top(170, 1006, 380, 136), '关闭', 56),
]);

/**
 * Two buttons lead out, the cross at the corner and the word below the board, and they need
 * different names to be told apart.
 */
const MoreGame = boxScreen('MoreGame', 'scene/MoreGameDialog', { letters: 4 }, [
  ...board(top(30, 170, 660, 812), '更多好玩', TOYS, 112),
  games('list', top(66, 232, 588, 700)),
  key('closeBtn', 'stop', top(612, 142, 96, 104), 'mark-close'),
  wordButton('closeBtn2', 'quiet', top(170, 1006, 380, 136), '返回', 56),
]);

/** A dark track and what grows in it, with straight sides. */
const bar = (track: Place, fill: Place, grows: 'right' | 'up'): Layout[] => [
  { is: 'shape', name: 'Imgbgpro', color: '#3F4A86', corner: 18, ...track },
  {
    is: 'shape',
    name: 'prossImg',
    color: '#27B9C9',
    corner: 14,
    ...fill,
    ...(grows === 'up' && { y: fill.y! + fill.height!, pivot: [0, fill.height!] }),
  },
];

/**
 * The amount has no name, so a script can't find it by one; a change of the prize has to be made
 * in the text here as well.
 */
const worth = (place: Place): Layout => ({
  is: 'node',
  ...place,
  children: [
    picture('coin', top(0, 4, 48, 48)),
    text('100', 40, top(54, 0, 90, 54), { face: 'title', align: 'left' }),
  ],
});

/**
 * Takes no touches, so a press on the hand reaches the button below it. With origin 'middle', x
 * and y still mean the upper left corner, and only turning and scaling go by the middle.
 */
const hand = (x: number, y: number, size: number): Layout =>
  picture('hand', top(x, y, size, size), { name: 'fingerImg', origin: 'middle', touch: 'none' });

/**
 * With pivot 'middle', x and y mean the middle itself, so 360 is the centre line of a page 720
 * wide. The picture reaches 950 to each side. Round the chest at y 527 the farthest corner of a
 * 720 by 1280 page is about 835 away, so turning rays still reach it.
 */
const turningRays = (y: number): Layout =>
  picture('rays-pink', top(360, y, 1900, 1900), { name: 'rays', pivot: 'middle', touch: 'none', alpha: 0.7 });

/**
 * Makes two buttons that differ by name alone. Both get the same place, so the player sees no
 * difference whichever of them is there.
 */
const chestTap = (name: string, place: Place): Layout => wordButton(name, 'play', place, '点宝箱', 56);

/** The chest shakes now and then until it is open. */
const shake = {
  name: 'shake',
  steps: [
    { on: 'boxIcon', at: 1000, ms: 50, from: { angle: 0 }, to: { angle: 30 } },
    { on: 'boxIcon', at: 1050, ms: 100, from: { angle: 30 }, to: { angle: -30 } },
    { on: 'boxIcon', at: 1150, ms: 50, from: { angle: -30 }, to: { angle: 0 } },
  ],
};

/**
 * Rays, glow and chest share the centre 360, 527: the first two are placed by their middle, the
 * chest by its corner (190 + 170, 397 + 130). Move one and the others have to follow. The closed
 * and the open chest lie in boxIcon, which is the node that the shake turns, so both keep the same
 * angle. The hand comes after the tap buttons in order to lie over them.
 */
const UIAdwardBox = screen(
  'UIAdwardBox',
  'script/view/UIAdwardBox',
  [
    pink(),
    turningRays(527),
    goldCounter(60),
    heading('点点开宝箱', top(65, 190, 590, 150), 112),
    picture('rays-gold', top(360, 527, 460, 460), { name: 'boxBg', pivot: 'middle', touch: 'none' }),
    {
      is: 'node',
      name: 'boxIcon',
      ...top(190, 397, 340, 260),
      origin: 'middle',
      children: [
        picture('chest-closed', top(10, 0, 320, 260), { name: 'closed' }),
        picture('chest-open', top(10, 0, 320, 260), { name: 'open', visible: false }),
      ],
    },
    {
      is: 'node',
      ...top(210, 686, 300, 58),
      children: [
        picture('panel-night', top(0, 0, 300, 58)),
        text('里面有', 30, top(16, 0, 110, 54), { face: 'title', color: '#FFFFFF' }),
        picture('coin', top(134, 5, 44, 44)),
        text('100', 38, top(184, 0, 90, 54), { face: 'title', color: '#FFFFFF', align: 'left' }),
      ],
    },
    ...bar(top(70, 755, 580, 56), top(76, 760, 568, 46), 'right'),
    text('别停手，停下会倒退', 32, top(110, 818, 500, 54), { name: 'tipImg', face: 'title' }),
    chestTap('clickBtn', top(110, 880, 500, 136)),
    chestTap('Btn_tt_tap', top(110, 880, 500, 136)),
    {
      is: 'button',
      name: 'Chk_tt_tap',
      ...top(126, 1038, 500, 88),
      visible: false,
      children: [
        picture('check-box', top(0, 12, 64, 64)),
        picture('check-mark', top(0, 12, 64, 64), { name: 'checkMark' }),
        picture('video', top(84, 16, 54, 54), { name: 'video_ad' }),
        text('看视频，拿 100 金币', 32, top(148, 0, 340, 86), { face: 'title', align: 'left' }),
      ],
    },
    hand(470, 930, 120),
    key('closeBtn', 'stop', top(604, 20, 96, 104), 'mark-close'),
  ],
  { transitions: [shake] },
);

/**
 * The fill stands on its foot: its y is 6 + 520 = 526 and its pivot is 520 down, so scaling makes
 * it grow upwards. The line beside the track has its middle at 120, which the fill reaches at 406
 * of 520, about 78 %, and the prize stands level with it. The hand is placed a second time with
 * bottom, as the button is, so that both keep together on screens of other heights.
 */
const UIAdwardEnergy = screen('UIAdwardEnergy', 'script/view/UIAdwardEnergy', [
  pink(),
  turningRays(342),
  goldCounter(60),
  heading('充满能量', top(110, 140, 500, 120), 104),
  picture('battery', top(280, 262, 160, 160)),
  {
    is: 'node',
    name: 'track',
    ...middle(0, 452, 720, 532),
    children: [
      ...bar(top(314, 0, 92, 532), top(320, 6, 80, 520), 'up'),
      { is: 'shape', color: '#7F1046', ...top(414, 117, 30, 6) },
      worth(top(454, 93, 150, 56)),
    ],
  },
  wordButton('Btn_Crazy_tap', 'play', bottom(110, 1040, 500, 120), '快点我', 54),
  { ...hand(500, 1066, 110), ...bottom(500, 1066, 110, 110) } as Layout,
  key('closeBtn', 'stop', top(604, 20, 96, 104), 'mark-close'),
]);

/**
 * The board is made larger by this factor and then scaled down by it: 712 / 0.45 is about 1582
 * wide and comes out as 712 again, while its borders shrink to 0.45 of their thickness. Size and
 * scale must use the same number. The board then ends at y 766, below the title that the second
 * page puts at 688 and above the button at 790.
 */
const THIN = 0.45;

/** Two hosts show the same ad in two ways. */
const NativeAdDialog = screen(
  'NativeAdDialog',
  'scripts/views/common/NativeAdDialog',
  [
    { is: 'shape', name: 'cover', color: '#2B2350', opacity: 0.66, touch: 'solid', ...full },
    pink('page', { visible: false }),
    picture('panel-board', top(42, 190, 636, 970), { name: 'Imgbg', touch: 'solid' }),
    // Its borders are drawn thin, for the ad is wide.
    picture('panel-board', top(4, 239, 712 / THIN, 527 / THIN), {
      name: 'adBg',
      visible: false,
      scale: THIN,
    }),
    {
      is: 'node',
      name: 'titleImg',
      ...top(148, 132, 424, 128),
      touch: 'none',
      children: [
        { ...blocks('won', '搭配成功', 112, top(0, 0, 424, 128), TOYS), visible: false },
        {
          ...blocks('lost', '不太像哦', 112, top(0, 0, 424, 128), ['blue', 'pink', 'yellow', 'green']),
          visible: false,
        },
      ],
    },
    text('', 38, top(84, 272, 552, 56), { name: 'realTitleTxt', face: 'title', shrink: true }),
    { ...icon('icon', top(82, 336, 556, 330)), touch: 'solid' },
    text('', 32, top(84, 684, 552, 60), { name: 'titleTxt', face: 'title', shrink: true }),
    night('ImgADTip', '广告', 22, top(564, 348, 62, 34)),
    wordButton('goBtn', 'frame', top(160, 803, 400, 116), '跳过广告', 50),
    wordButton('skipBtn', 'quiet', top(188, 938, 344, 132), '跳过广告', 46, undefined, { visible: false }),
    wordButton('continueBtn', 'play', top(110, 961, 500, 116), '继续', 56),
    key('closeBtn', 'stop', top(612, 160, 96, 104), 'mark-close'),
    {
      is: 'button',
      name: 'smallClose',
      ...top(27, 328, 88, 88),
      visible: false,
      children: [picture('panel-night', top(24, 24, 40, 40)), picture('mark-close', top(31, 31, 26, 26))],
    },
  ],
  {
    controllers: [
      {
        name: 'host',
        pages: [
          {},
          {
            page: { visible: true },
            cover: { visible: false },
            Imgbg: { visible: false },
            adBg: { visible: true },
            icon: { x: 40, y: 340, width: 640, height: 320 },
            titleTxt: { x: 40, y: 688, width: 640, height: 40 },
            realTitleTxt: { x: 40, y: 265, width: 640 },
            ImgADTip: { x: 618, y: 343 },
            goBtn: { y: 790 },
            continueBtn: { visible: false },
            closeBtn: { visible: false },
            smallClose: { visible: true },
          },
        ],
      },
    ],
  },
);

/** One game on a card that rocks. */
const ElectItem: PanelLayout = {
  is: 'panel',
  name: 'ElectItem',
  width: 190,
  height: 250,
  origin: 'middle',
  scripts: [{ is: 'commonUI/prefab/ElectItem' }],
  children: [
    picture('cell-owned', top(0, 0, 190, 250)),
    icon('icon', top(11, 11, 168, 168)),
    { is: 'shape', name: 'downBg', color: '#b852b6', ...top(11, 179, 168, 54) },
    title('', 32, top(11, 179, 168, 54), 'frame', { name: 'nameTxt', shrink: true }),
    tag('hot', 'tag', '热', top(132, -10, 58, 42)),
  ],
};

/**
 * The key has to be 'game', the item name that games gives its lists. MoreGame can't share this
 * card, since its text is called 'nameTxt' there.
 */
const game3 = { game: game('name', 184, 214) };

/** By the files of their scenes. */
export const publisherScreens: Record<string, PanelLayout> = {
  'scene/ad/FullAd': FullAd,
  'scene/ad/FullAd_1': FullAd_1,
  'scene/ad/FloatAd': { ...FloatAd, components: game3 },
  MoreGame: { ...MoreGame, components: { game: game('nameTxt', 184, 214) } },
  'view/UIAdwardBox': UIAdwardBox,
  'view/UIAdwardEnergy': UIAdwardEnergy,
  'commonUI/NativeAdDialog': NativeAdDialog,
  'commonUI/prefab/ElectItem': ElectItem,
};
