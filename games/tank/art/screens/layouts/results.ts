/*
 * Describes the two boxes that end a battle: the won one with a wheel, the lost one with an offer
 * to fight on. Both are data that `boxScreen` gets as name, script, options and children, with the
 * rays handed over apart as `behind`. The children of a `gift` have places that count from the
 * gift's own corner.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { goldPill } from '../../../../../tools/art/kit/goldPill.ts';
import { blocks, link, picture, text, top } from '../../../../../tools/art/kit/parts.ts';
import { boxScreen, FAR, golden, middle, rays, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { endWheelBoard } from '../../../../../tools/art/kit/wheel.ts';
import { WIN_GOLD } from '../../../save/pay.ts';

/**
 * `WIN_GOLD` goes into the board's words when this module loads, while the 200 in `goldLable` is
 * fixed text under a name.
 */
export const Win = boxScreen(
  'Win',
  'script/PanelWin',
  { letters: 2, video: 'endWheel/btn_duobeilingqu/ad', follows: true },
  [
    { is: 'node', name: 'win', ...top(142, 186, 436, 436), touch: 'none' },
    blocks('title', '胜利', 136, top(0, 82, 720, 151), ['yellow', 'red']),
    endWheelBoard(top(30, 530, 660, 622), `只领 ${WIN_GOLD}`, [{ is: 'label', name: 'itemNum' }]),
    golden('goldLable', '200', 72, top(312, 790, 200, 72)),
  ],
  {
    behind: [rays(360, 420, FAR, 0.4)],
    before: [{ is: 'node', name: 'confetti', ...middle(0, 60, 720, 640), touch: 'none' }, goldPill('gold')],
  },
);

/** What a revival gives. */
const gift = (x: number, children: Layout[]): Layout => ({
  is: 'node',
  ...top(x, 770, 262, 80),
  children: [picture('panel-inset', top(0, 0, 262, 80)), ...children],
});

/**
 * The two gifts with 12 between them are as wide as the button beneath: 262 + 12 + 262 = 536. The
 * five shells stand 31 apart, which is their own width, so they touch and end at 209 of 262.
 */
export const Fail = boxScreen(
  'Fail',
  'script/PanelFail',
  { letters: 3, video: 'reviveBut/video_ad' },
  [
    { is: 'node', name: 'fail', ...top(124, 254, 472, 472), touch: 'none' },
    blocks('title', '差一点', 136, top(0, 140, 720, 151), ['blue', 'green', 'blue']),
    picture('panel-board', top(50, 716, 620, 420), { touch: 'solid' }),
    gift(92, [
      picture('heart', top(38, 8, 64, 64)),
      text('满血', 36, top(112, 0, 110, 78), { face: 'title', align: 'left' }),
    ]),
    gift(
      366,
      [0, 1, 2, 3, 4].map((at) => picture('shell', top(54 + at * 31, 16, 31, 48))),
    ),
    videoButton('reviveBut', top(92, 862, 536, 132), '继续战斗', 58),
    link('abandonBut', '不用了，再来一局', top(200, 1000, 320, 88), SOFT),
  ],
  { behind: [rays(360, 490, FAR, 0.2)] },
);
