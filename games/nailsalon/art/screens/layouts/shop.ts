/*
 * Lays out the shop, whose lower part is one layer with the buy buttons, three tabs and a
 * scrolling grid. The grid is built once, with enough cells for the largest kind of tools, so for
 * smaller kinds the last cells have no tool. On opening, the layer rises from below while the
 * counter and the closing key drop in from above.
 */
import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { button, key, picture, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, SCREEN, screen, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { TOOL_CLASSES } from '../../../tables/choices.ts';
import { goldCounter } from './goldCounter.ts';

/**
 * Steps of 234 and 164 leave gaps of 10 and 8. Three columns take 2 * 234 + 224 = 692 and two rows
 * 164 + 156 = 320, which are the sizes of the list without its rim.
 */
const CELL = { width: 224, height: 156, across: 234, down: 164 };
/**
 * Where the layer begins on the screen. Its parts are written as screen heights minus this: the
 * tabs at 716 - 580 = 136, the paper at 232. The paper comes later and so covers the lowest 6 of
 * the tabs.
 */
const TOP = 580;
/** A cell for each tool of the kind that has most of them. */
const CELLS = Math.max(...Object.values(TOOL_CLASSES).map((tools) => Object.keys(tools).length));
/** Room round the cells for the ring round one of them. */
const RIM = 8;

/**
 * Numbers start at 1; tab 2 stands at 14 + 234 = 248. The number is part of a picture name that
 * has to be among the fixed names. The back is listed last, but its `zIndex` puts it behind the
 * icon.
 */
const tab = (number: number): Layout => ({
  is: 'button',
  name: `tabBtn${number}`,
  ...top(14 + (number - 1) * 234, 716 - TOP, 224, 102),
  children: [
    picture(`level_tabitem_0${number}_2`, top(12, 12, 200, 72), { name: 'icon' }),
    picture('shoptab2', top(0, 0, 224, 102), { name: 'back', zIndex: -1 }),
  ],
});

/**
 * Places count from 0, row by row: cell 4 is in column 1 of row 1, at 8 + 234 = 242 and 8 + 164 =
 * 172.
 */
const cell = (at: number): Layout => {
  const { width, height, across, down } = CELL;
  // The cover named `unlock` lies below the icon and the ring above it; both start hidden. The
  // ring reaches 7 beyond the cell, so it fits into the 8 of `RIM` and is not cut off at the edge
  // of the list.
  return {
    is: 'button',
    name: `cell${at}`,
    face: { skin: 'slot', slice: [40, 40, 44, 40] },
    ...top(RIM + (at % 3) * across, RIM + Math.floor(at / 3) * down, width, height),
    children: [
      picture('cell-locked', top(0, 0, width, height), {
        name: 'unlock',
        visible: false,
        children: [picture('lock', top(166, 88, 48, 48))],
      }),
      picture('', top(12, -4, 200, 150), { name: 'icon' }),
      picture('ring', top(-7, -7, width + 14, height + 12), {
        name: 'selectImg',
        slice: [50, 50, 50, 50],
        visible: false,
      }),
    ],
  };
};

/** The tools; above them one of them on the turntable. */
export const ShopDialog: PanelLayout = screen(
  'ShopDialog',
  'script/core/ShopDialog',
  [
    { is: 'node', name: 'touch', stretch: { left: 0, right: 0, top: 0, bottom: 0 }, touch: 'solid' },
    goldCounter(),
    key('closeBtn', 'stop', top(604, 70, 96, 104), 'mark-close'),
    {
      is: 'node',
      name: 'showLayer',
      ...bottom(0, TOP, SCREEN.width, SCREEN.height - TOP),
      children: [
        button('selectBtn', 'buy', top(14, 4, 204, 116), {
          children: [
            picture('coin', top(18, 24, 50, 50)),
            title('1000', 44, top(70, 0, 126, 98), 'buy', { name: 'txt', shrink: true }),
          ],
        }),
        videoButton('videoBtn', top(502, 4, 204, 116), '看视频', 42),
        tab(1),
        tab(2),
        tab(3),
        {
          is: 'shape',
          name: 'paper',
          color: '#FFF8E8',
          ...top(0, 812 - TOP, SCREEN.width, 900),
          touch: 'solid',
        },
        {
          is: 'scroller',
          name: 'list',
          ...top(14 - RIM, 832 - TOP - RIM, 692 + 2 * RIM, 320 + 2 * RIM),
          children: Array.from({ length: CELLS }, (_, at) => cell(at)),
        },
      ],
    },
  ],
  {
    transitions: [
      {
        name: 'in',
        auto: 1,
        steps: [
          ...come(['showLayer'], { shiftY: 500 }, { ms: 380, ease: 'backOut' }),
          ...come(['GoldSp', 'closeBtn'], { shiftY: -190 }, { ms: 380, ease: 'backOut' }),
        ],
      },
    ],
  },
);
