import { come, leave } from '../../engine/flat/compose.ts';
import type { Layout, TransitionLayout } from '../../engine/flat/description.ts';
import { cover, full, type Place, picture, top } from '../../tools/art/kit/parts.ts';

// What the SDK's panels have beside the parts that all games share.

/** The design that the panels are drawn for. Wider and higher stages keep the middle. */
export const SCREEN = { width: 750, height: 1334 };

/** A place that keeps its distance from the middle of the screen, on every width and height. */
export function centred(x: number, y: number, width: number, height: number): Place {
  const centerX = x + (width - SCREEN.width) / 2;
  return { width, height, stretch: { centerX, centerY: y + (height - SCREEN.height) / 2 } };
}

/** Darkens the game behind a panel, and keeps touches from it. */
export const shade: Layout = { ...cover(), name: 'cover' };

/** The board of a panel. */
export function board(name: string, place: Place, children: Layout[] = []): Layout {
  return picture('panel-board', place, { name, children });
}

/** The board of a widget that is drawn larger: its edge stays as thick as those of all boards. */
export function thinBoard(scale: number, { x = 0, y = 0, width = 0, height = 0 }: Place): Layout {
  return { ...board('board', top(x, y, width * scale, height * scale)), scale: 1 / scale };
}

/** The background that fills a whole screen. */
export const paper = (color: string, children: Layout[]): Layout => ({
  is: 'shape',
  name: 'bg',
  color,
  ...full,
  children,
});

/** A box comes up out of the middle, and its title of toy blocks drops onto it; it goes faster than it came. */
export function boxMotion(box: string, title?: string): TransitionLayout[] {
  const blocks = title ? [0, 1, 2, 3].map((block) => `${box}/${title}/block${block}`) : [];
  return [
    {
      name: 'in',
      auto: 1,
      steps: [
        ...come(['cover'], { alpha: 0 }, { ms: 160 }),
        ...come([box], { scale: 0.6 }, { ms: 320, ease: 'backOut' }),
        ...come([box], { alpha: 0 }, { ms: 100 }),
        ...come(blocks, { shiftY: -60, alpha: 0 }, { ms: 260, at: 160, apart: 60, ease: 'bounceOut' }),
      ],
    },
    {
      name: 'out',
      steps: [
        ...leave([box], { scale: 0.85, alpha: 0 }, { ms: 140, ease: 'quadIn' }),
        ...leave(['cover'], { alpha: 0 }, { ms: 140 }),
      ],
    },
  ];
}

/** A page or a large notice comes up from a little below. */
export function pageMotion(page: string, from: number): TransitionLayout[] {
  const below = { shiftY: from, alpha: 0 };
  return [
    { name: 'in', auto: 1, steps: come([page], below, { ms: 260, ease: 'quadOut' }) },
    { name: 'out', steps: leave([page], below, { ms: 160, ease: 'quadIn' }) },
  ];
}
