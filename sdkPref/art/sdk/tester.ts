/*
 * Describes a small key over the game and the menu for testers. The menu has two scrolling pages:
 * rows of switches, which `toggle` and `action` build on `item`, and rows of ad keys made from two
 * tables of names and labels. The pages lie side by side in a clipped panel 500 wide, whose
 * content starts at 100. The first shows at 100 to 400 and the second waits at 500, just out of
 * sight, until the content moves by 400.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { picture, text, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../tools/art/kit/tones.ts';
import { SCREEN, shade, thinBoard } from '../kit.ts';

/** The way to the testers' menu. Its key has no picture and takes no touch from the game. */
export const sdkDebugDev: Layout = {
  is: 'node',
  name: 'SdkDebugDev',
  ...SCREEN,
  touch: 'through',
  scripts: [{ is: 'SDK/res/sdk/SdkDebugDev' }],
  children: [
    {
      is: 'node',
      name: 'btn',
      ...top(331, 0, 94, 94),
      touch: 'none',
      children: [
        {
          is: 'shape',
          name: 'set',
          color: '#123A94',
          corner: 26,
          ...top(9, 4, 76, 76),
          visible: false,
          children: [
            { is: 'shape', color: '#FFFFFF', corner: 21, ...top(5, 5, 66, 66) },
            { is: 'shape', color: '#123A94', corner: 15, ...top(23, 23, 30, 30) },
          ],
        },
      ],
    },
  ],
};

/** The menu is drawn larger than its measure. */
const SCALE = 1.4;
/**
 * Width of a full row; with 100 units on either side for the turning keys it fills the panel of
 * 500.
 */
const WIDE = 300;
/**
 * Two halves leave 300 - 2 * 144 = 12 units between them.
 */
const HALF = 144;
/**
 * From the top of one row to the next; rows are 50 high, so 10 stay free.
 */
const ROW = 60;
/**
 * The seven rows of switches end at 6 * 60 + 50 = 410 and fit without scrolling; the ad keys need
 * far more.
 */
const LIST = { width: WIDE, height: 440 };

/** A row of the list of switches; two halves may share one. */
function item(name: string, row: number, width: number, children: Layout[], x = 0): Layout {
  // Two plates of 47, the tinted one 3 units lower, show as a white row with a thin lower edge.
  // The children follow the plates so that they are drawn over them.
  return {
    is: 'node',
    name,
    ...top(x, row * ROW, width, 50),
    children: [
      { is: 'shape', color: '#F2E2C0', corner: 16, ...top(0, 3, width, 47) },
      { is: 'shape', color: '#FFFFFF', corner: 16, ...top(0, 0, width, 47) },
      ...children,
    ],
  };
}

/**
 * A switch of half a row; the right one starts at 300 - 144 = 156. Box and mark share one place,
 * and their separate names let the mark be changed alone.
 */
function toggle(name: string, words: string, row: number, right = false): Layout {
  const children: Layout[] = [
    picture('check-box', top(6, 6, 36, 36), { name: 'box', origin: 'middle' }),
    picture('check-mark', top(6, 6, 36, 36), { name: 'check' }),
    text(words, 20, top(48, 0, 92, 47), { align: 'left' }),
  ];
  return item(name, row, HALF, children, right ? WIDE - HALF : 0);
}

/**
 * A full row with an icon and words that are centred together.
 */
function action(name: string, words: string, row: number, icon: string, color = '#1C2755'): Layout {
  // Counts 20 units for each character, the size of the text, and 38 for the icon of 30 with its
  // gap of 8. That suits full-width characters; Latin words would come out narrower and sit left
  // of the middle. Eight characters give 198 and a left edge of 51; from 14 on the left edge is
  // negative.
  const wide = words.length * 20 + 38;
  const left = (WIDE - wide) / 2;
  return item(name, row, WIDE, [
    picture(icon, top(left, 8, 30, 30)),
    text(words, 20, top(left + 38, 0, wide, 47), { align: 'left', color }),
  ]);
}

/**
 * Row numbers are given by hand, so a new switch in between means renumbering those below. Rows 0,
 * 3 and 4 hold two halves each.
 */
const switches: Layout[] = [
  toggle('fackAd', '假广告', 0),
  toggle('saveConfig', '记住设置', 0, true),
  action('consoleInfo', '看日志，复制编号', 1, 'paper'),
  item('versionInfo', 2, WIDE, [
    text('', 20, top(16, 0, 130, 47), { name: 'v1', align: 'left', color: SOFT }),
    text('', 20, top(154, 0, 130, 47), { name: 'v2', align: 'right', color: SOFT }),
  ]),
  toggle('noVideo', '视频必成', 3),
  toggle('videoFail', '视频必败', 3, true),
  toggle('strengthen', '强化广告', 4),
  toggle('adUser', '推广用户', 4, true),
  action('noVerify', '跳过实名认证', 5, 'id-card'),
  action('clear', '清空存档并重开', 6, 'bin', '#B01818'),
];

/** A key that shows or hides an ad. Code puts those that the host needs under one another. */
const adKey = ([name, words]: [string, string], at = 0): Layout => ({
  is: 'node',
  name,
  ...top(50, at * ROW, 200, 50),
  children: [
    { is: 'shape', name: 'face', color: '#D4D4D4', corner: 14, ...top(0, 0, 200, 50) },
    text(words, 20, top(0, 0, 200, 50)),
  ],
});

/**
 * Pairs of node name and label. `map` passes the index to `adKey` as its row, so the order here is
 * the order on the screen.
 */
const ADS: [string, string][] = [
  ['showBanner', '横幅'],
  ['showSpot', '插屏：其他'],
  ['showSpot1', '插屏：暂停'],
  ['showSpot2', '插屏：结算'],
  ['showVideoAd', '激励视频'],
  ['showGridAd', '格子广告'],
  ['showGameBanner', '盒子横幅'],
  ['showGameDrawer', '盒子抽屉'],
  ['showCustomAd0', '快捷横幅'],
  ['showCustomAd1', '快捷插屏'],
  ['hideBanner', '收起横幅'],
  ['hideAllAd', '收起全部广告'],
  ['moreAd', '更多广告'],
];
/**
 * Rows count from 0 again, since these keys are placed inside `group`.
 */
const MORE_ADS: [string, string][] = [
  ['showSysBanner', '系统横幅'],
  ['showNativeBanner', '原生横幅'],
  ['showSysSpot', '系统插屏'],
  ['showNativeSpot', '原生插屏'],
  ['showSCustom0', '小模板 1'],
  ['showSCustom1', '小模板 2'],
  ['showMCustom0', '中模板 1'],
  ['showMCustom1', '中模板 2'],
  ['showLCustom0', '大模板 1'],
  ['showLCustom1', '大模板 2'],
  ['showCustomFast', '横幅加插屏'],
];

/**
 * Starts right below the 13 keys of the first table, at 13 * 60 = 780, and is 11 * 60 = 660 high.
 * Both follow the tables' lengths.
 */
const group: Layout = {
  is: 'node',
  name: 'group',
  ...top(0, ADS.length * ROW, WIDE, MORE_ADS.length * ROW),
  children: MORE_ADS.map(adKey),
};

/**
 * Pages are 400 apart though 300 wide, so a neighbour never peeps into the panel.
 */
const page = (name: string, at: number, children: Layout[]): Layout => ({
  is: 'scroller',
  name,
  ...top(at * 400, 0, LIST.width, LIST.height),
  children,
});

/**
 * The mark of 40 is centred in the key: 12 units at each side, 50 above and below.
 */
const turn = (name: string, x: number, mark: string): Layout => ({
  is: 'button',
  name,
  ...top(x, 244, 64, 140),
  children: [
    { is: 'shape', color: '#DDDDDD', corner: 20, ...top(0, 0, 64, 140) },
    picture(mark, top(12, 50, 40, 40), { tint: '#555555' }),
  ],
});

/** The testers' menu. It is fetched when somebody opens it. */
export const sdkDebugMenu: Layout = {
  is: 'node',
  name: 'SdkDebugMenu',
  ...SCREEN,
  touch: 'solid',
  scripts: [{ is: 'SDK/res/sdk/SdkDebugMenu' }],
  children: [
    shade,
    {
      is: 'node',
      name: 'menu',
      width: 500,
      height: 690,
      pivot: 'middle',
      scale: SCALE,
      stretch: { centerX: 0, centerY: 0 },
      children: [
        thinBoard(SCALE, top(0, 0, 500, 690)),
        {
          is: 'node',
          name: 'panel',
          ...top(0, 104, 500, LIST.height),
          clip: true,
          children: [
            {
              is: 'node',
              name: 'content',
              ...top(100, 0, 700, LIST.height),
              children: [page('scroll0', 0, switches), page('scroll1', 1, [...ADS.map(adKey), group])],
            },
          ],
        },
        text('测试', 32, top(0, 34, 500, 40), { name: 'title', face: 'title', bold: false }),
        {
          is: 'node',
          name: 'dots',
          ...top(230, 80, 40, 10),
          children: [0, 1].map((at) => ({
            is: 'shape' as const,
            name: String(at),
            color: '#2F8BFF',
            corner: 5,
            ...top(at * 23, 0, 17, 9),
            alpha: at === 0 ? 1 : 0.3,
          })),
        },
        turn('btn_prev', 26, 'mark-back'),
        turn('btn_next', 410, 'mark-forward'),
        wordButton('hide', 'quiet', top(52, 558, 190, 76), '收起', 30),
        wordButton('close', 'stop', top(258, 558, 190, 76), '锁上', 30),
      ],
    },
  ],
};
