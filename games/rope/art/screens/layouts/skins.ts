/*
 * Lays out the drawer of wearable things and the cell that its three lists repeat. One controller,
 * Tab, ties it together: each page takes the looks of the tabs, shows one list and moves the seam
 * under the tab in use. Parts are matched by name, and tabs to lists by position.
 */
import { come, leave } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, full, key, picture, top } from '../../../../../tools/art/kit/parts.ts';
import { tab, tabPages } from '../../../../../tools/art/kit/tabs.ts';
import { PAPER } from '../../../../../tools/art/kit/tones.ts';

/**
 * The cell's pictures repeat this size as plain numbers, so a change here has to be made there as
 * well.
 */
const CELL = { width: 222, height: 162 };
/**
 * Between columns, then between rows.
 */
const GAP: [number, number] = [20, 10];

/** Something to wear. */
export const SkinItem: Layout = {
  is: 'button',
  ...CELL,
  controllers: [
    { name: 'button', pages: [{}] },
    {
      name: 'state',
      pages: [{}, { lock: { visible: false }, ad: { visible: false } }],
    },
    { name: 'worn', pages: [{ worn: { visible: false } }, { worn: { visible: true } }] },
  ],
  children: [
    picture('cell-owned', top(0, 0, 222, 162)),
    {
      is: 'node',
      name: 'worn',
      children: [picture('cell-equipped', top(0, 0, 222, 162)), picture('tick', top(166, 8, 48, 48))],
    },
    picture('cell-locked', top(0, 0, 222, 162), { name: 'lock' }),
    { is: 'slot', name: 'item', ...top(43, 7, 136, 136) },
    picture('badge-video', top(152, 99, 64, 56), { name: 'ad' }),
  ],
};

const TABS = ['tab_glove', 'tab_hook', 'tab_watch'];
/**
 * Same order as TABS, since page n shows list n: page 2 goes with tab_watch, shows List_Clock and
 * sets the seam to 27 + 2 * 238 = 503.
 */
const LISTS = ['List_Glove', 'List_Hook', 'List_Clock'];
/** From one tab to the next. */
const STEP = 238;

/**
 * The box holds exactly the given columns and rows, with gaps only between cells: three by three
 * makes 706 by 506. Its size is reckoned before the scale, so two by two is 464 by 334, which at
 * 1.5 comes to 696 by 501.
 */
const list = (name: string, x: number, columns: number, rows: number, scale = 1): Layout => ({
  is: 'list',
  name,
  item: 'SkinItem',
  gap: GAP,
  scale,
  ...top(x, 238, CELL.width * columns + GAP[0] * (columns - 1), CELL.height * rows + GAP[1] * (rows - 1)),
});

/**
 * Names every child of the drawer, so that all of them come and leave together; a new child has to
 * be added here or it stays behind. The drawer ends at 220 + 584 = 804, so a shift of 820 takes it
 * past the top edge.
 */
const PARTS = ['Btn_Close', ...TABS, 'Bg', ...LISTS, 'seam', 'title'];

/** The drawer with everything that the hand can wear; below it the raised hand tries each choice on. */
export const Skin: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  controllers: [
    {
      name: 'Tab',
      pages: tabPages(TABS).map((looks, page) => ({
        ...looks,
        ...Object.fromEntries(LISTS.map((name, at) => [name, { visible: at === page }])),
        seam: { x: 27 + STEP * page },
      })),
    },
  ],
  transitions: [
    { name: 'Ani_show', steps: come(PARTS, { shiftY: -820 }, { ms: 320, ease: 'backOut' }) },
    { name: 'Ani_hide', steps: leave(PARTS, { shiftY: -820 }, { ms: 220, ease: 'quadIn' }) },
  ],
  children: [
    key('Btn_Close', 'stop', top(636, 20, 96, 104), 'mark-close'),
    tab('tab_glove', top(22, 130, 230, 96), 'glove', '手套'),
    tab('tab_hook', top(22 + STEP, 130, 230, 96), 'hook', '飞钩'),
    tab('tab_watch', top(22 + 2 * STEP, 130, 230, 96), 'watch', '手表'),
    picture('drawer', top(0, 220, 750, 584), { name: 'Bg' }),
    // Four watches fill the room of nine gloves.
    list('List_Clock', 27, 2, 2, 1.5),
    list('List_Glove', 22, 3, 3),
    list('List_Hook', 22, 3, 3),
    { is: 'shape', name: 'seam', color: PAPER, ...top(27, 219, 220, 8) },
    blocks('title', '装备箱', 104, top(235, 8, 280, 108), ['yellow', 'green', 'blue']),
  ],
};
