/*
 * Lays out the shop and the pieces that go into its list. The store has the stage above, three
 * tabs and a scrolling list below, while the item cell and the coloured headings are separate
 * components. The list names no item of its own, so its rows are chosen by whoever fills it. Their
 * sizes are tied together: the list is 750 wide less 22 at each side, which leaves 706, the width
 * of a heading and of three cells with their gaps.
 */
import { shownOn } from '../../../../../engine/flat/compose.ts';
import type { PanelLayout } from '../../../../../engine/flat/description.ts';
import { button, full, key, picture, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { digits } from '../../../../../tools/art/kit/phone.ts';
import { tab, tabPages } from '../../../../../tools/art/kit/tabs.ts';
import { PAPER } from '../../../../../tools/art/kit/tones.ts';

/**
 * Fills the whole screen behind the wall picture and takes the touches that nothing above it uses.
 */
const BLUE = '#2F8BFF';

/**
 * These must be the very names given to the three tabs in the store, since the pages of the 'tag'
 * controller are made from them.
 */
const TABS = ['btn_men', 'btn_tuowei', 'btn_tuan'];

/**
 * Page 0 of buyType offers gold and video, page 1 video and the challenge, and page 2, where it
 * starts, no button at all. The gold and challenge buttons can share one place because no page
 * shows both. The paper and the list both start at 682, so they have to move together.
 */
export const store: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  controllers: [
    {
      name: 'tag',
      pages: tabPages(TABS),
    },
    {
      name: 'buyType',
      page: 2,
      pages: shownOn(3, { btn_buy_jinbi: [0], btn_buy_shipin: [0, 1], btn_buy_bisai: [1] }),
    },
  ],
  children: [
    { is: 'shape', name: 'back', color: BLUE, touch: 'solid', ...full },
    picture('shop-wall', top(0, 0, 750, 690)),
    picture('podium', top(213, 438, 324, 92)),
    { is: 'holder', name: 'holderLarge', ...top(125, 62, 500, 538) },
    key('btn_return', 'frame', top(22, 26, 96, 104), 'mark-back'),
    {
      is: 'panel',
      name: 'money',
      ...top(520, 34, 208, 76),
      children: [
        picture('pill', top(0, 0, 208, 76)),
        picture('coin', top(14, 6, 60, 60)),
        digits('text_number', '0', 40, top(80, 0, 116, 70), { align: 'left', shrink: true }),
      ],
    },
    {
      ...button('btn_buy_jinbi', 'buy', top(18, 432, 214, 120)),
      children: [
        picture('coin', top(22, 18, 62, 62)),
        title('0', 44, top(84, 0, 118, 102), 'buy', { name: 'n4', shrink: true }),
      ],
    },
    {
      ...button('btn_buy_shipin', 'video', top(518, 432, 214, 120)),
      children: [
        picture('video', top(22, 18, 62, 62), { name: 'video' }),
        title('0/1', 44, top(84, 0, 118, 102), 'video', { name: 'title', shrink: true }),
      ],
    },
    wordButton('btn_buy_bisai', 'play', top(18, 432, 214, 120), '去挑战', 36, { skin: 'calendar', size: 56 }),
    key('btn_cebianQQ', 'frame', top(22, 150, 96, 104), 'mark-plus', { visible: false }),
    tab('btn_men', top(20, 586, 230, 98), 'kind-skin', '皮肤'),
    tab('btn_tuowei', top(260, 586, 230, 98), 'kind-trail', '特效'),
    tab('btn_tuan', top(500, 586, 230, 98), 'kind-spray', '喷漆'),
    { is: 'shape', name: 'paper', color: PAPER, stretch: { left: 0, right: 0, top: 682, bottom: 0 } },
    {
      is: 'list',
      name: 'list',
      gap: [20, 16],
      inset: [18, 22, 0, 22],
      stretch: { left: 0, right: 0, top: 682, bottom: 0 },
    },
  ],
};

/**
 * What sets one heading of the list apart from another.
 */
interface Header {
  /**
   * The end of a picture's name, as in header-gold, so a picture has to exist for each value.
   */
  color: string;
  /**
   * Edge of the letters, for the words and the count alike.
   */
  outline: string;
  /**
   * Name of a picture; without it the words move left into its space.
   */
  emblem?: string;
  words: string;
  /** Names of the labels for the heading and the count. */
  heading?: string;
  /**
   * Must always be given, because the count starts as 0/0 and is filled in by this name.
   */
  count: string;
}

/**
 * An emblem ends at 30 + 64 = 94, so the words start at 108 beside it, or at 40 when there is
 * none. Without a heading the spread adds nothing and the title stays unnamed, so its words are
 * fixed.
 */
function header({ color, outline, emblem, words, heading, count }: Header): PanelLayout {
  return {
    is: 'panel',
    width: 706,
    height: 76,
    touch: 'through',
    children: [
      picture(`header-${color}`, top(0, 0, 706, 76)),
      ...(emblem ? [picture(emblem, top(30, 4, 64, 66))] : []),
      title(words, 36, top(emblem ? 108 : 40, 0, 360, 70), outline, {
        ...(heading && { name: heading }),
        align: 'left',
      }),
      title('0/0', 36, top(500, 0, 160, 70), outline, { name: count, align: 'right' }),
    ],
  };
}

/** Cells by the item's state: locked, owned, worn, (unused), chosen but locked. */
const CELLS = ['cell-locked', 'cell-owned', 'cell-equipped', 'cell-owned', 'cell-selected'];

/**
 * The page of the state controller is the index in CELLS, so the order there is the meaning of
 * each number. Pages 0 and 4 show the lock and page 2 the tick. Each page sets the skin and both
 * marks, so nothing stays behind from the state before. At 222 wide, three cells and two gaps of
 * 20 make 706.
 */
const item: PanelLayout = {
  is: 'panel',
  width: 222,
  height: 200,
  touch: 'solid',
  controllers: [
    { name: 'kind', pages: [{}] },
    {
      name: 'state',
      pages: CELLS.map((skin, page) => ({
        cell: { skin },
        lock: { visible: page === 0 || page === 4 },
        worn: { visible: page === 2 },
      })),
    },
  ],
  children: [
    picture('cell-locked', top(0, 0, 222, 200), { name: 'cell' }),
    { is: 'slot', name: 'loder', ...top(46, 28, 130, 130) },
    { is: 'slot', name: 'loader_picture', ...top(11, 10, 200, 176) },
    { is: 'holder', name: 'holderItem', visible: false, ...top(11, 10, 200, 176) },
    picture('lock', top(152, 124, 62, 62), { name: 'lock' }),
    picture('tick', top(156, 2, 62, 62), { name: 'worn' }),
    picture('badge-dot', top(182, 4, 36, 36), { name: 'n15', visible: false }),
  ],
};

/**
 * Each heading is a component of its own, so several can call their count n4 without a clash. Only
 * store_com_zi names its words and lets them be changed. The empty one is a bare space 130 high.
 */
export const shopParts: Record<string, PanelLayout> = {
  store_com_item: item,
  store_com_jp: header({ color: 'gold', outline: '#8A3F00', words: '珍藏皮肤', count: 'n12' }),
  store_com_zi: header({ color: 'violet', outline: '#33128A', words: '皮肤', heading: 'n2', count: 'n4' }),
  store_com_lan: header({
    color: 'blue',
    outline: '#123A94',
    emblem: 'emblem_3',
    words: '海浪杯奖品',
    count: 'n4',
  }),
  store_com_cheng: header({
    color: 'orange',
    outline: '#7A3000',
    emblem: 'emblem_1',
    words: '烈日杯奖品',
    count: 'n4',
  }),
  store_com_hui: header({
    color: 'grey',
    outline: '#56607A',
    emblem: 'emblem_2',
    words: '雷暴杯奖品',
    count: 'n4',
  }),
  store_com_lv: header({
    color: 'green',
    outline: '#0A5226',
    emblem: 'emblem_0',
    words: '丛林杯奖品',
    count: 'n4',
  }),
  store_com_empty: { is: 'panel', width: 706, height: 130, touch: 'through' },
};
