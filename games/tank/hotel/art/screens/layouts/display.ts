/*
 * Lays out what lies over the hotel while it is played: the stick, the level with its stars, the
 * ride, the guides, the gold and the key for settings. The parts are plain data, joined into one
 * screen at the end. Those that come and go, as the ride and the guides, are there from the start
 * with visible false, and the texts that change have names and begin with sample values.
 */
import type { Layout } from '../../../../../../engine/flat/description.ts';
import { goldPill } from '../../../../../../tools/art/kit/goldPill.ts';
import { full, key, picture, text, title, top } from '../../../../../../tools/art/kit/parts.ts';
import { GOLD_EDGE, screen } from '../../../../../../tools/art/kit/phone.ts';
import { stick } from '../../../../art/screens/layouts/stick.ts';

// What is seen over the hotel, from the bottom to the top.

/** The hotel's level, and the stars towards the next one. The middle of the star is where flying stars go. */
const stars: Layout = {
  is: 'node',
  name: 'starRoot',
  x: 66,
  y: 160,
  touch: 'none',
  children: [
    picture('bar-track', top(-4, -20, 304, 46)),
    {
      is: 'node',
      name: 'starMask',
      ...top(2, -14, 292, 34),
      clip: true,
      children: [picture('bar-fill', top(0, 0, 292, 34), { name: 'starFg' })],
    },
    title('0/30', 36, top(44, -21, 250, 46), 'frame', { name: 'starLabel' }),
    picture('star', top(0, 0, 100, 100), { name: 'star', pivot: 'middle' }),
    title('1', 44, top(-50, -48, 100, 100), GOLD_EDGE, { name: 'levelLabel' }),
  ],
};

/** What the player rides, and for how long. */
const ride: Layout = {
  is: 'node',
  name: 'buffShow',
  ...top(578, 138, 128, 168),
  visible: false,
  touch: 'none',
  children: [
    picture('disc', top(0, 0, 128, 134), { name: 'disc', origin: 'middle' }),
    { is: 'node', name: 'zhezhao', ...top(14, 12, 100, 100) },
    picture('unicycle', top(21, 19, 86, 86), { name: 'dulunShow', visible: false }),
    picture('horse', top(21, 19, 86, 86), { name: 'mumaShow', visible: false }),
    picture('carpet', top(21, 19, 86, 86), { name: 'feitanShow', visible: false }),
    picture('panel-night', top(12, 124, 104, 44)),
    text('03:00', 30, top(12, 122, 104, 44), { name: 'buffTime', color: '#FFFFFF' }),
  ],
};

/**
 * The order counts: the first entry becomes guide1 and the last guide8, so a new one in between
 * renumbers those after it.
 */
const GUIDES: [skin: string, words: string][] = [
  ['bell', '站到牌子上，请一位前台'],
  ['bed', '客人去房间睡觉了'],
  ['broom', '走过去，把房间打扫干净'],
  ['bucket', '站到牌子上，请一位清洁工'],
  ['coins', '去捡地上的金币'],
  ['roll', '攒够金币，去建洗手间'],
  ['door', '站到牌子上，再建一间客房'],
  ['crown', '贵宾来了!'],
];
/**
 * All guides lie on the same spot, and both they and their root start hidden. To show one, the
 * root and that guide have to be made visible, and the one before it hidden.
 */
const guides: Layout = {
  is: 'node',
  name: 'guideRoot',
  ...top(20, 210, 548, 96),
  visible: false,
  touch: 'none',
  children: GUIDES.map(([skin, words], at) => ({
    is: 'node',
    name: `guide${at + 1}`,
    ...top(0, 0, 548, 96),
    visible: false,
    children: [
      picture('pill', top(0, 0, 548, 96)),
      picture(skin, top(20, 7, 70, 70)),
      text(words, 39, top(104, 0, 430, 86), { face: 'title', align: 'left' }),
    ],
  })),
};

/**
 * The order is that of the layers. The touchRoot fills the screen and comes first, so that it lies
 * beneath the stick and the key and doesn't cover them.
 */
export const Display = screen('HotelDisplay', 'hotel/Display', [
  { is: 'node', name: 'touchRoot', touch: 'solid', ...full },
  ...stick,
  stars,
  ride,
  guides,
  goldPill('goldLabel'),
  key('setBtn', 'frame', top(604, 20, 96, 104), 'mark-gear'),
]);
