/*
 * Lays out the two screens that follow a race, one for the classic mode and one for the daily
 * challenge. Both begin with the glass and the shade, then add a gold pill, the result and the
 * buttons. Parts used by one screen alone are built beforehand and placed among its children. The
 * transitions bring the parts in one group after another and find them by name. Amounts of gold
 * and percents come from the pay module, so the labels follow when those values change.
 */
import { come, leave, set } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, StepLayout } from '../../../../../engine/flat/description.ts';
import {
  aboveBanner,
  blocks,
  button,
  full,
  key,
  link,
  middle,
  picture,
  text,
  tickBox,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { DAILY_PRIZES, DESKTOP_GOLD, GOLD_FOR_DAILY, SHARE_GOLD } from '../../../race/pay.ts';
import { goldPill, levelBadge } from './pieces.ts';

/**
 * Spread into the options of a title, where it sets the fill of the letters; the outline is a
 * separate argument.
 */
const YELLOW = { color: '#FFD52E' };

/** The lower part of the screen, darker the lower: the winner stays in the light. */
const shade: Layout = {
  ...picture('result-shade', top(0, 430, 750, 904)),
  touch: 'solid',
  stretch: { left: 0, right: 0, top: 430, bottom: 0 },
} as Layout;

/** Keeps touches from the menu below. */
const glass: Layout = { is: 'node', name: 'glass', touch: 'solid', ...full };

/** Pledged: screens ask for it, and nobody sees it. */
const unused = (name: string, is: 'button' | 'panel' = 'button'): Layout =>
  ({ is, name, visible: false, ...top(0, 0, 10, 10) }) as Layout;

/**
 * A hidden panel of token size with a list inside. Panel and list are named separately:
 * List_hutuiCom holds List_hutui, while List_cebian holds a list of its own name, which can only
 * be told apart by its path.
 */
const sideList = (name: string, list: string): Layout => ({
  is: 'panel',
  name,
  visible: false,
  ...top(0, 0, 10, 10),
  children: [{ is: 'list', name: list, ...top(0, 0, 10, 10) }],
});

/**
 * The classic screen stacks two of these, the orange one at 29 first and the yellow one at 20 over
 * it, so the lower copy shows as a thick edge of 9 units. Both need the same words and the same
 * movement, or the edge comes apart from the letters.
 */
const bigText = (name: string, y: number, color: string): Layout =>
  title('第1名', 108, top(175, y, 400, 124), '#8A3F00', { name, color });

/**
 * The pointer is placed at 330, the middle of the dial (103 + 454 / 2), and its pivot of 33.5 is
 * half its own width, so it swings about the dial's centre line. The tick box, btn_lingqu and the
 * plain link share one row, and the link's 190 to 470 overlaps both others. Whoever shows the
 * first two therefore has to hide the link.
 */
const wheel: Layout = {
  is: 'panel',
  name: 'endWheel',
  ...middle(45, 468, 660, 576),
  children: [
    picture('panel-board', top(0, 192, 660, 384)),
    picture('wheel-dial', top(103, 0, 454, 252)),
    picture('wheel-pointer', top(330, 220, 67, 218), { name: 'pointer', pivot: [33.5, 178] }),
    picture('coin', top(242, 258, 58, 58)),
    title('+200', 52, top(294, 252, 240, 68), 'play', { name: 'itemNum', ...YELLOW, align: 'left' }),
    wordButton('btn_duobeilingqu', 'video', top(62, 326, 536, 116), '翻倍领取', 52, {
      skin: 'video',
      name: 'ad',
      size: 70,
    }),
    // Only where the check box is offered are these two shown.
    { ...tickBox(top(55, 436, 270, 88), '看视频领取'), visible: false },
    wordButton(
      'btn_lingqu',
      'video',
      top(378, 435, 220, 88),
      '领取',
      38,
      { skin: 'video', size: 50 },
      { visible: false },
    ),
    link('btn_putonglingqu', '只领一份', top(190, 434, 280, 88), SOFT),
  ],
};

/**
 * Takes exactly the place of btn_lingqu on the classic screen, so the two are alternatives and
 * moving one means moving the other. The label has a name of its own so that its words can be
 * changed.
 */
const tripled = button('btn_lingqu_shipin', 'video', aboveBanner(462, 72, 256, 98), {
  children: [
    picture('video', top(22, 14, 52, 52)),
    title('领三倍', 38, top(76, 0, 168, 80), 'video', { name: 'title' }),
  ],
});

/** A key that earns gold. */
const bonus = (
  name: string,
  y: number,
  mark: string,
  gold: number,
  more: { visible?: false } = {},
): Layout => ({
  is: 'button',
  name,
  ...more,
  ...top(634, y, 96, 144),
  children: [
    picture('key-frame', top(0, 0, 96, 104)),
    picture(mark, top(18, 14, 60, 60)),
    picture('coin', top(0, 106, 38, 38)),
    title(`+${gold}`, 28, top(36, 104, 62, 40), 'frame'),
  ],
});
/** Puts the game on the phone's desktop, on hosts where it can. */
const toDesktop = (y: number) =>
  bonus('btn_tianjiazhuomian', y, 'mark-home', DESKTOP_GOLD, { visible: false });

/**
 * The place comes in at once, the line below it at 200 ms, the wheel at 450 and the bottom row at
 * 600, so all is still at 920 ms. The wheel is made visible first, since it may have been hidden
 * before. The lines text1 and text2 lie in the same place, so one of them has to be hidden.
 * AddFail lifts n30 by 60 while it fades. A new part of the bottom row must be added to the list
 * of names, or it will stand there from the start.
 */
export const classicResult: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  controllers: [{ name: 'platfrom', pages: [{}, {}, {}, {}, {}, {}] }],
  transitions: [
    {
      name: 'End',
      steps: [
        ...set(['endWheel'], { visible: true }),
        ...come(['mignciText', 'mingciText2', 'n18'], { scale: 1.6, alpha: 0 }, { ms: 300, ease: 'backOut' }),
        ...come(['text1', 'text2'], { alpha: 0 }, { ms: 200, at: 200 }),
        // Until then the camera lifts him out from behind it.
        ...come(['endWheel'], { shiftY: 400, alpha: 0 }, { ms: 420, at: 450, ease: 'backOut' }),
        ...come(
          ['row', 'rowCoin', 'coinNumText', 'btn_3bei', 'btn_lingqu', 'btn_lingqu_shipin'],
          { shiftY: 260, alpha: 0 },
          { ms: 320, at: 600, ease: 'backOut' },
        ),
      ],
    },
    { name: 'AddFail', steps: leave(['n30'], { shiftY: -60, alpha: 0 }, { ms: 900 }) },
  ],
  children: [
    glass,
    shade,
    goldPill('coin'),
    levelBadge('level', top(552, 28, 176, 84)),
    { is: 'slot', name: 'n18', url: 'crown', ...top(150, 136, 68, 68) },
    { ...bigText('mingciText2', 29, '#F08A00'), origin: 'middle' } as Layout,
    { ...bigText('mignciText', 20, '#FFD52E'), origin: 'middle' } as Layout,
    title('太棒了，全场最快!', 34, top(145, 148, 500, 48), 'frame', { name: 'text1', face: 'text' }),
    title('差一点，再来一次!', 34, top(145, 148, 500, 48), 'frame', { name: 'text2', face: 'text' }),
    text('', 32, top(175, 290, 400, 44), { name: 'n30', color: '#FFFFFF' }),
    bonus('btn_share', 136, 'mark-share', SHARE_GOLD),
    wheel,
    picture('panel-night', aboveBanner(20, 64, 710, 112), { name: 'row' }),
    {
      is: 'node',
      name: 'rowCoin',
      ...aboveBanner(36, 94, 56, 56),
      children: [picture('coin', top(0, 0, 56, 56))],
    },
    title('100', 40, aboveBanner(92, 94, 96, 56), 'frame', {
      name: 'coinNumText',
      align: 'left',
      shrink: true,
    }),
    {
      ...tickBox(aboveBanner(190, 74, 266, 92), '看视频领三倍', '#FFFFFF'),
      name: 'btn_3bei',
    },
    wordButton('btn_lingqu', 'play', aboveBanner(462, 72, 256, 98), '继续挑战', 40),
    tripled,
    link('btn_nothanks', '不用了，谢谢', aboveBanner(215, -20, 320, 88), '#FFFFFF'),
    unused('btn_cebian'),
    unused('btn_moreGame'),
    toDesktop(290),
    sideList('List_cebian', 'List_cebian'),
    sideList('List_hutuiCom', 'List_hutui'),
  ],
};

/** A stop on the way to the prizes: its cell, its gold and its percent. */
function stop(nth: 1 | 2 | 3, x: number, slot: string): Layout[] {
  // The stops count from 1 and the array from 0. The type allows only 1 to 3, so DAILY_PRIZES must
  // have at least three entries; with fewer, this line would throw while the module loads.
  // Everything below is centred near x + 48: the cell spans 112 from x - 8, the coin 80 from x +
  // 8, the percent 136 from x - 20.
  const { percent, gold } = DAILY_PRIZES[nth - 1]!;
  return [
    picture('cell-owned', top(x - 8, 120, 112, 112)),
    { is: 'slot', name: slot, url: 'coin', ...top(x + 8, 132, 80, 80) },
    {
      is: 'panel',
      name: `get${nth}`,
      ...top(x - 3, 209, 103, 49),
      children: [picture('badge-get', top(0, 0, 103, 49)), title(`+${gold}`, 30, top(0, 0, 103, 44), 'buy')],
    },
    text(`${percent}%`, 28, top(x - 20, 332, 136, 40), { color: SOFT }),
  ];
}

/**
 * The marks on the bar are placed along the fill, which starts at 8 and is 558 wide, less 10 for
 * half a mark: 0.45 gives 8 + 251.1 - 10 = 249.1. Their shares are written here and not taken from
 * DAILY_PRIZES, so a change of the percents there leaves the marks where they are. The holder
 * comes last and covers the cell of the third stop.
 */
const prizes: Layout[] = [
  title('第1名', 40, top(26, 112, 200, 52), 'play', { name: 'place', ...YELLOW }),
  title('+0.00%', 36, top(26, 160, 200, 48), 'buy', { name: 'won' }),
  text('名次越高涨得越快', 24, top(20, 210, 212, 34), { color: SOFT }),
  {
    is: 'bar',
    name: 'mode2Progress',
    ...top(23, 268, 574, 63),
    children: [
      picture('bar-track', top(0, 0, 574, 63)),
      picture('bar-fill', top(8, 8, 558, 44), { name: 'fill' }),
      ...[0.45, 0.73, 0.96].map((at) => picture('stop', top(8 + 558 * at - 10, -14, 20, 34))),
      title('0.00%', 34, top(24, 0, 204, 58), 'play', { name: 'n4', align: 'left' }),
    ],
  },
  ...stop(1, 233, 'jiangli_hui'),
  ...stop(2, 377, 'jiangli_zi'),
  ...stop(3, 502, 'jiangli_cheng'),
  { is: 'holder', name: 'holder', ...top(502, 124, 96, 96) },
];

/**
 * A button with a mark and words above and a fixed second line below. The role colours the button
 * and both titles alike. At x 25 and 381 the two copies leave 12 between them and 25 at either
 * side of the screen.
 */
const again = (name: string, role: 'video' | 'buy', x: number, mark: string, words: string): Layout =>
  button(name, role, aboveBanner(x, 96, 344, 148), {
    children: [
      picture(mark, top(82, 10, 64, 64)),
      title(words, 48, top(152, 8, 170, 66), role, { align: 'left' }),
      title('再跑一次', 34, top(20, 76, 304, 50), role),
    ],
  });

/**
 * Has the same x and width as btn_onceCoin, because it takes that button's place when the gold
 * does not suffice. The amount comes from GOLD_FOR_DAILY, like the price on the button, so the two
 * cannot differ.
 */
const saveUp: Layout = {
  is: 'panel',
  name: 'note',
  ...aboveBanner(381, 108, 344, 130),
  children: [
    picture('panel-night', top(0, 0, 344, 130)),
    picture('coin', top(62, 16, 48, 48)),
    text(`攒够${GOLD_FOR_DAILY}`, 34, top(110, 12, 200, 54), { color: '#FFFFFF', align: 'left' }),
    text('也能用金币再跑', 28, top(10, 68, 324, 46), { color: '#FFFFFF' }),
  ],
};

/** The labelled steps say whether another run can be paid for. */
const payable: StepLayout[] = [
  { on: 'btn_onceCoin', label: 'zugou', to: { visible: true } },
  { on: 'note', label: 'mianfei', to: { visible: false } },
];

/**
 * The payable steps come first, so it is settled whether the coin button or the note is seen
 * before the row slides in. The board follows the headline at 200 ms and the buttons at 350, and
 * the last movement ends at 670 ms. Prizes ride along with the board, since they are its children.
 * btn_again spans 192 to 558 and so overlaps both paid buttons; they have to be hidden while it is
 * shown. AddFail has no steps, so playing it moves nothing here.
 */
export const dailyResult: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  transitions: [
    {
      name: 'End_mode1',
      steps: [
        ...payable,
        ...come(['n35', 'emblem'], { scale: 1.6, alpha: 0 }, { ms: 300, ease: 'backOut' }),
        ...come(['board'], { shiftY: 400, alpha: 0 }, { ms: 420, at: 200, ease: 'backOut' }),
        ...come(
          ['btn_onceVedio', 'btn_onceCoin', 'note', 'btn_again'],
          { shiftY: 300, alpha: 0 },
          { ms: 320, at: 350, ease: 'backOut' },
        ),
      ],
    },
    { name: 'AddFail', steps: [] },
  ],
  children: [
    glass,
    shade,
    goldPill('coin'),
    { is: 'slot', name: 'emblem', ...top(331, 18, 88, 90) },
    {
      is: 'node',
      ...top(498, 38, 230, 60),
      children: [picture('panel-night', top(0, 0, 230, 60)), picture('clock', top(10, 6, 48, 48))],
    },
    text('00:00:00', 34, top(556, 38, 166, 60), { name: 'timeText', color: '#FFFFFF' }),
    {
      ...title('0.00%', 100, top(75, 112, 600, 120), '#8A3F00', { name: 'n35', ...YELLOW }),
      origin: 'middle',
    } as Layout,
    title('今日挑战完成度', 34, top(175, 232, 400, 48), 'frame', { face: 'text' }),
    {
      is: 'node',
      name: 'board',
      // So low that he can duck in his dance.
      ...middle(65, 510, 620, 410),
      children: [
        picture('panel-board', top(-36, 40, 692, 400)),
        blocks('title', '今日奖励', 80, top(130, 4, 360, 90), ['yellow', 'red', 'blue', 'green']),
        ...prizes,
      ],
    },
    again('btn_onceVedio', 'video', 25, 'video', '看视频'),
    again('btn_onceCoin', 'buy', 381, 'coin', `${GOLD_FOR_DAILY}`),
    saveUp,
    // Alone while a run waits that costs nothing.
    wordButton('btn_again', 'play', aboveBanner(192, 96, 366, 148), '再跑一次', 60),
    link('btn_noThanks', '不用了，回经典赛', aboveBanner(195, 0, 360, 76), '#FFFFFF'),
    key('btn_share', 'frame', top(634, 136, 96, 104), 'mark-share', { visible: false }),
    text('', 30, top(175, 290, 400, 44), { name: 'n52', color: '#FFFFFF' }),
    unused('btn_cebian'),
    key('btn_moreGame', 'frame', top(20, 136, 96, 104), 'mark-plus', { visible: false }),
    toDesktop(136),
    sideList('List_cebian', 'List_cebian'),
  ],
};
