/*
 * Turns plain layout data into a panel, looks up its bar and list by name, and gives the list its
 * callbacks. The list's `render` fills a row for an index, and a picked row drives the bar and the
 * text. The names in the data have to match those asked for in `at` and in PARTS, as the casts
 * hide a wrong one from the compiler.
 */
import type { Bar } from '../flat/Bar.ts';
import type { Button } from '../flat/Button.ts';
import type { List } from '../flat/List.ts';
import { buildLayout, type Layout } from '../flat/layout.ts';
import type { Panel } from '../flat/Panel.ts';
import { stage } from '../stage/stage.ts';
import { screenTweens } from '../time/Tweens.ts';
import { COLORS, openPlayground } from './playground.ts';

// For developers: a screen with a bar, a list to scroll and keys to press. Change the layout and save.

const ROWS = 40;
/**
 * Without `as const`, `is` would widen to string and the spread below would no longer fit Layout.
 */
const title = { is: 'label', name: 'title', align: 'center', valign: 'middle', color: '#ffffff' } as const;

const PARTS: Record<string, Layout> = {
  row: {
    is: 'button',
    width: 520,
    height: 90,
    children: [
      { is: 'shape', name: 'back', width: 520, height: 90, corner: 28 },
      { ...title, width: 520, height: 90, fontSize: 38 },
    ],
  },
};

const SCREEN: Layout = {
  is: 'panel',
  x: 75,
  y: 240,
  width: 600,
  height: 860,
  origin: 'middle',
  transitions: [
    {
      name: 'open',
      steps: [
        { from: { scale: 0.6, alpha: 0 }, to: { scale: 1 }, ms: 380, ease: 'backOut' },
        { to: { alpha: 1 }, ms: 160 },
      ],
    },
  ],
  children: [
    { is: 'shape', width: 600, height: 860, corner: 48, color: '#ffffff' },
    {
      is: 'bar',
      name: 'bar',
      x: 40,
      y: 50,
      width: 520,
      height: 44,
      children: [
        { is: 'shape', width: 520, height: 44, corner: 22, color: '#dfe6f3' },
        { is: 'shape', name: 'fill', width: 520, height: 44, corner: 22, color: '#2fc46b' },
      ],
    },
    { is: 'list', name: 'list', x: 40, y: 130, width: 520, height: 690, item: 'row', gap: [0, 16] },
  ],
};

const screen = buildLayout(SCREEN, (name) => PARTS[name]!) as Panel;
const bar = screen.at('bar') as Bar;
const list = screen.at('list') as List;

const { say } = await openPlayground({
  open: () => screen.transition('open').play(),
  'scroll to the end': () => list.scrollTo(ROWS - 1),
});
// Indexes count from 0 and titles from 1; colors repeat once they run out.
list.render = (index, item) => {
  (item.at('back') as unknown as { color: string }).color = COLORS[index % COLORS.length]!;
  (item as Button).title = index + 1;
};
list.onPick = (_, index) => {
  // Row index 9 gives 10 / 40 * 100 = 25, and the last one, 39, gives 100.
  screenTweens.to(bar, { value: ((index + 1) / ROWS) * 100 }, 400, { ease: 'quadOut' });
  say(`row ${index + 1}`);
};
stage.addChild(screen);
list.count = ROWS;
screen.transition('open').play();
