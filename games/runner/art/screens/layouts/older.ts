/*
 * Builds plain layout data for a set of full screens and the smaller cells they repeat. The screen
 * helper gives a panel the 750 by 1334 size, and the other helpers return parts that the screens
 * place among their children. Lists refer to their cells by name only: a wall names a row, and a
 * row names a game cell, so those strings have to match keys of the exported record. Steps of a
 * transition find their targets by name in the same way.
 */
import { set } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  cover,
  key,
  middle,
  picture,
  text,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';

// Screens that nothing opens inside the app, drawn plainly.

const screen = (children: Layout[], more: Partial<PanelLayout> = {}): PanelLayout => ({
  is: 'panel',
  width: 750,
  height: 1334,
  children,
  ...more,
});

/**
 * Four words follow each other at 0, 1000, 2000 and 3000 ms. Each text is set at the moment its
 * shrink from 1.6 to 1 begins, so a word arrives large and settles within 400 ms, and the last one
 * rests at 3400 ms. The origin in the middle keeps the label centred while it scales. Both steps
 * look for the name 'number', so the label must keep it.
 */
const countdown = screen(
  [
    {
      ...title('3', 240, middle(175, 527, 400, 280), 'play', { name: 'number' }),
      origin: 'middle',
    } as Layout,
  ],
  {
    transitions: [
      {
        name: 'Countdown',
        steps: ['3', '2', '1', '出发!'].flatMap((words, second) => [
          ...set(['number'], { text: words }, second * 1000),
          {
            on: 'number',
            at: second * 1000,
            ms: 400,
            from: { scale: 1.6 },
            to: { scale: 1 },
            ease: 'backOut' as const,
          },
        ]),
      },
    ],
  },
);

/**
 * Both parts are centred in the 750 width: the bar is 486 wide and starts at 132, the tip is 500
 * wide and starts at 125. The marker n4 has a negative y, so it stands above the track.
 */
const gameplay = screen([
  {
    is: 'panel',
    name: 'Gameplay_tips',
    ...middle(125, 600, 500, 100),
    children: [text('点一下开跑', 40, top(0, 0, 500, 100), { color: '#FFFFFF' })],
  },
  {
    is: 'panel',
    name: 'Level_Bar',
    ...top(132, 60, 486, 52),
    children: [
      picture('bar-track', top(0, 0, 486, 52)),
      title('▼', 40, top(0, -40, 60, 50), 'play', { name: 'n4' }),
    ],
  },
]);

/**
 * The two labels are 60 wide at 0 and 540, flush with the ends of the 600 track, which leaves 480
 * free between them. Extra children are placed relative to this bar and come after its own. Two
 * bars on one screen repeat the label names, so a label has to be looked up through its bar.
 */
const levelBar = (name: string, y: number, children: Layout[] = []): Layout => ({
  is: 'panel',
  name,
  ...top(75, y, 600, 60),
  children: [
    picture('bar-track', top(0, 0, 600, 60)),
    title('1', 40, top(0, 0, 60, 56), 'frame', { name: 'text_level' }),
    title('2', 40, top(540, 0, 60, 56), 'frame', { name: 'text_nextlevel' }),
    ...children,
  ],
});

/**
 * The pages of the controller count from 0 while the medals count from 1: page 0 shows medal-1 and
 * page 2 shows medal-3. The picture must keep the name 'medal', because each page changes its skin
 * by that name.
 */
const stand = (name: string, x: number): Layout => ({
  is: 'panel',
  name,
  ...top(x, 0, 180, 220),
  controllers: [{ name: 'place', pages: [1, 2, 3].map((place) => ({ medal: { skin: `medal-${place}` } })) }],
  children: [
    picture('medal-1', top(30, 20, 120, 120), { name: 'medal' }),
    text('你', 34, top(0, 150, 180, 50), { name: 'n7' }),
  ],
});

/**
 * The extra panel in the second bar starts at 60 and is 480 wide, so it fills just the gap between
 * the two labels. The three stands are 180 wide and 195 apart, which ends at 390 + 180 = 570, the
 * width of their panel. The name n2 occurs twice, on that panel and on the title inside n14, so it
 * needs its parent to be told apart.
 */
const settlement = screen([
  cover(),
  levelBar('n3', 200),
  levelBar('n4', 300, [{ is: 'panel', name: 'LevelBar2', ...top(60, 0, 480, 60) }]),
  {
    is: 'panel',
    name: 'n14',
    ...top(275, 400, 200, 60),
    children: [title('+100', 44, top(0, 0, 200, 60), 'play', { name: 'n2' })],
  },
  {
    is: 'panel',
    name: 'n2',
    ...top(90, 500, 570, 220),
    children: [stand('1', 0), stand('2', 195), stand('3', 390)],
  },
  wordButton('n10', 'play', middle(225, 800, 300, 130), '继续', 54),
  wordButton('n16', 'quiet', middle(225, 950, 300, 110), '返回', 42),
  key('n5', 'stop', top(630, 26, 96, 104), 'mark-close'),
]);

/** A promoted game: its picture, its name, and what it is about. */
const game = (width: number): PanelLayout => ({
  is: 'panel',
  width,
  height: 260,
  touch: 'solid',
  children: [
    picture('cell-owned', top(0, 0, width, 250)),
    { is: 'slot', name: 'loader', ...top((width - 140) / 2, 16, 140, 140) },
    text('', 28, top(4, 160, width - 8, 36), { name: 'name', shrink: true }),
    text('', 22, top(4, 198, width - 8, 32), { name: 'dec', shrink: true }),
  ],
});

/**
 * The width does two jobs: it is also the end of the cell's name, so row(338) lists game338, and a
 * new width needs a game entry of the same number below. Two cells of 338 with a gap of 14 fill
 * 690 exactly; three of 220 with two gaps take 688.
 */
const row = (width: number): PanelLayout => ({
  is: 'panel',
  width: 690,
  height: 260,
  touch: 'through',
  children: [{ is: 'list', name: 'list_item', item: `game${width}`, gap: [14, 0], ...top(0, 0, 690, 260) }],
});

/**
 * The list keeps 150 free at the top, where the keys end at 130, and 200 at the bottom, where the
 * sideways list of icons reaches up to 60 + 120 = 180. Taller keys or icons need these margins to
 * grow with them.
 */
const wall = (item: string): Layout => ({
  is: 'list',
  name: 'list_shu',
  item,
  gap: [0, 14],
  inset: [16, 0, 16, 30],
  stretch: { left: 0, right: 0, top: 150, bottom: 200 },
});

/**
 * The slot covers the whole card, so its content sets the look. Cards at 400 and 620 leave 20
 * between them.
 */
const card = (name: string, y: number): Layout => ({
  is: 'panel',
  name,
  ...middle(275, y, 200, 200),
  children: [{ is: 'slot', name: 'loader', ...top(0, 0, 200, 200) }],
});

/**
 * Hidden until something shows it. The flag comes after the spread so that it wins over whatever
 * wordButton sets. Both copies take the same place, so showing both at once would lay one over the
 * other.
 */
const download = (name: string): Layout => ({
  ...wordButton(name, 'play', middle(225, 860, 300, 110), '下载', 42),
  visible: false,
});

/**
 * The keys are the names by which lists ask for their items, so game338, rowOfTwo, rowOfThree and
 * icon cannot be renamed without changing the item strings too.
 */
export const olderScreens: Record<string, PanelLayout> = {
  Countdown: countdown,
  Gameplay: gameplay,
  Settlement: settlement,
  game338: game(338),
  game220: game(220),
  rowOfTwo: row(338),
  rowOfThree: row(220),
  icon: {
    is: 'panel',
    width: 120,
    height: 120,
    touch: 'solid',
    children: [{ is: 'slot', name: 'n0', ...top(0, 0, 120, 120) }],
  },
  Panel_Juhe: screen([
    cover(0.9),
    wall('rowOfTwo'),
    {
      is: 'list',
      name: 'list_heng',
      item: 'icon',
      sideways: true,
      gap: [14, 0],
      stretch: { left: 0, right: 0, bottom: 60 },
      height: 120,
    },
    key('btn_return', 'stop', top(22, 26, 96, 104), 'mark-back'),
    wordButton('btn_jixu', 'play', top(560, 26, 168, 104), '继续', 38),
  ]),
  Panel_Kaiping: screen([
    cover(0.9),
    wall('rowOfThree'),
    key('btn_kaiping_close', 'stop', top(632, 26, 96, 104), 'mark-close'),
  ]),
  Panel_WXchaping: screen([
    cover(),
    picture('panel-board', middle(95, 320, 560, 700)),
    card('loder_friend', 400),
    card('loader_game', 620),
    text('', 36, middle(125, 830, 500, 50), { name: 'text' }),
    wordButton('btn_wx_jieshou', 'play', middle(125, 890, 320, 110), '接受', 42),
    wordButton('btn_WXicon', 'quiet', middle(455, 890, 170, 110), '拒绝', 36),
  ]),
  Panel_sdk: screen([
    cover(),
    {
      is: 'button',
      name: 'btn_guanggao',
      ...middle(55, 480, 640, 322),
      children: [
        {
          is: 'slot',
          name: 'loader',
          fit: 'fill',
          ...top(0, 0, 640, 322),
          stretch: { left: 0, right: 0, top: 0, bottom: 0 },
        },
      ],
    },
    key('btn_close', 'stop', middle(622, 380, 72, 78), 'mark-close'),
    key('btn_closeOppo', 'stop', middle(56, 380, 72, 78), 'mark-close', { visible: false }),
    download('btn_xiazaivivo'),
    download('btn_xiazaioppo'),
  ]),
};
