/*
 * Lays out the shop, with a tank on show above a grid of cards, and the box that offers free gold.
 * The keys of `TANK_PRICES` decide which cards exist and how they are numbered, `PLACES` where
 * each one stands, and `strengthOf` how full its bar is. The prices themselves are not read here:
 * each card is built with the same 5000 in `goldLable`.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { goldPill } from '../../../../../tools/art/kit/goldPill.ts';
import {
  button,
  full,
  key,
  link,
  picture,
  text,
  tickBox,
  tiles,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import {
  board,
  boxScreen,
  FAR,
  golden,
  group,
  rays,
  screen,
  videoButton,
} from '../../../../../tools/art/kit/phone.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { strengthOf, type TankName } from '../../../battle/rules.ts';
import { FREE_GOLD, TANK_PRICES } from '../../../save/pay.ts';
import { strengthBar } from './strength.ts';

const GREEN = '#0A5226';
/**
 * Two columns and three rows fill the list of 680 by 540 to its edges: 348 + 332 = 680 and 2 * 184
 * + 172 = 540.
 */
const CARD = { width: 332, height: 172, across: 348, down: 184 };
/** In which column and row each tank's card stands. There is room for six. */
const PLACES: Record<TankName, [column: number, row: number]> = {
  Player1: [0, 0],
  Player2: [1, 0],
  Player3: [0, 1],
  Player4: [1, 1],
  Player5: [0, 2],
  Player6: [1, 2],
};
/**
 * One spot for all three parts at the right, which lie on one another. It ends at y 122, clear of
 * the strength bar at 134.
 */
const ACTION = top(146, 18, 174, 104);

/** A tank to buy or to put on: just one of the three parts at the right is seen. */
function card(tank: TankName, at: number): Layout {
  // The number in the cell's name comes from the order of the keys, the place from the tank's
  // name, so a new order renumbers cells without moving them. Player4 stands in column 1, row 1: x
  // 348, y 184.
  const [column, row] = PLACES[tank];
  const { width, height, across, down } = CARD;
  const back = (skin: string) => picture(skin, top(0, 0, width, height), { name: skin, visible: false });
  return {
    is: 'node',
    name: `cell${at + 1}`,
    ...top(column * across, row * down, width, height),
    children: [
      ...['cell-equipped', 'cell-owned', 'cell-locked'].map(back),
      { is: 'node', name: 'showTank', ...top(8, 12, 140, 140) },
      ...strengthBar(top(150, 134, 166, 24), strengthOf(tank)),
      wordButton('shiyongBut', 'frame', ACTION, '出战', 46),
      button('goumaiBut', 'buy', ACTION, {
        children: [
          picture('coin', top(16, 22, 42, 42)),
          title('5000', 42, top(58, 20, 106, 46), 'buy', { name: 'goldLable', shrink: true }),
        ],
      }),
      {
        is: 'node',
        name: 'yiShiYongBut',
        ...ACTION,
        children: [
          picture('tick', top(56, -8, 62, 62)),
          text('出战中', 34, top(0, 56, 174, 44), { face: 'title', color: GREEN }),
        ],
      },
    ],
  };
}

/**
 * Children go from back to front: the tank comes after its stand, the key and the gold after the
 * whole group.
 */
export const Shop = screen('Shop', 'script/PanelShop', [
  picture('shop-sky', full, { touch: 'solid' }),
  { is: 'node', alpha: 0.5, children: tiles('pattern-toys', 240, 3, 7) },
  group('middle', [
    rays(360, 330, FAR, 0.5),
    picture('stand', top(134, 430, 452, 149), { name: 'stand', origin: 'middle' }),
    // As wide as the screen: a tank that was just bought fires across it.
    { is: 'node', name: 'roleRender', ...top(0, 108, 720, 400), touch: 'none' },
    {
      is: 'node',
      name: 'shopList',
      ...top(20, 606, 680, 540),
      children: (Object.keys(TANK_PRICES) as TankName[]).map(card),
    },
  ]),
  key('fanhuiBut', 'frame', top(20, 20, 96, 104), 'mark-back'),
  goldPill('gold', true),
]);

/**
 * The yellow rays are larger than their inset (576 by 360 against 536 by 282), so `clip` has to
 * cut them off at its rim. The link overlaps the tick box and the small button in the same row,
 * which leaves room for one or the other.
 */
export const PanelAddGold = boxScreen(
  'PanelAddGold',
  'script/PanelAddGold',
  { letters: 4, video: 'addBtn/video_ad' },
  [
    ...board(top(50, 300, 620, 700), '金币不够', ['yellow', 'red', 'green', 'blue'], 118),
    {
      ...picture('panel-inset', top(92, 382, 536, 282)),
      clip: true,
      children: [picture('rays-yellow', top(-20, -40, 576, 360))],
    },
    picture('coins', top(270, 388, 180, 180)),
    golden('amount', `+${FREE_GOLD}`, 88, top(160, 560, 400, 100)),
    videoButton('addBtn', top(92, 690, 536, 132), '免费领取', 58),
    key('closeBtn', 'stop', top(608, 272, 96, 104), 'mark-close'),
    tickBox(top(84, 834, 280, 88), '看视频领取'),
    videoButton('btn_lingqu', top(404, 836, 224, 88), '领取', 40),
    link('btn_nothank', '不用了，再逛逛', top(200, 834, 320, 88), SOFT),
  ],
);
