/*
 * Turns a table of offers into finished box layouts, keyed by their number. Each entry gives the
 * words, the main picture and what is to be had; box sets them into the same frame, and gifts
 * draws the gain as a row of panels or as an amount of gold. All boxes use the same node names, so
 * whatever handles one of them can handle the others.
 */
import type { Layout } from '../../../../../../engine/flat/description.ts';
import { key, link, picture, text, top } from '../../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, golden, rays, videoButton } from '../../../../../../tools/art/kit/phone.ts';
import { SOFT } from '../../../../../../tools/art/kit/tones.ts';

// What the player may take or leave in the hotel: one box, filled in six ways.

interface Offer {
  title: string;
  skin: string;
  take: string;
  leave: string;
  /** What it gives: pictures and words, or an amount of gold. */
  gives: [skin: string, words: string][] | 'gold';
  /** Shown on a stand. */
  stands?: true;
}

const RIDE: Pick<Offer, 'leave' | 'gives'> = {
  leave: '不用了，我走路',
  gives: [
    ['speed', '跑得快'],
    ['clock', '3分钟'],
  ],
};
const MONEY: Pick<Offer, 'take' | 'leave' | 'gives'> = { take: '全部拿走', leave: '不用了', gives: 'gold' };

/** In the order in which the hotel numbers them. */
const OFFERS: Offer[] = [
  { title: '飞天毯', skin: 'carpet', take: '坐上去', ...RIDE, stands: true },
  { title: '独轮车', skin: 'unicycle', take: '骑上去', ...RIDE, stands: true },
  { title: '小木马', skin: 'horse', take: '骑上去', ...RIDE, stands: true },
  { title: '小钱箱', skin: 'cash-box', ...MONEY },
  { title: '保险箱', skin: 'safe', ...MONEY },
  {
    title: '贵宾到',
    skin: 'vip',
    take: '请他入住',
    leave: '不用了，下次吧',
    gives: [['coins', '他走到哪里，金币掉到哪里']],
  },
];

function gifts(gives: Offer['gives']): Layout[] {
  if (gives === 'gold') return [golden('amount', '+100', 104, top(160, 606, 400, 116))];
  // The panels share 556 with gaps of 12. Two of them are 272 wide each, at 82 and 366, and the
  // second ends at 638, the right edge of the picture's ground; a single one takes all 556.
  const wide = (556 - 12 * (gives.length - 1)) / gives.length;
  return gives.map(([skin, words], at) => ({
    is: 'node',
    ...top(82 + at * (wide + 12), 656, wide, 84),
    children: [
      picture('panel-inset', top(0, 0, wide, 84)),
      picture(skin, top(20, 12, 60, 60)),
      text(words, 36, top(90, 0, wide - 104, 82), { face: 'title', align: 'left', shrink: true }),
    ],
  }));
}

/**
 * The stand comes before the skin and so lies behind it: the skin reaches down to 566, the stand
 * begins at 520.
 */
const box = ({ title, skin, take, leave, gives, stands }: Offer): Layout => {
  // The ground begins at 258. With gold it ends at 740, behind the amount and above the button at
  // 764; otherwise it ends at 642, just above the panels at 656.
  const high = gives === 'gold' ? 482 : 384;
  return boxScreen('HotelOffer', 'hotel/OfferBox', { letters: 3, video: 'addBut/video_ad' }, [
    ...board(top(42, 170, 636, 894), title, ['red', 'yellow', 'blue']),
    {
      is: 'node',
      name: 'push',
      ...top(82, 258, 556, high),
      clip: true,
      children: [{ is: 'shape', color: '#FBEFD3', ...top(0, 0, 556, high) }, rays(278, high / 2, 900, 0.45)],
    },
    ...(stands ? [picture('stand', top(194, 520, 332, 110))] : []),
    picture(skin, top(215, 276, 290, 290), { name: 'isShow', origin: 'middle' }),
    ...gifts(gives),
    videoButton('addBut', top(92, 764, 536, 136), take, 58),
    key('fangqiBut', 'stop', top(612, 142, 96, 104), 'mark-close'),
    link('btn_nothank', leave, top(160, 926, 400, 88), SOFT),
  ]);
};

/**
 * The keys count from 0: Offer0 is the carpet and Offer5 the guest of honour.
 */
export const offers: Record<string, Layout> = Object.fromEntries(
  OFFERS.map((offer, at) => [`Offer${at}`, box(offer)]),
);
